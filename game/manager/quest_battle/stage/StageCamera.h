#pragma once
#include "engine/stage/Camera.h"
#include "game/view/effect/ShakeWithValue.h"
#include "game/view/effect/camera/BlockNoise.h"

namespace Varek::Manager::QuestBattle {

// The group of the two cameras of a quest's stage. Close-ups move the group, and shakes the cameras within it.
//
//   cameraGroup->MoveIn({.focus = boss->Position(), .degrees = 4, .seconds = 0.5f}, [this] { cameraGroup->Return(1);
//   });
class StageCamera : public Component {
 public:
  static constexpr float defaultCameraFieldOfView = 22, IphoneXCameraFieldOfView = 27;

  struct CloseUp {
    Vector2 focus;
    float degrees{};  // less than at rest
    float seconds{};
    bool isUnscaled{};
  };

  WIRED(Camera, frontSpriteCamera);
  WIRED(Camera, backSpriteCamera);
  WIRED_AS(View::Effect::BlockNoise, blockNoise, "frontSpriteCamera");

  static float PlayCameraFieldOfView();
  // From the middle of the picture to its side, in units of the stage, in a close-up of so many degrees.
  float HalfWidthAt(float degrees) const;
  Vector3 RestPosition() const { return RootPosition() + cameraGroupOrignalPos; }

  // A move takes the cameras over from the one before it, which still calls back at its own time.
  void JumpTo(Vector2 focus, float degrees);
  void MoveIn(const CloseUp& closeUp, Callback<> arrived = {});
  void Return(float delay, float seconds = 0.2f, Callback<> arrived = {});  // on unscaled time

  // Gives both cameras another place of rest within the group.
  void MoveCamerasTo(const Vector3& place, float seconds, float delay);
  void MoveFrontCameraTo(const Vector3& place, float seconds);  // without the scenery's

  // For half as many seconds; it replaces what is left of another.
  void Shake(float term);

 protected:
  void OnCreate() override;

 private:
  Vector3 RootPosition() const;  // of the parent, which may move to the side with the player's view
  void Move(const CloseUp& to, Ease ease, float delay, Callback<> arrived);
  Vector3 Place() const;  // within the parent
  void SetPlace(Vector3 place);
  float FieldOfView() const { return frontSpriteCamera->FieldOfView(); }
  void SetFieldOfView(float degrees);

  WIRED_AS(View::Effect::ShakeWithValue, frontShake, "frontSpriteCamera");
  WIRED_AS(View::Effect::ShakeWithValue, backShake, "backSpriteCamera");
  AUTHORED(float, shakeAmount, 0.4f);
  AUTHORED(float, lowerOnTallScreens, 2.0f);
  Vector3 cameraGroupOrignalPos;  // within the parent
  Tween pan, zoom, frontMove;
};

}  // namespace Varek::Manager::QuestBattle
