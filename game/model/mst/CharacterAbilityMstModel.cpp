/*
 * Both lookups filter by the character's id, not by an id of the row, and therefore give lists,
 * empty for an unknown character.
 */
#include "game/model/mst/CharacterAbilityMstModel.h"

namespace Varek::Model::Mst {

std::vector<CharacterAbilityMstModel> CharacterAbilityMstModelRepository::GetByMstId(int characterMstId) {
  return GetListBy(&Record::characterMstId, characterMstId);
}
std::vector<CharacterStoryMstModel> CharacterStoryMstModelRepository::GetByMstId(int characterMstId) {
  return GetListBy(&Record::characterMstId, characterMstId);
}

}  // namespace Varek::Model::Mst
