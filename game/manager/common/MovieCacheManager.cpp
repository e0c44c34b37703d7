/*
 * Keeps a log of movie names with the time each was last noted, and deletes files by it. The
 * clearing methods share one helper, which removes a file together with its entry, and differ in
 * the condition they pass to it. Each change reads the whole log, alters the copy and stores it
 * again.
 */
#include "game/manager/common/MovieCacheManager.h"

#include "engine/core/Log.h"
#include "framework/http/util/ServerTime.h"
#include "game/data/resource_file/MovieValues.h"
#include "game/manager/common/ResourceFileDownloadManager.h"

namespace Varek::Manager::Common {

using Data::ResourceFile::MovieCacheValue;

// The log is read anew each time, as the cache clear removes it behind this class's back.
static void Clear(const std::function<bool(const std::string& name, DateTime played)>& goes) {
  auto value = StoredValueBase::GetValue<MovieCacheValue>();
  const size_t gone = std::erase_if(value.cachedMovieLog, [&](const auto& entry) {
    if (!goes(entry.first, entry.second)) return false;
    ResourceFileDownloadManager::DeleteMovieResourceFile(entry.first);
    return true;
  });
  // A pass that removes nothing leaves the stored log untouched.
  if (gone > 0) StoredValueBase::SetValue(value);
}

void MovieCacheManager::CacheMovie(const std::string& movieResourceName) {
  auto value = StoredValueBase::GetValue<MovieCacheValue>();
  // Noting a movie again overwrites its time, so its days start afresh.
  value.cachedMovieLog[movieResourceName] = ServerTime::Now();
  StoredValueBase::SetValue(value);
}

void MovieCacheManager::ClearCache(const std::string& movieResourceName) {
  // Deleted here as well, since Clear reaches only files with an entry in the log.
  ResourceFileDownloadManager::DeleteMovieResourceFile(movieResourceName);
  Clear([&](const std::string& name, DateTime) { return name == movieResourceName; });
}

void MovieCacheManager::ClearExpiredCache() {
  const DateTime oldest = ServerTime::Now() - TimeSpan::FromDays(cacheDayCount);
  Clear([oldest](const std::string& name, DateTime played) {
    // A movie noted at noon on the 10th stays up to noon on the 17th and goes after that.
    if (played >= oldest || ResourceFileDownloadManager::ComesWithLogin(name)) return false;
    Log::Warning("The movie {} has not been played for {} days and is deleted", name, cacheDayCount);
    return true;
  });
}

void MovieCacheManager::ClearAllCache() {
  Clear([](const std::string&, DateTime) { return true; });
}

}  // namespace Varek::Manager::Common
