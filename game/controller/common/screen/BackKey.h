#pragma once
#include <string_view>

#include "game/config/SceneType.h"

namespace Varek::Controller::Common {

// Where the back key leads from a screen.
struct BackKey {
  enum class Way { Nowhere, Back, ToScene };
  Way way = Way::Nowhere;
  SceneType target = SceneType::None;

  static BackKey From(std::string_view sceneName);
  // Whether that screen is the target. A guild's page is one of two, as the edition has it, and who has no guild has
  // the page where guilds are found; it leads members on to theirs.
  bool LeadsTo(std::string_view sceneName) const;
};

}  // namespace Varek::Controller::Common
