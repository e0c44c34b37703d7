#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleEvents.h"
#include "game/event_handler/login_bonus/ILoginBonusEventHandler.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::GvgOutBattle {

// The base of the screens that list guild battles or show one: what their buttons on opponents, gods and results do.
class GvgOutBattleScreen : public BaseController,
                           public EventHandler::GvgOutBattle::IGvgCommonOutBattleEventHandler,
                           public EventHandler::GvgOutBattle::IGvgBlindEnemyGuildEventHandler,
                           public ILoginBonusEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }

  void OnGvgEnemyGuildButtonClicked(int guildDataId) override;
  void OnUltimateArtInfoButtonClicked(const Data::GvgOutBattle::GvgUltimateArtInfo& gvgUltimateArtInfo) override;
  void OnGvgResultDetailButtonClicked(bool isActiveButton, int gvgDataId, int battleNum) override;
  void OnGvgEnemyGuildCloseButtonClicked() override;
  void OnGvgBlindEnemyGuildButtonClicked() override;

  void OnChangeAnimation(Ref<Animator> popupAnimator, const std::vector<Ref<Animator>>& stampAnimators) override {}
  void OnHideLoginBonusPopup(Ref<PopupView> popupView, Callback<> action) override { OnHidePopup(popupView); }

 protected:
  virtual bool IsBeforeBattle() const { return true; }  // then nobody has called a god yet
  void Tell(const std::string& message);
  // For the call without which the screen has nothing to show: the player reads why, and leaves.
  std::function<void(const std::vector<BriscResError>&)> LeaveAfterError();
  virtual void Leave() { OnTransitionSceneBackStart(); }
};

}  // namespace Varek::Controller::GvgOutBattle

namespace Varek {
using Controller::GvgOutBattle::GvgOutBattleScreen;
}
