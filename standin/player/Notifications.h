#pragma once
#include "game/net/config/ConfigApi.h"
#include "standin/World.h"

namespace Standin {

// What the game's server knows in order to notify a player: player.One<NotificationTarget>().
struct NotificationTarget {
  std::string deviceToken, os, country, language;
  std::optional<int> timezone;
  std::vector<std::string> tags;

  RECORD(NotificationTarget, deviceToken, os, country, language, timezone, tags)
};

// Through the push service to the player's device. False when that isn't listening.
bool SendPushMessage(Player& player, const std::string& from, const std::string& text);
// The same, unless the player has switched off this kind:
//   SendPushMessage(player, &PushSwitches::isGuildInvitation, guildName, text);
using PushSwitches = Varek::Net::Http::Config::ColumnNameList;
bool SendPushMessage(Player& player, bool PushSwitches::* kind, const std::string& from, const std::string& text);

}  // namespace Standin
