/*
 * Builds the rows that list a draw's bonuses and places them with the card's name. Each row is
 * copied from one prefab by AddRow, filled by its caller and kept in gachaItemResultViewList, in
 * the order in which it was added. SetOneBookResultUI reads that list to lay out a single draw, so
 * the rows have to be there before it is called. Further calls add to the list until OnDisable
 * destroys the copies.
 */
#include "game/view/gacha/result/GachaOneBookResultView.h"

#include <ranges>

#include "engine/ui/layout/LayoutElements.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/model/common/ObjectModel.h"
#include "game/view/common/Copies.h"

namespace Varek::View::Gacha {

void GachaItemResultView::SetCommonUI(int objectType, int objectId, int num) {
  // Medals have a wording of their own; every other type, tickets included, takes the item
  // wording.
  const bool isMedal = ObjectModel::GetItemType(objectType, objectId) == ItemType::Medal;
  const TextKey& words = isMedal ? GachaDefine::ResultMedalText : GachaDefine::ResultItemText;
  const std::string name = ObjectModel::GetObjectName(objectType, objectId);
  resultText->SetText(LocalizeUtils::ReplacePostfixString(words(name, num)));
}

void GachaItemResultView::SetTreasureBoxUI(const std::string& name) {
  resultText->SetText(GachaDefine::ResultText(name));
}

// Turns an ordinary row into a dividing line: the text is hidden and the height shrinks to the
// border's, while the width stays.
void GachaItemResultView::SetBorder() {
  resultText->GetObject().SetActive(false);
  Transform& transform = GetObject().GetTransform();
  transform.SetSize({transform.Size().x, border});
}

// Returns the pattern still unfilled, for ItemResultView to put name and number in. Tickets share
// the medal wording here.
std::string GachaItemResultView::GetResultTextByItemType(int itemType) {
  const auto type = static_cast<ItemType>(itemType);
  return type == ItemType::Medal || type == ItemType::GachaTicket ? GachaDefine::ResultMedalText()
                                                                  : GachaDefine::ResultItemText();
}

std::string GachaItemResultView::ItemResultView(int num, int objectType, int objectId, const std::string& name) {
  // One or fewer is shown by name alone, without a number. From 2 on the number is written too,
  // with commas, so 1200 appears as 1,200.
  if (num <= 1) return GachaDefine::ResultText(name);
  const auto itemType = static_cast<int>(ObjectModel::GetItemType(objectType, objectId));
  return Format(GetResultTextByItemType(itemType), name, ToStringExtand::ToStringWithComma(num));
}

// One line for each detail, each closed by a line break, the last one too. Without details the
// text is empty.
std::string GachaItemResultView::TreasureBoxContents(const Details& details) {
  std::string lines;
  for (const auto& detail : details)
    lines += Format(GachaDefine::GachaConfirmBonusItemText,
                    ObjectModel::GetObjectName(detail->ObjectType(), detail->ObjectId()),
                    ToStringExtand::ToStringWithComma(detail->Num())) +
             "\n";
  return lines;
}

// Holds both buttons back for 0.4 seconds, so that the second half of a double tap made on the
// screen before does not press one of them. They come back only when the routine resumes, so
// stopping it early would leave them dead.
Routine GachaResultButtons::AllowLater() {
  constexpr float longestDoubleTap = 0.4f;
  const auto allow = [this](bool isAllowed) {
    rerollButton->SetInteractable(isAllowed);
    okButton->SetInteractable(isAllowed);
  };
  allow(false);
  co_await Seconds(longestDoubleTap);
  allow(true);
}

void GachaOneBookResultView::SetUI(const Bonuses& bonusList, const std::string& bonusRepeatTreasureBoxName,
                                   bool isOneGacha) {
  DisableOkButton();
  // Rows get a background except in a single draw. The treasure box follows the bonuses, and an
  // empty name means there is none.
  for (const auto& bonus : bonusList) AddRow(!isOneGacha)->SetUI(*bonus);
  if (!bonusRepeatTreasureBoxName.empty()) AddRow(!isOneGacha)->SetTreasureBoxUI(bonusRepeatTreasureBoxName);
}

void GachaOneBookResultView::SetStepupUI(const StepupBonuses& bonusList, const std::string& bonusRepeatTreasureBoxName,
                                         const Ptr<const IGachaBonusDetailCommonMstModel>& limitReachedBonusDetail,
                                         bool isOneGacha) {
  DisableOkButton();
  // The limit counts step-up bonuses only; the treasure box and the bonus for a reached limit are
  // added on top of it.
  for (const auto& bonus : bonusList | std::views::take(GachaDefine::ResultMaxBonusCount))
    AddRow(!isOneGacha)->SetStepupUI(bonus);
  if (!bonusRepeatTreasureBoxName.empty()) AddRow(!isOneGacha)->SetTreasureBoxUI(bonusRepeatTreasureBoxName);
  if (limitReachedBonusDetail) AddRow(!isOneGacha)->SetUI(*limitReachedBonusDetail);
}

void GachaOneBookResultView::SetUIWithBorder(const Bonuses& bonusList, const std::string& bonusRepeatTreasureBoxName) {
  // With nothing to frame, no border is added either.
  if (bonusList.empty() && bonusRepeatTreasureBoxName.empty()) return;
  // Borders are rows in the same list, so they must be added right before and after the content
  // they enclose.
  AddRow(true)->SetBorder();
  SetUI(bonusList, bonusRepeatTreasureBoxName, false);
  AddRow(true)->SetBorder();
}

void GachaOneBookResultView::SetStepupUIWithBorder(
    const StepupBonuses& bonusList, const std::string& bonusRepeatTreasureBoxName,
    const Ptr<const IGachaBonusDetailCommonMstModel>& limitReachedBonusDetail) {
  AddRow(true)->SetBorder();
  SetStepupUI(bonusList, bonusRepeatTreasureBoxName, limitReachedBonusDetail, false);
  AddRow(true)->SetBorder();
}

void GachaOneBookResultView::SetOneBookResultUI(const std::string& cardName) {
  cardNameText->SetText(GachaDefine::ResultCardNameText(cardName));
  cardNameText->GetObject().SetActive(true);
  // The name's height depends on whether any row exists, which is why the bonuses must be added
  // before this call.
  cardNameText->GetObject().GetTransform().SetAnchoredPosition(
      {0, gachaItemResultViewList.empty() ? GachaDefine::ResultCardNameTextWithoutBonusYPosition
                                          : GachaDefine::ResultCardNameTextWithBonusYPosition});
  float y = GachaDefine::ResultOneBookStartYPosition;
  for (const auto& row : gachaItemResultViewList) {
    Transform& line = row->GetObject().GetTransform();
    // Taken out of the automatic layout, which could otherwise override the positions set here.
    row->GetObject().NeedComponent<LayoutElement>()->SetIgnoresLayout(true);
    line.SetSize({line.Size().x, GachaItemResultView::oneGachaBonusHeight});
    line.SetAnchoredPosition({0, y});
    // Rows go downwards by one row height h: the first at the start position y, the second at y -
    // h, the third at y - 2h.
    y -= GachaItemResultView::oneGachaBonusHeight;
  }
}

void GachaOneBookResultView::ShowRerollButton(bool isShown) {
  constexpr Vector2 besideIt{150, -101};
  buttons->rerollButton->GetObject().SetActive(isShown);
  // Beside the reroll button OK moves to 150, -101; alone it goes back to the origin of its
  // anchor.
  buttons->okButton->GetObject().GetTransform().SetAnchoredPosition(isShown ? besideIt : Vector2{});
}

Ref<GachaItemResultView> GachaOneBookResultView::AddRow(bool hasBackground) {
  const auto row = AddCopy(Ref<GachaItemResultView>(gachaItemResultViewPrefab), parent.Get());
  row->SetBackground(hasBackground);
  // Being in the list is what lets SetOneBookResultUI place the row and OnDisable destroy it.
  gachaItemResultViewList.push_back(row);
  return row;
}

// Copies last only as long as the view is shown, so the bonuses have to be set again for each
// showing.
void GachaOneBookResultView::OnDisable() { DestroyCopies(gachaItemResultViewList); }

}  // namespace Varek::View::Gacha
