/*
 * Both buttons hand the controller an address from the series model of a period view; the first
 * looks that view up among its parents when none is set, and keeps it.
 */
#include "game/view/gacha/GachaTransitionButtons.h"

#include "game/view/gacha/GachaPeriodView.h"

namespace Varek::View::Gacha {

void GachaDetailWebViewButton::ExecuteEnabled(IGachaEventHandler& controller) {
  if (!gachaPeriodView) gachaPeriodView = GetComponentInParent<GachaPeriodView>();
  controller.OnGachaDetailButtonClick(gachaPeriodView->GachaSeriesModel()->gachaSeriesMstModel->announceUrl);
}

void GachaChristmasWebViewButton::Execute(IGachaEventHandler& controller) {
  controller.OnGachaDetailButtonClick(gachaPeriodView->GachaSeriesModel()->CampaignUrl());
}

}  // namespace Varek::View::Gacha
