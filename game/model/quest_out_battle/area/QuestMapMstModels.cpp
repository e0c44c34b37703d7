/*
 * Answers the lookups in the map, area and place tables that need more than a comparison of one
 * column, and tells whether the ending is switched on. Single lookups give an empty model when
 * nothing matches, lists an empty list.
 */
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"

#include <algorithm>

#include "game/global/ContentsBlocker.h"

namespace Varek::Model::QuestOutBattle {

std::string VarekQuestMapMstModel::MapGroupLvText() const {
  switch (MapGroupLv()) {
    case QuestLevelType::None: return "NONE";
    case QuestLevelType::Normal: return "NORMAL";
    case QuestLevelType::Hard: return "HARD";
  }
  // A level that the enum doesn't name is shown as its number.
  return std::to_string((*this)->mapGroupLv);
}

VarekQuestMapMstModel VarekQuestMapMstModelRepository::GetByQuestAreaMstId(int id) {
  // Takes two steps, from the area's id to its row and from there to the map. An unknown area ends
  // the search with an empty model.
  const auto area = VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(id);
  return area ? GetByQuestMapMstId(area->questMapMstId) : VarekQuestMapMstModel();
}

auto VarekQuestMapMstModelRepository::GetListByMapTypeAndGroup(QuestMapType type, QuestMapGroupType group) -> Models {
  return GetWhere(
      [&](const Record& map) { return QuestMapType(map.mapType) == type && QuestMapGroupType(map.mapGroup) == group; });
}

VarekQuestMapMstModel VarekQuestMapMstModelRepository::GetByMapTypeAndGroupAndLevel(QuestMapType type,
                                                                                    QuestMapGroupType group,
                                                                                    QuestLevelType level) {
  for (const auto& map : GetListByMapTypeAndGroup(type, group))
    if (map.MapGroupLv() == level) return map;
  return {};
}

auto VarekQuestAreaGroupMstModelRepository::SortByCharacterOrderNo(Models places) -> Models {
  // Compares the column first and the number second: (2, 1), (1, 3), (1, 2) become (1, 2), (1, 3),
  // (2, 1). Being stable, the sort keeps equal places in the order they came in.
  std::ranges::stable_sort(places, {},
                           [](const auto& place) { return std::pair(place->characterOrderNo, place->questAreaNo); });
  return places;
}

auto VarekQuestAreaGroupMstModelRepository::GetByCharacterUniqueIdAndQuestMapMstId(int characterUniqueId,
                                                                                   int questMapMstId) -> Models {
  return GetWhere([&](const Record& place) {
    return place.characterUniqueId == characterUniqueId && place.questMapMstId == questMapMstId;
  });
}

VarekQuestAreaGroupMstModel VarekQuestAreaGroupMstModelRepository::GetByAreaData(int questMapMstId,
                                                                                 int characterOrderNo,
                                                                                 int questAreaNo) {
  const auto found = GetWhere([&](const Record& place) {
    return place.questMapMstId == questMapMstId && place.characterOrderNo == characterOrderNo &&
           place.questAreaNo == questAreaNo;
  });
  // Should several places share map, column and number, the first that GetWhere gave is used.
  return found.empty() ? VarekQuestAreaGroupMstModel() : found.front();
}

bool EndingQuest::IsAvailable() {
  // Asked anew at each call, so a change of the switch takes effect at once.
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockAddEnding);
}

}  // namespace Varek::Model::QuestOutBattle
