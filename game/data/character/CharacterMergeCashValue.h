#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Character {

// The job that was last given points; its screen comes back to it.
struct CharacterMergeCashValue : StoredValueBase {
  int characterMstId{};
  RECORD(CharacterMergeCashValue, characterMstId)
};

}  // namespace Varek::Data::Character
