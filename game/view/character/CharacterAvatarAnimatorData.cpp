/*
 * Chooses the animations of a character by body and by weapon, and its clip for a win. A motion
 * type is first turned into a body type, which selects a set of controllers; within that set the
 * weapon selects the animator. Gaps in the authored data mostly lead to a substitute, but a
 * missing winning clip gives an empty string.
 */
#include "game/view/character/CharacterAvatarAnimatorData.h"

#include "engine/core/Log.h"

namespace Varek::View::Character {

OverrideControllerType GetOverrideControllerTypeByMotionType(Data::Mst::MotionType motion) {
  using Data::Mst::MotionType;
  using enum OverrideControllerType;
  constexpr std::pair<MotionType, OverrideControllerType> bodies[] = {{MotionType::Male, Male},
                                                                      {MotionType::Nutcracker, Nutcracker},
                                                                      {MotionType::ThreeLittlePigs, ThreeLittlePigs},
                                                                      {MotionType::CharacterType6, Mirrow},
                                                                      {MotionType::CharacterType9, Tobrin},
                                                                      {MotionType::CharacterType10, Special001},
                                                                      {MotionType::CharacterType11, Deathrobo},
                                                                      {MotionType::CharacterType12, FemaleSpecial1}};
  for (const auto& [type, body] : bodies)
    if (type == motion) return body;
  // Every motion type without an entry above ends up here, so a new body has to be added to the
  // table.
  return Female;
}

WeaponType OverrideControllers::HeldAs(WeaponType weaponType) const {
  // Weapons count from 1, so weapon 3 reads entry 2. A value of 0 wraps round to a huge index,
  // fails the range check and gets the default weapon.
  const size_t index = static_cast<size_t>(weaponType) - 1;
  return index < animators.size() && !animators[index].empty() ? weaponType : defaultMotionWeaponType;
}

std::string OverrideControllers::SetOf(WeaponType weaponType) const {
  // HeldAs doesn't check the default weapon, so that one needs an entry of its own, or at throws.
  return animators.at(static_cast<size_t>(HeldAs(weaponType)) - 1);
}

const OverrideControllers& CharacterAvatarAnimatorData::Of(OverrideControllerType type) const {
  // A body beyond the list shares the last set: with 4 sets, type 7 uses index 3. At least one set
  // has to exist.
  return overrideControllers.at(std::min(static_cast<size_t>(type), overrideControllers.size() - 1));
}

std::string CharacterAvatarAnimatorData::GetWinningMotion(const CharacterModel& model, OverrideControllerType type,
                                                          bool isEndClip) const {
  // No list at all counts as nothing to play and isn't logged, unlike an id outside a list that
  // exists.
  if (winningMotionDataList.empty()) return {};
  const int id = model.CharacterUniqueId();
  if (id < 1 || id > std::ssize(winningMotionDataList)) {
    Log::Error("CharacterUniqueIdが大きすぎます！\nCharacterUniqueId:{}", id);
    return {};
  }
  const auto& byBody = winningMotionDataList[static_cast<size_t>(id - 1)].winningMotionAnimationDataList;
  std::string clip;
  // Ids count from 1 but bodies from 0. A body beyond the character's list leaves the clip empty
  // and is logged just like a blank entry.
  if (const auto body = static_cast<size_t>(type); body < byBody.size())
    clip = isEndClip ? byBody[body].winningMotionEndClip : byBody[body].winningMotionClip;
  if (clip.empty())
    Log::Error("設定されているWinningMotionがありません！\nCharacterUniqueId:{}\nOverrideControllerType:{}", id,
               NameOf(type));
  return clip;
}

}  // namespace Varek::View::Character
