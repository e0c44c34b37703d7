#pragma once
#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "game/Varek.h"

namespace Varek::Model::Guild {
struct GuildInvitationMemberModel;
struct GuildInvitedToGuildModel;
struct GuildJoinRequestModel;
class GuildUserModel;
}  // namespace Varek::Model::Guild
namespace Varek::View::Common {
class PopupView;
}

// Who belongs to a guild, who is to, and what they are in it.
namespace Varek::EventHandler::Guild {

// The tabs of requests and invitations.
enum class JoinMenuType { JoinRequest, UnionInvitation, InvitationRequestParts, InvitationInParts };

// --- Ways into a guild

// A player asks. Lists that know a guild by its number alone use the short form.
class IGuildJoinRequestEventHandler {
 public:
  virtual void OnClickJoinRequestButton(int guildDataId, const std::string& guildName, bool isAutoJoinAccept,
                                        bool isMaxJoinMember) = 0;
  virtual void OnClickJoinRequestButton(int guildDataId) {}
  virtual void OnClickJoinRequestCancelButton(int guildDataId, const std::string& guildName) = 0;
};

// The guild answers.
class IGuildReceiveJoinRequestEventHandler {
 public:
  using Request = Model::Guild::GuildJoinRequestModel;

  virtual void OnClickGuildJoinRequestApprovalButton(const Request& guildJoinRequestModel) = 0;
  virtual void OnClickGuildJoinRequestDenyButton(const Request& guildJoinRequestModel) = 0;
};

// The guild asks. Lists that know a player by number and name alone use the short form.
class IGuildInvitationEventHandler {
 public:
  using Member = Model::Guild::GuildInvitationMemberModel;

  virtual void OnClickInvitationButton(const Member& guildInvitationMemberModel) = 0;
  virtual void OnClickInvitationCancelButton(const Member& guildInvitationMemberModel) = 0;
  virtual void OnClickInvitationButton(int userId, const std::string& name) = 0;
};

// The player answers.
class IGuildInvitedEventHandler {
 public:
  enum class ResponseActionType { Approval, Deny, Meeting };

  virtual void OnClickInvitationResponseActionButton(const Model::Guild::GuildInvitedToGuildModel& guild,
                                                     ResponseActionType responseActionType,
                                                     JoinMenuType joinMenuType) = 0;
};

// What a guild's leaders search players by.
struct GuildUserConditions {
  int gvgJoinType{}, actionType{}, gvgTimeType{};
  std::vector<int> gvgTimeTypeArray;
  int totalPowerType{}, affiliatedType{};
  std::vector<int> guildLanguageUserCodeList, guildCountryCodeList;
};

class IGuildJoinInformationEventHandler {
 public:
  virtual void OnClickShowConditionPopupButton() = 0;
  virtual void OnClickUserSearchByPlayerIdButton(int playerId) = 0;
  virtual void OnClickUserSearchByConditionsButton(const GuildUserConditions& conditions,
                                                   Ref<View::Common::PopupView> popupView) = 0;
};

// --- Ways out of it, and roles

class IGuildMemberManagementEventHandler {
 public:
  // The answer to whether a member is to be removed: not, now, or after the next battle.
  enum class eButtonStatus { None, Remove, Reservation };

  virtual void OnClickGuildLeaveButton() = 0;
  virtual void OnClickGuildDissolutionButton() = 0;
  virtual void OnClickRemoveMemberButton(int userId, const std::string& userName, int removeReservationStatus) = 0;
  virtual void OnClickRemoveMemberPopupButton(int userId, const std::string& userName, int removeReservationStatus,
                                              eButtonStatus buttonStatus) = 0;
};

class IGuildRoleEventHandler {
 public:
  using Member = Model::Guild::GuildUserModel;

  virtual void OnClickAppointButton(const Member& guildUserModel, int selectedGuildRoleMstId) = 0;
  virtual void OnClickDismissalButton(const Member& guildUserModel, int selectedGuildRoleMstId) = 0;
};

}  // namespace Varek::EventHandler::Guild

namespace Varek {
using EventHandler::Guild::IGuildInvitationEventHandler;
using EventHandler::Guild::IGuildInvitedEventHandler;
using EventHandler::Guild::IGuildJoinInformationEventHandler;
using EventHandler::Guild::IGuildJoinRequestEventHandler;
using EventHandler::Guild::IGuildMemberManagementEventHandler;
using EventHandler::Guild::IGuildReceiveJoinRequestEventHandler;
using EventHandler::Guild::IGuildRoleEventHandler;
using EventHandler::Guild::JoinMenuType;
}  // namespace Varek
