#pragma once
#include "engine/figures/Rig.h"
#include "game/Varek.h"

namespace Engine {
struct DataAsset;
}

namespace Varek::Config::Avatar {

// The rigs that have been read, by name and scale, for the life of the process. A rig holds no pictures and never
// changes, so all its figures share the one that is kept here. Safe on any thread.
struct AvatarConfig {
  static constexpr float DefaultScale = 0.01f;

  // The first one of a name and scale stays.
  static void SetSkeletonData(const std::string& skeletonName, float scale, RigPtr skeletonData);
  static RigPtr GetSkeletonData(const std::string& skeletonName, float scale = DefaultScale);
  // The rig in a bundle's data, which is read only the first time. None when it is broken.
  static RigPtr ReadSkeletonData(const DataAsset& asset, float scale = DefaultScale);
};

}  // namespace Varek::Config::Avatar

namespace Varek {
using Config::Avatar::AvatarConfig;
}
