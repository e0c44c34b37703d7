#pragma once
#include "engine/motion/Animator.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::GvgBattle {

// Stands on the animator of a guild battle's menu, whose flag "View" is set while it is open.
class GvgMenuViewAnimatorControll : public Component {
 public:
  bool IsOpen() const { return isOpen; }
  void SetIsOpen(bool value) { isOpen = value; }
  bool MenuClickCheck() const { return menuClickCheck; }  // a tap would come too soon after the last one
  void ClickTerm();                                       // from now on

 private:
  AUTHORED(float, termTime, 0.3f);
  bool isOpen{}, menuClickCheck{};
  TaskHandle term;

  void OnDestroy() override { term.Stop(); }
  Routine CanClick(float waitTime);
};

// Opens and closes the menu.
class GvgMenuView : public Common::ScreenButton {
 public:
  Ref<Animator> menuAnimater;
  Event<> onToggle;

  void OnPointerClick(const Pointer& pointer) override;
};

}  // namespace Varek::View::GvgBattle
