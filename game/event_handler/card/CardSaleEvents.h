#pragma once
#include "game/Varek.h"

namespace Varek::Model::Item {
class ItemModel;
}

// What the footers and popups of the sale and the storage tell their screen.
namespace Varek::EventHandler::Card {

// Of the screens that store cards and take them out.
class IStorageCardSelectionEventHandler {
 public:
  virtual void OnClickStorageConfirmPopupButton() = 0;
};

// The confirmation of a sale or a move has closed with OK.
class ICardPickConfirmEventHandler {
 public:
  virtual void OnClickConfirmOkButton() = 0;
};

class IMaterialItemSaleEventHandler {
 public:
  virtual void OnClickMaterialSaleConfirmOkButton(Ptr<Model::Item::ItemModel> itemModel, int itemNum) = 0;
  virtual void OnClickMaterialItemSalePopup(Ptr<Model::Item::ItemModel> itemModel) = 0;
};

}  // namespace Varek::EventHandler::Card

namespace Varek {
using EventHandler::Card::ICardPickConfirmEventHandler;
using EventHandler::Card::IMaterialItemSaleEventHandler;
using EventHandler::Card::IStorageCardSelectionEventHandler;
}  // namespace Varek
