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

 private:
  Ptr<Card::CardModel> cardModel;
  Ptr<Item::ItemModel> itemModel;
  int selectedItemCount = 0;
};

using MaterialModels = std::vector<Ptr<MaterialModel>>;

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::MaterialModel;
using Model::Card::MaterialModels;
}  // namespace Varek
