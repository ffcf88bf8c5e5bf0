#include "files.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <fstream>
#include <iterator>
#include <memory>
#include <sndfile.h>
#include <stdexcept>

namespace {

struct memory {
    std::string bytes;
    std::size_t at = 0;
};

SF_VIRTUAL_IO in_memory{
    [](void* m) { return static_cast<sf_count_t>(static_cast<memory*>(m)->bytes.size()); },
    [](sf_count_t offset, int whence, void* data) {
        auto& m = *static_cast<memory*>(data);
        const sf_count_t from = whence == SEEK_SET ? 0 : static_cast<sf_count_t>(whence == SEEK_CUR ? m.at : m.bytes.size());
        m.at = static_cast<std::size_t>(from + offset);
        return from + offset;
    },
    [](void* to, sf_count_t n, void* data) {
        auto& m = *static_cast<memory*>(data);
        const std::size_t got = std::min(static_cast<std::size_t>(n), m.bytes.size() - std::min(m.at, m.bytes.size()));
        std::memcpy(to, m.bytes.data() + m.at, got);
        m.at += got;
        return static_cast<sf_count_t>(got);
    },
    [](const void* from, sf_count_t n, void* data) {
        auto& m = *static_cast<memory*>(data);
        m.bytes.resize(std::max(m.bytes.size(), m.at + static_cast<std::size_t>(n)));
        std::memcpy(m.bytes.data() + m.at, from, static_cast<std::size_t>(n));
        m.at += static_cast<std::size_t>(n);
        return n;
    },
    [](void* m) { return static_cast<sf_count_t>(static_cast<memory*>(m)->at); }};

// The library gives every Ogg stream a number by chance. Each page carries it, and a checksum.
void number_pages(std::string& ogg) {
    static const auto table = [] {
        std::array<std::uint32_t, 256> t{};
        for (std::uint32_t i = 0; i < 256; ++i) {
            t[i] = i << 24;
            for (int bit = 0; bit < 8; ++bit) t[i] = t[i] << 1 ^ (t[i] >> 31 ? 0x04c11db7 : 0);
        }
        return t;
    }();
    constexpr std::size_t head = 27, number = 14, checksum = 22, pieces = 26;
    for (std::size_t page = 0; page + head <= ogg.size();) {
        auto byte = [&](std::size_t i) { return static_cast<unsigned char>(ogg[page + i]); };
        std::size_t size = head + byte(pieces);
        for (std::size_t i = 0; i < byte(pieces); ++i) size += byte(head + i);
        std::fill_n(ogg.begin() + static_cast<long>(page + number), 4, '\1');
        std::fill_n(ogg.begin() + static_cast<long>(page + checksum), 4, '\0');
        std::uint32_t sum = 0;
        for (std::size_t i = 0; i < size; ++i) sum = sum << 8 ^ table[sum >> 24 ^ byte(i)];
        for (std::size_t i = 0; i < 4; ++i) ogg[page + checksum + i] = static_cast<char>(sum >> 8 * i);
        page += size;
    }
}

void encode(const std::filesystem::path& file, const samples& mixed, int sides) {
    const bool ogg = file.extension() == ".ogg";
    SF_INFO info{};
    info.samplerate = rate, info.channels = sides;
    info.format = ogg ? SF_FORMAT_OGG | SF_FORMAT_VORBIS : SF_FORMAT_WAV | SF_FORMAT_PCM_16;
    memory all;
    std::unique_ptr<SNDFILE, int (*)(SNDFILE*)> out(sf_open_virtual(&in_memory, SFM_WRITE, &info, &all), sf_close);
    if (!out) throw std::runtime_error(sf_strerror(nullptr));
    double quality = .35;
    sf_command(out.get(), SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
    const sf_count_t frames = static_cast<sf_count_t>(mixed.size()) / sides;
    for (sf_count_t at = 0, n; at < frames; at += n) {       // the encoder takes no long pieces
        n = std::min<sf_count_t>(4096, frames - at);
        if (sf_writef_float(out.get(), mixed.data() + at * sides, n) != n) throw std::runtime_error(sf_strerror(out.get()));
    }
    out.reset();
    if (ogg) number_pages(all.bytes);
    save(file, std::string_view(all.bytes));
}

}  // namespace

void save(const std::filesystem::path& file, const stereo& sound) {
    samples mixed(sound.left.size() * 2);
    for (std::size_t i = 0; i < sound.left.size(); ++i) mixed[2 * i] = sound.left[i], mixed[2 * i + 1] = sound.right[i];
    encode(file, mixed, 2);
}

void save(const std::filesystem::path& file, const samples& sound) { encode(file, sound, 1); }

void save(const std::filesystem::path& file, std::string_view bytes) {
    const std::filesystem::path beside = file.string() + ".new";
    std::ofstream out(beside, std::ios::binary);
    out.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    out.close();
    if (!out) throw std::runtime_error("can't write " + beside.string());
    std::error_code gone;                // another build that does the same may have been quicker
    std::filesystem::rename(beside, file, gone);
    if (gone && !std::filesystem::exists(file)) throw std::runtime_error("can't write " + file.string());
}

std::string read(const std::filesystem::path& file) {
    std::ifstream in(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

std::uint64_t digest(std::string_view bytes, std::uint64_t before) {
    for (char c : bytes) before = (before ^ static_cast<unsigned char>(c)) * 1099511628211u;
    return before;
}
