/*
 * Draws experience as a bar and as numbers; a negative value is logged and leaves both as they
 * were.
 */
#include "game/view/quest_result/ExpGauge.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::QuestResult {

void ExpGauge::SetExpPercentGaugeBar(int expValue, int expTotalValue) {
  if (expValue < 0 || expTotalValue < 0) return Log::Error("値が存在いない");
  const bool isMax = expValue == 0 && expTotalValue == 0;
  // The comparison also keeps a total of 0 out of the division. 50 of 200 fills 0.25.
  expGaugeBar->SetFillAmount(expValue >= expTotalValue ? 1 : static_cast<float>(expValue) / expTotalValue);
  expValueText->SetText(isMax ? "MAX"
                              : ToStringExtand::ToStringWithComma(expValue) + "/" +
                                    ToStringExtand::ToStringWithComma(expTotalValue));
}

}  // namespace Varek::View::QuestResult
