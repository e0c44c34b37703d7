#pragma once
#include "engine/ui/Text.h"
#include "game/global/LocalizationManager.h"

namespace Varek::View::CommonCanvas {

// Writes a text of the program in the player's language. Before the login the words of the layout stand.
inline void SetCaption(Text& text, std::string_view japanese) {
  if (const std::string words = LocalizationManager::LocalizeScript(japanese); !words.empty()) text.SetText(words);
}

}  // namespace Varek::View::CommonCanvas
