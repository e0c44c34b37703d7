#pragma once
#include "game/event_handler/guild/GuildMemberEvents.h"
#include "game/view/guild/search/GuildSearchFilterPopup.h"

namespace Varek::View::Guild {

using EventHandler::Guild::GuildUserConditions;
using EventHandler::Guild::IGuildJoinInformationEventHandler;

class ShowGuildUserConditionsSearchPopupButton
    : public ClickButton<&IGuildJoinInformationEventHandler::OnClickShowConditionPopupButton> {};

class GuildUserConditionsSearchButton : public BaseButton<IGuildJoinInformationEventHandler> {
  void Execute(IGuildJoinInformationEventHandler& controller) override;
};

// What a guild's leaders wish of a player. It opens with the last search.
class UserConditionsSearchPopupParts : public GuildSearchFilterPopup {
 public:
  GuildUserConditions Conditions() const;  // as they are chosen

 protected:
  void OnCreate() override;
  void ShowStoredConditions() override;

 private:
  void SetActionTypes(int actionType);
  void SetTotalPower(int totalPowerType);

  WIRED(ChoiceRow, gvgJoinTypeButtons);
  WIRED(ChoiceRow, actionTypeButtons);  // any number of them
  WIRED(ChoiceRow, totalPowerButtons);
  WIRED(ChoiceRow, joinGuildButtons);
  WIRED(GuildUserConditionsSearchButton, searchButton);
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::ShowGuildUserConditionsSearchPopupButton;
using View::Guild::UserConditionsSearchPopupParts;
}  // namespace Varek
