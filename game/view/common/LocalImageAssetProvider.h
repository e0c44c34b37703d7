#pragma once
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// The small pictures that come with the program, by the numbers that cards and players carry.
struct LocalImageAssetProvider {
  static SpritePtr GetAttributeImage(int cardAttribute);
  static SpritePtr GetRarityImage(int cardRarity);
  static SpritePtr GetSkillImage(int skillCategory);
  static SpritePtr GetProtectorSkillImage();
  static SpritePtr GetCardDetailTypeImage(int cardDetailType);
  static SpritePtr GetCardDetailTypeSmallImage(int cardDetailType) { return GetCardDetailTypeImage(cardDetailType); }
  static SpritePtr GetRoyalUserImage(int royalUserType);  // none for -1
  static SpritePtr GetGoldRoyalUserImage();

  static SpritePtr GetGoldImage();
  static SpritePtr GetCrystalImage();
  static SpritePtr GetCrystalLargeImage();
  static SpritePtr GetGachaRateUpImage();
  static SpritePtr GetAddEquipmentSetFrameIconImage();
  // Nothing to be seen; the same one each time, so that it can be recognised.
  static SpritePtr GetEmptyImage();
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::LocalImageAssetProvider;
}
