/*
 * Plays the riddle screen of the quest events, where naming the right character opens a further
 * event area. The walks enter it from the event list, directly, or as if from a quest's result,
 * because the way in decides whether there is a way back. A wrong guess or a failed call must
 * leave the player able to guess again.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/model/quest_out_battle/area/QuestEventModels.h"
#include "standin/quest/Riddles.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct MysteryWalk : PlayFixture {
  MysteryWalk() { frameLength = 0.1; }

  static constexpr int riddleArea = 97, openedArea = 98;

  void OpenRiddle() {
    Start("QuestEventTop");
    TapEvent(riddleArea);
    SeeScreen("Mystery");
    SeeThatPlayerCanGoOn();
  }
  // The list on the screen leaves out hidden areas, so the row is the number of shown ones before
  // the wanted area. With three areas before it, one of them hidden, the row is 2.
  void TapEvent(int questAreaMstId) {
    int row = 0;
    for (const auto& area : QuestEventAreaModelFactory::CreateList(QuestEventAreaDataModelRepository::GetAll())) {
      if (area->questEventAreaDataModel.questAreaMstId == questAreaMstId) break;
      row += !area->questScheduleMstModel->isNotDisplay;
    }
    Tap(fmt::format("eventQuestScrollView/list#{}/questEventSelectButton", row));
  }
  void Guess(const std::string& name) {
    Type("inputField", name);
    Tap("confirmOnBtn");
  }
};

TEST_F(MysteryWalk, TheRightNameOpensAStage) {
  OpenRiddle();
  EXPECT_FALSE(CanTap("confirmOnBtn"));
  Guess("Tibb");
  SeeWords("Never met him");
  PressBack();
  SeeNoPopup();
  Type("inputField", "");
  EXPECT_FALSE(CanTap("confirmOnBtn"));
  // A leading blank and a small first letter don't make the guess wrong.
  Guess(" casimir");
  SeeWords("A new stage has opened.");
  Tap("okBtn");
  SeeScreen("QuestEventTop");
  SeeThatPlayerCanGoOn();
  TapEvent(openedArea);
  SeeScreen("QuestStageMenu");
  SeeWords("A Quarter to Never");
  PressBack();
  SeeScreen("QuestEventTop");
}

TEST_F(MysteryWalk, TheGuestIsCalledAsThePlayersLanguageHasHim) {
  constexpr int casimir = 4;
  // Set before the start, so that the name looked up below is the Thai one. The result is then
  // checked on the server instead of by an English text.
  LocalizationManager::SetLanguage(LanguageType::TH);
  Start("Mystery");
  Guess(CharacterMstModelRepository::GetByCharacterUniqueId(casimir));
  SeePopup("CommonOKPopup");
  OnServer([](Player& ann) { EXPECT_TRUE(Standin::IsSolved(ann, 1)); });
}

TEST_F(MysteryWalk, FromAResultThereIsNoWayBackButWithoutDataThereIs) {
  Start("Mystery", MysteryInitialData{SceneType::QuestResult});
  See("inputField");
  EXPECT_FALSE(IsShown("backBtn"));
  BaseController::Instance()->OnTransitionSceneStart("MainMenu");
  SeeScreen("MainMenu");
  // Opened without data this time, so nothing of the earlier visit from a result may be left to
  // hide the button.
  BaseController::Instance()->OnTransitionSceneStart("Mystery");
  SeeScreen("Mystery");
  Tap("backBtn");
  SeeScreen("MainMenu");
}

TEST_F(MysteryWalk, AfterAnyFailureThePlayerCanGuessAgain) {
  FailEachCall(
      [this] {
        Start("Mystery");
        Guess("Casimir");
      },
      "/api/mystery*");
}

}  // namespace Play
