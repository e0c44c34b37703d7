/*
 * Turns numbers and fixed names into sprites through SpriteSource. Attributes, rarities, skills
 * and royal users index an array directly, by way of At, which checks the range. Card detail types
 * have gaps in their numbers, so they are searched for in a list of pairs. The two ways differ on
 * an unknown number: At logs and returns null, while the search logs and returns a substitute
 * picture.
 */
#include "game/view/common/LocalImageAssetProvider.h"

#include <span>

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Varek::View::Common {

namespace {

// The position in each of these arrays is the number that is asked for, so an entry put in or
// taken out in the middle shifts all those behind it.
constexpr const char* attributeImage[] = {"attribute-none", "attribute-fire", "attribute-water", "attribute-wind"};
constexpr const char* rarityImage[] = {"",         "rarity-c",  "rarity-b", "rarity-a",
                                       "rarity-s", "rarity-ss", "rarity-l", "rarity-ll"};
// The empty names hold places, so that 1 stays "skill-front" and 3 stays "skill-auto".
constexpr const char* skillImage[] = {"", "skill-front", "", "skill-auto", "skill-quest", "skill-limit-break"};
constexpr const char* royalUserImages[] = {"royal-0", "royal-1", "royal-2", "royal-3"};

struct AssetElement {
  int id;
  const char* sprite;
};
// Several numbers may share a picture: 31, 32 and 33 all give "kind-material". The first entry is
// also the substitute for unknown numbers, so moving another one to the front changes that.
constexpr AssetElement cardDetailTypeImageList[] = {{1, "kind-instrument"},
                                                    {2, "kind-grimoire"},
                                                    {3, "kind-talisman"},
                                                    {4, "kind-stick"},
                                                    {5, "kind-sword"},
                                                    {6, "kind-hammer"},
                                                    {7, "kind-gun"},
                                                    {8, "kind-spear"},
                                                    {18, "kind-skill-material"},
                                                    {21, "kind-head"},
                                                    {22, "kind-breast"},
                                                    {23, "kind-foot"},
                                                    {24, "kind-arm"},
                                                    {31, "kind-material"},
                                                    {32, "kind-material"},
                                                    {33, "kind-material"},
                                                    {41, "kind-skill-material"},
                                                    {43, "kind-skill-material"},
                                                    {44, "kind-skill-material"},
                                                    {45, "kind-skill-material"},
                                                    {46, "kind-skill-material"},
                                                    {51, "kind-limit-break"},
                                                    {52, "kind-limit-break"},
                                                    {53, "kind-limit-break"},
                                                    {61, "kind-art"},
                                                    {71, "coin"}};

// Rarity 3 gives "rarity-a"; 8 is beyond the eight names, so it is logged and gives null. A
// negative index is caught by the same check, before the array is read.
SpritePtr At(std::span<const char* const> names, int index) {
  if (index >= 0 && index < static_cast<int>(names.size())) return SpriteSource::Find(names[index]);
  Log::Error("There is no picture for {} of {}", index, names.size());
  return nullptr;
}

}  // namespace

SpritePtr LocalImageAssetProvider::GetAttributeImage(int cardAttribute) { return At(attributeImage, cardAttribute); }
SpritePtr LocalImageAssetProvider::GetRarityImage(int cardRarity) { return At(rarityImage, cardRarity); }
SpritePtr LocalImageAssetProvider::GetSkillImage(int skillCategory) { return At(skillImage, skillCategory); }
// -1 is let through as a regular case, without the error that At would log for it.
SpritePtr LocalImageAssetProvider::GetRoyalUserImage(int royalUserType) {
  return royalUserType == -1 ? nullptr : At(royalUserImages, royalUserType);
}

// 32 is found and gives "kind-material"; 9 isn't in the list, so it is logged and gives
// "kind-instrument". Callers therefore can't tell an unknown number by a null result.
SpritePtr LocalImageAssetProvider::GetCardDetailTypeImage(int cardDetailType) {
  for (const auto& [id, sprite] : cardDetailTypeImageList)
    if (id == cardDetailType) return SpriteSource::Find(sprite);
  Log::Error("不正な値が入ってます");
  return SpriteSource::Find(cardDetailTypeImageList[0].sprite);
}

SpritePtr LocalImageAssetProvider::GetProtectorSkillImage() { return SpriteSource::Find("skill-protector"); }
SpritePtr LocalImageAssetProvider::GetGoldRoyalUserImage() { return GetRoyalUserImage(2); }
SpritePtr LocalImageAssetProvider::GetGoldImage() { return SpriteSource::Find("coin"); }
SpritePtr LocalImageAssetProvider::GetCrystalImage() { return SpriteSource::Find("gem"); }
SpritePtr LocalImageAssetProvider::GetCrystalLargeImage() { return SpriteSource::Find("gems"); }
SpritePtr LocalImageAssetProvider::GetGachaRateUpImage() { return SpriteSource::Find("rate-up"); }
SpritePtr LocalImageAssetProvider::GetAddEquipmentSetFrameIconImage() { return SpriteSource::Find("gear-slot"); }

SpritePtr LocalImageAssetProvider::GetEmptyImage() {
  // Looked up at the first call and kept from then on, so that callers can compare pointers. It is
  // allocated and never deleted, which keeps it valid even while other statics are destroyed at
  // exit.
  static const auto& empty = *new SpritePtr(SpriteSource::Find("nothing"));
  return empty;
}

}  // namespace Varek::View::Common
