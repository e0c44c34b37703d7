#pragma once
#include "engine/core/SceneObject.h"
#include "game/Varek.h"

namespace Varek::View::MyPage {

// The light that some backgrounds throw on the edges of the character.
class MyPageSpineRimLightView : public Component {
 public:
  void SetRimLightByBackgroundDisplayType(int displayType);
  void Stop();
  void SetRimRangeBySpineScale(float spineScale);
};

}  // namespace Varek::View::MyPage
