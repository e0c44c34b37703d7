#pragma once
#include "game/model/gvg_event/GvgEventTopModel.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/gvg_event/ranking/GvgEventRankingList.h"

namespace Varek::View::GvgEvent {

using Model::GvgEvent::GvgEventEntryStatus;
using Model::GvgEvent::GvgEventRankingTypeEnum;
using Net::Http::GvgEvent::GetGvgEventRankingRes;

// The ranking of a league: from its top, or where the player's guild stands. Each tab keeps its rows and its place.
class GvgEventRankingView : public Component {
 public:
  float AnchoredPosition() const { return ShownList()->AnchoredPosition(); }
  void SetGvgEventRankingType(GvgEventRankingTypeEnum type, GvgEventEntryStatus entryStatus);
  void SetGvgEventRankingView(const GetGvgEventRankingRes& res, bool isRankingInBattleTerm, float anchoredPosition);
  void SetTimeShiftButtonText(int gvgTimeType);
  int GetCurrentPage() const { return Pager->CurrentPage(); }
  int GetMaxPage() const { return Pager->MaxPageNum(); }

  WIRED(ChoiceRow, gvgEventRankingMenu);  // by GvgEventRankingTypeEnum
  WIRED(Button, timeShiftButton);

 private:
  Ref<GvgEventRankingScrollView> ShownList() const;

  WIRED(SceneObject, NotEntryParts);
  WIRED(Text, timeShiftButtonText);
  WIRED(Text, noDataText);
  WIRED(CommonPagerParts, Pager);  // only counts: a league has one page
  WIRED(GvgEventRankingScrollView, gvgEventTopRankingScrollView);
  WIRED(GvgEventRankingScrollView, gvgEventSelfRankingScrollView);
  GvgEventRankingTypeEnum GvgEventRankingType{};
};

}  // namespace Varek::View::GvgEvent
