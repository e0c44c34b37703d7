#pragma once
#include "game/controller/guild/BaseGuildController.h"
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/event_handler/guild/InvitationRequestInitialData.h"
#include "game/model/guild/GuildModel.h"
#include "game/view/guild/GuildMenuParts.h"
#include "game/view/guild/search/GuildCandidateLists.h"
#include "game/view/my_page/popup/InvitationRequestGuildListParts.h"

namespace Varek::Controller::Guild {

// What waits for the player's answer: guilds that invite them, and for a guild's leaders those who ask to join it. A
// master can't follow an invitation, so theirs are the requests alone.
class InvitationRequestController : public BaseGuildController,
                                    public IGuildInvitedEventHandler,
                                    public IGuildReceiveJoinRequestEventHandler,
                                    public IGuildInformationhEventHandler {
 public:
  using InitialData = InvitationRequestInitialData;

  void Initialize(const BaseInitialData& data) override;
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::Guild; }

  void OnClickInvitationResponseActionButton(const GuildInvitedToGuildModel& guild,
                                             ResponseActionType responseActionType, JoinMenuType joinMenuType) override;
  void OnClickGuildJoinRequestApprovalButton(const GuildJoinRequestModel& guildJoinRequestModel) override;
  void OnClickGuildJoinRequestDenyButton(const GuildJoinRequestModel& guildJoinRequestModel) override;
  void OnClickGuildInformationButton(int guildDataId) override;

 protected:
  void OnStart() override;

 private:
  Routine Start();
  // False: the player has been told of an error, which leads on.
  RoutineOf<bool> InitializeModel();
  void InitializeView();
  void Reload();

  // The way back may lead here after the player has lost the role, or left the guild.
  bool IsMaster() const { return guildUserModel && GuildModelRepository::GetOwn()->HaveMasterAuthority(); }
  bool HaveAuthority() const { return guildUserModel && GuildModelRepository::GetOwn()->HaveAuthority(); }

  WIRED(Text, titleText);
  WIRED(Button, backButton);
  WIRED(GuildMenuParts, joinMenuParts);
  WIRED(JoinRequestListParts, joinRequestListParts);
  WIRED(View::MyPage::InvitationRequestGuildListParts, invitationRequestGuildListParts);

  Ptr<GuildUserModel> guildUserModel;  // none without a guild
  std::vector<GuildJoinRequestModel> guildJoinRequestModelList;
  InvitationRequestModel invitationRequestModel;
};

}  // namespace Varek::Controller::Guild
