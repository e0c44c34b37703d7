#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/scroll/ScrollSnapPager.h"

namespace Varek::View::Common {

// Base of the scroll views that come to rest on whole pages. These stand on the content side by side, or one above the
// other with the first one lowest. Like all scrolling it goes on while the game's time stands still.
class SnapView : public ScrollView {
 public:
  AUTHORED(int, HorizontalPages, 3);
  AUTHORED(int, VerticalPages, 3);
  AUTHORED(bool, isAutoStart, true);  // false: the screen sets it up once it knows the pages
  int HIndex = 0, VIndex = 0;         // the current page
  bool ForcePositionUpdate = false;   // set it after the current page: the view goes there from the next frame on
  Callback<> onDragEndDelegate, dragUpdateEndDelegate;  // the finger has left; the page has come to rest

  // The dots and arrows within the view, unless others took their place.
  Ref<ScrollSnapPager> Pager() const { return scrollSnapPager; }
  void SetPager(const Ref<ScrollSnapPager>& value);
  void SetScrollSnapPagerActive(bool isActive);
  void SetSnapPagerYPosition(float y);

  int Pages(Axis axis) const { return axis == Axis::Horizontal ? HorizontalPages : VerticalPages; }
  virtual int CurrentPage(Axis axis) const { return axis == Axis::Horizontal ? HIndex : VIndex; }
  // Where the current page stands, as a normalized position.
  Vector2 GetSnapPosition() const;
  bool IsAtTarget() const;  // and no longer gliding there
  virtual bool HasEnds() const { return true; }
  virtual void MovePage(Axis axis, int by) = 0;  // as the arrows do

  bool OnWheel(Vector2 way) override { return false; }  // it would leave the view between two pages
  void OnBeginDrag(const Pointer& pointer) override;
  void OnDrag(const Pointer& pointer) override;
  void OnEndDrag(const Pointer& pointer) override;

 protected:
  SnapView() { SetInertia(false); }

  virtual void OnGrabbed() {}
  // To where the finger has pulled the view.
  virtual void OnPulled(Vector2 position, const Pointer& pointer) = 0;
  virtual void OnReleased() = 0;

  bool HasPages(Axis axis) const;  // and moves between them
  // The page nearest to this part of the way from the first to the last one; halfway the even one.
  static int PageAt(float position, int pages);

  // The page that the view heads for; of an endless row it may lie beyond the ends.
  virtual int TargetPage() const { return HIndex; }
  void SetTarget(int horizontalPage, int verticalPage);
  // What lies between the view and its target, along the axes that can move.
  Vector2 WayToTarget() const;
  // By this part of the way; 1: the whole way.
  void GoToTarget(float part = 1);

 private:
  Vector2 PlaceOf(int horizontalPage, int verticalPage) const;

  AUTHORED(float, velocity, 2);  // how much further than the finger the content travels
  WIRED(ScrollSnapPager, scrollSnapPager);
  Vector2 targetPosition, startPos;
};

}  // namespace Varek::View::Common
