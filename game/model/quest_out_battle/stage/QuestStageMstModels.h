/*
 * Gives typed access to the master tables around a stage: the stages, their missions and rewards,
 * the drop rates and the characters of an area. Each repository only names the key column or asks
 * for the whole table; the search itself is in MstRepository. Stages use the lenient model, so
 * their fields can be read without a test, while the other tables use the plain one.
 */
#pragma once
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/data/mst/QuestStageMstRecords.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/model/mst/LenientMstModel.h"

namespace Varek::Model::QuestOutBattle {

// A stage that the masters lack reads as zeros and empty texts.
class QuestStageMstModel : public Mst::LenientMstModel<Data::Mst::QuestStageMstRecord> {
 public:
  using LenientMstModel::LenientMstModel;

  // Tells a missing stage from one whose fields really are 0 or empty, which reading the fields
  // can't do.
  bool HasQuestStageMstRecord() const { return IsMstExist(); }
};

// Record comes from the base, here and in the repositories below, and is the row type whose member
// serves as the key.
struct QuestStageMstModelRepository : Mst::MstRepository<QuestStageMstModel> {
  static QuestStageMstModel GetByQuestStageMstId(int id) { return GetBy(&Record::questStageMstId, id); }
  static std::vector<QuestStageMstModel> GetByQuestAreaMstId(int id);  // by their ids
};

using QuestMissionMstModel = Mst::MstModel<Data::Mst::QuestMissionMstRecord>;

struct QuestMissionMstModelRepository : Mst::MstRepository<QuestMissionMstModel> {
  static QuestMissionMstModel GetByQuestMissionMstId(int id) { return GetBy(&Record::questMissionMstId, id); }
  // The result doesn't line up with ids index by index; match by questMissionMstId instead.
  static std::vector<QuestMissionMstModel> GetListByQuestMissionMstId(
      const std::vector<int>& ids);  // in the table's order
};

// A stamp.
using QuestStageRewardMstModel = Mst::MstModel<Data::Mst::QuestStageRewardMstRecord>;

struct QuestStageRewardMstModelRepository : Mst::MstRepository<QuestStageRewardMstModel> {
  static QuestStageRewardMstModel GetByQuestStageRewardMstId(int id) {
    return GetBy(&Record::questStageRewardMstId, id);
  }
  // One stage can have several rewards, hence a list. It isn't sorted here, unlike the stages of
  // an area.
  static auto GetListByQuestStageMstId(int id) { return GetListBy(&Record::questStageMstId, id); }
};

using QuestCardBonusRewardDropRateMstModel = Mst::MstModel<Data::Mst::QuestCardBonusRewardDropRateMstRecord>;

struct QuestCardBonusRewardDropRateMstModelRepository : Mst::MstRepository<QuestCardBonusRewardDropRateMstModel> {
  static QuestCardBonusRewardDropRateMstModel GetByQuestCardBonusRewardDropRateMstId(int id) {
    return GetBy(&Record::questCardBonusRewardDropRateMstId, id);
  }
};

// The jobs, and the characters with all their jobs, that have a special effect in an area.
using QuestAreaCharacterMstModel = Mst::MstModel<Data::Mst::QuestAreaCharacterMstRecord>;
using QuestAreaCharacterUniqueMstModel = Mst::MstModel<Data::Mst::QuestAreaCharacterUniqueMstRecord>;

// Hands out the whole table; picking the rows of one area is up to the caller.
struct QuestAreaCharacterMstModelRepository : Mst::MstRepository<QuestAreaCharacterMstModel> {
  static auto GetQuestAreaCharacterMstModelList() { return GetAll(); }
};

// Also the whole table, kept apart because its rows have a record type of their own.
struct QuestAreaCharacterUniqueMstModelRepository : Mst::MstRepository<QuestAreaCharacterUniqueMstModel> {
  static auto GetQuestAreaCharacterUniqueMstModelList() { return GetAll(); }
};

}  // namespace Varek::Model::QuestOutBattle
