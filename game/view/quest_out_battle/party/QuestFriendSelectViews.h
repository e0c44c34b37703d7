/*
 * Declares the friend list with its rows, the counter, and the popup that sets the sorting.
 * Presses go to IQuestFriendSelectEventHandller, and the views change when their own methods are
 * called afterwards. A row's button carries the friend's model, while the popup's decide button
 * carries the popup itself, so that the handler can get at the choice made there.
 */
#pragma once
#include "engine/ui/control/ListView.h"
#include "game/event_handler/quest_out_battle/QuestStandByEvents.h"
#include "game/model/quest_out_battle/party/QuestPartyModels.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/deck/status/DeckPowerView.h"
#include "game/view/quest_out_battle/party/QuestUnitUserList.h"

// The choice of the friends who may join.
namespace Varek::View::QuestOutBattle {

class QuestDecideJoinFriendButton
    : public ClickButton<&IQuestFriendSelectEventHandller::OnClickDecideJoinFriendButton> {};

class QuestDecideSortSettingButton : public BaseButton<IQuestFriendSelectEventHandller> {
  void Execute(IQuestFriendSelectEventHandller& controller) override {
    // Finds the popup by walking up from the button, so the button has to sit somewhere beneath a
    // PopupView.
    controller.OnClickDecideSortSettingButton(GetComponentInParent<PopupView>());
  }
};

class QuestSelectJoinFriendButton : public BaseButton<IQuestFriendSelectEventHandller> {
 public:
  // The row calls this whenever it is filled, so a row that is used again for another friend sends
  // the new one.
  void Set(Ptr<QuestFriendModel> value) { questFriendModel = std::move(value); }

 private:
  void Execute(IQuestFriendSelectEventHandller& controller) override {
    controller.OnClickSelectJoinFriendButton(questFriendModel);
  }

  Ptr<QuestFriendModel> questFriendModel;
};

// A friend's row. All of it is a button, where the list is for choosing.
class QuestJoinFriendParts : public Component {
 public:
  void Initialize(const Ptr<QuestFriendModel>& member);
  void SetQuestJoinFriendSelect(bool isChosen) { Card::ShowPart(selectFrame, isChosen); }
  // The id of the friend shown last, or 0 while Initialize hasn't run.
  int UserId() const { return userId; }

 private:
  WIRED(JobParts, jobParts);
  WIRED(Text, friendUserNameValueText);
  WIRED(Text, friendUserRankValueText);
  WIRED(QuestRelationshipIcons, friendIconImageList);
  WIRED(DeckPowerView, power);
  WIRED(Image, selectFrame);
  WIRED_OPTIONAL(QuestSelectJoinFriendButton, questSelectJoinFriendButton);
  // A copy of the model's id, as the row itself keeps no pointer to the friend.
  int userId{};
};

class QuestFriendSelectList : public Component {
 public:
  void Initialize(QuestFriendModels friends);  // from the first page
  // For use after a friend's hasSetJoinFriend has changed. It keeps the page and the stored list,
  // where Initialize would start again from the first page.
  void UpdateSelectJoinFriend() { scroller->Refresh(); }
  // The pager works out the neighbouring page from the full list, which is why that list is handed
  // over at every turn.
  void PrevPage() { SetFriendListScrollView(PagerParts->OnSetCommonPagerPrevArrowButton(questFriendModelList)); }
  void NextPage() { SetFriendListScrollView(PagerParts->OnSetCommonPagerNextArrowButton(questFriendModelList)); }

 private:
  void SetFriendListScrollView(const QuestFriendModels& page);

  WIRED(ListView, scroller);
  WIRED(Text, friendNothingText);
  WIRED(CommonPagerParts, PagerParts);
  WIRED_TEMPLATE(QuestJoinFriendParts, questJoinFriendPartsCellView);
  // The friends of all pages, not just those on view. The pointers are shared with the rows, so a
  // change to a model is seen here too.
  QuestFriendModels questFriendModelList;
};

class FriendSelectCountParts : public Component {
 public:
  void Initialize(const QuestFriendSelectModel& model);

 private:
  WIRED(Text, friendSelectCountValueText);
};

// The button that says how the list is sorted.
class FriendSelectSortingSelectParts
    : public ClickButton<&IQuestFriendSelectEventHandller::OnClickShowSortSettingPopupButton> {
 public:
  void Initialize(const QuestFriendSelectModel& model);
};

// One of two choices of the popup below.
class FriendSortingChoice : public Button {
 public:
  // Public because the popup switches it directly: it shows the mark on one choice and hides it on
  // the other.
  WIRED(Image, chosenImage);
  WIRED(Text, captionText);
};

// It is opened with the Ptr<QuestFriendSelectModel>, and keeps the choice for the screen to read.
class FriendSelectSortingPopupParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  void OnSetUpDownSortingButton(int orderType);
  void OnSetSortingTypeButton(int sortingType);
  QuestFriendSelectModel::SortParamType SortParam() const { return sortParam; }
  QuestFriendSelectModel::SortOrderByType SortOrderBy() const { return sortOrderBy; }

 protected:
  void OnCreate() override;

 private:
  WIRED(Text, titleText);
  // The position in this list is the number cast to SortParamType, so reordering the buttons
  // changes what they mean. The same holds for sortingUpDownButtons and SortOrderByType.
  WIRED_LIST(FriendSortingChoice, sortingTypeButtons, 2);
  WIRED_LIST(FriendSortingChoice, sortingUpDownButtons, 2);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(QuestDecideSortSettingButton, decideButton);
  // Both start at the enum's zero value, and SetData replaces them with the model's sorting.
  QuestFriendSelectModel::SortParamType sortParam{};
  QuestFriendSelectModel::SortOrderByType sortOrderBy{};
};

}  // namespace Varek::View::QuestOutBattle
