#pragma once
#include "game/view/common_canvas/BaseCanvas.h"
#include "game/view/common_canvas/HeaderButtons.h"

namespace Varek::View::CommonCanvas {

// The bar itself. On long screens it stands lower, below a strip that the camera may reach into.
class HeaderParts : public Component {
 public:
  WIRED(HeaderGuildButton, headerGuildButton);
  WIRED(HeaderGvgButton, headerGvgButton);
  WIRED(Text, headerMoneyValueText);
  WIRED(HeaderCoinButton, headerCoinButton);
};

// Above most screens: the player's guild, the next guild battle, crystals and gold.
class HeaderCanvas : public BaseCanvas<HeaderCanvas> {
 public:
  void SetCrystal(int count) { headerCenterParts->headerCoinButton->SetUI(count); }
  void SetMoney(int64_t count);

 protected:
  void OnCreate() override;

 private:
  WIRED(SceneObject, headerMaskImage);
  WIRED(HeaderParts, headerCenterParts);
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::HeaderCanvas;
}
