/*
 * Shows the party of a result, one row for each member, and a line about friend medals. Initialize
 * fills the rows, and each row remembers its member's id. When a relation changes later,
 * UpdateRelationship finds the row by that id and redraws only its icon and buttons.
 */
#include "game/view/quest_out_battle/party/QuestUnitUserList.h"

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/util/PlayerText.h"

namespace Varek::View::QuestOutBattle {

using Card::ShowPart;
using Define = QuestOutBattleDefine;
using enum RelationShipStatusEnum;

// The numbers are places in relationshipList, not the enum's own values. None and Block both fall
// through to 2.
int QuestRelationshipIcons::IndexOf(RelationShipStatusEnum relation) {
  return relation == Friend ? 0 : relation == Follow ? 1 : relation == Followed ? 3 : 2;
}

void QuestRelationshipIcons::Show(int index) {
  for (int i = 0; const auto& icon : relationshipList) ShowPart(icon, i++ == index);
}

void QuestUnitUser::Initialize(const QuestFriendModel& member) {
  const auto& data = member.questFriendDataModel;
  userId = data.userId;
  jobParts->SetQuestJoinView(member);
  SetUserName(WithoutEffect(data.name));
  SetRank(data.level);
  SetRelationship(data.relationshipType);
  SetTotalPower(data.totalPower);
  followButton->SetUserId(userId);
  blockReleaseButton->SetUserId(userId);
  SetFriendBatch(member);
}

void QuestUnitUser::SetRank(int rank) {
  // Pads short ranks to three characters: 5 gets a space on both sides, 42 gets one in front, and
  // 150 stays as it is.
  const std::string number = (rank < 100 ? " " : "") + ToStringExtand::ToStringWithComma(rank) + (rank < 10 ? " " : "");
  friendUserRankValueText->SetText(LocalizationManager::LocalizeBoot(Define::sortParamRankText.key).value_or("") + "." +
                                   number);
}

// At most one button shows: follow while the player does not follow the member, release once they
// do. A block gets neither, and -1 hides its icon too, although IndexOf would give 2.
void QuestUnitUser::SetRelationship(RelationShipStatusEnum relation) {
  relationshipIcons->Show(relation == Block ? -1 : QuestRelationshipIcons::IndexOf(relation));
  ShowPart(followButton, relation == Followed || relation == None);
  ShowPart(blockReleaseButton, relation == Follow || relation == Friend);
}

void QuestUnitUser::SetTotalPower(int power) { totalPowerValueText->SetText(ToStringExtand::ToStringWithComma(power)); }

void QuestUnitUser::SetFriendBatch(const QuestFriendModel& member) {
  ShowPart(questResultFriendBatchImage, member.questFriendDataModel.IsPlayer());
}

void QuestUnitUserList::Initialize(const QuestResultModel& result) {
  const auto& members = result.friendModelList;
  // Runs over the rows, not the members: with two members the last two rows are hidden, and a
  // fifth member would get no row. The second test keeps members[i] in range.
  for (size_t i = 0; i < questUnitUserList.size(); i++) {
    ShowPart(questUnitUserList[i], i < members.size());
    if (i < members.size()) questUnitUserList[i]->Initialize(*members[i]);
  }
  SetFriendMedalText(result.MedalNum(), result.questResultDataModel);
  ShowPart(questResultRewardValueText, result.questResultDataModel.hasPlayedWithFriendOrGuildMember);
}

// Medals won are tested first, so a player who gets 2 and is at the limit still reads about the 2.
// The limit is mentioned only when there were none.
void QuestUnitUserList::SetFriendMedalText(int medalNum, const QuestResultDataModel& data) {
  if (medalNum > 0) return questResultRewardValueText->SetText(Define::friendMedalTextWhenGetMedal(medalNum));
  if (!data.hasReachedMaxMedalNumLimit) return questResultRewardValueText->SetText("");
  questResultRewardValueText->SetText(data.isRoyalUser ? Define::friendMedalTextWhenNotGetMedalRoyalUser()
                                                       : Define::friendMedalTextWhenNotGetMedal());
}

void QuestUnitUserList::UpdateRelationship(const QuestFriendModel& member) {
  const auto& data = member.questFriendDataModel;
  for (const auto& row : questUnitUserList)
    if (row->UserId() == data.userId) row->SetRelationship(data.relationshipType);
}

}  // namespace Varek::View::QuestOutBattle
