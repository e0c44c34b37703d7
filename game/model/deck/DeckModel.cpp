/*
 * Builds a deck from values under edit, and supplies the blank record that the getters fall back
 * to.
 */
#include "game/model/deck/DeckModel.h"

namespace Varek::Model::Deck {

DeckModel::DeckModel(const DeckValues& values) : boardBonus(values.boardBonus) {
  DeckTotals totals = CalculateTotals(values);
  deckDataRecord = std::move(totals.record);
  awakening = totals.awakening;
}

const Data::Deck::DeckDataRecord& DeckModel::Record() const {
  // Made once and never freed, so references to it stay valid until the program ends.
  static const auto& blank = *new Data::Deck::DeckDataRecord();
  return deckDataRecord ? *deckDataRecord : blank;
}

bool DeckModel::IsMultipleCharacter() const {
  // An id of 7 with an attached job whose CharacterMstId is 3 gives true. An id of 0, an equal id
  // or no attached job gives false.
  return MultipleCharacterMstId() != 0 && characterModel &&
         characterModel->CharacterMstId() != MultipleCharacterMstId();
}

}  // namespace Varek::Model::Deck
