#pragma once
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/scroll/RowListParts.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/guild/GuildButtons.h"
#include "game/view/guild/GuildInformation.h"
#include "game/view/guild/search/GuildListScrollView.h"
#include "game/view/guild/search/UserConditionsSearchPopupParts.h"

// Players who may come into a guild: those who have asked, and those whom it asks.
namespace Varek::View::Guild {

// --- Rows: a tap on one is one on its portrait.

class JoinRequestList : public Component, public IPointerClick {
 public:
  void OnPointerClick(const Pointer& pointer) override { jobParts->OnPointerClick(pointer); }
  void Initialize(const GuildJoinRequestModel& request);

 private:
  WIRED(JobParts, jobParts);
  WIRED(GuildUserInformation, guildUserInformation);
  WIRED(GuildJoinRequestDenyButton, joinRequestDenyButton);
  WIRED(GuildJoinRequestApprovalButton, joinRequestApprovalButton);
};

// What both rows of a player to invite have in common.
class BaseInvitationMemberList : public Component, public IPointerClick {
 public:
  void OnPointerClick(const Pointer& pointer) override { jobParts->OnPointerClick(pointer); }
  void SetInvitationButtonView(bool isInvitationIn);  // who is invited can only be told otherwise

 protected:
  void ShowMember(const GuildInvitationMemberModel& member);

  WIRED(JobParts, jobParts);
  WIRED(GuildUserInformation, guildUserInformation);
  WIRED(Text, actionValueText);
  WIRED(GuildInvitationButton, invitationButton);
  WIRED(GuildInvitationCancelButton, invitationCancelButton);
};

class InvitationMemberList : public BaseInvitationMemberList {
 public:
  void Initialize(const GuildInvitationMemberModel& member, bool isInvitationIn);

 private:
  WIRED(Text, guildNameValueText);
  WIRED(Text, gvgJoinValueText);
};

class InvitationSimpleMemberList : public BaseInvitationMemberList {
 public:
  void Initialize(const GuildInvitationMemberModel& member);

 private:
  WIRED(Text, gvgTimeValueText);
  WIRED(Text, languageValueText);
};

// --- Lists

using GuildInvitationMembers = std::vector<GuildInvitationMemberModel>;

class JoinRequestListParts : public Common::RowListParts {
 public:
  void Initialize(const std::vector<GuildJoinRequestModel>& requests);

 private:
  WIRED_TEMPLATE(JoinRequestList, joinRequestListPrefab);
};

// Those who can be invited, and the search for more.
class InvitationMemberListParts : public Common::RowListParts {
 public:
  void Initialize(const GuildInvitationMembers& members);

 private:
  void OnCreate() override { playerIdSearchButton->SetInputField(playerIdSearchInputField.Get()); }

  WIRED(InputField, playerIdSearchInputField);
  WIRED(GuildPlayerIdSearchButton, playerIdSearchButton);
  WIRED(ShowGuildUserConditionsSearchPopupButton, conditionsButton);
  WIRED_TEMPLATE(InvitationMemberList, invitationMemberListPrefab);
};

// Those who have been invited, and have yet to answer.
class InvitationInListParts : public Common::RowListParts {
 public:
  void Initialize(const GuildInvitationMembers& members);

 private:
  WIRED_TEMPLATE(InvitationMemberList, invitationMemberListPrefab);
};

class InvitationSimpleMemberListParts : public Common::RowListParts {
 public:
  void Initialize(const GuildInvitationMembers& members);
  GuildInvitationMembers GetListWithSelectedIndexRemoved(int userId) const;  // of those that are shown

 private:
  WIRED_TEMPLATE(InvitationSimpleMemberList, invitationSimpleMemberListPrefab);
  GuildInvitationMembers guildInvitationMemberModelList;
};

// Lets leaders invite one player after the other from the home screen. It opens with GuildInvitationMembers.
class InvitationSimpleMemberListPopUpParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  void InitializeList(int userId);  // without that player

 private:
  WIRED(InvitationSimpleMemberListParts, invitationSimpleMemberList);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildInvitationMembers;
using View::Guild::InvitationInListParts;
using View::Guild::InvitationMemberListParts;
using View::Guild::InvitationSimpleMemberListPopUpParts;
using View::Guild::JoinRequestListParts;
}  // namespace Varek
