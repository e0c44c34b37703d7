/*
 * Loads the guild introduction in the player's language, which is told by the bundle name alone;
 * the sprite's name stays the same.
 */
#pragma once
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::Guild {

struct GuildAssetLoader {
  // Tells a player without a guild what one is good for.
  static RoutineOf<SpritePtr> LoadGuildInfomationSprite() {
    return LoadSprite("quarn_guildinfomationimage_" + LocalizationManager::GetLanguageFolderName(),
                      "GuildInfomationImage");
  }
  // Both names are used as given, so a caller has to put in the language itself.
  static RoutineOf<SpritePtr> LoadSprite(std::string assetBundleName, std::string resourceName) {
    return VarekAssetLoader::LoadSpriteFromAssetBundle(std::move(assetBundleName), std::move(resourceName));
  }
};

}  // namespace Varek::AssetBundle::Guild

namespace Varek {
using AssetBundle::Guild::GuildAssetLoader;
}
