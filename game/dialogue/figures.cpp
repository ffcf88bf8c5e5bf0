#include "game/dialogue/figures.h"

const std::vector<instance*>& figures(const std::string& kind_name) {
    static const std::vector<instance*> nobody;
    const kind* k = kind_named(kind_name);
    if (!k) log_once("A scene speaks of " + kind_name + ", which does not exist");
    return k ? k->living : nobody;
}

instance* first_figure(const std::string& kind_name) {
    const auto& all = figures(kind_name);
    return all.empty() ? nullptr : all.front();
}

namespace {

void set_field(instance& it, std::string_view field, double to) {
    if (const named_field* f = it.what().field(field)) f->set(it, to);
    else log_once(std::string(it.kind_name()) + " has to give out its field " + std::string(field) + " to scenes");
}

}  // namespace

void set_figures(const std::string& kind_name, std::string_view field, double to) {
    for (instance* it : figures(kind_name)) set_field(*it, field, to);
}

double figure_field(const std::string& kind_name, std::string_view field, double otherwise) {
    const instance* it = first_figure(kind_name);
    const named_field* f = it ? it->what().field(field) : nullptr;
    const value v = f ? f->get(*it) : value(otherwise);
    return std::holds_alternative<double>(v) ? std::get<double>(v) : otherwise;
}

instance* add_figure(const std::string& kind_name, double x, double y, const where& at,
                     std::initializer_list<std::pair<const char*, double>> fields) {
    const kind* k = kind_named(kind_name);
    if (!k) return log_once("A scene calls for " + kind_name + ", which does not exist"), nullptr;
    instance* it = stage.create(*k, x, y, at);
    for (const auto& [field, to] : fields) set_field(*it, field, to);
    return it;
}
