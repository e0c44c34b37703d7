/*
 * Loads the story maps that the server lists, joins them with their masters, and picks the one to
 * show for an arc. GetModelList refreshes the local table and reads it back through GetAll;
 * CreateList makes the models that QuestLibraryModel then searches.
 */
#include "game/model/quest_out_battle/area/QuestLibraryModel.h"

#include "game/model/common/Mapped.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"

namespace Varek::Model::QuestOutBattle {

std::vector<QuestMapDataModel> QuestMapDataModelRepository::GetAll() {
  return Wrapped<QuestMapDataModel>(Rdb::Instance().GetDataSync<MapListRecord>());
}

RoutineOf<Loaded<QuestMapDataModel>> QuestMapDataModelRepository::GetModelList(ApiErrors onError) {
  if (!co_await QuestOutBattleApi::GetVarekMapList({}, onError)) co_return std::nullopt;
  co_return GetAll();
}

Ptr<QuestMapModel> QuestMapModelFactory::Create(const QuestMapDataModel& map, bool doReleaseEffect) {
  const auto master = VarekQuestMapMstModelRepository::GetByQuestMapMstId(map.questMapMstId);
  return master ? MakePtr<QuestMapModel>(map, master, doReleaseEffect) : nullptr;
}

std::vector<Ptr<QuestMapModel>> QuestMapModelFactory::CreateList(const std::vector<QuestMapDataModel>& maps,
                                                                 QuestMapGroupType released) {
  std::vector<Ptr<QuestMapModel>> models;
  for (const auto& map : maps) {
    const auto model = Create(map, false);
    if (!model) continue;
    // None means that nothing was released, so it must not match a map whose own group is None.
    model->doReleaseEffect = released != QuestMapGroupType::None && model->varekQuestMapMstModel.MapGroup() == released;
    models.push_back(model);
  }
  return models;
}

Ptr<QuestMapModel> QuestLibraryModel::GetQuestMapModel(QuestMapGroupType group) const {
  const auto chosen = Find(group, QuestUserStoredDataModelRepository::Get().QuestLevelType());
  // Only the map at the stored level has to be open. The normal one is the fallback and is
  // returned even when it is closed.
  return chosen && chosen->questMapDataModel.IsOpen() ? chosen : Find(group, QuestLevelType::Normal);
}

Ptr<QuestMapModel> QuestLibraryModel::GetQuestMapModelByQuestMapMstId(int questMapMstId) const {
  // Reads each master without a test, which holds for lists from CreateList: it drops maps that
  // have none.
  for (const auto& map : questMapList)
    if (map->varekQuestMapMstModel->questMapMstId == questMapMstId) return map;
  return nullptr;
}

Ptr<QuestMapModel> QuestLibraryModel::Find(QuestMapGroupType group, QuestLevelType level) const {
  // The first match wins if several maps share a group and level.
  for (const auto& map : questMapList)
    if (map->varekQuestMapMstModel.MapGroup() == group && map->varekQuestMapMstModel.MapGroupLv() == level) return map;
  return nullptr;
}

}  // namespace Varek::Model::QuestOutBattle
