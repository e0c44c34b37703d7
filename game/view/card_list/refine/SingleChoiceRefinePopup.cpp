/*
 * Runs a small filter popup in which each row holds one number, with 0 for no choice. Criteria
 * ties each row to its public member, and taps, painting and reset all go through that table.
 * SetData decides which rows are shown, stacks them and sizes the panel around them. The choices
 * stay in the members for the opener to read.
 */
#include "game/view/card_list/refine/SingleChoiceRefinePopup.h"

#include "engine/core/Log.h"

namespace Varek::View::CardList::RefinePopup {

PREFAB("Popup/RefinePopup/CardRefinePopupParts", CardRefinePopupParts);

void CardRefineButton::Execute(ICardRefineEventHandler&) {
  Log::Warning("BaseButton.Execute is not overrided. Please override.");
}

std::vector<CardRefinePopupParts::Criterion> CardRefinePopupParts::Criteria() {
  return {{rows[0], &AttributeType},      {rows[1], &FavoriteRoleType}, {rows[2], &CardRarityType},
          {rows[3], &FavoriteMemberType}, {rows[4], &ConsonantType},    {rows[5], &CardType}};
}

void CardRefinePopupParts::OnCreate() {
  for (const Criterion& criterion : Criteria()) {
    // Tapping the chosen button again clears the row: with 2 chosen, a tap on 2 gives 0 and a tap
    // on 3 gives 3. The captured pointer leads into this popup, so it is valid only as long as the
    // popup lives.
    criterion.row->onTap.Add([this, choice = criterion.choice](int value) {
      *choice = *choice == value ? 0 : value;
      SetButtonStatus();
    });
  }
  resetButton->onClick.Add([this] { OnSetAllResetButton(); });
}

bool CardRefinePopupParts::SetData(const BaseInitialData& data) {
  const auto* refine = data.As<CardRefineData>();
  if (!refine) return false;
  // Row numbers start at 1: rows[0] is shown if refineType contains 1, rows[5] if it contains 6.
  // The number advances for hidden rows too.
  for (int number = 1; const auto& row : rows)
    row->GetObject().SetActive(std::ranges::count(refine->refineType, static_cast<CardRefineType>(number++)) > 0);
  FitToShownRows();
  // Only the card type is taken from the settings; the other five choices keep what they held.
  CardType = static_cast<int>(refine->cardListExtensionModel.refineCardType);
  SetButtonStatus();
  return true;
}

// Stacks the active rows without holes, so it must run after SetData has switched them on or off.
// The gap also follows the last row: with a head of 20, two rows of 100, gaps of 10 and a foot of
// 30, the panel becomes 270 high.
void CardRefinePopupParts::FitToShownRows() {
  float depth = headHeight;
  for (const auto& row : rows) {
    if (!row->GetObject().IsActiveSelf()) continue;
    Transform& place = row->GetObject().GetTransform();
    const float height = place.SizeDelta().y;
    // The position is that of the pivot, not of the top edge. At depth 20, a row 100 high with its
    // pivot at 0.5 goes to -70.
    place.SetAnchoredPosition({0, -depth - height * (1 - place.Pivot().y)});
    depth += height + rowGap;
  }
  Transform& panel = GetObject().GetTransform();
  panel.SetSizeDelta({panel.SizeDelta().x, depth + footHeight});
}

void CardRefinePopupParts::SetButtonStatus() {
  for (const auto& [row, choice] : Criteria()) row->ShowOnly(*choice);
}

void CardRefinePopupParts::OnSetAllResetButton() {
  for (const auto& [row, choice] : Criteria()) *choice = 0;
  SetButtonStatus();
}

}  // namespace Varek::View::CardList::RefinePopup
