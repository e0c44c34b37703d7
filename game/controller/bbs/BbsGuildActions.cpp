#include "game/controller/bbs/BbsGuildActions.h"

#include "game/controller/common/BaseController.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/net/guild/GuildApi.h"

namespace Varek::Controller::Bbs {

GuildSearchRouteType BbsGuildActions::SearchRoute() const { return GuildSearchRouteType::None; }

void BbsGuildActions::OnClickJoinRequestButton(int guildDataId) {
  if (const auto known = guildDataModelDict.find(guildDataId); known != guildDataModelDict.end())
    return AskToJoin(known->second);
  const auto screen = BaseController::Instance();
  const auto ask = [this](const Net::Http::Guild::GuildDataRes& answer) {
    if (answer.guildData) AskToJoin(guildDataModelDict[answer.guildData->guildDataId] = {*answer.guildData});
  };
  const auto tell = [screen](const std::vector<BriscResError>& errors) { screen->OnShowErrorPopup(errors); };
  GuildApi::GetGuildDataById({guildDataId}, Guarded(&*screen, ask), Guarded(&*screen, tell));
}

void BbsGuildActions::AskToJoin(const GuildDataModel& guild) {
  OnClickJoinRequestButton(guild.guildDataId, guild.GuildName(), guild.IsAutoJoinAccept(), false);
}

void BbsGuildActions::OnClickInvitationButton(int userId, const std::string& name) {
  GuildControllerApiExtension::ExecInvitationRequest(userId, name, {});
}

}  // namespace Varek::Controller::Bbs
