#pragma once
#include "game/controller/medal_trade/MedalTradeTransitionControllerExtension.h"
#include "game/controller/shop/ShopScreen.h"

namespace Varek::Controller::MedalTrade {

// What "MedalTradeTop" is opened with by those who know how often the player has exchanged. Without a parent it lists
// all medals, with one those behind it.
struct MedalTradeTopInitialData {
  MedalTradeSeriesMstModel parentMedalTradeSeriesMstModel;
};

// The base of the exchange's two screens.
class MedalTradeCommonController : public Shop::ShopScreen {
 protected:
  using Extension = MedalTradeTransitionControllerExtension;

  std::vector<MedalTradeMstModel> GetMedalTradeMst();  // an empty table leads to the title
  static bool CheckIsMedalPeriodIsValid(const MedalTradeSeriesMstModel& series) {
    return Extension::CheckIsMedalPeriodIsValid(series);
  }
  void SetTitleText(const std::string& title) { titleText->SetText(title); }
  // Back; if to the list of medals, to those behind this parent.
  void GoBackToMedalsOf(const MedalTradeSeriesMstModel& parent);

 private:
  WIRED(Text, titleText);
};

}  // namespace Varek::Controller::MedalTrade
