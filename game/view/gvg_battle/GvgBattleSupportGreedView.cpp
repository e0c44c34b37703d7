/*
 * Shows more or fewer figures, depending on the support rate. SetSupportGreed turns a changed rate
 * into a number of figures, and DisplaySupportGreed switches just as many as are needed to reach
 * it.
 */
#include "game/view/gvg_battle/GvgBattleSupportGreedView.h"

#include "common/util/CollectionUtil.h"

namespace Varek::View::GvgBattle {

void GvgBattleSupportGreedView::SetSupportGreed(SupportRate rate) {
  // The exchange stores the new rate and compares the old one, so a repeated rate changes nothing.
  if (rate == std::exchange(currentSupportRate, rate)) return;
  const int count = static_cast<int>(parent->objGreedList.size());
  switch (rate) {
    case SupportRate::None: return Reset();
    // Whole numbers, rounded down: of 10 figures, Small shows 3, Middle 6 and Big 10.
    case SupportRate::Small: return DisplaySupportGreed(count / 3);
    case SupportRate::Middle: return DisplaySupportGreed(count * 2 / 3);
    case SupportRate::Big: return DisplaySupportGreed(count);
  }
  Log::Error("設定されていないSupportRateです。\nSupportRate:{}", static_cast<int>(rate));
  Reset();
}

// Figures that stand there already stay.
void GvgBattleSupportGreedView::DisplaySupportGreed(int displayNum) {
  std::vector<Ref<SceneObject>> shown, hidden;
  for (const auto& figure : parent->objGreedList) (figure->IsActiveSelf() ? shown : hidden).push_back(figure);
  // From 3 to 6 figures, three random hidden ones appear; from 6 to 3, three random shown ones go.
  const int difference = displayNum - static_cast<int>(shown.size());
  auto& candidates = difference > 0 ? hidden : shown;
  std::shuffle(candidates.begin(), candidates.end(), Random::Generator());
  for (int i = 0; i < std::min<int>(std::abs(difference), std::ssize(candidates)); i++)
    candidates[i]->SetActive(difference > 0);
}

void GvgBattleSupportGreedView::Reset() {
  for (const auto& figure : parent->objGreedList) figure->SetActive(false);
}

}  // namespace Varek::View::GvgBattle
