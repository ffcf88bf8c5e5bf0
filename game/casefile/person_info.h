// What the detective has found out about each person, for the cards of the case file: a text with a line a fact, empty as long as
// there is nothing. The facts themselves are the same in every language.
#pragma once

#include <string>
#include <vector>

struct found_out {
    std::vector<int> facts;                     // in uitext
    operator std::string() const;
    bool operator==(const found_out&) const = default;
};

found_out scr_chi_rebecca();
found_out scr_chi_ken();
found_out scr_chi_josh();
found_out scr_chi_adam();
found_out scr_chi_sean();
found_out scr_chi_olivia();
found_out scr_chi_zozi();
found_out scr_chi_eliot();
found_out scr_chi_reuben();
found_out scr_chi_paul();
found_out scr_chi_robin();
found_out scr_chi_benji();
found_out scr_chi_alex();
found_out scr_chi_zach();
