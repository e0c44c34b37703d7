/*
 * Loads what shows a character: icons, pictures, the Spine atlas and prefab, and the assets of
 * spirits. Plain pictures go through Load, which is given the names or reads them from the master.
 * The Spine bundles have their own Unload calls, which must build the same bundle name as the load
 * did. Atlas textures are also held in a set that UnloadTexture2DCache empties separately.
 */
#include "game/asset_bundle/character/CharacterAssetLoader.h"

#include <unordered_set>

#include "common/asset_bundles/AssetBundleManager.h"
#include "common/asset_bundles/AssetLoader.h"
#include "common/core/ObjectExtension.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/data/Text.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Character {

namespace {

constexpr int LittlePigCount = 3;

auto& Texture2DCacheList() {
  static auto& textures = *new std::unordered_set<TexturePtr>();
  return textures;
}

// Such bundles bear the number of the resource name, without its leading zeros.
std::string NumberedBundle(const char* prefix, const std::string& resourceName) {
  // "0012" gives the prefix and "12"; a name that isn't a number gives "0" instead of failing.
  return prefix + std::to_string(ParseInt(resourceName).value_or(0));
}

RoutineOf<SpritePtr> Load(std::string bundle, const char* prefix, std::string resourceName) {
  if (resourceName.empty()) co_return nullptr;
  co_return co_await VarekAssetLoader::LoadSpriteFromAssetBundle(bundle, prefix + resourceName);
}

// Both names are copied into the call, so the master needn't outlive the load.
RoutineOf<SpritePtr> Load(const char* prefix, const CharacterMstModel& master) {
  return Load(master.OrBlank().assetBundleName, prefix, master.OrBlank().resourceName);
}

// A null job becomes an empty master, which OrBlank then covers, so the picture loads need no
// check of their own.
CharacterMstModel MasterOf(const CharacterAssetLoader::Job& job) { return job ? job->Master() : CharacterMstModel(); }

// In a bundle a material is data that names its shader.
MaterialPtr MaterialOf(const Ptr<DataAsset>& data) {
  return data ? Material::Of(data->json["shader"].Text()) : nullptr;
}

}  // namespace

RoutineOf<SpritePtr> CharacterAssetLoader::LoadCharacterIconSprite(const Job& characterModel) {
  return Load(CharacterIconPrefix, MasterOf(characterModel));
}

RoutineOf<SpritePtr> CharacterAssetLoader::LoadCharacterIconSprite(const std::string& resourceName,
                                                                   const std::string& assetBundleName) {
  return Load(assetBundleName, CharacterIconPrefix, resourceName);
}

RoutineOf<SpritePtr> CharacterAssetLoader::LoadCharacterSSprite(const Job& characterModel) {
  return Load(CharacterSPrefix, MasterOf(characterModel));
}

RoutineOf<SpritePtr> CharacterAssetLoader::LoadCharacterLSprite(const Job& characterModel) {
  return Load(CharacterLPrefix, MasterOf(characterModel));
}

RoutineOf<SpritePtr> CharacterAssetLoader::LoadCharacterChatSprite(const Job& characterModel) {
  return Load(CharacterChatPrefix, MasterOf(characterModel));
}

RoutineOf<SpritePtr> CharacterAssetLoader::LoadCharacterBalloonIconSprite(const CharacterMstModel& characterMstModel) {
  return Load(CharacterBalloonIconPrefix, characterMstModel);
}

RoutineOf<SpritePtr> CharacterAssetLoader::LoadCharacterBalloonIconSprite(const std::string& resourceName,
                                                                          const std::string& assetBundleName) {
  return Load(assetBundleName, CharacterBalloonIconPrefix, resourceName);
}

// The resource name is enough, since the bundle is worked out from its number while the asset
// keeps the zeros: "0012" is looked up in the bundle for 12.
RoutineOf<SpritePtr> CharacterAssetLoader::LoadCharacterMiniIconSprite(const std::string& resourceName) {
  return Load(NumberedBundle(CharacterMiniIconAssetBundleNamePrefix, resourceName), CharacterMiniIconResourceNamePrefix,
              resourceName);
}

RoutineOf<TexturePtr> CharacterAssetLoader::LoadCharacterSpineAtlasTexuture(Job characterModel, bool deletion) {
  // Ends the load for a null job as well as for one without a master, so characterModel can be
  // used below.
  if (!MasterOf(characterModel)) co_return nullptr;
  std::string name = CharacterAtlasPrefix + characterModel->ResourceName();
  // Such a job has several sheets, told apart by a suffix; the draw is made on each load, so the
  // same job can come back with a different one.
  if (characterModel->Motion() == Data::Mst::MotionType::ThreeLittlePigs)
    name += "_" + std::to_string(Random::Range(1, LittlePigCount + 1));
  const auto sheet = co_await AssetLoader::Whole(VarekAssetLoader::LoadSpriteFromAssetBundle(
      NumberedBundle(CharacterSpineAssetBundleNamePrefix, characterModel->ResourceName()), name, {}, deletion));
  if (!sheet) co_return nullptr;
  // The set keeps the texture after the sheet is let go, until UnloadTexture2DCache.
  Texture2DCacheList().insert(sheet->texture);
  co_return sheet->texture;
}

void CharacterAssetLoader::UnloadCharacterSpineAtlasTexuture(const Job& characterModel) {
  // The suffix of a ThreeLittlePigs sheet plays no part here, as it is in the asset name and not
  // in the bundle's.
  AssetBundleManager::UnloadAssetBundle(
      NumberedBundle(CharacterSpineAssetBundleNamePrefix, characterModel->ResourceName()), true);
}

void CharacterAssetLoader::UnloadTexture2DCache() { Texture2DCacheList().clear(); }

RoutineOf<Ptr<Prefab>> CharacterAssetLoader::LoadCharacterSpineLPrefab(Job characterModel, bool deletion) {
  Log::Debug("{}{}", WithColor("LoadCharacterSpineLPrefab", "yellow"), deletion);
  if (!MasterOf(characterModel)) co_return nullptr;
  const std::string name = characterModel->ResourceName();
  // Here the resource name goes into the bundle with its zeros, unlike in the atlas bundle: "0012"
  // stays "0012".
  co_return co_await VarekAssetLoader::LoadPrefabFromAssetBundle(CharacterSpineLAssetBundleNamePrefix + name,
                                                                 CharacterSpineLResourceNamePrefix + name, deletion);
}

void CharacterAssetLoader::UnloadCharacterSpineLPrefab(const Job& characterModel) {
  AssetBundleManager::UnloadAssetBundle(CharacterSpineLAssetBundleNamePrefix + characterModel->ResourceName(), true);
}

RoutineOf<CharacterAssetLoader::SpiritAssets> CharacterAssetLoader::LoadSpiritAssets(int characterMstId) {
  // The id has no leading zeros, which is the form NumberedBundle gives: id 12 and resource name
  // "0012" lead to the same bundle.
  const std::string id = std::to_string(characterMstId), bundle = CharacterSpineAssetBundleNamePrefix + id;
  SpiritAssets spirit;
  spirit.sprite = co_await VarekAssetLoader::LoadSpriteFromAssetBundle(bundle, SpiritImageResourceName);
  spirit.material = MaterialOf(co_await VarekAssetLoader::LoadFromAssetBundle<DataAsset>(bundle, SpiritMTResourceName));
  // A missing asset is only logged and the half-filled result still goes back, so callers must
  // check both sprite and material.
  if (!spirit.sprite || !spirit.material)
    Log::Warning("{}", WithColor("Failed: Spirit Asset Load Error. characterMstId=" + id, "yellow"));
  co_return spirit;
}

}  // namespace Varek::AssetBundle::Character
