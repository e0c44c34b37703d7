#pragma once
#include <functional>
#include <string>

#include "partner/HolvetGameLib.h"

namespace HolvetGameLib {

// What the partner's services have in common. Main thread only.
class GamelibAPI {
 public:
  static constexpr const char* VERSION = "2.4.5";

  // What the services tell without being asked.
  enum class MessageCode { GemPurchasePending = 110'001, GemPurchased, GemSubmitted };
  using MessageHandlerDelegate = std::function<void(MessageCode code, const std::string& message)>;

  // There is one handler. Payment takes the one that is set when it is initialized.
  static void SetMessageHandler(MessageHandlerDelegate handler) { MessageHandler() = std::move(handler); }
  static MessageHandlerDelegate GetMessageHandler() { return MessageHandler(); }

 private:
  static MessageHandlerDelegate& MessageHandler() {
    static auto& handler = *new MessageHandlerDelegate;
    return handler;
  }
};

}  // namespace HolvetGameLib
