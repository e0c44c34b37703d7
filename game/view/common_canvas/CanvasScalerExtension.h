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
  void OnCreate() override { OnUpdate(); }
  // A window can be made shorter or longer, and a device unfolded.
  void OnUpdate() override {
    const bool isLong = Util::ViewUtil::IsIphoneX();
    if (std::exchange(hasStrips, isLong) == isLong) return;
    GetObject().GetTransform().Stretch(0, 0, isLong ? TopStrip : 0, isLong ? BottomStrip : 0);
  }

 private:
  bool hasStrips = false;
};

}  // namespace Varek::View::CommonCanvas
