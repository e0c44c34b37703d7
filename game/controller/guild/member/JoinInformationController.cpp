/*
 * Runs the page on which a guild's leaders answer join requests and invite players.
 * InitializeModel() checks that the player may be here, loads three lists and builds
 * joinInformationModel from them; InitializeView() then hands the lists to the three tabs. After
 * that a click goes to the server through GuildControllerApiExtension, and its callback changes
 * the model first and then fills the list parts from it again. Before the page is left for a guild
 * or a character, KeepPlace() stores the open tab and the members found, which InitializeModel()
 * and InitializeView() use on the way back.
 */
#include "game/controller/guild/member/JoinInformationController.h"

#include "engine/data/Text.h"
#include "game/config/AppDefine.h"
#include "game/config/ConfigModels.h"
#include "game/config/guild/GuildDefine.h"
#include "game/controller/guild/FormerGuild.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/net/guild/GuildApi.h"

namespace Varek::Controller::Guild {

SCENE("JoinInformation", JoinInformationController);

// When data holds no InitialData, initial keeps its default values, so the page opens on the
// default tab with no members from an earlier search.
void JoinInformationController::Initialize(const BaseInitialData& data) {
  GuildPage::Initialize(data);
  if (const auto* given = data.As<InitialData>()) initial = *given;
}

RoutineOf<bool> JoinInformationController::InitializeModel() {
  // Both checks come before the requests, so nothing is loaded for a guild that the player has
  // left or can't manage. Each path that returns false leaves joinInformationModel unset, and
  // InitializeView() needs it.
  if (IsFormerGuild(*initialGuildModel) || !GuildModelRepository::GetOwn()->HaveAuthority()) {
    LeaveForOwnGuild();
    co_return false;
  }
  // Without the lists there is nothing to do here, and the way to the own guild says so.
  const auto quietly = [](const std::vector<BriscResError>&) {};
  const auto requests = co_await GuildApi::GuildJoinRequestList({}, quietly);
  const auto invited = co_await GuildInvitationApi::GuildInvitationList({}, quietly);
  // Errors of this request go to OnError, unlike those of the two quiet ones before it.
  const auto recommended = co_await GuildInvitationApi::RecommendInvitationUserSearch(
      {}, Guarded(this, &GuildControllerApiExtension::OnError));
  // Checked before the quiet two: here OnError has already dealt with the failure, so
  // LeaveForOwnGuild() must not be called on top of it.
  if (!recommended) co_return false;
  if (!requests || !invited) {
    LeaveForOwnGuild();
    co_return false;
  }

  const auto& asking = requests->guildJoinRequestList;
  const auto members = [](const auto& entries) { return GuildInvitationMembers(entries.begin(), entries.end()); };
  // The lists go in by position: who asks to join, who is invited, and who is recommended. The
  // last is what the search tab shows until a search, or ShowAgain(), puts other members there.
  joinInformationModel =
      MakePtr<JoinInformationModel>(initialGuildModel, std::vector<GuildJoinRequestModel>(asking.begin(), asking.end()),
                                    members(invited->guildInvitationList), members(recommended->invitationSearchList));
  // Set after a return from a guild or a character that KeepPlace() prepared; the members found
  // then go to the model before the list parts read it.
  if (initial.found) joinInformationModel->ShowAgain(*initial.found);
  co_return true;
}

void JoinInformationController::InitializeView() {
  joinMenuParts->SetParts({&joinRequestListParts->GetObject(), &invitationMemberListParts->GetObject(),
                           &invitationInListParts->GetObject()});
  // The tab is a JoinMenuType cast to int, and KeepPlace() casts MenuType() back to it. The order
  // of the parts above and the values of the enum have to stay in step.
  joinMenuParts->SwitchMenuTab(static_cast<int>(initial.joinMenuType));
  joinRequestListParts->Initialize(joinInformationModel->guildJoinRequestModelList);
  invitationMemberListParts->Initialize(joinInformationModel->searchResultMemberDataModelList);
  ShowInvited();
}

void JoinInformationController::ShowInvited() {
  invitationInListParts->Initialize(joinInformationModel->invitationInMemberDataModelList);
}

// --- Who asks to join

void JoinInformationController::ShowRequests(const std::vector<GuildJoinRequestData>& requests) {
  // The server's answer holds the requests that are left, so the model takes the whole list from
  // it instead of removing one entry.
  joinInformationModel->UpdateGuildJoinRequestModelList(requests);
  joinRequestListParts->Initialize(joinInformationModel->guildJoinRequestModelList);
}

void JoinInformationController::OnClickGuildJoinRequestApprovalButton(const GuildJoinRequestModel& request) {
  // Copied, because request is a reference and the callback runs later, when ShowRequests() has
  // already replaced the list of the model.
  const int userId = request.UserId();
  GuildControllerApiExtension::ExecJoinRequestApproval(userId, request.Name(), [this, userId](const auto& requests) {
    ShowRequests(requests);
    // A player who has been let in no longer needs an invitation, so the model drops them there
    // too and the list of the invited is shown anew.
    joinInformationModel->RemoveInvitationUserByUserId(userId);
    ShowInvited();
  });
}

void JoinInformationController::OnClickGuildJoinRequestDenyButton(const GuildJoinRequestModel& request) {
  GuildControllerApiExtension::ExecJoinRequestDeny(request.UserId(), request.Name(),
                                                   [this](const auto& requests) { ShowRequests(requests); });
}

// --- Who is asked

void JoinInformationController::OnClickInvitationButton(const GuildInvitationMemberModel& member) {
  // The id is captured by value, since member may be gone when the answer comes. The model is
  // changed in the callback, so a request that fails leaves both lists as they were.
  GuildControllerApiExtension::ExecInvitationRequest(member.UserId(), member.Name(), [this, userId = member.UserId()] {
    joinInformationModel->InvitationByUserId(userId);
    invitationMemberListParts->Initialize(joinInformationModel->searchResultMemberDataModelList);
    ShowInvited();
  });
}

void JoinInformationController::OnClickInvitationCancelButton(const GuildInvitationMemberModel& member) {
  GuildControllerApiExtension::ExecInvitationCancel(member.UserId(), member.Name(), [this, userId = member.UserId()] {
    joinInformationModel->InvitationCancelByUserId(userId);
    ShowInvited();
  });
}

// --- The search

void JoinInformationController::ShowFound(const std::vector<GuildInvitationList>& found) {
  // Both searches, by id and by conditions, end here; what they find replaces the recommended
  // members or the result of the search before.
  joinInformationModel->UpdateSearchResultMemberDataModelList(found);
  invitationMemberListParts->Initialize(joinInformationModel->searchResultMemberDataModelList);
}

void JoinInformationController::OnClickUserSearchByPlayerIdButton(int playerId) {
  // An id with too few or too many digits is dropped without a request. The count is that of the
  // number, so zeros typed in front don't add to it: 00123 counts as 3 digits.
  if (std::to_string(playerId).size() != Config::AppDefine::playerIdLength) return;
  GuildControllerApiExtension::ExecGuildInvitationSearchByPlayerId(
      playerId, [this](const auto& answer) { ShowFound(answer.invitationSearchList); });
}

void JoinInformationController::OnClickShowConditionPopupButton() {
  // The codes have to be in the model before ShowSearchFilter(), which reads the country code to
  // load its flag.
  joinInformationModel->SetLanguageUserCode();
  joinInformationModel->SetCountryCode();
  ShowSearchFilter(GuildDefine::popupNameUserConditionsSearch);
}

void JoinInformationController::OnClickUserSearchByConditionsButton(const GuildUserConditions& conditions,
                                                                    Ref<PopupView> popupView) {
  // The conditions are needed in two forms: as a flat record that the model stores, and as lists
  // for the request. The codes 1 and 5 are stored as "1,5".
  std::vector<std::string> languages;
  for (const int code : conditions.guildLanguageUserCodeList) languages.push_back(std::to_string(code));
  GuildConditionsUserSearchRecord stored;
  stored.gvgJoinType = conditions.gvgJoinType;
  stored.actionType = conditions.actionType;
  stored.gvgTimeType = conditions.gvgTimeType;
  stored.totalPowerType = conditions.totalPowerType;
  stored.affiliatedType = conditions.affiliatedType;
  // The record has room for one country, so the first is kept, and -1 stands for none. The request
  // below still gets the whole list.
  stored.countryCode = conditions.guildCountryCodeList.empty() ? -1 : conditions.guildCountryCodeList[0];
  stored.languageUserCode = Join(languages, ",");
  // Stored before the request, so the choice is kept even when the search fails.
  joinInformationModel->SetConditions(stored);

  // The activities are held as one number and sent as a list; the count of configured types tells
  // the conversion how far to go.
  const int activities = std::ssize(GuildModel::GuildConfigModel().invitationActionType);
  GuildControllerApiExtension::ExecGuildInvitationSearchByConditions(
      {.invitationActionType = GuildModel::ConvertTypeBitToList(conditions.actionType, activities),
       .invitationGvgJoinType = conditions.gvgJoinType,
       .invitationGvgTimeType = conditions.gvgTimeTypeArray,
       .invitationTotalPowerType = conditions.totalPowerType,
       .invitationAffiliatedType = conditions.affiliatedType,
       .guildLanguageUserCodeList = conditions.guildLanguageUserCodeList,
       .guildCountryCodeList = conditions.guildCountryCodeList},
      popupView, [this](const auto& answer) { ShowFound(answer.invitationSearchList); });
}

// --- Ways on

void JoinInformationController::KeepPlace() {
  // Must run before the transition, while the tab and the model can still be read. The members are
  // put in a list of their own, which doesn't depend on this page's model.
  UpdateCurrentInitialData(
      InitialData{{initialGuildModel},
                  static_cast<JoinMenuType>(joinMenuParts->MenuType()),
                  MakePtr<const GuildInvitationMembers>(joinInformationModel->searchResultMemberDataModelList)});
}

void JoinInformationController::OnClickCharacter(CharacterModelPtr characterModel) {
  KeepPlace();
  GuildSearchFilterController::OnClickCharacter(std::move(characterModel));
}

void JoinInformationController::OnClickGuildInformationButton(int guildDataId) {
  KeepPlace();
  GuildControllerExtension::TransitionToGuildTopScene(guildDataId, GuildSearchRouteType::None);
}

}  // namespace Varek::Controller::Guild
