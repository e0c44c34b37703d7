#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/control/Dropdown.h"
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/global/language/LanguageUserCodeData.h"
#include "game/model/guild/GuildUserModel.h"
#include "game/view/bbs/BbsLanguageSelectPopupParts.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/guild/GuildActionTypes.h"
#include "game/view/guild/configuration/GuildTimeGrid.h"

namespace Varek::Model::User {
class UserModel;
}

// The popups for a player's own wishes: their place in battles, and by which guilds they may be found.
namespace Varek::View::Guild {

using EventHandler::Guild::GuildUserSettings;
using EventHandler::Guild::IGuildUserConfigEventHandler;

class GuildSetUserConfigButton : public BaseButton<IGuildUserConfigEventHandler> {
  void Execute(IGuildUserConfigEventHandler& controller) override;
};

class BaseGuildUserConfigurationPopupParts : public PopupView {
 public:
  struct InitialData {
    Ptr<Model::User::UserModel> userModel;
    GuildUserConfigModel guildUserConfigModel;
  };

  bool SetData(const BaseInitialData& data) override;
  virtual void Initialize(const GuildUserConfigModel& guildUserConfigModel, const Model::User::UserModel& userModel);

  // As they stand.
  GuildUserSettings Settings() const;
  // The screen's complaint about the activities; empty when there is none.
  void OnShowErrorMessageActionTypeArray(const std::string& message) {
    invitationActionTypes->ShowErrorMessage(!message.empty());
  }
  void SetGuildLanguage(LanguageUserCode code);
  void SetGuildCountryCode(int code) { settings.guildCountryCode = code; }

 protected:
  void OnCreate() override;

  WIRED(CardList::ChoiceRow, rearguardButtons);   // 0: wants to stand there
  WIRED(CardList::ChoiceRow, vanguardButtons);    // 1: may be sent to the front
  WIRED(CardList::ChoiceRow, invitationButtons);  // 0: guilds may find the player
  WIRED(Dropdown, invitationGvgJoinDropdown);
  WIRED(Dropdown, invitationGuildRankDropdown);
  WIRED(GuildActionTypes, invitationActionTypes);
  WIRED(GuildTimeGrid, timeGrid);
  WIRED_OPTIONAL(Text, guildLanguageText);
  WIRED_OPTIONAL(Bbs::BbsThreadListRefineButton, guildLanguageSelectButton);
  WIRED(Image, grayedOutImage);  // lies over what guilds search by
  WIRED(Common::HidePagePopupButton, closeButton);
  WIRED(GuildSetUserConfigButton, setUserConfigButton);

 private:
  void SetRearguard(int type);
  void SetVanguard(int type);
  void SetInvitation(int type);
  void SetInvitationGuildRankDropdown(int rankType);

  GuildUserSettings settings;  // but for what the controls hold
  std::vector<int> ranks;      // by their places in the list
};

class UserConfigurationPopupParts : public BaseGuildUserConfigurationPopupParts {};

// For players without a guild.
class InvitationPopupParts : public BaseGuildUserConfigurationPopupParts {};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::BaseGuildUserConfigurationPopupParts;
using View::Guild::InvitationPopupParts;
using View::Guild::UserConfigurationPopupParts;
}  // namespace Varek
