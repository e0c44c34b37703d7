/*
 * Writes one set of battle figures into five labels: total, count, average, maximum and a last one
 * that depends on the kind of deed. Show fills the labels, and CaptionOf gives the heading that
 * goes with the last.
 */
#include "game/view/gvg_result/GvgFigures.h"

#include "engine/data/Format.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::GvgResult {

void GvgFigures::Show(const GvgUserResultInfoModel& deeds, More more) {
  const auto whole = [](int number) { return ToStringExtand::ToStringWithComma(number); };
  // At most two decimals, and none for a whole number: 12.50 becomes 12.5 and 12.00 becomes 12,
  // with the separators of the player's culture.
  const auto average = [](float number) { return FormatNumber(number, "#,0.##", ToStringExtand::PlayersCulture()); };
  totalText->SetText(whole(deeds.totalValue));
  countText->SetText(whole(deeds.count));
  averageText->SetText(average(deeds.avgValue));
  maxText->SetText(whole(deeds.maxValue));
  moreText->SetText(more == More::Kills       ? whole(deeds.killCount)
                    : more == More::Receivers ? average(deeds.avgUserNum)
                                              : "");
}

// Has to tell the kinds apart just as Show does, or a figure would stand under the wrong heading.
// Nothing gives an empty caption, as it gives an empty figure.
std::string GvgFigures::CaptionOf(More more) {
  constexpr TextKey kills{930330}, receivers{930331};
  return more == More::Kills ? kills() : more == More::Receivers ? receivers() : "";
}

}  // namespace Varek::View::GvgResult
