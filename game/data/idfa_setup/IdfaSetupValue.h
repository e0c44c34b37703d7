#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::IdfaSetup {

// When the player refused to be tracked for advertisements, by the server's clock.
struct IdfaSetupValue : StoredValueBase {
  DateTime deniedDate;

  RECORD(IdfaSetupValue, deniedDate)
};

}  // namespace Varek::Data::IdfaSetup
