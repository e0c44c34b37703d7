#include <gmock/gmock.h>

#include "standin/Purse.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {

using namespace Standin::QuestBattle;
using testing::ElementsAre;

struct BattleFlow : BattleFixture {
  BattleFlow() { frameLength = 0.1; }

  int Count(const std::string& call) const { return static_cast<int>(std::ranges::count(BattleCalls(), call)); }
  void SeeCall(const std::string& call, int times = 1, Place place = Place::current()) {
    WaitUntil(call, [&] { return Count(call) >= times; }, place);
  }
  void SeeOneEnd(const std::string& call, Place place = Place::current()) {
    SeeCall("leave_room", 1, place);
    EXPECT_EQ(Count(call), 1);
    EXPECT_EQ(Count("user_retire") + Count("user_lose") + Count("user_time_over") + Count("finalize_stage_for_user"),
              1);
    EXPECT_FALSE(Controller::QuestBattle::QuestBattleFsmBase::socket);
    OnServer([](Player& ann) { EXPECT_EQ(Standin::OpenBattleStageOf(ann), 0); });
  }
  void SeeFarewell(const std::string& words, Place place = Place::current()) {
    SeePopup("CommonOKPopup", place);
    SeeWords(words, place);
    Tap("okBtn", place);
    SeeScreen("Login", place);
  }
  void CutRelay() {
    server.Run([](World& world) { world.relay.Cut("ann"); });
  }
};

TEST_F(BattleFlow, AutomaticPlayWinsAStageOfThreeWaves) {
  StartBattle(1);
  Tap("autoPlayButton");
  patience = 240;
  SeeScreen("Mypage");
  auto calls = BattleCalls();
  std::erase(calls, "reload_deck");
  EXPECT_THAT(calls, ElementsAre("initialize_stage", "get_info", "join_room", "wave_start", "change_ai_mode",
                                 "wave_clear", "get_info", "wave_start", "wave_clear", "get_info", "wave_start",
                                 "wave_clear", "finalize_stage_for_user", "leave_room"));
  OnServer([](Player& ann) { EXPECT_TRUE(Standin::OutcomeOf(ann, 1).IsWin()); });
}

TEST_F(BattleFlow, ReinforcementsAreAskedForAgainAndTheBossFallsInItsLastForm) {
  StartBattle(6);
  StrengthenParty();
  WinWave();
  HoldComputer();
  server.faults.Add({.path = "*/get_enemy_member_info", .errorCode = 10'001});
  OnBattle([](Battle& battle) { battle.enemies[1].hp = 0; });
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  WaitUntil("the reinforcement", [] { return Members::FindBySideIsAlive(SideType::Rhs).size() == 3; });
  EXPECT_EQ(Count("get_enemy_member_info"), 2);
  WinWave();
  patience = 120;
  WaitUntil("the second form", [] { return Members::FindBoss()->questEnemyMstId == 106; });
  EXPECT_EQ(State(), "BossWave");
  Shot("boss");
  SeeState("StageClearDrama");
  Pass(1.5);
  Shot("clear");
  Screen()->OnClickRetire();  // too late
  SeeOneEnd("finalize_stage_for_user");
}

TEST_F(BattleFlow, ACrackClearLeadsToASecondBoss) {
  StartBattle(42);
  StrengthenParty();
  WinWave(), WinWave();
  EXPECT_EQ(State(), "BossWave");
  KillEnemies();
  SeeState("CrackStageClearDrama");
  SeeFighting();
  EXPECT_EQ(Members::FindBoss()->questEnemyMstId, 105);
  KillEnemies();
  SeeOneEnd("finalize_stage_for_user");
}

TEST_F(BattleFlow, ARaidGoesThroughALethalArt) {
  StartBattle(9901, "GveBattleController");
  HoldComputer();
  patience = 60;
  WaitUntil("the lethal art's hit", [] { return Members::FindOwn()->hp < Members::FindOwn()->maxHp; });
  KillEnemies();
  SeeOneEnd("finalize_stage_for_user");
}

TEST_F(BattleFlow, AContinueTakesTheCrystalsAndADefeatWithoutOneEndsTheBattle) {
  OnServer([](Player& ann) { Standin::ChangeGems(ann, 25 - Standin::GemsOf(ann).Total(), "For the test"); });
  StartBattle(1);
  OnBattle([](Battle& battle) { battle.continueCount = 1; });
  KillParty();
  WaitUntil("the fall", [] { return Screen()->uiManager->userAlreadyDie; });
  Screen()->OnClickConfirmContinueYes();
  WaitUntil("the revival", [] { return !Screen()->uiManager->userAlreadyDie && UserModel::Coin() == 5; });
  KillParty();
  SeeCall("user_lose");
  Pass(1);
  Shot("defeat");
  SeeOneEnd("user_lose");
}

TEST_F(BattleFlow, ARefusedCommandShowsItsReasonAndBringsTheHandBack) {
  StartBattle(1);
  HoldComputer();
  const auto hand = Cards::FindByStatus(StatusType::Active);
  hand.front().Use();
  OnBattle([](Battle& battle) { battle.party[0].questSp = 0; });
  Controller::QuestBattle::QuestBattleFsmBase::reflectorRoom->SkillExecPlayer(hand.front()->cardDataId, 0, 0);
  SeeWords("Not enough SP.");
  WaitUntil("the whole hand", [&] { return Cards::FindByStatus(StatusType::Active).size() == hand.size(); });
}

TEST_F(BattleFlow, OfTimeOverAndRetireTheFirstCounts) {
  StartBattle(1);
  OnBattle([](Battle& battle) { battle.endTime = battle.startTime; });
  SeeCall("user_time_over");
  Pass(1);
  Shot("time over");
  Screen()->OnClickRetire();
  SeeOneEnd("user_time_over");
}

TEST_F(BattleFlow, AJoinerTakesASupportMembersPlaceAndRetires) {
  const int bob = AddPlayer("bob");
  StartBattle(1);
  HoldComputer();
  CallAs<QuestBattleJoinStageRes>("bob", "/api/quest_battle/join_stage", QuestBattleJoinStageReq{1, 1});
  const auto joined = RelayAs("bob", {.path = "/json/quest_battle/join_room", .room = "quest_1"});
  server.Run([&](World& world) {
    const auto news = Json::Object({{"room_id", "quest_1"}, {"payload", joined}});
    world.relay.Push("quest_1", "room_join_result", "bob", news.Write());
  });
  WaitUntil("bob", [&] { return Members::FindByUserId(bob) && Members::FindOwnByInBattle().size() == 5; });
  RelayAs(
      "bob",
      {.path = "/json/quest_battle/attack_player_multi", .query = "enemyTargetMemberRanks=1,2&", .room = "quest_1"});
  WaitUntil("his hits", [] {
    return std::ranges::any_of(Members::FindBySide(SideType::Rhs),
                               [](const auto& each) { return each->hp < each->maxHp; });
  });
  EXPECT_EQ(CallAs<UserQuestRetireRes>("bob", "/api/quest_battle/user_retire", QuestBattleEmptyReq()).failureType, 4);
  WaitUntil("his retreat", [&] { return Members::FindByUserId(bob)->isRetire; });
  Screen()->OnClickRetire();
  SeeOneEnd("user_retire");
  SeeScreen("QuestStageMenu");
}

TEST_F(BattleFlow, PlayGoesOnAfterCutsInAWaveAndBetweenWaves) {
  StartBattle(1);
  CutRelay();
  SeeCall("join_room", 2);
  KillEnemies();
  SeeState("WaveWinDrama");
  CutRelay();
  SeeFighting();
  EXPECT_EQ(Count("join_room"), 3);
  EXPECT_EQ(Controller::QuestBattle::CurrentBattle().CurrentWaveNum(), 2);
}

TEST_F(BattleFlow, ARelayThatStaysAwayLeadsToTheTitle) {
  StartBattle(1);
  server.faults.Add({.path = "*socket.io*", .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  CutRelay();
  patience = 120;
  SeeFarewell("The connection failed.");
}

TEST_F(BattleFlow, ARelayThatCannotBeOpenedLeadsToTheTitle) {
  server.faults.Add({.path = "*socket.io*", .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  patience = 120;
  OpenBattle(1);
  SeeFarewell("The connection failed.");
}

TEST_F(BattleFlow, AWaveStartIsTried31Times) {
  server.faults.Add({.path = "*/wave_start", .times = Fault::Always, .errorCode = 10'001});
  patience = 120;
  OpenBattle(1);
  SeeFarewell("Refused on demand");
  EXPECT_EQ(Count("wave_start"), 31);
}

TEST_F(BattleFlow, AKilledClientIsAskedAtHomeAndComesBackToItsHpAndHand) {
  std::vector<int> hand;
  EarlierRun([&] {
    StartBattle(1);
    WinWave();
    HoldComputer();
    OnBattle([](Battle& battle) { battle.party[0].hp = 77, battle.party[0].cards[0].status = 3; });
  });
  OnBattle([&](Battle& battle) {
    for (const auto& card : battle.party[0].cards) hand.push_back(card.status);
  });
  Start();
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  SeeCall("wave_start");
  EXPECT_THAT(BattleCalls(), ElementsAre("get_info", "join_room", "wave_start"));
  EXPECT_EQ(Members::FindOwn()->hp, 77);
  EXPECT_FALSE(Members::FindOwn().IsAi());
  for (size_t i = 0; const auto& card : Cards::FindByAll()) EXPECT_EQ(card->status, hand.at(i++));
}

}  // namespace Play
