#include "game/controller/relation_ship/RelationShipFlow.h"

#include "game/controller/common/BaseController.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::RelationShip {

void AskAboutRelation(BaseController& screen, const std::string& question, const RelationCall& call, int userId,
                      OnRelation onChanged) {
  const Callback<> send = Guarded(&screen, [=, &screen] {
    call({.targetUserId = userId},
         Guarded(&screen,
                 [onChanged](const SetRelationDataVarekRes& answer) {
                   if (answer.success) onChanged(answer);
                 }),
         Guarded(&screen, [&screen](const auto& errors) { screen.OnShowErrorPopup(errors); }));
  });
  screen.OnShowPopup(
      BaseController::CommonQuestionPopupName,
      GeneralPopupView::InitData{
          .description = LocalizationManager::LocalizeScript(question), .okAct = send, .isAndroidBackEnable = true});
}

void AskToFollow(BaseController& screen, bool isFollowedBack, int userId, OnRelation onChanged) {
  AskAboutRelation(
      screen, "プレイヤーをフォローしますか？",
      isFollowedBack ? RelationShipApi::AcceptFriendRelationVarek : RelationShipApi::RegistFriendRelationVarek, userId,
      std::move(onChanged));
}

void AskToUnfollow(BaseController& screen, int userId, OnRelation onChanged) {
  AskAboutRelation(screen, "フォローを解除しますか？", RelationShipApi::SetDeleteRelationVarek, userId,
                   std::move(onChanged));
}

}  // namespace Varek::Controller::RelationShip
