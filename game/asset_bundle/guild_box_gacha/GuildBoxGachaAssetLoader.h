#pragma once
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::AssetBundle::GuildBoxGacha {

struct GuildBoxGachaAssetLoader {
  // A page of the explanation, in the player's language; from 1.
  static RoutineOf<SpritePtr> LoadGuildBoxHowToPlaySprite(int num);
};

}  // namespace Varek::AssetBundle::GuildBoxGacha

namespace Varek {
using AssetBundle::GuildBoxGacha::GuildBoxGachaAssetLoader;
}  // namespace Varek
