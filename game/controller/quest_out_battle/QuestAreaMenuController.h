/*
 * Declares the screen that shows an arc's map and answers taps on its areas, characters, levels
 * and movies. The public overrides are where events and the scene history come in; the private
 * routines do the loading, the effects and the ways out. Both sides meet in the loaded model, the
 * handle of the running start-up and the flag by which a finished effect releases a waiting
 * routine.
 */
#pragma once
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/event_handler/tutorial/TutorialMovieInitialData.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/quest_out_battle/QuestHeadings.h"
#include "game/view/quest_out_battle/area/QuestAreaMenuList.h"

namespace Varek::Controller::QuestOutBattle {

// The map of one arc of the story. Once it stands, it plays what the last result has left to be shown.
class QuestAreaMenuController : public BaseQuestOutBattleController,
                                public EndingQuest,
                                public IQuestSelectMenuButtonEventHandller,
                                public IQuestSelectAreaButtonEventHandller,
                                public IQuestCharacterShowPopupButtonEventHandller,
                                public IQuestChangeMapLevelButtonEventHandller,
                                public IQuestOutBattleAnimationEventHandler,
                                public IQuestAreaMovieEventHandller {
 public:
  using InitialData = QuestAreaMenuInitialData;

  // The master row of Fusion's introduction movie. The introduction button looks it up by this id
  // and does nothing if it is missing.
  static constexpr int FusionIntroMovieResourceMstId = 9'000'009;

  // StartUp starts the transition itself once the views are filled, so it must not run on its own
  // before that.
  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  // False until a map has been loaded, so it can be asked at any time.
  bool IsTutorial() const { return questAreaMenuModel && questAreaMenuModel->userModel->IsTutorial(); }
  // Static, so the library's maps can be fetched without this screen.
  static RoutineOf<std::optional<QuestLibraryModel>> InitializeMapModel(QuestMapGroupType doReleaseEffectMapGroupType);

  void OnSelectMenuButton(QuestSelectMenuType type) override;
  void OnClickSelectAreaButton(int questAreaMstId, int characterOrderNo, QuestAreaStatus areaStatus) override;
  void OnClickCharacterShowPopup(int characterUniqueId, SpritePtr characterSprite) override;
  void OnClickChangeMapLevelButton(QuestLevelType questLevelType) override;
  void OnFinishNewRelease(QuestAreaMenuEffectViewType viewType) override;
  void OnClickQuestNoticeMovieButton() override;
  void OnClickQuestIntroductionMovieButton() override;
  void OnTransitionSceneBackStart() override;
  void OnAreaMenuLayoutEnd(Animator& animator) { OnAreaMenuLayoutEndCallback(animator); }

  // Raised by OnAreaMenuLayoutEnd; subscribers get the animator by reference.
  Event<Animator&> OnAreaMenuLayoutEndCallback;

 private:
  void OnCreate() override;
  void OnStart() override;
  void ShowMap(int questMapMstId);
  Routine StartUp(int questMapMstId);
  RoutineOf<Ptr<QuestAreaMenuModel>> InitializeModel(int questMapMstId);
  Routine ExecuteIntroductionTutorial();
  bool PlayIntroductionMovie(int questMapMstId);
  Routine AreaProduction(int questMapMstId);
  void AreaReleseEffectStart();
  Routine ForceAreaReleaseEffectStart();
  Routine SelectionAreaProduction(int questMapMstId);
  Routine OpenAreasUnderNoise();
  Routine DisplayNewAreaReleasePopup();
  Routine OpenNoticePopup();
  void EndMapRelease();
  Routine RunSelectionChapter4Spoiler(int questAreaMstId, int characterOrderNo);
  void EnterArea(int questAreaMstId, int characterOrderNo);
  Routine PlayMovieByPattern(MoviePattern pattern);
  Routine PlayMovieByName(MoviePattern pattern, Model::Mst::MovieResourceMstModel movie);

  WIRED(QuestAreaMenuList, questAreaMenuList);
  WIRED(QuestMapMenuHeading, questMapMenuHeading);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(QuestSelectMenuButton, libraryButton);
  // The base finds the header by its own search among the children, not through this member.
  WIRED(QuestHeaderParts, questHeaderParts);
  // Both effects are of the same view type. OnFinishNewRelease tells them apart by the type it
  // receives, and this one is also handed to the list.
  WIRED(QuestAreaMenuEffectView, effectQuestNewChapter);
  WIRED(QuestAreaMenuEffectView, effectQuestNewStory);
  WIRED_SELF(TutorialControllerExtension, tutorialControllerExtension);

  // Empty until the first StartUp has loaded its data, then replaced whole at each change of
  // level. The productions and most handlers read it without a test, so they count on a loaded
  // map.
  Ptr<QuestAreaMenuModel> questAreaMenuModel;
  // Covers loading and production together; ShowMap stops it before starting the next.
  TaskHandle startUp;
  // The first comes from the initial data and asks for the notice popup. The second is true while
  // DisplayNewAreaReleasePopup waits for its effect to end.
  bool doOpenNoticePopup = false, isNewChapterShown = false;
  // Set in OnCreate for Real and Fusion. The braces give the other arcs a defined value to test in
  // the movie handlers.
  MoviePattern introductionMoviePattern{}, noticeMoviePattern{};
};

}  // namespace Varek::Controller::QuestOutBattle

namespace Varek {
using Controller::QuestOutBattle::QuestAreaMenuController;
}  // namespace Varek
