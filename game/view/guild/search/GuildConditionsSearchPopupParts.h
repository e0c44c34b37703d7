#pragma once
#include "game/event_handler/guild/GuildListEvents.h"
#include "game/view/guild/search/GuildSearchFilterPopup.h"

namespace Varek::View::Guild {

using EventHandler::Guild::IGuildSearchEventHandler;

class GuildConditionsSearchButton : public BaseButton<IGuildSearchEventHandler> {
  void Execute(IGuildSearchEventHandler& controller) override;
};

// What a player wishes of a guild. It opens with the last search.
class GuildConditionsSearchPopupParts : public GuildSearchFilterPopup {
 public:
  // As they are chosen.
  GuildConditionsSearchDataModel CreateCurrentGuildConditionsSearchDataModel() const;

  void Initialize(const GuildConditionsSearchDataModel& conditions);
  void OnClickGuildRank(int rank);  // also takes it back

 protected:
  void OnCreate() override;
  void ShowStoredConditions() override;

 private:
  void SetGuildRankButton(int guildRankType);

  WIRED(ChoiceRow, styleTypeButtons);
  WIRED(ChoiceRow, gvgJoinTypeButtons);
  WIRED(ChoiceRow, actionTypeButtons);
  WIRED(ChoiceRow, guildRankButtons);  // the highest first
  WIRED(ChoiceRow, acceptTypeButtons);
  WIRED(GuildConditionsSearchButton, searchButton);
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildConditionsSearchPopupParts;
}
