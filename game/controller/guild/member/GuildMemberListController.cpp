/*
 * Fetches and shows the members of a guild and handles leaving, dissolving and removing.
 * InitializeModel turns away players whose guild is gone before it asks the server, then fills
 * guildMemberListModel, from which InitializeView draws. The requests that remove a member return
 * a new list, which Refresh puts into the same model. The scroll position travels through the
 * page's own initial data, so that it survives a visit to a character.
 */
#include "game/controller/guild/member/GuildMemberListController.h"

#include "game/config/guild/GuildDefine.h"
#include "game/controller/guild/FormerGuild.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/guild/member/GuildMemberPopups.h"

namespace Varek::Controller::Guild {

SCENE("GuildMemberList", GuildMemberListController);

using Ways = GuildControllerExtension;

void GuildMemberListController::Initialize(const BaseInitialData& data) {
  GuildPageController::Initialize(data);
  // Only data written by KeepPlace carries a position. With plain GuildInitialData it stays 0,
  // which InitializeView takes for none.
  if (const auto* left = data.As<GuildMemberListInitialData>()) anchoredPosition = left->anchoredPosition;
}

RoutineOf<bool> GuildMemberListController::InitializeModel() {
  // The model handed to the page may be older than the repository, so the player's membership is
  // looked up there.
  if (initialGuildModel->IsOwnGuild() && !GuildModelRepository::GetOwn()->IsAffiliation()) {
    RemoveCurrentQueueData();
    Ways::TransitionToNotAffiliationScene();
    co_return false;
  }
  if (IsFormerGuild(*initialGuildModel)) {
    LeaveForOwnGuild();
    co_return false;
  }
  const auto answer =
      co_await GuildApi::GuildMemberListById({initialGuildModel->GuildDataModel().guildDataId}, {},
                                             Guarded(this, &GuildControllerApiExtension::OnErrorToMyPage));
  if (!answer) co_return false;
  // A list without the player is passed over, and the rows of an earlier visit would stay.
  initialGuildModel->GuildModel::SetGuildUserModelList({});
  guildMemberListModel.emplace(initialGuildModel, answer->guildMemberList);
  // This test means something only because the list was emptied above: rows from an earlier visit
  // would pass it even if nothing had been taken from the answer.
  if (initialGuildModel->ExistsGuildMember()) co_return true;
  LeaveForOwnGuild();
  co_return false;
}

void GuildMemberListController::InitializeView() {
  guildMemberListParts->Initialize(GuildMemberListParts::ViewType::ShowButton, *guildMemberListModel->GuildModel(),
                                   CharacterAbilitySpecialEffectMstModelRepository::GetValid());
  // The position is used once and set to 0. If the list was left at 350, the first call scrolls
  // there, and a later call from Refresh, after a member was removed, doesn't jump back to it.
  if (const float place = std::exchange(anchoredPosition, 0)) guildMemberListParts->SetAnchoredPosition(place);
}

void GuildMemberListController::KeepPlace() {
  // Replaces the initial data of the current page, the guild included, so that Initialize finds
  // both on the way back.
  UpdateCurrentInitialData(GuildMemberListInitialData{{initialGuildModel}, guildMemberListParts->AnchoredPosition()});
}

void GuildMemberListController::OnClickCharacter(CharacterModelPtr characterModel) {
  // Must come before the base class leaves the page, while the list can still tell its position.
  KeepPlace();
  GuildPageController::OnClickCharacter(std::move(characterModel));
}

void GuildMemberListController::Refresh(const std::vector<GuildMemberInfo>& members) {
  // Counts on a loaded model: the optional is dereferenced without a check.
  guildMemberListModel->UpdateGuildMemberList(members);
  InitializeView();
}

void GuildMemberListController::OnClickGuildLeaveButton() {
  // Leaving and dissolving go on in the same way, since in both cases the player has no guild
  // afterwards.
  GuildControllerApiExtension::ExecLeaveGuild(Ways::TransitionFromFormerGuild);
}

void GuildMemberListController::OnClickGuildDissolutionButton() {
  GuildControllerApiExtension::ExecRemoveGuild(Ways::TransitionFromFormerGuild);
}

void GuildMemberListController::ShowRemoveMemberPopup(int userId, const std::string& userName,
                                                      int removeReservationStatus) {
  // Goes through the current controller, because a static method has no page of its own and may be
  // called while another one is open.
  BaseController::Instance()->OnShowPopup(
      GuildDefine::popupNameAsRemoveMember,
      GuildMemberRemovePopUpParts::InitData{userId, userName, removeReservationStatus});
}

void GuildMemberListController::OnClickRemoveMemberButton(int userId, const std::string& userName,
                                                          int removeReservationStatus) {
  // Where reservations are available, the popup asks first and its button comes back through
  // OnClickRemoveMemberPopupButton. Otherwise the removal is requested at once.
  if (ContentsBlocker::Instance().IsContentAvailable("GuildMemberRemoveReservation"))
    return ShowRemoveMemberPopup(userId, userName, removeReservationStatus);
  GuildControllerApiExtension::ExecRemoveMember(userId, userName, initialGuildModel->GuildDataModel().guildDataId,
                                                [this](const auto& members) { Refresh(members); });
}

void GuildMemberListController::OnClickRemoveMemberPopupButton(int userId, const std::string& userName,
                                                               int removeReservationStatus,
                                                               eButtonStatus buttonStatus) {
  const int guild = initialGuildModel->GuildDataModel().guildDataId;
  // The request waits until the popup is hidden. By then the popup's name string may be gone, so
  // the lambda holds copies of the name and the ids.
  OnHidePopup(GetCurrentPopupView(), [=, this] {
    const auto refresh = [this](const auto& members) { Refresh(members); };
    if (buttonStatus == eButtonStatus::Remove) {
      GuildControllerApiExtension::ExecRemoveMember(userId, userName, guild, refresh);
    } else if (buttonStatus == eButtonStatus::Reservation) {
      // The button works as a switch: a status of 0 sends 1, and any other status sends 0. A
      // button status that is neither of the two only closes the popup.
      GuildControllerApiExtension::ExecRemoveMemberReservation(userId, userName, guild,
                                                               removeReservationStatus == 0 ? 1 : 0, refresh);
    }
  });
}

}  // namespace Varek::Controller::Guild
