#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/control/Button.h"
#include "game/Varek.h"

namespace Varek::View::Common {

class SnapView;

enum class Axis { Horizontal, Vertical };

class PagerDot : public Component {
 public:
  WIRED(Image, selectedImage);  // over it while its page is shown
};

// A row of dots, one for each page of a scroll view, and arrows to the pages beside the current one.
class ScrollSnapPager : public Component {
 public:
  void InitScrollSnapPager(const Ref<SnapView>& view, bool isDisplayDot);
  void UpdatePager();  // after the number of pages has changed
  void Next();
  void Prev();
  void SetSnapPagerYPosition(float y);
  bool IsMaxPageOneOrLess() const { return page < 2; }
  Ref<SceneObject> PagerDotParent() const { return pagerDotParent; }
  const std::vector<Ref<PagerDot>>& Dots() const { return dots; }  // in the order of the pages

 protected:
  void OnCreate() override;

 private:
  void ChangePage();
  void OnScrolled(Vector2 position) { ChangePage(); }
  void UpdateCursor(int index);

  AUTHORED(Axis, axis, Axis::Horizontal);
  AUTHORED(bool, hasCursors, true);
  WIRED(SceneObject, pagerDotParent);
  WIRED_TEMPLATE(PagerDot, pagerDotTemplate);
  WIRED(Button, prevCursor);
  WIRED(Button, nextCursor);

  Ref<SnapView> snapView;
  std::vector<Ref<PagerDot>> dots;
  int page = 0;  // their number, also of those that are not displayed
  bool isDisplayDot = true;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::ScrollSnapPager;
}  // namespace Varek
