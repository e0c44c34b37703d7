#pragma once
#include "game/view/common/scroll/SnapView.h"

namespace Varek::EventHandler::Common {

class IScrollSnapEventHandler {
 public:
  // Of each view with pages on the screen, while the player moves it and when an arrow has.
  virtual void OnScrollSnapUpdateIndex(int horizontalIndex, int verticalIndex, Ref<SceneObject> view) = 0;
};

}  // namespace Varek::EventHandler::Common

namespace Varek::View::Common {

// A view of pages: banners, decks, hints. The finger moves it freely and it comes to rest on a whole page.
//
//   WIRED(ScrollSnapSelector, banners);        scene data: "banners": {"isAutoStart": false, "isAutoScroll": true}
//   for (…) Instantiate(bannerTemplate, banners->Content().Get())->Show(…);
//   banners->InitScrollSnapSelector(count, 1, 0, 0, true);
class ScrollSnapSelector : public SnapView {
 public:
  // These two do nothing, and are not needed, for a view that starts by itself.
  void InitScrollSnapSelector(int horizontalPages, int verticalPages, int hIndex, int vIndex, bool isDisplayDot);
  // Stands there at once, without a glide.
  void InitPosition(int hIndex, int vIndex);

  // From page to page by itself, when scene data says so, from the set-up on whenever the view is to be seen.
  void StartAutoScroll();
  void StopAutoScroll();
  void initAutoScrollIntervalTimer() { autoScrollIntervalTimer = 0; }
  void OnScrollSnapUpdateIndex();  // tells the screen of the current page
  bool IsLoopScroll() const { return isLoopScroll; }

  bool HasEnds() const override { return !isLoopScroll; }
  void MovePage(Axis axis, int by) override;

 protected:
  void OnEnable() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnGrabbed() override;
  void OnPulled(Vector2 position, const Pointer& pointer) override;
  void OnReleased() override;

 private:
  void SetUp(bool isDisplayDot);
  void Glide();
  int PageAfterSwipe(Axis axis, float position, float speed, int startPage) const;
  Routine AutoScroll();
  Routine ContinueAutoScroll();
  bool IsIntervalOver();
  void ShowNextPage();

  AUTHORED(float, Smooth, 10);  // the part of the way that a glide covers in a second, at its start
  AUTHORED(bool, isAutoScroll, false);
  AUTHORED(float, intervalTime, 1);
  AUTHORED(bool, isLoopScroll, false);
  AUTHORED(float, swipeIncrementSpeedThreshold, 20);  // pixels a frame that turn the page, however short the way

  bool isSetUp = false;
  float autoScrollIntervalTimer = 0;
  TaskHandle autoScroll, continuing;
  Vector2 currentSwipeVelocity;  // in the direction in which pages follow each other
  int64_t swipeFrame = 0;
  int startDragHIndex = 0, startDragVIndex = 0;
};

}  // namespace Varek::View::Common

namespace Varek {
using EventHandler::Common::IScrollSnapEventHandler;
using View::Common::ScrollSnapSelector;
}  // namespace Varek
