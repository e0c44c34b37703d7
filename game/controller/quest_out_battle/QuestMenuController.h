/*
 * Declares the controller of the quest menu, which is also the handler for its buttons and its
 * tutorial popups. OnStart runs StartUp as a task, and three flags tie that task to the handlers:
 * two tell which mini tutorial is open, and the third lets the waiting routine go on.
 */
#pragma once
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/controller/tutorial/TutorialControllerExtension.h"
#include "game/view/quest_out_battle/QuestMenuView.h"

namespace Varek::Controller::QuestOutBattle {

// The first of the quest screens: the ways to the story, the events, the battles of others and the raid.
class QuestMenuController : public BaseQuestOutBattleController,
                            public IQuestSelectMenuButtonEventHandller,
                            public IMiniTutorialConversationPopupEventHandler,
                            public IMiniTutorialQuestEventButtonEventHandler,
                            public IGoToGveTopEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }

  void OnSelectMenuButton(QuestSelectMenuType type) override;
  void WhenMiniTutorialConversationFinished() override;
  void WhenQuestEventButtonAnimationFinished() override { isQuestEventReleaseMiniTutorialFinished = true; }
  void OnGoToGveTopButtonClicked() override;
  // Not part of a handler interface: OnCreate binds it to the click of the closed raid button.
  void OnGveOutTimeButtonClicked();

 private:
  void OnCreate() override;
  void OnStart() override { StartTask(StartUp()); }
  Routine StartUp();
  Routine FollowRaidStatus();
  Routine ExecuteTutorial();
  Routine ExecuteMiniTutorial();
  bool ShowMiniTutorial(MiniTutorialType type);
  void ShowCommonOKPopup(const std::string& message);

  WIRED(QuestMenuView, questMenuView);
  WIRED(QuestHeaderParts, questHeaderParts);
  WIRED_SELF(TutorialControllerExtension, tutorialControllerExtension);

  bool isInQuestEventMiniTutorial = false, isInQuestUnitMiniTutorial = false;
  // Set once and not taken back, so it serves a single run of ExecuteMiniTutorial.
  bool isQuestEventReleaseMiniTutorialFinished = false;
};

}  // namespace Varek::Controller::QuestOutBattle
