/*
 * Holds the button code that needs more than a plain call: the filter mark, the present of a row,
 * and the lock while a move is under way.
 */
#include "game/view/present_box/PresentBoxButtons.h"

#include "game/event_handler/common/IEventMask.h"
#include "game/model/present_box/PresentFilters.h"
#include "game/view/present_box/PresentBoxView.h"

namespace Varek::View::PresentBox {

void PresentBoxRefineButton::SetRefineButton(const PresentBoxRefineDic& presentBoxRefineDic) {
  onMark->GetObject().SetActive(presentBoxRefineDic.IsAnyOn());
}

void PresentBoxReceiveOneButton::Execute(IPresentBoxEventHandler& controller) {
  // The id is looked up at the tap, so the button keeps no copy that could differ from its row.
  controller.OnReceivePresentButtonClick({GetComponentInParent<PresentBoxView>()->PresentDataId()}, false, false);
}

void PresentBoxTransitionExpandButton::Execute(IPresentBoxEventHandler& controller) {
  SetInteractable(false);
  controller.OnReceivePopupTransitionExpand(transitionExpandType);
  // Started after the handler, so that a mask raised by that call is already seen by the wait.
  StartTask(WaitForMove());
}

Routine PresentBoxTransitionExpandButton::WaitForMove() {
  co_await Until([] { return !IEventMask::Instance()->CheckIsMask(MaskType::Transition); });
  SetInteractable(true);
}

}  // namespace Varek::View::PresentBox
