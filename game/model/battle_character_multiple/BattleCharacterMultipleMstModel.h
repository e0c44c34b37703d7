#pragma once
#include "game/data/mst/CharacterMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Character {
class CharacterModel;
}

namespace Varek::Model::BattleCharacterMultiple {

// A character as whom a job of the deck may appear in battle.
class BattleCharacterMultipleMstModel : public Mst::MstModel<Data::Mst::BattleCharacterMultipleMstRecord> {
 public:
  // Which jobs may: all, or those whose position, character, favourite weapon or own id is the row's rangeValue.
  enum class RangeEnum { None, All, AdvanceGuardRearGuard, SameCharacter, SameJobType, SpecificJob };
  enum class TypeEnum { None, DefaultDressUp, SpecialPlayableCharacter };

  using MstModel::MstModel;
  // False without a row or a job.
  bool CanMultiple(const Ptr<Character::CharacterModel>& baseCharacterModel) const;
};

struct BattleCharacterMultipleMstModelRepository : Mst::MstRepository<BattleCharacterMultipleMstModel> {
  static auto GetBattleCharacterMultipleMstModelModelList() { return GetAll(); }
  static auto GetByBattleCharacterMultipleMstId(int battleCharacterMultipleMstId) {
    return GetBy(&Record::battleCharacterMultipleMstId, battleCharacterMultipleMstId);
  }
  static void DebugDeleteBattleCharacterMultipleMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

}  // namespace Varek::Model::BattleCharacterMultiple
