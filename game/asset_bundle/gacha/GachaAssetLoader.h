#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::Data::Gacha {
struct CostumeParamRecord;
}

namespace Varek::AssetBundle::Gacha {

// What the two who present a draw wear, and the pictures that stand in place of an anniversary's rates. Every load
// ends, with none for what is missing.
struct GachaAssetLoader {
  using CostumeParamRecord = Data::Gacha::CostumeParamRecord;

  static RoutineOf<TexturePtr> LoadGachaCharacterSpineAtlasTexture(std::string resourceName,
                                                                   std::string assetBundleName);
  static RoutineOf<TexturePtr> LoadDuzaviSpineAtlasTexture(const CostumeParamRecord& costume);
  static RoutineOf<TexturePtr> LoadRezeSpineAtlasTexture(const CostumeParamRecord& costume);
  static RoutineOf<TexturePtr> LoadRezeHeadSpineAtlasTexture(const CostumeParamRecord& costume);

  static RoutineOf<SpritePtr> LoadGachaRateSprite(std::string resourceName, std::string assetBundleName);
};

// The picture of the question for a review, in the player's language.
struct GachaPromotionAssetLoader {
  static RoutineOf<SpritePtr> LoadGachaPromotionData();
  static RoutineOf<SpritePtr> LoadSprite(std::string assetBundleName);
};

}  // namespace Varek::AssetBundle::Gacha

namespace Varek {
using AssetBundle::Gacha::GachaAssetLoader;
using AssetBundle::Gacha::GachaPromotionAssetLoader;
}  // namespace Varek
