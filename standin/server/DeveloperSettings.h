#pragma once
#include "engine/data/Record.h"

namespace Standin {

// Calls for developers have "/debug" in their paths. They win battles, so only a server that was started for developers
// answers them: world.config.One<DeveloperSettings>().
struct DeveloperSettings {
  bool areCallsAnswered{};
  RECORD(DeveloperSettings, areCallsAnswered)
};

}  // namespace Standin
