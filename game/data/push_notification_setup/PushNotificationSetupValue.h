#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::PushNotificationSetup {

// When the player refused notifications, by the server's clock.
struct PushNotificationSetupValue : StoredValueBase {
  DateTime deniedDate;

  RECORD(PushNotificationSetupValue, deniedDate)
};

}  // namespace Varek::Data::PushNotificationSetup
