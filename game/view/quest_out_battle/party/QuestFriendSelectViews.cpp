/*
 * Fills the friend list, the counter, the sort label and the sort popup from the friend selection
 * models. The list keeps all friends, lets the pager cut out one page, and builds rows from that
 * page alone. The popup keeps its own copy of the sort choice, so pressing its buttons leaves the
 * model as it was until someone reads the choice back.
 */
#include "game/view/quest_out_battle/party/QuestFriendSelectViews.h"

#include "engine/core/scene/SceneManager.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/global/language/LocalizationManager.h"
#include "game/util/PlayerText.h"

namespace Varek::View::QuestOutBattle {

using Card::ShowPart;
using Define = QuestOutBattleDefine;
using SortParamType = QuestFriendSelectModel::SortParamType;
using SortOrderByType = QuestFriendSelectModel::SortOrderByType;

PREFAB("Popup/QuestFriendSelect/FriendSelectSortingPopupParts", FriendSelectSortingPopupParts);

void QuestJoinFriendParts::Initialize(const Ptr<QuestFriendModel>& member) {
  const auto& data = member->questFriendDataModel;
  userId = data.userId;
  friendUserNameValueText->SetText(WithoutEffect(data.name));
  friendUserRankValueText->SetText(LocalizationManager::Localize(19597, "Rank") + "." + std::to_string(data.level));
  friendIconImageList->Show(QuestRelationshipIcons::IndexOf(data.relationshipType));
  power->Show(data);
  jobParts->SetQuestJoinView(*member);
  // The button is wired as optional, so the same row also serves lists where nothing can be
  // chosen.
  if (questSelectJoinFriendButton) questSelectJoinFriendButton->Set(member);
}

void QuestFriendSelectList::Initialize(QuestFriendModels friends) {
  questFriendModelList = std::move(friends);
  ShowPart(friendNothingText, questFriendModelList.empty());
  // The pager gets the whole list and returns the page to show, so this must follow the assignment
  // of questFriendModelList.
  SetFriendListScrollView(PagerParts->InitPager(Define::maxFriendListItemPerPage, questFriendModelList));
}

void QuestFriendSelectList::SetFriendListScrollView(const QuestFriendModels& page) {
  // The row filler captures the page by value, because the reference may no longer be valid once
  // this call has returned. The chosen mark is read from the model each time a row is filled.
  scroller->Show<QuestJoinFriendParts>(questJoinFriendPartsCellView, static_cast<int>(page.size()),
                                       [page](QuestJoinFriendParts& row, int index) {
                                         row.Initialize(page[index]);
                                         row.SetQuestJoinFriendSelect(page[index]->hasSetJoinFriend);
                                       });
}

void FriendSelectCountParts::Initialize(const QuestFriendSelectModel& model) {
  friendSelectCountValueText->SetText(Format("{0}/{1}", model.SelectedFriendCount(), Define::maxQuestFriendNum));
}

void FriendSelectSortingSelectParts::Initialize(const QuestFriendSelectModel& model) {
  // Each choice has two outcomes: whatever isn't Rank is labelled as total power, and below,
  // whatever isn't Asc is labelled as descending.
  const auto& key =
      model.SortParam() == SortParamType::Rank ? Define::sortParamRankText : Define::sortParamTotalPowerText;
  const auto& order =
      model.SortOrderBy() == SortOrderByType::Asc ? Define::sortOrderByAscText : Define::sortOrderByDescText;
  SetLabel(Format("{0}|{1}", key(), order()));
}

void FriendSelectSortingPopupParts::OnCreate() {
  // Each handler captures its own copy of the counter, so the first button sends 0 and the second
  // 1. These numbers are cast to the enum later, so the order of the buttons must match the enum's
  // values.
  for (int i = 0; const auto& button : sortingTypeButtons)
    button->onClick.Add([this, type = i++] { OnSetSortingTypeButton(type); });
  for (int i = 0; const auto& button : sortingUpDownButtons)
    button->onClick.Add([this, order = i++] { OnSetUpDownSortingButton(order); });
}

bool FriendSelectSortingPopupParts::SetData(const BaseInitialData& data) {
  const auto* model = data.As<Ptr<QuestFriendSelectModel>>();
  if (!model) return false;
  // Uses the same methods as a press, so the popup opens with the model's current sorting both
  // marked and stored.
  OnSetUpDownSortingButton(static_cast<int>((*model)->SortOrderBy()));
  OnSetSortingTypeButton(static_cast<int>((*model)->SortParam()));
  return true;
}

void FriendSelectSortingPopupParts::OnSetUpDownSortingButton(int orderType) {
  // Compares each button's position with the chosen number, so choosing 1 hides the mark of button
  // 0 and shows that of button 1.
  for (int i = 0; const auto& button : sortingUpDownButtons) ShowPart(button->chosenImage, i++ == orderType);
  sortOrderBy = static_cast<SortOrderByType>(orderType);
}

void FriendSelectSortingPopupParts::OnSetSortingTypeButton(int sortingType) {
  for (int i = 0; const auto& button : sortingTypeButtons) ShowPart(button->chosenImage, i++ == sortingType);
  sortParam = static_cast<SortParamType>(sortingType);
}

}  // namespace Varek::View::QuestOutBattle
