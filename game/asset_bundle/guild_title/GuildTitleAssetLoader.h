/*
 * Loads a title's plate either by names or by master record, the second way ending in the first.
 */
#pragma once
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/guild/GuildMstModels.h"

namespace Varek::AssetBundle::GuildTitle {

// The plates of guilds' titles. A picture that there isn't is none.
struct GuildTitleAssetLoader {
  static constexpr const char* GuildTitleImagePrefix = "GuildTitle";

  // The prefix goes before the resource name only; the bundle name is used as it is.
  static RoutineOf<SpritePtr> LoadGuildTitleSprite(const std::string& resourceName,
                                                   const std::string& assetBundleName) {
    return VarekAssetLoader::LoadSpriteFromAssetBundle(assetBundleName, GuildTitleImagePrefix + resourceName);
  }
  static RoutineOf<SpritePtr> LoadGuildTitleSprite(GuildTitleMstModel guildTitleMstModel) {
    // Checked before the names are read, so a guild without a title gets no sprite.
    if (!guildTitleMstModel) co_return nullptr;
    co_return co_await LoadGuildTitleSprite(guildTitleMstModel->resourceName, guildTitleMstModel->assetBundleName);
  }
};

}  // namespace Varek::AssetBundle::GuildTitle

namespace Varek {
using AssetBundle::GuildTitle::GuildTitleAssetLoader;
}
