#pragma once
#include "game/net/config/GetConfigRes.h"
#include "standin/Ticker.h"
#include "standin/guild/GuildBattles.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

// Ann's guild meets another one for three minutes.
class GuildMatchFixture : public StandinFixture {
 protected:
  GuildMatchFixture() {
    server.Run([&](World& world) {
      for (auto& slot : world.config.One<Varek::Net::Http::Config::GetConfigRes>().gvgConfig->timetable)
        slot.battleEndTime = slot.battleStartTime.AddMinutes(3);
      world.SetNow({2026, 12, 26, 0, 0, 1});
      Player& ann = world.FindOrAdd("ann");
      Admit(world, *FindGuild(world, 2), ann.account.userId);
      match = NextMatchOf(world, 2);
    });
    LogIn("ann");
  }

  // Second by second, so many after the battle's start.
  void GoTo(int second) {
    server.Run([&](World& world) {
      world.SetNow(match.startTime.AddSeconds(second));
      Ticker::RunAll(world);
    });
  }

  GuildMatch match;
};

}  // namespace Standin
