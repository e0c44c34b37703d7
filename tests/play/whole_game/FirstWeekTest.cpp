#include <fmt/format.h>
#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "game/model/user/UserModel.h"
#include "standin/Board.h"
#include "standin/guild/GuildEvents.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/quest/Raids.h"
#include "standin/shop/Purse.h"
#include "tests/play/whole_game/RoadWalk.h"

// A guild's side of the first week, for somebody in Germany who joins one on the first evening, and then comes at lunch
// and in the evening in turn. Each time there is a battle within the hour, as the header says, but on the day of the
// league's final, when there is only that; and from the fourth evening on a raid. What else a week brings is given on
// the server. It prints what a day has brought. Only in ./test --long.
namespace Play {
namespace {

struct FirstWeek : RoadWalk {
  static constexpr int noon = 12, evening = 19, week = 7;

  FirstWeek() { frameLength = 0.2; }

  void SetUp() override {
    if (!std::getenv("LONG_TESTS")) GTEST_SKIP() << "takes minutes";
    DeviceClock::SetZone("Europe/Berlin");
    server.Run([](World& world) {
      world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = false;
      world.config.One<Standin::GreetingSettings>().isOn = true;
      world.config.One<Standin::GuildLifeSettings>().isOn = true;
      world.config.One<Standin::BoardLifeSettings>().isOn = true;
    });
    ComeAt(1, evening);
    server.Run([&](World& world) { Standin::SkipFirstRun(world.FindOrAdd(uuid, true)); });
    Return();
  }

  // By a German clock, ten minutes past.
  void ComeAt(int day, int hour) {
    constexpr int toJapan = 8;
    SetClock(DateTime(2026, 12, 26).AddDays(day - 1).AddHours(hour + toJapan).AddMinutes(10));
  }

  void ReadGreetings() {
    for (int i = 0; i < 5; i++) {
      GoHome();
      Pass(1);
    }
  }

  // What the story has brought until that day.
  void GrowTo(int day) {
    OnServer([&](Player& ann) {
      using enum MiniTutorialType;
      for (const auto kind : {GuildRelease, QuestEventRelease, QuestUnitRelease, GvgTutorial, MultipleCharacterEnable,
                              MultipleCharacterHave, SupportJobRelease})
        Standin::SetMiniTutorialFlag(ann, kind);
      std::vector<int> stages;
      for (int stage = 1; stage <= std::min(9, 4 + day); stage++) stages.push_back(stage);
      Standin::SetCleared(ann, stages);
      Standin::UserDataOf(ann).level = 4 + day;
      Standin::UserDataOf(ann).stamina = 100;
    });
  }

  void JoinWhoInvites() {
    Tap("invitationRequestButton");
    Tap("invitationApprovalButton");
    GoHome();
  }

  void FightFor(int day) {
    Standin::GuildMatch match;
    bool isFinal = false;
    OnServer([&](Player& ann) {
      match = Standin::NextMatchOf(ann.world, Standin::GuildOf(ann)->Id());
      isFinal = match.type == static_cast<int>(Standin::gvgType::UltimateGvg);
      EXPECT_LT(match.startTime, ann.world.Now().AddHours(isFinal ? 24 : 1)) << "on day " << day;
    });
    if (!isFinal) EXPECT_THAT(TextOf("headerGvgButton/timeTextObj"), testing::StartsWith("0:")) << "on day " << day;
    Shot("before the battle");
    SetClock(match.startTime.AddMinutes(19));
    GoHome();
    Follow(Road::Goal::Battle);
    Shot("result");
    OnServer([&](Player& ann) {
      const auto decided = Standin::FindMatch(ann.world, match.gvgDataId).value();
      const int own = Standin::GuildOf(ann)->Id();
      fmt::print("day {}: {} {} to {} against {}\n", day, decided.IsWonBy(own) ? "won" : "lost", decided.PointsOf(own),
                 decided.PointsOf(decided.OpponentOf(own)), decided.OpponentOf(own));
    });
  }

  void Gather() {
    Walk({.name = "gather",
          .from = "GveTop",
          .steps = {"gveCollectionAreaButton", "scroller#0/questSelectStageButton", "startOnButton"}});
    Follow(Road::Goal::Quest);
    GoHome();
  }

  void Raid() {
    const auto materials = [&] {
      int count = 0;
      OnServer([&](Player& ann) { count = Standin::RaidOf(ann.world, Standin::GuildOf(ann)->Id()).materials; });
      return count;
    };
    for (int tries = 0; materials() < 20 && tries < 4; tries++) Gather();
    WalkToScreen(*RoadTable::Screens().Find("GveBattleController"));
    Follow(Road::Goal::Quest, "GveResult");
    Shot("raid");
    GoHome();
  }

  void Tell(int day) {
    GoHome();
    const auto user = UserModelRepository::GetOwn();
    fmt::print("day {}: rank {}, {} AP, {} gold, {} crystals\n", day, user->level, user->Stamina(), user->money,
               UserModel::Coin());
    std::fflush(stdout);
  }
};
TEST_F(FirstWeek, HasABattleEachDayAndARaid) {
  for (int day = 1; day <= week; day++) {
    ComeAt(day, day == 3 || day == 5 ? noon : evening);
    const auto play = [&] {
      GrowTo(day);
      StartAtTitle();
      Follow(Road::Goal::Quest, home);
      ReadGreetings();
      if (day == 1) JoinWhoInvites();
      Tell(day);
      if (day == 4) Raid();
      FightFor(day);
      GoHome();
      Walk({.name = "presents", .steps = {"footerButtonViewList#5", "presentBoxButton", "receiveAllButton"}});
      OnServer(ExpectClientsPurse);
      Tell(day);
    };
    EarlierRun(play);
  }
}

}  // namespace
}  // namespace Play
