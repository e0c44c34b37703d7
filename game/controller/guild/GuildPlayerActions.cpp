/*
 * Carries out what players do for themselves: asking to join a guild, withdrawing that, and
 * changing their guild preferences. The requests go through GuildControllerApiExtension, and the
 * results return to the deriving screen through its virtual methods. Callbacks capture `this`, so
 * the screen's state is reached only once an answer has come. A join request is followed by a
 * second query, because the outcome is read from the player's own guild.
 */
#include "game/controller/guild/GuildPlayerActions.h"

#include "game/config/guild/GuildDefine.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/view/guild/configuration/GuildUserConfigurationPopup.h"

namespace Varek::Controller::Guild {

// Whether the guild admits at once may have changed since the player saw it.
void GuildJoinRequestActions::OnClickJoinRequestButton(int guildDataId, const std::string& guildName, bool, bool) {
  const auto follow = [=, this](const Ptr<GuildModel>& own) {
    // The own guild decides the outcome: after asking for guild 7, an own guild of 7 means
    // admission, and any other id means that the request is still pending.
    if (own->GuildDataModel().guildDataId != guildDataId) return OnJoinRequested(guildDataId);
    GuildControllerExtension::TransitionToNewGuild();
  };
  // The own guild is queried only from the callback of the request; asked earlier, it could still
  // show the state before admission. The two flags of the button aren't used.
  GuildControllerApiExtension::ExecJoinRequest(guildDataId, guildName, HasApplied(), SearchRoute(),
                                               [=] { GuildControllerApiExtension::GetOwnGuildModel(follow); });
}

void GuildJoinRequestActions::OnClickJoinRequestCancelButton(int guildDataId, const std::string& guildName) {
  GuildControllerApiExtension::ExecJoinRequestCancel(guildDataId, guildName,
                                                     [=, this] { OnJoinRequestCanceled(guildDataId); });
}

const char* GuildUserConfigActions::UserConfigPopupName() const { return GuildDefine::popupNameAsUserConfiguration; }

void GuildUserConfigActions::OnClickShowGuildUserConfigPopup() {
  // The user model must exist here, since its id is needed to look up the stored settings that the
  // popup starts with.
  const auto user = OwnUserModel();
  CurrentScreen::ShowPopup(UserConfigPopupName(),
                           BaseGuildUserConfigurationPopupParts::InitialData{
                               user, {GuildUserConfigDataModelRepository::GetByUserId(user->userId)}});
}

void GuildUserConfigActions::OnClickSetGuildUserConfigButton(const GuildUserSettings& settings,
                                                             Ref<BaseGuildUserConfigurationPopupParts> popupView) {
  // The action types are checked only while the player wants to be found for invitations;
  // otherwise the complaint is empty and the settings go out.
  const auto complaint = GuildControllerExtension::ValidateInvitationActionArray(settings.invitationActionTypeArray,
                                                                                 settings.isInvitationSearch);
  // Passed on even when empty, and before the return, so the popup learns of a successful check as
  // well as of a failed one.
  popupView->OnShowErrorMessageActionTypeArray(complaint);
  if (!complaint.empty()) return;
  // Designated initializers must keep the order in which the record declares its fields. The popup
  // goes along with the request, and the user that comes back replaces the one the screen holds.
  GuildControllerApiExtension::ExecGuildUserConfig(
      {.rearguardGvgTimeType = GuildUserConfigModel::ConvertIsRearguardHopeToGvgTimeTypeArray(settings.isRearguardHope),
       .invitationGvgJoinType = settings.invitationGvgJoinType,
       .invitationGuildRankType = settings.invitationGuildRankType,
       .invitationActionType = settings.invitationActionTypeArray,
       .invitationGvgTimeType = settings.invitationGvgTimeType,
       .isInvitationSearch = settings.isInvitationSearch,
       .isFrontRowChange = settings.isFrontRowChange,
       .guildLanguageUserCode = settings.guildLanguageUserCode,
       .guildCountryCode = settings.guildCountryCode},
      popupView, [this](Ptr<UserModel> user) { SetOwnUserModel(std::move(user)); });
}

}  // namespace Varek::Controller::Guild
