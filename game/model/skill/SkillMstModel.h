#pragma once
#include "game/data/mst/SkillMstRecords.h"
#include "game/model/mst/LenientMstModel.h"
#include "game/model/skill/SkillTypes.h"

namespace Varek::Model::Skill {

// A skill of a weapon: for guild battles, for quests, an automatic one, or one that a limit break brings.
class SkillMstModel : public Mst::LenientMstModel<Data::Mst::SkillMstRecord> {
 public:
  using LenientMstModel::LenientMstModel;

  SkillCategory Category() const { return static_cast<SkillCategory>((*this)->category); }
  // None also for an effect that this client doesn't know.
  Skill::SkillEffectType SkillEffectType() const {
    using enum Skill::SkillEffectType;
    const auto type = static_cast<Skill::SkillEffectType>((*this)->skillEffectType);
    return type > None && type <= TargetTimeRecoverSp ? type : None;
  }
};

struct SkillMstModelRepository : Mst::MstRepository<SkillMstModel> {
  static SkillMstModel GetBySkillId(int skillMstId);
  static void DebugDeleteSkillMstRecord();
};

class ProtectorSkillMstModel : public Mst::MstModel<Data::Mst::ProtectorSkillMstRecord> {
 public:
  using MstModel::MstModel;
  bool IsMstExist() const { return static_cast<bool>(*this); }
};

struct ProtectorSkillMstModelRepository : Mst::MstRepository<ProtectorSkillMstModel> {
  static ProtectorSkillMstModel GetBySkillId(int skillMstId);
};

}  // namespace Varek::Model::Skill
