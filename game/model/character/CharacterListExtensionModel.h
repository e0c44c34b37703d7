#pragma once
#include "game/Varek.h"

namespace Varek::Model::Character {

// The lists of jobs that each keep their own filter and order.
enum class CharacterListExtensionMstId {
  CollectionCharacter = 1, JobMarge, JobLimitBreak, DeckJobSelection, MypageJobSelection, MultipleSelection,
  CollectionMultipleSelection, SupportJobSelection, JobAwakened
};

class CharacterListExtensionModel {};

}  // namespace Varek::Model::Character

namespace Varek {
using Model::Character::CharacterListExtensionModel;
using Model::Character::CharacterListExtensionMstId;
}  // namespace Varek
