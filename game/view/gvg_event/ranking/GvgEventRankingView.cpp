/*
 * Shows a league ranking in one of two lists, chosen by tab. SetGvgEventRankingType stores the tab
 * and resets what is visible; SetGvgEventRankingView then fills the list that ShownList picks from
 * the stored tab. The type therefore has to be set before the data, or the rows land in the other
 * tab's list.
 */
#include "game/view/gvg_event/ranking/GvgEventRankingView.h"

#include "game/view/gvg_event/GvgChoicePopups.h"

namespace Varek::View::GvgEvent {

using enum GvgEventRankingTypeEnum;

Ref<GvgEventRankingScrollView> GvgEventRankingView::ShownList() const {
  return GvgEventRankingType == Top ? gvgEventTopRankingScrollView : gvgEventSelfRankingScrollView;
}

void GvgEventRankingView::SetGvgEventRankingType(GvgEventRankingTypeEnum type, GvgEventEntryStatus entryStatus) {
  // Only the own-guild tab depends on entry: a guild that has not entered sees NotEntryParts there
  // in place of the time controls.
  const bool isWithoutPlace = type == Self && entryStatus == GvgEventEntryStatus::NotEntry;
  GvgEventRankingType = type;
  gvgEventRankingMenu->ShowOnly(static_cast<int>(type));
  NotEntryParts->SetActive(isWithoutPlace);
  timeShiftButton->GetObject().SetActive(!isWithoutPlace);
  timeShiftButtonText->GetObject().SetActive(!isWithoutPlace);
  // Switched off until an answer arrives, since only the answer tells whether the list is empty.
  noDataText->GetObject().SetActive(false);
  Pager->GetObject().SetActive(false);
  gvgEventTopRankingScrollView->GetObject().SetActive(type == Top);
  gvgEventSelfRankingScrollView->GetObject().SetActive(type == Self);
}

void GvgEventRankingView::SetGvgEventRankingView(const GetGvgEventRankingRes& res, bool isRankingInBattleTerm,
                                                 float anchoredPosition) {
  ShownList()->SetScrollView(RankedGuilds(res, isRankingInBattleTerm), anchoredPosition);
  noDataText->GetObject().SetActive(res.gvgEventRankingDataList.empty());
  Pager->InitPager(res.pageNo, res.maxPageNo, CommonPagerParts::DisplayType::Page);
  Pager->ViewPager(res.pageNo);
}

void GvgEventRankingView::SetTimeShiftButtonText(int gvgTimeType) {
  timeShiftButtonText->SetText(GvgHourLabel(gvgTimeType));
}

}  // namespace Varek::View::GvgEvent
