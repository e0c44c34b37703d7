/*
 * Frames the stage by moving one camera group and setting the same field of view on the front and
 * back cameras. OnCreate records the resting place, which the other moves use for their depth and
 * Return uses as its goal. Zoom is given in degrees taken off the resting field of view, so 0
 * means the normal view and larger values a closer one. JumpTo and Move first kill the running pan
 * and zoom, so that two movements never write the same values.
 */
#include "game/manager/quest_battle/StageCamera.h"

#include "game/util/ViewUtil.h"

namespace Varek::Manager::QuestBattle {

// In stage units, taken off the resting height in OnCreate.
static constexpr float lowerOnTallScreens = 2;

float StageCamera::PlayCameraFieldOfView() {
  return Util::ViewUtil::IsIphoneX() ? IphoneXCameraFieldOfView : defaultCameraFieldOfView;
}

void StageCamera::OnCreate() {
  // Must be set before JumpTo below, which reads its z for the depth.
  cameraGroupOrignalPos = GetObject().GetTransform().StagePosition();
  if (Util::ViewUtil::IsIphoneX()) cameraGroupOrignalPos.y -= lowerOnTallScreens;
  JumpTo(cameraGroupOrignalPos, 0);
  blockNoise->SetEnabled(false);
}

// Builds a lens at x = 0 and asks where the screen's origin falls on the plane of depth 0. That is
// the left edge, so its x is negative and the sign is turned: an edge at -6 gives a half width of
// 6.
float StageCamera::HalfWidthAt(float degrees) const {
  const Lens lens{.position = {0, 0, cameraGroupOrignalPos.z}, .fieldOfView = PlayCameraFieldOfView() - degrees};
  return -lens.ToStage({}, 0).x;
}

void StageCamera::SetFieldOfView(float degrees) {
  frontSpriteCamera->SetFieldOfView(degrees);
  backSpriteCamera->SetFieldOfView(degrees);
}

void StageCamera::JumpTo(Vector2 focus, float degrees) {
  // A tween left running would overwrite the new place or view on its next step.
  pan.Kill();
  zoom.Kill();
  GetObject().GetTransform().SetStagePosition({focus, cameraGroupOrignalPos.z});
  // With a resting view of 60 degrees, an argument of 10 gives 50, which shows less of the stage
  // and so looks closer.
  SetFieldOfView(PlayCameraFieldOfView() - degrees);
}

void StageCamera::MoveIn(const CloseUp& closeUp, Callback<> arrived) {
  Move(closeUp, Ease::OutSine, 0, std::move(arrived));
}

void StageCamera::Return(float delay, float seconds, Callback<> arrived) {
  // Runs unscaled, so slowed or stopped game time doesn't hold up the way back.
  Move({.focus = cameraGroupOrignalPos, .seconds = seconds, .isUnscaled = true}, Ease::InQuad, delay,
       std::move(arrived));
}

void StageCamera::Move(const CloseUp& to, Ease ease, float delay, Callback<> arrived) {
  pan.Kill();
  zoom.Kill();
  pan = Tween::MoveOnStage(GetObject(), {to.focus, cameraGroupOrignalPos.z}, to.seconds);
  zoom = Tween::Property(this, &StageCamera::FieldOfView, &StageCamera::SetFieldOfView,
                         PlayCameraFieldOfView() - to.degrees, to.seconds);
  // The third tween moves nothing; it only times the arrival. It shares the delay and the duration
  // with the other two, so a delay of 0.5 and a move of 1 second call arrived after 1.5.
  for (Tween tween : {pan, zoom, Tween::Delay(to.seconds).SetTarget(this).OnComplete(std::move(arrived))})
    tween.SetEase(ease).SetDelay(delay).SetUnscaled(to.isUnscaled);
}

void StageCamera::Shake(float term) {
  // Both cameras get the same strength and time, so neither layer shakes longer or harder than the
  // other.
  for (auto* shake : {frontShake.Get(), backShake.Get()}) {
    shake->shakeAmount = shakeAmount.Get();
    shake->shakeTime = term;
  }
}

void StageCamera::MoveCamerasTo(const Vector3& place, float seconds, float delay) {
  for (View::Effect::ShakeWithValue* shake : {frontShake.Get(), backShake.Get()}) {
    // The starting place is captured when MoveCamerasTo is called, not when the delay is over.
    // From x = 2 to x = 6, a share of 0.25 gives 3. The shake's base moves along with the
    // transform, so the two agree after each step.
    const auto move = [shake, place, from = shake->targetBasePos](float share) {
      shake->targetBasePos = from + (place - from) * share;
      shake->GetObject().GetTransform().SetLocalStagePosition(shake->targetBasePos);
    };
    Tween::Value(0.0f, 1.0f, seconds, move).SetEase(Ease::InQuad).SetDelay(delay).SetTarget(shake);
  }
}

}  // namespace Varek::Manager::QuestBattle
