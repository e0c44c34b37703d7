/*
 * Walks a player through the result screen of a won battle and what can follow it: the next stage,
 * a restart, skips by ticket, automatic laps, a quest that continues by itself, and the way back
 * to the menus. Device and server run in one test, so a test lays the ground with OnServer or
 * FromServer, drives the screen by taps, and then compares what is shown with what the server has
 * counted. Many battles are won on the server without being fought, and only their id is handed to
 * the screen. State is prepared before the screen that reads it opens, and faults are added just
 * before the call they are to hit.
 */
#include "common/data/Kvs.h"
#include "engine/ui/Screen.h"
#include "game/config/ObjectType.h"
#include "game/controller/common/BaseController.h"
#include "game/data/deck/DeckStoredValues.h"
#include "game/data/option_setting/SwitchConfigValues.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/item/ItemTypes.h"
#include "game/model/quest_out_battle/QuestOutBattleEffectModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/net/tutorial/MiniTutorialApi.h"
#include "game/view/quest_result/QuestResultLists.h"
#include "standin/player/FirstRun.h"
#include "standin/player/Guides.h"
#include "standin/player/Relations.h"
#include "standin/quest/QuestResults.h"
#include "standin/server/ApiError.h"
#include "standin/shop/Store.h"
#include "tests/play/BackKeys.h"
#include "tests/play/Sight.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

using namespace Standin;
using Api = QuestOutBattleApi;

// Ids in the master data, of an item and of a card. The tests count the tickets by the one, and
// open the card's detail or lay the card among the treasures by the other.
constexpr int freeTicket = 901, breadKnife = 109;

// Adds to the party fixture the ways to reach a result and to go on from it. The helpers taking a
// Player run inside OnServer or FromServer, while the others act on the device.
struct ResultWalk : QuestPartyFixture {
  // Asks the server and not the device, so it shows what was really booked. A stage prepared with
  // SetCleared counts as one clear already, which the expected sums below include.
  int ClearsOf(int stageId) {
    return FromServer([&](Player& ann) { return ProgressOf(ann, stageId).clearCount; });
  }

  // Of a battle that was begun on this device, so that another may follow at once.
  void GoFromStandByToResult(int stageId) {
    OpenStandBy(stageId);
    // Nobody fights here: the server books the win at once, and its id is what the result screen
    // asks with. The stand-by is opened first, since the device then knows a deck with which to go
    // on.
    const int questDataId = FromServer([&](Player& ann) { return WinBattle(ann, stageId); });
    BaseController::Instance()->OnTransitionSceneStart(
        "QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = stageId});
    SeeScreen("QuestResult");
  }
  void OpenResultAfterStandBy(int stageId) {
    GoFromStandByToResult(stageId);
    ReadFirstPage();
  }

  // Turns the second member of the party into a real player, so that the result has somebody to
  // follow. It changes the battle already stored, so it has to come after the win and before the
  // result is asked for.
  static int WinBattleWith(Player& ann, int userId) {
    const int won = WinBattle(ann, 1);
    // Index 1 is the second member, and at() throws if the party has only one.
    auto& member = Standin::QuestBattle::LastBattleOf(ann)->party.at(1);
    member.userId = userId;
    member.isPlayer = true;
    return won;
  }

  // Taps a place and not a button, so a tap lands on whatever lies there by then. Eight taps 0.4
  // seconds apart take 3.2 seconds.
  void TapByRhythm(Vector2 place) {
    for (int tap = 0; tap < 8; tap++) {
      Pass(0.4);
      // Input counts y from the other edge than the place does, hence the height less y. On a
      // screen 1000 high, a place at 300 is sent as 700.
      for (const auto phase : {PointerPhase::Down, PointerPhase::Up})
        Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
    }
  }

  // The choice starts from none, so the number of taps on plus is the number of tickets asked for.
  // The screen may stop short of it, as it does where a key allows fewer plays.
  void UseTickets(int amount) {
    for (int i = 0; i < amount; i++) Tap("freeTicketUI/plusButton");
    Tap("useButton");
  }
};

// There a battle has its summons. The next one began, for its AP.
TEST_F(ResultWalk, WhoTapsOnAsInTheBattleBeginsNoOther) {
  // Finer frames, so that several lie between two taps of the rhythm and a button that is open
  // only briefly is not stepped over.
  frameLength = 0.05;
  OnServer([](Player& ann) { SetCleared(ann, {1}, true); });
  GoFromStandByToResult(1);
  See("nextQuestButton");
  // Whether the page can be left is asked before the taps, so one more round of eight falls on the
  // button after the page has come to rest. That round is the one most likely to start a battle.
  for (bool isOver = false; !isOver;) {
    isOver = CanTap("okButton");
    TapByRhythm(Sight::MiddleOf(*ObjectAt("nextQuestButton")));
  }
  SeeScreen("QuestResult");
  BaseController::Instance()->OnPressCard(breadKnife, 0, {});  // which switches the result off
  SeeScreen("CardDetail");
  Tap("backButton");
  SeeScreen("QuestResult");
  // A tap that is meant must still work after all those that were ignored, and after the result
  // was switched off and on.
  Tap("nextQuestButton");
  ReachBattle();
}

TEST_F(ResultWalk, TheNextStageFollowsAndRaisesTheRank) {
  OnServer([](Player& ann) {
    SetCleared(ann, {1}, true);
    // The 30 points are laid in beforehand so that this one battle carries him over the step from
    // rank 1 to rank 2.
    UserDataOf(ann).exp = 30;
  });
  OpenStandBy(1);
  StartQuest();
  WinBattleOnScreen();
  SeeWords("Rank up!");
  SeeText("userRank", "Rank | 1 | 2");
  ReadFirstPage();
  Tap("nextQuestButton");
  ReachBattle();
  OnBattle([](Battle& battle) { EXPECT_EQ(battle.questStageMstId, 2); });
}

// What counted was the price of the stage that he had won. He was refused when the next one's story had been told.
TEST_F(ResultWalk, WhoLacksApForTheNextStageIsOfferedItBeforeTheStory) {
  OnServer([](Player& ann) {
    UserDataOf(ann).level = 9;
    // Five go for stage 1, and the five left would pay for it again but not for stage 2. With the
    // wrong stage's price the popup would not come.
    StaminaOf(ann) = 5 + 5;  // one for the stage itself
  });
  OpenResultAfterStandBy(1);
  Tap("nextQuestButton");
  SeePopup("ApConfirmPopup");
  PressBack();
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(CurrentScreen(), "QuestResult");
}

// Only the stand-by's stage was remembered as known.
TEST_F(ResultWalk, WhoSkipsKnownStoriesIsToldThatOfTheNextStageOnce) {
  OpenRoadTo(2);
  OnServer([](Player& ann) { StaminaOf(ann) = 100; });
  OpenResultAfterStandBy(2);
  StoredValueBase::SetValue(Data::OptionSetting::PoemSkipConfigValue{.isSkip = true});
  // Fights a battle of three waves to its end and tells which screen comes next, so that the same
  // fight can be compared before and after the story is known.
  const auto screenAfterBattle = [&] {
    SeeFighting();
    WinWave();
    WinWave();
    KillEnemies();
    WaitUntil("the battle's end", [] { return CurrentScreen() != "QuestBattleController"; });
    return CurrentScreen();
  };
  Tap("nextQuestButton");
  ReachBattle();
  // The road was opened to stage 2, so stage 3 is won here for the first time and its story is
  // told in spite of the setting.
  EXPECT_EQ(screenAfterBattle(), "Scenario");
  SkipStoriesUntil("QuestResult");
  ReadFirstPage();
  Tap("restartButton");
  // The same stage once more: its story is known by now, and the result follows the battle
  // directly.
  EXPECT_EQ(screenAfterBattle(), "QuestResult");
}

// The parameter says whether 1101 was cleared before. Its quest goes on to 1102 by itself, and
// that stage's story is what may be skipped.
struct ContinuedQuestWalk : ResultWalk, testing::WithParamInterface<bool> {};
INSTANTIATE_TEST_SUITE_P(, ContinuedQuestWalk, testing::Bool());

TEST_P(ContinuedQuestWalk, TellsWhoSkipsKnownStoriesOnlyANewOne) {
  const bool isKnown = GetParam();
  OpenRoadTo(10);
  OnServer([&](Player& ann) {
    StaminaOf(ann) = 100;
    if (isKnown) SetCleared(ann, {1101});
  });
  OpenStandBy(1101);
  StoredValueBase::SetValue(Data::OptionSetting::PoemSkipConfigValue{.isSkip = true});
  // The device's stories are emptied first, so that the single one registered below is the only
  // one that 1102 can have. The server's tables are left alone.
  Rdb::Instance().DeleteAll<Data::Mst::VarekQuestScenarioMstRecord>();
  Rdb::Instance().RegistrationDataAtLocalDB(
      Data::Mst::VarekQuestScenarioMstRecord{.questScenarioMstId = 99,
                                             .questStageMstId = 1102,
                                             .matchQuestStoryIndex = 11,
                                             .otherQuestStoryIndex = 11,
                                             .scenarioType = static_cast<int>(QuestScenarioType::Scenario),
                                             .viewType = static_cast<int>(QuestViewType::Pre)});
  const int questDataId = FromServer([&](Player& ann) { return WinBattle(ann, 1101); });
  BaseController::Instance()->OnTransitionSceneStart(
      "QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 1101});
  // Waits for either outcome, so that a wrong one is caught by the comparison below and not by a
  // wait for something that does not come.
  WaitUntil("the second stage", [] { return CurrentScreen() == "Scenario" || !State().empty(); });
  EXPECT_EQ(CurrentScreen(), isKnown ? "QuestBattleController" : "Scenario");
}

// Pairs of a stage and the words that must appear when it is won for the first time.
struct FirstRewardWalk : ResultWalk, testing::WithParamInterface<std::pair<int, const char*>> {};
INSTANTIATE_TEST_SUITE_P(, FirstRewardWalk,
                         testing::Values(std::pair(5, "You received the card"), std::pair(6, "You received the job"),
                                         std::pair(7, "You received the card")));

TEST_P(FirstRewardWalk, IsAnnounced) {
  const auto [stageId, words] = GetParam();
  OnServer([&](Player& ann) {
    // Clears the stages before the one in question and leaves that one open. For 6 these are 1 to
    // 5, so the win of 6 is a first one and brings its reward.
    for (int id = 1; id < stageId; id++) SetCleared(ann, {id});
  });
  OpenResultOf(stageId);
  SeeWords(words);
  ReadFirstPage();
  LeaveResult();
  SeeThatPlayerCanGoOn();
}

TEST_F(ResultWalk, TicketsAreSpentFromTheStandByAndFromTheResult) {
  OnServer([](Player& ann) { SetCleared(ann, {1}, true); });
  OpenStandBy(1);
  Tap("questSkipButton");
  UseTickets(3);
  ReadFirstPage();
  // A skip of stage 1 brings 20 points, so three tickets show 60 and the single one below shows
  // 20. Were the old result shown again, it would still read 60.
  SeeText("expValueText", "60");
  Tap("skipRestartButton");
  UseTickets(1);
  SeeText("expValueText", "20");
  ReadFirstPage();
  Tap("okButton");
  Tap("okButton");  // a skip has no party
  SeeScreen("QuestStageMenu");
  // One clear from the preparation, three from the first skip and one from the second. Of five
  // tickets, four are spent and one is left.
  EXPECT_EQ(ClearsOf(1), 5);
  EXPECT_EQ(FromServer([](Player& ann) { return CountOf(ann, freeTicket); }), 1);
}

TEST_F(ResultWalk, NoMoreTicketsAreSpentThanAKeyLastsFor) {
  constexpr int musicBox = 53, thirdTune = 5301;
  OnServer([](Player& ann) {
    UserDataOf(ann).level = 30;
    OpenWithKey(ann, *KeyLockOf(ann.world, musicBox));
    SetCleared(ann, {thirdTune}, true);
  });
  Start();
  // The stand-by is entered directly and not through the menus, so the area they would have chosen
  // is written by hand.
  QuestUserStoredDataModelRepository::SetQuestAreaMstId(musicBox);
  BaseController::Instance()->OnTransitionSceneStart(
      "QuestUnitStandBy", QuestUnitStandByInitialData{.questStageMstId = thirdTune, .isEventQuest = true});
  Tap("questSkipButton");
  // Asks for one more than the key has plays left. The fourth tap on plus must change nothing:
  // three skips of 52 points make the 156 below, and two of the five tickets remain.
  UseTickets(4);
  SeeText("expValueText", "156");  // of three
  EXPECT_EQ(ClearsOf(thirdTune), 1 + 3);
  EXPECT_EQ(FromServer([](Player& ann) { return CountOf(ann, freeTicket); }), 5 - 3);
}

TEST_F(ResultWalk, AnotherBattleIsOfferedAsLongAsTheKeyLasts) {
  constexpr int attic = 55, lastTrunk = 5501;
  OnServer([](Player& ann) {
    UserDataOf(ann).level = 30;
    OpenWithKey(ann, *KeyLockOf(ann.world, attic));
    // The lock that was just opened is the last in the list, so this line has to follow
    // OpenWithKey. Two plays are enough to see the button both offered and withheld.
    ann.All<LockQuestInfoRecord>().back().limitPlayCount = 2;
  });
  Start();
  QuestUserStoredDataModelRepository::SetQuestAreaMstId(attic);
  BaseController::Instance()->OnTransitionSceneStart(
      "QuestUnitStandBy", QuestUnitStandByInitialData{.questStageMstId = lastTrunk, .isEventQuest = true});
  StartQuest();
  WinBattleOnScreen();
  ReadFirstPage();
  Tap("restartButton");
  WinBattleOnScreen();
  ReadFirstPage();
  // The first result still offered a restart, as the tap above shows. The second battle used up
  // the key's last play, so here the button has to be gone.
  EXPECT_FALSE(IsShown("restartButton"));
  Shot("the last");
}

TEST_F(ResultWalk, ASkipWhoseAnswerIsLostTakesItsTicketOnce) {
  OnServer([](Player& ann) { SetCleared(ann, {1}, true); });
  OpenStandBy(1);
  // The answer is cut off on its way, after the server has done the skip. The device cannot tell
  // this from a skip that did not happen.
  server.faults.Add({.path = Api::QuestSkipUrl, .delivery = Delivery::CutInTheMiddle});
  Tap("questSkipButton");
  UseTickets(1);
  // Sends the interrupted skip again. The server must recognise it and book nothing new.
  Tap("okBtn");
  ReadFirstPage();
  Tap("skipRestartButton");  // the same once more is a new skip
  UseTickets(1);
  ReadFirstPage();
  // Three requests, but two skips: the lost one, its repetition and the new one. With the prepared
  // clear that makes 3, where a repetition booked twice would make 4.
  EXPECT_EQ(server.requests.All(Api::QuestSkipUrl).size(), 3);
  EXPECT_EQ(ClearsOf(1), 3);
}

// The device knew no deck to spend them with, and showed the old result again.
TEST_F(ResultWalk, TicketsAreSpentAfterABattleThatAnotherDeviceBegan) {
  OnServer([](Player& ann) { SetCleared(ann, {1}, true); });
  // Fights the battle to its end but leaves before the result, so that the next start finds it
  // still to be shown.
  EarlierRun([&] {
    OpenStandBy(1);
    StartQuest();
    SeeFighting();
    WinWave();
    WinWave();
    KillEnemies();
  });
  Start();
  // Without its last chosen deck this device is like one on which no battle was ever begun. It has
  // to be deleted after the start and before the result is opened.
  Kvs::Instance().Delete<Data::Deck::DeckLastSelectValue>();
  Tap("okBtn");
  ReadFirstPage();
  Tap("skipRestartButton");
  UseTickets(1);
  ReadFirstPage();
  // One clear prepared, one from the battle of the earlier run and one from the ticket.
  EXPECT_EQ(ClearsOf(1), 3);
}

// What the device remembered was the first area, to whose stages the result led, and another arc's news.
TEST_F(ResultWalk, ABattleThatAnotherDeviceBeganLeadsToItsOwnStages) {
  OpenRoadTo(4);
  EarlierRun([&] {
    OpenStandBy(4);
    StartQuest();
    SeeFighting();
    WinWave();
    WinWave();
    KillEnemies();
  });
  Start();
  // Makes the device forget what the earlier run stored and gives it a wrong area and foreign news
  // instead. The result must replace these with what belongs to stage 4.
  QuestUserStoredDataModelRepository::Delete();
  QuestUserStoredDataModelRepository::SetLastAreaMstIdForDisplayAreaMenu(21);
  QuestOutBattleEffectModelRepository::UpdateRecord({.doReleaseNewMap = true});
  Tap("okBtn");
  ReadFirstPage();
  // The result has filled in the selection deleted above, without which the way back would have
  // nothing to go by.
  EXPECT_GT(QuestUserStoredDataModelRepository::Get().selectedCharacterDataId, 0);
  LeaveResult();
  SeeScreen("QuestStageMenu");
  SeeWords("The Straw Court");
  EXPECT_FALSE(QuestOutBattleEffectModelRepository::Get().doReleaseNewMap);
}

// A skip's answer says nothing of what is to be shown, so the last battle's word was taken again.
TEST_F(ResultWalk, TheEnergySavingModeIsOfferedOnce) {
  OnServer([](Player& ann) { SetCleared(ann, {1}, true); });
  OpenStandBy(1);
  // Stands for a word left over from an earlier battle. The first skip may use it up, and the
  // second must not find it again.
  QuestOutBattleEffectModelRepository::UpdateRecord({.doEnergySavingTutorial = true});
  Tap("questSkipButton");
  UseTickets(1);
  SeeWords("Switch to the energy-saving mode?");
  Tap("BButton");
  // Other popups may follow the offer, so they are closed until none is left. The short pause lets
  // the next one appear before the condition is asked again.
  while (!CurrentPopup().empty()) {
    PressBack();
    Pass(0.1);
  }
  EXPECT_FALSE(CanTap("skipRestartButton"));  // by a tap too many for the guides
  Tap("skipRestartButton");
  UseTickets(1);
  ReadFirstPage();
  // Time enough for a late popup to appear, since an empty screen right after the page would prove
  // little.
  Pass(3);
  EXPECT_EQ(CurrentPopup(), "");
}

TEST_F(ResultWalk, LapsGoOnUntilTheStaminaEnds) {
  frameLength = 0.1;
  OnServer([](Player& ann) {
    SetCleared(ann, {1}, true);
    UserDataOf(ann).level = 9;
    // A lap costs 5, so 11 pays for two and leaves 1. The third cannot begin, and the message must
    // say why.
    StaminaOf(ann) = 11;
  });
  OpenStandBy(1);
  Tap("questAutoLapButton");
  Tap("startOnButton");
  SeeFighting();
  Tap("autoLapOffButton");
  SeePopup("QuestBattleConfirmStopAutoLapPopup");
  // Asking to stop and then declining must leave the laps running, or the loop below would not
  // reach a second battle.
  Tap("cancelButton");
  for (int lap = 0; lap < 2; lap++) {
    WinBattleOnScreen();
    SeeScreen("QuestResult");
  }
  SeeWords("AUTO ended because you are out of AP.");
  Tap("okBtn");
  ReadFirstPage();
  EXPECT_EQ(ClearsOf(1), 3);
}

// The next lap once began under the question whether to stop.
TEST_F(ResultWalk, LapsWaitForTheAnswerToWhetherTheyShallStop) {
  OnServer([](Player& ann) { SetCleared(ann, {1}, true); });
  const int questDataId = FromServer([](Player& ann) { return WinBattle(ann, 1); });
  Start("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 1, .isAutoLap = true});
  See("questResultStatus");
  Pass(1);
  Tap("autoLapMask");
  SeePopup("CommonQuestionPopup");
  // The question stays open longer than a lap would wait, and nothing may start under it. After
  // the answer four more seconds pass, to catch a lap that was merely put off.
  Pass(5);
  Tap("okBtn");
  Pass(4);
  EXPECT_EQ(CurrentScreen(), "QuestResult");
  // The screen alone would not show a battle that was just being asked for, so the requests are
  // looked at too.
  EXPECT_TRUE(server.requests.All("*/initialize_stage").empty());
}

struct LapWalk : ResultWalk, testing::WithParamInterface<int> {};
// Stages whose result or next step would stop a person: one shows a page, one describes a mission,
// and one asks how its story shall be told.
constexpr int stageWithPage = 8, stageOfMission = 9, stageToldInTwoWays = 901;
INSTANTIATE_TEST_SUITE_P(, LapWalk, testing::Values(stageWithPage, stageOfMission, stageToldInTwoWays));

// They once waited for somebody to close the page or the mission, or to say how the story shall be told.
TEST_P(LapWalk, GoesOnByItself) {
  const int stage = GetParam();
  // Stage 901 does not lie on the numbered road, so for it the road is opened only to 1. The
  // others need the stages before them.
  OpenRoadTo(stage == stageToldInTwoWays ? 1 : stage);
  const int questDataId = FromServer([&](Player& ann) {
    SetCleared(ann, {stage}, true);
    StaminaOf(ann) = 100;
    return WinBattle(ann, stage);
  });
  Start("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = stage, .isAutoLap = true});
  SeeFighting();
}

TEST_F(ResultWalk, AContinuedQuestThatCannotGoOnShowsItsResult) {
  int questDataId = 0;
  OpenRoadTo(10);
  OnServer([&](Player& ann) {
    // The win comes first and the stamina is set after it, so the 5 are what is left for the
    // second part and are not touched by the first.
    questDataId = WinBattle(ann, 1101);
    UserDataOf(ann).level = 9;
    StaminaOf(ann) = 5;
  });
  Start("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 1101});
  WaitUntil("a popup", [] { return !CurrentPopup().empty(); });
  // A question may come before the price. Either way the popup about the AP has to follow, and
  // closing it must lead to the result and not to an empty screen.
  if (CurrentPopup() == "CommonQuestionPopup") Tap("okBtn");
  SeePopup("ApConfirmPopup");
  PressBack();
  ReadFirstPage();
}

// Who spent tickets on its first part once found themselves in a battle of the second.
TEST_F(ResultWalk, AContinuedQuestThatIsSkippedShowsItsResult) {
  OpenRoadTo(10);
  OnServer([](Player& ann) { SetCleared(ann, {1101}, true); });
  Start();
  QuestUserStoredDataModelRepository::SetQuestAreaMstId(11);
  BaseController::Instance()->OnTransitionSceneStart("QuestUnitStandBy",
                                                     QuestUnitStandByInitialData{.questStageMstId = 1101});
  Tap("questSkipButton");
  UseTickets(1);
  // The first page can be read only if the result stayed. A skip must not set off the second part
  // as a won battle does.
  ReadFirstPage();
}

// Closed by the back key, the page once left the result waiting for good.
TEST_F(ResultWalk, TheBackKeyClosesItsPageAndItsMessagesAndNothingElse) {
  OpenRoadTo(8);
  OpenResultOf(8);
  SeePopup("CommonWebViewPopupParts");
  Shot("the guests");
  PressBackTwice();
  Pass(1);
  ReadFirstPage();
  // On each page of the result the back key may bring up its message and close it again, but not
  // leave the page: the OK button must still be there to tap.
  while (CurrentScreen() == "QuestResult") {
    PressBack();
    SeeWords("back");
    PressBackTwice();
    Pass(1);
    SeeNoPopup();
    Tap("okButton");
  }
  SeeThatPlayerCanGoOn();
}

// The back key once closed the question without an answer, and left the player on an empty screen.
TEST_F(ResultWalk, AContinuedQuestWaitsForTheAnswerToItsQuestion) {
  // The story is put into the device's tables in an earlier run, after its start, and is still
  // there when the result is opened later.
  EarlierRun([&] {
    Start();
    Rdb::Instance().DeleteAll<Data::Mst::VarekQuestScenarioMstRecord>();
    Rdb::Instance().RegistrationDataAtLocalDB(
        Data::Mst::VarekQuestScenarioMstRecord{.questScenarioMstId = 1,
                                               .questStageMstId = 1102,
                                               .characterUniqueId = 2,
                                               .matchQuestStoryIndex = 11,
                                               .scenarioType = static_cast<int>(QuestScenarioType::CharacterMatch),
                                               .viewType = static_cast<int>(QuestViewType::Pre)});
  });
  OpenRoadTo(10);
  OpenResultOf(1101);
  SeePopup("CommonQuestionPopup");
  PressBack();
  // The back key brings a notice over the question and does not answer it. With the notice closed
  // the question must still be there, and its cancel button leads on to the result.
  Tap("CommonOKPopup/okBtn");
  Tap("cancelBtn");
  ReadFirstPage();
}

struct QuickTapWalk : ResultWalk {
  // Waits for the button once and then taps it in each of 60 frames in which it can be tapped.
  // Where it cannot, a frame must pass all the same, or the loop would end without giving it time
  // to come back.
  void Hammer(const std::string& button) {
    WaitUntil(button, [&] { return CanTap(button); });
    for (int frame = 0; frame < 60; frame++) {
      if (CanTap(button))
        TapAndGoOn(button);
      else
        Pass(frameLength);
    }
  }
};

TEST_F(QuickTapWalk, SpendTicketsOnceAndLeaveOnce) {
  OnServer([](Player& ann) { SetCleared(ann, {1}, true); });
  OpenStandBy(1);
  Hammer("questSkipButton");
  Tap("freeTicketUI/plusButton");
  Hammer("useButton");
  ReadFirstPage();
  Hammer("okButton");
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(server.requests.All("*/quest_skip").size(), 1);
  // One request is not enough, as the menu could still be entered twice. The queue of scenes must
  // hold it a single time, or the back button would lead to the same menu again.
  EXPECT_EQ(std::ranges::count(BaseController::queueDatas(), "QuestStageMenu", &BaseController::QueueData::scene), 1);
}

// Where one announcement after the other had its OK, "Next stage" then appeared.
TEST_F(QuickTapWalk, OnTheOksOfAnnouncementsStartNoBattle) {
  OnServer([](Player& ann) {
    SetCleared(ann, {1, 2, 3, 4});
    // The points add a rise in rank to the card of stage 5, so that more than one announcement
    // follows and the same place is tapped between them.
    UserDataOf(ann).exp = 30;
  });
  OpenResultOf(5);
  SeeWords("You received the card");
  WaitUntil("it can be closed", [] { return CanTap("closeButton"); });
  // Taken once and kept: the taps go on at this spot when the button is gone, and so hit what
  // appears beneath it.
  const Vector2 place = Sight::MiddleOf(*ObjectAt("closeButton"));
  while (CurrentScreen() == "QuestResult") {
    for (const auto phase : {PointerPhase::Down, PointerPhase::Up})
      Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
    Pass(0.2);
  }
  SeeScreen("QuestStageMenu");
  EXPECT_TRUE(server.requests.All("*/initialize_stage").empty());
}

TEST_F(QuickTapWalk, RestartOneBattle) {
  OnServer([](Player& ann) { SetCleared(ann, {1, 2}, true); });
  OpenStandBy(1);
  StartQuest();
  WinBattleOnScreen();
  ReadFirstPage();
  // The first battle has already asked for its stage, so the list is emptied to count the restart
  // alone.
  server.requests.Clear();
  Hammer("restartButton");
  SeeFighting();
  EXPECT_EQ(server.requests.All("*/initialize_stage").size(), 1);
}

// The screen over the result switches it off, which ends tasks and resets animators.
TEST_F(ResultWalk, ItGoesOnWhereItWasAfterAScreenOverIt) {
  OnServer([](Player& ann) { SetCleared(ann, {1}, true); });
  const int questDataId = FromServer([](Player& ann) {
    const int won = WinBattle(ann, 1);
    // A single known card replaces what the battle dropped, so that the tap below surely opens the
    // Bread Knife.
    Standin::QuestBattle::LastBattleOf(ann)->treasures = {{1, static_cast<int>(ObjectType::Card), breadKnife, 1}};
    return won;
  });
  Start("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 1});
  // Goes into the detail and back. It is used twice, once while the page is still moving and once
  // when it is at rest, because the result has to be taken up again from either state.
  const auto visitDetail = [&] {
    SeeScreen("CardDetail");
    SeeText("cardName", "Bread Knife");
    Tap("backButton");
    SeeScreen("QuestResult");
  };
  See("questResultStatus");
  BaseController::Instance()->OnPressCard(breadKnife, 0, {});  // while the first page is still coming in
  visitDetail();
  ReadFirstPage();
  Pass(2);
  Tap("dropRewardParts/cardView");
  visitDetail();
  // Both had already been shown before the visit, and must still be there though nothing plays
  // them in again.
  EXPECT_TRUE(IsShown("dropRewardParts/commonObjectParts"));
  EXPECT_TRUE(IsShown("questResultMissionList#0/questMissionClearLabel"));
}

TEST_F(ResultWalk, AStageThatBelongsToAMissionDescribesIt) {
  OnServer([](Player& ann) {
    for (int id = 1; id < 9; id++) SetCleared(ann, {id});
  });
  OpenResultOf(9);
  SeePopup("MissionDescriptionPopupParts");
  SeeWords("Wake me when it gets light.");
  SeeNo("missionTransitonButton");
  // The detail opens over the mission's popup. After the return its close button must still work,
  // or the first page would not be reached.
  BaseController::Instance()->OnPressCard(breadKnife, 0, {});
  SeeScreen("CardDetail");
  Tap("backButton");
  SeeScreen("QuestResult");
  Tap("closeButton");
  ReadFirstPage();
}

TEST_F(ResultWalk, AMemberIsFollowedAndLetGo) {
  const int bob = AddPlayer("bob");
  const int questDataId = FromServer([=](Player& ann) {
    SetCleared(ann, {1}, true);
    return WinBattleWith(ann, bob);
  });
  Start("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 1});
  ReadFirstPage();
  // The first OK leaves the rewards and the second leads to the party, which is shown because bob
  // is a real player.
  Tap("okButton");
  Tap("okButton");
  Tap("questUnitUserList#0/followButton");
  SeeWords("Following");
  Tap("questUnitUserList#0/blockReleaseButton");
  See("questUnitUserList#0/followButton");
}

// He was asked to follow the story's own companions.
TEST_F(ResultWalk, WhoPlayedAloneIsAskedToFollowNobody) {
  OnServer([](Player& ann) { SetCleared(ann, {1}, true); });
  OpenResultOf(1);
  ReadFirstPage();
  Tap("okButton");
  Tap("okButton");
  // The same two taps as with a real member, but here they lead straight to the menu because the
  // page of the party is left out.
  SeeScreen("QuestStageMenu");
}

TEST_F(ResultWalk, AfterTheDaysLastMedalWhoHoldsAPassIsToldOfTomorrows) {
  const int bob = AddPlayer("bob");
  const int questDataId = FromServer([&](Player& ann) {
    // They follow each other already, so the page of the party appears for the medals and not for
    // somebody new to follow.
    Follow(ann, bob);
    Follow(*ann.world.Find(bob), ann.account.userId);
    const auto& products = ann.world.Master().All<StoreProductRecord>();
    StoreOrder order{.productId =
                         std::ranges::find(products, RoyalUserType::First, &StoreProductRecord::Pass)->productId};
    Grant(ann, order);
    ann.One<UserQuestDataRecord>().medalNum = 50;
    // The day's count is dated today, as otherwise the 50 medals could pass for an older day's and
    // be begun anew.
    ann.One<UserQuestDataRecord>().medalResetTime = ann.world.Now().Date();
    return WinBattleWith(ann, bob);
  });
  Start("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 1});
  ReadFirstPage();
  Tap("okButton");
  Tap("okButton");
  SeeWords("There will be more tomorrow.");
  Shot("party");
}

TEST_F(ResultWalk, AResultIsPaidOnceWithItsBoostAndOnlyToWhoFought) {
  AddPlayer("bob");
  const int questDataId = FromServer([](Player& ann) {
    ann.All<Data::Item::BoostItemRecord>().push_back({.effectType = static_cast<int>(ItemEffectType::GoldBoost),
                                                      .effectValue = 200,
                                                      .endTime = ann.world.Now().AddDays(1)});
    return WinBattle(ann, 1);
  });
  const auto first = CallAs<GetResultRes>("ann", Api::GetResultUrl, GetResultReq{questDataId});
  EXPECT_EQ(first.defaultReward.moneyTotal, 600);
  // The same battle is asked for twice and must give the same answer, compared as packed bytes.
  // The money and the clear count below show that the second call booked nothing.
  EXPECT_EQ(Pack(CallAs<GetResultRes>("ann", Api::GetResultUrl, GetResultReq{questDataId}).defaultReward),
            Pack(first.defaultReward));
  EXPECT_EQ(FromServer(UserDataOf).money, first.userData->money);
  EXPECT_EQ(ClearsOf(1), 1);
  // Bob exists but did not fight this battle, so its id alone must not get him the reward.
  EXPECT_THROW(CallAs<GetResultRes>("bob", Api::GetResultUrl, GetResultReq{questDataId}), ApiError);
}

TEST_F(ResultWalk, WhoNeverSawTheResultsOfTwoBattlesIsPaidForBoth) {
  OnServer([](Player& ann) {
    for (int battle = 0; battle < 2; battle++) {
      AwaitResult(ann, WinBattle(ann, 1));
      // Sets the two battles an hour apart, so that they are not of the same moment.
      ann.world.SetNow(ann.world.Now().AddHours(1));
    }
  });
  Start();  // with the login
  EXPECT_EQ(ClearsOf(1), 2);
}

// Equal chests were once shown as one, and crystals without their number.
TEST_F(ResultWalk, ItsNumbersAreThoseOfTheBattle) {
  const int questDataId = FromServer([](Player& ann) {
    const int won = WinBattle(ann, 1);
    const Standin::Treasure cake{1, static_cast<int>(ObjectType::Item), 1, 1}, knife{2, 2, breadKnife, 1};
    // Three equal cakes and a knife make four chests of two kinds. The page must show four, where
    // merging equal ones would show two.
    Standin::QuestBattle::LastBattleOf(ann)->treasures = {cake, knife, cake, cake};
    return won;
  });
  Start("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 1});
  SeeWords("Crystals ×10");
  ReadFirstPage();
  Pass(3);
  EXPECT_EQ(
      ObjectAt("questResultReward001")->GetComponentsInChildren<View::QuestResult::QuestResultDropRewardParts>().size(),
      4u);
  Shot("numbers");
}

// Its crystals arrived without a word.
TEST_F(ResultWalk, AMissionNamesWhatItHasBrought) {
  constexpr int sixteenColors = 6901;
  const int questDataId = FromServer([](Player& ann) { return WinBattle(ann, sixteenColors); });
  Start("QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = sixteenColors});
  ReadFirstPage();
  SeeWords(" (Magic Crystals ×10)");
  Pass(1);
  Shot("missions");
}

TEST_F(ResultWalk, TheTutorialsResultEndsTheTutorial) {
  Start();
  OnServer([](Player& ann) { SkipFirstRun(ann, Standin::FirstRunStep::Battle); });
  // The tutorial's battle has no id of its own to ask with, so the stage and the character are
  // given in its place.
  BaseController::Instance()->OnTransitionSceneStart("QuestResult",
                                                     QuestResultInitialData{.questStageMstId = 1, .characterMstId = 1});
  SeeScreen("QuestResult");
  Tap("closeButton");
  Tap("effectQuestResultItemMissionComplete/closeButton");
  See("okButton");
  // The device must know that the tutorial is over, and the server must have booked the stage
  // once.
  EXPECT_TRUE(UserModelRepository::GetOwn()->IsTutorialCompleted());
  EXPECT_EQ(ClearsOf(1), 1);
}

TEST_F(ResultWalk, AStageThatTheDevicesTablesLackHasAResultAllTheSame) {
  OpenRoadTo(10);
  const int questDataId = FromServer([](Player& ann) {
    Standin::SetCleared(ann, {2101, 2201, 2401, 2402, 2601}, true);
    return WinBattle(ann, 2602);  // which opens the next arc
  });
  Start();
  // Emptied only on the device and only after the start. The server still knows stage 2602, so the
  // result has to get by with what the answer tells.
  Rdb::Instance().DeleteAll<Data::Mst::QuestStageMstRecord>();
  BaseController::Instance()->OnTransitionSceneStart(
      "QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 2602});
  ReadFirstPage();
  LeaveResult();
  SeeThatPlayerCanGoOn();
}

// The last stage may ask for another deck. Its editor once led back to the stage before.
TEST_F(ResultWalk, TheEndingsLastStageIsThereAgainAfterAnEditOfTheDeck) {
  using Stage = Data::Mst::QuestStageMstRecord;
  std::vector<Stage> ending;
  const int questDataId = FromServer([&](Player& ann) {
    auto& stages = const_cast<std::vector<Stage>&>(ann.world.Master().All<Stage>());
    // Two copies of stage 1 with new ids serve as the ending. They are copied before the
    // insertion, since a growing vector may move its rows and a pointer found earlier would no
    // longer hold.
    ending.assign(2, *ann.world.Master().Find(&Stage::questStageMstId, 1));
    ending[0].questStageMstId = EndingQuest::Stage9MstId;
    ending[1].questStageMstId = EndingQuest::Stage10MstId;
    stages.insert(stages.end(), ending.begin(), ending.end());
    const int won = WinBattle(ann, 1);
    // The battle is won as stage 1 and then renamed, so that its result counts as that of the
    // ending's ninth stage.
    Standin::QuestBattle::LastBattleOf(ann)->questStageMstId = EndingQuest::Stage9MstId;
    return won;
  });
  OpenStandBy(1);
  // The device has its own tables and needs the same two rows, or it could not find the stage that
  // it is led to.
  Rdb::Instance().RegistrationDataAtLocalDB(ending);
  BaseController::Instance()->OnTransitionSceneStart(
      "QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = EndingQuest::Stage9MstId});
  ReadFirstPage();
  ContentsBlocker::Instance().Initialize(R"({"AddEndingQuest": true})");
  Tap("okButton");
  Tap("endingLeftButton");
  SeeScreen("QuestUnitStandBy");
  Tap("questDeckDetailButton");
  Tap("questDeckEditButton");
  SeeScreen("DeckDetail");
  PressBack();
  SeeScreen("QuestUnitStandBy");
  // Looks at what the stand-by was opened with after the way back from the editor, since the name
  // of the screen is the same for both stages.
  const auto* asked = BaseController::GetCurrentSceneInitialData().As<QuestUnitStandByInitialData>();
  ASSERT_TRUE(asked);
  EXPECT_EQ(asked->questStageMstId, EndingQuest::Stage10MstId);
}

TEST_F(ResultWalk, AfterAFailedCallThePlayerCanGoOn) {
  // The walk is handed over as a function, so that it can be run with its calls failing. The
  // pattern limits the failures to the quest calls.
  FailEachCall(
      [&] {
        OpenResultOf(1);
        ReadFirstPage();
      },
      "/api/quest/*");
}

TEST_F(ResultWalk, WhatWasOpenStaysOpenWhenNewReleasesCannotBeFetched) {
  const int questDataId = FromServer([](Player& ann) {
    MiniTutorialsOf(ann).t01 = false;
    return WinBattle(ann, 1);
  });
  Start();
  const auto known = [] { return UserMiniTutorialDataModelRepository::GetMiniTutorialModel(); };
  // The starting point must be as meant, one thing open and the other not, or the comparison at
  // the end would prove nothing.
  ASSERT_TRUE(known().HasQuestEventReleased() && !known().HasGuildReleased());
  OnServer([](Player& ann) { MiniTutorialsOf(ann).t01 = true; });
  server.requests.Clear();
  // Added after the start, whose own fetch has to succeed so that the device knows something it
  // could lose.
  server.faults.Add({.path = MiniTutorialApi::GetUserMiniTutorialDataUrl, .errorCode = refusedRequest});
  BaseController::Instance()->OnTransitionSceneStart(
      "QuestResult", QuestResultInitialData{.questDataId = questDataId, .questStageMstId = 1});
  ReadFirstPage();
  EXPECT_EQ(server.requests.All(MiniTutorialApi::GetUserMiniTutorialDataUrl).size(), 1u);
  // A refused fetch must leave the stored releases as they were, and not replace them with an
  // empty set.
  EXPECT_TRUE(known().HasQuestEventReleased());
}

TEST_F(ResultWalk, ARefusedResultLeadsToTheQuestMenu) {
  server.faults.Add({.path = Api::GetResultUrl, .errorCode = refusedRequest});
  OpenResultOf(1);
  // Without a result there is nothing to show, so closing the error must lead away from the
  // screen.
  Tap("okBtn");
  SeeScreen("QuestMenu");
}

}  // namespace Play
