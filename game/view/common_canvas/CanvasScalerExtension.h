#pragma once
#include "engine/core/scene/Component.h"
#include "game/util/ViewUtil.h"

namespace Varek::View::CommonCanvas {

// On long screens a strip at the top belongs to the camera and one at the bottom to the device's own gestures. The
// layer that carries this lies between them; header and footer fill them.
class CanvasScalerExtension : public Component {
 public:
  static constexpr float TopStrip = 64, BottomStrip = 40;
  // How much lower views put what lies outside such a layer and is to stay in line with it.
  static constexpr float AndroidLongPhoneYOffset = 20;

 protected:
  void OnCreate() override {
    if (Util::ViewUtil::IsIphoneX()) GetObject().GetTransform().Stretch(0, 0, TopStrip, BottomStrip);
  }
};

}  // namespace Varek::View::CommonCanvas
