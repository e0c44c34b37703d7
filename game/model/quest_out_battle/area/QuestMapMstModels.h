/*
 * Gives typed access to the master rows of maps, areas and places, and the static lookups that
 * find them. An area's row names its map, and a place's row names both its map and its area, so
 * the ids lead from any of them to the others through the repositories. The models may be empty,
 * and callers test them before reading a field. EndingQuest stands apart: it recognises a few
 * fixed ids, and only while their content is available.
 */
#pragma once
#include "game/data/mst/QuestMapMstRecords.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::QuestOutBattle {

// One arc of the story, or one event, at one level.
class VarekQuestMapMstModel : public Mst::MstModel<Data::Mst::VarekQuestMapMstRecord> {
 public:
  using MstModel::MstModel;

  // This and the accessors below read through to the row, so they need a model that has one. The
  // casts don't check the number, and a value outside the enum passes through unchanged.
  QuestMapType MapType() const { return static_cast<QuestMapType>((*this)->mapType); }
  QuestMapGroupType MapGroup() const { return static_cast<QuestMapGroupType>((*this)->mapGroup); }
  int MapGroupNum() const { return (*this)->mapGroup; }
  QuestLevelType MapGroupLv() const { return static_cast<QuestLevelType>((*this)->mapGroupLv); }
  std::string MapGroupLvText() const;  // "HARD"
  QuestMapCategory MapCategory() const { return static_cast<QuestMapCategory>((*this)->mapCategory); }
  // Compares by the enum's order, so a group numbered after Selection counts as last too.
  bool IsLastMapGroup() const { return MapGroup() >= QuestMapGroupType::Selection; }
  bool IsQuestCategoryMapScroll() const { return MapCategory() == QuestMapCategory::MapScroll; }
};

struct VarekQuestMapMstModelRepository : Mst::MstRepository<VarekQuestMapMstModel> {
  using Models = std::vector<VarekQuestMapMstModel>;

  static VarekQuestMapMstModel GetByQuestMapMstId(int id) { return GetBy(&Record::questMapMstId, id); }
  static VarekQuestMapMstModel GetByQuestAreaMstId(int id);  // the map that the area belongs to
  // Looks at the group number alone, so maps of different types can come back together.
  // GetListByMapTypeAndGroup keeps to one type.
  static Models GetListByMapGroup(int mapGroup) { return GetListBy(&Record::mapGroup, mapGroup); }
  static Models GetListByMapTypeAndGroup(QuestMapType type, QuestMapGroupType group);
  static VarekQuestMapMstModel GetByMapTypeAndGroupAndLevel(QuestMapType type, QuestMapGroupType group,
                                                            QuestLevelType level);
};

using VarekQuestAreaMstModel = Mst::MstModel<Data::Mst::VarekQuestAreaMstRecord>;

struct VarekQuestAreaMstModelRepository : Mst::MstRepository<VarekQuestAreaMstModel> {
  static VarekQuestAreaMstModel GetByQuestAreaMstId(int id) { return GetBy(&Record::questAreaMstId, id); }
  static auto GetListByQuestMapMstId(int id) { return GetListBy(&Record::questMapMstId, id); }
};

// An area's place on its map: the column of a character, and a number in it. A shared area has several.
class VarekQuestAreaGroupMstModel : public Mst::MstModel<Data::Mst::VarekQuestAreaGroupMstRecord> {
 public:
  using MstModel::MstModel;

  // The method has the same name as the enum and hides it within the class, which is why the cast
  // has to name the enum through its namespace.
  auto QuestAreaType() const { return QuestOutBattle::QuestAreaType((*this)->questAreaType); }
  bool IsCrossStory() const { return QuestAreaType() == QuestAreaType::CrossStory; }
};

struct VarekQuestAreaGroupMstModelRepository : Mst::MstRepository<VarekQuestAreaGroupMstModel> {
  using Models = std::vector<VarekQuestAreaGroupMstModel>;

  // Column by column, and by number within each.
  static Models SortByCharacterOrderNo(Models places);
  // Hides the base's GetAll, so that callers get the sorted list. The base must be named in the
  // call, or the method would call itself.
  static Models GetAll() { return SortByCharacterOrderNo(MstRepository::GetAll()); }
  static Models GetListByQuestMapMstId(int id) { return SortByCharacterOrderNo(GetListBy(&Record::questMapMstId, id)); }

  // In the table's order.
  static Models GetListByQuestAreaMstId(int id) { return GetListBy(&Record::questAreaMstId, id); }
  static Models GetByCharacterUniqueIdAndQuestMapMstId(int characterUniqueId, int questMapMstId);

  static VarekQuestAreaGroupMstModel GetByQuestAreaGroupMstId(int id) {
    return GetBy(&Record::questAreaGroupMstId, id);
  }
  // Finds a place by its position rather than its id; the three numbers must all match.
  static VarekQuestAreaGroupMstModel GetByAreaData(int questMapMstId, int characterOrderNo, int questAreaNo);
};

// The area and the two stages with which the story ends, once they are switched on.
struct EndingQuest {
  static constexpr int AreaMstId = 900'004, Stage9MstId = 900'051, Stage10MstId = 900'052;

  static bool IsAvailable();
  // The id is compared first, so the switch is only asked about a matching one. While the ending
  // is off, even its own area gives false and is treated like any other.
  static bool IsEndingQuestArea(int questAreaId) { return questAreaId == AreaMstId && IsAvailable(); }
  static bool IsEndingQuestStage9(int questStageId) { return questStageId == Stage9MstId && IsAvailable(); }
  static bool IsEndingQuestStage10(int questStageId) { return questStageId == Stage10MstId && IsAvailable(); }
};

}  // namespace Varek::Model::QuestOutBattle
