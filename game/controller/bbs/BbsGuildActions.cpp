/*
 * Lets a reader of the message board ask to join a guild or invite a user. A join request needs
 * the guild's name and whether it accepts automatically, so a guild that isn't in
 * guildDataModelDict is fetched first. Both paths then meet in AskToJoin.
 */
#include "game/controller/bbs/BbsGuildActions.h"

#include "game/controller/common/BaseController.h"
#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/global/language/TextKey.h"
#include "game/net/guild/GuildApi.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Bbs {

GuildSearchRouteType BbsGuildActions::SearchRoute() const { return GuildSearchRouteType::None; }

void BbsGuildActions::OnClickJoinRequestButton(int guildDataId) {
  // A guild already in the dictionary is used as it was stored, without asking the server again.
  if (const auto known = guildDataModelDict.find(guildDataId); known != guildDataModelDict.end())
    return AskToJoin(known->second);
  const auto screen = BaseController::Instance();
  const auto ask = [this, screen](const Net::Http::Guild::GuildDataRes& answer) {
    constexpr TextKey isDisbanded{22866};
    // The answer is stored before it is used, so the next press for the same guild finds it above.
    // An answer without guild data leads to the popup about a disbanded guild instead.
    if (answer.guildData) return AskToJoin(guildDataModelDict[answer.guildData->guildDataId] = {*answer.guildData});
    screen->OnShowPopup(BaseController::CommonOKPopupName, GeneralPopupView::InitData{.description = isDisbanded()});
  };
  GuildApi::GetGuildDataById({guildDataId}, Guarded(&*screen, ask), screen->ShowErrors());
}

void BbsGuildActions::AskToJoin(const GuildDataModel& guild) {
  // Hands over to the overload with four arguments, which takes the guild's details instead of
  // looking them up.
  OnClickJoinRequestButton(guild.guildDataId, guild.GuildName(), guild.IsAutoJoinAccept(), false);
}

void BbsGuildActions::OnClickInvitationButton(int userId, const std::string& name) {
  GuildControllerApiExtension::ExecInvitationRequest(userId, name, {});
}

}  // namespace Varek::Controller::Bbs
