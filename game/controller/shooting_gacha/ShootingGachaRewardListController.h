#pragma once
#include "game/controller/shooting_gacha/ShootingGachaCommonController.h"
#include "game/view/common/prize/PrizeListView.h"
#include "game/view/shooting_gacha/ShootingGachaRewardTabManagerView.h"

namespace Varek::Controller::ShootingGacha {

// All prizes of the shooting gallery by their stands, and what the player's guild gets for its points.
class ShootingGachaRewardListController : public ShootingGachaListController,
                                          public IShootingGachaRewardListEventHandler {
 public:
  void OnShootingGachaRewardTabClick(GachaRewardTabType gachaRewardTabType) override;

 private:
  void Fill() override;
  void SetTab(GachaRewardTabType gachaRewardTabType);
  std::vector<PrizeGroup> RewardItems() const;
  PrizeGroup GuildRewards() const;
  std::string GetRewardItemHeaderTitle(int boxColor) const;

  WIRED(ShootingGachaRewardTabManagerView, shootingGachaRewardTabManagerView);
  WIRED(PrizeListView, gachaRewardItemListView);
  WIRED(PrizeListView, guildSharePtRewardListScrollView);
};

}  // namespace Varek::Controller::ShootingGacha
