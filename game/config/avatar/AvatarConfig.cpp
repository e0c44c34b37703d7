#include "game/config/avatar/AvatarConfig.h"

#include <mutex>

namespace Varek::Config::Avatar {

namespace {

struct Cache {
  std::mutex mutex;
  std::map<std::pair<std::string, float>, RigPtr> skeletonDataDic;
};
Cache& TheCache() {
  static auto& cache = *new Cache;
  return cache;
}

}  // namespace

void AvatarConfig::SetSkeletonData(const std::string& skeletonName, float scale, RigPtr skeletonData) {
  const std::lock_guard lock(TheCache().mutex);
  if (skeletonData) TheCache().skeletonDataDic.try_emplace({skeletonName, scale}, std::move(skeletonData));
}

RigPtr AvatarConfig::GetSkeletonData(const std::string& skeletonName, float scale) {
  const std::lock_guard lock(TheCache().mutex);
  const auto found = TheCache().skeletonDataDic.find({skeletonName, scale});
  return found == TheCache().skeletonDataDic.end() ? nullptr : found->second;
}

}  // namespace Varek::Config::Avatar
