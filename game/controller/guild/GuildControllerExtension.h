#pragma once
#include "engine/core/Log.h"
#include "game/Varek.h"

namespace Varek::ControllerExtension::Guild {

// The ways from the current screen into and between those of guilds.
struct GuildControllerExtension {
  static void TransitionToGuildTopSceneAsOwnGuild() { PENDING("moves to the own guild (GuildTopController)"); }
};

}  // namespace Varek::ControllerExtension::Guild

namespace Varek {
using ControllerExtension::Guild::GuildControllerExtension;
}  // namespace Varek
