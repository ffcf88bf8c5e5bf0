// What the detective has found out about each person: a text with a line a fact, for the cards of the case file. Empty as long
// as there is nothing.
#pragma once

#include <string>

std::string scr_chi_rebecca();
std::string scr_chi_ken();
std::string scr_chi_josh();
std::string scr_chi_adam();
std::string scr_chi_sean();
std::string scr_chi_olivia();
std::string scr_chi_zozi();
std::string scr_chi_eliot();
std::string scr_chi_reuben();
std::string scr_chi_paul();
std::string scr_chi_robin();
std::string scr_chi_benji();
std::string scr_chi_alex();
std::string scr_chi_zach();
