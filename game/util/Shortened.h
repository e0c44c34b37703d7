#pragma once
#include <string>

namespace Varek::Util {

// What a player says, where little room is: whole if it fits where so many wide letters do, as those of Japanese and
// Korean, and else as much as fits where `kept` do, with this end. Others take half of that room.
std::string Shortened(const std::string& text, int longest, int kept, std::string_view end);

}  // namespace Varek::Util
