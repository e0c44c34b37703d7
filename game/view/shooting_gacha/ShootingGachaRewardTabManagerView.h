#pragma once
#include "game/event_handler/shooting_gacha/IShootingGachaRewardListEventHandler.h"
#include "game/view/card_list/ChoiceRow.h"

namespace Varek::View::ShootingGacha {

// The tabs above a gacha's rewards. A tap asks the screen, which then sets the tab.
class ShootingGachaRewardTabManagerView : public Component {
 public:
  using GachaRewardTabType = EventHandler::ShootingGacha::GachaRewardTabType;

  GachaRewardTabType CurrentTab() const { return currentTab; }
  void SetCurrentTab(GachaRewardTabType value);

 protected:
  void OnCreate() override;

 private:
  WIRED(ChoiceRow, gachaRewardTabViews);
  GachaRewardTabType currentTab = GachaRewardTabType::RewardItem;
};

}  // namespace Varek::View::ShootingGacha

namespace Varek {
using View::ShootingGacha::ShootingGachaRewardTabManagerView;
}  // namespace Varek
