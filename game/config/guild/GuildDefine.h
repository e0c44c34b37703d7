/*
 * Collects the constants that guild screens share: list sizes, popup names and the keys of their
 * messages. The messages follow the course of an action, from the question before it to the notice
 * after it, with separate texts for input that is refused. Only keys are stored, so a text is
 * fetched when its key is called. The struct belongs to Varek::Config, and the alias at the end
 * also makes it reachable as Varek::GuildDefine.
 */
#pragma once
#include "game/global/language/TextKey.h"

namespace Varek::Config {

// What the guild's screens have in common.
struct GuildDefine {
  // The guild list and the ranking have page sizes of their own, 10 and 20, so paging code must
  // use the one that belongs to its list.
  static constexpr int maxGuildListItemPerPage = 10;
  static constexpr int maxRankingListItemPerPage = 20;
  static constexpr int limitRankingPageNum = 5;
  static constexpr int requiredSelectGvgTypeCount = 1;
  static constexpr int requiredSelectActionTypeCount = 1;
  static constexpr int OriginalFlagCodeBase = 900;
  // This is text and not a number, so it can't be used where a rank is calculated or compared.
  static constexpr const char* rankingZeroText = "-";

  // These are plain names, not text keys, and have to match letter for letter. The spelling
  // varies: some end in PopupParts, two in PopUpParts and one in Popup, so a name can't be built
  // from a common ending.
  static constexpr const char* popupNameAsCreateGuild = "GuildCreatingPopupParts";
  static constexpr const char* popupNameAsRankingRankFilter = "GuildRankSortingPopupParts";
  static constexpr const char* popupNameAsRankingPeriodFilter = "GuildPeriodSortingPopupParts";
  static constexpr const char* popupNameAsGuildMemberList = "GuildMemberListPopUpParts";
  static constexpr const char* popupNameAsInvitation = "InvitationPopupParts";
  static constexpr const char* popupNameAsInvitationSimple = "InvitationSimpleMemberListPopUpParts";
  static constexpr const char* popupNameAsUserConfiguration = "UserConfigurationPopupParts";
  static constexpr const char* popupNameAsSetTitleConfirmPopup = "GuildTitleSelectConfirmPopup";
  static constexpr const char* popupNameGuildConditionsSearch = "GuildConditionsSearchPopupParts";
  static constexpr const char* popupNameUserConditionsSearch = "UserConditionsSearchPopupParts";
  static constexpr const char* popupNameAsRemoveMember = "GuildMemberRemovePopupParts";

  // Keys of related texts needn't be neighbours: 51702 and 51705 belong together but have a gap
  // between them. Look each one up by its name instead of adding to another.
  static constexpr TextKey guildNameAsUnavailable{21391}, guildNameAsNotAffiliation{21392}, unspecifiedText{20051},
      characterLimitText{21393}, dayRankingText{20357}, weekRankingText{22831}, monthRankingText{22832},
      removeReservationMember{51702}, releaseRemoveReservationMember{51705}, sceneTitleNotAffiliationGuild{21394},
      sceneTitleGuildSetting{20424};

  // Before something is done, …
  static constexpr TextKey confirmMasterMigrationMessage{21395}, confirmRoleAppointMessage{21396},
      confirmRoleDismissalMessage{21397}, confirmLeaveMessage{21398}, confirmDissolutionMessage{21399},
      confirmRemoveMemberMessage{21400}, confirmRemoveReservationMemberMessage{51704}, confirmJoinRequestMessage{21401},
      confirmJoinRequestMessageWhenRequestedOtherGuild{21402}, confirmJoinRequestCancelMessage{21403},
      confirmJoinRequestApprovalMessage{21404}, confirmJoinRequestDenyMessage{21405}, confirmInvitationMessage{21406},
      confirmInvitationCancelMessage{21407}, confirmInvitationApprovalMessage{21408},
      confirmInvitationDenyMessage{21409};

  // … after it, …
  static constexpr TextKey doneMasterMigrationMessage{21410}, doneRoleAppointMessage{21411},
      doneRoleDismissalMessage{21412}, doneChangeConfigurationMessage{21413},
      doneGvgPushCallConfigurationMessage{21414}, doneLeaveMessage{21415}, doneDissolutionMessage{21416},
      doneRemoveMemberMessage{21417}, doneInvitationConfigMessageInvitationSearch{21418},
      doneInvitationConfigMessageNotInvitationSearch{21419}, doneGuildUserConfigMessage{21420},
      doneCreateGuildMessage{21421};

  // … and when it can't be done as it was typed.
  static constexpr TextKey validateErrorGuildName{21422}, validateErrorGuildDescription{21423},
      validateErrorGvgPushCallComment{21424}, validateErrorGvgTypeArray{21425}, validateErrorActionTypeArray{21426};
};

}  // namespace Varek::Config

namespace Varek {
using Config::GuildDefine;
}  // namespace Varek
