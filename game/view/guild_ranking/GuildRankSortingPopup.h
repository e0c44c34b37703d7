#pragma once
#include "game/event_handler/guild/GuildRankSortingInitialData.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::GuildRanking {

// Chooses one of the guilds' ranks, the highest first. Its heirs have the button that tells the screen.
class GuildRankSortingPopup : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;  // a GuildRankSortingInitialData

 protected:
  void OnCreate() override;
  virtual void OnChosen(int rank) = 0;

 private:
  void Choose(int rank);

  WIRED(ChoiceRow, guildRankButtonList);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::GuildRanking
