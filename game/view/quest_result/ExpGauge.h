#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::QuestResult {

// How far the player is from the next rank. Bar and words follow the size that the gauge is given.
class ExpGauge : public Component {
 public:
  // 0 of 0 is the highest rank.
  void SetExpPercentGaugeBar(int expValue, int expTotalValue);

 private:
  WIRED(Image, expGauge);
  WIRED(Image, expGaugeBar);
  WIRED(Text, expValueText);
};

}  // namespace Varek::View::QuestResult

namespace Varek {
using View::QuestResult::ExpGauge;
}
