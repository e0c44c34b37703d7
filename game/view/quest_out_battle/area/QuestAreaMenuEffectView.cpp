/*
 * Plays the full-screen announcement of a new release and reports when it is over. Opening stores
 * the type and shows the panel. The close button and the back key both start the same closing
 * routine, which ends by sending the stored type to the current screen. The close button is active
 * only while a close may still be started.
 */
#include "game/view/quest_out_battle/area/QuestAreaMenuEffectView.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::QuestOutBattle {

// Says that the story goes on later.
class QuestNoticePopup : public PopupView {
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(HidePagePopupButton, closeButton);
};
PREFAB("Popup/QuestAreaMenu/QuestNoticePopup", QuestNoticePopup);

void QuestAreaMenuEffectView::OnCreate() {
  effectQuestNewEffect->effectQuestNewEffectCloseButton->onClick.Add(
      {this, &QuestAreaMenuEffectView::OnSetQuestNewCloseEffect});
}

void QuestAreaMenuEffectView::OnSetQuestNewOpenEffect(QuestAreaMenuEffectViewType type) {
  viewType = type;
  effectQuestNewEffect->GetObject().SetActive(true);
  effectQuestNewEffect->newEffectMove->SetBool("isClose", false);
  effectQuestNewEffect->newEffectMove->SetBool("isOpen", true);
  effectQuestNewEffect->effectQuestNewEffectCloseButton->GetObject().SetActive(true);
}

// True also while the closing animation runs, since Close switches the panel off only at its end.
// Close hides the button first, so another press in that time starts no second close.
bool QuestAreaMenuEffectView::GoBack() {
  if (effectQuestNewEffect->effectQuestNewEffectCloseButton->GetObject().IsActive()) OnSetQuestNewCloseEffect();
  return effectQuestNewEffect->GetObject().IsActive();
}

Routine QuestAreaMenuEffectView::Close() {
  effectQuestNewEffect->effectQuestNewEffectCloseButton->GetObject().SetActive(false);
  co_await Seconds(waitTime);
  effectQuestNewEffect->newEffectMove->SetBool("isClose", true);
  co_await Seconds(waitTime);
  effectQuestNewEffect->GetObject().SetActive(false);
  CurrentScreen::Send<IQuestOutBattleAnimationEventHandler>(
      [type = viewType](auto& screen) { screen.OnFinishNewRelease(type); });
}

}  // namespace Varek::View::QuestOutBattle
