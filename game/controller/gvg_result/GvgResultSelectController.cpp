/*
 * Fetches the guild's past battles and shows them as a list. It needs no data from the screen
 * before it, and the transition in starts after the list has been filled.
 */
#include "game/controller/gvg_out_battle/GvgOutBattleScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/gvg_out_battle/GetResultRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/view/gvg_out_battle/GvgResultSelectView.h"

namespace Varek::Controller::GvgResult {

// The list of the guild's past battles.
class GvgResultSelectController : public GvgOutBattleScreen {
 public:
  // Takes away what the base does for this button, so a click has no effect in this list.
  void OnGvgBlindEnemyGuildButtonClicked() override {}

 private:
  void OnStart() override {
    backButton->onClick.Add([this] { OnTransitionSceneBackStart(); });
    StartTask(Load());  // a banner opens it without any data
  }

  Routine Load() {
    IEventMask::Instance()->Show(MaskType::Transition);
    const auto answer = co_await GvgOutBattleApi::GetVarekResultList({}, LeaveAfterError());
    // No transition in here: the error handler has the player leave.
    if (!answer) co_return;
    gvgResultSelectView->SetData(answer->history);
    gvgResultSelectView->SetUI();
    StartTransitionInAnimation();
  }

  WIRED(GvgResultSelectView, gvgResultSelectView);
  WIRED(Text, titleText);
  WIRED(Button, backButton);
};
SCENE("GvgResultSelect", GvgResultSelectController);

}  // namespace Varek::Controller::GvgResult
