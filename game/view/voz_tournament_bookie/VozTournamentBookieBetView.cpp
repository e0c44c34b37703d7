/*
 * Fills the betting page with its two tabs, champion and winner, and opens one of them. Initialize
 * prepares both parts, waits a frame, restores their scroll positions and then takes the same path
 * as a click on a tab. Index 0 means the champion and any other index the winner when the parts
 * are switched.
 */
#include "game/view/voz_tournament_bookie/VozTournamentBookieBetView.h"

#include "game/global/ToStringExtand.h"

namespace Varek::View::VozTournamentBookie {

using Bets = VozTournamentBookieConfig;

// The arguments are taken by value because the routine goes on after a frame, and tabs points into
// its own copy of res.
Routine BookieBetView::Initialize(BookieInfoRes res, std::string useItemName, SpritePtr useItemSprite,
                                  int initBetTargetIndex, int betMax, ScrollPositions positions,
                                  FlagDictionary flagDict) {
  // Either entry may be null, and each use below tests for that or passes the pointer on.
  const BookieData::BookieInfo* tabs[] = {res.bookieData.Find(BetTarget::Champion),
                                          res.bookieData.Find(BetTarget::Winner)};
  for (int i = 0; i < 2; i++)
    betTargetTabButtonArray[static_cast<size_t>(i)]->Initialize(
        i, i == initBetTargetIndex, tabs[i] && tabs[i]->IsBookieStatus(BookieStatus::Open) && !tabs[i]->isVote);
  betChampionPartsView->Initialize(tabs[0], res.entryGuildDataList, flagDict);
  betWinnerParts->Initialize(res, flagDict);
  bookieItemNumText->SetText(
      Bets::BookieItemText(useItemName, ToStringExtand::ToStringWithComma(res.bookieItemData.itemNum)));
  if (useItemSprite) bookieItemIconImage->SetSprite(useItemSprite);
  // Each call starts with the bet button disabled, whichever tab is opened.
  SetBetButtonInteractable(false);
  co_await NextFrame();
  betChampionPartsView->SetScrollPositionY(positions.champion);
  betWinnerParts->SetScrollPositionY(positions.winner);
  OnClickBetTargetTabButton(initBetTargetIndex, tabs[initBetTargetIndex == 0 ? 0 : 1], betMax);
}

void BookieBetView::OnClickBetTargetTabButton(int index, const BookieData::BookieInfo* bookieInfo, int betMax) {
  for (int i = 0; i < 2; i++) betTargetTabButtonArray[static_cast<size_t>(i)]->SetTabOn(i == index);
  SetBetTarget(index, bookieInfo, betMax);
}

void BookieBetView::SetBetTarget(int index, const BookieData::BookieInfo* bookieInfo, int betMax) {
  betChampionPartsView->Show(index == 0);
  betWinnerParts->Show(index != 0);
  betButtonParts->betSelectNumText->SetText(Bets::BetSelectNumText(betMax));
  // The part with the button is hidden for a bet that is missing, not open or has isVote set, the
  // same condition that Initialize gives the tabs.
  betButtonParts->GetObject().SetActive(bookieInfo && bookieInfo->IsBookieStatus(BookieStatus::Open) &&
                                        !bookieInfo->isVote);
}

}  // namespace Varek::View::VozTournamentBookie
