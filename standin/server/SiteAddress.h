#pragma once
#include "engine/data/Record.h"

namespace Standin {

// Where a browser reaches this server, with the port that was found: world.config.One<SiteAddress>().url.
struct SiteAddress {
  std::string url;
  std::string written;  // as the deployment has it: the tables are the same whatever free port was found
  RECORD(SiteAddress, url, written)
};

}  // namespace Standin
