/*
 * Finds a limit break skill by its id, empties that table for debugging, and tells whether there
 * are any nightmare effects.
 */
#include "game/model/skill/LimitBreakSkillMstModel.h"

namespace Varek::Model::Skill {

LimitBreakSkillMstModel LimitBreakSkillMstModelRepository::GetByLimitBreakSkillId(int limitBreakSkillMstId) {
  return GetBy(&Record::limitBreakSkillMstId, limitBreakSkillMstId);
}
void LimitBreakSkillMstModelRepository::DebugDeleteLimitBreakSkillMstRecord() { Rdb::Instance().DeleteAll<Record>(); }

// Loads the records only to see whether there is one.
bool LimitBreakNightmareEffectMstModelRepository::HaveMst() { return !Rdb::Instance().GetDataSync<Record>().empty(); }

}  // namespace Varek::Model::Skill
