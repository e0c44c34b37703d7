/*
 * Shows and hides the header and footer masks together. Showing does nothing unless the screen is
 * a long one, while hiding works on any device, so callers needn't check the device themselves.
 */
#include "game/util/ViewUtil.h"
#include "game/view/common_canvas/TransitionCanvas.h"

namespace Varek::View::CommonCanvas {

void ConstancyCanvas::OnCreate() {
  BaseCanvas::OnCreate();
  SetActiveMaskImage(false);
}

void ConstancyCanvas::ShowMaskImage() {
  if (Util::ViewUtil::IsIphoneX()) SetActiveMaskImage(true);
}
void ConstancyCanvas::HideMaskImage() { SetActiveMaskImage(false); }

void ConstancyCanvas::SetActiveMaskImage(bool isActive) {
  headerMaskImage->SetActive(isActive);
  footerMaskImage->SetActive(isActive);
}

}  // namespace Varek::View::CommonCanvas
