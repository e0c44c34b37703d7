/*
 * Declares the screen's controller, with taps on the view and the end of the tutorial conversation
 * arriving through the overridden handlers. OnStart launches the Open routine as a task, and
 * probabilityId is the shared state from which ChosenDraw finds its record.
 */
#pragma once
#include "game/controller/drell_shooting_gacha/DrellShootingGachaBaseController.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/drell_shooting_gacha/DrellShootingGachaTopView.h"
#include "game/view/web_view/WebViewButtons.h"

namespace Varek::Controller::DrellShootingGacha {

// The back alley. As long as prizes wait in the player's box, it leads on to that.
class DrellShootingGachaTopController : public DrellShootingGachaBaseController,
                                        public IDrellShootingGachaTopEventHandler,
                                        public IMiniTutorialConversationPopupEventHandler {
 public:
  void OnExecButtonClick() override;
  void OnExecConfirmButtonClick(int probabilityId) override;
  void OnProbabilityChoiceButtonClick() override;
  void OnRewardTransitionButtonClick() override;
  void OnHistoryTransitionButtonClick() override;
  // Hides whichever popup is current at that moment, so it relies on the conversation still being
  // the current one.
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  Routine Draw(int probabilityId);
  void OnSetProbability(int probabilityId);
  // Looks the record up at each call instead of keeping a pointer, so the result follows a change
  // of probabilityId or of the response.
  const Data::DrellShootingGacha::DrellShootingGachaTopButtonDataRecord* ChosenDraw() const {
    return getDrellShootingGachaTopRes.ButtonOf(probabilityId);
  }

  WIRED(View::DrellShootingGacha::DrellShootingGachaTopView, topView);
  WIRED(TransitionSceneBackButton, transitionSceneBackButton);
  WIRED(ShowWebViewPopupButton, webViewButton);
  int probabilityId{};
};

}  // namespace Varek::Controller::DrellShootingGacha
