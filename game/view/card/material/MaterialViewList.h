#pragma once
#include "game/view/card/CardView.h"
#include "game/view/card/TileGrid.h"
#include "game/view/card/material/MaterialItemView.h"

namespace Varek::View::Card {

// One place of a row, which shows either a card or an item.
class MaterialPartsView : public Component {
 public:
  void InitializeSetData(Ptr<Model::Card::MaterialModel> material) { materialModel = std::move(material); }
  const Ptr<Model::Card::MaterialModel>& MaterialModel() const { return materialModel; }
  bool HasCardModel() const { return materialModel && materialModel->CardModel(); }
  bool HasItemModel() const { return materialModel && materialModel->ItemModel(); }

  void ShowCard() { Show(true); }
  void ShowItem() { Show(false); }
  bool IsCardPartsObjActiveSelf() const { return IsPartShown(cardView); }
  void SwitchCardStatus(CardNumberViewType numberType);
  // Its place among the chosen ones, and for an item how many of it.
  void ShowSelection(const MaterialModels& selected);
  void SetSelfGrayout(const CardView::Ids& cardDataIds, const CardView::Ids& itemMstIds, const GrowthCaps& caps);

  WIRED(CardView, cardView);
  WIRED(MaterialItemView, materialItemView);

 private:
  void Show(bool isCard);

  Ptr<Model::Card::MaterialModel> materialModel;
};

// A row of five materials, in a MaterialViewList or in any other TileGrid. Places beyond what it is given are hidden.
class MaterialPartsListView : public Component {
 public:
  using Entries = std::span<const Ptr<MaterialModel>>;

  void SetMaterialList(Entries currentMaterialModelList, const MaterialModels& selectedMaterialModelList,
                       CardView::Type type, CardNumberViewType cardNumberViewType);
  void SetMaterialList(Entries materialModelList);  // items for sale: the unsellable ones are veiled
  void SetLevelInfo(const GrowthCaps& value) { caps = value; }
  const std::vector<Ref<MaterialPartsView>>& GetMaterialPartsViewList() const { return materialPartsViewList; }

 private:
  std::span<const Ref<MaterialPartsView>> Place(Entries entries);

  WIRED_LIST(MaterialPartsView, materialPartsViewList, 5);
  GrowthCaps caps;
};

// The grid on which the materials of a growth are picked: cards and items side by side. The entries are the screen's.
class MaterialViewList : public TileGrid {
 public:
  void Initialize(MaterialModels materials, CardView::Type pageType, CardNumberViewType numberType);
  void ClearMaterial() { materialPartsViewList.clear(); }

  void UpdateViewGrayout(const std::vector<int>& selectedCardDataIdList, const std::vector<int>& selectedItemMstIdList,
                         const GrowthCaps& baseCaps);
  void UpdateCountValueView(MaterialModels selected);  // in the order of their choice
  void SwitchCardViewStatus(CardNumberViewType numberType);

  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  WIRED_TEMPLATE(MaterialPartsListView, materialPartsList);

  MaterialModels materialModelList, selectedMaterialModelList;
  std::vector<Ref<MaterialPartsView>> materialPartsViewList;  // of the rows that have been filled
  CardView::Type type = CardView::Type::CardMergeMaterialSelect;
  CardNumberViewType cardNumberViewType = CardNumberViewType::Level;
  GrowthCaps caps;
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::MaterialPartsListView;
using View::Card::MaterialViewList;
}  // namespace Varek
