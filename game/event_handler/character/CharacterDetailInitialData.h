#pragma once
#include "game/model/character/CharacterModel.h"

namespace Varek::Controller::Deck {
class EquipmentEditWork;
}

namespace Varek::Controller::Character {

// What the screen "CharacterDetail" is opened with.
struct CharacterDetailInitialData {
  int characterMstId{};
  int characterDataId{};               // below 1: one that the player doesn't have
  CharacterModels characterModelList;  // to page through
  Callback<> onBackTransition;         // once the opener is back
  int multipleCharacterMstId{};        // as whom it appears; 0: as itself
  Callback<> onForwardTransition;
  Ptr<Deck::EquipmentEditWork> Work;  // the unsaved deck, when one is being edited
};

}  // namespace Varek::Controller::Character

namespace Varek {
using Controller::Character::CharacterDetailInitialData;
}  // namespace Varek
