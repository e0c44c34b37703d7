#pragma once
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/Ticker.h"
#include "standin/guild/Guilds.h"
#include "standin/guild_battle/Rooms.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using Standin::GuildMatch;

// The player is a member of the guild "OpenDoor", which fights at nine in the evening, for three minutes.
struct GvgLobbyWalk : PlayFixture {
  void Join() {
    OnServer([this](Player& ann) {
      World& world = ann.world;
      for (auto& slot : world.config.One<Net::Http::Config::GetConfigRes>().gvgConfig->timetable)
        slot.battleEndTime = slot.battleStartTime.AddMinutes(3);
      Standin::Admit(world, *Standin::FindGuild(world, 2), ann.account.userId);
      match = Standin::NextMatchOf(world, 2);
    });
  }
  void GoTo(int second) {
    SetClock(match.startTime.AddSeconds(second));
    OnServer([](Player& ann) { Standin::Ticker::RunAll(ann.world); });
  }
  // The player was there, hunted for SP, and let the computer fight. Of the others only the weakest have come.
  void Fight() {
    Join();
    OnServer([this](Player& ann) {
      auto& others = Standin::FindGuild(ann.world, match.OpponentOf(2))->members;
      std::ranges::sort(others, {}, [&](const auto& member) {
        return ann.world.Master().Find(&Standin::SamplePlayerRecord::userId, member.userId)->strength;
      });
      others.resize(4);
    });
    GoTo(-20);
    OnServer([](Player& ann) {
      using namespace Standin::GuildBattle;
      Perform(ann, CommandType::Join);
      Perform(ann, CommandType::SetAuto, {true});
    });
    GoTo(60);
    OnServer([](Player& ann) {
      using namespace Standin::GuildBattle;
      Perform(ann, CommandType::OpenWave);
      Perform(ann, CommandType::EndHunt, {30});
    });
    GoTo(178);
  }

  GuildMatch match;
};

}  // namespace Play
