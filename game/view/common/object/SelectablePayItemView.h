#pragma once
#include "engine/ui/control/Button.h"
#include "game/model/item/ItemModel.h"
#include "game/view/common/AmountChange.h"

namespace Varek::View::Common {

// Offers an item in place of crystals. It only shows and reports: its owner decides what a press of the check does.
//
//   payItemView->SetInfo(item.Name(), item.Count(), item.Count() - price, price, item.EndTime());
//   payItemView->SetCheckButtonAction({this, &BuyPopup::OnClickOtherPayCheckButton});
class SelectablePayItemView : public Component {
 public:
  // The item is taken at first when there is enough of it.
  void SetInfo(const std::string& payItemName, int currentAmount, int remainingAmount, int price, DateTime endDateTime);
  void SetUseState(bool isUse);
  void UpdateCountTextView(bool isUse);
  void SetRemainingCount(bool isUse, int remainingCount);
  void SetCheckButtonAction(Callback<> action);  // none: it can't be pressed
  void SetActive(bool isActive) { GetObject().SetActive(isActive); }

  static std::string PeriodText(DateTime end);  // until when such an item is valid; empty: for good

  bool CanPay() const { return ItemModel::CanUseOtherPayItem(amountCount, price); }

 private:
  WIRED(Button, checkButton);
  WIRED_AS(Image, checkBackgroundImage, "checkButton");
  WIRED(Image, checkImage);
  WIRED(Text, useText);
  WIRED(AmountChange, countParts);
  WIRED(Text, notEnoughText);
  WIRED(Text, endDateText);
  int amountCount = 0, remainingCount = 0, price = 0;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::SelectablePayItemView;
}  // namespace Varek
