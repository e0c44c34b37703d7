/*
 * Fills the member list of a guild, one row per member, and decides which action each row offers.
 * GuildMemberListParts packs the member, the viewer's own entry and the member count into an Entry
 * for each row. The row draws the member, then picks at most one button from the viewer's rights
 * and the member's. VozGuildMemberList takes the same drawing but offers no action.
 */
#include "game/view/guild/member/GuildMemberListParts.h"

#include "engine/ui/layout/Layout.h"
#include "game/config/ConfigModels.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/TextKey.h"

namespace Varek::View::Guild {

void GuildMemberList::Initialize(const Entry& entry) {
  ShowMember(entry);
  SetGuildMemberButtonView(GetMemberButtonType(entry), entry.guildUserModel);
}

void GuildMemberList::ShowMember(const Entry& entry) {
  const auto& member = entry.guildUserModel->GuildUserDataModel();
  selectFrameImage->GetObject().SetActive(member.IsOwnData());
  jobParts->Initialize(entry.guildUserModel->GetCharacterModel(), false, 0, {}, entry.abilities);
  jobParts->SetGuildMasterView();
  // Roles count from 1, so the second icon is lit for role 2, and role 0 lights none.
  for (int role = 1; const auto& icon : gvgRoleList) icon->GetObject().SetActive(role++ == member.GuildRoleMstId());
  guildUserRankingText->SetText(std::to_string(entry.ranking));
  guildUserRankingText->GetObject().SetActive(entry.ranking > 0);
  guildUserInformation->SetGuildUserInformationView(member.Name(), member.Level(), member.TotalPower(), member.MaxHp(),
                                                    member.RecentLoginTime());
  rearguardHopeImage->GetObject().SetActive(member.Config().IsRearguardHope());
}

GuildMemberList::ButtonType GuildMemberList::GetMemberButtonType(const Entry& entry) {
  using enum ButtonType;
  // The viewer's own member may be missing, so this test has to come before it is read below.
  if (entry.viewType == ViewType::HiddenButton || !entry.isOwnGuild || !entry.ownGuildUserModel) return None;
  const auto& viewer = entry.ownGuildUserModel->GuildUserDataModel();
  const auto& member = entry.guildUserModel->GuildUserDataModel();
  // Tested before Leave: a master alone in the guild would otherwise be offered Leave on their own
  // row. With a second member, the master's row gives Leave.
  if (viewer.HaveMasterAuthority() && entry.guildMemberNum == 1) return Dissolution;
  if (member.IsOwnData()) return Leave;
  // A master's row never offers removal, whatever the viewer's rights.
  return viewer.HaveAuthority() && !member.HaveMasterAuthority() ? Remove : None;
}

void GuildMemberList::SetGuildMemberButtonView(ButtonType type, const Ptr<GuildUserModel>& member) {
  constexpr TextKey removeAtOnce{19302};
  const bool isReserved = member->GuildUserDataModel().RemoveReservationStatus() != 0;
  const auto show = [](Component& button, bool isShown) { button.GetObject().SetActive(isShown); };
  show(*guildLeaveButton, type == ButtonType::Leave);
  show(*guildDissolutionButton, type == ButtonType::Dissolution);
  // Both removal buttons answer to Remove, and the reservation picks one of them, so they are
  // never shown together.
  show(*guildRemoveButton, type == ButtonType::Remove && !isReserved);
  show(*guildReservedRemoveButton, type == ButtonType::Remove && isReserved);
  if (type != ButtonType::Remove) return;
  guildRemoveButton->SetGuildUserModel(member);
  guildReservedRemoveButton->SetGuildUserModel(member);
  // Where reservations are not available the remove button gets another label; this touches only
  // the wording, not which button is shown.
  if (!ContentsBlocker::Instance().IsContentAvailable("GuildMemberRemoveReservation"))
    guildRemoveButton->GetObject().GetComponentInChildren<Text>(true)->SetText(removeAtOnce());
}

void VozGuildMemberList::Initialize(const Entry& entry) {
  ShowMember(entry);
  SetGuildMemberButtonView(ButtonType::None, entry.guildUserModel);
}

void GuildMemberListParts::Initialize(ViewType viewType, const GuildModel& guildModel,
                                      const GuildMemberList::Abilities& abilities) {
  const auto& members = guildModel.GuildUserModelList();
  const auto own = guildModel.GetOwnGuildUserModel();
  const int count = static_cast<int>(members.size());
  guildJoinMemberNumValueText->SetText(Format("{0}/{1}", count, GuildModel::GuildConfigModel().maxGuildDataNum));
  // Rows are used again where possible. The loop adds what is missing, since the fill below takes
  // a row for every member by index.
  KeepCopies(guildMemberList, members.size());
  while (guildMemberList.size() < members.size()) guildMemberList.push_back(AddListItem());
  for (size_t i = 0; i < members.size(); i++)
    guildMemberList[i]->Initialize({viewType, own, members[i], count, guildModel.IsOwnGuild(),
                                    guildModel.GetGuildUserRanking(*members[i]), abilities});
}

void GuildMemberListParts::SetAnchoredPosition(float value) {
  Layout::Update(guildMemberViewList->GetObject());  // or the list would still be too short for it
  // x is set to 0, so only the vertical place is the caller's to choose.
  RowParent()->GetTransform().SetAnchoredPosition({0, value});
}

}  // namespace Varek::View::Guild
