#pragma once
#include "game/view/effect/camera/RimRendererAssistance.h"

namespace Varek::View::MyPage {

// The light that some backgrounds throw on the edges of the character.
class MyPageSpineRimLightView : public Component {
 public:
  void SetRimLightByBackgroundDisplayType(int displayType);
  void Stop() { rimRendererAssistance->Stop(); }
  void SetRimRangeBySpineScale(float spineScale) { rimRendererAssistance->SetRimRange(spineScale); }

 private:
  WIRED(Effect::RimRendererAssistance, rimRendererAssistance);
};

}  // namespace Varek::View::MyPage
