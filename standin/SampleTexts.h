#pragma once
#include "standin/World.h"

namespace Standin {

// A text of the sample game, such as the name of an item or a quest, in a player's language. Any other stays as it is.
std::string Translated(const Player& player, std::string_view text);

// How the player's language writes numbers: 12.5 is 12,5 to Germans.
const Engine::Culture& CultureOf(const Player& player);

// The same for the headings, paragraphs, list entries, cells and buttons of a web page. The locale is that of its
// reader: "ko_KR".
std::string TranslatedPage(std::string_view locale, World& world, std::string_view page);

// The packed records of an answer with such texts translated, but for what players have written.
std::string TranslatedAnswer(std::string_view locale, World& world, std::string_view path, std::string packed);

}  // namespace Standin
