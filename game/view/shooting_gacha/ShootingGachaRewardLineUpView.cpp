/*
 * Lays the list of prizes out on the belt's places and in the stock around the animation of a
 * shot. SetView and SetMultiView set the scene through Fill and then ShowStock, and
 * RefreshPickupAfterAnimation later moves the pictures one place towards the front.
 */
#include "game/view/shooting_gacha/ShootingGachaRewardLineUpView.h"

#include "common/core/SoundEventTrigger.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/motion/AnimationEvents.h"

namespace Varek::View::ShootingGacha {

ANIMATION_EVENT(ShootingGachaAnimationSoundHandler, SetAnimationSound);

void ShootingGachaAnimationSoundHandler::OnStart() {
  SoundManager::Instance()->LoadCueSheet(ShootingGachaDefine::AnimationSoundFileName);
}
void ShootingGachaAnimationSoundHandler::SetAnimationSound() { SoundEventTrigger::Play(CommonSeType::SeShootingGacha); }

// What has just left the belt stands first in the list, with the priority 0.
void ShootingGachaRewardLineUpView::SetView(const Prizes& prizes, bool isAfterExec) {
  // Without a shot just made, a prize that has gone is skipped and prizes[1] stands first. After a
  // shot it is kept, so that it can be seen leaving.
  const bool isFirstGone = !isAfterExec && !prizes.empty() && prizes[0].priority == 0;
  Fill(prizes, isFirstGone ? 1 : 0);
  // Right after a shot the stock still shows the last prize but one; the refresh after the
  // animation brings the last.
  ShowStock(prizes, isAfterExec ? 2 : 1);
}

void ShootingGachaRewardLineUpView::SetMultiView(const Prizes& prizes) {
  Fill(prizes, 1);
  for (const auto& view : multiStockViews) {
    view->SetTopBadge(false);
    view->SetEffReward(false);
  }
  ShowStock(prizes, 1);
}

// Places without a prize are cleared, so a short list leaves no old picture: with first 1 and 4
// prizes, places 0 to 2 show prizes[1] to prizes[3].
void ShootingGachaRewardLineUpView::Fill(const Prizes& prizes, size_t first) {
  for (size_t place = 0; place < rewardViews.size(); place++) {
    const auto* prize = first + place < prizes.size() ? &prizes[first + place] : nullptr;
    const auto show = [prize](GachaStockView& view) {
      if (prize)
        view.Show(*prize);
      else
        view.ShowNothing();
    };
    show(*rewardViews[place]->objectParts);
    if (place < multiStockViews.size()) show(*multiStockViews[place]);
    rewardViews[place]->SetDetail(prize ? prize->objectType : 0, prize ? prize->objectId : 0);
  }
}

void ShootingGachaRewardLineUpView::ShowStock(const Prizes& prizes, size_t fromEnd) {
  if (prizes.empty()) return stockView->ShowNothing();
  // With fromEnd 2 and a single prize, the minimum gives index 0 instead of running off the front.
  const auto& prize = prizes[prizes.size() - std::min(fromEnd, prizes.size())];
  stockView->Show(prize);
  // The last place's details belong to the stock. Fill sets them too, so ShowStock has to run
  // after it.
  rewardViews[rewardViews.size() - 1]->SetDetail(prize.objectType, prize.objectId);
}

void ShootingGachaRewardLineUpView::RefreshPickupAfterAnimation(const Prizes& prizes) {
  // Going from the front, each place takes from its neighbour before that one is overwritten.
  for (size_t place = 0; place + 1 < rewardViews.size(); place++) {
    GachaRewardView &view = *rewardViews[place], &next = *rewardViews[place + 1];
    if (place + 1 < prizes.size()) {
      view.objectParts->Take(*next.objectParts, prizes[place + 1]);
      view.SetDetail(next.detailButton->ObjectType(), next.detailButton->ObjectId());
    } else {
      view.objectParts->ShowNothing();
      view.SetDetail(0, 0);
    }
  }
  ShowStock(prizes, 1);
}

void ShootingGachaRewardLineUpView::SetPickupEffReward(bool isActive) {
  const auto set = [](GachaStockView& view, bool isOn) {
    view.SetEffReward(isOn);
    view.SetTopBadge(isOn);
  };
  for (size_t place = 0; place + 1 < rewardViews.size(); place++) set(*rewardViews[place]->objectParts, isActive);
  set(*stockView, isActive);
  for (const auto& view : multiStockViews) set(*view, false);
}

void ShootingGachaRewardLineUpView::SetObjectPartsView(bool isActive) {
  for (size_t place = 0; place + 1 < rewardViews.size(); place++) rewardViews[place]->SetObjectPartsView(isActive);
}

}  // namespace Varek::View::ShootingGacha
