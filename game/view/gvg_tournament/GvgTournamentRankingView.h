/*
 * Declares the ranking view, whose two lists share one pager and one text for missing data. The
 * stored type links its methods: it picks the list that is filled, shown and asked for its scroll
 * position.
 */
#pragma once
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/gvg_event/ranking/GvgEventRankingList.h"

namespace Varek::View::GvgTournament {

using GvgEvent::GvgEventRankingScrollView;
using Net::Http::GvgTournament::RankingTopRes;

// How guilds stand on their way into the tournament: the best of an hour, or those around the player's own.
class GvgTournamentRankingView : public Component {
 public:
  void SetRankingType(GvgTournamentRankingType type);
  void SetGvgTournamentRankingView(const RankingTopRes& res, float anchoredPosition);
  void ShowNoDataView();
  void SetTopGvgTimeButtonText(int gvgTimeType);
  // Belongs to the list of the current type, so read it before switching the type if the old
  // list's position is to be restored later.
  float AnchoredPosition() const { return ShownList()->AnchoredPosition(); }
  int GetCurrentPage() const { return pagerParts->CurrentPage(); }
  int GetMaxPage() const { return pagerParts->MaxPageNum(); }

  WIRED(ChoiceRow, rankingMenu);  // by GvgTournamentRankingType
  WIRED(Button, timeTypeButton);

 private:
  Ref<GvgEventRankingScrollView> ShownList() const;
  static void SetDivision(Text& text, int top, int bottom);

  WIRED(Text, selfGvgTimeText);
  WIRED(Text, timeTypeButtonText);
  WIRED(Text, ultimateDivisionRankingText);
  WIRED(Text, superDivisionRankingText);
  WIRED(Text, normalDivisionRankingText);
  WIRED(GvgEventRankingScrollView, gvgTournamentTopRankingScrollView);
  WIRED(GvgEventRankingScrollView, gvgTournamentSelfRankingScrollView);
  WIRED(CommonPagerParts, pagerParts);
  WIRED(Text, noDataText);
  // Starts as the enumerator of value 0 and changes only through SetRankingType.
  GvgTournamentRankingType rankingType{};
};

}  // namespace Varek::View::GvgTournament
