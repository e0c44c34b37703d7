#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/data/guild/GuildDataRecord.h"
#include "game/model/guild/GuildShipMstModels.h"

namespace Varek::Model::GvgBattle {
class GvgBattleGuildModel;
}

namespace Varek::AssetBundle::Guildship {

// The pages of a ship's rig, one for each part. Each load ends, with none when the picture is missing. The last ones
// of the own ship, the enemy's and the mirrored one stay in memory until the cache is emptied.
struct GuildshipAssetLoader {
  using Textures = std::array<TexturePtr, 3>;  // roof, body, attached

  static constexpr const char* ASSET_BUNDLE_NAME_FORMAT_BY_SPINE = "guild_ship_parts/{0:D4}";
  static constexpr const char* RESOURCE_NAME_FORMAT_BY_SPINE = "GuildShipParts{0:D4}";
  static constexpr const char* RESOURCE_NAME_FORMAT_BY_SPINE_REVERSE = "GuildShipParts{0:D4}Re";
  static constexpr int DEFAULT_ROOF_ID = 1, DEFAULT_BODY_ID = 2, DEFAULT_ATTACHED_ID = 3;

  // Id 0 is the default part.
  static RoutineOf<TexturePtr> LoadGuildshipPartsTexture(GuildShipPartsType type, int id, bool isEnemy = false,
                                                         bool isReverse = false);
  static RoutineOf<Textures> LoadGuildshipAllTextures(GuildShipDataRecord record, bool isEnemy = false);
  static RoutineOf<Textures> LoadGuildshipAllTextures(const Model::GvgBattle::GvgBattleGuildModel* model, bool isEnemy);

  static void SetTexture(GuildShipPartsType type, TexturePtr texture, bool isEnemy, bool isReverse);
  static void UnloadTexture2DCache();
};

}  // namespace Varek::AssetBundle::Guildship

namespace Varek {
using AssetBundle::Guildship::GuildshipAssetLoader;
}
