/*
 * Changes a relation in one common way: ask in a popup, send the call from its OK, then pass on a
 * successful answer. Before the screen's own callback runs, the new relation is written into the
 * search results kept in the screen history. AskToFollow and AskToUnfollow merely choose the
 * question and the call.
 */
#include "game/controller/relation_ship/RelationShipFlow.h"

#include "game/controller/common/BaseController.h"
#include "game/event_handler/relation_ship/FriendListInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::RelationShip {

namespace {

using Model::RelationShip::RelationShipModel;

bool IsFollowed(const RelationShipModel& player) {
  using enum RelationShipStatusEnum;
  return player.Relationship() == Follow || player.Relationship() == Friend;
}

// The player may come back to what a search has found. To be offered there to unfollow a friend once more would do
// harm: the second time it is the friend's own follow that ends.
void RememberInSearches(const RelationShipModel& changed) {
  for (const auto& entry : Common::ScreenHistory::queueDatas()) {
    // History entries of other screens give null here and are passed over.
    auto* search = entry.initial.As<FriendSearchResultInitialData>();
    if (!search) continue;
    for (auto& player : search->relationshipModelList) {
      if (player.userId != changed.userId) continue;
      // Must come before the player is overwritten, as it compares old and new. From Follow to
      // None it adds 0 - 1 = -1, from Followed to Friend 1 - 0 = 1, and from Follow to Friend
      // nothing.
      search->relationshipNum += IsFollowed(changed) - IsFollowed(player);
      player = changed;
    }
  }
}

}  // namespace

void AskAboutRelation(BaseController& screen, const std::string& question, const RelationCall& call, int userId,
                      OnRelation onChanged) {
  // The popup's OK comes after this function has returned, so call, userId and onChanged are
  // copied. The screen stays a reference, which is why both callbacks are guarded by it.
  const Callback<> send = Guarded(&screen, [=, &screen] {
    call({.targetUserId = userId},
         Guarded(&screen,
                 [onChanged](const SetRelationDataVarekRes& answer) {
                   if (!answer.success) return;
                   RememberInSearches({answer.relationshipData});
                   onChanged(answer);
                 }),
         screen.ShowErrors());
  });
  screen.OnShowPopup(BaseController::CommonQuestionPopupName,
                     GeneralPopupView::InitData{.description = question, .okAct = send, .isAndroidBackEnable = true});
}

void AskToFollow(BaseController& screen, bool isFollowedBack, int userId, OnRelation onChanged) {
  AskAboutRelation(
      screen, LocalizationManager::LocalizeScript("プレイヤーをフォローしますか？"),
      isFollowedBack ? RelationShipApi::AcceptFriendRelationVarek : RelationShipApi::RegistFriendRelationVarek, userId,
      std::move(onChanged));
}

void AskToUnfollow(BaseController& screen, int userId, OnRelation onChanged) {
  AskAboutRelation(screen, LocalizationManager::LocalizeScript("フォローを解除しますか？"),
                   RelationShipApi::SetDeleteRelationVarek, userId, std::move(onChanged));
}

}  // namespace Varek::Controller::RelationShip
