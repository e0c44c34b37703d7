#pragma once
#include <optional>

#include "game/data/guild/GuildDataRecord.h"

namespace Varek::Controller::GvgOutBattle {

// The bonus for days of guild battles, on the current screen: the lobby, a battle's result, a guild's page.
struct GvgLoginBonusExtension {
  // From its banner.
  static void ShowProgress();
  // After a battle. False when the player has seen that day already, or none was counted.
  static bool ShowNewDay(const std::optional<GvgLoginBonusDataRecord>& progress, int64_t nextReward);
};

}  // namespace Varek::Controller::GvgOutBattle

namespace Varek {
using Controller::GvgOutBattle::GvgLoginBonusExtension;
}
