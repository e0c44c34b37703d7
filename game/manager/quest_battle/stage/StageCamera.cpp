/*
 * Moves the camera group of the stage for close-ups and back, and shakes or shifts the front and
 * back cameras within it. MoveIn and Return both end in Move, whose pan and zoom replace those
 * still running, while JumpTo stops them and sets the view at once. Zoom is given in degrees taken
 * off the normal field of view, so 0 is the view at rest.
 */
#include "game/manager/quest_battle/stage/StageCamera.h"

#include "game/util/ViewUtil.h"

namespace Varek::Manager::QuestBattle {

float StageCamera::PlayCameraFieldOfView() {
  return Util::ViewUtil::IsIphoneX() ? IphoneXCameraFieldOfView : defaultCameraFieldOfView;
}

void StageCamera::OnCreate() {
  // Has to be read before JumpTo moves the group, and is kept relative to the parent.
  cameraGroupOrignalPos = GetObject().GetTransform().StagePosition() - RootPosition();
  if (Util::ViewUtil::IsIphoneX()) cameraGroupOrignalPos.y -= lowerOnTallScreens;
  JumpTo(RestPosition(), 0);
  blockNoise->SetEnabled(false);
}

Vector3 StageCamera::RootPosition() const {
  const SceneObject* parent = GetObject().Parent();
  return parent ? parent->GetTransform().StagePosition() : Vector3();
}

float StageCamera::HalfWidthAt(float degrees) const {
  const Lens lens{.position = {0, 0, RestPosition().z}, .fieldOfView = PlayCameraFieldOfView() - degrees};
  // The lens stands at x 0, so the left edge lies as far below 0 as the view is wide on one side:
  // an edge at -3 gives 3.
  return -lens.ToStage({}, 0).x;
}

Vector3 StageCamera::Place() const { return GetObject().GetTransform().LocalStagePosition(); }
void StageCamera::SetPlace(Vector3 place) { GetObject().GetTransform().SetLocalStagePosition(place); }

void StageCamera::SetFieldOfView(float degrees) {
  frontSpriteCamera->SetFieldOfView(degrees);
  backSpriteCamera->SetFieldOfView(degrees);
}

void StageCamera::JumpTo(Vector2 focus, float degrees) {
  // A tween still running would overwrite the new place and field of view in the next frame.
  pan.Kill();
  zoom.Kill();
  GetObject().GetTransform().SetStagePosition({focus, RestPosition().z});
  SetFieldOfView(PlayCameraFieldOfView() - degrees);
}

void StageCamera::MoveIn(const CloseUp& closeUp, Callback<> arrived) {
  Move(closeUp, Ease::OutSine, 0, std::move(arrived));
}

void StageCamera::Return(float delay, float seconds, Callback<> arrived) {
  Move({.focus = RestPosition(), .seconds = seconds, .isUnscaled = true}, Ease::InQuad, delay, std::move(arrived));
}

void StageCamera::Move(const CloseUp& to, Ease ease, float delay, Callback<> arrived) {
  // Only the movement is replaced; the separate delay tween that calls arrived is not stopped
  // here.
  pan.Kill();
  zoom.Kill();
  // The parent may move meanwhile.
  pan = Tween::Property(this, &StageCamera::Place, &StageCamera::SetPlace,
                        Vector3{to.focus, RestPosition().z} - RootPosition(), to.seconds);
  // With a normal view of 60, a close-up of 10 degrees ends at 50.
  zoom = Tween::Property(this, &StageCamera::FieldOfView, &StageCamera::SetFieldOfView,
                         PlayCameraFieldOfView() - to.degrees, to.seconds);
  // All three share the delay, so arrived comes when the movement ends: a delay of 0.5 and 1
  // second of movement make 1.5.
  for (Tween tween : {pan, zoom, Tween::Delay(to.seconds).SetTarget(this).OnComplete(std::move(arrived))})
    tween.SetEase(ease).SetDelay(delay).SetUnscaled(to.isUnscaled);
}

void StageCamera::Shake(float term) {
  for (auto* shake : {frontShake.Get(), backShake.Get()}) {
    shake->shakeAmount = shakeAmount.Get();
    shake->shakeTime = term;
  }
}

static Tween MoveRest(View::Effect::ShakeWithValue* shake, const Vector3& place, float seconds) {
  // The base of the shake moves together with the camera, so both agree at each step: from 0 to
  // -90, a share of 0.5 gives -45. The start is read when the tween is made, before any delay.
  const auto move = [shake, place, from = shake->targetBasePos](float share) {
    shake->targetBasePos = from + (place - from) * share;
    shake->GetObject().GetTransform().SetLocalStagePosition(shake->targetBasePos);
  };
  return Tween::Value(0.0f, 1.0f, seconds, move).SetEase(Ease::InQuad).SetTarget(shake);
}

void StageCamera::MoveCamerasTo(const Vector3& place, float seconds, float delay) {
  for (auto* shake : {frontShake.Get(), backShake.Get()}) MoveRest(shake, place, seconds).SetDelay(delay);
}

void StageCamera::MoveFrontCameraTo(const Vector3& place, float seconds) {
  // The front camera has a handle of its own, so a new move replaces the earlier one and leaves
  // pan and zoom alone.
  frontMove.Kill();
  frontMove = MoveRest(frontShake.Get(), place, seconds);
}

}  // namespace Varek::Manager::QuestBattle
