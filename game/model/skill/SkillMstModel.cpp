/*
 * Finds skills of weapons and of protectors by id, each in its own table and key column, and can
 * empty the weapons' table.
 */
#include "game/model/skill/SkillMstModel.h"

namespace Varek::Model::Skill {

SkillMstModel SkillMstModelRepository::GetBySkillId(int skillMstId) { return GetBy(&Record::skillMstId, skillMstId); }
void SkillMstModelRepository::DebugDeleteSkillMstRecord() { Rdb::Instance().DeleteAll<Record>(); }

ProtectorSkillMstModel ProtectorSkillMstModelRepository::GetBySkillId(int skillMstId) {
  return GetBy(&Record::protectorSkillMstId, skillMstId);
}

}  // namespace Varek::Model::Skill
