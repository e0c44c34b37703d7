/*
 * Shows the page of a championship guild by running the ordinary guild page with another request
 * and another view. Start loads the model through InitializeModel, turns back if there is no such
 * guild, and otherwise plays the transition and fills the view. The loaded guildTopModel then
 * serves the way to the member list.
 */
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/controller/guild/GuildTopController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/voz_guild/VozGuildInformation.h"

namespace Varek::Controller::VozGuild {

// The page of a guild of the championship. It is only looked at.
class VozGuildTopController : public GuildTopController {
 public:
  // Reads the guild from guildTopModel, so it relies on Start having loaded it.
  void OnClickGetGuildMemberList() override {
    GuildControllerExtension::TransitionToVozGuildMemberListScene(guildTopModel->guildModel);
  }
  // The page of the player's own guild is another one, also from here.
  void OnHeaderGuildButtonClicked() override { BaseController::OnHeaderGuildButtonClicked(); }

 private:
  void OnCreate() override {
    GuildTopController::OnCreate();
    // Points the base class's slot at the championship's view, after the base OnCreate so that
    // nothing there can replace it.
    static_cast<Ref<View::Guild::GuildInformation>&>(guildInformation) = vozGuildInformation;
  }

  Routine Start() override {
    IEventMask::Instance()->Show(MaskType::Transition);
    guildTopModel = co_await InitializeModel(initialGuildDataId, initialSearchRouteType);
    // An empty model means that a request failed. The error handlers given to the requests deal
    // with that, so nothing more is done here.
    if (!guildTopModel) co_return;
    const auto& guild = *guildTopModel->guildModel;
    if (!guild.Exists()) co_return OnTransitionSceneBackStart();
    // Runs as a task of its own and isn't awaited, so the page doesn't wait for the header.
    if (guild.IsOwnGuild()) StartTask(AsyncUpdateHeader());
    co_await EndOfFrame();
    StartTransitionInAnimation();
    vozGuildInformation->Initialize(*guildTopModel, co_await GetFlagDictionary());
  }

  RoutineOf<std::optional<GuildTopModel>> InitializeModel(int guildDataId,
                                                          GuildSearchRouteType searchRouteType) override {
    // Used only for the player's own data: a failure there goes back one scene, while a failed
    // guild request goes to OnErrorToMyPage.
    const auto leave = ShowErrors([this] { OnTransitionSceneBackStart(); });
    const auto answer = co_await GuildApi::GetVozGuildData(
        {guildDataId}, {}, Guarded(this, &GuildControllerApiExtension::OnErrorToMyPage));
    if (!answer) co_return std::nullopt;
    const auto user = co_await UserModelRepository::GetUserData(leave);
    if (!user) co_return std::nullopt;
    // An answer without a guild becomes a model of a blank record instead of an error. Start
    // recognises it by Exists() and goes back.
    const auto guild = GuildModelFactory::Create(answer->guildData.value_or(GuildDataRecord()), ApplyingType::None,
                                                 answer->guildShipData);
    const int ownId = GuildModelRepository::GetOwn()->GuildDataModel().guildDataId;
    // Exists() is asked first because a blank guild and a player without a guild could carry the
    // same id, and the page would then pass for the player's own.
    guild->SetIsOwnGuild(guild->Exists() && guild->GuildDataModel().guildDataId == ownId);
    co_return GuildTopModel{
        .guildModel = guild, .ownUserModel = user, .existsApplyingRequest = true, .searchRouteType = searchRouteType};
  }

  WIRED(View::VozGuild::VozGuildInformation, vozGuildInformation);
};
SCENE("VozGuildTop", VozGuildTopController);

}  // namespace Varek::Controller::VozGuild
