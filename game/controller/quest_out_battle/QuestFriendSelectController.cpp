/*
 * Lets the player sort, search and mark friends on one shared model, which is built from the
 * friend list that StartSequence requests. Clicks and search input change the model first and then
 * redraw the parts that depend on it. Marks stay in the model until Decide writes them to the
 * local data and sends them, and only a successful request leads back to the previous scene.
 */
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/controller/quest_out_battle/QuestPartyScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/quest_out_battle/QuestScreenButtons.h"
#include "game/view/quest_out_battle/party/QuestFriendSelectViews.h"

namespace Varek::Controller::QuestOutBattle {

namespace Views = View::QuestOutBattle;

// The player marks up to four friends who may join. Nothing is kept of that without the decide button.
class QuestFriendSelectController : public QuestPartyScreen,
                                    public IQuestFriendSelectEventHandller,
                                    public IPagerEventHandler {
 public:
  void OnClickShowSortSettingPopupButton() override {
    OnShowPopup(QuestOutBattleDefine::popupNameAsQuestFriendSortingPopup, model);
  }

  void OnClickDecideSortSettingButton(Ref<PopupView> popupView) override {
    // The choice is read while the popup is still open; it is hidden only after the model has
    // taken over both values.
    const auto choice = popupView->GetComponent<Views::FriendSelectSortingPopupParts>();
    model->SetSortParam(choice->SortOrderBy(), choice->SortParam());
    OnHidePopup(popupView);
    ShowList();
  }

  void OnEndEditNameSearchInputField(const std::string& inputFieldText) override {
    model->SetNameSearchCondition(inputFieldText);
    ShowList();
  }

  void OnClickSelectJoinFriendButton(Ptr<QuestFriendModel> member) override {
    // A tap on a friend who cannot be selected is dropped without a message.
    if (!model->CanSelectFriend(*member)) return;
    model->SelectJoinFriend(*member);
    friendSelectCountParts->Initialize(*model);
    // Order and search have not changed, so the marks are updated in place and ShowList is not
    // needed.
    questFriendSelectList->UpdateSelectJoinFriend();
  }

  void OnClickDecideJoinFriendButton() override { StartTask(Decide()); }
  void OnPagerPrevArrowClicked() override { questFriendSelectList->PrevPage(); }
  void OnPagerNextArrowClicked() override { questFriendSelectList->NextPage(); }

 private:
  void OnCreate() override {
    UseBackgroundOfArcUpTo(QuestMapGroupType::Real);
    QuestPartyScreen::OnCreate();
  }

  void OnStart() override { StartTask(StartSequence()); }

  Routine StartSequence() {
    IEventMask::Instance()->Show(MaskType::Transition);
    const auto friends = co_await Api::GetFriendList();
    // Without a friend list there is no model to draw from, so the screen's entry animation is not
    // started either.
    if (!friends) co_return;
    model = MakePtr<QuestFriendSelectModel>(QuestFriendModelFactory::CreateList(*friends));
    titleText->SetText(QuestOutBattleDefine::sceneTitleQuestUnitTop());
    friendSelectCountParts->Initialize(*model);
    ShowList();
    // Lets the frame in which the list was filled come to its end before the animation begins.
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  void ShowList() {
    friendSelectSortingSelectParts->Initialize(*model);
    questFriendSelectList->Initialize(model->QuestFriendModelList());
  }

  Routine Decide() {
    // SetUnitInfo takes no arguments, so the marks go into the local data before it is called.
    model->UpdateLocalData();
    if (co_await Api::SetUnitInfo()) OnTransitionSceneBackStart();
  }

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(Views::FriendSelectCountParts, friendSelectCountParts);
  WIRED(Views::QuestNameSearchInputField, nameSearchInputField);
  WIRED(Views::FriendSelectSortingSelectParts, friendSelectSortingSelectParts);
  WIRED(Views::QuestFriendSelectList, questFriendSelectList);
  WIRED(Views::QuestDecideJoinFriendButton, decideButton);
  // Created by StartSequence once the friend list has arrived; the handlers that read or change it
  // count on that.
  Ptr<QuestFriendSelectModel> model;
};

SCENE("QuestFriendSelect", QuestFriendSelectController);

}  // namespace Varek::Controller::QuestOutBattle
