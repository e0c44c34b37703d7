#pragma once
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::Model::MedalTrade {
enum class MedalExchangeCardSortingType;
}
namespace Varek::View::MedalTrade {
class ItemParts;
class MedalPartView;
class MedalTradeDetailPopupView;
}  // namespace Varek::View::MedalTrade

// What the views of the medal exchange tell their screens.
namespace Varek::EventHandler::MedalTrade {

// The list of medals.
class IMedalTradeTopEventHandler {
 public:
  virtual void OnMedalTradeSeriesButtonClick(Ref<View::MedalTrade::MedalPartView> row) = 0;
  virtual void OnMedalTradeSeriesDetailPopupButtonClick(Ref<View::MedalTrade::MedalPartView> row) = 0;
};

// The exchange of one medal.
class IMedalTradeMainEventHandler {
 public:
  virtual void OnMedalTradeExchangeValidationButtonClick(Ref<View::MedalTrade::MedalTradeDetailPopupView> popup) = 0;
  virtual void OnMedalTradeExchangeDetailPopupButtonClick(int medalTradeMstId, const SpritePtr& icon) = 0;
  virtual void OnMedalTradeExchangePickupDetailPopupButtonClick(int cardMstId) = 0;
  virtual void OnMedalTradeSortButtonClick(
      const std::vector<Model::MedalTrade::MedalExchangeCardSortingType>& kinds) = 0;
  virtual void OnMedalTradeRefineButtonClick() = 0;
  virtual void OnMedalExpirationDateButtonClick() = 0;
};

// The lists of one kind of goods.
class IMedalTradeEventHandler {
 public:
  virtual void OnShowPopup(const std::string& pagePopupName, Ref<View::MedalTrade::ItemParts> itemParts) = 0;
};

}  // namespace Varek::EventHandler::MedalTrade

namespace Varek {
using EventHandler::MedalTrade::IMedalTradeEventHandler;
using EventHandler::MedalTrade::IMedalTradeMainEventHandler;
using EventHandler::MedalTrade::IMedalTradeTopEventHandler;
}  // namespace Varek
