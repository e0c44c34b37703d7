// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "engine/core/Log.h"
#include "game/controller/common/BaseController.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/unseen/GvgBattleLogPopups.h"
#include "game/unseen/GvgOutBattleViews.h"

namespace Varek::Controller::GvgOutBattle {

using namespace View::GvgOutBattle;

// The older page of a battle, with its log in a popup. It shows nothing else.
class GvgOutBattleResultController : public BaseController, public IGvgOutBattleResultEventHandler {
 public:
  using InitialData = GvgOutBattleResultInitialData;

  // Keeps the battle's ids, which each request for a log page needs later.
  void Initialize(const BaseInitialData& data) override {
    const auto* given = data.As<InitialData>();
    if (!given) return Log::Error("No such params");
    battle = *given;
  }

  // The popups of this screen are opened by their names alone, and no others are.
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data, Callback<> callback,
                   const std::string& path) override {
    // A popup that brings its own data goes straight to the base class. The cases below build the
    // data for a bare name.
    if (data) return BaseController::OnShowPopup(pagePopupName, data, std::move(callback), path);
    if (pagePopupName == "GvgBattleLogPopup") {
      // Opening the log starts over with all entries on page 1, whatever was chosen before.
      type = 0;
      pageNo = 1;
      BaseController::OnShowPopup(pagePopupName, GvgBattleLogPopupView::InitialData{type, pageNo});
    }
    // Hands over the log popup noted by the latest OnUpdatePage, so the log has to have asked for
    // a page before the choice opens.
    if (pagePopupName == "GvgLogSortPopup")
      BaseController::OnShowPopup(pagePopupName, GvgLogSortPopupParts::InitialData{gvgBattleLogPopup});
  }

  // The one way to a log page: the popup's first request, the pager and the choice all end here.
  // The old rows go and the buttons are disabled before the request is sent.
  void OnUpdatePage(LogPopup popup, int newType, int page, Callback<int> pageAct) override {
    gvgBattleLogPopup = popup;
    popup->ClearBattleLogList();
    popup->SetButtonsActiveFalse();
    GvgOutBattleApi::GetBattleHistory(battle.gvgDataId, newType, page, battle.battleNum,
                                      Guarded(popup.Get(),
                                              [=, this](const auto& answer) {
                                                // Cleared again because UpdatePage appends: if two
                                                // requests overlap, the second answer would
                                                // otherwise add its rows below those of the first.
                                                popup->ClearBattleLogList();
                                                // Kept for the pager, which needs it as the limit
                                                // for Next and as the target for Last.
                                                totalPage = answer.gvgBattleHistoryPage;
                                                popup->UpdatePage(answer, newType, page);
                                                if (pageAct) pageAct(answer.gvgBattleHistoryPage);
                                              }),
                                      ShowErrors());
  }

  void OnExtractPage(Ref<PopupView> popupView, LogPopup popup, int newType) override {
    type = newType;
    // Another kind of entry has its own number of pages, so the old page number would mean
    // nothing.
    pageNo = 1;
    popup->ClearBattleLogList();
    // The log is asked for once the choice popup has been hidden.
    OnHidePopup(popupView, [=, this] { OnUpdatePage(popup, type, pageNo, {}); });
  }

  void OnPager(Ref<PopupView> popupView, GvgLogPager pager) override {
    const LogPopup popup = dynamic_cast<GvgBattleLogPopupView*>(popupView.Get());
    switch (pager) {
      // Next and Prev move pageNo before they ask and keep it within bounds: from page 3 of 3,
      // Next asks for 3 again.
      case GvgLogPager::Next: return OnUpdatePage(popup, type, pageNo = std::min(pageNo + 1, totalPage), {});
      case GvgLogPager::Prev: return OnUpdatePage(popup, type, pageNo = std::max(pageNo - 1, 1), {});
      // First and Last set pageNo in the callback, so it changes when an answer arrives and not if
      // the request fails.
      case GvgLogPager::First: return OnUpdatePage(popup, type, 1, [this](int) { pageNo = 1; });
      case GvgLogPager::Last: return OnUpdatePage(popup, type, totalPage, [this](int pages) { pageNo = pages; });
    }
  }

 private:
  void OnStart() override { battleLogButton->SetPagePopUpName("GvgBattleLogPopup"); }

  WIRED(GvgOutBattleResultPartsView, gvgResultParts);
  WIRED(GvgOutBattleRankingPartsView, gvgResultRankingParts);
  WIRED(ShowPagePopupButton, battleLogButton);
  LogPopup gvgBattleLogPopup;
  InitialData battle;
  // Until an answer has come, a total of 1 holds Next on the first page.
  int type = 0, pageNo = 1, totalPage = 1;
};
SCENE("GvgOutBattleResult", GvgOutBattleResultController);

}  // namespace Varek::Controller::GvgOutBattle
