#pragma once
#include "game/event_handler/guild/GuildMemberEvents.h"
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/model/guild/GuildUserModel.h"
#include "game/net/guild/GuildRecords.h"

namespace Varek::Model::User {
class UserModel;
}

// What players do for themselves on several guilds' screens. A screen derives from these beside its controller.
namespace Varek::Controller::Guild {

using namespace EventHandler::Guild;

// Asks to join a guild, and takes that back. Who is admitted at once goes to the guild's page.
class GuildJoinRequestActions : public IGuildJoinRequestEventHandler {
 public:
  void OnClickJoinRequestButton(int guildDataId, const std::string& guildName, bool isAutoJoinAccept,
                                bool isMaxJoinMember) override;
  using IGuildJoinRequestEventHandler::OnClickJoinRequestButton;
  void OnClickJoinRequestCancelButton(int guildDataId, const std::string& guildName) override;

 protected:
  virtual bool HasApplied() const = 0;  // to any guild
  virtual GuildSearchRouteType SearchRoute() const = 0;
  // The guild has still to answer.
  virtual void OnJoinRequested(int guildDataId) = 0;
  virtual void OnJoinRequestCanceled(int guildDataId) = 0;
};

// Changes the player's own wishes, in one of the two popups for them.
class GuildUserConfigActions : public IGuildUserConfigEventHandler {
 public:
  void OnClickShowGuildUserConfigPopup() override;
  void OnClickSetGuildUserConfigButton(const GuildUserSettings& settings,
                                       Ref<View::Guild::BaseGuildUserConfigurationPopupParts> popupView) override;

 protected:
  virtual const char* UserConfigPopupName() const;  // "UserConfigurationPopupParts"
  virtual Ptr<Model::User::UserModel> OwnUserModel() const = 0;
  virtual void SetOwnUserModel(Ptr<Model::User::UserModel> user) = 0;
};

}  // namespace Varek::Controller::Guild

namespace Varek {
using Controller::Guild::GuildJoinRequestActions;
using Controller::Guild::GuildUserConfigActions;
}  // namespace Varek
