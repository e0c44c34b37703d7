/*
 * Fills the rows of a grid with cards and items, and keeps the places already filled in step with
 * what is chosen. Initialize stores the page's state and asks for tiles; CellAt then fills one row
 * at a time from that state and gathers its places. The later updates store what they are given
 * and pass it to the gathered places, so that rows filled afterwards agree with them. The grayout
 * ids are the exception: a row works them out again from the chosen materials.
 */
#include "game/view/card/material/MaterialViewList.h"

namespace Varek::View::Card {

void MaterialPartsView::Show(bool isCard) {
  ShowPart(cardView, isCard);
  ShowPart(materialItemView, !isCard);
}

void MaterialPartsView::SwitchCardStatus(CardNumberViewType numberType) {
  if (HasCardModel() && !HasItemModel()) cardView->SwitchCardStatus(numberType);
}

void MaterialPartsView::ShowSelection(const MaterialModels& selected) {
  if (!materialModel) return;
  // Entries are matched by IsSame and not by pointer, so the chosen list may hold other objects
  // for the same material.
  const auto place = std::ranges::find_if(selected, [&](const auto& entry) { return entry->IsSame(*materialModel); });
  // Counted from one: the entry at index 2 is number 3. When nothing is found this is one past the
  // size, and both branches below hide the number instead of using it.
  const int number = static_cast<int>(place - selected.begin()) + 1;
  if (HasCardModel())
    return place == selected.end() ? cardView->HideSelectedNumber() : cardView->ShowSelectedNumber(number);
  if (place == selected.end()) return materialItemView->HideSelectedNumber();
  // The count is read from the chosen entry, since the place's own model may be a different
  // object.
  materialItemView->InitializeView(materialModel, (*place)->SelectedItemCount());
  materialItemView->ShowSelectedNumber(number);
  materialItemView->SetMaterialSelectCountText((*place)->SelectedItemCount());
}

void MaterialPartsView::SetSelfGrayout(const CardView::Ids& cardDataIds, const CardView::Ids& itemMstIds,
                                       const GrowthCaps& caps) {
  if (HasCardModel()) cardView->SetSelfGrayout(cardDataIds, caps);
  if (HasItemModel()) materialItemView->SetSelfGrayout(itemMstIds, caps);
}

// Fills the places from the first on and gives back only those that got a material, so callers may
// use MaterialModel() without a null check. With three entries, places 0 to 2 are filled, and 3
// and 4 get null and are hidden.
std::span<const Ref<MaterialPartsView>> MaterialPartsListView::Place(Entries entries) {
  for (size_t i = 0; const auto& slot : materialPartsViewList) {
    const bool isTaken = i < entries.size();
    slot->InitializeSetData(isTaken ? entries[i++] : nullptr);
    ShowPart(slot, isTaken);
    if (slot->HasCardModel())
      slot->ShowCard();
    else
      slot->ShowItem();
    // Starts from a count of 0, also in a place that showed a chosen item before; ShowSelection
    // puts the real count in afterwards.
    slot->materialItemView->InitializeView(slot->MaterialModel(), 0);
  }
  return {materialPartsViewList.data(), std::min(entries.size(), materialPartsViewList.size())};
}

void MaterialPartsListView::SetMaterialList(Entries currentMaterialModelList,
                                            const MaterialModels& selectedMaterialModelList, CardView::Type type,
                                            CardNumberViewType cardNumberViewType) {
  const bool isMerge = type == CardView::Type::CardMergeMaterialSelect;
  const auto cardDataIds = CardDataIdsOf(selectedMaterialModelList),
             itemMstIds = ItemMstIdsOf(selectedMaterialModelList);
  for (const auto& slot : Place(currentMaterialModelList)) {
    const auto& card = slot->MaterialModel()->CardModel();
    if (isMerge) slot->cardView->InitializeMergeMaterial(card);
    if (type == CardView::Type::LimitBreakMaterialSelect) slot->cardView->InitializeLimitBreakMaterial(card);
    // Uses the row's caps, so SetLevelInfo has to come before this method.
    if (isMerge) slot->SetSelfGrayout(cardDataIds, itemMstIds, caps);
    slot->ShowSelection(selectedMaterialModelList);
    slot->SwitchCardStatus(cardNumberViewType);
  }
}

void MaterialPartsListView::SetMaterialList(Entries materialModelList) {
  // Each entry must be an item here, for ItemModel() is used unchecked.
  for (const auto& slot : Place(materialModelList))
    slot->materialItemView->SetGrayout(slot->MaterialModel()->ItemModel()->IsNotSaleMaterialItem());
}

void MaterialViewList::Initialize(MaterialModels materials, CardView::Type pageType, CardNumberViewType numberType) {
  materialModelList = std::move(materials);
  type = pageType;
  cardNumberViewType = numberType;
  // Comes last because CellAt reads the fields set above.
  ShowTiles(materialModelList.size());
}

Ref<SceneObject> MaterialViewList::CellAt(ListView& list, int index) {
  const auto row = list.TakeCell(materialPartsList);
  row->SetLevelInfo(caps);
  row->SetMaterialList(RowOf(materialModelList, index), selectedMaterialModelList, type, cardNumberViewType);
  // A row that is filled again brings the same places, so each is kept only once. Hidden places
  // are gathered too; having no model, they ignore the updates.
  for (const auto& slot : row->GetMaterialPartsViewList())
    if (!std::ranges::count(materialPartsViewList, slot)) materialPartsViewList.push_back(slot);
  return &row->GetObject();
}

void MaterialViewList::UpdateViewGrayout(const std::vector<int>& selectedCardDataIdList,
                                         const std::vector<int>& selectedItemMstIdList, const GrowthCaps& baseCaps) {
  // Kept for the rows that CellAt fills later.
  caps = baseCaps;
  for (const auto& slot : materialPartsViewList)
    slot->SetSelfGrayout(selectedCardDataIdList, selectedItemMstIdList, caps);
}

void MaterialViewList::UpdateCountValueView(MaterialModels selected) {
  selectedMaterialModelList = std::move(selected);
  for (const auto& slot : materialPartsViewList) slot->ShowSelection(selectedMaterialModelList);
}

void MaterialViewList::SwitchCardViewStatus(CardNumberViewType numberType) {
  cardNumberViewType = numberType;
  for (const auto& slot : materialPartsViewList) slot->SwitchCardStatus(numberType);
}

}  // namespace Varek::View::Card
