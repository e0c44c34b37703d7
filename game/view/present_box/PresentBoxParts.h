#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

// Small parts around presents. A value that one of them refuses is logged, and changes nothing.
namespace Varek::View::PresentBox {

// Says how far the history goes back.
class PresentDetailValueView : public Component {
 public:
  void SetPresentDetailValueText(int days);

 private:
  WIRED(Text, presentDetailValueText);
};

}  // namespace Varek::View::PresentBox
