/*
 * Checks how the player's tutorial flags are reported, kept and used to lock guilds and events.
 * Flags are cleared on the server before the start, and the client's copy is read through
 * Progress. The last test removes that copy, so that a button has to fetch it again and meets an
 * error.
 */
#include "game/controller/common/BaseController.h"
#include "game/data/gve_out_battle/GveOutBattleValues.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/tutorial/MiniTutorialApi.h"
#include "standin/player/Guides.h"
#include "tests/play/CallsFixture.h"

namespace Play {

struct TutorialProgress : CallsFixture {
  static MiniTutorialModel Progress() { return UserMiniTutorialDataModelRepository::GetMiniTutorialModel(); }
};

TEST_F(TutorialProgress, AReportSetsItsFlagAndARefusedOneKeepsThemAll) {
  Start();
  Answer(MiniTutorialApi::FinishMiniTutorial(MiniTutorialType::MirrowSecondAnswerA));
  int errors = 0;
  Answer(MiniTutorialApi::FinishMiniTutorial(
      MiniTutorialType::JobAwakening, [](const auto&) { ADD_FAILURE(); }, [&](const auto&) { errors++; }));
  EXPECT_EQ(errors, 1);
  EXPECT_TRUE(Progress().IsMiniTutorialFinishedByType(MiniTutorialType::MirrowSecondAnswerA));
  // Only one of the two answers has been reported, which isn't enough for both.
  EXPECT_FALSE(Progress().IsClearBothMirrowAnswer());
  EXPECT_NE(Progress().QuestEventDisableMessage().find("Wolves at the Ford"), std::string::npos);
}

TEST_F(TutorialProgress, TheHeaderSaysWhyGuildsAreLocked) {
  OnServer([](Player& ann) { MiniTutorialsOf(ann).t01 = false; });
  Start();
  Tap("headerGuildButton");
  SeeWords("Guilds are not open to you yet.");
  PressBack();
  SeeThatPlayerCanGoOn();
}

// Raids led back without a word.
TEST_F(TutorialProgress, LockedEventsSayWhatOpensThem) {
  OnServer([](Player& ann) { MiniTutorialsOf(ann).t08 = false; });
  Start();
  StoredValueBase::SetValue(Data::GveOutBattle::GveTopNavigatorValue{.isFinishNavigator = true});
  // Each scene ends in the same refusal and leads to QuestMenu, so the second and third are
  // entered from there and not from home.
  for (const auto& [scene, data] : std::initializer_list<std::pair<const char*, BaseInitialData>>{
           {"GveQuestStageMenu", GveQuestStageMenuInitialData{.questAreaMstId = 461, .isEventQuest = true}},
           {"QuestStageMenu", QuestStageMenuInitialData{.questAreaMstId = 4, .isEventQuest = true}},
           {"QuestEventMap2D", QuestEventMap2DInitialData{.areaMstId = 4}}}) {
    BaseController::Instance()->OnTransitionSceneStart(scene, data);
    SeeWords(Progress().QuestEventDisableMessage());
    Tap("okBtn");
    SeeScreen("QuestMenu");
  }
}

TEST_F(TutorialProgress, AFailedFetchEnds) {
  Start();
  // Without the local copy the button has to ask the server, which gives the fault something to
  // hit.
  UserMiniTutorialDataModelRepository::DeleteAllMiniTutorialData();
  server.faults.Add({.path = MiniTutorialApi::GetUserMiniTutorialDataUrl, .errorCode = 10'001});
  Tap("headerGuildButton");
  Tap("okBtn");
  SeeThatPlayerCanGoOn();
}

}  // namespace Play
