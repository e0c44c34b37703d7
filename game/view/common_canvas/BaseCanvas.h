#pragma once
#include "common/core/SceneSingleton.h"
#include "engine/core/scene/Wired.h"
#include "engine/ui/Canvas.h"
#include "game/Varek.h"

namespace Varek::View::CommonCanvas {

// Base of the canvases that all screens share. They come with the scene "Common" and stay for good:
//   FooterCanvas::Instance()->SetActive(false);
template <class T>
class BaseCanvas : public LuskoCommon::SceneSingleton<T> {
 public:
  void SetActive(bool active) { this->GetObject().SetActive(active); }

  Ref<SceneObject> uiCameraObj;  // shown and hidden with the canvas, when there is one

 protected:
  // Overrides call these first.
  void OnEnable() override {
    if (uiCameraObj) uiCameraObj->SetActive(true);
  }
  void OnDisable() override {
    if (uiCameraObj) uiCameraObj->SetActive(false);
  }

 private:
  WiredSelf<Engine::Canvas> canvas{this, "canvas"};
};

}  // namespace Varek::View::CommonCanvas
