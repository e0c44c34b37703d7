#pragma once
#include "game/model/card/MaterialModel.h"

namespace Varek::Controller::Card {

// What the screens "CardMerge" and "LimitBreak" are opened with, when the player has chosen materials for them.
struct CardGrowthInitialData {
  MaterialModels selectedMaterialModelList;
  int baseCardDataId{};  // that they were chosen for
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::CardGrowthInitialData;
}
