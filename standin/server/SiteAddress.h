#pragma once
#include "engine/data/Record.h"

namespace Standin {

// Where a browser reaches this server, with the port that was found: world.config.One<SiteAddress>().url.
struct SiteAddress {
  std::string url;
  RECORD(SiteAddress, url)
};

}  // namespace Standin
