/*
 * Gives look-ups by id over three master tables, each repository naming the column to match and
 * leaving the search to MstRepository.
 */
#pragma once
#include "game/data/mst/UnfilledMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::QuestOutBattle {

// Of the older tables of maps, areas and stories, which no download fills.
using QuestMapMstModel = Mst::MstModel<Data::Mst::QuestMapMstRecord>;
using QuestAreaMstModel = Mst::MstModel<Data::Mst::QuestAreaMstRecord>;
using QuestStoryMstModel = Mst::MstModel<Data::Mst::QuestStoryMstRecord>;

struct QuestMapMstModelRepository : Mst::MstRepository<QuestMapMstModel> {
  static QuestMapMstModel GetByQuestMapMstId(int id) { return GetBy(&Record::questMapMstId, id); }
};

struct QuestAreaMstModelRepository : Mst::MstRepository<QuestAreaMstModel> {
  static QuestAreaMstModel GetByQuestAreaMstId(int id) { return GetBy(&Record::questAreaMstId, id); }
};

struct QuestStoryMstModelRepository : Mst::MstRepository<QuestStoryMstModel> {
  // The key is the map's id and not the story's own, so this gives a list: several stories may
  // belong to one map.
  static auto GetByQuestMapMstId(int id) { return GetListBy(&Record::questMapMstId, id); }
};

}  // namespace Varek::Model::QuestOutBattle
