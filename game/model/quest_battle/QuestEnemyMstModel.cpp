/*
 * Finds an enemy's master row, and falls back on a newly made record so that callers still have
 * fields to read.
 */
#include "game/model/quest_battle/QuestEnemyMstModel.h"

#include "engine/core/Log.h"

namespace Varek::Model::QuestBattle {

QuestEnemyMstModel QuestEnemyMstModelRepository::GetByQuestEnemyMstId(int questEnemyMstId) {
  if (auto enemy = GetBy(&Record::questEnemyMstId, questEnemyMstId)) return enemy;
  Log::Warning("QuestEnemyMstが空。マスター不備の可能性。");
  return QuestEnemyMstModel(MakePtr<const Record>());
}

}  // namespace Varek::Model::QuestBattle
