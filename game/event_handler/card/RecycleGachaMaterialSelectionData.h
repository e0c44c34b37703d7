#pragma once
#include "game/model/card/CardDataModel.h"

namespace Varek::Controller::Card {

// What the screen "RecycleGachaMaterialSelection" is opened with.
struct RecycleGachaMaterialSelectionInitialData {
  int selectedCardDataId{};  // what the gacha has now; 0: nothing
  int recycleMinRarity{};    // it takes weapons that began with this very rarity
};

// What it hands to AddInitialData of the screen before it.
struct RecycleCardChoice {
  CardDataModel recycleCardDataModel;  // none: the gacha is left without a card
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::RecycleCardChoice;
using Controller::Card::RecycleGachaMaterialSelectionInitialData;
}  // namespace Varek
