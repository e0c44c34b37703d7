/*
 * Looks up job masters by one column each, and picks out the ability raises that hold at this
 * moment. The lookups of raises, for all jobs or for one, gather their rows first and then pass
 * them through GetValidFromModelList, so a list that a caller gathered itself can be narrowed by
 * the same rule. That rule works on Japan's time.
 */
#include "game/model/character/CharacterMstModel.h"

#include <set>

#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::Character {

CharacterMstModel CharacterMstModelRepository::GetByCharacterMstId(int characterMstId) {
  return GetBy(&Record::characterMstId, characterMstId);
}

std::vector<CharacterMstModel> CharacterMstModelRepository::GetListByCharacterUniqueId(int characterUniqueId) {
  return GetListBy(&Record::characterUniqueId, characterUniqueId);
}

std::string CharacterMstModelRepository::GetByCharacterUniqueId(int characterUniqueId) {
  const CharacterMstModel job = GetBy(&Record::characterUniqueId, characterUniqueId);
  return job ? job->characterUniqueName : "";
}

std::optional<std::vector<CharacterMstModel>> CharacterMstModelRepository::GetListByAvatarGroupId(int avatarGroupId) {
  if (avatarGroupId == 0) return std::nullopt;
  return GetListBy(&Record::avatarGroupId, avatarGroupId);
}

std::vector<std::pair<int, std::string>> CharacterMstModelRepository::GetCharacterNameDictionary() {
  std::vector<std::pair<int, std::string>> names;
  std::set<int> seen;
  // insert reports true only for an id not met before, so jobs of the characters 5, 5 and 7 give
  // two entries, and 5 takes its name from its first job.
  for (const Record& job : Rdb::Instance().GetDataSync<Record>())
    if (seen.insert(job.characterUniqueId).second) names.emplace_back(job.characterUniqueId, job.characterUniqueName);
  return names;
}

// Unlike other periods, these include their first moment.
auto CharacterAbilitySpecialEffectMstModelRepository::GetValidFromModelList(Models models) -> Models {
  const DateTime now = ServerTime::JstNow();
  // The end is exclusive: a raise that starts exactly now is kept, while one whose ActualEnd is
  // exactly now is dropped.
  std::erase_if(models, [&](const auto& raise) {
    return raise->isDeleted || now < raise->startTime || now >= Mst::ActualEnd(raise->endTime);
  });
  return models;
}

auto CharacterAbilitySpecialEffectMstModelRepository::GetValid() -> Models { return GetValidFromModelList(GetAll()); }
auto CharacterAbilitySpecialEffectMstModelRepository::GetValidByCharacterMstId(int characterMstId) -> Models {
  return GetValidFromModelList(GetListBy(&Record::characterMstId, characterMstId));
}

}  // namespace Varek::Model::Character
