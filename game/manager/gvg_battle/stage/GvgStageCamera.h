#pragma once
#include "game/manager/quest_battle/stage/StageCamera.h"
#include "game/view/effect/camera/CameraEffectPlayers.h"

namespace Varek::Manager::GvgBattle {

// The cameras of a guild battle's stage. Their group stands at the stage's origin, as openings move it; in a siege the
// front camera leans to the side within it.
class GvgStageCamera : public QuestBattle::StageCamera {
 public:
  WIRED_AS(View::Effect::RadialBlur, radialBlur, "frontSpriteCamera");
  WIRED_AS(View::Effect::RadialBlurContoroller, radialBlurContoroller, "frontSpriteCamera");

  void Blur() { radialBlurContoroller->PlayBlur(radialBlur); }
  void TurnGrey() { radialBlurContoroller->PlayGrayScale(radialBlur); }

 private:
  void OnCreate() override;
};

// The display moves this sideways when the player looks at a back row.
class GvgStageCameraRoot : public Component {
 public:
  WIRED(GvgStageCamera, cameraGroup);
};

}  // namespace Varek::Manager::GvgBattle
