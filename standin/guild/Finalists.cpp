/*
 * Stores a guild's last finals with each player and turns them into battle decorations while they
 * are fresh. What RememberFinalist writes is replaced by the next call, and DecorationOf reads it
 * anew each time.
 */
#include "standin/guild/Finalists.h"

#include <algorithm>

#include "standin/guild/GuildRewards.h"
#include "standin/player/PlayerRecords.h"

namespace Standin {

struct LastFinals {
  int wonRounds{};
  Engine::DateTime nextFinals;
  RECORD(LastFinals, wonRounds, nextFinals)
};

void RememberFinalist(Player& player, int wonRounds, Engine::DateTime nextFinals) {
  player.One<LastFinals>() = {wonRounds, nextFinals};
}

Decoration DecorationOf(Player& player) {
  const auto& [wonRounds, nextFinals] = player.One<LastFinals>();
  const bool wearsTitle =
      std::ranges::any_of(player.world.Master().All<TournamentRewardRecord>(), [&](const auto& reward) {
        return reward.objectType == static_cast<int>(Varek::ObjectType::typeUserTitle) &&
               reward.objectId == UserDataOf(player).currentUserTitleMstId;
      });
  // A player without finals has the default date here, and so isn't decorated once that lies in
  // the past.
  if (!wearsTitle || nextFinals <= player.world.Now()) return {};
  return {.icon = 1, .body = wonRounds > 0};
}

}  // namespace Standin
