#pragma once
#include "engine/data/Record.h"
#include "framework/Korvo.h"
#include "partner/PaymentError.h"

namespace Korvo::GameLib {

ENUM(GameLibSystem, Payment, Moderation)

// What can be done about an error of the partner library.
ENUM(GameLibErrorCategory, ImplError, ValidationError, OldVersionAppError, ClientError, ServerError, Retriable, Wait,
     InvalidUser, Reboot, ResetAuth, Maintenance, Reinstall, ExpireToken, RegionOutOfService, LoginError)

struct GameLibErrorModel {
  GameLibSystem system = GameLibSystem::Payment;
  GameLibErrorCategory category{};
  HolvetGameLib::PaymentError paymentError;
  std::string reason;       // for developers
  std::string instruction;  // for the player
};

struct GameLibErrorClassification {
  static GameLibErrorModel GetPaymentErrorModel(int errorCode);
};

}  // namespace Korvo::GameLib
