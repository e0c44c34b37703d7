/*
 * Opens the guild's member list and the invitation popup from the home screen, and carries out
 * what their buttons ask for. The two Show routines fetch their data under an event mask and then
 * hand it to a popup. The button handlers pass the work to the guild's shared API helpers, with
 * LoadAnew or RefreshMemberList as the callback that brings the screen up to date.
 */
#include "game/controller/my_page/HomeGuild.h"

#include "game/config/guild/GuildDefine.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/member/GuildMemberListController.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/guild/InvitationRequestInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/guild/GuildInvitationModels.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/guild/member/GuildMemberPopups.h"
#include "game/view/guild/search/GuildCandidateLists.h"

namespace Varek::Controller::MyPage {

namespace {

// Enters the home scene again, so that its data is loaded afresh when the guild has changed or a
// request has failed.
void LoadAnew() { BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage); }
int OwnGuildId() { return GuildModelRepository::GetOwn()->GuildDataModel().GuildDataId(); }

void RefreshMemberList(const std::vector<GuildMemberInfo>& members) {
  // The player may have closed the list before the answer came; then neither the popup nor the
  // guild's model is touched.
  const auto popup = BaseController::Instance()->GetCurrentPopupView<GuildMemberListPopUpParts>();
  if (!popup) return;
  const auto guild = GuildModelRepository::GetOwn();
  guild->SetGuildUserModelList(GuildUserModelFactory::CreateList(members));
  popup->InitializeList(*guild);
}

}  // namespace

Routine HomeGuild::ShowMyGuldRanking() {
  // The mask lives as long as the routine, so it covers the wait for the server and is lifted on
  // every way out, errors included.
  const EventMaskCanvasScope mask(MaskType::Transition);
  const auto guild = GuildModelFactory::Create(Home().myPageDataModel->GuildData());
  const auto answer = co_await GuildApi::GetGuildMemberList({}, ShowErrors(LoadAnew));
  // The guild comes from the home data, but its members come from this answer, so they are set
  // before the popup gets the guild.
  guild->SetGuildUserModelList(GuildUserModelFactory::CreateList(answer->guildMemberList));
  Home().OnShowPopup(GuildDefine::popupNameAsGuildMemberList, guild);
}

Routine HomeGuild::ShowSimpleInvitation() {
  const EventMaskCanvasScope mask(MaskType::Transition);
  const auto answer = co_await GuildInvitationApi::GuildInvitationSearchSimplicity({}, ShowErrors(LoadAnew));
  const auto& found = answer->invitationSearchSimplicityList;
  Home().OnShowPopup(GuildDefine::popupNameAsInvitationSimple, std::vector<Member>(found.begin(), found.end()));
}

void HomeGuild::OpenInvitations() {
  const auto members = Home().myPageDataModel->GuildUserModelList();
  // The player's own entry is searched by user id. If the list doesn't hold it, the screen is
  // given a null pointer.
  const auto own = std::ranges::find(members, UserModelRepository::GetOwn()->userId,
                                     [](const auto& member) { return member->GuildUserDataModel().UserId(); });
  Home().OnTransitionSceneStart("InvitationRequest",
                                Guild::InvitationRequestInitialData{own == members.end() ? nullptr : *own});
}

void HomeGuild::OnClickInvitationButton(const Member& member) {
  // The id is copied, as the member reference may no longer hold when the answer comes. The popup
  // is looked up only then, since it may have been closed in the meantime.
  GuildControllerApiExtension::ExecInvitationRequest(member.UserId(), member.Name(), [this, id = member.UserId()] {
    if (const auto popup = Home().GetCurrentPopupView<InvitationSimpleMemberListPopUpParts>())
      popup->InitializeList(id);
  });
}

void HomeGuild::OnClickGuildLeaveButton() { GuildControllerApiExtension::ExecLeaveGuild(LoadAnew); }
void HomeGuild::OnClickGuildDissolutionButton() { GuildControllerApiExtension::ExecRemoveGuild(LoadAnew); }

void HomeGuild::OnClickRemoveMemberButton(int userId, const std::string& userName, int removeReservationStatus) {
  // While reservations are blocked, the member is removed directly. Otherwise a popup asks first,
  // and its choice arrives in OnClickRemoveMemberPopupButton.
  if (!ContentsBlocker::Instance().IsContentAvailable("GuildMemberRemoveReservation"))
    return GuildControllerApiExtension::ExecRemoveMember(userId, userName, OwnGuildId(), RefreshMemberList);
  Guild::GuildMemberListController::ShowRemoveMemberPopup(userId, userName, removeReservationStatus);
}

// The popup goes first, so that the list lies on top when the answer comes.
void HomeGuild::OnClickRemoveMemberPopupButton(int userId, const std::string& userName, int removeReservationStatus,
                                               eButtonStatus buttonStatus) {
  // The callback runs after the hiding, so it captures by value; the name, passed in by reference,
  // is copied too.
  Home().OnHidePopup(Home().GetCurrentPopupView(), [=] {
    if (buttonStatus == eButtonStatus::Remove) {
      // Remove takes effect at once, None only closes the popup, and any other button flips the
      // reservation: a status of 0 sends 1, a status of 1 sends 0.
      GuildControllerApiExtension::ExecRemoveMember(userId, userName, OwnGuildId(), RefreshMemberList);
    } else if (buttonStatus != eButtonStatus::None) {
      GuildControllerApiExtension::ExecRemoveMemberReservation(userId, userName, OwnGuildId(),
                                                               removeReservationStatus == 0 ? 1 : 0, RefreshMemberList);
    }
  });
}

}  // namespace Varek::Controller::MyPage
