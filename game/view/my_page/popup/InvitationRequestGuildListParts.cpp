/*
 * Builds the popup list of guilds that invite the player or propose a merger. The list's
 * Initialize sets heading and empty message by the kind of request, replaces the old rows and
 * gives each new row its guild, the kind and the current authority. The row then decides which
 * answer buttons to show and fills in its texts. The number of guilds goes into the count text
 * last.
 */
#include "game/view/my_page/popup/InvitationRequestGuildListParts.h"

#include "game/config/ConfigModels.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/guild/GuildModel.h"
#include "game/util/PlayerText.h"
#include "game/view/guild/GuildCountText.h"

namespace Varek::View::MyPage {

namespace {
constexpr TextKey invitations{19638}, mergers{920510}, noInvitation{920511}, noMerger{920512}, level{50576};
}  // namespace

void InvitationRequestGuild::Initialize(const GuildInvitedToGuildModel& guild, JoinMenuType joinMenuType,
                                        bool haveAuthority) {
  guildRankType->SetGuildRankView(guild.guildRank);
  guildInformationButton->SetData(guild.guildDataId);
  // The buttons get their guild even when they are about to be hidden, so none keeps an earlier
  // one.
  for (const auto& button : {invitationMeetingButton.Get(), invitationDenyButton.Get(), invitationApprovalButton.Get()})
    button->SetGuildInvitedToGuildModel(guild, joinMenuType);
  // Deny and approve need authority only; a meeting also needs the request to be a merger.
  invitationMeetingButton->GetObject().SetActive(haveAuthority && joinMenuType == JoinMenuType::UnionInvitation);
  invitationApprovalButton->GetObject().SetActive(haveAuthority);
  invitationDenyButton->GetObject().SetActive(haveAuthority);
  jobParts->SetGuildMasterView();
  jobParts->SetImage(guild.GetMasterCharacterModel());
  SetGuildInfomationView(guild);
}

void InvitationRequestGuild::SetGuildInfomationView(const GuildInvitedToGuildModel& guild) {
  // The name, like the master's name and the comment below, is text from players, so it passes
  // through WithoutEffect before it is shown.
  guildNameValueText->SetText(WithoutEffect(guild.GuildName()));
  guildLevelValueText->SetText(level() + std::to_string(guild.guildLevel));
  guildMasterValueText->SetText(WithoutEffect(guild.masterName));
  // Ranks start at 1; 0 or less means no rank and shows a dash.
  guildRankNumValueText->SetText(guild.ranking < 1 ? "-"
                                                   : Format(LocalizationManager::LocalizeScript("{0:#,0}位"),
                                                            ToStringExtand::ToStringWithComma(guild.ranking)));
  guildMemberValueText->SetText(
      Format("{0:#,0}/{1:#,0}", guild.joinMember, GuildModel::GuildConfigModel().maxGuildDataNum));
  guildCommentValueText->SetText(WithoutEffect(guild.SubscriptionComment()));
}

void InvitationRequestGuildListParts::Initialize(const InvitationRequestModel& invitationRequestModel,
                                                 JoinMenuType joinMenuType) {
  const auto& guilds = invitationRequestModel.guildInvitedToGuildList;
  const bool isUnion = joinMenuType == JoinMenuType::UnionInvitation;
  invitationRequestHeadingeText->SetText(isUnion ? mergers() : invitations());
  invitationNoMatchedText->SetText(isUnion ? noMerger() : noInvitation());
  invitationNoMatchedText->GetObject().SetActive(guilds.empty());
  // Without this, a second Initialize would add its rows below those of the first.
  ClearList();
  for (const auto& guild : guilds) {
    const auto row = invitationRequestGuildList.emplace_back(
        Instantiate(invitationRequestGuildPrefab, invitationRequestGuildViewList->Content().Get()));
    // The copy is switched on before it is filled, whatever state the template is in.
    row->GetObject().SetActive(true);
    row->Initialize(guild, joinMenuType, haveAuthority);
  }
  SetInvitationRequestCountNumValueTextView(static_cast<int>(guilds.size()),
                                            GuildModel::GuildConfigModel().userInvitationRequestNum);
}

void InvitationRequestGuildListParts::ClearList() {
  // The member list is emptied before the first row is destroyed, so it never holds a row that is
  // already gone.
  for (const auto& row : std::exchange(invitationRequestGuildList, {})) row->GetObject().DestroyNow();
}

void InvitationRequestGuildListParts::SetInvitationRequestCountNumValueTextView(int count, int most) {
  invitationRequestCountNumValueText->SetText(Guild::GuildCountText(count, most));
}

}  // namespace Varek::View::MyPage
