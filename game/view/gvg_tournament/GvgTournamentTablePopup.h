/*
 * Declares a popup that holds both kinds of bracket at once and shows one at a time. It answers
 * the taps on its own buttons: those on groups switch the bracket in place, those on guilds lead
 * to another screen.
 */
#pragma once
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/event_handler/gvg_tournament/GvgTournamentInitialData.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gvg_tournament/GvgTournamentTableParts.h"

namespace Varek::View::GvgTournament {

// The bracket of Ultimate32 over another screen, and those of its groups.
class GvgTournamentTablePopup : public PopupView,
                                public IGvgTournamentMainTableEventHandler,
                                public EventHandler::Guild::IGuildInformationhEventHandler {
 public:
  using InitData = GvgTournamentTablePopupInitData;

  bool SetData(const BaseInitialData& data) override;
  void OnGroupButtonClicked(int groupId, const std::string& groupName) override;
  void OnClickGuildInformationButton(int guildDataId) override;
  void OnBackButtonClicked();  // from a group to the last rounds

 private:
  void OnCreate() override;
  void TakeTaps(GvgTournamentTableParts& parts);
  // The back button is visible only together with a group.
  void ShowGroup(bool isGroup);

  WIRED(Text, title);
  WIRED(GvgTournamentMainTableParts, mainTableParts);
  WIRED(GvgTournamentSubTableParts, subTableParts);
  WIRED(Button, backButton);
  WIRED(HidePagePopupButton, closeButton);

  // Copied in SetData and read again for each group that is opened, so it must be filled before
  // the first tap.
  InitData shown;
};

}  // namespace Varek::View::GvgTournament
