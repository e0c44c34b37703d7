/*
 * Shows the players a search has found and lets them be followed or unfollowed. It fetches nothing
 * itself: the players, the counts and the kind of search arrive as initial data and are kept in
 * found. After a change, Updating brings the count, the stored list and the row on screen into
 * line with the server's answer.
 */
#include "game/controller/common/BaseController.h"
#include "game/controller/relation_ship/RelationShipFlow.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/event_handler/relation_ship/FriendListInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModel.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/relation_ship/FriendListView.h"

namespace Varek::Controller::RelationShip {

using namespace EventHandler::RelationShip;
using Model::RelationShip::RelationShipListButtonType;
using Model::RelationShip::RelationShipModelFactory;

// The players whom a search has found, in its order.
class FriendSearchResultController : public BaseController,
                                     public IRelationShipRegistConfirmPopupButtonEventHandler,
                                     public IRelationShipReleaseConfirmPopupButtonEventHandler,
                                     public ICharacterPartsClickEventHandler {
 public:
  using InitialData = FriendSearchResultInitialData;

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override {
    // This is a copy, so the changes Updating makes to it don't reach the data it came from.
    // RelationShipFlow corrects the searches in the screen history separately.
    if (const auto* given = data.As<InitialData>()) found = *given;
  }

  void OnRelationShipRegistConfirmPopupButtonClicked(Row row) override {
    using enum RelationShipStatusEnum;
    const auto relation = row->GetRelationshipModel().Relationship();
    // Unlike the friend list, this screen explains why a follow isn't possible. Past these two
    // checks the player is either unrelated or already a follower, and a follower is answered with
    // the accepting call.
    if (relation == Follow || relation == Friend) return Tell("フォロー済みプレイヤーです。");
    if (relation == Block) return Tell("ブロック済みプレイヤーであるため、\nフォローできません。");
    AskToFollow(*this, relation == Followed, row->GetRelationshipModel().userId, Updating(row));
  }

  void OnRelationShipReleaseConfirmPopupButtonClicked(Row row) override {
    AskToUnfollow(*this, row->GetRelationshipModel().userId, Updating(row));
  }

  void OnStatusChangeButtonClicked() { friendListScrollView->SwitchListStatus(); }

  void OnClickCharacter(CharacterModelPtr job) override { BaseController::OnClickCharacter(std::move(job)); }
  void OnPressCharacter(CharacterModelPtr job) override {
    if (!job) return;
    OnTransitionSceneStart("ProfileTop", Profile::ProfileTopInitialData{.userId = job->UserId()});
  }

 private:
  void OnStart() override {
    statusChangeButton->onClick.Add({this, &FriendSearchResultController::OnStatusChangeButtonClicked});
    StartTask(Open());
  }

  Routine Open() {
    IEventMask::Instance()->Show(MaskType::Transition);
    // Title and count come from found, so Initialize must have run before. With no request to wait
    // for, the one pause is the end of the frame.
    SetFriendListView();
    friendListScrollView->SetFriendListScrollView(found.relationshipModelList, found.buttonType, 0);
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  void SetFriendListView() {
    // Two kinds of search lead here. A kind other than the player ID gets the friend pass title.
    const bool isById = found.buttonType == RelationShipListButtonType::PlayerIdInputButton;
    titleText->SetText(LocalizationManager::LocalizeScript(isById ? "プレイヤーID検索" : "フレンドパス検索"));
    // Follows out of the most allowed, such as "12/100". Updating calls this method again when the
    // first number changes.
    relationShipValueText->SetText(fmt::format("{}/{}", found.relationshipNum, found.relationshipMaxNum));
  }

  // Takes the untranslated text and localizes it here, so callers must not do so themselves.
  void Tell(const char* text) {
    OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript(text),
                                                              .isAndroidBackEnable = true});
  }

  OnRelation Updating(Row row) {
    return [this, row](const SetRelationDataVarekRes& answer) {
      const auto player = RelationShipModelFactory::Create(answer.relationshipData);
      // Adds a change and doesn't count afresh, so it must run once for an answer. It also has to
      // come before SetFriendListView, which prints the sum.
      found.relationshipNum += View::RelationShip::FollowChangeOf(player.Relationship());
      SetFriendListView();
      // The list in found and the row on screen are updated separately; leaving out either would
      // make the two disagree about this player.
      View::RelationShip::ReplacePlayer(found.relationshipModelList, player);
      // Data before UI: SetUI is given the button type alone and draws the player set here.
      row->SetData(player);
      row->SetUI(found.buttonType);
    };
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, relationShipValueText);
  WIRED(Button, statusChangeButton);
  WIRED(FriendListScrollView, friendListScrollView);
  InitialData found;
};
SCENE("FriendSearchResult", FriendSearchResultController);

}  // namespace Varek::Controller::RelationShip
