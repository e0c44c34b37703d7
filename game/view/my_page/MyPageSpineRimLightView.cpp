#include "game/view/my_page/MyPageSpineRimLightView.h"

#include "common/util/ColorUtil.h"
#include "engine/core/Log.h"

namespace Varek::View::MyPage {

static void SetRim(std::optional<Color> color) { PENDING("lights the character's edges (RimRendererAssistance)"); }

void MyPageSpineRimLightView::SetRimLightByBackgroundDisplayType(int displayType) {
  constexpr int cold = 3, warm = 4, opaque = 255;
  if (displayType != cold && displayType != warm) return Stop();
  SetRim(ColorUtil::HexToColor(displayType == cold ? "AAD9FF" : "FFAF72", opaque));
}

void MyPageSpineRimLightView::Stop() { SetRim(std::nullopt); }

void MyPageSpineRimLightView::SetRimRangeBySpineScale(float spineScale) {
  PENDING("fits the light on the edges to the character's size (RimRendererAssistance)");
}

}  // namespace Varek::View::MyPage
