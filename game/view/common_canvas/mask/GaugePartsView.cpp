/*
 * Puts progress into the slider and texts of the gauge, and picks the picture that tells what kind
 * of loading goes on.
 */
#include "game/view/common_canvas/mask/GaugePartsView.h"

#include <fmt/core.h>

#include "engine/ui/looks/SpriteSource.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizedViews.h"

namespace Varek::View::CommonCanvas {

void GaugePartsView::SetGauge(const Progress& progress) {
  // Also keeps the division below from a zero maximum.
  if (progress.maxVal <= 0) return;
  const double ratio = std::clamp(static_cast<double>(progress.val) / static_cast<double>(progress.maxVal), 0.0, 1.0);
  loadingGaugeSlider->SetValue(static_cast<float>(ratio));
  // Cut off, not rounded: 2 of 3 shows 66%, and 999 of 1000 still 99%.
  loadingNumText->SetText(fmt::format("{}%{}", static_cast<int>(ratio * 100), progress.files));
}

void GaugePartsView::SetLoadingBytelText(int64_t val) {
  loadingBytelText->SetText(val == 0 ? "" : ToStringExtand::ToStringWithComma(val) + "byte");
}

void GaugePartsView::SetLoadingImage(LoadingImageType type) {
  // In the order of LoadingImageType, whose value is the index. A value outside the table, also a
  // negative one, takes the picture away.
  static constexpr const char* sprites[] = {"loading-download", "loading-movie", "loading-check", "loading-connect"};
  const auto index = static_cast<size_t>(type);
  loadingImage->SetSprite(index < std::size(sprites) ? SpriteSource::Find(sprites[index]) : nullptr);
}

// The layout's words would come back when the gauge appears after this.
void GaugePartsView::SetLoadingText(const std::string& text) {
  if (const auto words = loadingText->GetComponent<LocalizedText>()) words->SetEnabled(false);
  loadingText->SetText(text);
}

}  // namespace Varek::View::CommonCanvas
