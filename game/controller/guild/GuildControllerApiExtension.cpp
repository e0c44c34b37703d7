// What GuildControllerApiExtension changes: who belongs to a guild, and its settings.
#include "game/controller/guild/BaseGuildController.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/guild/GuildFlow.h"
#include "game/data/my_page/GreetingValues.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/guild_ship_customize/GuildShipCustomizeDefine.h"
#include "game/net/guild/GuildApi.h"
#include "game/util/PlayerText.h"

namespace Varek::ControllerExtension::Guild {

using namespace Flow;

namespace {

using ShipTexts = Config::GuildShipCustomize::GuildShipCustomizeDefine;

// Stands where Run expects the text of a question, for actions that need none: the popup or an
// earlier step has already asked.
constexpr std::nullopt_t unasked = std::nullopt;

bool IsAvailable(const char* content) { return ContentsBlocker::Instance().IsContentAvailable(content); }

// --- How a flow ends

auto MessageThen(Callback<> callback) {
  // The callback is captured by copy, since the answer arrives after the function that built this
  // handler has returned.
  return [=](const CommonRes& answer) { Tell(answer.message, callback); };
}

auto MessageAfter(Callback<> callback) {
  // The other order than in MessageThen: the callback runs first and the message comes on top of
  // its result. Because it is called directly here, an empty one is checked for.
  return [=](const CommonRes& answer) {
    if (callback) callback();
    Tell(answer.message);
  };
}

auto MessageThenRequests(GuildControllerApiExtension::OnList<GuildJoinRequestData> callback) {
  // The list doesn't come from this answer. Once the message is done, the requests are fetched
  // again, so the callback gets what the server holds after the change.
  return [=](const auto& answer) {
    Tell(answer.message, [=] { GuildControllerApiExtension::GuildJoinRequestModelList(callback); });
  };
}

// Without a text of the client's, the server's is shown.
auto ThenMembers(std::optional<std::string> text, GuildControllerApiExtension::OnMembers callback) {
  // The member list is copied into the inner closure, because the answer is a reference that
  // needn't outlive this call while Tell keeps the closure for later.
  return [=](const auto& answer) {
    Tell(text.value_or(answer.message), [callback, members = answer.guildMemberList] { callback(members); });
  };
}

// Shared by leaving and dissolving, as the player has no guild after either. The reminders of
// battle starts go before the message is shown, so they don't depend on how the player closes it.
auto Left(TextKey text, Callback<> callback) {
  return [=](const GuildLeaveRes&) {
    LocalPushManager::Instance().RemoveGvgBattleStartTimeLocalNotifications();
    if (GuildSolicitationPopupValue::IsView()) GuildSolicitationPopupValue::SetValueToday();
    Tell(text(), callback);
  };
}

auto Changed(TextKey text, GuildControllerApiExtension::Popup popupView,
             GuildControllerApiExtension::On<GuildDataRecord> callback) {
  // The order matters: the repository takes the new record first, so whatever the closing popup,
  // the message or the callback leads to already reads the changed settings. The popup is hidden
  // in this success handler alone; after an error it is not closed from here. Works with any
  // answer that carries guildData.
  return [=](const auto& answer) {
    GuildModelRepository::Update(answer.guildData);
    Screen().OnHidePopup(popupView);
    Tell(text(), [callback, guild = answer.guildData] { callback(guild); });
  };
}

// Members leave their guild for another.
std::string WithFarewell(const std::string& question) {
  constexpr TextKey leavesOwn{919444};
  const auto own = GuildModelRepository::GetOwn();
  // Only a member without master authority gets the extra line. Players without a guild, and
  // masters, see the question unchanged.
  return own->IsAffiliation() && !own->HaveMasterAuthority() ? question + "\n" + leavesOwn() : question;
}

// --- Flows of more than a line

// Whoever can't have a name keeps what they have typed.
void OnFoundingError(const std::vector<BriscResError>& errors) {
  constexpr int guildNameRefused = 12'090;  // the server's code
  // The first error decides, and the list is checked for being empty before front() is used. With
  // the refused name first, its message is told and the founding popup stays open; with another
  // code first, OnError takes over, which leaves a guild screen for another page.
  const bool isNameRefused = !errors.empty() && errors.front().code == guildNameRefused;
  if (isNameRefused)
    Tell(errors.front().Message());
  else
    GuildControllerApiExtension::OnError(errors);
}

// Both role requests are answered with SetGuildSubMasterRes, so just the request type varies. It
// has to have an isSetting member, which is true for an appointment and false for a dismissal.
template <class Req>
void SetRole(PlainCall<SetGuildSubMasterRes, Req> call, const Req& request, const std::string& userName,
             const std::string& roleName, GuildControllerApiExtension::OnMembers callback) {
  // Question and closing text hang on the same flag and have to stay a pair, or a dismissal would
  // end with the words of an appointment.
  const auto question =
      request.isSetting ? GuildDefine::confirmRoleAppointMessage : GuildDefine::confirmRoleDismissalMessage;
  const auto done = request.isSetting ? GuildDefine::doneRoleAppointMessage : GuildDefine::doneRoleDismissalMessage;
  Run(question(WithoutEffect(userName), roleName), call, request, ThenMembers(done(), callback));
}

// The back key keeps the ship: the other answer throws it away for good.
void AskToCarryOver(Callback<bool> callback) {
  // One closure for two ways out, the OK button and the back key, so that both carry the ship
  // over.
  const Callback<> keep = [=] { callback(true); };
  Screen().OnShowPopup(BaseController::CommonQuestionPopupName,
                       GeneralPopupView::InitData{.description = ShipTexts::ConfirmationTakeoverText(),
                                                  .okAct = keep,
                                                  .cancelAct = [=] { callback(false); },
                                                  .okText = ShipTexts::TakeOverText(),
                                                  .isAndroidBackEnable = true,
                                                  .cancelText = ShipTexts::NotTakeOverText()});
  // Has to follow OnShowPopup, because it attaches to the popup shown last. The current popup is
  // looked up when the key is pressed, not now, and is hidden before keep goes on with the
  // founding.
  Screen().AddAndroidBackKeyActionToLastPopup([=] { Screen().OnHidePopup(Screen().GetCurrentPopupView(), keep); });
}

// For requests and invitations that are refused: somebody else has answered, or a guild has admitted the player.
void OpenAnew() {
  // Read before the fetch, which refreshes the own guild; afterwards the old state would be lost.
  // Example: a player without a guild cancels a request that has just been approved. hadGuild is
  // false, the fetched guild has an affiliation, and the player is led to the new guild.
  const bool hadGuild = GuildModelRepository::GetOwn()->IsAffiliation();
  GuildControllerApiExtension::GetOwnGuildModel([=](const Ptr<GuildModel>& own) {
    if (!hadGuild && own->IsAffiliation()) return GuildControllerExtension::TransitionToNewGuild();
    // In the other cases the current page is opened again with its own initial data, so that it
    // loads the lists anew. A scene name without a SceneType, or a screen that isn't a guild's, is
    // left as it is.
    const auto scene = ValueOf<SceneType>(Screen().SceneName());
    if (scene && dynamic_cast<const BaseGuildController*>(&Screen()))
      Screen().DoNotAddQueueDataTransitionSceneStart(*scene, BaseController::GetCurrentSceneInitialData());
  });
}

// The parameters are taken by value, as the coroutine goes on after the lambda that started it has
// returned.
Routine FetchUserAndTell(TextKey text, Callback<Ptr<UserModel>> callback) {
  const auto user =
      co_await UserModelRepository::GetUserData(Guarded(&Screen(), &GuildControllerApiExtension::OnError));
  // Without a user the flow ends here, so neither the success text nor the callback follows a
  // failed fetch.
  if (!user) co_return;
  Tell(text());
  callback(user);
}

}  // namespace

void GuildControllerApiExtension::ExecCreateGuild(const CreateGuildReqOld& guild, Popup popupView,
                                                  Callback<> callback) {
  // Founding answers without being read; the own guild is fetched instead, so the repository knows
  // it before the popup closes and the callback moves on. If that fetch fails, its error leads
  // home although the guild has been founded.
  const auto founded = [=](const CreateGuildRes&) {
    GetOwnGuildModel([=](const auto&) {
      Screen().OnHidePopup(popupView);
      Tell(GuildDefine::doneCreateGuildMessage(), callback);
    });
  };
  // While ship customizing is blocked, the request goes out as it came, through the old call that
  // knows nothing of a former ship.
  if (!IsAvailable(ContentsBlocker::ContentsBlockGuildShipCustomize))
    return Run(unasked, GuildApi::CreateGuildOld, guild, founded, OnFoundingError);

  // Copies the whole guild request, not the reference to it: the ship check and the player's
  // answer lie between this line and the call.
  const auto found = [=](bool withShip) {
    // The values are filled in by position, so their order has to match the members of the new
    // request.
    Run(unasked, GuildApi::CreateGuild,
        {guild.guildName, guild.guildDescription, guild.guildLanguageUserCode, guild.guildCountryCode, withShip},
        founded, OnFoundingError);
  };
  // success means that a former ship can be taken over, and only then is the player asked.
  // Otherwise the guild is founded at once with withShip false. An error in the check ends the
  // flow before anything is founded.
  Fetch(GuildApi::CheckShipData, {}, [=](const CheckShipDataRes& former) {
    if (former.success)
      AskToCarryOver(found);
    else
      found(false);
  });
}

void GuildControllerApiExtension::ExecJoinRequest(int guildDataId, const std::string& guildName,
                                                  bool existsAppliyngGuild, GuildSearchRouteType searchRouteType,
                                                  Callback<> callback) {
  const auto question = existsAppliyngGuild ? GuildDefine::confirmJoinRequestMessageWhenRequestedOtherGuild
                                            : GuildDefine::confirmJoinRequestMessage;
  // Joining and accepting an invitation are the two flows that can take a member out of the
  // present guild, so both wrap their question in WithFarewell.
  Run(WithFarewell(question(WithoutEffect(guildName))), GuildApi::GuildJoinRequest,
      {guildDataId, static_cast<int>(searchRouteType)}, MessageThen(callback), OnError, OpenAnew);
}

void GuildControllerApiExtension::ExecJoinRequestCancel(int guildDataId, const std::string& guildName,
                                                        Callback<> callback) {
  Run(GuildDefine::confirmJoinRequestCancelMessage(WithoutEffect(guildName)), GuildApi::UserJoinRequestCancel,
      {guildDataId}, MessageThen(callback), OnError, OpenAnew);
}

void GuildControllerApiExtension::ExecJoinRequestApproval(int userId, const std::string& userName,
                                                          OnList<GuildJoinRequestData> callback) {
  Run(GuildDefine::confirmJoinRequestApprovalMessage(WithoutEffect(userName)), GuildApi::GuildJoinRequestApproval,
      {userId}, MessageThenRequests(callback));
}

void GuildControllerApiExtension::ExecJoinRequestDeny(int userId, const std::string& userName,
                                                      OnList<GuildJoinRequestData> callback) {
  // Unlike an error, which OnError handles, a refusal runs OpenAnew: the request may have been
  // withdrawn or answered by another leader, and the list on the screen is out of date.
  Run(GuildDefine::confirmJoinRequestDenyMessage(WithoutEffect(userName)), GuildApi::GuildJoinRequestDeny, {userId},
      MessageThenRequests(callback), OnError, OpenAnew);
}

void GuildControllerApiExtension::ExecInvitationRequest(int userId, const std::string& userName, Callback<> callback) {
  Run(GuildDefine::confirmInvitationMessage(WithoutEffect(userName)), GuildInvitationApi::GuildInvitationRequest,
      {userId}, MessageAfter(callback));
}

void GuildControllerApiExtension::ExecInvitationCancel(int userId, const std::string& userName, Callback<> callback) {
  Run(GuildDefine::confirmInvitationCancelMessage(WithoutEffect(userName)), GuildInvitationApi::GuildInvitationCancel,
      {userId}, MessageAfter(callback), OnError, OpenAnew);
}

void GuildControllerApiExtension::ExecInvitationApproval(int guildDataId, const std::string& guildName,
                                                         Callback<> callback) {
  Run(WithFarewell(GuildDefine::confirmInvitationApprovalMessage(WithoutEffect(guildName))),
      GuildInvitationApi::GuildInvitationApproval, {guildDataId}, MessageThen(callback), OnError, OpenAnew);
}

void GuildControllerApiExtension::ExecInvitationDeny(int guildDataId, const std::string& guildName,
                                                     Callback<> callback) {
  Run(GuildDefine::confirmInvitationDenyMessage(WithoutEffect(guildName)), GuildInvitationApi::GuildInvitationDeny,
      {guildDataId}, MessageThen(callback), OnError, OpenAnew);
}

void GuildControllerApiExtension::ExecLeaveGuild(Callback<> callback) {
  Run(GuildDefine::confirmLeaveMessage(), GuildApi::GuildLeave, {}, Left(GuildDefine::doneLeaveMessage, callback));
}

void GuildControllerApiExtension::ExecRemoveGuild(Callback<> callback) {
  Run(GuildDefine::confirmDissolutionMessage(), GuildApi::GuildRemove, {},
      Left(GuildDefine::doneDissolutionMessage, callback));
}

// Where removals can be reserved, the popup that offers both has asked already.
void GuildControllerApiExtension::ExecRemoveMember(int userId, const std::string& userName, int guildDataId,
                                                   OnMembers callback) {
  // The text is wrapped in std::optional because nullopt and a string have no common type for the
  // conditional operator.
  Run(IsAvailable("GuildMemberRemoveReservation")
          ? unasked
          : std::optional(GuildDefine::confirmRemoveMemberMessage(WithoutEffect(userName))),
      GuildApi::GuildMemberRemove, {guildDataId, userId},
      ThenMembers(GuildDefine::doneRemoveMemberMessage(WithoutEffect(userName)), callback));
}

void GuildControllerApiExtension::ExecRemoveMemberReservation(int userId, const std::string& userName, int guildDataId,
                                                              int updateStatus, OnMembers callback) {
  // No question and no message on success: the callback gets the changed member list straight
  // away.
  Run(unasked, GuildApi::GuildMemberRemoveReservation, {guildDataId, userId, updateStatus},
      [=](const auto& answer) { callback(answer.guildMemberList); });
}

void GuildControllerApiExtension::ExecGuildMasterMigration(int userId, const std::string& userName,
                                                           OnMembers callback) {
  // With nullopt as its text, ThenMembers shows the message the server sent.
  Run(GuildDefine::confirmMasterMigrationMessage(WithoutEffect(userName)), GuildSettingsApi::GuildMasterMigration,
      {userId}, ThenMembers(std::nullopt, callback));
}

void GuildControllerApiExtension::ExecSetGuildSubMaster(int userId, const std::string& userName, bool isSetting,
                                                        const std::string& guildRoleName, OnMembers callback) {
  // The type of the request is deduced from the API function, since a braced list can't supply it.
  // ExecSetGuildShipCreater differs in that function alone.
  SetRole(GuildSettingsApi::SetGuildSubMaster, {userId, isSetting}, userName, guildRoleName, callback);
}

void GuildControllerApiExtension::ExecSetGuildShipCreater(int userId, const std::string& userName, bool isSetting,
                                                          const std::string& guildRoleName, OnMembers callback) {
  SetRole(GuildSettingsApi::SetGuildShipCreater, {userId, isSetting}, userName, guildRoleName, callback);
}

void GuildControllerApiExtension::ExecGuildUserConfig(const SetGuildUserConfigReq& settings, Popup popupView,
                                                      Callback<Ptr<UserModel>> callback) {
  const auto text = settings.isInvitationSearch ? GuildDefine::doneInvitationConfigMessageInvitationSearch
                                                : GuildDefine::doneInvitationConfigMessageNotInvitationSearch;
  // Hidden before the request is sent, unlike the guild settings below, whose popups wait for the
  // answer. After an error this popup is gone.
  Screen().OnHidePopup(popupView);
  // The answer is not used: a task on the screen fetches the user anew, and only then come the
  // message and the callback.
  Run(unasked, GuildSettingsApi::SetGuildUserConfig, settings,
      [=](const auto&) { Screen().StartTask(FetchUserAndTell(text, callback)); });
}

void GuildControllerApiExtension::ExecChangeBasicConfiguration(const SetBasicGuildDataReq& settings, Popup popupView,
                                                               On<GuildDataRecord> callback) {
  Run(unasked, GuildSettingsApi::SetGuildBasicData, settings,
      Changed(GuildDefine::doneChangeConfigurationMessage, popupView, callback));
}

void GuildControllerApiExtension::ExecChangeSubscriptionConfiguration(const SetRecruitSettingsReq& settings,
                                                                      Popup popupView, On<GuildDataRecord> callback) {
  Run(unasked, GuildSettingsApi::SetRecruitSettings, settings,
      Changed(GuildDefine::doneChangeConfigurationMessage, popupView, callback));
}

void GuildControllerApiExtension::ExecSetGvgPushCall(const std::string& comment, Popup popupView,
                                                     On<GuildDataRecord> callback) {
  Run(unasked, GuildSettingsApi::SetGvgPushCall, {comment},
      Changed(GuildDefine::doneGvgPushCallConfigurationMessage, popupView, callback));
}

void GuildControllerApiExtension::ExecSetGuildTactics(const std::string& tacticsDescription, Ref<SceneObject> view,
                                                      Callback<> callback) {
  Run(unasked, GuildSettingsApi::SetGuildTactics, {tacticsDescription}, [=](const auto&) {
    // The view is optional and is checked before it is hidden. The callback isn't checked, so pass
    // a real one.
    if (view) view->SetActive(false);
    callback();
  });
}

void GuildControllerApiExtension::ExecSetGuildTitle(int guildTitleMstId, On<std::string> callback) {
  // Nothing is told here; showing the message is left to the caller.
  Run(unasked, GuildSettingsApi::SetGuildTitle, {guildTitleMstId},
      [=](const auto& answer) { callback(answer.message); });
}

void GuildControllerApiExtension::SetGuildLanguageUserCode(int guildLanguageUserCode, Callback<bool> callback) {
  // A success of false arrives as an ordinary answer, so the caller has to look at the bool before
  // it treats the language as changed. SetGuildCountryCode works the same way.
  Fetch(GuildSettingsApi::SetGuildLanguageUserCode, {guildLanguageUserCode},
        [=](const auto& answer) { callback(answer.success); });
}

void GuildControllerApiExtension::SetGuildCountryCode(int guildCountryCode, Callback<bool> callback) {
  Fetch(GuildSettingsApi::SetGuildCountryCode, {guildCountryCode},
        [=](const auto& answer) { callback(answer.success); });
}

}  // namespace Varek::ControllerExtension::Guild
