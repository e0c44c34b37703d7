#pragma once
#include "standin/World.h"

namespace Standin {

// The packed records of an answer as a player gets them: the texts of the sample game, such as the names of its items
// and quests, are in the player's language, which a locale gives: "ko_KR". What players have written stays as it is.
std::string InLanguageOf(std::string_view locale, World& world, std::string_view path, std::string packed);

}  // namespace Standin
