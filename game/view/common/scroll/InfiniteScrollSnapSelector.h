#pragma once
#include <deque>

#include "game/view/common/scroll/SnapView.h"

namespace Varek::View::Common {

// Makes an endless row of a few pages: one that has left the row at one end comes again at the other.
class InfiniteScrollSnapHandler : public Component {
 public:
  // A page has got another number in the row. They begin with 0, 1, 2, …
  Event<int, Ref<SceneObject>> onUpdateItem;

  int Count() const { return static_cast<int>(itemList.size()); }
  // Takes the pages that stand on this object now. From then on nothing else places them.
  void Collect();
  void SetFirstItemNo(int value);
  // The middle of the page with number 0, from the left end of this object, and the way from page to page.
  void Place(float middle, float step);
  float XSizeDelta() const { return xSizeDelta; }  // that way
  // The pages keep their places meanwhile.
  void HideAll() const { ScaleAll(0); }
  void ShowAll() const { ScaleAll(1); }

 private:
  void ScaleAll(float scale) const;

  float xSizeDelta = 0;
  std::deque<Ref<SceneObject>> itemList;  // from left to right
  int currentItemNo = 0;                  // of the first one
};

// Pages without ends: the player can go on in either direction. When it is shown again it stands where it was left.
//
//   WIRED(InfiniteScrollSnapSelector, stamps);
//   stamps->HorizontalPages = pageCount;        // the content is as wide as all pages together
//   stamps->AddInfiniteScrollSnapHandler();     // when they have been made, each time
class InfiniteScrollSnapSelector : public SnapView {
 public:
  int HIndexBeforeNormalize = 0;  // counts on beyond the last page, and below 0

  void AddInfiniteScrollSnapHandler();
  Ref<InfiniteScrollSnapHandler> Handler() const { return infiniteScrollSnapHandler; }

  // These two only count; BeginLerpPosition then glides to the page of that count.
  void ToNextInfiniteScrollSnapItem() { HIndexBeforeNormalize++; }
  void ToPreviousInfiniteScrollSnapItem() { HIndexBeforeNormalize--; }
  void BeginLerpPosition() { MovePage(Axis::Horizontal, 0); }
  // The page at which it stands when it is shown again.
  int SavedIndex() const { return HIndex; }
  void SetSavedIndex(int value) { SetPage(std::clamp(value, 0, std::max(HorizontalPages - 1, 0))); }

  bool HasEnds() const override { return false; }
  void MovePage(Axis axis, int by) override;

 protected:
  int TargetPage() const override { return HIndexBeforeNormalize; }
  void OnEnable() override;
  void OnUpdate() override;
  void OnScrolled() override;
  void OnGrabbed() override { isGliding = false; }
  void OnPulled(Vector2 position, const Pointer& pointer) override;
  void OnReleased() override { BeginGlide(); }

 private:
  void SetPage(int horizontalPage);
  void BeginGlide();
  void Glide();

  AUTHORED(float, Smooth, 10);  // seconds after which a glide is over; most of the way takes a tenth of that

  Ref<InfiniteScrollSnapHandler> infiniteScrollSnapHandler;
  bool hasNewPages = false, isGliding = false;
  double glideStart = 0;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::InfiniteScrollSnapSelector;
}  // namespace Varek
