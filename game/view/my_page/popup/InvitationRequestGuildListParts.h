/*
 * Declares the list of invitations and the row that shows one guild in it. The list creates its
 * rows from a template, keeps references to them and destroys them in ClearList. Whether the
 * player may answer is told to the list beforehand and handed to the rows as they are built.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/guild/GuildMemberEvents.h"
#include "game/model/guild/GuildInvitationModels.h"
#include "game/view/deck/job/JobParts.h"
#include "game/view/guild/GuildButtons.h"
#include "game/view/guild/GuildInformationButton.h"
#include "game/view/guild/GuildRankType.h"

namespace Varek::View::MyPage {

using EventHandler::Guild::JoinMenuType;

// A guild that wants the player, or wants to merge with theirs.
class InvitationRequestGuild : public Component {
 public:
  // Sets everything the row shows, including which buttons are visible; there is no separate
  // update for a later change of authority.
  void Initialize(const GuildInvitedToGuildModel& guild, JoinMenuType joinMenuType, bool haveAuthority);

 private:
  void SetGuildInfomationView(const GuildInvitedToGuildModel& guild);

  WIRED(JobParts, jobParts);
  WIRED(Text, guildNameValueText);
  WIRED(Text, guildLevelValueText);
  WIRED(Text, guildMasterValueText);
  WIRED(Text, guildRankNumValueText);
  WIRED(Text, guildMemberValueText);
  WIRED(Text, guildCommentValueText);
  WIRED(Guild::GuildRankType, guildRankType);
  WIRED(GuildInformationButton, guildInformationButton);
  WIRED(GuildInvitationResponseActionButton, invitationMeetingButton);
  WIRED(GuildInvitationResponseActionButton, invitationDenyButton);
  WIRED(GuildInvitationResponseActionButton, invitationApprovalButton);
};

class InvitationRequestGuildListParts : public Component {
 public:
  // Can be called repeatedly, as it clears the earlier rows itself.
  void Initialize(const InvitationRequestModel& invitationRequestModel, JoinMenuType joinMenuType);
  void SetHaveAuthority(bool value) { haveAuthority = value; }  // for the next Initialize
  void ClearList();

 private:
  void SetInvitationRequestCountNumValueTextView(int count, int most);

  WIRED(Text, invitationRequestHeadingeText);
  WIRED(Text, invitationRequestCountNumValueText);
  WIRED(ScrollView, invitationRequestGuildViewList);
  WIRED(Text, invitationNoMatchedText);
  WIRED_TEMPLATE(InvitationRequestGuild, invitationRequestGuildPrefab);
  // Holds just the rows made by the latest Initialize, in the order of the model.
  std::vector<Ref<InvitationRequestGuild>> invitationRequestGuildList;
  // Stays true unless SetHaveAuthority is called, so by default the answer buttons are shown.
  bool haveAuthority = true;
};

}  // namespace Varek::View::MyPage
