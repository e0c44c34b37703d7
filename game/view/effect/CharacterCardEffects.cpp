/*
 * Moves shader numbers and canvas alphas over time, so that cards burn by halves or dissolve into
 * view. The assistance classes tie their fields to shader values, so a view only calls a setter
 * and the driver base carries the number on. The burn view either jumps to a state or tweens to
 * it. The effect view chains particles, sound, group alpha and dissolve by delays counted from one
 * call.
 */
#include "game/view/effect/CharacterCardEffects.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Random.h"
#include "game/manager/se/SeManager.h"

namespace Varek::View::Effect {
namespace {

constexpr const char *appearSheet = "se_touta2", *appearCue = "se_touta2@001";
constexpr float growthSeconds = 3;

}  // namespace

void CharacterCardBurnHalfAssistance::OnCreate() {
  WorkOnCopy();
  Drive(image, "_TopShadow", {&topShadow});
  Drive(image, "_UnderShadow", {&underShadow});
}

void CharacterCardDissolveAssistance::OnCreate() {
  WorkOnCopy();
  Drive(image, "_Disp", {&disp});
  Drive(image, "_Random", {&randomUv});
}

// Each test shuts out only the other half, so Top and Under write one shadow while None writes
// both.
void CharacterCardBurnHalfView::SetShadow(BurnType type, float value) {
  if (type != BurnType::Under) controller->SetTopShadow(value);
  if (type != BurnType::Top) controller->SetUnderShadow(value);
}

void CharacterCardBurnHalfView::SetCard(BurnType type, bool isBurn, float startValue, float endValue) {
  // Jumps to the end state without a tween: Top with isBurn, 1 and -1.2 sets the top shadow to
  // -1.2 and leaves the lower one as it was. None takes startValue even when isBurn is set.
  SetShadow(type, isBurn && type != BurnType::None ? endValue : startValue);
  effTop->GetObject().SetActive(false);
  effUnder->GetObject().SetActive(false);
}

void CharacterCardBurnHalfView::PlayBurn(BurnType type, Callback<> onComplete, float moveDuration, float startValue,
                                         float endValue) {
  if (type == BurnType::None) return SetShadow(type, 1);
  SeManager::PlaySelectionAreaBurnSe();
  (type == BurnType::Top ? effTop : effUnder)->GetObject().SetActive(true);
  Tween::Value(startValue, endValue, moveDuration, [this, type](float value) { SetShadow(type, value); })
      .SetTarget(Ref(this))
      .SetEase(Ease::Linear)
      .OnComplete(std::move(onComplete));
}

Ref<CanvasGroup> CharacterCardEffectView::GetCanvasGroup(SceneObject& uiObj) {
  return uiObj.NeedComponent<CanvasGroup>();
}

void CharacterCardEffectView::SetCard(bool isActive) {
  dissolveController->SetDisp(isActive ? 1 : 0);
  ActiveCardGroup(isActive);
  if (characterNameValueText) GetCanvasGroup(characterNameValueText->GetObject())->SetAlpha(isActive ? 1 : 0);
}

void CharacterCardEffectView::ActiveCardGroup(bool isActive) {
  GetCanvasGroup(GetObject())->SetAlpha(isActive ? 1 : 0);
}

void CharacterCardEffectView::PlayEffect(float dispTime, float activeCardDelay, float effectDelay,
                                         Callback<> onComplete) {
  PlayEffect(effGrowPrefab, true, growthSeconds);
  SoundManager::Instance()->LoadCueSheet(appearSheet);
  SoundManager::Instance()->Play(appearSheet, appearCue);
  const auto later = [this](float seconds, Callback<> action) {
    Tween::Delay(seconds).SetUnscaled().SetTarget(Ref(this)).OnComplete(std::move(action));
  };
  later(activeCardDelay, [this] { ActiveCardGroup(true); });
  // The lambda holds copies of dispTime and onComplete, since it runs after this call has
  // returned. After SetCard(false) the dissolve stays at 0 until then, even if the group is
  // already visible: with delays of 0.5 and 1, the group turns visible at 0.5 and the dissolve
  // starts at 1.
  later(effectDelay, [=, this] {
    PlayDelayEffect(dispTime, onComplete);
    if (characterNameValueText) FadeImage(*characterNameValueText, dispTime, 0, 1);
  });
}

void CharacterCardEffectView::PlayEffect(const Ref<Particles>& effPrefab, bool isDelete, float deleteTime) {
  const auto effect = Instantiate(effPrefab, &GetObject());
  SceneObject& object = effect->GetObject();
  object.GetTransform().SetLocalPosition({});
  object.GetTransform().SetScale({1, 1});
  GetCanvasGroup(object)->SetIgnoresParentGroups(true);  // it comes before the card does
  object.SetActive(true);
  effect->Play();
  if (isDelete) effect->Invoke("Destroy", deleteTime, [&object] { object.Destroy(); });
}

void CharacterCardEffectView::PlayDelayEffect(float duration, Callback<> onComplete) {
  // One random number per run, set before the tween and left alone while Disp climbs from 0 to 1.
  dissolveController->SetRandomUv(Random::Range(0.0f, 1.0f));
  Tween::Value(0.0f, 1.0f, duration, [this](float value) { dissolveController->SetDisp(value); })
      .SetTarget(Ref(this))
      .SetEase(Ease::Linear)
      .OnComplete(std::move(onComplete));
}

void CharacterCardEffectView::FadeImage(Graphic& graphic, float duration, float from, float to) {
  const auto group = GetCanvasGroup(graphic.GetObject());
  // Set at once, because the fade is given only its end value and not where to begin.
  group->SetAlpha(from);
  Tween::Fade(group, to, duration).SetEase(Ease::Linear);
}

}  // namespace Varek::View::Effect
