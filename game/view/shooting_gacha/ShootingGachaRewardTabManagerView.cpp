/*
 * Reports a tap on a reward tab to the current screen and shows the tab that is set.
 */
#include "game/view/shooting_gacha/ShootingGachaRewardTabManagerView.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::ShootingGacha {

void ShootingGachaRewardTabManagerView::OnCreate() {
  // The row's index is cast straight to the enum, so the tabs' order must match its values.
  gachaRewardTabViews->onTap.Add([](int tab) {
    CurrentScreen::Send<IShootingGachaRewardListEventHandler>(
        [tab](auto& screen) { screen.OnShootingGachaRewardTabClick(static_cast<GachaRewardTabType>(tab)); });
  });
}

void ShootingGachaRewardTabManagerView::SetCurrentTab(GachaRewardTabType value) {
  currentTab = value;
  gachaRewardTabViews->ShowOnly(static_cast<int>(value));
}

}  // namespace Varek::View::ShootingGacha
