/*
 * Keeps one cache per record class in a map that is never destroyed, all under one mutex. Get
 * finds rows by the identity of their predicate, Save adds rows whose version still holds, and
 * each emptying raises the version.
 */
#include "common/data/RecordCache.h"

#include <algorithm>
#include <mutex>

namespace LuskoCommon {

namespace {

std::mutex mutex;  // of all caches; it is held for moments only

std::map<const RecordType*, std::unique_ptr<RecordCache>>& Caches() {
  static auto& caches = *new std::map<const RecordType*, std::unique_ptr<RecordCache>>;
  return caches;
}

}  // namespace

RecordCache::RecordCache(const RecordType& record) : isCached(record.DerivesFrom(RecordTypeOf<CachedRecordBase>())) {}

RecordCache& RecordCache::Of(const RecordType& record) {
  const std::lock_guard lock(mutex);
  // The entry starts as null and is never removed, so the references handed out stay good.
  auto& cache = Caches()[&record];
  if (!cache) cache.reset(new RecordCache(record));
  return *cache;
}

std::optional<AnyRows> RecordCache::Get(const Predicate& predicate) const {
  const std::lock_guard lock(mutex);
  // Once the whole table is kept there are no parts, so a predicate misses and its rows are read
  // from the file.
  if (!predicate || allCache) return predicate ? std::nullopt : allCache;
  // Compares pointers: an equal condition built anew misses.
  for (const Part& part : partCache)
    if (part.condition.lock() == predicate.Get().Shared()) return part.rows;
  return {};
}

void RecordCache::Save(const AnyRows& rows, const Predicate& predicate, int64_t versionRead) {
  const std::lock_guard lock(mutex);
  if (!isCached || rows.All().count == 0 || allCache || version != versionRead) return;
  if (!predicate) {
    allCache = rows;
    partCache.clear();
    return;
  }
  std::erase_if(partCache, [](const Part& part) { return part.condition.expired(); });
  partCache.push_back({predicate.Get().Shared(), rows});
}

int64_t RecordCache::Version() const {
  const std::lock_guard lock(mutex);
  return version;
}

void RecordCache::Delete() {
  const std::lock_guard lock(mutex);
  Empty();
}

void RecordCache::Clear() {
  const std::lock_guard lock(mutex);
  for (auto& [record, cache] : Caches()) cache->Empty();
}

// The caller holds the mutex, which one thread can't lock twice.
void RecordCache::Empty() {
  ++version;
  allCache.reset();
  partCache.clear();
}

}  // namespace LuskoCommon
