/*
 * Loads a page of the explanation by its number and the player's language.
 */
#include "game/asset_bundle/guild_box_gacha/GuildBoxGachaAssetLoader.h"

#include "game/global/language/LocalizationManager.h"

namespace Varek::AssetBundle::GuildBoxGacha {

RoutineOf<SpritePtr> GuildBoxGachaAssetLoader::LoadGuildBoxHowToPlaySprite(int num) {
  // The zeros are fixed text, not padding: 2 gives "002", but 10 would give "0010".
  return VarekAssetLoader::LoadSpriteFromAssetBundle(
      fmt::format("quarn_guildboxgachaplay00{}image_{}", num, LocalizationManager::GetLanguageFolderName()),
      fmt::format("GuildBoxGachaPlay00{}Image", num));
}

}  // namespace Varek::AssetBundle::GuildBoxGacha
