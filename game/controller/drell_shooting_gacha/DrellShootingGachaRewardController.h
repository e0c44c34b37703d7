/*
 * Declares the reward scene with its two tabs, of which the controller shows one at a time. The
 * prize groups and point rewards are built from the inherited top response.
 */
#pragma once
#include "game/controller/drell_shooting_gacha/DrellShootingGachaBaseController.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/shooting_gacha/ShootingGachaRewardTabManagerView.h"

namespace Varek::Controller::DrellShootingGacha {

// What lies in the back alley's boxes, and what a guild gets for its bonus points.
class DrellShootingGachaRewardController : public DrellShootingGachaPagedController,
                                           public IShootingGachaRewardListEventHandler {
 public:
  void OnShootingGachaRewardTabClick(GachaRewardTabType gachaRewardTabType) override;

 protected:
  void OnStart() override;

 private:
  void SwitchTab(GachaRewardTabType gachaRewardTabType);
  std::vector<PrizeGroup> Contents() const;
  std::vector<PrizeLine> PointRewards() const;
  // The pager's arrows, handled in the base class, turn the pages of the point rewards only; the
  // box contents are a separate list without pages here.
  PrizePagesView& Pages() override { return *pointView->pages; }

  // Bundles heading and pages, so that the tab switch can show or hide both through one object.
  class PointView : public Component {
   public:
    WIRED(Text, headerText);
    WIRED(PrizePagesView, pages);
  };

  WIRED(TransitionSceneBackButton, transitionSceneBackButton);
  WIRED(Text, titleText);
  WIRED(ShootingGachaRewardTabManagerView, tabManagerView);
  WIRED(PrizeListView, rewardScrollView);
  WIRED(PointView, pointView);
};

}  // namespace Varek::Controller::DrellShootingGacha
