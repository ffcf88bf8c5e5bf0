// The interrogations without their words: "23: top { 24 } bottom { coop+1; 26 }". Lines that only lead to the next number are
// left out.
#pragma once

#include <string>

void tell_graph(const std::string& folder);
