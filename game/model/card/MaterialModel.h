#pragma once
#include "game/model/card/CardModel.h"
#include "game/model/item/ItemModel.h"

namespace Varek::Model::Card {

// An entry of a list of materials, in a Ptr: either a card, or an item and how many of it the player has chosen.
class MaterialModel {
 public:
  MaterialModel(Ptr<Card::CardModel> cardModel, Ptr<Item::ItemModel> itemModel)
      : cardModel(std::move(cardModel)), itemModel(std::move(itemModel)) {}

  const Ptr<Card::CardModel>& CardModel() const { return cardModel; }
  const Ptr<Item::ItemModel>& ItemModel() const { return itemModel; }
  int SelectedItemCount() const { return selectedItemCount; }
  void SetSelectedItemCount(int value) { selectedItemCount = value; }
  // Two entries may stand for the same card or item.
  bool IsSame(const MaterialModel& other) const {
    if (cardModel) return other.cardModel && other.cardModel->CardDataId() == cardModel->CardDataId();
    return itemModel && other.itemModel && other.itemModel->ItemMstId() == itemModel->ItemMstId();
  }

 private:
  Ptr<Card::CardModel> cardModel;
  Ptr<Item::ItemModel> itemModel;
  int selectedItemCount = 0;
};

using MaterialModels = std::vector<Ptr<MaterialModel>>;

inline std::vector<int> CardDataIdsOf(const MaterialModels& materials) {
  std::vector<int> ids;
  for (const auto& material : materials)
    if (material->CardModel()) ids.push_back(material->CardModel()->CardDataId());
  return ids;
}

inline std::vector<int> ItemMstIdsOf(const MaterialModels& materials) {
  std::vector<int> ids;
  for (const auto& material : materials)
    if (material->ItemModel()) ids.push_back(material->ItemModel()->ItemMstId());
  return ids;
}

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::MaterialModel;
using Model::Card::MaterialModels;
}  // namespace Varek
