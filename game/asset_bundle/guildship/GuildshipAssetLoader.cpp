/*
 * Loads ship textures part by part and keeps the latest in a cache shared by the whole program. A
 * whole ship is one coroutine per part, each writing into a common array that is returned when all
 * have ended. Each finished part also goes through SetTexture into the own, enemy or reverse set.
 * The loads never read the cache.
 */
#include "game/asset_bundle/guildship/GuildshipAssetLoader.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/util/guildship/GuildshipSpineUtil.h"

namespace Varek::AssetBundle::Guildship {

namespace {

using Textures = GuildshipAssetLoader::Textures;

struct Cache {
  Textures own, enemy, reverse;
};
// Made on first use and never deleted, so its textures are not released by static destruction at
// exit.
Cache& Cached() {
  static auto& cache = *new Cache();
  return cache;
}

// Types count from 1 and pages from 0; at() throws for a type outside 1 to 3.
TexturePtr& PageOf(Textures& textures, GuildShipPartsType type) { return textures.at(static_cast<size_t>(type) - 1); }

// Shares ownership of the array, so it lives as long as a load may still write to it.
Routine LoadInto(std::shared_ptr<Textures> textures, GuildShipPartsType type, int id, bool isEnemy) {
  PageOf(*textures, type) = co_await GuildshipAssetLoader::LoadGuildshipPartsTexture(type, id, isEnemy);
}

}  // namespace

RoutineOf<TexturePtr> GuildshipAssetLoader::LoadGuildshipPartsTexture(GuildShipPartsType type, int id, bool isEnemy,
                                                                      bool isReverse) {
  if (!id) id = ByPartsType(type, DEFAULT_ROOF_ID, DEFAULT_BODY_ID, DEFAULT_ATTACHED_ID);
  const std::string bundle = Format(ASSET_BUNDLE_NAME_FORMAT_BY_SPINE, id);
  const std::string name =
      Format(isReverse ? RESOURCE_NAME_FORMAT_BY_SPINE_REVERSE : RESOURCE_NAME_FORMAT_BY_SPINE, id);
  Log::Debug("AssetBundleName:{}", bundle);
  Log::Debug("ResourceName:{}", name);
  const TexturePtr texture = co_await VarekAssetLoader::LoadTexture2DFromAssetBundle(bundle, name);
  if (!texture) Log::Error("Textureが存在しません。\nResourceName:{}", name);
  // A missing texture is stored too, so the slot does not keep the part before it.
  SetTexture(type, texture, isEnemy, isReverse);
  co_return texture;
}

RoutineOf<Textures> GuildshipAssetLoader::LoadGuildshipAllTextures(GuildShipDataRecord record, bool isEnemy) {
  const auto textures = std::make_shared<Textures>();
  std::vector<TaskHandle> loads;
  for (const auto type : kindsOfShipParts)
    loads.push_back(KorvoCoroutine::Process(LoadInto(textures, type, ShipPartsMstIdOf(record, type), isEnemy)));
  // Waiting starts only after all parts are handed over, so none is held up by the one before.
  for (const TaskHandle& load : loads) co_await load;
  co_return *textures;
}

RoutineOf<Textures> GuildshipAssetLoader::LoadGuildshipAllTextures(const Model::GvgBattle::GvgBattleGuildModel* model,
                                                                   bool isEnemy) {
  return LoadGuildshipAllTextures(GuildshipSpineUtil::ShipOf(model), isEnemy);
}

void GuildshipAssetLoader::SetTexture(GuildShipPartsType type, TexturePtr texture, bool isEnemy, bool isReverse) {
  // Without the first test PageOf would throw on an unknown type; a mirrored enemy has no set.
  if (!std::ranges::count(kindsOfShipParts, type) || (isEnemy && isReverse)) return;
  PageOf(isReverse ? Cached().reverse : isEnemy ? Cached().enemy : Cached().own, type) = std::move(texture);
}

void GuildshipAssetLoader::UnloadTexture2DCache() { Cached() = {}; }

}  // namespace Varek::AssetBundle::Guildship
