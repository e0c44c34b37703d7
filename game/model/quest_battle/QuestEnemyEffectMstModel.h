/*
 * Finds the effect row of an enemy, either by its own id or by a kind and a skill together.
 */
#pragma once
#include "game/data/mst/UnfilledMstRecords.h"
#include "game/model/mst/LenientMstModel.h"

namespace Varek::Model::QuestBattle {

using QuestEnemyEffectMstModel = Mst::LenientMstModel<Data::Mst::QuestEnemyEffectMstRecord>;

struct QuestEnemyEffectMstModelRepository : Mst::MstRepository<QuestEnemyEffectMstModel> {
  static QuestEnemyEffectMstModel GetByQuestEnemyEffectMstId(int questEnemyEffectMstId) {
    return GetBy(&Record::questEnemyEffectMstId, questEnemyEffectMstId);
  }
  static QuestEnemyEffectMstModel GetByKindAndSkillMstId(int kind, int skillMstId) {
    const auto found = GetWhere([&](const Record& row) { return row.kind == kind && row.skillMstId == skillMstId; });
    // The first row in the list wins if several fit. The check for none has to come first, since
    // front() needs an element.
    return found.empty() ? QuestEnemyEffectMstModel() : found.front();
  }
};

}  // namespace Varek::Model::QuestBattle
