#pragma once
#include <string>

#include "game/Varek.h"

namespace Varek::Manager::Common {

// Remembers when each downloaded movie was last played, so that its file can go. Names are those of the master table.
struct MovieCacheManager {
  static constexpr int cacheDayCount = 7;

  static void CacheMovie(const std::string& movieResourceName);
  static void ClearCache(const std::string& movieResourceName);
  static void ClearExpiredCache();  // what the login fetches stays
  static void ClearAllCache();
};

}  // namespace Varek::Manager::Common

namespace Varek {
using Manager::Common::MovieCacheManager;
}
