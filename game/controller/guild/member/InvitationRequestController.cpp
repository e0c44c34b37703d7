/*
 * Shows requests to join the player's guild, invitations from other guilds, or both, depending on
 * the player's role. InitializeModel fetches just the lists that the role calls for, and
 * InitializeView decides from the same role checks which texts, tabs and list to show. Answers to
 * requests reload the whole page, while a denied invitation is only taken out of the list. The
 * role must be up to date before the first check, as everything after it depends on it.
 */
#include "game/controller/guild/member/InvitationRequestController.h"

#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/TextKey.h"
#include "game/net/guild/GuildApi.h"

namespace Varek::Controller::Guild {

SCENE("InvitationRequest", InvitationRequestController);

namespace {
constexpr TextKey GuildUnionTabText{52091}, JoinRequestTabText{20675}, InvitationRequestTabText{52092},
    AuthorityTitleText{52093}, NoAuthorityTitleText{52094};
// These are also the positions of the two lists in the call to SetParts, so the order there must
// match.
constexpr int requestsTab = 0, guildsTab = 1;
}  // namespace

void InvitationRequestController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) guildUserModel = initial->guildUserModel;
}

void InvitationRequestController::OnStart() {
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  StartTask(Start());
}

Routine InvitationRequestController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // When loading fails, the transition isn't started and the view isn't touched.
  if (!co_await InitializeModel()) co_return;
  co_await EndOfFrame();
  StartTransitionInAnimation();
  InitializeView();
}

// The device may know an older role than the home screen, whose badge leads here.
RoutineOf<bool> InvitationRequestController::InitializeModel() {
  const auto toMyPage = Guarded(this, &GuildControllerApiExtension::OnErrorToMyPage);
  // Must stay ahead of HaveAuthority and IsMaster, which choose what is fetched. Without a
  // guildUserModel there is no role to renew, and the request is left out.
  if (guildUserModel && !co_await GuildApi::GetGuildData({}, toMyPage)) co_return false;
  // The two conditions overlap: a master gets only the requests, another member with authority
  // gets both lists, and a player without authority only the invitations.
  if (HaveAuthority()) {
    const auto requests = co_await GuildApi::GuildJoinRequestList({}, toMyPage);
    if (!requests) co_return false;
    const auto& asking = requests->guildJoinRequestList;
    guildJoinRequestModelList = std::vector<GuildJoinRequestModel>(asking.begin(), asking.end());
  }
  if (!IsMaster()) {
    const auto invitations =
        co_await GuildInvitationApi::InvitationGuildList({}, Guarded(this, &GuildControllerApiExtension::OnError));
    if (!invitations) co_return false;
    // Rows are added without clearing the list, so this counts on running once for each
    // controller. Reload fits that by starting the scene anew.
    for (const auto& guild : invitations->invitationGuildList)
      invitationRequestModel.guildInvitedToGuildList.push_back({{guild}});
  }
  co_return true;
}

void InvitationRequestController::InitializeView() {
  titleText->SetText(HaveAuthority() ? AuthorityTitleText() : NoAuthorityTitleText());
  joinMenuParts->InitializeText(requestsTab, JoinRequestTabText());
  joinMenuParts->InitializeText(guildsTab, IsMaster() ? GuildUnionTabText() : InvitationRequestTabText());
  joinMenuParts->SetParts({&joinRequestListParts->GetObject(), &invitationRequestGuildListParts->GetObject()});
  // Tabs make sense only where both lists were fetched; with one list there is nothing to switch
  // to.
  const bool hasTabs = HaveAuthority() && !IsMaster();
  joinMenuParts->GetObject().SetActive(hasTabs);
  if (hasTabs) joinMenuParts->ResizeJoinRequestListScroll();
  // A master starts with the requests even if there are none. Another member with authority starts
  // there with three requests, but with the guilds when there are none. Without authority the list
  // was not fetched and is empty, which leads to the guilds too.
  const bool startsWithRequests = IsMaster() || !guildJoinRequestModelList.empty();
  // Called even when the tabs are hidden, since the choice of the list is still needed then.
  joinMenuParts->SwitchMenuTab(startsWithRequests ? requestsTab : guildsTab);
  joinRequestListParts->Initialize(guildJoinRequestModelList);
  invitationRequestGuildListParts->Initialize(
      invitationRequestModel, IsMaster() ? JoinMenuType::UnionInvitation : JoinMenuType::InvitationRequestParts);
}

// --- Invitations

void InvitationRequestController::OnClickInvitationResponseActionButton(const GuildInvitedToGuildModel& guild,
                                                                        ResponseActionType responseActionType,
                                                                        JoinMenuType joinMenuType) {
  // Copied, because guild may refer to a row of the very list that the callback below shortens.
  const int id = guild.guildDataId;
  if (responseActionType == ResponseActionType::Approval) {
    // Approval leaves this page for the new guild, so the list isn't updated. A denial stays here
    // and redraws it without another fetch.
    GuildControllerApiExtension::ExecInvitationApproval(id, guild.GuildName(),
                                                        GuildControllerExtension::TransitionToNewGuild);
  } else if (responseActionType == ResponseActionType::Deny) {
    GuildControllerApiExtension::ExecInvitationDeny(id, guild.GuildName(), [this, id] {
      invitationRequestModel.RemoveRequestModelByGuildDataId(id);
      invitationRequestGuildListParts->Initialize(invitationRequestModel, JoinMenuType::InvitationRequestParts);
    });
  }
}

void InvitationRequestController::OnClickGuildInformationButton(int guildDataId) {
  GuildControllerExtension::TransitionToGuildTopScene(guildDataId, GuildSearchRouteType::None);
}

// --- Requests

void InvitationRequestController::OnClickGuildJoinRequestApprovalButton(const GuildJoinRequestModel& request) {
  // The answer's content is ignored, as the reload fetches the list again.
  GuildControllerApiExtension::ExecJoinRequestApproval(request.UserId(), request.Name(),
                                                       [this](const auto&) { Reload(); });
}

void InvitationRequestController::OnClickGuildJoinRequestDenyButton(const GuildJoinRequestModel& request) {
  GuildControllerApiExtension::ExecJoinRequestDeny(request.UserId(), request.Name(), [this](const auto&) { Reload(); });
}

void InvitationRequestController::Reload() {
  // Not added to the queue, so that going back after several answers doesn't lead through a copy
  // of this page for each. The same guildUserModel is passed on, which makes the new page renew
  // the role as well.
  DoNotAddQueueDataTransitionSceneStart(SceneType::InvitationRequest, InitialData{guildUserModel});
}

}  // namespace Varek::Controller::Guild
