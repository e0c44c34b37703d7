#pragma once
#include <map>

#include "game/controller/guild/GuildPlayerActions.h"
#include "game/model/guild/GuildDataModel.h"

namespace Varek::Controller::Bbs {

// On the board players ask to join the guilds that look for members, and guilds invite the players who look for one. A
// screen derives from this beside its controller.
class BbsGuildActions : public GuildJoinRequestActions, public IGuildInvitationEventHandler {
 public:
  using GuildJoinRequestActions::OnClickJoinRequestButton;
  void OnClickJoinRequestButton(int guildDataId) override;
  void OnClickJoinRequestCancelButton(int guildDataId, const std::string& guildName) override {}
  void OnClickInvitationButton(int userId, const std::string& name) override;
  void OnClickInvitationButton(const Member& guildInvitationMemberModel) override {}
  void OnClickInvitationCancelButton(const Member& guildInvitationMemberModel) override {}

 protected:
  bool HasApplied() const override { return isApplying; }
  GuildSearchRouteType SearchRoute() const override;
  void OnJoinRequested(int guildDataId) override { isApplying = true; }
  void OnJoinRequestCanceled(int guildDataId) override {}

  bool isApplying = false;  // a guild has still to answer the player

 private:
  void AskToJoin(const GuildDataModel& guild);
  std::map<int, GuildDataModel> guildDataModelDict;  // fetched during this visit
};

}  // namespace Varek::Controller::Bbs
