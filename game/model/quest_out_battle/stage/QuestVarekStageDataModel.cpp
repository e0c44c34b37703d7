/*
 * Fetches an area's stage list and puts it together from the records in Rdb. The answer itself
 * supplies the figures for the whole area, while the stages, campaigns, missions and locks are
 * read from Rdb and joined into one model per stage. Whether the first reward has been got is kept
 * in Rdb too, in StageDataRecord, with one method to read it and one to mark it.
 */
#include "game/model/quest_out_battle/stage/QuestVarekStageDataModel.h"

#include "game/model/common/Mapped.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"

namespace Varek::Model::QuestOutBattle {

static std::optional<StageDataRecord> StoredStageData(int questStageMstId) {
  return FirstWith(Rdb::Instance().GetDataSync<StageDataRecord>(), &StageDataRecord::questStageId, questStageMstId);
}

std::vector<int> QuestVarekStageDataModel::GetQuestMissionIds() const {
  return Mapped(questMissionList, [](const auto& mission) { return mission.questMissionMstId; });
}

bool QuestVarekStageDataModel::IsMissionClear(int questMissionMstId) const {
  // A mission that isn't in the list counts as not cleared.
  const auto mission = FirstWith(questMissionList, &QuestMissionRecord::questMissionMstId, questMissionMstId);
  return mission && mission->isClear;
}

bool QuestVarekStageDataModel::IsClearByMissionNum(int num) const {
  // num counts from 0: with three missions 0 to 2 are looked at, while -1 and 3 give false instead
  // of reading outside the list.
  return num >= 0 && num < GetQuestMissionListCount() && questMissionList[num].isClear;
}

int QuestVarekStageDataModel::GetQuestMissionClearCount() const {
  return static_cast<int>(std::ranges::count(questMissionList, true, &QuestMissionRecord::isClear));
}

RoutineOf<Ptr<QuestStageListInfo>> QuestVarekStageDataModelRepository::GetModelListByQuestAreaMstId(int questAreaMstId,
                                                                                                    ApiErrors onError) {
  const auto answer = co_await QuestOutBattleApi::GetVarekStageList({.questAreaMstId = questAreaMstId}, {}, onError);
  if (!answer) co_return nullptr;
  // The talk's id counts only together with its flag. Without the flag it becomes 0 below, so
  // readers need to check one field only.
  const NavigatorTalkRes& talk = answer->navigatorTalkRes;
  // The stages are read after the answer has arrived, and for the area that the answer names, not
  // the one asked for. Reading them before the wait would give what Rdb held earlier.
  co_return MakePtr<QuestStageListInfo>(
      QuestStageListInfo{.questAreaMstId = answer->questAreaMstId,
                         .questVarekStageDataModels = GetByQuestAreaMstId(answer->questAreaMstId),
                         .canHardMode = answer->isHardView,
                         .boostCharacterName = answer->boostCharacterName,
                         .navigatorTalkMstId = talk.isNavigatorTalk ? talk.navigatorTalkMstId : 0,
                         .itemCount = answer->itemCount,
                         .gveInfo = answer->gveInfo});
}

std::vector<QuestVarekStageDataModel> QuestVarekStageDataModelRepository::GetByQuestAreaMstId(int questAreaMstId) {
  using Lock = InPossibleUnitQuestStageRecord;
  Rdb& rdb = Rdb::Instance();
  const auto stages = AllWith(rdb.GetDataSync<StageListRecord>(), &StageListRecord::questAreaMstId, questAreaMstId);
  // Campaigns belong to the area, so every stage gets the same list; missions and locks are
  // matched by stage.
  const auto campaigns =
      AllWith(rdb.GetDataSync<CampaignListRecord>(), &CampaignListRecord::questAreaMstId, questAreaMstId);
  // Read once, ahead of the loop over the stages, and not again for each stage.
  const auto missions = rdb.GetDataSync<QuestMissionRecord>();
  const auto locks = rdb.GetDataSync<Lock>();
  return Mapped(stages, [&](const StageListRecord& stage) {
    const int id = stage.questStageMstId;
    // A stage without a lock gets a record of zeros, which QuestBaseInPossibleStageModelFactory
    // turns into an empty message.
    return QuestVarekStageDataModel{stage, AllWith(missions, &QuestMissionRecord::questStageMstId, id), campaigns,
                                    FirstWith(locks, &Lock::questStageMstId, id).value_or(Lock())};
  });
}

std::optional<QuestVarekStageDataModel> QuestVarekStageDataModelRepository::GetByAreaMstIdAndStageMstId(
    int questAreaMstId, int questStageMstId) {
  // Puts the whole area together to pick one stage, so don't call it in a loop over stages; fetch
  // the list once instead.
  return FirstWith(GetByQuestAreaMstId(questAreaMstId), &StageListRecord::questStageMstId, questStageMstId);
}

bool QuestVarekStageDataModelRepository::HasGotFirstRewardByQuestStageMstId(int questStageMstId) {
  const auto stage = StoredStageData(questStageMstId);
  // A stage without a stored record reads as not yet rewarded, so its story can't be skipped.
  return stage && stage->hasGotFirstReward;
}

void QuestVarekStageDataModelRepository::UpdateHasGotFirstReward(int questStageMstId, bool hasGotFirstReward) {
  // Starts from the stored record so that its other fields survive the write; a new record has
  // only the id.
  auto stage = StoredStageData(questStageMstId).value_or(StageDataRecord{.questStageId = questStageMstId});
  stage.hasGotFirstReward = hasGotFirstReward;
  // stage is a copy, so the mark is lost unless it is written back.
  Rdb::Instance().RegistrationDataAtLocalDB(stage);
}

}  // namespace Varek::Model::QuestOutBattle
