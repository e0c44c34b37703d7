#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Scenario {

// The still animations that this device has shown; they may be cut short.
struct ScenarioSpecialActionReadValue : StoredValueBase {
  std::vector<int> readSpecialActionIdList;

  RECORD(ScenarioSpecialActionReadValue, readSpecialActionIdList)
};

}  // namespace Varek::Data::Scenario
