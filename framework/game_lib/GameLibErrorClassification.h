#pragma once
#include "framework/Korvo.h"
#include "partner/PaymentError.h"

namespace Korvo::GameLib {

// What can be done about an error of the partner library.
enum class GameLibErrorCategory {
  ImplError,
  ValidationError,
  OldVersionAppError,
  ClientError,
  ServerError,
  Retriable,
  Wait,
  InvalidUser,
  Reboot,
  ResetAuth,
  Maintenance,
  Reinstall,
  ExpireToken,
  RegionOutOfService,
};

struct GameLibErrorModel {
  GameLibErrorCategory category{};
  HolvetGameLib::PaymentError paymentError;
  std::string reason;       // for developers
  std::string instruction;  // for the player
};

struct GameLibErrorClassification {
  static GameLibErrorModel GetPaymentErrorModel(int errorCode);
};

}  // namespace Korvo::GameLib
