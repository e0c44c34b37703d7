/*
 * Keeps the player's single row of join settings, whose four friend slots hold user ids, with 0
 * for an empty one. The friend setters read the row, change the slots and write it back whole,
 * while GetOwnData and IsJoinFriendByUserId allow for a row that does not exist yet.
 */
#include "game/model/quest_out_battle/party/UserQuestDataModel.h"

#include <algorithm>

namespace Varek::Model::QuestOutBattle {

static constexpr int UserQuestDataRecord::* friendSlots[] = {
    &UserQuestDataRecord::joinFriend1, &UserQuestDataRecord::joinFriend2, &UserQuestDataRecord::joinFriend3,
    &UserQuestDataRecord::joinFriend4};

UserQuestDataModel UserQuestDataModelRepository::GetOwnData() {
  const auto row = Find();
  return {row.value_or(UserQuestDataRecord()), row.has_value()};
}

UserQuestDataRecord UserQuestDataModelRepository::CreateRecord() {
  UpdateRecord({});
  return {};
}

void UserQuestDataModelRepository::SetJoinFriend(int joinFriend1, int joinFriend2, int joinFriend3, int joinFriend4) {
  // Starting from the stored row keeps joinStatus. SingleRow is named because this class's own
  // GetRecord returns an optional.
  auto row = SingleRow::GetRecord();
  row.joinFriend1 = joinFriend1;
  row.joinFriend2 = joinFriend2;
  row.joinFriend3 = joinFriend3;
  row.joinFriend4 = joinFriend4;
  UpdateRecord(row);
}

void UserQuestDataModelRepository::SetJoinFriendByJoinFriendRecordList(std::vector<QuestFriendRecord> friends) {
  // Cuts a longer list and pads a shorter one, so that the four reads below are valid.
  friends.resize(std::size(friendSlots));
  SetJoinFriend(friends[0].userId, friends[1].userId, friends[2].userId, friends[3].userId);
}

void UserQuestDataModelRepository::DeleteByUserId(int userId) {
  auto row = SingleRow::GetRecord();
  // Slots do not move up: 5, 8, 9, 0 without 8 becomes 5, 0, 9, 0.
  for (const auto slot : friendSlots)
    if (row.*slot == userId) row.*slot = 0;
  UpdateRecord(row);
}

bool UserQuestDataModelRepository::IsJoinFriendByUserId(int userId) {
  const auto row = Find();
  return row && std::ranges::any_of(friendSlots, [&](auto slot) { return (*row).*slot == userId; });
}

}  // namespace Varek::Model::QuestOutBattle
