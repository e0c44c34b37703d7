#pragma once
#include "game/view/common_canvas/BaseCanvas.h"

namespace Varek::View::CommonCanvas {

// What lies over a move between two screens.
class TransitionCanvas : public BaseCanvas<TransitionCanvas> {};

// Fills the strips above the header and below the footer of long screens; some screens switch it.
class ConstancyCanvas : public BaseCanvas<ConstancyCanvas> {
 public:
  void ShowMaskImage();  // does nothing on other screens
  void HideMaskImage();
  void SetActiveMaskImage(bool isActive);

 protected:
  void OnCreate() override;

 private:
  WIRED(SceneObject, headerMaskImage);
  WIRED(SceneObject, footerMaskImage);
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::ConstancyCanvas;
using View::CommonCanvas::TransitionCanvas;
}  // namespace Varek
