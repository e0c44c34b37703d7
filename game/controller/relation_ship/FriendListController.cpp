/*
 * Shows one list of related or recommended players and lets the player follow, unfollow, remove or
 * unblock those in it. The button type in the initial data decides which players are fetched, and
 * what becomes of a row after a change. Each change goes through the question and call of
 * RelationShipFlow, whose callback then updates or removes the row. The transition mask goes up
 * before the fetch and the animation starts after the list is filled, so a failed fetch leads back
 * instead of showing an empty screen.
 */
#include "game/controller/common/BaseController.h"
#include "game/controller/relation_ship/RelationShipFlow.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/friend/FriendEvents.h"
#include "game/event_handler/profile/ProfileTopInitialData.h"
#include "game/event_handler/relation_ship/FriendListInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/model/character/CharacterModel.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/friend/FriendPopups.h"
#include "game/view/relation_ship/FriendListView.h"

namespace Varek::Controller::RelationShip {

using namespace EventHandler::RelationShip;
using Model::RelationShip::RelationShipListButtonType;
using Model::RelationShip::RelationShipModelFactory;
using Net::Http::RelationShip::RelationshipDataRes;
using enum Model::RelationShip::RelationShipListButtonType;

// One of the lists of players: recommended ones, follows, followers, followers to be removed, or blocked ones.
class FriendListController : public BaseController,
                             public IRelationShipRegistConfirmPopupButtonEventHandler,
                             public IRelationShipReleaseConfirmPopupButtonEventHandler,
                             public IRelationShipDeleteConfirmPopupButtonEventHandler,
                             public IBlockReleaseConfirmPopupButtonEventHandler,
                             public ICharacterPartsClickEventHandler,
                             public IPagerEventHandler,
                             public IRelationShipSortPopupOkButtonEventHandler {
 public:
  using InitialData = FriendListInitialData;

  bool IsAutoTransition() const override { return false; }
  // Data of another type is ignored, and the screen then opens as the follow list, the default of
  // the field below.
  void Initialize(const BaseInitialData& data) override {
    if (const auto* given = data.As<InitialData>()) initial = *given;
  }

  void OnRelationShipRegistConfirmPopupButtonClicked(Row row) override {
    // A follow is offered to players with no relation and to those who follow the own player; with
    // another status the press does nothing. The second kind is answered with the accepting call,
    // which isFollowed selects.
    const auto relation = row->GetRelationshipModel().Relationship();
    const bool isFollowed = relation == RelationShipStatusEnum::Followed;
    if (isFollowed || relation == RelationShipStatusEnum::None)
      AskToFollow(*this, isFollowed, row->GetRelationshipModel().userId, Updating(row));
  }

  void OnRelationShipReleaseConfirmPopupButtonClicked(Row row) override {
    // Someone no longer followed has no place in the follow list, so the row goes. In the other
    // lists the player still belongs, and the row is redrawn with the new relation.
    const bool leavesList = initial.buttonType == FollowListButton;
    AskToUnfollow(*this, row->GetRelationshipModel().userId, leavesList ? Removing(row) : Updating(row));
  }

  // Sends the same call as AskToUnfollow. What differs is the question, and that the row leaves
  // the list whichever list it is.
  void OnRelationShipDeleteConfirmPopupButtonClicked(Row row) override {
    AskAboutRelation(*this, LocalizationManager::LocalizeScript("フォロワーを削除しますか？"),
                     RelationShipApi::SetDeleteRelationVarek, row->GetRelationshipModel().userId, Removing(row));
  }

  void OnBlockReleaseConfirmPopupButtonClicked(Row row) override {
    constexpr TextKey question{50408};
    AskAboutRelation(*this, LocalizationManager::ReplaceLinebreaker(question()),
                     RelationShipApi::SetUnblockRelationVarek, row->GetRelationshipModel().userId, Removing(row));
  }

  void OnPressCharacter(CharacterModelPtr job) override { OnClickCharacter(std::move(job)); }
  void OnClickCharacter(CharacterModelPtr job) override {
    if (!job) return;
    OnTransitionSceneStart("ProfileTop", Profile::ProfileTopInitialData{.userId = job->UserId()});
    // Page and scroll position are read from the view, as the player may have moved since the
    // screen opened. Put into the initial data, they reach SetData through Open when the screen is
    // built from that data again.
    UpdateCurrentInitialData(InitialData{.buttonType = initial.buttonType,
                                         .anchoredPosition = friendListView->AnchoredPosition(),
                                         .currentPage = friendListView->CurrentPage()});
  }

  void OnPagerPrevArrowClicked() override { friendListView->GoToPrevPage(); }
  void OnPagerNextArrowClicked() override { friendListView->GoToNextPage(); }
  void OnSortButtonClicked() {
    OnShowPopup("UserSortingPopupParts", UserSortingPopupParts::InitData{initial.buttonType});
  }
  void OnRelationshipSortPopupOkButtonClicked() override {
    // Sort first, then refresh, so that the rows are drawn in the new order.
    friendListView->SortList();
    friendListView->RefreshScrollView();
  }

 private:
  void OnStart() override {
    friendListView->sortButton->onClick.Add({this, &FriendListController::OnSortButtonClicked});
    StartTask(Open());
  }

  Routine Open() {
    IEventMask::Instance()->Show(MaskType::Transition);
    const auto answer = co_await FetchList();
    // The error callback set in FetchList starts the way back, so neither the view nor the
    // animation is touched here.
    if (!answer) co_return;
    // SetUI takes no arguments and relies on the data given here, so the two calls can't change
    // places.
    friendListView->SetData(initial.buttonType, initial.anchoredPosition, initial.currentPage, *answer);
    friendListView->SetUI();
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  RoutineOf<std::optional<RelationshipDataRes>> FetchList() {
    const ApiErrors onError = ShowErrors([this] { OnTransitionSceneBackStart(); });
    // Recommendations have a request of their own; the other lists share one that takes the names
    // of the relations wanted.
    if (initial.buttonType == RecommendListButton) {
      const auto answer = co_await RelationShipApi::GetRecommendRelationVarek({}, {}, onError);
      co_return answer ? std::optional(*answer) : std::nullopt;
    }
    // The follower list and the list for removing followers both fall through to "FOLLOWED": they
    // hold the same players and differ in the button type given to the view.
    const char* relation = initial.buttonType == BlockListButton    ? "BLOCK"
                           : initial.buttonType == FollowListButton ? "FOLLOW"
                                                                    : "FOLLOWED";
    std::vector<std::string> relations{relation};
    // Friends follow each other, so they belong among the follows as well as the followers. The
    // follow list thus asks for FOLLOW and FRIEND, the block list for BLOCK alone.
    if (initial.buttonType != BlockListButton) relations.push_back("FRIEND");
    const auto answer =
        co_await RelationShipApi::GetRelationDataListVarek({.relationShip = std::move(relations)}, {}, onError);
    co_return answer ? std::optional(*answer) : std::nullopt;
  }

  // A row may have gone with its page when the answer comes.
  OnRelation Updating(Row row) {
    // AskAboutRelation calls this after a successful answer. The new model is built from that
    // answer, so the row shows the relation as the server has it.
    return [this, row](const SetRelationDataVarekRes& answer) {
      if (row) friendListView->UpdateTargetList(row, RelationShipModelFactory::Create(answer.relationshipData));
    };
  }
  OnRelation Removing(Row row) {
    // The answer is ignored: the row goes whatever relation the server reports.
    return [this, row](const auto&) {
      if (row) friendListView->RemoveTargetList(row);
    };
  }

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(FriendListView, friendListView);
  InitialData initial{.buttonType = FollowListButton};
};
SCENE("FriendList", FriendListController);

}  // namespace Varek::Controller::RelationShip
