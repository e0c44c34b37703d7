/*
 * Shows the titles of a league in two tabs, with a pager over the list of the chosen tab. Load
 * sorts the server's answer into two lists, one per tab, and the tabs and arrows then work on
 * these without asking the server again. What is visible follows from TitleType, which picks the
 * list, and from the pager, which keeps the page and hands back what the scroll view is to show.
 */
#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/controller/gvg_event/GvgEventLeagueScreen.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/gvg_event/GvgEventTitleList.h"

namespace Varek::Controller::GvgEvent {

using namespace View::GvgEvent;
using Net::Http::GvgEvent::GvgEventApi;

// The values serve as tab numbers, as indexes of titleListDic and as the server's rankingType, so
// Total must stay 0 and Time 1.
enum class GvgEventTitleType { Total, Time };  // for places among all guilds, or among those of an hour

// The titles that a league gives, page by page.
class GvgEventTitleController : public GvgEventLeagueScreen, public IPagerEventHandler {
 public:
  using InitialData = GvgEventTitleInitialData;

  void Initialize(const BaseInitialData& data) override {
    // Other initial data, or none, leaves the model as it was.
    if (const auto* initial = data.As<InitialData>()) gvgEventTopModel = initial->gvgEventTopModel;
  }

  void OnTabButtonClicked(int gvgEventTitleType);
  void OnPagerPrevArrowClicked() override {
    // The pager is given the whole list of the tab and returns the part for the scroll view.
    gvgEventTitleView->SetScrollView(commonPagerParts->OnSetCommonPagerPrevArrowButton(Titles()));
  }
  void OnPagerNextArrowClicked() override {
    gvgEventTitleView->SetScrollView(commonPagerParts->OnSetCommonPagerNextArrowButton(Titles()));
  }

 private:
  static constexpr int maxPerPage = 20;

  void OnStart() override;
  RoutineOf<bool> Load(int league, ApiErrors onError) override;
  const std::vector<GvgEventReward>& Titles() const { return titleListDic[static_cast<int>(TitleType)]; }

  WIRED(ChoiceRow, gvgEventTitleMenu);  // by GvgEventTitleType
  WIRED(GvgEventTitleScrollView, gvgEventTitleView);
  WIRED(CommonPagerParts, commonPagerParts);

  GvgEventTitleType TitleType = GvgEventTitleType::Total;
  std::vector<GvgEventReward> titleListDic[2];
};
SCENE("GvgEventTitle", GvgEventTitleController);

void GvgEventTitleController::OnStart() {
  gvgEventTitleMenu->onTap.Add({this, &GvgEventTitleController::OnTabButtonClicked});
  gvgEventTitleMenu->ShowOnly(static_cast<int>(TitleType));
  GvgEventLeagueScreen::OnStart();
}

RoutineOf<bool> GvgEventTitleController::Load(int league, ApiErrors onError) {
  const auto answer = co_await GvgEventApi::GetGvgEventTitleList({league}, {}, onError);
  if (!answer) co_return false;
  // Indexed by rankingType. The check in the loop keeps the index within the two entries: a title
  // of type 2 is dropped.
  std::vector<GvgUltimateRankingRewardMstList> ofType[2];
  for (const auto& title : answer->gvgEventTitleList)
    if (title.rankingType == 0 || title.rankingType == 1) ofType[title.rankingType].push_back(title);
  // Only this list is put in order, by objectId; equal ids keep the order of the answer, as does
  // the whole other list.
  std::ranges::stable_sort(ofType[GvgUltimateRankingRewardMstList::slotRanking], {},
                           &GvgUltimateRankingRewardMstList::objectId);
  for (const int type : {0, 1}) titleListDic[type] = RewardsOf(ofType[type]);
  gvgEventTitleView->SetScrollView(commonPagerParts->InitPager(maxPerPage, Titles()));
  co_return true;
}

// The number of the page stays, as far as there is one.
void GvgEventTitleController::OnTabButtonClicked(int gvgEventTitleType) {
  // The number is cast unchecked and later indexes an array of two, so the menu may offer only 0
  // and 1. It has to be set before Titles() is read below.
  TitleType = static_cast<GvgEventTitleType>(gvgEventTitleType);
  gvgEventTitleMenu->ShowOnly(gvgEventTitleType);
  gvgEventTitleView->SetScrollView(commonPagerParts->RefreshPager(Titles()));
}

}  // namespace Varek::Controller::GvgEvent
