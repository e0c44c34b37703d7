/*
 * Keeps a row of dots and two arrow buttons in step with a SnapView. InitScrollSnapPager has to
 * come first, as the other methods use the view without checking for it. It subscribes to the
 * view's movement and has the dots rebuilt; ChangePage then marks the current dot and sets the
 * arrows. Taps on the arrows go back to the view as page moves.
 */
#include "game/view/common/scroll/ScrollSnapPager.h"

#include "engine/core/Log.h"
#include "game/view/common/scroll/SnapView.h"

namespace Varek::View::Common {

void ScrollSnapPager::OnCreate() {
  prevCursor->onClick.Add({this, &ScrollSnapPager::Prev});
  nextCursor->onClick.Add({this, &ScrollSnapPager::Next});
}

void ScrollSnapPager::InitScrollSnapPager(const Ref<SnapView>& view, bool isDisplayed) {
  const Callback<Vector2> follow{this, &ScrollSnapPager::OnScrolled};
  // The old subscription goes first, since this is called repeatedly, even with the same view, and
  // each movement would otherwise be followed twice.
  if (snapView) snapView->onValueChanged.Remove(follow);
  snapView = view;
  isDisplayDot = isDisplayed;
  snapView->onValueChanged.Add(follow);
  UpdatePager();
}

void ScrollSnapPager::UpdatePager() {
  for (const auto& dot : dots)
    if (dot) dot->GetObject().DestroyNow();
  dots.clear();
  // This is the number of pages, not the current one.
  page = snapView->Pages(axis);
  // With the dots switched off the list stays empty, and the arrows work without them.
  for (int i = 0; isDisplayDot && i < page; i++) {
    dots.push_back(Instantiate(pagerDotTemplate, pagerDotParent.Get()));
    dots.back()->GetObject().SetActive(true);
  }
  ChangePage();
}

void ScrollSnapPager::ChangePage() {
  const int index = snapView->CurrentPage(axis);
  // Index 0 is accepted even with no pages at all; there are no dots to mark then.
  if (index < 0 || index >= std::max(page, 1)) return Log::Error("no such page object");
  for (size_t i = 0; i < dots.size(); i++) dots[i]->selectedImage->GetObject().SetActive(static_cast<int>(i) == index);
  UpdateCursor(index);
}

void ScrollSnapPager::UpdateCursor(int index) {
  const bool isAround = !snapView->HasEnds(), hasOthers = hasCursors && page > 1;
  // One that has led to the last page stays until that has come to rest: a second tap would meet what glides by.
  const auto show = [&](const Ref<Button>& cursor, bool leadsOn) {
    if (leadsOn || snapView->IsAtTarget()) cursor->GetObject().SetActive(leadsOn);
  };
  show(prevCursor, hasOthers && (isAround || index > 0));
  // On the last of three pages, index 2, this is wanted only in a view without ends. A single page
  // never calls for arrows.
  show(nextCursor, hasOthers && (isAround || index + 1 < page));
}

void ScrollSnapPager::Next() { snapView->MovePage(axis, 1); }
void ScrollSnapPager::Prev() { snapView->MovePage(axis, -1); }

void ScrollSnapPager::SetSnapPagerYPosition(float y) {
  auto& transform = pagerDotParent->GetTransform();
  transform.SetLocalPosition({transform.LocalPosition().x, y});
}

}  // namespace Varek::View::Common
