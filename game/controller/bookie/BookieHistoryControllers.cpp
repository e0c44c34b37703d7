/*
 * Three screens that look back on bets: those of today, the days of the event, and one day in
 * detail. Each takes its model from the scene before and only displays it, without fetching bets
 * itself. The base calls Fill once the model is there and moves the screen in when Fill returns
 * true. The history hands the model on to the detail together with the chosen day.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/bookie/BookieConfig.h"
#include "game/controller/bookie/BookieScreen.h"
#include "game/view/bookie/BookieHistoryViews.h"

namespace Varek::Controller::Bookie {

using namespace View::Bookie;

// The player's bets of today.
class BookieDetailController : public BookieScreen {
 public:
  using InitialData = BookieDetailInitialData;

  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) bookieModel = initial->bookieModel;
  }

 private:
  RoutineOf<bool> Fill() override;

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(BookieBetListView, bookieDetailView);
};
SCENE("BookieDetail", BookieDetailController);

RoutineOf<bool> BookieDetailController::Fill() {
  const auto& info = bookieModel->info;
  // IsBetEventStart() is read in reverse: true means that the bets haven't begun. The title names
  // the day only if they have and IsBetEvent() holds too.
  const bool hasBegun = !info.IsBetEventStart();
  titleText->SetText(hasBegun && info.IsBetEvent() ? BookieConfig::BookieDetailTitleDayText(info.dayNum)
                                                   : BookieConfig::BookieDetailTitleText());
  std::vector<Data::Bookie::BookieDataRecord> bets;
  // Before the start the list stays empty, and after it a bet marked None is left out.
  for (const auto& bet : bookieModel->bets)
    if (hasBegun && bet.isToday != static_cast<int>(Config::Bookie::BookieBetToday::None)) bets.push_back(bet);
  bookieDetailView->Show(bets);
  co_return true;
}

// The days of the event.
class BookieHistoryController : public BookieScreen, public EventHandler::Bookie::IBookieHistoryEventHandler {
 public:
  using InitialData = BookieHistoryInitialData;

  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) bookieModel = initial->bookieModel;
  }
  void OnClickBookieHistoryDetailTransitionButton(int dayNum) override {
    GoTo(SceneType::BookieHistoryDetail, BookieHistoryDetailInitialData{bookieModel, dayNum});
  }

 private:
  RoutineOf<bool> Fill() override {
    bookieHistoryView->InitializeSetData(*bookieModel);
    co_return true;
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(BookieHistoryView, bookieHistoryView);
};
SCENE("BookieHistory", BookieHistoryController);

// One day of the event, opened by a day's button in the history or by the top after a win.
class BookieHistoryDeatilController : public BookieScreen {
 public:
  using InitialData = BookieHistoryDetailInitialData;

  void Initialize(const BaseInitialData& data) override {
    const auto* initial = data.As<InitialData>();
    // bookieModel stays null then, which sends the base to the top before Fill would use it.
    if (!initial) return;
    bookieModel = initial->bookieModel;
    dayNum = initial->DayNum;
  }

 private:
  RoutineOf<bool> Fill() override;

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(BookieHistoryDeatilView, bookieHistoryDeatilView);

  int dayNum = 0;
};
SCENE("BookieHistoryDetail", BookieHistoryDeatilController);

RoutineOf<bool> BookieHistoryDeatilController::Fill() {
  // Both icons are awaited first, so the screen moves in with them in place.
  bookieHistoryDeatilView->SetTicketImage(
      co_await ItemAssetLoader::LoadItemSprite(bookieModel->GetBookieTicketItemMstModel()));
  bookieHistoryDeatilView->SetMedalImage(
      co_await ItemAssetLoader::LoadItemSprite(bookieModel->GetBookieMedalItemMstModel()));
  bookieHistoryDeatilView->InitializeSetData(*bookieModel, dayNum);
  co_return true;
}

}  // namespace Varek::Controller::Bookie
