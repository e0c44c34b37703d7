#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/controller/common/BaseController.h"
#include "game/view/medal_trade/ItemParts.h"

namespace Varek::Controller::MedalTrade {

// Lists all exchanges for one kind of goods. No way leads to these screens: who wants one names its scene.
//
//   SCENE("MedalTradeItem", MedalTradeItemController);
class MedalTradeBaseController : public BaseController, public IMedalTradeEventHandler {
 public:
  struct InitialData1 {
    int id{};
  };
  static inline int medalTradeGroupMstId = -1;

  void Initialize(const BaseInitialData& data) override;
  using BaseController::OnShowPopup;
  // A popup of this screen, with ItemParts of its own.
  void OnShowPopup(const std::string& pagePopupName, Ref<View::MedalTrade::ItemParts> itemParts) override;

 protected:
  struct Goods {
    int presentType;  // the entries' objectType
    bool ofSeries;    // only those of the series that the screen was opened with
    bool (*hasMasters)();
  };
  explicit MedalTradeBaseController(const Goods& goods) : goods(goods) {}
  void OnStart() override { StartTask(Open()); }
  virtual Ref<View::MedalTrade::ItemParts> AddRow();

  WIRED(ScrollView, mainButtonScrollViewObj);

 private:
  Routine Open();
  void SetButtons();

  WIRED_TEMPLATE(View::MedalTrade::ItemParts, rowTemplate);
  const Goods& goods;
};

class MedalTradeCardController : public MedalTradeBaseController {
 public:
  MedalTradeCardController() : MedalTradeBaseController(cards) {}

 private:
  static const Goods cards;
  Ref<View::MedalTrade::ItemParts> AddRow() override;

  WIRED_TEMPLATE(View::MedalTrade::CardParts, cardTemplate);
};
class MedalTradeClothesController : public MedalTradeBaseController {
 public:
  MedalTradeClothesController() : MedalTradeBaseController(clothes) {}

 private:
  static const Goods clothes;
};
class MedalTradeItemController : public MedalTradeBaseController {
 public:
  MedalTradeItemController() : MedalTradeBaseController(roomItems) {}

 private:
  static const Goods roomItems;
};
class MedalTradeMaterialController : public MedalTradeBaseController {
 public:
  MedalTradeMaterialController() : MedalTradeBaseController(materials) {}

 private:
  static const Goods materials;
};

}  // namespace Varek::Controller::MedalTrade
