/*
 * Reads the exchange table with a check of its entries and leads back to the screen before.
 */
#include "game/controller/medal_trade/MedalTradeCommonController.h"

namespace Varek::Controller::MedalTrade {

std::vector<MedalTradeMstModel> MedalTradeCommonController::GetMedalTradeMst() {
  auto entries = MedalTradeMstModelRepository::GetMedalTradeMstModelList();
  CheckMasterInfo(entries);
  return entries;
}

void MedalTradeCommonController::GoBackToMedalsOf(const MedalTradeSeriesMstModel& parent) {
  // Other screens don't take this type of data, so theirs stays unchanged. The update has to
  // precede the transition.
  if (GetBackScene() == NameOf(SceneType::MedalTradeTop)) UpdateBackSceneInitialData(MedalTradeTopInitialData{parent});
  ShopScreen::OnTransitionSceneBackStart();
}

}  // namespace Varek::Controller::MedalTrade
