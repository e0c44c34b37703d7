#pragma once
#include "game/data/mst/JobMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Skill {

// What a limit break brings to a weapon.
class LimitBreakSkillMstModel : public Mst::MstModel<Data::Mst::LimitBreakSkillMstRecord> {
 public:
  using MstModel::MstModel;
  bool IsMstExist() const { return static_cast<bool>(*this); }
};

struct LimitBreakSkillMstModelRepository : Mst::MstRepository<LimitBreakSkillMstModel> {
  static LimitBreakSkillMstModel GetByLimitBreakSkillId(int limitBreakSkillMstId);
  static void DebugDeleteLimitBreakSkillMstRecord();
};

// What limit breaks bring to a nightmare: the row of its cardUniqueId names the uniqueEffectId of all its effects.
using LimitBreakNightmareSkillMstModel = Mst::MstModel<Data::Mst::LimitBreakNightmareSkillMstRecord>;
using LimitBreakNightmareSkillMstModelRepository = Mst::MstRepository<LimitBreakNightmareSkillMstModel>;

using LimitBreakNightmareEffectMstModel = Mst::MstModel<Data::Mst::LimitBreakNightmareEffectMstRecord>;
struct LimitBreakNightmareEffectMstModelRepository : Mst::MstRepository<LimitBreakNightmareEffectMstModel> {
  static bool HaveMst();
};

}  // namespace Varek::Model::Skill
