/*
 * Lists the main battles of one league by page and keeps the pages it has fetched. The arrows go
 * through TurnTo, which checks the range, to GetDataListAndSetView, which takes a page from the
 * map or asks the server. Both ways end in Show, so a stored page and a new one are drawn alike.
 */
#include <map>

#include "engine/core/scene/SceneManager.h"
#include "game/controller/gvg_event/GvgEventScreen.h"
#include "game/event_handler/gvg_event/GvgEventInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/view/gvg_event/GvgEventMainBattleListView.h"

namespace Varek::Controller::GvgEvent {

using Net::Http::GvgEvent::GetMainBattleGuildListRes;
using Net::Http::GvgEvent::GvgEventApi;

// The finals of the league that the player's guild is in, page by page.
class GvgEventMainBattleListController : public GvgEventScreen, public IPagerEventHandler {
 public:
  using InitialData = GvgEventMainBattleListInitialData;

  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) gvgEventTopModel = initial->gvgEventTopModel;
  }

  void OnPagerPrevArrowClicked() override { TurnTo(gvgEventMainBattleListView->GetCurrentPage() - 1); }
  void OnPagerNextArrowClicked() override { TurnTo(gvgEventMainBattleListView->GetCurrentPage() + 1); }

 private:
  void OnStart() override;
  void TurnTo(int page);
  void GetDataListAndSetView(int page);
  void Show(const GetMainBattleGuildListRes& page);
  void SetTitleTextView(int leagueId);

  WIRED(Button, backButton);
  WIRED(Text, titleText);
  WIRED(View::GvgEvent::GvgEventMainBattleListView, gvgEventMainBattleListView);

  Ptr<Model::GvgEvent::GvgEventTopModel> gvgEventTopModel;
  // Answers by page number, counted from 1. The league is not part of the key, because it comes
  // from the one model that the screen was opened with.
  std::map<int, GetMainBattleGuildListRes> pages;
};
SCENE("GvgEventMainBattleList", GvgEventMainBattleListController);

void GvgEventMainBattleListController::OnStart() {
  if (!gvgEventTopModel) return GoToTopInstead();
  backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
  SetViewBackType(backType);
  GetDataListAndSetView(1);
}

void GvgEventMainBattleListController::TurnTo(int page) {
  // The arrows pass the current page plus or minus one without checking it. On page 1 of 5 the
  // back arrow gives 0, and on page 5 the other gives 6; both end here.
  if (page < 1 || page > gvgEventMainBattleListView->GetMaxPage()) return;
  GetDataListAndSetView(page);
}

// A page that couldn't be loaded leaves the one that is shown, and can be asked for again.
void GvgEventMainBattleListController::GetDataListAndSetView(int page) {
  if (const auto known = pages.find(page); known != pages.end()) return Show(known->second);
  // Whether a failure leaves the screen is settled when the request is made. As long as no page
  // has arrived there is nothing to stay for; afterwards the error is shown over the current page.
  // An answer is stored before it is shown, and the view is given the stored one.
  GvgEventApi::GetMainBattleGuildList(
      {gvgEventTopModel->LeagueId(), page},
      Guarded(this, [this, page](const auto& answer) { Show(pages.insert_or_assign(page, answer).first->second); }),
      pages.empty() ? LeaveAfterError() : ShowErrors());
}

void GvgEventMainBattleListController::Show(const GetMainBattleGuildListRes& page) {
  using enum Model::GvgEvent::GvgEventStateType;
  SetTitleTextView(gvgEventTopModel->LeagueId());
  // Without this a new page would open at the scroll position of the one before.
  gvgEventMainBattleListView->ResetScrollViewPosition();
  // The comparison relies on the order of the enumerators: states declared after
  // AfterUltimateBattle give true, that state itself gives false.
  gvgEventMainBattleListView->SetGvgEventBattleListView(gvgEventTopModel->EventStateType() > AfterUltimateBattle, page);
}

void GvgEventMainBattleListController::SetTitleTextView(int leagueId) {
  constexpr TextKey matchesOfDivision{51165};
  titleText->SetText(matchesOfDivision(leagueId));
}

}  // namespace Varek::Controller::GvgEvent
