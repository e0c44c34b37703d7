#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/stage/Camera.h"
#include "engine/stage/SpriteRenderer.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// Shows one of several plants of a background.
class BackGroundPlantSet : public Component {
 public:
  // A type that it doesn't have hides them all.
  void ViewPlant(int type, const std::string& layerName, int layerNum);

  WIRED_LIST(SpriteRenderer, plantType, 0);
  AUTHORED(float, brightValue, 1.0f);
};

// Keeps its object turned to the target. Pictures are flat: to one behind them they show their back, which is mirrored.
class BgTargetLookat : public Component {
 public:
  Ref<SceneObject> target;

 protected:
  void OnUpdate() override {
    if (target)
      GetObject().GetTransform().SetMirrored(target->GetTransform().StagePosition().z <
                                             GetObject().GetTransform().StagePosition().z);
  }
};

// For developers: switches the cameras of effects off and on.
class EffectCameraCheckButton : public Component {
 public:
  void ShowEffectCameraChangeView();

  std::vector<Ref<Camera>> effectCameras;

 protected:
  void OnCreate() override { button->onClick.Add({this, &EffectCameraCheckButton::ShowEffectCameraChangeView}); }

 private:
  WIRED_SELF(Button, button);
  WIRED(Text, buttonText);
  bool switchesOn = false;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::BackGroundPlantSet;
using View::Common::BgTargetLookat;
using View::Common::EffectCameraCheckButton;
}  // namespace Varek
