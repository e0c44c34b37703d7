/*
 * Plays battles through the client and checks how they go on and end under wins, defeats, cut
 * lines, other players and restarts. A test typically brings a battle to some point, changes the
 * server's state or adds a fault, and then waits for the client to react. The server's side is
 * reached through OnBattle and OnServer, the client's through Members, Cards and Screen, and many
 * checks compare the two. Faults have to be added before the request that they are meant for, and
 * HoldComputer keeps computer-led fighters from disturbing what is measured.
 */
#include <gmock/gmock.h>

#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/manager/quest_battle/stage/StageRaid.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/shop/Purse.h"
#include "tests/play/Sight.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {

using namespace Standin::QuestBattle;
using testing::ElementsAre;

struct BattleFlow : BattleFixture {
  BattleFlow() { frameLength = 0.1; }

  int Count(const std::string& call) const { return static_cast<int>(std::ranges::count(BattleCalls(), call)); }
  // Counts from the first call of the battle, so a repetition needs a higher number: the start has
  // made one get_info already, and the next one is awaited with 2.
  void SeeCall(const std::string& call, int times = 1, Place place = Place::current()) {
    WaitUntil(call, [&] { return Count(call) >= times; }, place);
  }
  // Holds that a battle is ended by one call and no second one. It waits for leave_room first, as
  // that follows the ending; counting sooner could miss a late rival. A retire sent after a win
  // would make the sum 2. The socket must be gone too, and the server must have no stage open for
  // the player.
  void SeeOneEnd(const std::string& call, Place place = Place::current()) {
    SeeCall("leave_room", 1, place);
    EXPECT_EQ(Count(call), 1);
    EXPECT_EQ(Count("user_retire") + Count("user_lose") + Count("user_time_over") + Count("finalize_stage_for_user"),
              1);
    EXPECT_FALSE(Screen() && Screen()->socket);
    OnServer([](Player& ann) { EXPECT_EQ(Standin::OpenBattleStageOf(ann), 0); });
  }
  void SeeFarewell(const std::string& words, Place place = Place::current()) {
    SeePopup("CommonOKPopup", place);
    SeeWords(words, place);
    Tap("okBtn", place);
    SeeScreen("Login", place);
  }
  // Needs a battle that is still open on the server, usually left behind by EarlierRun; without
  // one the question doesn't come and the wait fails.
  void ResumeFromHome(Place place = Place::current()) {
    Start({}, {}, place);
    SeePopup("CommonQuestionPopup", place);
    Tap("okBtn", place);
  }
  void CutRelay() {
    server.Run([](World& world) { world.relay.Cut("ann"); });
  }
  int StartBattleWithBob() {
    StartBattle(1);
    HoldComputer();
    return LetBobJoin();
  }
  // Bob enters through the API and the relay, and ann is then told by hand. With two entries she
  // hears just the second, which is a return to her although she knows nothing of the first.
  int LetBobJoin(int entries = 1) {  // of which only the last one is heard
    const int bob = AddPlayer("bob");
    CallAs<QuestBattleJoinStageRes>("bob", "/api/quest_battle/join_stage", QuestBattleJoinStageReq{1, 1});
    std::string joined;
    while (entries-- > 0) joined = RelayAs("bob", {.path = "/json/quest_battle/join_room", .room = "quest_1"});
    server.Run([&](World& world) {
      const auto news = Json::Object({{"room_id", "quest_1"}, {"payload", joined}});
      world.relay.Push("quest_1", "room_join_result", "bob", news.Write());
    });
    // Five in battle on the own side means that bob has replaced somebody and was not added as a
    // sixth.
    WaitUntil("bob", [&] { return Members::FindByUserId(bob) && Members::FindOwnByInBattle().size() == 5; });
    return bob;
  }
  // The panels are searched again at each check, as the one for this user may appear, or take over
  // his id, at any time during the wait.
  Ref<View::Common::QuestCharacterStatusUiView> SeePanelOf(int userId, Place place = Place::current()) {
    Ref<View::Common::QuestCharacterStatusUiView> found;
    const auto hasPanel = [&] {
      for (const auto& panel :
           Screen()->uiManager->GetObject().GetComponentsInChildren<View::Common::QuestCharacterStatusUiView>())
        if (panel->UserId() == userId) found = panel;
      return !!found;
    };
    WaitUntil("his panel", hasPanel, place);
    return found;
  }
  int LetBobRetire() {
    using Retired = Net::Http::QuestBattle::UserQuestRetireRes;
    return CallAs<Retired>("bob", "/api/quest_battle/user_retire", QuestBattleEmptyReq()).failureType;
  }
  void KeepPortraitsAway() {
    server.faults.Add({.path = "*talk*", .times = Standin::Fault::Always, .delay = std::chrono::seconds(20)});
  }
  // Moves the server to another wave as if other players had got there. No situation is pushed
  // here, so the client still believes in its old wave when this returns. The new enemies come
  // with their own action times, hence HoldComputer afterwards.
  void BeginWaveOfOthers(int waveNum) {
    OnServer([&](Player& ann) {
      Moment moment{*BattleOf(ann), ann.world.Master(), ann.world.Now()};
      SetUpWave(moment.battle, moment.master, waveNum);
      StartWave(moment, moment.battle.WaveMstId());
    });
    HoldComputer();
  }
  // Stops at the state and not at the fight, so that a test can still change how the boss's talk
  // is shown.
  void ReachBossOfSecondStage() {
    StartBattle(2);
    WinWave();
    KillEnemies();
    WaitUntil("the boss's wave", [] { return State() == "BossWave"; });
  }
};

TEST_F(BattleFlow, AutomaticPlayWinsAStageOfThreeWaves) {
  StartBattle(1);
  Tap("autoPlayButton");
  // The computer has to win three whole waves within this wait.
  patience = 240;
  SeeScreen("Mypage");
  auto calls = BattleCalls();
  // How often the hand is reloaded depends on how long the fight takes, so these calls are left
  // out before the exact order is compared.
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
  // Refuses one request, so the popup's button leads to a second one that succeeds, which makes
  // the count of 2 below.
  server.faults.Add({.path = "*/get_enemy_member_info", .errorCode = 10'001});
  // One enemy falls while the others stand, which leaves a place for the reinforcement without
  // ending the wave.
  OnBattle([](Battle& battle) { battle.enemies[1].hp = 0; });
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  WaitUntil("the reinforcement", [] { return Members::FindBySideIsAlive(SideType::Rhs).size() == 3; });
  EXPECT_EQ(Count("get_enemy_member_info"), 2);
  WinWave();
  patience = 120;
  // The strengthened party fights on its own here. The boss is expected to change form within the
  // same wave, so the state must still be BossWave.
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
  WinWave();
  WinWave();
  EXPECT_EQ(State(), "BossWave");
  Tap("closeSkillTab");
  Tap("artButtonGroup/content#0");
  SeePopup("ConfirmQuestArtPopup");
  // The gimmick is set off by hand while the popup for an art is open, to see that the popup
  // closes and the art window with it.
  QuestBattleDataManager::Instance().QuestBattle->waveGimmickType = 1;
  Screen()->OnSpineEventKeyGimmick(true);
  SeeNoPopup();
  WaitUntil("the ban on arts", [] { return !Screen()->uiManager->IsArtWindowOpend(); });
  // This boss has a successor in the next wave, so its fall leads to the crack's drama and not to
  // the usual one at the end of a stage.
  KillEnemies();
  SeeState("CrackStageClearDrama");
  WaitUntil("the crack is heard", [] { return SoundManager::Instance()->IsPlaying("se_morvelfa", "se_morvelfa@001"); });
  SeeFighting();
  EXPECT_EQ(Members::FindBoss()->questEnemyMstId, 105);
  Tap("closeSkillTab");  // the first one's ban on arts is over
  KillEnemies();
  SeeOneEnd("finalize_stage_for_user");
}

TEST_F(BattleFlow, WhoLeavesABossWaveWithoutASuccessorIsNotWaitedForNotEvenTheBoss) {
  StartBattle(2);
  WinWave();
  WinWave();
  HoldComputer();
  // The first two are erased and not felled: they are missing from the next situation without ever
  // having had 0 hp, and the client has to stop counting them all the same.
  OnBattle([](Battle& battle) { battle.enemies.erase(battle.enemies.begin(), battle.enemies.begin() + 2); });
  WaitUntil("they have left", [] { return Screen()->playManager->LiveEnemyCount() == 1; });
  Shot("left");
  KillEnemies();
  SeeOneEnd("finalize_stage_for_user");
}

// The second boss was led into the first one's wave, which then had no end.
TEST_F(BattleFlow, WhoWasAwayFollowsTheOthersFromBossToBoss) {
  StartBattle(42);
  // The server is in wave 3 while the client is still in wave 1. Once the client has caught up,
  // the same is done with wave 4, and it has to go through the crack's drama to get there.
  BeginWaveOfOthers(3);
  Members::FindBySide(SideType::Rhs).front()->maxModeChangeNum = 1;
  SeeState("BossWave");
  BeginWaveOfOthers(4);
  SeeState("CrackStageClearDrama");
  SeeFighting();
  EXPECT_EQ(Members::FindBoss()->questEnemyMstId, 105);
  KillEnemies();
  SeeOneEnd("finalize_stage_for_user");
}

// The warning named the boss that they had felled already, and the other one came without an entrance.
TEST_F(BattleFlow, OfTwoBossesOnlyTheOneThatTheOthersHaveLeftIsAnnounced) {
  StartBattle(2);
  BeginWaveOfOthers(3);
  // Now one boss is down and another stands before the client has shown either, and the name in
  // the warning must be that of the living one.
  OnBattle([](Battle& battle) {
    battle.enemies[0].hp = 0;
    battle.enemies[1].isBoss = true;
  });
  SeeState("BossAppearZoom");
  EXPECT_EQ(TextOf("bossName"), Members::FindBySideIsAlive(SideType::Rhs).front()->name);
  KillEnemies();
  SeeOneEnd("finalize_stage_for_user");
}

// Of two answers the older one may come last; the stage then showed enemies that nobody could fell.
TEST_F(BattleFlow, AWaveThatTheOthersWinWhileItIsReadIsLeftOut) {
  StartBattle(2);
  // The answer is held back for three seconds. The second get_info is thus still under way when
  // the others begin wave 3, and it describes a wave that is over by then.
  server.faults.Add({.path = "*/get_info", .delay = std::chrono::seconds(3)});
  KillEnemies();
  SeeCall("get_info", 2);
  BeginWaveOfOthers(3);
  SeeState("BossWave");
  HoldComputer();
  // Gives the late answer time to arrive before the enemies fall, so that it has its chance to do
  // harm.
  Pass(3);
  KillEnemies();
  SeeOneEnd("finalize_stage_for_user");
}

TEST_F(BattleFlow, OnAutomaticLapsNoBossIsWaitedForToTalk) {
  // Wave 23 is the third one of stage 2, which the two WinWave calls below lead to. With the stage
  // cleared and the laps automatic, its boss must not start a talk.
  OnServer([](Player& ann) {
    Standin::SetCleared(ann, {1, 2});
    ann.world.config.One<Net::Http::Config::GetConfigRes>().vantorCollaborationConfig = {.firstBossWaveMstId = 23};
  });
  Start("QuestBattleController", QuestBattleInitialData{.questStageMstId = 2, .isAutoLap = true});
  QuestOutBattleApi::GetStageData({.questStageMstId = 2});
  SeeFighting();
  WinWave();
  WinWave();
  EXPECT_FALSE(Screen()->uiManager->ConversationPlayingCheck());
  EXPECT_TRUE(Members::FindOwn().IsAi());
  EXPECT_FALSE(
      Kvs::Instance().GetDataSync<Data::QuestBattle::QuestBattleLastAiModeValue>());  // not the player's choice
  KillEnemies();
  SeeOneEnd("finalize_stage_for_user");
}

TEST_F(BattleFlow, ATalkThatIsHeldBackComesWhenTheBossFallsHoweverLateItsPortraitsAre) {
  // Comes before the battle starts, so that no portrait can have been loaded in time.
  KeepPortraitsAway();
  ReachBossOfSecondStage();
  // Changed on the client after the boss's wave has been entered, which moves the talk to the
  // boss's fall. The stage must then end although the portraits take 20 seconds.
  QuestBattleDataManager::Instance().QuestBattle->storyDisplayType =
      static_cast<int>(Config::Battle::StoryDisplayType::DefeatStart);
  KillEnemies();
  WaitUntil("the talk", [] { return Screen()->uiManager->ConversationPlayingCheck(); });
  SeeOneEnd("finalize_stage_for_user");
}

TEST_F(BattleFlow, ABlockedLethalArtHurtsNobody) {
  StartBattle(9901, "GveBattleController");
  HoldComputer();
  patience = 60;
  See("lethal_weapon_start_effect_0001");
  // Fills the count that the art asks for, and so the blow is averted.
  OnBattle([](Battle& battle) { battle.lethalArt.artCount = battle.lethalArt.needCount; });
  SeeNo("lethal_weapon_start_effect_0001");
  Shot("blocked");
  // Long enough for an unblocked art to strike; without this pause the full hp at the end would
  // prove nothing.
  Pass(10);
  SeeNo("ultimateCountSkill");
  SeeNo("planeFocusInvalid");
  EXPECT_EQ(Members::FindOwn()->hp, Members::FindOwn()->maxHp);
}

TEST_F(BattleFlow, ARaidGoesThroughALethalArt) {
  StartBattle(9901, "GveBattleController");
  HoldComputer();
  patience = 60;
  See("lethal_weapon_explode_effect_0001");
  Pass(0.7);
  Shot("strike");
  See("lethal_weapon_attack_effect_0001");  // the field's own effect follows
  // The hp is read on the client, so this also shows that the hit reached the player's screen.
  WaitUntil("the lethal art's hit", [] { return Members::FindOwn()->hp < Members::FindOwn()->maxHp; });
  KillEnemies();
  SeeOneEnd("finalize_stage_for_user");
}

TEST_F(BattleFlow, ALethalArtWhosePictureComesLateKeepsNobodyFromFighting) {
  StartBattle(9901, "GveBattleController");
  HoldComputer();
  patience = 60;
  See("lethal_weapon_start_effect_0001");
  // Added after the charging effect is there, so that just the picture of the explosion is late.
  // The hit must come before that picture's 15 seconds are over, and the cards must work again.
  server.faults.Add({.path = "*lethal_weapon_explode*", .times = Fault::Always, .delay = std::chrono::seconds(15)});
  WaitUntil("the hit", [&] { return Members::FindOwn()->hp < Members::FindOwn()->maxHp; });
  EXPECT_TRUE(CanTap("normalCardButton"));
}

// It was counted twice, and the boss looked whole for the rest of the battle.
TEST_F(BattleFlow, ARaidBossLacksThePartThatFellWhileItLoaded) {
  server.faults.Add({.path = "*enemy_spine*", .times = Fault::Always, .delay = std::chrono::seconds(6)});
  OpenBattle(9901, "GveBattleController");
  // The client knows the enemies by now while their figures are still loading. One that falls in
  // between has to be missing from the figure from the start.
  WaitUntil("the enemies", [] { return !Members::FindBySide(SideType::Rhs).empty(); });
  OnBattle([](Battle& battle) { battle.enemies[1].hp = 0; });
  SeeState("BossWave");
  EXPECT_EQ(SceneObject::FindFirst<Manager::QuestBattle::StageRaid>()->raidBossSpineObj->Skin(), "default");
}

TEST_F(BattleFlow, WhoMissesALethalArtsResultSeesTheNextOneAnnounced) {
  StartBattle(9901, "GveBattleController");
  HoldComputer();
  patience = 60;
  See("lethal_weapon_start_effect_0001");
  // Takes the art back on the server without a result for the client, as if the message had been
  // lost.
  OnBattle([](Battle& battle) { battle.lethalArt.status = 0; });
  patience = 20;  // less than until the next result
  SeeNo("lethal_weapon_start_effect_0001");
  SeeNo("countingTimeGauge");
  See("prepareConditionText");
}

// What had gathered around it once hung in the air through the whole victory.
TEST_F(BattleFlow, ARaidBossThatFallsWhileItChargesTakesItsMoveWithIt) {
  StartBattle(9901, "GveBattleController");
  HoldComputer();
  patience = 60;
  See("lethal_weapon_start_effect_0001");
  KillEnemies();
  SeeNo("lethal_weapon_start_effect_0001");
  SeeNo("ultimateCountSkill");
  // The effects must vanish while the wave still goes on, not merely because the victory cleared
  // the screen.
  EXPECT_EQ(State(), "BossWave");
  SeeOneEnd("finalize_stage_for_user");
}

TEST_F(BattleFlow, ARaidBossThatFallsWhileItStrikesIsNotWaitedFor) {
  StartBattle(9901, "GveBattleController");
  HoldComputer();
  patience = 60;
  // Here the boss falls a step later than in the test above, when the blow is already being shown.
  See("lethal_weapon_explode_effect_0001");
  KillEnemies();
  SeeState("StageClearDrama");
  EXPECT_FALSE(IsShown("waitingText"));
  SeeOneEnd("finalize_stage_for_user");
}

TEST_F(BattleFlow, AContinueTakesTheCrystalsAndADefeatWithoutOneEndsTheBattle) {
  // ChangeGems takes a difference, so this leaves 25 whatever the player had: with 10 it adds 15.
  OnServer([](Player& ann) { Standin::ChangeGems(ann, 25 - Standin::GemsOf(ann).Total(), "For the test"); });
  StartBattle(1);
  // Allows a single continue, so that the second defeat has to end the battle.
  OnBattle([](Battle& battle) { battle.continueCount = 1; });
  KillParty();
  WaitUntil("the fall", [] { return Screen()->uiManager->userAlreadyDie; });
  // A double tap must pay once: 20 of the 25 are taken, and 5 are left for the wait below.
  for (int taps = 0; taps < 2; taps++) Screen()->OnClickConfirmContinueYes();
  WaitUntil("the revival", [] { return !Screen()->uiManager->userAlreadyDie && UserModel::Coin() == 5; });
  EXPECT_THAT(Sight::AllWords(), testing::Not(testing::HasSubstr("The battle can't go on.")));
  KillParty();
  SeeCall("user_lose");
  Pass(1);
  Shot("defeat");
  SeeOneEnd("user_lose");
  SeeScreen("QuestStageMenu");
}

// A situation that came together with the question prepared the next one.
TEST_F(BattleFlow, WhoHasFallenAndWaitsForTheOthersIsAskedOnce) {
  StartBattle(1);
  HoldComputer();
  // Just the player's own fighter falls, so the others go on and the battle isn't lost. KillParty
  // would end it.
  OnBattle([](Battle& battle) { battle.party[0].hp = 0; });
  SeePopup("RetireOnDeathPopup");
  Tap("deathSingle/rightButton");
  SeeNoPopup();
  // Several situations arrive in these seconds, and none of them may bring the question back.
  Pass(8);
  EXPECT_EQ(CurrentPopup(), "");
}

TEST_F(BattleFlow, ARefusedCommandShowsItsReasonAndBringsTheHandBack) {
  StartBattle(1);
  HoldComputer();
  // Taken before the card is used, so its size is what the hand must return to.
  const auto hand = Cards::FindByStatus(StatusType::Active);
  hand.front().Use();
  // Emptied on the server without telling the client, which therefore sends a command that is
  // bound to be refused.
  OnBattle([](Battle& battle) { battle.party[0].questSp = 0; });
  Screen()->reflectorRoom->SkillExecPlayer(hand.front()->cardDataId, 0, 0);
  SeeWords("Not enough SP.");
  WaitUntil("the whole hand", [&] { return Cards::FindByStatus(StatusType::Active).size() == hand.size(); });
}

TEST_F(BattleFlow, OfTimeOverAndRetireTheFirstCounts) {
  StartBattle(1);
  // A limit that equals the start has passed already, so the client reports the time over by
  // itself.
  OnBattle([](Battle& battle) { battle.endTime = battle.startTime; });
  SeeCall("user_time_over");
  Pass(1);
  Shot("time over");
  Screen()->OnClickRetire();
  SeeOneEnd("user_time_over");
  SeeScreen("QuestStageMenu");
}

// The boss takes seconds to fall, and the situations' clock runs on meanwhile: a retire or time-over undid the win.
TEST_F(BattleFlow, AWinInTheLastSecondStaysAWinWhileTheBossFalls) {
  StartBattle(2);
  WinWave();
  WinWave();
  OnServer([](Player& ann) { BattleOf(ann)->endTime = ann.world.Now().AddSeconds(1); });
  KillEnemies();
  QuestBattleApi::WaveStart(23);  // tells the client of the new limit
  WaitUntil("the win", [] { return Controller::QuestBattle::CurrentBattle().IsWin(); });
  // The client knows of the win by now and the time is running out, so neither a retire nor a
  // time-over may be sent.
  Screen()->OnClickRetire();
  SeeOneEnd("finalize_stage_for_user");
}

// It counted as given up, and what it had earned was lost.
struct WinOnAClosedLine : BattleFlow, testing::WithParamInterface<const char*> {};
// The name is the call with which the client gives up on its own: one case lets the clock run out,
// the other fells the party.
INSTANTIATE_TEST_SUITE_P(, WinOnAClosedLine, testing::Values("user_time_over", "user_lose"));

// The client is cut off and ends the battle by what it last knew, while on the server it is won.
// The win must still be waiting when the player comes home.
TEST_P(WinOnAClosedLine, WaitsAtHome) {
  StartBattle(1);
  HoldComputer();
  Pass(2);  // the clock runs
  if (GetParam() == std::string("user_lose"))
    KillParty();
  else
    OnServer([](Player& ann) { BattleOf(ann)->endTime = ann.world.Now().AddSeconds(8); });
  QuestBattleApi::WaveStart(Screen()->currentWaveMstId);  // tells the client of the new limit
  Pass(3);
  // Comes before the cut, as the client would otherwise reconnect at once and learn of the win.
  server.faults.Add({.path = "*socket.io*", .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  CutRelay();
  // One fighter stands again, even if the party has just been felled, and the current wave becomes
  // the last. KillEnemies then wins the stage on the server.
  OnBattle([](Battle& battle) {  // another one has gone on
    battle.party[1].hp = 1;
    battle.totalWaveNum = battle.wave.waveNum;
  });
  KillEnemies();
  patience = 60;
  SeeCall(GetParam());
  // The line has to work again before home is reached, or the open battle could not be resumed.
  server.faults.Clear();
  SeeScreen("Mypage");
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  SkipStoryUntil("the result", [] { return CurrentScreen() == "QuestResult"; });
  SeeWords("First clear!");
}

// As when the last one who stood retires. No next wave comes then.
TEST_F(BattleFlow, ABattleThatIsLostBetweenWavesEnds) {
  StartBattle(1);
  KillEnemies();
  // Without continues left, a fallen party means defeat and not a question.
  OnBattle([](Battle& battle) {
    battle.continueCount = 0;
    battle.party[1].isConnected = true;  // he is waited for
  });
  SeeState("WaveWinDrama");
  Pass(2);
  KillParty();
  SeeOneEnd("user_lose");
}

// On a bad line the others may fall in the next wave while he is still on his way there. His tap on 'Revive' did
// nothing, and the countdown gave the battle up.
TEST_F(BattleFlow, AContinueBetweenTwoWavesRaisesTheParty) {
  OnServer([](Player& ann) { Standin::ChangeGems(ann, 25 - Standin::GemsOf(ann).Total(), "For the test"); });
  StartBattle(1);
  HoldComputer();
  OnBattle([](Battle& battle) { battle.party[0].hp = 0; });
  SeePopup("RetireOnDeathPopup");
  // Holds the client between the waves for 15 seconds, so that the party can fall and be raised
  // before the next wave begins.
  server.faults.Add({.path = "*/wave_clear", .delay = std::chrono::seconds(15)});
  KillEnemies();
  SeeState("WaveWinDrama");
  KillParty();
  Tap("basePopup/rightButton");
  Tap("revivalSelected/rightButton");
  // From 25 to 5: the revival has been paid once.
  WaitUntil("the price", [] { return UserModel::Coin() == 5; });
  SeeFighting();
}

TEST_F(BattleFlow, ADefeatLeadsToTheStandByWhenTheServerSaysSo) {
  // The reason of the defeat is put in on the client and the state entered directly, so no real
  // defeat on the server is needed.
  StartBattle(1);
  Screen()->failureType = FailureType::ToJoin;
  Screen()->Behaviour()->TransitionDirect(Controller::QuestBattle::QuestBattleState::RetireStage);
  SeeScreen("QuestUnitStandBy");
  SeeThatPlayerCanGoOn();
}

TEST_F(BattleFlow, AJoinerTakesASupportMembersPlaceAndRetires) {
  const int bob = StartBattleWithBob();
  RelayAs(
      "bob",
      {.path = "/json/quest_battle/attack_player_multi", .query = "enemyTargetMemberRanks=1,2&", .room = "quest_1"});
  WaitUntil("his hits", [] {
    return std::ranges::any_of(Members::FindBySide(SideType::Rhs),
                               [](const auto& each) { return each->hp < each->maxHp; });
  });
  // Ann is still fighting, so bob's retreat must not count as the end of the battle.
  EXPECT_EQ(LetBobRetire(), static_cast<int>(FailureType::None));
  WaitUntil("his retreat", [&] { return Members::FindByUserId(bob)->isRetire; });
  Screen()->OnClickRetire();
  SeeOneEnd("user_retire");
  SeeScreen("QuestStageMenu");
}

// He stood there for the rest of the wave, and whoever fell as the last one wasn't asked to continue.
TEST_F(BattleFlow, WhoRetiresWhileTheLineIsCutHasRetired) {
  // Bob has been seen before the cut, and his retreat comes after it. The client must find out
  // from what it reads once it is back.
  const int bob = StartBattleWithBob();
  CutRelay();
  LetBobRetire();
  WaitUntil("his retreat", [&] { return Members::FindByUserId(bob)->isRetire; });
}

// His figure stood there like a statue for the rest of the battle, and nobody could take the place.
struct PlaceOfALeaver : BattleFlow, testing::WithParamInterface<std::string_view> {
  // With an empty name ann hears of everything, with "retreat" she misses his leaving, and with
  // "whole visit" his coming as well. That last case cannot use LetBobJoin, which waits until she
  // sees him.
  void LetBobComeAndGo() {
    const std::string_view unheard = GetParam();  // while the line is cut
    HoldComputer();
    if (unheard == "whole visit") {
      CutRelay();
      AddPlayer("bob");
      CallAs<QuestBattleJoinStageRes>("bob", "/api/quest_battle/join_stage", QuestBattleJoinStageReq{1, 1});
    } else {
      LetBobJoin();
      if (unheard == "retreat") CutRelay();
    }
    LetBobRetire();
  }
};
INSTANTIATE_TEST_SUITE_P(, PlaceOfALeaver, testing::Values("", "retreat", "whole visit"));

TEST_P(PlaceOfALeaver, IsTakenByASupportWhoFights) {
  StartBattle(1);
  LetBobComeAndGo();
  // Stays 0 until the server lists a leaver; then the id found at bob's old rank is that of the
  // one who took over.
  int support = 0;
  WaitUntil("the support", [&] {
    OnBattle([&](Battle& battle) { support = battle.leavers.empty() ? 0 : battle.party[1].userId; });
    return support != 0;
  });
  const auto panel = SeePanelOf(support);
  EXPECT_TRUE(panel->GetObject().Child("cpuIconImage")->IsActive());
  Shot("support");
  // A picture on the panel isn't enough: he must act. HoldComputer ran before he came and doesn't
  // hold him.
  WaitUntil("a deed", [&] {
    bool hasActed = false;
    OnBattle([&](Battle& battle) { hasActed = battle.party[1].actionCount > 0; });
    return hasActed;
  });
}

TEST_P(PlaceOfALeaver, IsEmptyInARaidUntilSomebodyComes) {
  StartBattle(9901, "GveBattleController");
  // Seen first, so that its absence later means it was removed and not that it was still loading.
  See("Own2");
  LetBobComeAndGo();
  Pass(10);
  SeeNo("Own2");
  SeeNo("StatusPartsOwn2");
  See("StatusPartsOwn3");
  Shot("the others");
  // Equal counts five seconds apart show that the client has stopped asking about the empty place.
  const size_t calls = server.requests.All("*/get_player_member_info").size();
  Pass(5);
  EXPECT_EQ(server.requests.All("*/get_player_member_info").size(), calls) << "the client knows who has left";
  FillLeaversPlace();
  See("Own2");
  See("StatusPartsOwn2");
  Pass(3);
  Shot("a newcomer");
}

// The answer didn't know him yet, and so he seemed to have left for good.
TEST_F(BattleFlow, WhoJoinsWhileThePartyIsReadAnewStays) {
  StartBattle(1);
  HoldComputer();
  server.faults.Add({.path = "*/get_player_member_info", .delay = std::chrono::seconds(3)});
  CutRelay();
  // The request is counted when it arrives, three seconds before its answer. Bob joins in that
  // gap, and the pause of five seconds lets the outdated answer come in.
  SeeCall("get_player_member_info");
  const int bob = LetBobJoin();
  Pass(5);
  EXPECT_FALSE(Members::FindByUserId(bob)->isRetire);
}

// The support member whose place he took was seen there for the rest of the battle.
TEST_F(BattleFlow, WhoseJoiningIsMissedBetweenTwoWavesIsSeenInTheNext) {
  StartBattle(1);
  KillEnemies();
  SeeState("WaveWinDrama");
  // He joins through the API alone. Nothing is pushed to the client, so the next wave is its
  // chance to notice him.
  const int bob = AddPlayer("bob");
  CallAs<QuestBattleJoinStageRes>("bob", "/api/quest_battle/join_stage", QuestBattleJoinStageReq{1, 1});
  SeeFighting();
  SeePanelOf(bob);
}

// The same, as his return asks for no effect.
TEST_F(BattleFlow, WhoComesBackWithoutHavingBeenHeardOfIsSeen) {
  StartBattle(1);
  HoldComputer();
  SeePanelOf(LetBobJoin(2));
}

// The mark of those whom the computer leads stayed on his panel for the rest of the battle.
TEST_F(BattleFlow, WhoWasAwayWhenTheBattleLoadedIsHimselfAgainOnceHeIsBack) {
  EarlierRun([&] { StartBattleWithBob(); });
  int bob = 0;
  // Asked from the server, as the id found in the earlier run belongs to a client that is gone.
  OnServer("bob", [&](Player& player) { bob = player.account.userId; });
  ResumeFromHome();
  SeeFighting();
  const auto mark = Ref(SeePanelOf(bob)->GetObject().Child("cpuIconImage"));
  // Checked before he acts; if the mark were missing from the start, the wait for its
  // disappearance would prove nothing.
  EXPECT_TRUE(mark->IsActive());
  // He does what only he can do. His joining isn't heard, as while the line is cut.
  CallAs<QuestBattleChangeAiModeRes>("bob", "/api/quest_battle/change_ai_mode", QuestBattleChangeAiModeReq{1});
  WaitUntil("his return", [&] { return !mark->IsActive(); });
}

TEST_F(BattleFlow, PlayGoesOnAfterCutsInAWaveAndBetweenWaves) {
  StartBattle(1, "PigQuestBattleController");
  CutRelay();
  // The first join_room belongs to the start, so the second shows that the client is back before
  // the wave is won. The cut between the waves makes it three.
  SeeCall("join_room", 2);
  KillEnemies();
  SeeState("WaveWinDrama");
  CutRelay();
  SeeFighting();
  EXPECT_EQ(Count("join_room"), 3);
  EXPECT_EQ(Controller::QuestBattle::CurrentBattle().CurrentWaveNum(), 2);
}

// The battle stood still for good, as the client took the silence for a quiet room.
TEST_F(BattleFlow, WhoIsNotLetBackIntoTheRoomAfterACutAsksAgainAndNotForEver) {
  StartBattle(1);
  // Fails one attempt, after which asking again must succeed. The fault further down has no end,
  // and there the client has to give up and say farewell.
  server.faults.Add({.path = "*/join_room", .httpStatus = 500});
  CutRelay();
  KillEnemies();
  SeeFighting();
  EXPECT_EQ(Controller::QuestBattle::CurrentBattle().CurrentWaveNum(), 2);
  server.faults.Add({.path = "*/join_room", .times = Fault::Always, .errorCode = 10'001});
  CutRelay();
  SeeFarewell("The connection failed.");
}

TEST_F(BattleFlow, ARelayThatStaysAwayLeadsToTheTitle) {
  StartBattle(1);
  server.faults.Add({.path = "*socket.io*", .times = Fault::Always, .delivery = Delivery::CutInTheMiddle});
  CutRelay();
  patience = 120;
  SeePopup("CommonOKPopup");
  SeeWords("The connection failed.");
  TapAndGoOn("okBtn");
  WaitUntil("it is closed", [] { return CurrentPopup().empty(); });
  EXPECT_NE(CurrentScreen(), "Login");  // it was told twice, and the other stayed until then
  SeeScreen("Login");
}

TEST_F(BattleFlow, ARelayThatCannotBeOpenedLeadsToTheTitle) {
  // Set before the battle is opened, so not even the first connection succeeds. OpenBattle is used
  // because StartBattle would wait for a fight that can't begin.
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
  // One first attempt and thirty repetitions, after which the server's own message is shown.
  EXPECT_EQ(Count("wave_start"), 31);
}

TEST_F(BattleFlow, AKilledClientIsAskedAtHomeAndComesBackToItsHpAndHand) {
  std::vector<int> hand;
  EarlierRun([&] {
    StartBattle(1);
    WinWave();
    HoldComputer();
    // Values that a fresh start would not give, so that finding them again proves that they were
    // read from the server.
    OnBattle([](Battle& battle) {
      battle.party[0].hp = 77;
      battle.party[0].cards[0].status = 3;
    });
  });
  OnBattle([&](Battle& battle) {
    for (const auto& card : battle.party[0].cards) hand.push_back(card.status);
  });
  ResumeFromHome();
  SeeCall("wave_start");
  // There is no initialize_stage among them: the battle is taken up again and not started or paid
  // anew.
  EXPECT_THAT(BattleCalls(), ElementsAre("get_info", "join_room", "get_player_member_info", "wave_start"));
  EXPECT_EQ(Members::FindOwn()->hp, 77);
  EXPECT_FALSE(Members::FindOwn().IsAi());
  for (size_t i = 0; const auto& card : Cards::FindByAll()) EXPECT_EQ(card->status, hand.at(i++));
}

TEST_F(BattleFlow, NoGreetingComesBetweenTheAnswerAndTheResumedBattle) {
  // A reference to the client's own flag, so that the test can both watch and reset it.
  bool& areAnnounced = Controller::MyPage::MyPageController::isShowAnnounce;
  EarlierRun([&] { StartBattle(1); });
  Start();
  SeePopup("CommonQuestionPopup");
  areAnnounced = false;
  TapAndGoOn("okBtn");
  WaitUntil("the announcements count as offered", [&] { return areAnnounced; });
  areAnnounced = false;  // so that they would show if the greetings went on
  // The popup is checked each time the wait looks, so one that shows briefly can be caught too.
  WaitUntil("the battle", [] {
    EXPECT_EQ(CurrentPopup(), "") << "while the home screen leaves";
    return CurrentScreen() != "Mypage";
  });
  SeeFighting();
}

TEST_F(BattleFlow, AStartWhoseAnswerGetsLostIsTriedAgainAndPaidOnce) {
  Start();
  int stamina = 0;
  OnServer([&](Player& ann) { stamina = Standin::StaminaOf(ann); });
  // The server carries the start out and the answer is lost on the way back, so the client cannot
  // know that it has paid.
  server.faults.Add({.path = "*/initialize_stage", .delivery = Delivery::CutInTheMiddle});
  QuestOutBattleControllerExtension::TransitionToQuestSceneAsCreateBattle(1, 0, false);
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  SeeFighting();
  EXPECT_EQ(Count("initialize_stage"), 2);
  // One start costs 5; a second payment would make the difference 10.
  OnServer([&](Player& ann) { EXPECT_EQ(stamina - Standin::StaminaOf(ann), 5); });
}

TEST_F(BattleFlow, AClientThatWasKilledAsAWaveWasWonGoesOnWithTheNext) {
  EarlierRun([&] {
    StartBattle(1);
    // The run ends right after the kill, without waiting for the client to go on to the next wave.
    KillEnemies();
  });
  ResumeFromHome();
  SeeFighting();
  EXPECT_EQ(Controller::QuestBattle::CurrentBattle().CurrentWaveNum(), 2);
}

TEST_F(BattleFlow, ABattleThatWasWonInThePlayersAbsenceLeadsToItsResult) {
  EarlierRun([&] {
    StartBattle(2);
    WinWave();
    WinWave();
    KillEnemies();
  });
  ResumeFromHome();
  SeeCall("finalize_stage_for_user");
  // The room isn't joined again, as there is nothing left to fight: the wave is reported and the
  // stage finished at once.
  EXPECT_THAT(BattleCalls(), ElementsAre("get_info", "wave_clear", "finalize_stage_for_user"));
  SkipStoryUntil("the result", [] { return CurrentScreen() == "QuestResult"; });
}

TEST_F(BattleFlow, ABattleThatWasLostInThePlayersAbsenceAsTheStoryWantsLeadsToItsResult) {
  // OpenBattle clears no earlier stages for numbers from 100 on, so the one before is cleared
  // here.
  OnServer([](Player& ann) { Standin::SetCleared(ann, {701}); });
  EarlierRun([&] {
    StartBattle(702);
    WinWave();
    WinWave();
    KillParty();
  });
  ResumeFromHome();
  SeeCall("user_lose");
  // The defeat belongs to this stage's story, and so user_lose leads to the result and not back to
  // the menu.
  EXPECT_THAT(BattleCalls(), ElementsAre("get_info", "user_lose"));
  SkipStoryUntil("the result", [] { return CurrentScreen() == "QuestResult"; });
}

// Its last play was taken at the start, so the event was closed, and the player stood in the menu without a result.
TEST_F(BattleFlow, ABattleBehindAKeyThatHasClosedMeanwhileLeadsToItsResult) {
  constexpr int attic = 55, lastTrunk = 5501;
  // The limit of one play is used up by the start of the battle, which leaves the lock without
  // plays when the client returns.
  OnServer([](Player& ann) {
    Standin::OpenWithKey(ann, *Standin::KeyLockOf(ann.world, attic));
    ann.All<LockQuestInfoRecord>().back().limitPlayCount = 1;
  });
  EarlierRun([&] {
    StartBattle(lastTrunk);
    WinWave();
    WinWave();
    KillEnemies();
  });
  ResumeFromHome();
  SkipStoryUntil("the result", [] { return CurrentScreen() == "QuestResult"; });
}

TEST_F(BattleFlow, ABattleThatCannotBeReadLeadsToATitleThatWorks) {
  // Refused once, so the title must be reached and the player must be able to go on from there.
  server.faults.Add({.path = "*/quest_battle/get_info", .errorCode = 10'001});
  OpenBattle(1);
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
}

TEST_F(BattleFlow, OnAutomaticPlayTheHandFollowsTheServers) {
  StartBattle(1);
  StrengthenParty();
  // With this much hp the wave outlasts the test, and the strengthened party survives it, so the
  // hand isn't renewed by a new wave.
  OnBattle([](Battle& battle) {
    for (auto& enemy : battle.enemies) enemy.hp = enemy.maxHp = 1'000'000;
  });
  Tap("autoPlayButton");
  patience = 60;
  SeeCall("reload_deck");
  Pass(12);
  // Stops the computer's play first; the two seconds then let the client catch up before both
  // hands are compared by card id.
  HoldComputer();
  Pass(2);
  std::map<int, int> here, there;
  for (const auto& card : Cards::FindByAll()) here[card->cardDataId] = card->status;
  OnBattle([&](Battle& battle) {
    for (const auto& card : battle.party[0].cards) there[card.cardDataId] = card.status;
  });
  EXPECT_EQ(here, there);
  // Guards against two untouched hands being equal: some cards must really have been played.
  EXPECT_FALSE(Cards::FindByStatus(StatusType::Dead).empty());
}

TEST_F(BattleFlow, TheDevelopersCallsChangeTheBattle) {
  using Debug = Net::Http::QuestBattle::QuestBattleDebugApi;
  StartBattle(1, "PelqQuestBattleController");
  Debug::WaitingAiActionDebug(1);
  Debug::WaitingAiActionDebug(0);
  Debug::EnemyHpOneDebug();
  WaitUntil("1 HP", [] { return Members::FindBySide(SideType::Rhs).back()->hp == 1; });
  Pass(10);
  EXPECT_EQ(Members::FindBySideIsAlive(SideType::Rhs).size(), 2u);
  // The enemies are down to 1 hp, so an attack on all of them wins the wave and brings the second
  // wave_start.
  Debug::AllAttackDebug();
  SeeCall("wave_start", 2);
  Debug::AllPlayerDeadDebug();
  WaitUntil("the fall", [] { return Members::FindBySideIsAlive(SideType::Lhs).empty(); });
  Debug::QuestClearDebug();
  // With the whole party down, this is the call that ends the battle, and no
  // finalize_stage_for_user is expected.
  SeeOneEnd("user_time_over");
}

}  // namespace Play
