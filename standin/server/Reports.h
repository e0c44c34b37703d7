#pragma once
#include "engine/data/Record.h"

namespace Standin {

// What clients have told the services "attribution", "analytics" and "crashes", the oldest first:
// world.shared.All<ReceivedReport>().
struct ReceivedReport {
  std::string id, device, service, name;
  std::string values;  // as JSON

  RECORD(ReceivedReport, id, device, service, name, values)
};

// How the network of rewarded videos behaves: world.config.One<AdNetworkRules>().
struct AdNetworkRules {
  bool hasVideos = true;
  int dailyCap = 10;  // of videos that one player watches to their end

  RECORD(AdNetworkRules, hasVideos, dailyCap)
};

}  // namespace Standin
