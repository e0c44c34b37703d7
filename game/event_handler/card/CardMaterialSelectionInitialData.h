#pragma once
#include "game/model/card_merge/MaterialChoice.h"

namespace Varek::Controller::Card {

// What the screen "CardMaterialSelection" is opened with.
struct CardMaterialSelectionInitialData {
  using PageType = MaterialChoice::PageType;

  MaterialModels selectedMaterialModelList;  // that are chosen already
  int baseCardDataId{};
  PageType pageType{};
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::CardMaterialSelectionInitialData;
}
