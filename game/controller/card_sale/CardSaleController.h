/*
 * Adds item sales to the card-selling screen. Card picks follow the base's flow through Request,
 * while items bypass `picks` and are sold from their own popups, each step started as a task by a
 * handler.
 */
#pragma once
#include "game/controller/card_sale/CardSellingScreen.h"
#include "game/event_handler/card/MaterialEvents.h"
#include "game/view/card_sale/MaterialSaleViews.h"

namespace Varek::Controller::Common {

// The screen "Sale": sells the cards at hand, and on its fourth tab the materials among the items.
class CardSaleController : public CardSellingScreen,
                           public IMaterialItemEventHandler,
                           public IMaterialItemSaleEventHandler {
 public:
  void OnClickCategoryTab(CollectionObjectType tab, bool initial) override;
  void OnClickMaterialItem(Ptr<MaterialModel> materialModel) override;
  void OnClickMaterialItemSalePopup(Ptr<ItemModel> itemModel) override { StartTask(OpenItemSale(itemModel)); }
  void OnClickMaterialSaleConfirmOkButton(Ptr<ItemModel> itemModel, int itemNum) override {
    // The item must not be null here; only its id and the chosen number go into the request.
    StartTask(SellItem(itemModel->ItemMstId(), itemNum));
  }

 private:
  CardPageType Page() const override { return CardPageType::Sale; }
  PopupNames Popups() const override;
  int HeaderMaximum() const override;
  bool AcceptPick(const CardModel& card) override;
  RoutineOf<Outcome> Request(std::vector<int> ids) override;
  // Extends the base's load with the items, so the reload after a card sale renews them too.
  RoutineOf<bool> Load() override;
  Routine Refresh() override;

  RoutineOf<bool> LoadMaterials();
  Routine OpenItemSale(Ptr<ItemModel> item);
  Routine SellItem(int itemMstId, int itemNum);

  WIRED(View::CardSale::MaterialSaleMainView, materialSaleMainView);

  // Holds items only; its order is the one shown.
  MaterialModels materialModelList;
};

}  // namespace Varek::Controller::Common
