#pragma once
#include "engine/core/Callback.h"
#include "engine/render/Sprite.h"
#include "game/model/guild_ship_customize/CustomizeViewData.h"

namespace Varek::EventHandler::GuildShipCustomize {

using namespace Config::GuildShipCustomize;

// What a cell showed when it was touched; the cell itself may be showing another row by now.
struct ShownParts {
  Ptr<const CustomizeViewData> data;
  SpritePtr itemImage;
};

struct ConfirmPopupData {
  ShownParts parts;
  int guildShipPt{}, totalSiegeHp{};
  bool isAfterTrade{};           // it has been bought, and the question is whether to fit it
  Callback<> onHidePopupAction;  // in place of OK
};

class IGuildShipCustomizeEventHandler {
 public:
  virtual void OnClickSelectParts(const ShownParts& parts) = 0;
  virtual void OnPressSelectParts(const ShownParts& parts) = 0;
  virtual void OnClickTabButton(TabType tabType) = 0;
  virtual void OnClickPartsDetailButton(const ShownParts& parts) = 0;
  virtual void OnClickApiExecuteButton(const ConfirmPopupData& popupData) = 0;
  virtual void OnClickSwitchLimitedButton(bool isLimited) = 0;
  virtual void OnClickRefineOkButton(const RefineDic& refineDic) = 0;
  virtual void OnClickSortOkButton(GuildShipCustomizeSortType sortType, OrderType orderType) = 0;
};

}  // namespace Varek::EventHandler::GuildShipCustomize
