/*
 * Chooses what a character says for one job, by gathering the character's lines and then narrowing
 * them to that job or to the common ones.
 */
#include "game/model/clean/CleaningStoryMstModel.h"

#include <algorithm>

namespace Varek::Model::Clean {

using List = CleaningStoryMstModelRepository::List;

List CleaningStoryMstModelRepository::GetById(int characterUniqueId, int characterMstId) {
  return RefineByCharacterMstId(GetListBy(&Record::characterUniqueId, characterUniqueId), characterMstId);
}

List CleaningStoryMstModelRepository::RefineByCharacterMstId(List list, int characterMstId) {
  constexpr int everyJob = 0;
  // This has to be settled over the whole list before anything is erased. With lines for 0, 0 and
  // 12, job 12 keeps its one line, and job 13 keeps the two for 0.
  const bool hasOwn =
      std::ranges::any_of(list, [&](const auto& line) { return line->refineCharacterMstId == characterMstId; });
  std::erase_if(list,
                [&](const auto& line) { return line->refineCharacterMstId != (hasOwn ? characterMstId : everyJob); });
  return list;
}

}  // namespace Varek::Model::Clean
