#pragma once
#include "engine/motion/Animator.h"
#include "game/config/shooting_gacha/ShootingGachaDefine.h"
#include "game/view/shooting_gacha/GachaRewardView.h"

namespace Varek::View::ShootingGacha {

// The sounds of the belt's animation, whose clips call them.
class ShootingGachaAnimationSoundHandler : public Component {
 public:
  void SetAnimationSound();

 protected:
  void OnStart() override;
};

// The belt with its prizes. The player shoots at the first one. The last place isn't on the belt: there the next prize
// waits, which the stock shows.
//
// A shot moves the belt on by one. The server counts that as done at once; so that the player sees it happen, the belt
// shows the prize that has gone until its animation's state "StockUp" ends, when RefreshPickupAfterAnimation is due.
// After several shots, five new prizes take the belt's place in the state "Stock5Set".
class ShootingGachaRewardLineUpView : public Component {
 public:
  using Prizes = std::vector<ShootingGachaPickupDataRecord>;  // by their priority

  void SetView(const Prizes& prizes, bool isAfterExec);
  void SetMultiView(const Prizes& prizes);
  void RefreshPickupAfterAnimation(const Prizes& prizes);
  void SetPickupEffReward(bool isActive);
  void SetObjectPartsView(bool isActive);

  void SetTrigger(const char* name) { shootingGachaBeltConveyor->SetTrigger(name); }

 private:
  static constexpr int placesOnBelt = ShootingGachaDefine::BeltLength - 1;

  void Fill(const Prizes& prizes, size_t first);
  void ShowStock(const Prizes& prizes, size_t fromEnd);

  WIRED_SELF(Animator, shootingGachaBeltConveyor);
  WIRED_SELF(ShootingGachaAnimationSoundHandler, soundHandler);
  WIRED(SceneObject, belt);
  WIRED_LIST(GachaRewardView, rewardViews, ShootingGachaDefine::BeltLength);
  WIRED_LIST(GachaStockView, multiStockViews, placesOnBelt);
  WIRED(GachaStockView, stockView);
};

}  // namespace Varek::View::ShootingGacha
