#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/gve_out_battle/GveTopInitialData.h"
#include "standin/quest/Raids.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

// The player is a member of the guild "OpenDoor", in the raids of the first season. Walks begin at noon of its day 1.
struct RaidWalk : QuestPartyFixture {
  void GoTo(int day, double hour = 12) {
    OnServer([](Player& ann) { Standin::RaidEventOf(ann.world); });  // the season begins when it is first asked for
    SetClock(DateTime(2026, 12, 26).AddDays(day - 1).AddHours(hour));
  }
  void Join(int materials = 0) {
    OnServer([=](Player& ann) {
      Standin::Admit(ann.world, *Standin::FindGuild(ann.world, guildId), ann.account.userId);
      Standin::RaidOf(ann.world, guildId).materials = materials;
    });
  }
  Standin::GuildRaid Raid() {
    Standin::GuildRaid raid;
    OnServer([&](Player& ann) { raid = Standin::RaidOf(ann.world, guildId); });
    return raid;
  }
  // Into the battle with the boss who is in this place now.
  static int Enter(Standin::Player& player, size_t openNo) {
    const Standin::GuildRaid& raid = Standin::RaidOf(player.world, guildId);
    return Standin::EnterRaidBattle(player, {.orderNo = Standin::SummonNumberOf(raid, raid.places[openNo - 1])});
  }

  static constexpr int guildId = 2;
};

}  // namespace Play
