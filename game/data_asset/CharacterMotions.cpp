/*
 * Finds the name of an alternative animator in two steps, first by body and then by weapon within
 * that body's entry. A failed step logs the names it looked for and gives an empty string.
 */
#include "game/data_asset/CharacterMotions.h"

#include <algorithm>
#include <ranges>

#include "engine/core/Log.h"

namespace Varek::DataAsset {

// Later entries replace earlier ones of the same key.
template <class T, class Key>
static const T* FindLast(const std::vector<T>& list, Key T::* key, Key value) {
  // Searching from the back makes the later of two equal keys win. The pointer returned is into
  // the list itself.
  const auto found = std::ranges::find(list | std::views::reverse, value, key);
  return found == list.rend() ? nullptr : &*found;
}

static std::string Missing(const std::string& what) {
  Log::Error("Data内{}", what);
  return {};
}

std::string CharacterWeaponAnotherMotionData::GetAnimatorOverrideController(
    View::Character::OverrideControllerType overrideControllerType, View::Character::WeaponType weaponType,
    int index) const {
  const auto body = NameOf(overrideControllerType), weapon = NameOf(weaponType);
  const auto* motions =
      FindLast(anotherMotionTypes, &AnotherMotionTypes::overrideControllerType, overrideControllerType);
  if (!motions) return Missing(fmt::format("に「{}」が存在しません！", body));
  const auto* holds =
      FindLast(motions->anotherOverrideControllers, &AnotherOverrideControllers::weaponType, weaponType);
  if (!holds) return Missing(fmt::format("の「{}」に「{}」が存在しません！", body, weapon));
  // With 3 animators, index 3 reads animators[2] and 4 is logged as too high.
  if (index > static_cast<int>(holds->animators.size()))
    return Missing(fmt::format("の「{}」の「{}」のanimatorsのLengthがOverしています！", body, weapon));
  // An index below 1 gives an empty name without a log line.
  return index < 1 ? "" : holds->animators[index - 1];
}

}  // namespace Varek::DataAsset
