#pragma once
#include <string>

namespace Varek::Model::Guild {
struct GuildInvitationMemberModel;
}

namespace Varek::EventHandler::Guild {

class IGuildInvitationEventHandler {
 public:
  using Member = Model::Guild::GuildInvitationMemberModel;

  virtual void OnClickInvitationButton(const Member& guildInvitationMemberModel) = 0;
  virtual void OnClickInvitationCancelButton(const Member& guildInvitationMemberModel) = 0;
  virtual void OnClickInvitationButton(int userId, const std::string& name) = 0;
};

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

}  // namespace Varek::EventHandler::Guild

namespace Varek {
using EventHandler::Guild::IGuildInvitationEventHandler;
using EventHandler::Guild::IGuildMemberManagementEventHandler;
}  // namespace Varek
