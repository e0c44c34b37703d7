/*
 * Plays quests from outside the battle to the result, through the same screens and requests as a
 * player, and compares the outcome with the server's state. One test lets two players take turns
 * as separate runs of the client that share one battle on the server. The last two leave the
 * tapping to Road, which picks its own way and reports either arrival or a failure.
 */
#include <gmock/gmock.h>

#include "app/Road.h"
#include "engine/core/Log.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Greetings.h"
#include "standin/player/Guides.h"
#include "tests/play/Sight.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

struct WholeQuest : QuestPartyFixture {};

// Nothing is arranged on the server: the player only taps.
TEST_F(WholeQuest, IsPlayedByTapsFromTheTitleToItsResult) {
  Start();
  for (const char* button :
       {"footerButtonViewList#1", "storyQuestButton", "columns#0/questAreaButtonList#0/questAreaOpenButton",
        "scroller#0/questSelectStageButton", "startOnButton"})
    Tap(button);
  SeeFighting();
  // Each second the first card and the supply button are tried if they can be tapped. After 300
  // seconds without a result the loop gives up, and reading the result's page fails.
  for (int second = 0; second < 300 && CurrentScreen() != "QuestResult"; second++) {
    for (const char* button : {"deckCardGroup#0", "supplyCardButton"})
      if (CanTap(button)) TapAndGoOn(button);
    Pass(1);
  }
  ReadFirstPage();
  LeaveResult();
  EXPECT_FALSE(server.requests.All("*/skill_exec_player").empty());
  // Winning the first stage must have opened the second on the server.
  EXPECT_FALSE(FromServer([](Player& ann) { return IsStageLocked(ann, 2); }));
}

// The button that summons lies over an enemy, whom the same tap once attacked.
TEST_F(WholeQuest, EveryKindOfCommandGoesOutInItsOrderOnTheWayToABossOfTwoForms) {
  frameLength = 0.1;
  patience = 120;
  OnServer([](Player& ann) {
    // Stage 6 opens only when stages 1 to 5 count as cleared.
    for (int earlier = 1; earlier < 6; earlier++) Standin::SetCleared(ann, {earlier});
  });
  OpenStandBy(6);
  StartQuest();
  SeeFighting();
  StrengthenParty();
  HoldComputer();
  OnBattle([](Battle& battle) {
    // Enough HP that no enemy falls before every kind of command has been sent.
    for (auto& enemy : battle.enemies) enemy.hp = enemy.maxHp = 100'000;
  });
  Pass(3);
  Tap("Enemy2");
  Pass(4.5);
  DragOnto("Enemy2", "Enemy1");
  Pass(4.5);
  // Plays cards until the button for new ones can be tapped, so the reload comes after the skills
  // in the list of calls.
  while (!CanTap("supplyCardButton")) {
    TapAndGoOn("deckCardGroup#0");
    Pass(4.5);
  }
  for (const char* button : {"supplyCardButton", "closeSkillTab", "artButtonGroup/content#0", "prepareButton"})
    Tap(button);
  Shot("wave");
  // Ends the first wave and lets both sides act again after the hold. No tap follows until the
  // victory, so the companions have to win the rest on their own.
  OnBattle([](Battle& battle) {
    for (auto& enemy : battle.enemies) {
      enemy.hp = 1;
      enemy.nextAction = {};
    }
    for (auto& member : battle.party) member.nextAction = {};
  });
  WaitUntil("the second form", [] { return Members::FindBoss() && Members::FindBoss()->modeType == 1; });
  Pass(3);
  Shot("boss");
  SeeState("StageClearDrama");
  Pass(1.5);
  Shot("clear");
  ReadFirstPage();
  auto calls = BattleCalls();
  // Only neighbours that are equal are merged: attack, attack, skill becomes attack, skill. Calls
  // that come back in a later wave stay, so the order of the waves is still checked.
  calls.erase(std::ranges::unique(calls).begin(), calls.end());
  EXPECT_THAT(calls,
              testing::ElementsAre("initialize_stage", "get_info", "join_room", "wave_start", "attack_player_multi",
                                   "skill_exec_player", "reload_deck", "art_prepare_player", "wave_clear", "get_info",
                                   "wave_start", "get_enemy_member_info", "wave_clear", "get_info", "wave_start",
                                   "wave_clear", "finalize_stage_for_user", "leave_room"));
}

// Each has a client of his own, and they take turns: whoever isn't there has been killed in the middle of the battle.
TEST_F(WholeQuest, OneOfTwoIsKilledOneIsCutOffAndOneGivesUp) {
  frameLength = 0.1;
  // Checks that the absent player's character is played by the computer with the HP it had, and
  // hasn't retired.
  const auto seeOther = [](int rank, int hp) {
    const auto other = Members::FindBySideAndMemberRank(rank, SideType::Lhs);
    EXPECT_TRUE(other->isAi && !other->isRetire);  // fights on
    EXPECT_EQ(other->hp, hp);
  };
  const auto comeBack = [&] {
    Start();
    Tap("okBtn");
    SeeState("NormalWave");
  };
  EarlierRun([&] {
    StartBattle(1);
    WinWave();
    HoldComputer();
    OnBattle([](Battle& battle) {
      // Odd values that serve as marks: whoever enters later must find exactly 777 and 55, which
      // only the server's battle can have kept.
      battle.party[0].hp = 777;
      battle.enemies[1].hp = 55;
    });
  });
  EarlierRunOf("bob", [&] {
    Start("QuestUnitTop");
    Tap("questJoinStageSelectButton");
    StartQuest();
    SeeState("NormalWave");
    EXPECT_EQ(Members::FindOwnByInBattle().size(), 5u);
    EXPECT_EQ(Members::FindOwn()->memberRank, 2);
    seeOther(1, 777);
    EXPECT_EQ(Members::FindBySideAndMemberRank(2, SideType::Rhs)->hp, 55);
  });
  EarlierRun([&] {
    comeBack();
    EXPECT_EQ(Members::FindOwn()->hp, 777);
    // Cut before the HP change, so that the 333 can reach Ann only if her client recovers from the
    // lost line.
    server.Run([](World& world) { world.relay.Cut("ann"); });
    OnBattle([](Battle& battle) { battle.party[1].hp = 333; });
    WaitUntil("the news", [] { return Members::FindBySideAndMemberRank(2, SideType::Lhs)->hp == 333; });
    seeOther(2, 333);
    Shot("the guest is away");
  });
  EarlierRunOf("bob", [&] {
    comeBack();
    EXPECT_EQ(Members::FindOwn()->hp, 333);
    seeOther(1, 777);
    Tap("menuHomeButton");
    Tap("retireButton");
    SeeScreen("Mypage");  // a stand-by would start a battle of his own
  });
  comeBack();
  // Bob has given up, so his rank must now be held by a companion who isn't retired and bears
  // another name.
  const auto support = Members::FindBySideAndMemberRank(2, SideType::Lhs);
  EXPECT_FALSE(support->isRetire);
  EXPECT_NE(support->name, "bob");
  Shot("the guest has gone");
  WinWave();
  KillEnemies();
  ReadFirstPage();
}

// What ./run plays without a display: a new device, and a player whom the guides haven't met.
TEST_F(WholeQuest, TheRoadOfTheCommandLineLeadsANewPlayerToTheResult) {
  server.Run([](World& world) {
    world.config.One<Standin::GuideSettings>().newPlayersHaveSeenEverything = false;
    world.config.One<Standin::FirstRunSettings>().newPlayersHavePlayedIt = false;
    world.config.One<Standin::GreetingSettings>().isOn = true;
  });
  // Any error in the log fails the test, even when the road arrives.
  Log::SetListener([](LogLevel level, std::string_view line) { EXPECT_NE(level, LogLevel::Error) << line; });
  frameLength = 0.1;
  StartAtTitle();
  Road road;
  // Has no limit of its own and relies on Road to report a failure when it gets stuck. A step
  // returns what it touched, or nothing, and a glide is carried on frame by frame before the next
  // step.
  for (; !road.HasArrived() && road.Failure().empty(); Pass(0.4)) {
    if (const std::string touched = road.Step(); !touched.empty()) Shot(touched);
    while (road.Glide()) Pass(frameLength);
  }
  EXPECT_EQ(road.Failure(), "") << Sight::Describe();
}

TEST_F(WholeQuest, TheRoadOfTheCommandLineEndsAtAFailedLogin) {
  server.faults.Add({.path = "/api/user/get_user_data", .errorCode = 10'001});
  frameLength = 0.1;
  Return();
  StartAtTitle();
  Road road;
  while (!road.HasArrived() && road.Failure().empty()) {
    road.Step();
    Pass(1);
  }
  // The road must end with a reason instead of trying the login over and over.
  EXPECT_EQ(road.Failure(), "the player is back at the title");
}

}  // namespace Play
