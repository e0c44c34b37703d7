/*
 * Holds what the screen hands over for the material grid: the entries, the kind of page, the
 * number that the cards show, the caps and the chosen materials. The row count comes from
 * TileGrid, which learns the number of entries in Initialize.
 */
#include "game/view/card/MaterialViewList.h"

#include "engine/core/Log.h"

namespace Varek::View::Card {

void MaterialViewList::Initialize(Materials materials, CardView::Type pageType, CardNumberViewType numberType) {
  materialModelList = std::move(materials);
  type = pageType;
  cardNumberViewType = numberType;
  // Comes last, so that the entries and display settings are in place once the list has its
  // source. Twelve materials make (12 + 4) / 5 = 3 rows.
  ShowTiles(materialModelList.size());
}

void MaterialViewList::ClearMaterial() { PENDING("forgets the filled slots (MaterialPartsView)"); }

void MaterialViewList::UpdateViewGrayout(const std::vector<int>& selectedCardDataIdList,
                                         const std::vector<int>& selectedItemMstIdList, const GrowthCaps& baseCaps) {
  caps = baseCaps;
  PENDING("veils the materials that would bring nothing (MaterialPartsView)");
}

void MaterialViewList::UpdateCountValueView(Materials selected) {
  // Replaces the earlier choice as a whole; nothing is merged.
  selectedMaterialModelList = std::move(selected);
  PENDING("numbers the chosen materials (MaterialPartsView)");
}

void MaterialViewList::SwitchCardViewStatus(CardNumberViewType numberType) {
  cardNumberViewType = numberType;
  PENDING("shows another number on the cards among the materials (MaterialPartsView)");
}

Ref<SceneObject> MaterialViewList::CellAt(ListView& list, int index) {
  PENDING("fills a row of materials (MaterialPartsListView)");
  return {};
}

}  // namespace Varek::View::Card
