/*
 * Connects the purchase framework to the game: it starts the handler of unfinished orders with the
 * given message handler, and shows refusals in a popup.
 */
#pragma once
#include <fmt/format.h>

#include "framework/purchase/IPurchaseHost.h"
#include "game/event_handler/game_lib_impl/PurchaseGameLibUnfinishedOrderEventHandler.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/TextKey.h"

namespace Varek::EventHandler::GameLibImpl {

class PurchaseHost : public Purchase::IPurchaseHost {
 public:
  void WatchUnfinishedOrders(HolvetGameLib::GamelibAPI::MessageHandlerDelegate handleMessage) override {
    PurchaseGameLibUnfinishedOrderEventHandler::Initialize(std::move(handleMessage));
  }
  // The partner's words, or that no answer of his came.
  void ShowRefusal(int code, const std::string& message) override {
    using HolvetGameLib::PaymentError;
    constexpr int messageIsForPlayer = 100'200;
    constexpr Quarn::TextKey connectionUnstable{20998};
    // Code 100200 shows the message alone. Other codes get a first line such as "Error: 5",
    // followed by the connection text for the two codes tested here and by the message for the
    // rest.
    const bool isLost = code == PaymentError::COMMON_NETWORK_ERROR || code == PaymentError::JSON_PARSE_ERROR;
    CommonUITools::ShowPopup(code == messageIsForPlayer
                                 ? message
                                 : fmt::format("Error: {}\n{}", code, isLost ? connectionUnstable() : message),
                             false);
  }
};

}  // namespace Varek::EventHandler::GameLibImpl
