/*
 * Turns an accepted tap into the menu's opening or closing, then drops further taps for termTime
 * seconds.
 */
#include "game/view/gvg_battle/menu/GvgMenuView.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::GvgBattle {

void GvgMenuViewAnimatorControll::ClickTerm() {
  menuClickCheck = true;
  // An earlier wait left running would unlock the menu before the new one ends.
  term.Stop();
  term = CurrentScreen::Run(CanClick(termTime));
}

Routine GvgMenuViewAnimatorControll::CanClick(float waitTime) {
  co_await Seconds(waitTime);
  menuClickCheck = false;
}

void GvgMenuView::OnPointerClick(const Pointer& pointer) {
  if (!IsOn() || !menuAnimater) return;
  const auto gate = menuAnimater->GetComponent<GvgMenuViewAnimatorControll>();
  if (!gate || gate->MenuClickCheck()) return;
  Button::OnPointerClick(pointer);
  gate->ClickTerm();
  // The animator's flag is what gets inverted; isOpen only follows it.
  gate->SetIsOpen(!menuAnimater->GetBool("View"));
  menuAnimater->SetBool("View", gate->IsOpen());
  onToggle();
}

}  // namespace Varek::View::GvgBattle
