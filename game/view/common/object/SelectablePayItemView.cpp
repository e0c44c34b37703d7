/*
 * Shows an item as a means of payment: its name, the count before and after paying, the shortage
 * text and the end date. SetInfo stores the three numbers and then goes through SetUseState, which
 * colours the view and passes on to UpdateCountTextView. Both of these read the stored numbers
 * through CanPay, so SetInfo has to come before them.
 */
#include "game/view/common/object/SelectablePayItemView.h"

#include <algorithm>

#include "common/util/DateUtil.h"
#include "engine/data/Text.h"
#include "game/config/ViewDefine.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Common {

void SelectablePayItemView::SetInfo(const std::string& payItemName, int currentAmount, int remainingAmount, int price,
                                    DateTime endDateTime) {
  amountCount = currentAmount;
  remainingCount = remainingAmount;
  this->price = price;
  // Needs the fields set above, since CanPay reads them.
  SetUseState(CanPay());
  useText->SetText(GachaDefine::UseTextString(payItemName));
  notEnoughText->SetText(GachaDefine::NotEnoughTextString(payItemName, ToStringExtand::ToStringWithComma(price)));
  // A price of 0 can't be missed, so the shortage text stays hidden then.
  notEnoughText->GetObject().SetActive(amountCount < price && price != 0);
  endDateText->SetText(PeriodText(endDateTime));
  endDateText->GetObject().SetActive(endDateTime != DateUtil::EpochEnd());
}

void SelectablePayItemView::SetUseState(bool isUse) {
  constexpr float pale = 0.4f;
  // Paleness follows CanPay and not isUse: an item that is affordable but unchecked keeps full
  // opacity.
  const float alpha = CanPay() ? 1 : pale;
  const Color color = Color(isUse ? ViewDefine::labelRed2Color : ViewDefine::labelBlack2Color).WithAlpha(alpha);
  useText->SetColor(color);
  countParts->SetColors(Color(ViewDefine::labelBlack2Color), color);
  UpdateCountTextView(isUse);
  checkImage->GetObject().SetActive(isUse);
  checkBackgroundImage->SetColor(Color::White().WithAlpha(alpha));
}

void SelectablePayItemView::UpdateCountTextView(bool isUse) {
  if (CanPay()) {
    // With 5 held and 2 remaining, Show gets 5 and 2 when the item is used, 5 and 5 when it isn't.
    // A negative remainder counts as 0.
    countParts->Show(amountCount, isUse ? std::max(0, remainingCount) : amountCount);
  } else {
    countParts->ShowHeld(amountCount);
  }
}

// Refreshes only the counts; colours and check mark stay as the last SetUseState left them.
void SelectablePayItemView::SetRemainingCount(bool isUse, int remainingCount) {
  this->remainingCount = remainingCount;
  UpdateCountTextView(isUse);
}

void SelectablePayItemView::SetCheckButtonAction(Callback<> action) {
  // Drops the action before it, so that a press runs just the latest one.
  checkButton->onClick.Clear();
  // Has to read the action before it is moved away below.
  checkButton->SetEnabled(static_cast<bool>(action));
  checkButton->onClick.Add(std::move(action));
}

// The text writes a date in the way of its language, "{0:yyyy年MM月dd日 HH:mm}"; numbers below ten stand alone.
std::string SelectablePayItemView::PeriodText(DateTime end) {
  // EpochEnd stands for no end; SetInfo hides the text in that case too.
  if (end == DateUtil::EpochEnd()) return "";
  std::string pattern = GachaDefine::PeriodString();
  // The order matters: the old braces go first, or the new placeholders would lose theirs.
  // "{0:yyyy年MM月dd日 HH:mm}" becomes "{0}年{1}月{2}日 {3}:{4}". MM is the month and mm the minute, so
  // case counts.
  for (const auto& [from, to] : std::initializer_list<std::pair<const char*, const char*>>{
           {"{0:", ""}, {"}", ""}, {"yyyy", "{0}"}, {"MM", "{1}"}, {"dd", "{2}"}, {"HH", "{3}"}, {"mm", "{4}"}})
    pattern = Replace(pattern, from, to);
  return Format(pattern, end.Year(), end.Month(), end.Day(), end.Hour(), end.Minute());
}

}  // namespace Varek::View::Common
