#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::Guildship {

// The icons of a ship's parts and of their series, by master id. Each load ends, with none when the picture is missing.
struct GuildshipIconAssetLoader {
  static constexpr const char* GuildShipPartsAssetBundleNameFormat = "guild_ship_parts_icon/{0:D4}";
  static constexpr const char* GuildShipPartsIconResourceNameFormat = "GuildShipPartsIcon{0:D4}";
  static constexpr const char* GuildShipSeriesAssetBundleNameFormat = "guild_ship_series_icon/{0:D4}";
  static constexpr const char* GuildShipSeriesIconResourceNameFormat = "GuildShipSeriesIcon{0:D4}";
  static constexpr const char* GuildShipPickUpAssetBundleNameFormat = "guild_ship_series_pickup/{0:D4}";
  static constexpr const char* GuildShipPickUpIconResourceNameFormat = "GuildShipSeriesPickup{0:D4}";

  static RoutineOf<SpritePtr> LoadGuildShipPartsIconSprite(int mstId);
  static RoutineOf<SpritePtr> LoadGuildShipSeriesIconSprite(int mstId);
  static RoutineOf<SpritePtr> LoadGuildShipPickUpIconSprite(int mstId);  // the banner of a featured series
};

}  // namespace Varek::AssetBundle::Guildship

namespace Varek {
using AssetBundle::Guildship::GuildshipIconAssetLoader;
}  // namespace Varek
