/*
 * Puts the page for casting a vote together from a champion tab, a winner tab and the button that
 * leads on to the vote. Choices arrive here from outside and are passed on to the tab they belong
 * to, while the scroll positions of both tabs can be read back.
 */
#pragma once
#include "game/view/voz_tournament_bookie/VozTournamentBookieChampionView.h"
#include "game/view/voz_tournament_bookie/VozTournamentBookieWinnerView.h"

namespace Varek::View::VozTournamentBookie {

class BetButton : public ClickButton<&IVozTournamentBookieBetEventHandler::OnClickBetButton> {};

// Both tabs, the player's ballots, and the button for the vote.
class BookieBetView : public Component {
 public:
  // The same two values that ChampionPartsScrollPositionY and WinnerPartsScrollPositionY return,
  // so a page that is built again can be given the places where the lists stood.
  struct ScrollPositions {
    float champion, winner;
  };
  Routine Initialize(BookieInfoRes res, std::string useItemName, SpritePtr useItemSprite, int initBetTargetIndex,
                     int betMax, ScrollPositions positions, FlagDictionary flagDict);
  void OnClickBetTargetTabButton(int index, const BookieData::BookieInfo* bookieInfo, int betMax);
  void OnClickBetWinnerGuildButton(int battleDataIndex, int guildIndex) {
    betWinnerParts->SelectGuild(battleDataIndex, guildIndex);
  }
  void UpdateSelectView(int championId) { betChampionPartsView->UpdateSelectView(championId); }
  void SetBetButtonInteractable(bool value) { betButtonParts->betButtonView->SetState(value, false); }
  float ChampionPartsScrollPositionY() const { return betChampionPartsView->ScrollPositionY(); }
  float WinnerPartsScrollPositionY() const { return betWinnerParts->ScrollPositionY(); }

 private:
  void SetBetTarget(int index, const BookieData::BookieInfo* bookieInfo, int betMax);

  WIRED(BetChampionPartsView, betChampionPartsView);
  WIRED(BetWinnerPartsView, betWinnerParts);
  WIRED_LIST(BetTargetTabButton, betTargetTabButtonArray, 2);
  WIRED(Image, bookieItemIconImage);
  WIRED(Text, bookieItemNumText);
  struct BetButtonParts : Component {
    WIRED(Text, betSelectNumText);
    WIRED(BetButton, betButton);
    // Wired by the name of the button above, so SetBetButtonInteractable changes the very object
    // that takes the click.
    WIRED_AS(CommonButtonView, betButtonView, "betButton");
  };
  WIRED(BetButtonParts, betButtonParts);
};

}  // namespace Varek::View::VozTournamentBookie
