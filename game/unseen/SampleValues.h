// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include <optional>

#include "engine/core/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/Varek.h"

// For the early parts of guilds' pages, which keep what they show when they are given nothing.
namespace Varek::View::Guild {

inline void ShowValue(Text& view, const std::optional<std::string>& text, const char* complaint = "値が存在しない") {
  if (text)
    view.SetText(*text);
  else
    Log::Error("{}", complaint);
}

inline void ShowPicture(Image& view, const char* folder, const std::optional<std::string>& name) {
  if (name && !name->empty())
    view.SetSprite(SpriteSource::Find(folder + *name));
  else
    Log::Error("画像が存在しない");
}

}  // namespace Varek::View::Guild
