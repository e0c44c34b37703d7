#pragma once
#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/model/card/CardMstModel.h"

namespace Varek::AssetBundle::Card {

// The pictures of cards. Each load ends, with none when the picture or the master is missing.
//
//   if (const auto icon = co_await CardAssetLoader::LoadCardSSprite(card->Master())) image->SetSprite(icon);
struct CardAssetLoader {
  static constexpr const char* CardLImagePrefix = "CardL";
  static constexpr const char* CardSImagePrefix = "CardS";
  static constexpr const char* CardWeaponImagePrefix = "CardWeapon";
  static constexpr const char* CardCrystalImagePrefix = "CardCrystal";
  static constexpr const char* CardLRoot = "cardl";
  static constexpr const char* CardCrystalLRoot = "cardcrystal";
  static constexpr const char* Delimiter = "/";

  static RoutineOf<SpritePtr> LoadCardLSprite(const CardMstModel& cardMstModel, bool deletion = false);
  static RoutineOf<SpritePtr> LoadCardSSprite(const CardMstModel& cardMstModel);
  static RoutineOf<SpritePtr> LoadCardSSprite(const std::string& cardMstResourceName,
                                              const std::string& cardMstAssetBundleName);
  // What a job's figure holds in its hand.
  static RoutineOf<SpritePtr> LoadCardWeaponSprite(const std::string& cardMstResourceName,
                                                   const std::string& cardMstAssetBundleName);
  // The crystal of a nightmare. Unlike the others, it takes the bundle first.
  static RoutineOf<SpritePtr> LoadCardCrystalSprite(const std::string& assetBundleName,
                                                    const std::string& resourceName);

  // Until then every picture stays in memory, so that a list which is scrolled back needn't decode it again.
  static void UnloadTextureCache();
};

}  // namespace Varek::AssetBundle::Card

namespace Varek {
using AssetBundle::Card::CardAssetLoader;
}
