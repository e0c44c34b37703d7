/*
 * Draws progress as a bar and a percentage text. Negative input is logged and turned away before
 * anything on the gauge changes.
 */
#include "game/view/card/ExpGauges.h"

#include "engine/core/Log.h"
#include "game/view/card/CardTileParts.h"

namespace Varek::View::Card {

static void LogRefusal() { Log::Error("値が存在いない"); }

void PercentGauge::SetBar(int percent, bool isMax, bool isChangeText) {
  if (percent < 0) return LogRefusal();
  // Kept only here; SetPercentText and SetRatio leave it alone.
  percentageValue = percent;
  DrawBar(static_cast<float>(percent) / FullAt(), isMax);
  if (isChangeText) SetPercentText(percent, isMax);
}

void PercentGauge::SetPercentText(int percent, bool isMax) {
  if (percent < 0) return LogRefusal();
  DrawText(std::to_string(percent), isMax);
}

void PercentGauge::SetRatio(float value, float total) {
  if (value < 0 || total < 0) return LogRefusal();
  // A total of 0 gives an empty bar instead of a division by zero.
  const float ratio = total > 0 ? value / total : 0;
  DrawBar(ratio, ratio == 1);
  DrawText(fmt::format("{}", value), ratio == 1);
}

void PercentGauge::DrawBar(float ratio, bool isMax) {
  ShowPart(expGaugeNormalBar, !isMax);
  ShowPart(expGaugeMaxBar, isMax);
  // Width is the ratio times the authored size: 48 percent with FullAt 96 gives 0.5, and 51.5 of
  // 103.
  expGaugeNormalBar->GetObject().GetTransform().SetSize(
      {ratio * expPercentGaugeBarMaxSize, expPercentGaugeBarHeightSize});
}

void PercentGauge::DrawText(const std::string& number, bool isMax) {
  ShowPart(percentageValueText, !isMax);
  ShowPart(percentageMaxText, isMax);
  percentageValueText->SetText(number + "%");
}

}  // namespace Varek::View::Card
