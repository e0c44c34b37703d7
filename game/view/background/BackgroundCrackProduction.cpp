/*
 * Plays the glass breaking at the end of an opening, in three forms. The first two share a base:
 * Play starts separate delayed tasks, and Run among them waits for the subclass's Crack and then
 * calls SetComplete. That stops what still runs, shows the final picture through ShowEnd and can
 * call back, so a normal end and an early one leave the same picture. The third stands alone, with
 * one task that shows its cracked pictures from creation on and another for the course that Play
 * starts.
 */
#include "game/view/background/BackgroundCrackProduction.h"

namespace Varek::View::Background {

namespace {

constexpr float firstPictureDelay = 2;  // after the stage has appeared

// As authored; straight without keys.
std::function<float(float)> EaseBy(const AnimationCurve& curve) {
  if (curve.keys.empty()) return [](float share) { return share; };
  // The curve is copied into the function, which the tween calls after this one has returned.
  return [curve](float share) { return curve.Evaluate(share); };
}

// Emptied before the call, so that a callback which ends the production again is not called twice.
void CallOnce(Callback<>& callback) {
  if (const auto call = std::exchange(callback, {})) call();
}

}  // namespace

// --- A crack

void CrackStroke::Prepare() {
  crackUpdate->SetMaskScale(0);
  // Grow changes the height only when the crack grows both ways, so otherwise it must be full from
  // the start.
  crackUpdate->SetMaskScaleY(growsBothWays ? 0 : 1);
  crackUpdate->SetFlareThreshold(flareThreshold);
  crackUpdate->GetObject().GetTransform().SetAnchoredPosition(startPosition);
  crackSide->GetObject().GetTransform().SetScale({0, growsBothWays ? 0.0f : 1});
  crackSide->SetAlpha(1);
  Hide();
}

// Needs Prepare before it, since the move and the scaling start from the values set there. The
// tweens run side by side for the same animationTime, so waiting for the last one is enough.
Routine CrackStroke::Grow() {
  GetObject().SetActive(true);
  const auto grow = EaseBy(updateCurve);
  const auto driver = Ref(crackUpdate.Get());
  const auto drive = [&](void (Effect::ColiseumCrackUpdate::*set)(float), float from, float to, const auto& ease) {
    // The driver is made the target, so that ShowWhole can kill these tweens by it.
    return Tween::Value(from, to, animationTime, [driver, set](float value) { (driver.Get()->*set)(value); })
        .SetEase(ease)
        .SetUnscaled()
        .SetTarget(driver);
  };
  if (flares) drive(&Effect::ColiseumCrackUpdate::SetFlareThreshold, 0, flareThreshold, EaseBy(flareCurve));
  if (growsBothWays) drive(&Effect::ColiseumCrackUpdate::SetMaskScaleY, 0, 1, grow);
  Tween::Move(crackUpdate, endPosition, animationTime).SetEase(grow).SetUnscaled();
  Tween::Scale(crackSide, 1, animationTime).SetEase(grow).SetUnscaled();
  co_await drive(&Effect::ColiseumCrackUpdate::SetMaskScale, 0, 1, grow);
}

// Jumps to the values that Grow ends with. Tweens still running would overwrite them, so they are
// killed first. Only the streak of light fades in; the crack is there at once.
void CrackStroke::ShowWhole(float fadeTime) {
  Tween::Kill(crackUpdate);
  Tween::Kill(crackSide);
  GetObject().SetActive(true);
  crackUpdate->SetMaskScale(1);
  crackUpdate->SetMaskScaleY(1);
  crackUpdate->SetFlareThreshold(flareThreshold);
  crackUpdate->GetObject().GetTransform().SetAnchoredPosition(endPosition);
  crackSide->GetObject().GetTransform().SetScale({1, 1});
  crackSide->SetAlpha(0);
  Tween::Fade(crackSide, 1, fadeTime);
}

// --- What the first two have in common

void CrackProductionBase::OnCreate() {
  crackSpfxIns->SetActive(false);
  flareEffect->SetActive(false);
  Prepare();
}

// The camera may outlive the scenery by a frame, and its colours must not stay away.
void CrackProductionBase::OnDestroy() {
  if (radialBlur) radialBlurController->StopGrayScale();
}

void CrackProductionBase::Begin(Routine task) { tasks.push_back(StartTask(std::move(task))); }

void CrackProductionBase::Hide(SpriteRenderer& picture) {
  Tween::Kill(picture);
  picture.SetAlpha(0);
  picture.GetObject().SetActive(false);
}

Tween CrackProductionBase::FadeIn(SpriteRenderer& picture, float seconds) {
  Tween::Kill(picture);
  // Without a fade time the picture is full at once; otherwise it starts from nothing, even if it
  // was partly seen.
  picture.SetAlpha(seconds > 0 ? 0 : 1);
  picture.GetObject().SetActive(true);
  return Tween::Fade(picture, 1, seconds).SetEase(Ease::Linear).SetUnscaled();
}

Routine CrackProductionBase::After(float seconds, Callback<> action) {
  co_await RealTime(seconds);
  if (action) action();
}

void CrackProductionBase::Play(Ref<Effect::BlockNoise> blockNoise, Ref<Effect::RadialBlur> blur,
                               Callback<> playSeAction, Callback<> whenComplete) {
  radialBlur = blur;
  onComplete = std::move(whenComplete);
  flareEffect->SetActive(true);
  // Each delay counts from this call, as each has its own task. With the defaults, noise and blur
  // come after 1 second, the sound after 1.2, the crack after 1 + 2.5 = 3.5 and the effects after
  // 5.
  Begin(After(playSeDelay, std::move(playSeAction)));
  Begin(After(startDelay, [this, blockNoise] {
    coliseumBlockNoiseController->Play(blockNoise);
    radialBlurController->PlayBlur(radialBlur);
  }));
  Begin(After(effectDelay, [this] { PlayEffects(); }));
  Begin(Run());
}

Routine CrackProductionBase::Run() {
  co_await RealTime(startDelay + crackAnimDelay);
  co_await Crack();
  flareEffect->SetActive(false);
  co_await RealTime(endEffectDelay);
  SetComplete(0, true);
}

void CrackProductionBase::SetComplete(float fadeTime, bool callComplete) {
  // Run is itself in this list when the course ends normally. The tasks stop before the end is
  // shown, so that none changes it afterwards, and the callback comes last.
  for (const TaskHandle& task : std::exchange(tasks, {})) task.Stop();
  coliseumBlockNoiseController->Stop();
  radialBlurController->StopBlur();
  radialBlurController->StopGrayScale();
  crackSpfxIns->SetActive(false);
  flareEffect->SetActive(false);
  ShowEnd(fadeTime);
  if (callComplete) CallOnce(onComplete);
}

// --- The first stage's

void BackgroundCrackProduction::Prepare() {
  Hide(*crackPicture);
  crackFirst->Prepare();
  crackSecond->Prepare();
}

// The first crack fades in its own task while the second already grows. With the defaults, counted
// from here, the first grows until 8 seconds and is gone at 8.5, the second grows from 2.5 to
// 10.5, and the whole picture is there at 12.
Routine BackgroundCrackProduction::Crack() {
  Begin(FadeOutFirst());
  co_await RealTime(nextCrackAnimDelay);
  co_await crackSecond->Grow();
  co_await RealTime(crackPictureFadeDelay);
  co_await FadeIn(*crackPicture, pictureFadeTime);
  crackFirst->Hide();
  crackSecond->Hide();
}

Routine BackgroundCrackProduction::FadeOutFirst() {
  co_await crackFirst->Grow();
  co_await Tween::Fade(crackFirst, 0, pictureFadeTime).SetUnscaled();
  crackFirst->Hide();
}

void BackgroundCrackProduction::ShowEnd(float fadeTime) {
  crackFirst->Hide();
  crackSecond->Hide();
  FadeIn(*crackPicture, fadeTime);
}

// --- The second stage's

void BackgroundCrackProductionSecond::Prepare() {
  for (SpriteRenderer* picture : {crackPicture.Get(), crack.Get(), crackPictureSecond.Get(), grayScale.Get()})
    Hide(*picture);
  crackSecond->Prepare();
  for (const auto& under : underClack) under->Prepare();
  // Begun at creation, before Play. It is kept with the other tasks, so that an early SetComplete
  // also stops this picture from coming.
  Begin(ShowFirstPicture());
}

Routine BackgroundCrackProductionSecond::ShowFirstPicture() {
  co_await RealTime(firstPictureDelay);
  FadeIn(*crackPicture, pictureFadeTime);
}

void BackgroundCrackProductionSecond::PlayEffects() {
  CrackProductionBase::PlayEffects();
  constexpr float flashTime = 3;
  grayScale->GetObject().SetActive(true);
  grayScale->SetAlpha(1);
  Tween::Fade(grayScale, 0, flashTime).SetEase(Ease::InOutCubic).SetUnscaled();
  radialBlurController->PlayGrayScale(radialBlur);
}

Routine BackgroundCrackProductionSecond::Crack() {
  Tween::Fade(crackPicture, 0, 1).SetUnscaled();
  FadeIn(*crack, pictureFadeTime);
  co_await RealTime(nextCrackAnimDelay);
  // Only crackSecond is waited for. The smaller cracks run beside it, and ShowEnd brings any
  // unfinished one to its full length.
  for (const auto& under : underClack) Begin(under->Grow());
  co_await crackSecond->Grow();
  co_await RealTime(crackPictureFadeDelay);
  co_await FadeIn(*crackPictureSecond, pictureFadeTime);
}

void BackgroundCrackProductionSecond::ShowEnd(float fadeTime) {
  // Hide also kills the fades, such as that of the grey picture, which may still run when the end
  // comes early.
  for (SpriteRenderer* picture : {crackPicture.Get(), crack.Get(), grayScale.Get()}) Hide(*picture);
  crackSecond->Hide();
  for (const auto& under : underClack) under->ShowWhole(fadeTime);
  FadeIn(*crackPictureSecond, fadeTime);
}

// --- The third stage's

void BackgroundCrackProductionThird::OnCreate() {
  noiseAnimator->GetObject().SetActive(false);
  glassBreakAnimator->GetObject().SetActive(false);
  flashEffect->SetActive(false);
  for (const auto& picture : crackPictureSecondList) picture->GetObject().SetActive(false);
  pictures = StartTask(ShowPictures());
}

Routine BackgroundCrackProductionThird::ShowPictures() {
  co_await Tween::Delay(firstPictureDelay).SetUnscaled();
  for (const auto& picture : crackPictureSecondList) {
    picture->GetObject().SetActive(true);
    picture->SetAlpha(0);
    Tween::Fade(picture, 1, 0.5f).SetEase(Ease::Linear).SetUnscaled();
  }
}

void BackgroundCrackProductionThird::Play(std::function<void(Config::Common::SelectionThirdSEType)> playSeAction,
                                          Callback<> whenBroken, Callback<> whenComplete) {
  onChangeBg = std::move(whenBroken);
  onComplete = std::move(whenComplete);
  noiseAnimator->GetObject().SetActive(true);
  noiseAnimator->Play("Play");
  course = StartTask(Run(std::move(playSeAction)));
}

Routine BackgroundCrackProductionThird::Run(std::function<void(Config::Common::SelectionThirdSEType)> playSe) {
  using enum Config::Common::SelectionThirdSEType;
  const auto realTime = [](float seconds) { return Tween::Delay(seconds).SetUnscaled(); };
  co_await realTime(noiseSeDelay);
  if (playSe) playSe(Noise);
  // The rest of the wait, 5 - 1.2 = 3.8 seconds with the defaults, so that the break comes
  // startDelay after Play. This counts on noiseSeDelay being the shorter one.
  co_await realTime(startDelay - noiseSeDelay);

  glassBreakAnimator->GetObject().SetActive(true);
  flashEffect->SetActive(true);
  CallOnce(onChangeBg);
  if (breakDisplaySeDelay > 0) co_await realTime(breakDisplaySeDelay);
  if (playSe) playSe(BreakDisplay);
  co_await NextFrame();
  noiseAnimator->GetObject().SetActive(false);
  for (const auto& picture : crackPictureSecondList) picture->GetObject().SetActive(false);
  // The wait below lasts until the animator leaves this state, so its controller needs a way out
  // of Play.
  glassBreakAnimator->Play("Play");
  while (glassBreakAnimator->CurrentState().IsName("Play")) co_await NextFrame();
  co_await realTime(endEffectDelay);
  SetComplete(0, true);
}

void BackgroundCrackProductionThird::SetComplete(float, bool callComplete) {
  for (const auto& picture : crackPictureSecondList) picture->GetObject().SetActive(false);
  for (SceneObject* part : {&glassBreakAnimator->GetObject(), &noiseAnimator->GetObject(), flashEffect.Get()})
    part->SetActive(false);
  ClearTweenList();
  if (!callComplete) return;
  CallOnce(onComplete);
  // If the end comes before the break, the background has not been changed yet, and this makes up
  // for it. After the break the callback is empty and nothing happens.
  CallOnce(onChangeBg);
}

void BackgroundCrackProductionThird::ClearTweenList() {
  course.Stop();
  // Without this the cracked pictures could still appear after an early end.
  pictures.Stop();
}

}  // namespace Varek::View::Background
