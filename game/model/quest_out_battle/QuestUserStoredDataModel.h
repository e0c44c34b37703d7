#pragma once
#include "game/data/quest_out_battle/QuestStoredRecords.h"
#include "game/model/common/SingleRow.h"

namespace Varek::Model::QuestOutBattle {

// Where the player was in the quest menus when this was read: selection.questAreaMstId, selection.QuestLevelType().
struct QuestUserStoredDataModel : QuestUserStoredRecord {
  // Modify: changed on this device and not sent yet. None: never fetched.
  enum class JoinFriendSettingStatusType { NotModify, Modify, None = 99 };

  auto QuestMapType() const { return QuestOutBattle::QuestMapType(questMapType); }
  auto QuestMapGroupType() const { return QuestOutBattle::QuestMapGroupType(questMapGroupType); }
  auto QuestLevelType() const { return QuestOutBattle::QuestLevelType(questLevelType); }
  auto NewReleaseMapGroupType() const { return QuestOutBattle::QuestMapGroupType(newReleaseMapGroupType); }
  auto JoinFriendSettingData() const { return JoinFriendSettingStatusType(joinFriendSettingStatusType); }
  bool HasInitializedJoinFriendSetting() const { return JoinFriendSettingData() != JoinFriendSettingStatusType::None; }
  bool HasModifyJoinFriendSetting() const { return JoinFriendSettingData() == JoinFriendSettingStatusType::Modify; }
};

struct QuestUserStoredDataModelRepository : Common::SingleRow<QuestUserStoredRecord> {
  using Row = QuestUserStoredRecord;

  static QuestUserStoredDataModel Get() { return {GetRecord()}; }

  static void SetQuestMapType(QuestMapType type) { Set(&Row::questMapType, type); }
  static void SetQuestMapGroupType(QuestMapGroupType group) { Set(&Row::questMapGroupType, group); }
  static void SetQuestLevelType(QuestLevelType level) { Set(&Row::questLevelType, level); }
  static void SetQuestAreaMstId(int id) { Set(&Row::questAreaMstId, id); }
  static void SetQuestStageMstId(int id) { Set(&Row::questStageMstId, id); }
  static void SetSelectedCharacterDataId(int id) { Set(&Row::selectedCharacterDataId, id); }
  static void SetLastResultQuestDataId(int id) { Set(&Row::lastResultQuestDataId, id); }
  static void SetLastAreaMstIdForDisplayAreaMenu(int id) { Set(&Row::lastAreaMstIdForDisplayAreaMenu, id); }
  static void SetLastCharacterOrderNo(int orderNo) { Set(&Row::lastCharacterOrderNo, orderNo); }
  static void SetJoinFriendSettingStatusType(QuestUserStoredDataModel::JoinFriendSettingStatusType status) {
    Set(&Row::joinFriendSettingStatusType, status);
  }
  static void SetNewReleaseMapGroupType(QuestMapGroupType group) { Set(&Row::newReleaseMapGroupType, group); }
  static void ResetNewReleaseMapGroupType() { SetNewReleaseMapGroupType(QuestMapGroupType::None); }
  static void SetIsJoinQuestForReconnect(bool isJoined) { Set(&Row::isJoinQuestForReconnect, isJoined); }
  static void SetIsGve(bool isGve) { Set(&Row::isGve, isGve); }
  // Selects the next arc, and notes it as newly released.
  static void UpdateNextQuestMapGroupType();
};

// Each group of event maps has a level of its own. Their numbers may lie above those of the story's arcs.
struct QuestUserStoredEventMapDataModel : QuestUserStoredEventMapRecord {
  auto QuestMapGroupType() const { return QuestOutBattle::QuestMapGroupType(questMapGroupType); }
  auto QuestLevelType() const { return QuestOutBattle::QuestLevelType(questLevelType); }
};

struct QuestUserStoredEventMapDataModelRepository {
  static std::vector<QuestUserStoredEventMapRecord> GetAllRecord();
  // A group that is asked for the first time is stored with the normal level.
  static QuestUserStoredEventMapRecord GetRecordByQuestMapGroupType(int group);
  static QuestUserStoredEventMapDataModel GetByQuestMapGroupType(int group) {
    return {GetRecordByQuestMapGroupType(group)};
  }
  static auto GetByQuestMapGroupType(QuestMapGroupType group) {
    return GetByQuestMapGroupType(static_cast<int>(group));
  }
  static void Upsert(int group, int level);
  static void Upsert(int group, QuestLevelType level) { Upsert(group, static_cast<int>(level)); }
};

using QuestUserKnownAreaDataModel = QuestUserKnownAreaDataRecord;

// The areas that the map has shown. They only become more.
struct QuestUserKnownAreaDataModelRepository {
  static std::vector<QuestUserKnownAreaDataModel> GetAll();
  static void InsertOrReplace(const std::vector<int>& questAreaMstIds);
};

}  // namespace Varek::Model::QuestOutBattle
