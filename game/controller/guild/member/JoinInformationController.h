/*
 * Declares the page for join requests and invitations. GuildPage drives the loading through
 * InitializeModel() and InitializeView(), the event handler interfaces bring in the clicks of the
 * list parts, and GuildSearchFilterController runs the popup with the search conditions. All of
 * them meet in joinInformationModel: click handlers change it when the server has answered, and
 * the private Show methods pass its lists on to the parts.
 */
#pragma once
#include "game/controller/guild/GuildPageController.h"
#include "game/controller/guild/search/GuildSearchFilterController.h"
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/model/guild/GuildSearchModels.h"
#include "game/view/guild/GuildMenuParts.h"
#include "game/view/guild/search/GuildCandidateLists.h"

namespace Varek::Controller::Guild {

// Where a guild's leaders answer those who ask to join, and look for players to invite.
class JoinInformationController : public GuildPage<GuildSearchFilterController>,
                                  public IGuildJoinInformationEventHandler,
                                  public IGuildReceiveJoinRequestEventHandler,
                                  public IGuildInvitationEventHandler,
                                  public IGuildInformationhEventHandler {
 public:
  using InitialData = JoinInformationInitialData;
  using GuildUserConditions = EventHandler::Guild::GuildUserConditions;

  // Keeps the InitialData for later; nothing is loaded here.
  void Initialize(const BaseInitialData& data) override;

  void OnClickShowConditionPopupButton() override;
  // Ignores an id whose number of digits isn't playerIdLength.
  void OnClickUserSearchByPlayerIdButton(int playerId) override;
  void OnClickUserSearchByConditionsButton(const GuildUserConditions& conditions, Ref<PopupView> popupView) override;

  void OnClickGuildJoinRequestApprovalButton(const GuildJoinRequestModel& guildJoinRequestModel) override;
  void OnClickGuildJoinRequestDenyButton(const GuildJoinRequestModel& guildJoinRequestModel) override;

  void OnClickInvitationButton(const GuildInvitationMemberModel& guildInvitationMemberModel) override;
  void OnClickInvitationCancelButton(const GuildInvitationMemberModel& guildInvitationMemberModel) override;
  // Does nothing on this page, where invitations go out through the overload that takes the
  // member's model.
  void OnClickInvitationButton(int userId, const std::string& name) override {}

  void OnClickGuildInformationButton(int guildDataId) override;
  void OnClickCharacter(CharacterModelPtr characterModel) override;

 protected:
  // False when the page is being left or an error has been reported; joinInformationModel is then
  // still null.
  RoutineOf<bool> InitializeModel() override;
  void InitializeView() override;
  // Null until InitializeModel() has succeeded, so the popup must not be opened before that.
  Ptr<Model::Guild::GuildSearchFilter> SearchFilter() const override { return joinInformationModel; }

 private:
  void ShowRequests(const std::vector<GuildJoinRequestData>& requests);
  void ShowInvited();
  void ShowFound(const std::vector<GuildInvitationList>& found);
  // Call it before each transition that the player may come back from.
  void KeepPlace();

  WIRED(GuildMenuParts, joinMenuParts);
  WIRED(JoinRequestListParts, joinRequestListParts);
  WIRED(InvitationMemberListParts, invitationMemberListParts);
  WIRED(InvitationInListParts, invitationInListParts);

  Ptr<JoinInformationModel> joinInformationModel;  // none until the page is loaded
  // What the page was opened with. KeepPlace() doesn't change it but hands a new InitialData on.
  InitialData initial;
};

}  // namespace Varek::Controller::Guild
