/*
 * Runs a panel that switches between the roles of a guild and its members. Initialize fills both
 * lists and keeps the guild. A tap on a role's button turns the panel to the members and hands the
 * role to every member row, which then decides whether to offer appointment or dismissal. Those
 * two buttons read the member and the chosen role back from their row and call the event handler.
 * Initialize has to come before a role is chosen, since the texts and limits are read from the
 * guild it keeps.
 */
#include "game/view/guild/member/RoleConfigurationParts.h"

#include "game/global/ContentsBlocker.h"
#include "game/global/ToStringExtand.h"
#include "game/util/PlayerText.h"
#include "game/view/guild/GuildCountText.h"

namespace Varek::View::Guild {

namespace {

void Show(Component& part, bool isShown) { part.GetObject().SetActive(isShown); }

void ShowRole(const WiredList<Image>& icons, int roleMstId) {
  // The count starts at 1 and goes up after each comparison, so role 2 shows the second icon
  // alone. A role past the end of the list hides them all.
  for (int role = 1; const auto& icon : icons) Show(*icon, role++ == roleMstId);
}

std::string HoldersText(const GuildModel& guild, int roleMstId) {
  return GuildCountText(guild.GetRetentionUserCountByRoleMstId(roleMstId), guild.GetRoleMaxNum(roleMstId));
}

}  // namespace

// --- A role

void GuildRoleList::OnCreate() {
  // Both buttons lead to the same place. Which of them is shown depends on the type found in
  // Initialize, but either one opens the members for this row's role.
  for (const auto& button : {guildRoleSetButton.Get(), guildMasterMigrationButton.Get()})
    button->onClick.Add([this] { OnClickRoleConfigurationButton(); });
}

void GuildRoleList::Initialize(int ownRoleMstId, const GuildRoleMstModel& role, const GuildModel& guild) {
  guildRoleMstId = role->guildRoleMstId;
  ShowRole(gvgRoleIconImageList, guildRoleMstId);
  guildRoleNameValueText->SetText(role->guildRoleName);
  guildRoleNumValueText->SetText(HoldersText(guild, guildRoleMstId));
  guildRoleDetailValueText->SetText(role->guildRoleDetail);
  const auto type = GetRoleButtonType(ownRoleMstId, guildRoleMstId, guild.GuildDataModel().joinMember);
  Show(*guildRoleSetButton, type == RoleButtonType::Setting);
  Show(*guildMasterMigrationButton, type == RoleButtonType::Migration);
}

// Picks the button from the viewer's role and the row's role. With five members, a master gets
// Migration on the master's row and Setting on the others; a sub-master gets None on the master's
// and sub-master's rows and Setting on the rest; anyone else gets None.
GuildRoleList::RoleButtonType GuildRoleList::GetRoleButtonType(int ownRoleMstId, int targetRoleMstId, int joinMember) {
  using enum RoleButtonType;
  const bool isLeading = targetRoleMstId == guildMasterRole || targetRoleMstId == guildSubMasterRole;
  // A guild of one has nobody to give a role to, so this comes before the master's case and leaves
  // even the master without a button.
  if (joinMember == 1) return None;
  if (ownRoleMstId == guildMasterRole) return targetRoleMstId == guildMasterRole ? Migration : Setting;
  return ownRoleMstId == guildSubMasterRole && !isLeading ? Setting : None;
}

void GuildRoleList::OnClickRoleConfigurationButton() {
  const auto parts = GetComponentInParent<RoleConfigurationParts>();
  parts->OnSetGuildRoleConfigurationView(false);
  parts->SetGuildRoleMemberButton(guildRoleMstId);
}

// --- A member

template <auto Operation>
void GuildRoleButton<Operation>::Execute(IGuildRoleEventHandler& controller) {
  // Operation is a member function fixed at compile time, so appointing and dismissing share this
  // body. The role passed on is the one chosen in the panel, which need not be the one the member
  // holds.
  const auto row = this->template GetComponentInParent<GuildRoleMemberList>();
  (controller.*Operation)(*row->GuildUserModel(), row->SelectedGuildRoleMstId());
}
// Execute is defined in this source and not in the header, so other sources that use the buttons
// need these instantiations to link.
template class GuildRoleButton<&IGuildRoleEventHandler::OnClickAppointButton>;
template class GuildRoleButton<&IGuildRoleEventHandler::OnClickDismissalButton>;

void GuildRoleMemberList::Initialize(const Ptr<Model::Guild::GuildUserModel>& member,
                                     const Ptr<Model::Guild::GuildUserModel>& own) {
  guildUserModel = member;
  ownGuildUserModel = own;
  const auto& data = member->GuildUserDataModel();
  jobParts->Initialize(member->GetCharacterModel(), false);
  jobParts->SetGuildMasterView();
  ShowRole(gvgRoleIconImageList, data.GuildRoleMstId());
  memberNameValueText->SetText(WithoutEffect(data.Name()));
  memberRankValueText->SetText(std::to_string(data.Level()));
  totalPowerValueText->SetText(ToStringExtand::ToStringWithComma(data.TotalPower()));
}

void GuildRoleMemberList::OnSetGuildRoleButtonView(int selectedGuildRoleMstId, bool canAppointRole) {
  // Kept for the row's two buttons, which ask for it when they are tapped.
  selectedRole = selectedGuildRoleMstId;
  const auto& member = guildUserModel->GuildUserDataModel();
  // Without an own model both flags are false, and the row offers nothing.
  const bool isViewerMaster = ownGuildUserModel && ownGuildUserModel->GuildUserDataModel().HaveMasterAuthority();
  const bool isViewerSubMaster = ownGuildUserModel && ownGuildUserModel->GuildUserDataModel().HaveSubMasterAuthority();
  // Sub-masters may build the ship anyway.
  const bool buildsAnyway = selectedRole == guildShipBuilderRole && member.HaveSubMasterAuthority();
  // A master may change anyone but a master, and leaves sub-masters out when the role is the ship
  // builder's. A sub-master may change only members for whom HaveAuthority() is false.
  const bool isOffered = isViewerMaster      ? !member.HaveMasterAuthority() && !buildsAnyway
                         : isViewerSubMaster ? !member.HaveAuthority()
                                             : false;
  const bool holdsRole = member.GuildRoleMstId() == selectedRole;
  // Only appointing needs a free place. When a role is full, its holders can still be relieved of
  // it, while the others get no button. At most one of the two buttons shows, as they need
  // opposite values of holdsRole.
  Show(*guildRoleSetButton, isOffered && !holdsRole && canAppointRole);
  Show(*roleReleaseButton, isOffered && holdsRole);
}

// --- The panel

void RoleConfigurationParts::OnCreate() {
  guildRoleBackButton->onClick.Add([this] { OnSetGuildRoleConfigurationView(true); });
}

void RoleConfigurationParts::Initialize(const Ptr<GuildModel>& guild) {
  guildModel = guild;
  // A list of its own, so that a role erased below stays in the guild's list.
  auto roles = guild->GuildRoleMstList();
  guildRoleNumValueText->SetText(std::to_string(roles.size()));
  if (!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGuildShipCustomize))
    std::erase_if(roles, [](const auto& role) { return role->guildRoleMstId == guildShipBuilderRole; });
  const auto own = guild->GetOwnGuildUserModel();
  // A viewer from outside the guild counts as an ordinary member, and so gets no role buttons.
  const int ownRole = own ? own->GuildUserDataModel().GuildRoleMstId() : guildMemberRole;
  KeepCopies(guildRoleList, roles.size());
  // Adds just the rows still missing: with 3 kept and 5 roles it makes 2. After that row i stands
  // for role i.
  while (guildRoleList.size() < roles.size())
    guildRoleList.push_back(AddCopy(guildRoleListPrefab, guildRoleViewList->Content().Get()));
  for (size_t i = 0; i < roles.size(); i++) guildRoleList[i]->Initialize(ownRole, roles[i], *guild);

  const auto& members = guild->GuildUserModelList();
  KeepCopies(guildRoleMemberList, members.size());
  while (guildRoleMemberList.size() < members.size())
    guildRoleMemberList.push_back(AddCopy(guildRoleMemberListPrefab, guildRoleMemberViewList->Content().Get()));
  // The appointment and dismissal buttons are not set here, because they depend on a role that is
  // chosen later.
  for (size_t i = 0; i < members.size(); i++) guildRoleMemberList[i]->Initialize(members[i], own);
}

// Each control belongs to one of the two views, so one flag and its opposite keep them from
// showing together.
void RoleConfigurationParts::OnSetGuildRoleConfigurationView(bool isGuildRole) {
  Show(*guildRoleNumValueText, isGuildRole);
  Show(*guildRoleViewList, isGuildRole);
  Show(*guildRoleMemberNumValueText, !isGuildRole);
  Show(*guildRoleBackButton, !isGuildRole);
  Show(*guildRoleMemberViewList, !isGuildRole);
}

void RoleConfigurationParts::SetGuildRoleMemberButton(int guildRoleMstId) {
  guildRoleMemberNumValueText->SetText(
      guildModel->GetGuildRoleMstModelByGuildRoleMstId(guildRoleMstId).OrBlank().guildRoleName + "  " +
      HoldersText(*guildModel, guildRoleMstId));
  // Asked once for all rows, since it depends on the role and not on the member.
  const bool canAppoint = guildModel->CanAppointRoleCaseReachdNum(guildRoleMstId);
  for (const auto& row : guildRoleMemberList) row->OnSetGuildRoleButtonView(guildRoleMstId, canAppoint);
}

}  // namespace Varek::View::Guild
