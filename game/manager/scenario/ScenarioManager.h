/*
 * Declares the player of story pages and the state that its steps share. isInited, isPlayEnd and
 * isTransitionStarted mark how far a page has come: taps count from the first, leave the page from
 * the second and are ignored from the third. The current page, its parsed text and its special
 * action are replaced by each Init.
 */
#pragma once
#include "game/manager/scenario/ScenarioEffectPlayer.h"
#include "game/manager/scenario/StoryMusic.h"
#include "game/view/scenario/ScenarioBackgroundView.h"
#include "game/view/scenario/ScenarioNoiseActions.h"
#include "game/view/scenario/ScenarioSpecialActionSelection1View.h"
#include "game/view/scenario/ScenarioTextView.h"
#include "game/view/scenario/StoryButtons.h"

namespace Varek::Manager::Scenario {

// Plays one page of a story at a time. The first tap shows all of it and the second leaves it; the screen then hears
// OnNextScene, and hands over the next page or moves on.
class ScenarioManager : public Component {
 public:
  using SpecialAction = Varek::SpecialAction;
  using Page = VarekQuestStoryMstModel;

  // Drops whatever is left of the page before. A null page changes nothing.
  void Init(const Page& storyMstModel, const QuestStageMstModel& questStageMstModel);
  void OnScenarioSkip(bool isMuseum);
  // Leaves the whole story, unless an unfinished special action insists on being shown.
  void SkipAll();
  bool HasBegun() const { return isInited; }  // before, taps do nothing
  void SetFadeImageVisible(bool visible);

  // True only if no page follows and this page has a finish effect.
  bool CanPlayFinishEffect(const Page& next) const;
  Routine PlayFinishEffect(Page next);
  bool CanPlayNextPageEffect() const { return effects->Has(QuestStoryEffectType::next); }
  Routine PlayNextPageEffect() { return PlayScenarioEffect(QuestStoryEffectType::next); }
  Routine PlayScenarioEffect(QuestStoryEffectType type, Callback<> callback = {});

  // They stand in front of everything here, and are the screen's.
  Ref<StorySkipSceneButtonView> scenarioSceneSkipButton;
  Ref<MuseumButtonPartsView> museumButtonPartsView;

 private:
  void OnCreate() override;
  void ResetParam();
  void StopAllRoutines();
  Routine LoadPage(bool isReplaceEnglish);
  std::unique_ptr<View::Scenario::IScenarioSpecialActionView> CreateSpecialAction(int specialActionId);

  void StartPage();
  void WaitAnimation(double time, Callback<> callback);
  void PlayVoice();
  void PlaySe();
  // Takes the seconds since the page began, so that only the rest of the delay is waited for.
  void StopBgmOption(double elapsedTime);
  void ExecuteVibration();
  void ExecuteAnimation();

  void ShowWholePage(bool isMuseum);
  void LeavePage(bool isMuseum);
  Routine LeaveAfterStills();
  Routine TransitionToNextScene();
  // True means that the movie takes over and starts the page's end itself.
  RoutineOf<bool> PlayMovieIfNecessary();
  Routine PlayPageEnd();
  Routine MoveToNextScene();
  // Null if the following number isn't among the loaded pages.
  Page NextPage() const;
  void StopVoiceAndBGM(const Page& next);
  void HideSkipButton() { scenarioSceneSkipButton->GetObject().SetActive(false); }
  void ExecuteOnNextSceneEvent(bool isAllSkip);

  WIRED(View::Scenario::ScenarioBackgroundView, background);
  WIRED(View::Scenario::ScenarioTextView, text);
  WIRED(ScenarioStillAnimAssistance, scenarioStillAnim);
  WIRED(Image, nextChapterImage);
  WIRED_TEMPLATE(GlitchNoiseController, noiseObject);
  WIRED(SceneObject, specialEffectContainer);
  WIRED(Image, fadeImage);
  WIRED(ScenarioEffectPlayer, effects);
  AUTHORED(bool, testMode, false);

  Page storyMstModel;
  QuestStageMstModel questStageMstModel;
  MonologueText monologueText;
  // Null on pages without a special action.
  std::unique_ptr<View::Scenario::IScenarioSpecialActionView> specialActionView;
  StoryMusic music;
  double firstStartStopBgmTime{};
  bool isInited{}, isPlayEnd{}, isTransitionStarted{};
};

}  // namespace Varek::Manager::Scenario

namespace Varek {
using Manager::Scenario::ScenarioManager;
}  // namespace Varek
