/*
 * Loads reward pictures out of one common bundle, with the names of bundle and pictures taken from
 * the IObjectTypeConfig in the container.
 */
#include "game/asset_bundle/object/ObjectAssetLoader.h"

#include "common/config/AssetConfigs.h"
#include "framework/common/DefaultContainer.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Object {

// Resolved anew at each use, so the config must be bound before the first load, which
// AppConfig::Initialize does.
static Ptr<IObjectTypeConfig> ObjectTypeConfig() { return DefaultContainer::Resolve<IObjectTypeConfig>(); }

RoutineOf<SpritePtr> ObjectAssetLoader::LoadObjectSprite(const std::string& resourceName) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(ObjectTypeConfig()->OtherAssetBundleName(), resourceName);
}

RoutineOf<SpritePtr> ObjectAssetLoader::LoadLSprite(Type type) {
  if (type == Type::Gold) co_return co_await LoadObjectSprite(ObjectTypeConfig()->ResourceGoldName());
  if (type == Type::Crystal) co_return co_await LoadObjectSprite(ObjectTypeConfig()->ResourceCrystalName());
  co_return nullptr;
}

}  // namespace Varek::AssetBundle::Object
