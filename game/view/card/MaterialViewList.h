#pragma once
#include "game/view/card/CardView.h"
#include "game/view/card/TileGrid.h"

namespace Varek::Model::Card {
class MaterialModel;
}

namespace Varek::View::Card {

// The grid on which the materials of a growth are picked: cards and items side by side. The entries are the screen's.
class MaterialViewList : public TileGrid {
 public:
  using Materials = std::vector<Ptr<Model::Card::MaterialModel>>;

  void Initialize(Materials materials, CardView::Type pageType, CardNumberViewType numberType);
  void ClearMaterial();

  void UpdateViewGrayout(const std::vector<int>& selectedCardDataIdList, const std::vector<int>& selectedItemMstIdList,
                         const GrowthCaps& baseCaps);
  void UpdateCountValueView(Materials selected);  // in the order of their choice
  void SwitchCardViewStatus(CardNumberViewType numberType);

  Ref<SceneObject> CellAt(ListView& list, int index) override;

 private:
  Materials materialModelList, selectedMaterialModelList;
  CardView::Type type = CardView::Type::CardMergeMaterialSelect;
  CardNumberViewType cardNumberViewType = CardNumberViewType::Level;
  GrowthCaps caps;
};

}  // namespace Varek::View::Card

namespace Varek {
using View::Card::MaterialViewList;
}
