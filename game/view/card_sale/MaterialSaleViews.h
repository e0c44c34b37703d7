#pragma once
#include "game/view/card/ItemCounter.h"
#include "game/view/card/material/MaterialViewList.h"
#include "game/view/common/popup/GeneralPopupView.h"

// The sale's tab of materials, which are items and are sold a kind at a time.
namespace Varek::View::CardSale {

class MaterialSaleMainView : public TileGrid {
 public:
  void InitializeSetData(MaterialModels materials);
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  WIRED_TEMPLATE(MaterialPartsListView, materialPartsList);
  WIRED(Text, noItemForSaleParts);

  MaterialModels materialModelList;
};

// Counts out the units to sell, up to the one that brings the gold to its limit.
class MaterialItemSalePopupView : public PopupView {
 public:
  struct InitialData {
    Ptr<ItemModel> itemModel;
    SpritePtr itemIconImage;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  void CalculateAcquireItems(int count);

  WIRED(Text, titleText);
  WIRED(ItemCounter, counter);
  WIRED(Text, goldValueText);
  WIRED(Text, sellText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(HidePagePopupButton, saleButton);

  Ptr<ItemModel> itemModel;
};

class MaterialHighRarityIncludedPopupView : public Common::CommonQuestionPopupView {
 public:
  struct InitialData {
    Ptr<ItemModel> itemModel;
  };

  bool SetData(const BaseInitialData& data) override;
};

}  // namespace Varek::View::CardSale
