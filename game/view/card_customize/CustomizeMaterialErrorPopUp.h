#pragma once
#include "game/view/card/material/MaterialItemView.h"
#include "game/view/card/material/MaterialTextParts.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::CardCustomize {

// Says why the skills of a weapon can't be drawn anew, and shows what a draw needs.
class CustomizeMaterialErrorPopUp : public PopupView {
 public:
  struct InitData {
    Ptr<CardModel> baseCardModel;
    CardModel::Items itemModelList;
    bool isSkillCustom{};  // on the screen of the draw itself
  };

  bool SetData(const BaseInitialData& data) override;
  void Initialize(const CardModel& baseCardModel, const CardModel::Items& itemModelList, bool isSkillCustom);
  void SetCustomizeMaterialErrorView(const CardModel& baseCardModel, bool isSkillCustom);
  void SetMaterialItemList(const CardModel& baseCardModel, const CardModel::Items& itemModelList);

 private:
  static constexpr int slotCount = 3;

  WIRED(Text, titleText);
  WIRED(Text, errorStatusText);
  WIRED_LIST(ItemViewParts, itemViewParts, slotCount);
  WIRED_LIST(MaterialItemName, materialItemName, slotCount);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::CardCustomize

namespace Varek {
using View::CardCustomize::CustomizeMaterialErrorPopUp;
}
