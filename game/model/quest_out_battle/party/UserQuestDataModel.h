/*
 * Gives typed access to the player's one row of join settings, with defaults and a flag in place
 * of a row not yet stored.
 */
#pragma once
#include "game/data/quest_out_battle/QuestStoredRecords.h"
#include "game/model/common/SingleRow.h"

namespace Varek::Model::QuestOutBattle {

// Who may join the player's battles. Before anything is stored, anyone may.
struct UserQuestDataModel : UserQuestDataRecord {
  // False when no row is stored and the other fields are only defaults.
  bool exists{};

  QuestJoinStatus JoinStatus() const { return static_cast<QuestJoinStatus>(joinStatus); }
};

// The base is private, so callers get the GetRecord below, which is empty while there is no row,
// instead of SingleRow's.
class UserQuestDataModelRepository : Common::SingleRow<UserQuestDataRecord> {
 public:
  using SingleRow::UpdateRecord;

  static UserQuestDataModel GetOwnData();
  static std::optional<UserQuestDataRecord> GetRecord() { return Find(); }
  static UserQuestDataRecord CreateRecord();

  static void SetJoinStatus(QuestJoinStatus status) { Set(&UserQuestDataRecord::joinStatus, status); }
  static void SetJoinFriend(int joinFriend1, int joinFriend2, int joinFriend3, int joinFriend4);
  static void SetJoinFriendByJoinFriendRecordList(std::vector<QuestFriendRecord> joinFriendList);  // the first four
  static void DeleteByUserId(int userId);
  static bool IsJoinFriendByUserId(int userId);
};

}  // namespace Varek::Model::QuestOutBattle
