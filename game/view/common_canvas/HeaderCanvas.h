#pragma once
#include "engine/ui/Text.h"
#include "game/view/common_canvas/BaseCanvas.h"

namespace Varek::View::CommonCanvas {

// The bar above most screens: the player's crystals and gold, his guild, and the next guild battle.
class HeaderCanvas : public BaseCanvas<HeaderCanvas> {
 public:
  void SetCrystal(int count);
  void SetMoney(int64_t count);

 private:
  WIRED(Text, headerCoinValueText);
  WIRED(Text, headerMoneyValueText);
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::HeaderCanvas;
}
