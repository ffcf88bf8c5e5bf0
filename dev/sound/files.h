// Sounds as files, written so that the same sound is always the same file.
#pragma once

#include "waves.h"

#include <filesystem>
#include <string>

// An ending of .ogg makes it Vorbis, .wav plain 16 bits. A half-written file is never seen under its name.
void save(const std::filesystem::path& file, const stereo& sound);
void save(const std::filesystem::path& file, const samples& sound);
void save(const std::filesystem::path& file, std::string_view bytes);

std::string read(const std::filesystem::path& file);   // nothing when there is none
std::uint64_t digest(std::string_view bytes, std::uint64_t before = 14695981039346656037u);
