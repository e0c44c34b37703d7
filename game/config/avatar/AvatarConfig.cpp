/*
 * Shares rigs between figures through one map for the whole process, guarded by one mutex.
 * ReadSkeletonData() is the usual way in: it asks the map, parses the asset on a miss and stores
 * the result. The lock is held only within GetSkeletonData() and SetSkeletonData(), never while
 * parsing, so a slow rig doesn't hold up threads that want another one.
 */
#include "game/config/avatar/AvatarConfig.h"

#include <mutex>

#include "engine/assets/Assets.h"

namespace Varek::Config::Avatar {

namespace {

// The large art of all jobs goes by names that don't tell them apart.
constexpr std::string_view largeArtPrefix = "CharacterSpineL";

// The scale is part of the key and is compared exactly, so two floats that differ in the last
// digit count as different entries.
struct Cache {
  std::mutex mutex;
  std::map<std::pair<std::string, float>, RigPtr> skeletonDataDic;
};
// Never deleted, so threads that still run while the process exits don't meet a destroyed mutex or
// map.
Cache& TheCache() {
  static auto& cache = *new Cache;
  return cache;
}

}  // namespace

// A null rig is dropped, so a failed read isn't remembered and can be tried again. try_emplace
// leaves an existing entry as it is, and figures that already use that rig keep sharing it with
// later ones.
void AvatarConfig::SetSkeletonData(const std::string& skeletonName, float scale, RigPtr skeletonData) {
  const std::lock_guard lock(TheCache().mutex);
  if (skeletonData) TheCache().skeletonDataDic.try_emplace({skeletonName, scale}, std::move(skeletonData));
}

RigPtr AvatarConfig::GetSkeletonData(const std::string& skeletonName, float scale) {
  const std::lock_guard lock(TheCache().mutex);
  const auto found = TheCache().skeletonDataDic.find({skeletonName, scale});
  return found == TheCache().skeletonDataDic.end() ? nullptr : found->second;
}

// Large art skips the lookup, because a shared name could bring back another job's rig; it is
// parsed on each call. For other names, two threads that miss at the same time both parse: the
// first rig stored stays in the map, and the slower caller still gets the one it parsed itself.
RigPtr AvatarConfig::ReadSkeletonData(const DataAsset& asset, float scale) {
  if (!asset.name.starts_with(largeArtPrefix))
    if (RigPtr known = GetSkeletonData(asset.name, scale)) return known;
  RigPtr rig = Rig::From(asset.json, asset.name);
  SetSkeletonData(asset.name, scale, rig);
  return rig;
}

}  // namespace Varek::Config::Avatar
