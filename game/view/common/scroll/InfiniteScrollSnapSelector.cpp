/*
 * Lets a few page objects pass for an endless row. The view keeps a count that runs on without
 * bounds and an index folded into the real pages; SetPage derives the index and the target from
 * the count, and Glide brings the content there. As the content moves, the handler takes pages
 * from one end of its row to the other and places them around the window. New pages are collected
 * in the next update, so they must exist before AddInfiniteScrollSnapHandler is called.
 */
#include "game/view/common/scroll/InfiniteScrollSnapSelector.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/ui/layout/Layout.h"

namespace Varek::View::Common {

// --- The row

void InfiniteScrollSnapHandler::Collect() {
  const auto switchLayout = [this](bool isOn) {
    for (const auto& component : GetObject().Components())
      if (dynamic_cast<Arranger*>(component.get())) component->SetEnabled(isOn);
  };
  // The arrangers are on for one layout pass, which gives the pages their sizes, and off
  // afterwards, or they would undo the positions that Place sets.
  switchLayout(true);
  Layout::Update(GetObject());
  switchLayout(false);
  itemList.clear();
  currentItemNo = 0;
  for (auto* page : GetObject().Children())
    if (page->IsActiveSelf() && !page->IsDying()) itemList.emplace_back(page);
}

void InfiniteScrollSnapHandler::SetFirstItemNo(int value) {
  if (itemList.empty()) return;
  // With three pages numbered 0 to 2 and value 1, the first page goes to the end and becomes 3 + 0
  // = 3, leaving 1, 2, 3. A longer jump goes step by step and reports each number on the way.
  while (currentItemNo < value) {
    std::rotate(itemList.begin(), itemList.begin() + 1, itemList.end());
    onUpdateItem(Count() + currentItemNo++, itemList.back());
  }
  while (currentItemNo > value) {
    std::rotate(itemList.begin(), itemList.end() - 1, itemList.end());
    onUpdateItem(--currentItemNo, itemList.front());
  }
}

void InfiniteScrollSnapHandler::Place(float middle, float step) {
  xSizeDelta = step;
  float x = GetObject().GetTransform().LocalRect().x + middle + step * static_cast<float>(currentItemNo);
  for (const auto& item : itemList) {
    if (item) {
      auto& transform = item->GetTransform();
      const Rect area = transform.LocalRect();
      // Subtracting the centre of the page's own rectangle puts its middle on x, wherever its
      // origin lies.
      transform.SetLocalPosition({x - area.Center().x, transform.LocalPosition().y});
    }
    // A page that no longer exists still takes up its place, so the others stay in step with their
    // numbers.
    x += step;
  }
}

void InfiniteScrollSnapHandler::ScaleAll(float scale) const {
  for (const auto& item : itemList)
    if (item) item->GetTransform().SetScale({scale, scale});
}

// --- The view

void InfiniteScrollSnapSelector::AddInfiniteScrollSnapHandler() {
  infiniteScrollSnapHandler = Content()->NeedComponent<InfiniteScrollSnapHandler>();
  hasNewPages = true;
  isGliding = false;
  SetPage(HIndex);
  if (Pager()) Pager()->InitScrollSnapPager(this, true);
}

void InfiniteScrollSnapSelector::OnEnable() {
  SetPage(HIndex);
  GoToTarget();
  isGliding = false;
  if (isAutoStart && Pager()) Pager()->InitScrollSnapPager(this, true);
}

void InfiniteScrollSnapSelector::SetPage(int horizontalPage) {
  const int pages = std::max<int>(HorizontalPages, 1);
  HIndexBeforeNormalize = horizontalPage;
  // The remainder of a negative number is negative in C++, hence the second one: of 5 pages, -1
  // becomes 4 and 7 becomes 2.
  HIndex = (horizontalPage % pages + pages) % pages;
  // The target uses the unfolded count, so going on from the last page leads forward to the first
  // instead of back across the whole row.
  SetTarget(HIndexBeforeNormalize, VIndex);
  SetMovement(pages > 1 ? Movement::Unlimited : Movement::Elastic);  // a single page comes back by itself
}

void InfiniteScrollSnapSelector::OnUpdate() {
  if (std::exchange(ForcePositionUpdate, false)) SetPage(HIndexBeforeNormalize);
  if (hasNewPages) {
    infiniteScrollSnapHandler->Collect();
    hasNewPages = false;
    // Places the new pages at once, without waiting for a movement.
    OnScrolled();
  }
  if (!IsDragging()) Glide();
}

void InfiniteScrollSnapSelector::BeginGlide() {
  isGliding = true;
  glideStart = Time::UnscaledNow();
}

void InfiniteScrollSnapSelector::Glide() {
  if (!isGliding) return GoToTarget();  // the page stays in the window when sizes change
  const float passed = static_cast<float>(Time::UnscaledNow() - glideStart);
  // With Smooth at 10 this passes 0.1 after one second and 1 from ten seconds on. A Smooth of 0
  // gives 1 straight away and is never divided by.
  GoToTarget(passed < Smooth ? passed / Smooth : 1);
  if (passed < Smooth && !IsAtTarget()) return;
  // Cleared before the callback, so that a glide begun in there isn't cancelled.
  isGliding = false;
  if (dragUpdateEndDelegate) dragUpdateEndDelegate();
}

void InfiniteScrollSnapSelector::OnPulled(Vector2 position, const Pointer& pointer) {
  SetNormalizedPosition(position);
  if (HasPages(Axis::Vertical)) VIndex = std::clamp(PageAt(position.y, VerticalPages), 0, VerticalPages - 1);
  SetPage(HasPages(Axis::Horizontal) ? PageAt(position.x, HorizontalPages) : HIndexBeforeNormalize);
}

void InfiniteScrollSnapSelector::MovePage(Axis axis, int by) {
  if (axis == Axis::Vertical) VIndex = std::clamp(VIndex + by, 0, std::max(VerticalPages - 1, 0));
  // A vertical move adds 0 but still needs SetPage, which hands the new VIndex to the target.
  // BeginLerpPosition relies on the same with a count changed beforehand.
  SetPage(HIndexBeforeNormalize + (axis == Axis::Horizontal ? by : 0));
  BeginGlide();
}

// As many pages stand before the one in the window as behind it.
void InfiniteScrollSnapSelector::OnScrolled() {
  Log::Debug("index {}   HIndexBeforeNormalize {}", HIndex, HIndexBeforeNormalize);
  if (!infiniteScrollSnapHandler) return;
  constexpr float nearlyThere = 0.001f;
  const Rect window = ViewArea(), content = ContentArea();
  const int steps = HorizontalPages - 1;
  // For 5 pages in a content of 1500 and a window of 300 the step is 1200 / 4 = 300. A single page
  // has step 0 and nothing is rotated.
  const float step = steps > 0 ? (content.width - window.width) / static_cast<float>(steps) : 0;
  if (step > 0) {
    // Rounding down has to hold left of the start too: -0.5 becomes -1, where a plain cast would
    // give 0. The small addition keeps a page that is reached but for a rounding error from
    // counting as the one before.
    const int page = static_cast<int>(std::floor((window.x - content.x) / step + nearlyThere));
    // With five pages and number 7 in the window, the first becomes 7 - 2 = 5 and the row spans 5
    // to 9.
    infiniteScrollSnapHandler->SetFirstItemNo(page - (infiniteScrollSnapHandler->Count() - 1) / 2);
  }
  infiniteScrollSnapHandler->Place(window.width / 2, step);
}

}  // namespace Varek::View::Common
