#pragma once
#include <string>

namespace Quarn {

// How the player's language writes a day with its year: "yyyy/MM/dd", "dd.MM.yyyy".
std::string DayPattern();

}  // namespace Quarn
