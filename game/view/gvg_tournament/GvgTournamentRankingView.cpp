/*
 * Shows a page of the guild ranking in one of two lists, the top one or the player's own.
 * SetRankingType has to run before the data is set, because the stored type decides which list is
 * filled and shown. An empty page goes to ShowNoDataView, which hides both lists until a page with
 * guilds arrives.
 */
#include "game/view/gvg_tournament/GvgTournamentRankingView.h"

#include "game/view/gvg_event/GvgChoicePopups.h"

namespace Varek::View::GvgTournament {

using enum GvgTournamentRankingType;

static std::string HourText(int gvgTimeType) {
  return GvgEvent::GvgHourLabel(GvgTournamentDefine::LabelIndexOf(gvgTimeType));
}

Ref<GvgEventRankingScrollView> GvgTournamentRankingView::ShownList() const {
  return rankingType == Top ? gvgTournamentTopRankingScrollView : gvgTournamentSelfRankingScrollView;
}

void GvgTournamentRankingView::SetRankingType(GvgTournamentRankingType type) {
  rankingType = type;
  rankingMenu->ShowOnly(static_cast<int>(type));
  // The hour can be chosen only for the top list; the own list just names its hour.
  timeTypeButton->GetObject().SetActive(type == Top);
  timeTypeButtonText->GetObject().SetActive(type == Top);
  selfGvgTimeText->GetObject().SetActive(type == Self);
}

void GvgTournamentRankingView::SetGvgTournamentRankingView(const RankingTopRes& res, float anchoredPosition) {
  // Leaving here also protects the read of rankingList[0] below, which takes the hour of the whole
  // page from its first guild.
  if (res.rankingList.empty()) return ShowNoDataView();
  noDataText->GetObject().SetActive(false);
  SetDivision(*ultimateDivisionRankingText, res.firstDivisionRankTop, res.firstDivisionRankBottom);
  SetDivision(*superDivisionRankingText, res.secondDivisionRankTop, res.secondDivisionRankBottom);
  SetDivision(*normalDivisionRankingText, res.thirdDivisionRankTop, res.thirdDivisionRankBottom);
  selfGvgTimeText->SetText(HourText(res.rankingList[0].gvgTimeType));
  gvgTournamentTopRankingScrollView->GetObject().SetActive(rankingType == Top);
  gvgTournamentSelfRankingScrollView->GetObject().SetActive(rankingType == Self);
  ShownList()->SetScrollView(GvgEvent::RankedGuilds(res), anchoredPosition);
  pagerParts->InitPager(res.pageNo, res.maxPageNo, CommonPagerParts::DisplayType::Page);
  pagerParts->ViewPager(res.pageNo);
}

// Without places the text stays.
void GvgTournamentRankingView::SetDivision(Text& text, int top, int bottom) {
  if (top < 1 || bottom < 1) return;
  std::string places = GvgTournamentDefine::RankingDivisionText(top, bottom);
  // Only the first mark is replaced: a text of 1@32 would become 1 〜 32, and one without the mark
  // stays as it is.
  if (const size_t mark = places.find('@'); mark != std::string::npos) places.replace(mark, 1, " 〜 ");
  text.SetText(places);
}

void GvgTournamentRankingView::ShowNoDataView() {
  for (Text* const text :
       {ultimateDivisionRankingText.Get(), superDivisionRankingText.Get(), normalDivisionRankingText.Get()})
    text->SetText("-");
  selfGvgTimeText->SetText("");
  // One page of one, so that no page numbers of an earlier ranking remain.
  pagerParts->InitPager(1, 1, CommonPagerParts::DisplayType::Page);
  pagerParts->ViewPager(1);
  noDataText->GetObject().SetActive(true);
  gvgTournamentTopRankingScrollView->GetObject().SetActive(false);
  gvgTournamentSelfRankingScrollView->GetObject().SetActive(false);
}

void GvgTournamentRankingView::SetTopGvgTimeButtonText(int gvgTimeType) {
  timeTypeButtonText->SetText(HourText(gvgTimeType));
}

}  // namespace Varek::View::GvgTournament
