#pragma once
#include "framework/purchase/IPurchaseHost.h"
#include "game/event_handler/game_lib_impl/PurchaseGameLibUnfinishedOrderEventHandler.h"
#include "game/global/CommonUITools.h"

namespace Varek::EventHandler::GameLibImpl {

class PurchaseHost : public Purchase::IPurchaseHost {
 public:
  void WatchUnfinishedOrders(HolvetGameLib::GamelibAPI::MessageHandlerDelegate handleMessage) override {
    PurchaseGameLibUnfinishedOrderEventHandler::Initialize(std::move(handleMessage));
  }
  void ShowPopup(const std::string& text) override { CommonUITools::ShowPopup(text, false); }
};

}  // namespace Varek::EventHandler::GameLibImpl
