/*
 * Decides whether a job may appear in battle as the row's character: range names the property of
 * the job that counts, and rangeValue is what it must equal.
 */
#include "game/model/battle_character_multiple/BattleCharacterMultipleMstModel.h"

#include "game/model/character/CharacterModel.h"

namespace Varek::Model::BattleCharacterMultiple {

bool BattleCharacterMultipleMstModel::CanMultiple(const Ptr<CharacterModel>& baseCharacterModel) const {
  if (!*this || !baseCharacterModel) return false;
  const CharacterModel& job = *baseCharacterModel;
  const int value = (*this)->rangeValue;
  // The cast accepts any number, so a range unknown to the enum matches no case and ends in false.
  switch (static_cast<RangeEnum>((*this)->range)) {
    case RangeEnum::All: return true;
    case RangeEnum::AdvanceGuardRearGuard: return job.RolePosition() == value;
    case RangeEnum::SameCharacter: return job.CharacterUniqueId() == value;
    case RangeEnum::SameJobType: return job.FavoriteWeapon() == value;
    case RangeEnum::SpecificJob: return job.CharacterMstId() == value;
    case RangeEnum::None: break;
  }
  return false;
}

}  // namespace Varek::Model::BattleCharacterMultiple
