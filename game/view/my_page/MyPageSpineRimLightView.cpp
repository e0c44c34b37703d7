/*
 * Maps the background's display type to a rim light: 3 plays a bluish colour, 4 an orange one,
 * anything else stops it.
 */
#include "game/view/my_page/MyPageSpineRimLightView.h"

#include "common/util/ColorUtil.h"

namespace Varek::View::MyPage {

void MyPageSpineRimLightView::SetRimLightByBackgroundDisplayType(int displayType) {
  constexpr int cold = 3, warm = 4, opaque = 255;
  if (displayType != cold && displayType != warm) return Stop();
  rimRendererAssistance->Play(ColorUtil::HexToColor(displayType == cold ? "AAD9FF" : "FFAF72", opaque));
}

}  // namespace Varek::View::MyPage
