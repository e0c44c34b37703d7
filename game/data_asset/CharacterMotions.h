#pragma once
#include "engine/core/scene/AuthoredRecord.h"
#include "game/data/character/AvatarTypes.h"

// What characters move like. Animations go by their names.
namespace Varek::DataAsset {

struct AnotherOverrideControllers {
  View::Character::WeaponType weaponType{};
  std::vector<std::string> animators;

  RECORD(AnotherOverrideControllers, weaponType, animators)
};

struct AnotherMotionTypes {
  View::Character::OverrideControllerType overrideControllerType{};
  std::vector<AnotherOverrideControllers> anotherOverrideControllers;

  RECORD(AnotherMotionTypes, overrideControllerType, anotherOverrideControllers)
};

// Other ways to hold a weapon than the usual one.
struct CharacterWeaponAnotherMotionData {
  std::vector<AnotherMotionTypes> anotherMotionTypes;

  // Counted from 1. Empty, with a line in the log, when there is none.
  std::string GetAnimatorOverrideController(View::Character::OverrideControllerType overrideControllerType,
                                            View::Character::WeaponType weaponType, int index) const;

  RECORD(CharacterWeaponAnotherMotionData, anotherMotionTypes)
};

struct WinningMotionAnimationData {
  std::string winningMotionClip, winningMotionEndClip;

  RECORD(WinningMotionAnimationData, winningMotionClip, winningMotionEndClip)
};

struct WinningMotionDataByOverrideController {
  std::vector<WinningMotionAnimationData> winningMotionAnimationDataList;

  RECORD(WinningMotionDataByOverrideController, winningMotionAnimationDataList)
};

}  // namespace Varek::DataAsset
