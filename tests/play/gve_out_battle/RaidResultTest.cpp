/*
 * Plays a guild raid from the summoning through the battle to its score, and the pages that list
 * what the guild has done. Battles are mostly steered on the server, by setting hit points,
 * counters and times, while the client has to show what follows. The score is compared between the
 * raid's record, the result screen and a second member's answer. Other tests end a battle by
 * defeat or timeout, kill the game in the middle, open empty lists, or let calls fail. The fixture
 * adds steps that drive the panel of the boss's moves directly.
 */
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/event_handler/gve_out_battle/GveOutBattleInitialData.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "game/view/quest_battle/GveBattleBlockRaidBossSkillUiView.h"
#include "standin/guild/GuildLife.h"
#include "tests/play/gve_out_battle/RaidWalk.h"

namespace Play {

using Controller::GveOutBattle::GveResultInitialData;
using Net::Http::GveOutBattle::GetResultReq;
using Net::Http::GveOutBattle::GetResultRes;
using Panel = View::QuestBattle::GveBattleBlockRaidBossSkillUiView;
using Standin::GuildRaid;

struct RaidResultWalk : RaidWalk {
  void SummonFirst() {
    OnServer([](Player& ann) { Standin::Summon(ann, {1, 1}); });
  }
  void SeeOnlyTheKindsThatAMoveAsksFor() {  // the third was a white square
    Pass(2);
    const auto panel = SceneObject::FindFirst<Panel>();
    panel->Reset();
    // Two kinds are set and the third is 0, so the icons at places 0 and 1 are in use and the one
    // at place 2 must stay hidden.
    panel->InitCondition(1, 2, 0, 5);
    panel->StartLethalWeapon();
    Pass(0.5);
    EXPECT_TRUE(IsShown("counter/conditionIcon#1"));
    EXPECT_FALSE(IsShown("counter/conditionIcon#2"));
  }
  // Of a move that the player hasn't seen being charged.
  void LetResultEndAsNextMoveIsAnnounced() {
    Pass(2);  // the one before has ended
    const auto panel = SceneObject::FindFirst<Panel>();
    panel->Reset();
    // The result of the blocked move is still on display when the move ends and the next one is
    // announced. The panel must be in the state of the announcement then, not thrown back by the
    // older result.
    panel->OnBlockSuccess(1, "", {});
    Pass(0.2);
    panel->OnLethalArtEnd();
    panel->StartOmen();
    Pass(0.2);
    EXPECT_EQ(panel->GetStatus(), Panel::StatusType::Omen);
    panel->Reset();
  }
  // The game was left while a move was announced: all that came meanwhile is shown in one frame.
  void LetResultFollowAnnouncementAtOnce() {
    const auto panel = SceneObject::FindFirst<Panel>();
    panel->Reset();
    panel->StartOmen();
    Pass(1);
    EXPECT_TRUE(IsShown("gveBattleBlockRaidBosSkillUiView/omen"));
    // No time passes between these two calls, so the panel gets no frame in which to finish the
    // announcement by itself. The omen must be gone all the same.
    panel->StartLethalWeapon();
    panel->OnBlockSuccess(1, "", {});
    Pass(1.5);
    EXPECT_FALSE(IsShown("gveBattleBlockRaidBosSkillUiView/omen"));
  }
  // On the server alone. The first companion falls before the boss.
  int WinRaidBattle() {
    int questDataId = 0;
    OnServer([&](Player& ann) {
      using namespace Standin::QuestBattle;
      Enter(ann, 1);
      Battle& battle = *BattleOf(ann);
      questDataId = battle.questDataId;
      Moment moment{battle, ann.world.Master(), ann.world.Now()};
      StartWave(moment, battle.WaveMstId());
      for (Fighter* enemy : {&battle.enemies[1], &battle.enemies[0]})
        Wound(moment, *enemy, enemy->hp, moment.systemAiAct.modeChangeMember);
      Settle(moment);
      battle.FindPlayer(ann.account.userId)->isDone = true;
    });
    return questDataId;
  }
};

TEST_F(RaidResultWalk, ABattleIsFoughtAndItsScoreIsTheGuilds) {
  GoTo(5);
  Join(25);
  SummonFirst();
  OnServer([](Player& ann) {  // "again" stays away also from a stage that isn't listed there
    ann.world.config.One<Net::Http::Config::GetConfigRes>().hideRestartButtonQuestStageConfig.reset();
  });
  Start("GveSummonTop");
  // A value left over from an ordinary quest must not decide how the raid battle is entered.
  StoredValueBase::SetValue(QuestStartTypeConfigValue{.questStartType = QuestStartType::CreateBattle});  // of a quest
  Tap("summonList#0/joinSummonBattleButton");
  Tap("startOnButton");
  SeeScreen("GveBattleController");
  SeeFighting();
  HoldComputer();
  // With one hit point left, the single point of damage dealt further down is enough to fell this
  // companion.
  OnBattle([](Battle& battle) { battle.enemies[1].hp = 1; });
  patience = 60;
  See("gveBattleBlockRaidBosSkillUiView/omen");
  Pass(1);
  Shot("omen");
  // One short of the needed count, so the counter shows progress while the move is not yet
  // blocked. Once the client displays it, the last point is added and the block must follow.
  OnBattle([](Battle& battle) { battle.lethalArt.artCount = battle.lethalArt.needCount - 1; });
  WaitUntil("the count", [&] { return TextOf("ownCountText") != "0"; });
  Shot("count");
  OnBattle([](Battle& battle) { battle.lethalArt.artCount = battle.lethalArt.needCount; });
  See("lethal_weapon_unexplode_effect_0001");
  Pass(0.7);
  Shot("blocked");
  SeeNo("lethal_weapon_unexplode_effect_0001");
  // These three drive the client's panel alone, in the midst of the running battle. Each resets it
  // first, so none builds on the state that the one before has left.
  SeeOnlyTheKindsThatAMoveAsksFor();
  LetResultEndAsNextMoveIsAnnounced();
  LetResultFollowAnnouncementAtOnce();
  OnServer([](Player& ann) {
    Battle& battle = *Standin::QuestBattle::BattleOf(ann);
    Standin::QuestBattle::Moment moment{battle, ann.world.Master(), ann.world.Now()};
    Standin::QuestBattle::Wound(moment, battle.enemies[1], 1, moment.systemAiAct.modeChangeMember);
  });
  Pass(3);
  Shot("one companion less");
  KillEnemies();
  SeeScreen("GveResult");
  SeePopup("GveScoreResultPopup");
  Pass(4);
  Shot("score");
  const GuildRaid raid = Raid();
  ASSERT_EQ(raid.battles.size(), 1u);
  const auto& score = raid.battles[0].history;
  EXPECT_TRUE(score.isResistLethalArt);
  EXPECT_EQ(score.killEnemyNum, 1);
  // The raid has had just this one battle, so its total must equal the battle's points.
  EXPECT_EQ(raid.totalScore, score.point);
  SeeText("allBattleScoreValue", score.pointStr());
  Tap("closeButton");
  const auto hasButton = [] { return CanTap("okButton") || CanTap("closeButton"); };
  // An unknown number of popups may come one after the other. The loop waits until one of the two
  // buttons can be tapped, closes while there is something to close, and stops when just okButton
  // is left.
  for (WaitUntil("a button", hasButton); CanTap("closeButton"); WaitUntil("a button", hasButton)) Tap("closeButton");
  SeeNo("restartButton");
  SeeNo("questResultMissionList");  // no empty card
  Tap("scoreButton");
  PressBack();
  PressBack();  // has nothing more to do here
  SeeNoPopup();
  while (CurrentScreen() == "GveResult") Tap("okButton");
  SeeScreen("GveSummonTop");
  // The summon button is back, so the boss is gone and the place is free for another one.
  See("summonList#0/summonButton");
  SeeText("totalScore", score.pointStr());
  PressBack();
  SeeScreen("GveTop");
}

// It ended at home, without a word about its score.
struct LostRaid : RaidResultWalk, testing::WithParamInterface<std::string_view> {};
// The two ways to lose: the whole party falls and nobody goes on, or the time runs out.
INSTANTIATE_TEST_SUITE_P(, LostRaid, testing::Values("party", "time"));

TEST_P(LostRaid, HasAResultThatNamesAllWhoWereThere) {
  GoTo(5);
  Join(25);
  SummonFirst();
  AddPlayer("ben");
  OnServer("ben", [](Player& ben) {
    using namespace Standin::QuestBattle;
    Standin::Admit(ben.world, *Standin::FindGuild(ben.world, guildId), ben.account.userId);
    // Ben opens the battle on the server first, so Ann's button leads her into his battle. A
    // shortened time is set here too, before she arrives.
    Enter(ben, 1);
    Moment moment{*BattleOf(ben), ben.world.Master(), ben.world.Now()};
    StartWave(moment, moment.battle.WaveMstId());
    // Forty seconds leave Ann time to enter and to see the fighting, and still end within the
    // patience of 60 set below.
    if (GetParam() == "time") moment.battle.endTime = moment.now.AddSeconds(40);
  });
  Start("GveSummonTop");
  Tap("summonList#0/joinSummonBattleButton");
  Tap("startOnButton");
  SeeFighting();
  HoldComputer();
  if (GetParam() == "party") KillParty();  // and nobody goes on
  patience = 60;
  SeeScreen("GveResult");
  SeePopup("GveScoreResultPopup");
  Pass(4);
  Shot("score");
  // Five entries, more than the two players whom the test sends in, so the record must name the
  // rest of the party too.
  EXPECT_EQ(Raid().battles.at(0).history.memberList.size(), 5u);
  Tap("closeButton");
  WaitUntil("the result", [] { return CanTap("okButton"); });
  Shot("result");
  while (CurrentScreen() == "GveResult") Tap("okButton");
  SeeScreen("GveSummonTop");
  See("summonList#0/summonButton");
}

// Each of two members plays on a client of their own.
TEST_F(RaidResultWalk, AKilledGameComesBackIntoTheRaid) {
  GoTo(5);
  Join(25);
  SummonFirst();
  const int ben = AddPlayer("ben");
  // Filled from the server, because Ben's client has to look for her by id while she isn't
  // playing.
  int ann = 0;
  OnServer([&](Player& player) {
    ann = player.account.userId;
    Standin::Admit(player.world, *Standin::FindGuild(player.world, guildId), ben);
  });
  const auto enter = [&] {
    Start("GveSummonTop");
    Tap("summonList#0/joinSummonBattleButton");
    Tap("startOnButton");
    SeeScreen("GveBattleController");
    SeeFighting();
  };
  // Ann's run stops in the middle of the battle and leaves her place in it. Ben then enters from
  // his own client and must find her there.
  EarlierRun(enter);
  EarlierRunOf("ben", [&] {
    enter();
    EXPECT_TRUE(Members::FindByUserId(ann));
  });
  // A plain start is enough: the game itself notices the unfinished battle and offers the way
  // back.
  Start();
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  SeeScreen("GveBattleController");
  SeeFighting();
  EXPECT_TRUE(Members::FindByUserId(ben));
  patience = 60;
  KillEnemies();
  SeePopup("GveScoreResultPopup");
  const auto score = Raid().battles.at(0);
  // Ben's client is gone, so he is marked as done on the server. Asked about the same battle, he
  // must be told the same points as Ann's raid has recorded.
  OnServer("ben",
           [](Player& ben) { Standin::QuestBattle::BattleOf(ben)->FindPlayer(ben.account.userId)->isDone = true; });
  const auto bens = CallAs<GetResultRes>("ben", GveOutBattleApi::GetResult.url, GetResultReq{score.questDataId});
  EXPECT_EQ(bens.gveResultHistory.point, score.history.point);
}

TEST_F(RaidResultWalk, WhatTheGuildHasDoneIsReadAndRanked) {
  OnServer([](Player& ann) { ann.world.config.One<Standin::GuildLifeSettings>().isOn = true; });  // others fight, too
  GoTo(10);
  Join(25);
  SummonFirst();
  // Gives the guild a finished battle, without which the history and its details would have
  // nothing to open.
  WinRaidBattle();
  Start("GveTop");
  Tap("summonHistoryButton");
  SeeScreen("GveSummonHistory");
  SeeWords("used 20 × Invitation to Dinner to summon The Duchess of Drafts.");
  PressBack();
  Tap("gveBattleHistoryButton");
  SeeScreen("GveBattleHistory");
  Tap("historyView/parent#0/detailButton");
  SeePopup("GveBattleHistoryPopup");
  Tap("tabs/buttons#1");
  SeeWords("Parts destroyed");
  Tap("tabs/buttons#0");
  Tap("parent/memberScroll#1/characterParts");
  SeeScreen("ProfileTop");
  PressBack();
  SeeScreen("GveBattleHistory");
  PressBack();
  Tap("gveRankingButton");
  SeeScreen("GveRanking");
  See("gveRankingScrollView/scroller#0/guildName");
  Tap("pagerNextArrowButton");
  // Just the current page is checked, since the number of pages depends on how many other guilds
  // have a score.
  SeeWords("2/");
  Tap("gveRankingTabs/buttons#1");
  // The second tab lists so little that it fits on one page, even though the first has more.
  SeeWords("OpenDoor");
  SeeWords("1/1");
  Tap("gveRankingScrollView/scroller#0/detailButton");
  SeePopup("GveRankingDetailPopup");
  Tap("closeButton");
  PressBack();
  Tap("gveRewardButton");
  SeeScreen("GveReward");
  SeeWords("1st place");
  Tap("rewardMenuButton/buttons#1");
  See("scoreRewardScrollView/scroller#0/stampIcon");
  Tap("rewardMenuButton/buttons#0");
  PressBack();
  SeeScreen("GveTop");
}

TEST_F(RaidResultWalk, EmptyListsSaySo) {
  GoTo(4, 0.1);
  Join();
  Start("GveSummonHistory");
  SeeWords("Nobody has been summoned yet.");
  SeeWords("1/1");
  BaseController::Instance()->OnTransitionSceneStart("GveBattleHistory");
  SeeWords("No boss has been fought yet.");
  BaseController::Instance()->OnTransitionSceneStart("GveRanking");
  SeeWords("No guild has a score yet.");
  // A ranking without guilds has no page at all, whereas the empty list of summonings counts as
  // one page.
  SeeWords("-/-");
}

TEST_F(RaidResultWalk, AfterEachFailureThePlayerGoesOn) {
  GoTo(5);
  Join(25);
  SummonFirst();
  // Won once before the walks, so each of them can open the result by its id without fighting
  // again.
  const int questDataId = WinRaidBattle();
  FailEachCall(
      [&] {
        Start("GveResult", GveResultInitialData{questDataId, 46301});
        SeePopup("GveScoreResultPopup");
        for (const char* scene : {"GveSummonHistory", "GveBattleHistory", "GveReward", "GveRanking"}) {
          BaseController::Instance()->OnTransitionSceneStart(scene);
          SeeScreen(scene);
          // Asked after each page, so a failed call is noticed on the page where it leaves the
          // player stuck.
          SeeThatPlayerCanGoOn();
        }
        Tap("gveRankingTabs/buttons#1");
      },
      "/api/gve/*");
}

}  // namespace Play
