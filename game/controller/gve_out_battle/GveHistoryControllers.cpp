/*
 * Shows the history of the guild's raids one page at a time. The call and the view are template
 * arguments, so the two scenes share the whole flow, and the battle history only adds a popup with
 * details. Each load goes through SetUp, and the handle loading keeps a second one from starting
 * meanwhile.
 */
#include "game/controller/gve_out_battle/GveScreen.h"
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/gve_out_battle/GveHistoryViews.h"

namespace Varek::Controller::GveOutBattle {

using Net::Http::GveOutBattle::GveBattleHistory;

// What the guild has done in the raids, page by page.
template <const auto& Call, class View>
class GveHistoryController : public GveScreen<>, public IPagerEventHandler {
 public:
  void OnPagerPrevArrowClicked() override {
    if (currentPageIndex > 0) GoTo(currentPageIndex - 1);
  }
  void OnPagerNextArrowClicked() override {
    // With 3 pages the last index is 2, so the step from 1 to 2 is allowed and the next one isn't.
    // Before the first answer maxPageNo is 0 and nothing happens.
    if (currentPageIndex < maxPageNo - 1) GoTo(currentPageIndex + 1);
  }

 private:
  void OnStart() override { loading = StartTask(StartUp()); }

  void GoTo(int page) {
    // Checked before the index changes; otherwise a dropped tap would move currentPageIndex away
    // from the page that is loaded.
    if (loading.IsRunning()) return;
    currentPageIndex = page;
    loading = StartTask(SetUp());
  }

  Routine StartUp() {
    co_await SetUp();
    // After a failed first load there is nothing to move in; LeadAfterError has been given the
    // scene to go to.
    if (!isLoaded) co_return;
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  Routine SetUp() {
    const auto answer = co_await Call({currentPageIndex}, {}, LeadAfterError(SceneType::Mypage));
    if (!answer) co_return;
    isLoaded = true;
    maxPageNo = answer->maxPageNo;
    historyView->SetUi(answer->history);
    // The server counts from 0 and the pager from 1. An empty history with pageNo 0 and maxPageNo
    // 0 reads as page 1 of 1.
    commonPager->InitPager(answer->pageNo + 1, std::max(maxPageNo, 1), CommonPagerParts::DisplayType::Page);
    commonPager->ViewPager(answer->pageNo + 1);
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View, historyView);
  WIRED(CommonPagerParts, commonPager);
  int currentPageIndex{}, maxPageNo{};  // pages count from 0
  bool isLoaded{};
  TaskHandle loading;
};

class GveSummonHistoryController
    : public GveHistoryController<GveOutBattleApi::GetSummonHistory, GveSummonHistoryView> {};
SCENE("GveSummonHistory", GveSummonHistoryController);

class GveBattleHistoryController : public GveHistoryController<GveOutBattleApi::GetBattleHistory, GveBattleHistoryView>,
                                   public EventHandler::GveOutBattle::IGveBattleHistoryEventHandler {
 public:
  void OnDetialButton(const GveBattleHistory& history) override {
    OnShowPopup("GveBattleHistoryPopup", View::GveOutBattle::GveBattleHistoryInitData{history});
  }
};
SCENE("GveBattleHistory", GveBattleHistoryController);

}  // namespace Varek::Controller::GveOutBattle
