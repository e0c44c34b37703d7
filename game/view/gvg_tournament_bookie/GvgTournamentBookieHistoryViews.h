/*
 * Declares the two views of a player's bets: one lists the bets of a running tournament in two
 * groups, the other shows the winner beside what the bets have yielded. Each is filled through
 * Initialize from its own server response, with the flag dictionary handed in by the caller, and
 * the private methods split up that work.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/gvg_tournament_bookie/BetHistory.h"

namespace Varek::View::GvgTournamentBookie {

using Net::Http::GvgTournament::BookieHistoryRes;
using Net::Http::GvgTournament::BookieResultRes;

// The player's bets while the tournament is played: those that can still win, and then the lost ones.
class TournamentBookieHistoryView : public Component {
 public:
  void Initialize(const BookieHistoryRes& res, const FlagDictionary& flagDict);

 private:
  // One call takes one group of bets, and isLose tells which of the two it is.
  void SetList(const std::vector<BookieData>& bets, bool isLose, const FlagDictionary& flagDict);

  WIRED(ScrollView, list);
  WIRED_TEMPLATE(Text, winGroupTitle);
  WIRED_TEMPLATE(BetHistory, betHistory);
  WIRED(Text, bookieNotHistoryText);
};

// The winner, and what the player's bets have brought.
class BookieResultView : public Component {
 public:
  void Initialize(const BookieResultRes& res, const FlagDictionary& flagDict);

 private:
  void ShowWinner(const Net::Http::GvgTournament::BookieGuildData& winner, const FlagDictionary& flagDict);
  // Takes its image as an argument, so that it can serve either of the item icons below.
  void ShowItem(const Ref<Image>& image, int itemMstId);

  WIRED(Image, winnerGuildImage);
  WIRED(Text, winnerGuildPriorityText);
  WIRED(Image, winnerGuildFlag);
  WIRED(Text, winnerGuildNameText);
  WIRED(InteractiveObjectButton, interactiveObjectButton);
  WIRED(Image, winBookiePointIcon);
  WIRED(Text, winBookiePointText);
  WIRED(Image, totalGainRewardIcon);
  WIRED(Text, totalGainRewardText);
  WIRED(ScrollView, historyScrollView);
  WIRED_TEMPLATE(BetHistory, betHistory);
  WIRED(Text, bookieNotHistoryText);
};

}  // namespace Varek::View::GvgTournamentBookie
