/*
 * Fetches the progress of a map and joins it with the master table's places into the area models
 * that the map screen uses. The progress rows are read from the local database and not from the
 * answer itself, so a fetch has to finish before they are read. A place without progress still
 * becomes a model, so the screen has its full set of areas.
 */
#include "game/model/quest_out_battle/area/QuestAreaModel.h"

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/model/common/Mapped.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"

namespace Varek::Model::QuestOutBattle {

RoutineOf<Ptr<QuestAreaMapInfo>> QuestAreaDataModelRepository::GetModelListByQuestMapMstId(int questMapMstId,
                                                                                           ApiErrors onError) {
  const auto answer = co_await QuestOutBattleApi::GetVarekAreaMapList({questMapMstId}, {}, onError);
  // A failed request ends in a null Ptr, which the caller must test before building a menu from
  // it.
  if (!answer) co_return nullptr;
  co_return MakePtr<QuestAreaMapInfo>(answer->isHardView, answer->enableForceAreaRelease,
                                      GetQuestMapMstId(questMapMstId),
                                      answer->questMovieData.value_or(QuestAreaMovieDataModel()));
}

// The map id plays no part in the choice: all rows that the table holds at that moment are
// returned.
std::vector<QuestAreaDataModel> QuestAreaDataModelRepository::GetQuestMapMstId(int) {
  return Wrapped<QuestAreaDataModel>(Rdb::Instance().GetDataSync<QuestAreaPercentRecord>());
}

std::vector<QuestAreaCharacterPercentModel> QuestAreaCharacterPercentModelRepository::GetAll() {
  return Wrapped<QuestAreaCharacterPercentModel>(Rdb::Instance().GetDataSync<QuestAreaCharacterPercentRecord>());
}

std::vector<ImpossibleQuestAreaListModel> ImpossibleQuestAreaListModelRepository::GetAll() {
  return Wrapped<ImpossibleQuestAreaListModel>(Rdb::Instance().GetDataSync<ImpossibleQuestAreaListRecord>());
}

std::string QuestAreaModel::ButtonText() const {
  // The ending is told by its id and comes first, since its area number would otherwise give it an
  // ordinary name.
  if (EndingQuest::IsEndingQuestArea(questAreaDataModel.questAreaMstId)) return "Final Chapter";
  const int number = varekQuestAreaGroupMstModel->questAreaNo;
  if (number < 1 || number > QuestOutBattleDefine::lastAreaNo) return "";
  // Area numbers start at 1 and the list at 0; the check above keeps the index inside it.
  return QuestOutBattleDefine::areaShortNameList[number - 1]();
}

int QuestAreaModel::AreaMstIdAt(int offset) const {
  const auto& place = *varekQuestAreaGroupMstModel;
  // Stays within the same map and column: offset -1 from area 3 looks up area 2. Where there is no
  // such place, the blank row's id is returned.
  const auto other = VarekQuestAreaGroupMstModelRepository::GetByAreaData(place.questMapMstId, place.characterOrderNo,
                                                                          place.questAreaNo + offset);
  return other.OrBlank().questAreaMstId;
}

Ptr<QuestAreaModel> QuestAreaModelFactory::Create(const std::optional<QuestAreaDataModel>& data,
                                                  const VarekQuestAreaGroupMstModel& place, int lastPlayAreaMstId) {
  const QuestAreaDataModel progress = data.value_or(QuestAreaDataModel::Closed());
  return MakePtr<QuestAreaModel>(
      progress, VarekQuestMapMstModelRepository::GetByQuestMapMstId(place->questMapMstId), place,
      VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(place->questAreaMstId),
      QuestBattle::QuestCampaignMstModelRepository::GetByQuestCampaignMstId(progress.questCampaignMstId),
      lastPlayAreaMstId);
}

std::vector<Ptr<QuestAreaModel>> QuestAreaModelFactory::CreateList(
    int lastPlayAreaMstId, const std::vector<VarekQuestAreaGroupMstModel>& places,
    const std::vector<QuestAreaDataModel>& data) {
  return Mapped(places, [&](const VarekQuestAreaGroupMstModel& place) {
    const auto column = AllWith(data, &QuestAreaPercentRecord::characterOrderNo, place->characterOrderNo);
    // Progress is matched by column and area number, not by id, so an area shared by two columns
    // gets a model for each. The result keeps the order of places, which CountColumns and
    // GetNowAreaNoByCharacterUniqueId depend on.
    return Create(FirstWith(column, &QuestAreaPercentRecord::questAreaNo, place->questAreaNo), place,
                  lastPlayAreaMstId);
  });
}

}  // namespace Varek::Model::QuestOutBattle
