#include "game/interrogation/graph/subjects.h"

namespace subject {

std::string_view words(int mark) {
    return is_thing(mark) ? things_to_show[item(mark)] : is_topic(mark) ? things_to_ask[topic(mark) - 1] : "";
}

std::string name(std::string_view words) {
    if (words.starts_with("the ")) words.remove_prefix(4);
    std::string name;
    for (const char c : words)
        if (c != '\'') name += c == ' ' ? '_' : static_cast<char>(std::tolower(static_cast<unsigned char>(c)));
    return name;
}

std::optional<int> named(std::string_view wanted) {
    for (int mark = first_thing; mark <= last; ++mark)
        if (name(words(mark)) == wanted) return mark;
    return {};
}

}  // namespace subject
