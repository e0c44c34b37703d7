/*
 * Hides and fades in the buttons around a story through the alpha of their canvas groups. The skip
 * button runs its own delayed entrance whenever it is enabled, while the museum buttons stay
 * hidden after SetUI until SetFadeIn is called.
 */
#include "game/view/scenario/StoryButtons.h"

#include "engine/motion/Tween.h"
#include "engine/motion/TweenChange.h"

namespace Varek::View::Scenario {

static constexpr double skipDelay = 6, skipFade = 1, titleFade = 1, buttonsFade = 0.2;

void StorySkipSceneButtonView::OnEnable() {
  ClickButton::OnEnable();
  appearing = StartTask(Appear());
}

Routine StorySkipSceneButtonView::Appear() {
  Tween::Kill(group);
  group->SetAlpha(0);
  SetInteractable(false);
  // The button can be pressed from 6 seconds on, when the fade begins, and is fully visible at 7.
  co_await Seconds(skipDelay);
  SetInteractable(true);
  Tween::Fade(group, 1, skipFade);
}

void StorySkipSceneButtonView::ShowAtOnce() {
  // The routine is stopped first, since it would otherwise start its fade later. A fade already
  // under way has to end too, or it would go on changing the alpha set here.
  appearing.Stop();
  Tween::Kill(group);
  group->SetAlpha(1);
  SetInteractable(true);
}

void MuseumButtonPartsView::SetUI(bool isMuseumBackScenarioButton, bool isMuseumNextScenarioButton,
                                  const std::string& questStageName) {
  Tween::Kill(buttons->museumButtonCanvasGroup);
  buttons->museumButtonCanvasGroup->SetAlpha(0);
  // Alpha only hides the buttons, so their touches are turned off separately.
  buttons->museumButtonCanvasGroup->SetBlocksTouches(false);
  buttons->museumBackScenarioButton->GetObject().SetActive(isMuseumBackScenarioButton);
  buttons->museumNextScenarioButton->GetObject().SetActive(isMuseumNextScenarioButton);
  museumQuestStageTitleText->SetText(questStageName);
  museumQuestStageTitleText->SetAlpha(0);
  Tween::Fade(museumQuestStageTitleText, 1, titleFade);
}

void MuseumButtonPartsView::SetFadeIn() {
  buttons->museumButtonCanvasGroup->SetBlocksTouches(true);
  Tween::Fade(buttons->museumButtonCanvasGroup, 1, buttonsFade);
}

}  // namespace Varek::View::Scenario
