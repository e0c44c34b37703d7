/*
 * Plays the screen from which a quest is started as a player would, by taps and typed words, from
 * opening a stage to its battle, its story or its result. What the player owns or has cleared is
 * set on the server first, then the screen is opened. The checks read the screen, the requests the
 * server received, or the player's records before and after. OpenStandBy brings a test to the
 * screen, save where an area has to be stored by hand. NightmareStories goes further and hands its
 * tests a battle after two won waves.
 */
#include "game/config/LoadedConfig.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/card/Decks.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

struct StandByWalk : QuestPartyFixture {};

TEST_F(StandByWalk, ItTellsOfTheStageAndTheDeck) {
  OpenStandBy(1);
  SeeText("questUnitStandByHeading/questStageNameValueText",
          "<size=21><color=#b9a283>The Lantern Road</color></size> The First Lamp");
  Tap("stageRoundRewardDetailButton");
  SeePopup("StageRoundRewardPopup");
  PressBack();
  Tap("questInfoScrollSnapSelector/nextCursor");
  Tap("questListBossDetailButton");
  SeePopup("QuestStageBossEnemyConfirmPopup");
  Tap("closeButton");
  Tap("questDeckDetailButton");
  WaitUntil("the deck's cards", [&] { return CountRows("protectorCardParts") >= 4; });
  Shot("deck");
  Tap("closeButton");
  Tap("questAutoLapButton");
  SeeWords("Complete the missions");
  Tap("okBtn");

  // Behind the last deck there is nothing to start with. A second tap must not meet the page that still comes.
  TapAndGoOn("selectDeckScrollSnapSelector/nextCursor");
  Tap("selectDeckScrollSnapSelector/nextCursor");
  See("startOffButton");
  SeeNo("startOnButton");
}

// The first lap ended at the story or the shooting game, which waited for taps.
struct NoLapsWalk : StandByWalk, testing::WithParamInterface<std::tuple<int, int, bool>> {};
// Area, stage and whether it belongs to an event, in the order in which the test unpacks them:
// stage 6 of area 2, then the event stage 6501 of area 65.
INSTANTIATE_TEST_SUITE_P(, NoLapsWalk, testing::Values(std::tuple(2, 6, false), std::tuple(65, 6501, true)));

TEST_P(NoLapsWalk, NoneAreOfferedWhereEachBattleNeedsThePlayer) {
  const auto [area, stage, isEvent] = GetParam();
  OpenRoadTo(7);
  OnServer([&](Player& ann) { Standin::SetCleared(ann, {stage}, true); });
  Start();
  // The transition below is told only the stage and the event flag, so the area must be stored
  // before it.
  QuestUserStoredDataModelRepository::SetQuestAreaMstId(area);
  QuestOutBattleControllerExtension::TransitionToQuestUnitStandBySceneAsCreateBattle(stage, isEvent);
  Tap("questAutoLapButton");
  SeeWords("AUTO can't be used in this part.");
}

TEST_F(StandByWalk, AQuestIsPlayedFromTheStartButtonBackToTheStages) {
  OpenStandBy(1);
  const auto before = FromServer(UserDataOf);
  StartQuest();
  WinBattleOnScreen();
  ReadFirstPage();
  SeeText("expValueText", "20");
  Pass(2);
  Shot("drops");
  Tap("okButton");
  See("questStageRewardParts");
  Pass(2);
  Tap("okButton");
  SeeScreen("QuestStageMenu");

  const auto after = FromServer(UserDataOf);
  // The cost must match exactly, so 50 stamina would become 45. Money has only a lower bound:
  // 1,000 must become at least 1,300, and anything won on top is accepted.
  EXPECT_EQ(after.stamina, before.stamina - 5);
  EXPECT_GE(after.money, before.money + 300);
  EXPECT_EQ(UserModelRepository::GetOwn()->money, after.money);
  EXPECT_FALSE(FromServer([](Player& ann) { return IsStageLocked(ann, 2); }));
}

TEST_F(StandByWalk, TooLittleStaminaKeepsThePlayerThere) {
  // One less than the 5 that a won battle on this stage costs in the test above, so it is the
  // highest amount that must be refused.
  OnServer([](Player& ann) { Standin::StaminaOf(ann) = 4; });
  OpenStandBy(1);
  Tap("startOnButton");
  SeePopup("ApConfirmPopup");
  PressBack();
  SeeThatPlayerCanGoOn();
  EXPECT_TRUE(server.requests.All("*/initialize_stage").empty());
}

TEST_F(StandByWalk, AStageMayAskForAStrongerDeck) {
  SetClock(DateTime(2027, 1, 2, 12));  // Pay Day
  OpenStandBy(1801);
  Tap("startOnButton");
  SeeWords("This takes a deck with a total power of 8,000.");
  Tap("okBtn");
  SeeThatPlayerCanGoOn();
}

TEST_F(StandByWalk, AnotherCharactersStoryIsAskedAboutFirst) {
  OnServer([](Player& ann) { Standin::SetCleared(ann, {501}); });
  OpenStandBy(502);
  Tap("startOnButton");
  SeeWords("Tibb");
  // Cancelling keeps the player on this screen, so the start button can be tapped again and the
  // question has to come back before it is accepted.
  Tap("cancelBtn");
  Tap("startOnButton");
  Tap("okBtn");
  SeeScreen("Poem");  // in place of the story
  Pass(6);
  Shot("poem");
}

TEST_F(StandByWalk, AStageWithADeckOfItsOwnIsToldAsAPoemOrAsAStory) {
  constexpr int waltz = 901, sable = 6;
  OpenStandBy(waltz);
  SeeText("questFixSelectDeckView/deckNameText", "The Last Dance");
  Tap("selectDeckDetailButton");
  SeeWords("can't be shown");
  Tap("okBtn");
  Tap("startOnButton");
  SeePopup("CommonSelectPopup");
  Tap("secondSelectItemBtn");
  SeeScreen("Poem");
  ReachBattle();
  OnServer([&](Player& ann) { EXPECT_FALSE(Standin::FindJob(ann, sable)); });  // nobody needs to own the job
  // The fighter comes from the stage's own deck: the party is led by 6 although the server finds
  // no such job among the player's.
  OnBattle([&](auto& battle) { EXPECT_EQ(battle.party.front().baseCharacterMstId, sable); });
  WinBattleOnScreen();
  ReadFirstPage();
  BaseController::Instance()->OnTransitionSceneStart("QuestUnitStandBy",
                                                     QuestUnitStandByInitialData{.questStageMstId = waltz});
  SeeScreen("QuestUnitStandBy");
  Tap("startOnButton");
  Tap("firstSelectItemBtn");
  SeeFighting();
  WinWave();
  WinWave();
  KillEnemies();
  SeeScreen("Scenario");
  Tap("scenarioSceneSkipButton");
  SeeWords("They clapped!");  // the guides, once it is told
  Tap("navigatorTalkSkipButton");
  SeeScreen("QuestResult");
}

// The laps that follow ask nobody.
TEST_F(StandByWalk, BeforeTheFirstLapThePlayerIsAskedHowTheStoryIsTold) {
  OpenRoadTo(3);
  OpenStandBy(2);
  auto config = LoadedConfig::Answer();
  // Aims the first entry of the list at stage 2, so the list must not be empty. It has to be in
  // place before the start button is tapped, as that tap raises the question.
  config.selectStoryPlayModeConfig.front().targetStageMstId = 2;
  LoadedConfig::SetLoadedConfig(std::move(config));
  Tap("questAutoLapButton");
  Tap("startOnButton");
  Tap("secondSelectItemBtn");
  SeeScreen("QuestBattleController");
}

struct NightmareStories : StandByWalk {
  // With the only nightmare of the deck, which the player has just got.
  void SummonInLastWave(int stage, int nightmare) {
    // Replaces whatever the slot held, so that the first art button in battle can only be this
    // card. The deck has to be changed before the stage is opened.
    OnServer([&](Player& ann) {
      const int card = Standin::GiveCard(ann, nightmare).cardDataId;
      Standin::SlotIdsOf(Standin::QuestDeckOf(ann), DeckSlotType::MainArt) = {card};
    });
    OpenStandBy(stage);
    StartQuest();
    SeeFighting();
    WinWave();
    WinWave();
    Tap("closeSkillTab");
    Tap("artButtonGroup/content#0");
    Tap("prepareButton");
    See("cutinSummonContainer/artSkillName");
  }
};

TEST_F(NightmareStories, WhoSummonsTheKingAgainstTheKingIsToldAnotherStory) {
  constexpr int oldestTree = 6, scarecrowKing = 303;
  OpenRoadTo(oldestTree);
  SummonInLastWave(oldestTree, scarecrowKing);
  // The enemy may rise again in another form. Each round kills what stands there and waits 5
  // seconds for the next form or the story. The limit of five ends the loop if no story comes, and
  // the check below then fails.
  for (int form = 0; form < 5 && CurrentScreen() != "Scenario"; form++) {
    KillEnemies();
    Pass(5);
  }
  SeeScreen("Scenario");
  SeeWords("Two kings");
}

TEST_F(NightmareStories, WhoSummonsTheDogAgainstTheWolfOpensTheStageWhereTheyMeet) {
  constexpr int aboveTheDawn = 610, whereTwoMeet = 611, guidesDog = 300;
  OpenRoadTo(10);
  const auto isLocked = [&] { return FromServer([&](Player& ann) { return IsStageLocked(ann, whereTwoMeet); }); };
  // Without this the last check would also pass for a stage that had been open from the start.
  EXPECT_TRUE(isLocked());
  SummonInLastWave(aboveTheDawn, guidesDog);
  KillEnemies();
  SeeScreen("Scenario");
  SeeWords("The wolf from the ford");
  SkipStoriesUntil("QuestResult");
  EXPECT_FALSE(isLocked());
}

TEST_F(StandByWalk, AnEditedDeckComesBackWithItsDetails) {
  OpenStandBy(1);
  Tap("questDeckDetailButton");
  Tap("questDeckEditButton");
  SeeScreen("DeckDetail");
  Type("titleInput", "Dawn Watch");
  Tap("backButton");
  SeePopup("DeckSetConfirmPopUpParts");
  SeeText("deckSetNameValueText", "Dawn Watch");
  Tap("closeButton");
  StartQuest();
}

TEST_F(StandByWalk, ANewDeckIsMadeOnTheLastPageAndTakenIntoBattle) {
  OpenStandBy(1);
  Tap("selectDeckScrollSnapSelector/nextCursor");
  Tap("createNewDeckButton");
  SeeScreen("DeckJobSelection");
  Tap("scrollView#0");
  SeeScreen("DeckDetail");
  Tap("mainRecommendButton");
  Tap("deckRecommendAttributeView/buttons0");
  Tap("deckRecommendStrongestView/buttons0");
  Tap("okButton");
  Tap("okBtn");
  Tap("backButton");
  SeeScreen("QuestUnitStandBy");
  StartQuest();
  SeeFighting();
  OnBattle([](Battle& battle) { EXPECT_EQ(battle.party[0].deckDataId, 2); });
}

TEST_F(StandByWalk, QuickTapsStartOneBattle) {
  OpenStandBy(1);
  // The first tap is made without asking, the up to five others only while the button can still be
  // tapped, so a button that goes away early ends the loop.
  for (int i = 0; i < 6 && (i == 0 || CanTap("startOnButton")); i++) TapAndGoOn("startOnButton");
  ReachBattle();
  EXPECT_EQ(server.requests.All("*/initialize_stage").size(), 1);
}

TEST_F(StandByWalk, AnEventsBonusWeaponsAreListed) {
  Start();
  QuestUserStoredDataModelRepository::SetQuestAreaMstId(4);
  QuestOutBattleControllerExtension::TransitionToQuestUnitStandBySceneAsCreateBattle(41, true);
  Tap("weaponSpecialEffectOnButton");
  SeePopup("WeaponSpecialEffectListPopup");
}

TEST_F(StandByWalk, AfterAFailedCallThePlayerCanGoOn) {
  FailEachCall([&] { OpenStandBy(1); }, "/api/quest/*");
}

}  // namespace Play
