#pragma once
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::QuestBattle {

using QuestEnemyMstModel = Mst::MstModel<Data::Mst::QuestEnemyMstRecord>;

struct QuestEnemyMstModelRepository : Mst::MstRepository<QuestEnemyMstModel> {
  // An id that the table lacks gives an empty enemy, and a line in the log.
  static QuestEnemyMstModel GetByQuestEnemyMstId(int questEnemyMstId);
};

}  // namespace Varek::Model::QuestBattle
