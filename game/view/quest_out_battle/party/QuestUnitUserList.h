#pragma once
#include "game/model/quest_out_battle/reward/QuestResultModel.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/quest_out_battle/party/QuestFriendButtons.h"

namespace Varek::View::QuestOutBattle {

// Says how two players stand to each other.
class QuestRelationshipIcons : public Component {
 public:
  static int IndexOf(RelationShipStatusEnum relation);  // a block looks like no relation
  void Show(int index);                                 // any other number: none

 private:
  WIRED_LIST(Text, relationshipList, 4);
};

// Another member of the party, whom the player may follow.
class QuestUnitUser : public Component {
 public:
  void Initialize(const QuestFriendModel& member);
  int UserId() const { return userId; }
  void SetUserName(const std::string& name) { friendUserNameValueText->SetText(name); }
  void SetRank(int rank);
  void SetRelationship(RelationShipStatusEnum relation);
  void SetTotalPower(int power);
  void SetFriendBatch(const QuestFriendModel& member);

 private:
  WIRED(JobParts, jobParts);
  WIRED(Image, questResultFriendBatchImage);
  WIRED(Text, friendUserNameValueText);
  WIRED(Text, friendUserRankValueText);
  WIRED(Text, totalPowerValueText);
  WIRED(QuestRelationshipIcons, relationshipIcons);
  WIRED(QuestFriendFollowButton, followButton);
  WIRED(QuestFriendReleaseButton, blockReleaseButton);
  int userId{};
};

// The party of a result, and the medals that it has brought.
class QuestUnitUserList : public Component {
 public:
  void Initialize(const QuestResultModel& result);
  void SetFriendMedalText(int medalNum, const QuestResultDataModel& data);
  void UpdateRelationship(const QuestFriendModel& member);

 private:
  WIRED_LIST(QuestUnitUser, questUnitUserList, 4);
  WIRED(Text, questResultRewardValueText);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestUnitUserList;
}  // namespace Varek
