#pragma once
#include "game/controller/my_page/HomeStep.h"
#include "game/event_handler/guild/GuildMemberEvents.h"

namespace Varek::Controller::MyPage {

// The short ways from the home screen to the guild's members and to invitations, and what their popups ask for.
class HomeGuild : public HomeStep, public IGuildInvitationEventHandler, public IGuildMemberManagementEventHandler {
 public:
  Routine ShowMyGuldRanking();
  Routine ShowSimpleInvitation();
  void OpenInvitations();

  void OnClickInvitationButton(const Member& guildInvitationMemberModel) override;
  void OnClickInvitationCancelButton(const Member& guildInvitationMemberModel) override {}
  void OnClickInvitationButton(int userId, const std::string& name) override {}

  void OnClickGuildLeaveButton() override;
  void OnClickGuildDissolutionButton() override;
  void OnClickRemoveMemberButton(int userId, const std::string& userName, int removeReservationStatus) override;
  void OnClickRemoveMemberPopupButton(int userId, const std::string& userName, int removeReservationStatus,
                                      eButtonStatus buttonStatus) override;
};

}  // namespace Varek::Controller::MyPage
