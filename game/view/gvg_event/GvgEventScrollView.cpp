/*
 * Moves the content of a scroll view vertically and keeps its x, either at once or, through
 * SetPos, two frames later.
 */
#include "game/view/gvg_event/GvgEventScrollView.h"

namespace Varek::View::GvgEvent {

void GvgEventScrollView::GoTo(float anchoredPosition) {
  StopMovement();
  auto& place = Content()->GetTransform();
  place.SetAnchoredPosition({place.AnchoredPosition().x, anchoredPosition});
}

void GvgEventScrollView::ResetPosition() { GoTo(0); }

void GvgEventScrollView::OnEnable() {
  ScrollView::OnEnable();
  GoTo(0);
}

void GvgEventScrollView::SetPos(float anchoredPosition) {
  // A newer request cancels the one still waiting, so an older position cannot overwrite it.
  settling.Stop();
  settling = StartTask(Settle(anchoredPosition));
}

Routine GvgEventScrollView::Settle(float anchoredPosition) {
  co_await NextFrame();
  co_await NextFrame();
  GoTo(anchoredPosition);
}

}  // namespace Varek::View::GvgEvent
