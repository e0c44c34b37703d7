/*
 * Puts a guild into the league and carries it through the season by moving the clock and ending
 * its matches by hand; JoinGuild comes first, since the steps that look up matches rely on its
 * guildId.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/data/present_box/PresentBoxDataRecord.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// A guild's way through the season. Walks begin at noon of its first day.
struct SeasonFixture : PlayFixture {
  void JoinGuild(int role = guildMasterRole) {
    OnServer([&](Player& ann) {
      auto& guild = Standin::FoundGuild(ann, "Moths");
      guild.members[0].guildRoleMstId = role;
      guildId = guild.Id();
    });
  }
  void EnterLeague() {
    OnServer([](Player& ann) { Standin::EnterLeague(ann, true); });
  }
  // Day 1 is December 26, so day 6 adds 5 and is December 31.
  void GoTo(int day, double hour = 12) { SetClock(DateTime(2026, 12, 26).AddDays(day - 1).AddHours(hour)); }
  // The guild's battles of that day, which are over at once.
  void WinOn(int day) { EndBattlesOf(day, 900'000); }
  void LoseOn(int day) { EndBattlesOf(day, 10); }
  // The clock moves first, as matches are looked up by the present time. The guild may be side A
  // or B, so isA decides where its points go: a win gives it 900000 against 10000.
  void EndBattlesOf(int day, int64_t ownPoints) {
    constexpr int64_t points = 10'000;  // of the other guild
    GoTo(day);
    OnServer([&](Player& ann) {
      for (const auto& match : Standin::MatchesOf(ann.world, guildId, ann.world.Now())) {
        const bool isA = match.guildA == guildId;
        Standin::EndMatch(
            ann.world,
            {.gvgDataId = match.gvgDataId, .pointsA = isA ? ownPoints : points, .pointsB = isA ? points : ownPoints});
      }
    });
  }
  void Open(const std::string& scene) {
    BaseController::Instance()->OnTransitionSceneStart(scene);
    SeeScreen(scene);
  }
  int Presents() {
    size_t count = 0;
    OnServer([&](Player& ann) { count = ann.All<Data::PresentBox::PresentBoxDataRecord>().size(); });
    return static_cast<int>(count);
  }

  int guildId = 0;
};

}  // namespace Play
