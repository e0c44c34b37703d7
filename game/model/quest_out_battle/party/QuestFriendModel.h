#pragma once
#include "game/data/quest_out_battle/QuestStoredRecords.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/model/relation_ship/RelationShipTypes.h"

namespace Varek::Model::QuestOutBattle {

// Another member of a party, or a friend who could be one.
struct QuestFriendDataModel : QuestFriendRecord {
  enum class QuestUserType { None, Player, Com, Enemy };

  // Follows what the player does on the screen; the record's text stays as it came.
  RelationShipStatusEnum relationshipType = ConvertStringToType(relationship);

  QuestUserType UserType() const { return static_cast<QuestUserType>(userType); }
  bool IsPlayer() const { return UserType() == QuestUserType::Player; }
  void SetRelationship(std::string_view text) { relationshipType = ConvertStringToType(text); }
  static RelationShipStatusEnum ConvertStringToType(std::string_view text) {
    return ParseRelationShipIgnoringCase(text);
  }
};

struct QuestFriendModel {
  bool hasSetJoinFriend{};
  QuestFriendDataModel questFriendDataModel;
  CharacterMstModel characterMstModel;  // the job that they show

  const std::string& ResourceName() const { return characterMstModel.OrBlank().resourceName; }
  const std::string& AssetBundleName() const { return characterMstModel.OrBlank().assetBundleName; }
  void SetQuestFriendDataModel(QuestFriendDataModel data) { questFriendDataModel = std::move(data); }
  void ToggleJoinFriend() { hasSetJoinFriend = !hasSetJoinFriend; }
};

struct QuestFriendModelFactory {
  static Ptr<QuestFriendModel> Create(QuestFriendDataModel data);
  static std::vector<Ptr<QuestFriendModel>> CreateList(const std::vector<QuestFriendDataModel>& list);
  static std::vector<Ptr<QuestFriendModel>> CreateList(const std::vector<QuestFriendRecord>& records);
};

// The friends whom the player has chosen to join their battles.
struct QuestFriendDataModelRepository {
  static std::vector<QuestFriendDataModel> GetAll();
  static QuestFriendRecord ConvertModelToRecord(const QuestFriendDataModel& data);  // without the kind of member
  static void UpdateByDataModel(const QuestFriendDataModel& data);
  // These two replace all.
  static void UpdateByRecordList(std::vector<QuestFriendRecord> records);
  static void UpdateByModelList(const std::vector<Ptr<QuestFriendModel>>& models);
  static void DeleteAll() { UpdateByRecordList({}); }
  static void DeleteByUserId(int userId) { Rdb::Instance().Delete<QuestFriendRecord>(userId); }
};

}  // namespace Varek::Model::QuestOutBattle
