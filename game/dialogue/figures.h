// Scenes speak of those on the stage by the names of their kinds, as the tables of actions do. Whoever is not there is left
// out.
#pragma once

#include "game/common.h"

const std::vector<instance*>& figures(const std::string& kind_name);
instance* first_figure(const std::string& kind_name);              // nullptr when there is none
void set_figures(const std::string& kind_name, std::string_view field, double to);
double figure_field(const std::string& kind_name, std::string_view field, double otherwise);
instance* add_figure(const std::string& kind_name, double x, double y, const where& at,
                     std::initializer_list<std::pair<const char*, double>> fields = {});
