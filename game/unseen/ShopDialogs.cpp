// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/ShopDialogs.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::Shop {

// Fills the shop's popups from the data they are opened with. Each SetData asks the untyped data
// for the one type that its popup knows; on a match it writes the texts and returns true,
// otherwise it touches nothing and returns false. The two dialogs with numbers share Fill, which
// serves either icon enum because both count from 1.
PREFAB("Prefab/Varek/CommonPopup/ShopCalcConfirmDialog", ShopCalcConfirmDialogPopupView);
PREFAB("Prefab/Varek/CommonPopup/ShopCalcResultDialog", ShopCalcResultDialogPopupView);
PREFAB("Prefab/Varek/CommonPopup/ShopSimpleResultDialog", ShopSimpleResultDialogPopupView);

template <class Data>
void ShopCalcDialogPopupView::Fill(const Data& data) {
  messageText->SetText(data.message);
  // Image i stands for enum value i + 1: Coin or Card (1) shows the first, Money or Room (2) the
  // second. The default value 0 hides both.
  for (size_t i = 0; i < iconImages.size(); i++)
    iconImages[i]->GetObject().SetActive(static_cast<size_t>(data.iconType) == i + 1);
  beforeNumText->SetText(ToStringExtand::ToStringWithComma(data.beforeNum));
  afterNumText->SetText(ToStringExtand::ToStringWithComma(data.afterNum));
  okButton->SetAction(data.action);
}

bool ShopCalcConfirmDialogPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<ShopCalcConfirmDialogData>();
  if (initial) Fill(*initial);
  return initial;
}
bool ShopCalcResultDialogPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<ShopCalcResultDialogData>();
  if (initial) Fill(*initial);
  return initial;
}
bool ShopSimpleResultDialogPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<ShopSimpleResultDialogData>();
  if (initial) messageText->SetText(initial->message);
  return initial;
}

}  // namespace Varek::View::Shop
