#pragma once
#include "game/view/bbs/AprilFoolButton.h"

namespace Varek::ControllerExtension::AprilFool {

// For some days of spring, seven screens hide a joke of the guides each. A screen shows the way to its own once the one
// before it has been heard:
//
//   AprilFoolControllerExtension::Of(*this)->SetupAprilFool(MiniTutorialType::AprilFoolItem);
//
// The screen closes the popup when the conversation has finished, as it does with any other of the guides.
class AprilFoolControllerExtension : public Component, public IAprilFoolEventHandler {
 public:
  // The one on the screen's object, which gets one when it has none.
  static Ref<AprilFoolControllerExtension> Of(Component& screen);

  // Whether there is something to hear. The button then shows.
  bool SetupAprilFool(MiniTutorialType type);
  bool IsOpenAprilFoolPopup() const { return isOpenAprilFoolPopup; }
  void OnStartAprilFool(MiniTutorialType type) override;

 private:
  SceneObject& PartsObject() const override;  // the screen's page
  void HideButton() { aprilFoolButton->GetObject().SetActive(false); }

  WIRED(AprilFoolButton, aprilFoolButton);
  bool isOpenAprilFoolPopup = false;
};

}  // namespace Varek::ControllerExtension::AprilFool

namespace Varek {
using ControllerExtension::AprilFool::AprilFoolControllerExtension;
}
