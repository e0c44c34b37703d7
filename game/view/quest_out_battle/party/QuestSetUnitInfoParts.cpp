/*
 * Shows the setting of who may join and the friends chosen for it. Initialize stores whether there
 * are any friends, fills their list, and then leaves the rest to SetView, which can also be called
 * alone when the setting changes.
 */
#include "game/view/quest_out_battle/party/QuestSetUnitInfoParts.h"

#include "game/view/common/Copies.h"

namespace Varek::View::QuestOutBattle {

void QuestSetUnitInfoToggleParts::SetToggle(QuestSetUnitInfoViewType chosen) {
  for (const auto& toggle : toggles) toggle->SetQuestSetUnitInfoToggle(chosen);
}

void JoinFriendListView::Initialize(const QuestFriendModels& friends) {
  // AddItem just appends, so the rows of an earlier call have to go first or friends would appear
  // twice.
  DestroyCopies(questJoinFriendPartsList);
  for (const auto& member : friends) AddItem(member);
}

void JoinFriendListView::AddItem(const Ptr<QuestFriendModel>& member) {
  questJoinFriendPartsList.emplace_back(AddCopy(rowTemplate, joinFriendListScrollView->Content().Get()))
      ->Initialize(member);
}

void QuestSetUnitInfoParts::Initialize(const QuestSetUnitInfoModel& model) {
  // Must come before SetView, which reads it to decide on the notice about missing friends.
  hasJoinFriend = model.ExitsJoinFriend();
  joinFriendListView->Initialize(model.questFriendModelList);
  SetView(model.viewType);
}

void QuestSetUnitInfoParts::SetView(QuestSetUnitInfoViewType viewType) {
  const bool isSpecificFriend = viewType == QuestSetUnitInfoViewType::SpecificFriend;
  setUnitInfoToggleParts->SetToggle(viewType);
  friendSelectButton->SetInteractable(isSpecificFriend);
  Card::ShowPart(nothingGroundImage, !isSpecificFriend);
  Card::ShowPart(joinFriendNothingText, isSpecificFriend && !hasJoinFriend);
}

}  // namespace Varek::View::QuestOutBattle
