#pragma once
#include "game/model/card_merge/MaterialChoice.h"
#include "game/view/card/ItemCounter.h"
#include "game/view/card_merge/MaterialSelectionFooterParts.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::CardMerge {

// Counts the units of one item for a growth. It works on the screen's own choice, at whose end the item stands while
// the popup is open. The screen closes it.
class MaterialCountPopup : public PopupView {
 public:
  struct InitialData {
    Ptr<MaterialChoice> choice;
    Ptr<MaterialModel> materialModel;
    SpritePtr itemIconImage;
  };

  bool SetData(const BaseInitialData& data) override;
  void OnClickMaterialSaleConfirmOkButton();
  void OnClickHidePopup();  // drops the item, also when it had been chosen before

 protected:
  void OnCreate() override;
  virtual void UpdateStatusView(const MaterialChoice& choice) = 0;

 private:
  WIRED(Text, titleText);
  WIRED(ItemCounter, counter);
  WIRED(Button, cancelButton);
  WIRED(Button, saleButton);

  InitialData initData;
};

class MaterialItemSelectPopupView : public MaterialCountPopup {
 protected:
  void UpdateStatusView(const MaterialChoice& choice) override;

 private:
  WIRED(MergePreviewParts, previewParts);
  WIRED(MoneyExperienceParts, moneyExperienceParts);
};

class LimitBreakMaterialItemSelectPopupView : public MaterialCountPopup {
 protected:
  void UpdateStatusView(const MaterialChoice& choice) override {
    footerLimitBreakParts->Initialize(choice.GetRequiredMoney(), choice.CalcLimitBreakSum());
  }

 private:
  WIRED(FooterLimitBreakParts, footerLimitBreakParts);
};

}  // namespace Varek::View::CardMerge
