#pragma once
#include "game/config/gacha/GachaContext.h"
#include "game/model/gacha/GachaModel.h"

namespace Varek::Controller::Gacha {

// What the screen "LimitBreakGachaMaterialSelection" is opened with. It stores the choice for the series and goes back.
struct LimitBreakGachaMaterialSelectionInitialData {
  int gachaSeriesMstId{};
  Config::Gacha::GachaContext::LimitBreakGachaPickupType pickupType{};
  std::vector<Model::Gacha::GachaPickupMstModel> gachaPickupMstModelList;  // of that series
};

}  // namespace Varek::Controller::Gacha

namespace Varek {
using Controller::Gacha::LimitBreakGachaMaterialSelectionInitialData;
}  // namespace Varek
