/*
 * Declares the story screen, which keeps the number of the current page in the base's storyNo and
 * advances it through ExecuteStory. Routines that belong to the screen are members; those that can
 * outlive it are static and get what they need as arguments.
 */
#pragma once
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/scenario/BaseStoryController.h"
#include "game/manager/scenario/ScenarioManager.h"

namespace Varek::Controller::Scenario {

// The screen of a story. It hands its pages to the player one by one, and then moves to what the story leads to.
class ScenarioController : public BaseStoryController {
 public:
  using InitialAreaIntroductionData = StoryInitialAreaIntroductionData;

  Ref<ScenarioManager> Manager() const { return scenarioManager; }
  void Initialize(const BaseInitialData& data) override;

  void OnSkipButtonClicked() override;
  void OnSkipSceneButtonClicked() override {
    if (isMuseum)
      OnSkipButtonClicked();
    else
      scenarioManager->SkipAll();
  }
  void OnNextScene(bool isAllSkip) override;
  void OnMuseumNextScenarioButton() override;
  // After a failure the answer is an empty one.
  void OnGetQuestStoryMstList(int storyIndex, int storyNo,
                              std::function<void(const GetScenarioStoryMstRes&)> onFinish) override;

 private:
  void OnStart() override;
  Routine ScenarioInit();
  // pageNo is the page to play and to look up on the device; requestedNo is what the server is
  // asked for if that fails. They differ for the first page, where the whole story is requested.
  RoutineOf<bool> ExecuteStory(int pageNo, int requestedNo);
  Routine PlayNextPage();
  VarekQuestStoryMstModel StoredPage(int pageNo) const;
  Routine AnswerWithPages(int index, int number, std::function<void(const GetScenarioStoryMstRes&)> onFinish);
  Routine museumEffectOrNavigatorTalk();

  void Leave();
  Routine ForceTransitionNextToScene();
  void TransitionToQuestSceneAsCreateBattle() const;
  Routine TransitionPostNextScene();
  static Routine CheckAfterQuestScenarioMovieEndNavigatorTalk(WayToResult next);
  // Takes a Ref instead of using this, so that it can notice when the screen is gone.
  static Routine CrEndingProc(Ref<ScenarioController> screen);

  WIRED(ScenarioManager, scenarioManager);
  WIRED(StoryControls, controls);
  WIRED(Image, EndingBlackMask);
  WIRED_SELF(NavigatorTalkControllerExtension, naviExtension);

  // Read only on the way out of an area introduction.
  int questAreaMstId = 1;
  bool questAreaIsEventArea{}, isEffectOrNaviInitialized{};
};

}  // namespace Varek::Controller::Scenario
