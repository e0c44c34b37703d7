/*
 * Loads ship icons whose bundle and sprite names are both made from one master id. The public
 * functions only choose the pair of formats, and Load does the rest.
 */
#include "game/asset_bundle/guildship/GuildshipIconAssetLoader.h"

#include "engine/data/Format.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Guildship {

// Part 12 gives "GuildShipPartsIcon0012" in "guild_ship_parts_icon/0012". Both formats are plain
// char pointers, so their order matters and the compiler cannot check it.
static RoutineOf<SpritePtr> Load(const char* bundleFormat, const char* resourceFormat, int mstId) {
  return VarekAssetLoader::LoadSpriteFromAssetBundle(Format(bundleFormat, mstId), Format(resourceFormat, mstId));
}

RoutineOf<SpritePtr> GuildshipIconAssetLoader::LoadGuildShipPartsIconSprite(int mstId) {
  return Load(GuildShipPartsAssetBundleNameFormat, GuildShipPartsIconResourceNameFormat, mstId);
}
RoutineOf<SpritePtr> GuildshipIconAssetLoader::LoadGuildShipSeriesIconSprite(int mstId) {
  return Load(GuildShipSeriesAssetBundleNameFormat, GuildShipSeriesIconResourceNameFormat, mstId);
}
RoutineOf<SpritePtr> GuildshipIconAssetLoader::LoadGuildShipPickUpIconSprite(int mstId) {
  return Load(GuildShipPickUpAssetBundleNameFormat, GuildShipPickUpIconResourceNameFormat, mstId);
}

}  // namespace Varek::AssetBundle::Guildship
