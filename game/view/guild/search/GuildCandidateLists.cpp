/*
 * Fills the rows and lists of players who ask to join a guild or can be invited to it. Each list
 * hands Show a function that fills one row, and all but the simple list also write their count
 * beside a configured limit. A row gives its two buttons one shared copy of its model, so both act
 * on the player it shows. The simple list also keeps its members, so that its pop-up can be filled
 * again with one player fewer.
 */
#include "game/view/guild/search/GuildCandidateLists.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "game/config/ConfigModels.h"
#include "game/util/PlayerText.h"
#include "game/view/guild/GuildCountText.h"

namespace Varek::View::Guild {

PREFAB("Prefab/Varek/CommonPopup/InvitationSimpleMemberListPopUpParts", InvitationSimpleMemberListPopUpParts);

namespace {

void ShowJob(JobParts& view, const Model::Guild::GuildCandidate& player) {
  view.Initialize(player.GetCharacterModel(), false);
  view.SetGuildMasterView();
}

void ShowInformation(GuildUserInformation& view, const Model::Guild::GuildCandidate& player, int maxHp) {
  view.SetGuildUserInformationView(player.Name(), player.userData.level, player.totalPower, maxHp,
                                   player.userData.recentLoginTime);
}

// Gives dashes for a type below 1 or an empty table. Both are tested first, because the line after
// takes an element of the table.
std::string BattleTimeOf(int gvgTimeType) {
  const auto slots = GuildModel::GvgConfigModel().GvgTimeTableStringList();
  if (gvgTimeType < 1 || slots.empty()) return "--:--";
  // The converted value is the index itself, so it has to lie between 0 and the number of slots
  // less one.
  return slots[static_cast<size_t>(GuildModel::ConvertGvgTimeTypeBit(gvgTimeType, std::ssize(slots)))];
}

}  // namespace

// --- Rows

void JoinRequestList::Initialize(const GuildJoinRequestModel& request) {
  // The request is only a reference to the caller's data, so the buttons get a copy that lives as
  // long as they hold it. It is const because both share it.
  const auto shared = MakePtr<const GuildJoinRequestModel>(request);
  joinRequestDenyButton->SetGuildJoinRequestModel(shared);
  joinRequestApprovalButton->SetGuildJoinRequestModel(shared);
  ShowJob(*jobParts, request);
  ShowInformation(*guildUserInformation, request, request.maxHp);
}

void BaseInvitationMemberList::ShowMember(const GuildInvitationMemberModel& member) {
  const auto shared = MakePtr<const GuildInvitationMemberModel>(member);
  invitationButton->SetGuildInvitationMemberModel(shared);
  invitationCancelButton->SetGuildInvitationMemberModel(shared);
  ShowJob(*jobParts, member);
  // The row of a player to invite passes 0 as the maximum HP, where a join request passes its own.
  ShowInformation(*guildUserInformation, member, 0);
  // Two action types "A" and "B" become "A/B".
  actionValueText->SetText(Join(member.GetActionTypeTextList(), "/"));
}

// Exactly one of the two buttons shows: cancelling for a player already invited, inviting for the
// others.
void BaseInvitationMemberList::SetInvitationButtonView(bool isInvitationIn) {
  invitationButton->GetObject().SetActive(!isInvitationIn);
  invitationCancelButton->GetObject().SetActive(isInvitationIn);
}

void InvitationMemberList::Initialize(const GuildInvitationMemberModel& member, bool isInvitationIn) {
  ShowMember(member);
  SetInvitationButtonView(isInvitationIn);
  guildNameValueText->SetText(WithoutEffect(member.guildName));
  gvgJoinValueText->SetText(member.JoinTypeText());
}

void InvitationSimpleMemberList::Initialize(const GuildInvitationMemberModel& member) {
  ShowMember(member);
  // A simple row starts with the invitation on offer, as its list carries no flag for players
  // already invited.
  SetInvitationButtonView(false);
  gvgTimeValueText->SetText(BattleTimeOf(member.gvgTimeType));
  languageValueText->SetText(
      LocalizationManager::GetLanguageText(LocalizationManager::GetLanguageTypeFromLocale(member.language)));
}

// --- Lists

void JoinRequestListParts::Initialize(const std::vector<GuildJoinRequestModel>& requests) {
  Show(joinRequestListPrefab, requests, [](auto& row, const auto& request) { row.Initialize(request); });
  countText->SetText(
      GuildCountText(static_cast<int>(requests.size()), GuildModel::GuildConfigModel().guildJoinRequestNum));
}

void InvitationMemberListParts::Initialize(const GuildInvitationMembers& members) {
  // This list and the one of invited players fill the same kind of row; false here makes it offer
  // the invitation, true there its cancelling.
  Show(invitationMemberListPrefab, members, [](auto& row, const auto& member) { row.Initialize(member, false); });
  countText->SetText(
      GuildCountText(static_cast<int>(members.size()), GuildModel::GuildConfigModel().guildInvitationSearch));
}

void InvitationInListParts::Initialize(const GuildInvitationMembers& members) {
  Show(invitationMemberListPrefab, members, [](auto& row, const auto& member) { row.Initialize(member, true); });
  countText->SetText(
      GuildCountText(static_cast<int>(members.size()), GuildModel::GuildConfigModel().guildInvitationNum));
}

void InvitationSimpleMemberListParts::Initialize(const GuildInvitationMembers& members) {
  // Stored first and then shown from the stored list, so a later removal starts from exactly the
  // players on screen.
  guildInvitationMemberModelList = members;
  Show(invitationSimpleMemberListPrefab, guildInvitationMemberModelList,
       [](auto& row, const auto& member) { row.Initialize(member); });
}

// Goes by the user id, not by a position. It works on a copy and leaves the stored list alone; an
// id that is not in it gives back the whole list.
GuildInvitationMembers InvitationSimpleMemberListParts::GetListWithSelectedIndexRemoved(int userId) const {
  auto others = guildInvitationMemberModelList;
  std::erase_if(others, [&](const auto& member) { return member.UserId() == userId; });
  return others;
}

bool InvitationSimpleMemberListPopUpParts::SetData(const BaseInitialData& data) {
  const auto* members = data.As<GuildInvitationMembers>();
  if (members) invitationSimpleMemberList->Initialize(*members);
  // The pointer turns into true or false: false for data of another type, but true for an empty
  // list, which opens without players.
  return members;
}

void InvitationSimpleMemberListPopUpParts::InitializeList(int userId) {
  // The shortened list is a separate vector, so Initialize can overwrite the stored one while it
  // reads its argument. Calls add up: from players 5, 7 and 9, removing 7 and then 5 leaves 9.
  invitationSimpleMemberList->Initialize(invitationSimpleMemberList->GetListWithSelectedIndexRemoved(userId));
}

}  // namespace Varek::View::Guild
