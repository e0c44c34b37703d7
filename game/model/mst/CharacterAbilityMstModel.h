/*
 * Gives typed access to the master rows of a character's abilities, story parts and level-up
 * experience. An ability row is sorted by its skill type, and abilities and story parts are
 * fetched by the character they belong to.
 */
#pragma once
#include "game/data/mst/CharacterMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Mst {

class CharacterAbilityMstModel : public MstModel<Data::Mst::CharacterAbilityMstRecord> {
 public:
  // Numbered from 1 as in the column, so 0 matches no name: Job is 2 and SupportJobSkill 4.
  enum class AbilitySkillType { Common = 1, Job, SupportJobParam, SupportJobSkill };
  // What an ability raises.
  enum class AbilityEffectType {
    // The rest count on from here, up to 13 for the last. An entry put in between would shift the
    // meaning of the rows after it.
    Hp = 1,
    Attack,
    Defence,
    MagicAttack,
    MagicDefence,
    PercentageUp,
    DeckCost,
    SupportJobHpUp,
    SupportJobAttackUp,
    SupportJobDefenceUp,
    SupportJobMagicAttackUp,
    SupportJobMagicDefenceUp,
    // This is 13, while the skill type of the same name is 4; the two columns must not be compared
    // with each other.
    SupportJobSkill
  };

  using MstModel::MstModel;
  AbilitySkillType SkillType() const { return static_cast<AbilitySkillType>((*this)->skillType); }
  bool IsSupportJobSkill() const { return IsSupportJobSkill(SkillType()); }
  // Static, so that a bare skill type can be tested without a row.
  static bool IsSupportJobSkill(AbilitySkillType skillType) {
    return skillType == AbilitySkillType::SupportJobParam || skillType == AbilitySkillType::SupportJobSkill;
  }
};

// All abilities and all parts of the story of one character.
struct CharacterAbilityMstModelRepository : MstRepository<CharacterAbilityMstModel> {
  static std::vector<CharacterAbilityMstModel> GetByMstId(int characterMstId);
};

using CharacterStoryMstModel = MstModel<Data::Mst::CharacterStoryMstRecord>;
struct CharacterStoryMstModelRepository : MstRepository<CharacterStoryMstModel> {
  static std::vector<CharacterStoryMstModel> GetByMstId(int characterMstId);
};

using CharacterLevelUpExpMstModel = MstModel<Data::Mst::CharacterLevelUpExpMstRecord>;
using CharacterLevelUpExpMstModelRepository = MstRepository<CharacterLevelUpExpMstModel>;

}  // namespace Varek::Model::Mst
