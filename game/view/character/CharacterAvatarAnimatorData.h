#pragma once
#include "game/data_asset/CharacterMotions.h"
#include "game/model/character/CharacterModel.h"

namespace Varek::View::Character {

OverrideControllerType GetOverrideControllerTypeByMotionType(Data::Mst::MotionType motion);

// How one body moves with each weapon.
struct OverrideControllers {
  WeaponType defaultMotionWeaponType = WeaponType::KAT;
  std::vector<std::string> animators;  // the rig's sets, from WHI on

  // The weapon itself, or the default one when this body can't hold it.
  WeaponType HeldAs(WeaponType weaponType) const;
  std::string SetOf(WeaponType weaponType) const;

  RECORD(OverrideControllers, defaultMotionWeaponType, animators)
};

struct CharacterAvatarAnimatorData {
  std::vector<OverrideControllers> overrideControllers;  // by body; the last one serves all further bodies
  std::vector<DataAsset::WinningMotionDataByOverrideController> winningMotionDataList;  // by character, from 1

  const OverrideControllers& Of(OverrideControllerType type) const;
  // Empty: the rig's own, which all characters share as long as nobody is listed.
  std::string GetWinningMotion(const CharacterModel& model, OverrideControllerType type, bool isEndClip) const;

  RECORD(CharacterAvatarAnimatorData, overrideControllers, winningMotionDataList)
};

}  // namespace Varek::View::Character
