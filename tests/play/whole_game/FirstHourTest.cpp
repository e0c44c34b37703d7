#include <fmt/format.h>

#include "engine/core/Time.h"
#include "game/model/user/UserModel.h"
#include "standin/guild/GuildLife.h"
#include "standin/guild/GuildSeason.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "standin/quest/Quests.h"
#include "tests/play/Sight.h"
#include "tests/play/whole_game/RoadWalk.h"

namespace Play {

// A new player's first hour in one piece, by taps and with nothing arranged: where the guides lead, and then what a
// curious player does. It prints when each thing was reached, and what the purse held. Only in ./test --long.
struct FirstHour : RoadWalk {
  FirstHour() { patience = 60; }

  void SetUp() override {
    if (!std::getenv("LONG_TESTS")) GTEST_SKIP() << "takes minutes";
    server.Run([](World& world) {
      world.config.One<Standin::FirstRunSettings>() = {};
      world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = false;
      world.config.One<Standin::GreetingSettings>().isOn = true;
      world.config.One<Standin::GuildLifeSettings>().isOn = true;
    });
    StartAtTitle();
  }

  static int OwnId() { return UserModelRepository::GetOwn()->userId; }

  void Tell(const std::string& what) {
    const auto user = UserModelRepository::GetOwn();
    fmt::print("{:3.0f} min  {}: rank {}, {} AP, {} gold, {} crystals\n", Time::UnscaledNow() / 60, what, user->level,
               user->Stamina(), user->money, UserModel::Coin());
    std::fflush(stdout);
    Shot(what);
  }

  // Past talks, films, results and popups, until none of them is left. Who is offered something says "Later".
  void GoOn() {
    constexpr const char* ways[] = {"/BButton",  "/tapArea",         "/navigatorNextTalkButton", "/skipButton",
                                    "/okBtn",    "/closeButton",     "/scenarioSceneSkipButton", "/effectMaskImage",
                                    "/okButton", "EffectCloseButton"};
    for (int calm = 0; calm < 4;) {
      Pass(1);
      std::string found;
      for (const char* way : ways)
        for (const std::string& path : Sight::Touchable())
          if (found.empty() && path.ends_with(way)) found = path;
      calm = found.empty() ? calm + 1 : 0;
      if (!found.empty() && CanTap(found)) Tap(found);
    }
  }

  void PlayTo(Road::Goal goal) {
    Follow(goal);
    GoOn();
  }

  void GoHome() {
    Tap("footerButtonViewList#0");
    SeeScreen("Mypage");
    GoOn();
  }

  void WearWhatIsRecommended() {
    Tap("footerButtonViewList#2");
    Tap("deckEditButton");
    GoOn();
    Tap("mainRecommendButton");
    Tap("deckRecommendStrongestView/buttons0");
    Tap("DeckRecommendedSettingPopUpParts/okButton");
    GoOn();
    Tap("subDeckChangeButton");
    Tap("subRecommendButton");
    GoOn();
  }

  // On AUTO, which the game remembers from one battle to the next.
  void Win(int chapter, int stage) {
    Tap("footerButtonViewList#1");
    GoOn();
    Tap("storyQuestButton");
    GoOn();
    Tap(fmt::format("columns#0/questAreaButtonList#{}/questAreaOpenButton", chapter));
    GoOn();
    Tap(fmt::format("scroller#{}/questSelectStageButton", stage));
    GoOn();
    Tap("startOnButton");
    for (int second = 0; CurrentScreen() != "QuestBattleController" && second < 60; second++) GoOn();
    SeeScreen("QuestBattleController");
    if (chapter == 0 && stage == 1) Tap("autoPlayButton");
    for (int second = 0; CurrentScreen() == "QuestBattleController" && second < 600; second++) Pass(1);
    GoOn();
  }
};

TEST_F(FirstHour, LeadsPastTheScarecrowKingAndThroughAGuildsBattle) {
  PlayTo(Road::Goal::Quest);
  GoHome();
  Tell("the first run");

  Tap("presentboxButton");
  Tap("receiveAllButton");
  GoOn();
  Tell("presents");
  const int crystals = UserModel::Coin();
  ASSERT_GE(crystals, 300);
  for (int step = 0; step < 3; step++) PlayTo(Road::Goal::Draw);
  EXPECT_EQ(UserModel::Coin(), crystals - 300);  // all three steps of the beginners' gacha
  WearWhatIsRecommended();
  Tell("the deck");

  GoHome();
  Tap("invitationRequestButton");
  Tap("invitationApprovalButton");
  GoOn();
  DateTime battle;
  server.Run([&](World& world) {
    const auto* guild = Standin::GuildOf(world, OwnId());
    ASSERT_TRUE(guild);
    battle = Standin::NextMatchOf(world, guild->Id()).startTime;
    EXPECT_LT(battle, world.Now().AddMinutes(60));
  });
  Tell("a guild");

  int cleared = 0;
  for (const auto [chapter, stage] : {std::pair(0, 0), {0, 1}, {0, 2}, {1, 0}, {1, 1}, {1, 2}}) {
    const int id = ++cleared;
    const auto isCleared = [&] {
      bool is = false;
      server.Run([&](World& world) { is = Standin::IsStageCleared(*world.Find(OwnId()), id); });
      return is;
    };
    for (int tries = 0; tries < 3 && !isCleared(); tries++) Win(chapter, stage);
    ASSERT_TRUE(isCleared()) << id;
    Tell(fmt::format("stage {}", id));
  }
  GoHome();

  // The last minutes of its battle, today's or tomorrow's.
  server.Run(
      [&](World& world) { battle = Standin::NextMatchOf(world, Standin::GuildOf(world, OwnId())->Id()).startTime; });
  SetClock(battle.AddMinutes(17));
  GoHome();
  PlayTo(Road::Goal::Battle);
  Tell("the guild's battle");
}

}  // namespace Play
