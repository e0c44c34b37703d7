/*
 * Lists presents already received, using only the data handed over at the transition. Initialize
 * filters and sorts them into pages before anything is drawn; afterwards the arrows just move
 * through that fixed list, with no request to the server.
 */
#include <algorithm>

#include "game/controller/common/BaseController.h"
#include "game/event_handler/present_box/PresentHistoryInitialData.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/present_box/PresentBoxMainView.h"
#include "game/view/present_box/PresentBoxParts.h"

namespace Varek::Controller::PresentBox {

using namespace View::PresentBox;

// What the player has received in the last two weeks, the latest first. The box hands it over.
class PresentHistoryController : public BaseController, public IPresentHistoryEventHandler {
 public:
  using InitialData = PresentHistoryInitialData;

  bool IsAutoTransition() const override { return false; }

  void Initialize(const BaseInitialData& data) override {
    const auto* initial = data.As<InitialData>();
    // Without data of the expected type the pages stay empty, and the screen still opens.
    if (!initial) return;
    // A copy, since the data handed over is const and is not to be reordered.
    Presents kept = initial->historyPresentBoxDataList;
    std::erase_if(kept, [](const auto& present) { return !present->IsHistoryValid(); });
    // Presents received at 10, 12 and 11 o'clock come out as 12, 11, 10. Those with equal times
    // keep the order in which they were passed.
    std::ranges::stable_sort(kept, std::greater(), [](const auto& present) { return present->Record().receivedTime; });
    pages.Set(std::move(kept));
  }

  void OnPresentHistoryArrowClick(bool isLeftArrow) override {
    pages.Turn(isLeftArrow);
    DrawPage();
  }

 private:
  void OnStart() override { StartTask(Open()); }

  Routine Open() {
    // The number of days shown comes from the model's constant, so the text follows if that
    // changes.
    presentDetailValueView->SetPresentDetailValueText(PresentBoxDataModel::maxHistoryDateTimeDays);
    DrawPage();
    co_await EndOfFrame();
    StartTransitionInAnimation();
  }

  void DrawPage() {
    presentHistoryMainView->ShowPage(pages, [](PresentHistoryView& row, const auto& present) { row.SetUI(*present); });
  }

  WIRED(PresentHistoryMainView, presentHistoryMainView);
  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(PresentDetailValueView, presentDetailValueView);
  PresentPages pages;
};
SCENE("PresentHistory", PresentHistoryController);

}  // namespace Varek::Controller::PresentBox
