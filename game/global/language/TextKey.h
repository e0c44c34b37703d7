#pragma once
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"

namespace Quarn {

// A text of the tables by its number. Each call gives it in the player's present language, with the arguments in the
// places that it has for them, written as that language does: GuildDefine::validateErrorGuildName(1, 8).
struct TextKey {
  int key;

  template <class... Args>
  std::string operator()(const Args&... arguments) const {
    std::string text = LocalizationManager::Localize(key);
    if constexpr (sizeof...(arguments) > 0) text = Format(ToStringExtand::PlayersCulture(), text, arguments...);
    return text;
  }
};

}  // namespace Quarn
