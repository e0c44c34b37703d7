/*
 * Finds the abilities that awakened jobs contribute. Both public lists start from one query by job
 * ids; one is then narrowed to a single effect and card type, while the other takes its ids from
 * the character repository and keeps every ability.
 */
#include "game/model/job/JobAwakeningAbilityMstModel.h"

#include "game/model/character/CharacterModelRepository.h"

namespace Varek::Model::Job {

static JobAwakeningAbilityMstModelRepository::Models AbilitiesOf(const std::vector<int>& characterMstIds) {
  return JobAwakeningAbilityMstModelRepository::GetWhere(
      [&](const auto& row) { return std::ranges::count(characterMstIds, row.characterMstId) > 0; });
}

JobAwakeningAbilityMstModelRepository::Models JobAwakeningAbilityMstModelRepository::GetActiveSkillList(
    const std::vector<int>& awakenedCharacterMstIds, JobAwakeningAbilityEffectType jobAwakeningAbilityEffectType,
    CardType targetCardType) {
  Models abilities = AbilitiesOf(awakenedCharacterMstIds);
  // Abilities whose card type is None stay for any target type, because Raises accepts them.
  std::erase_if(abilities,
                [&](const auto& ability) { return !ability.Raises(jobAwakeningAbilityEffectType, targetCardType); });
  return abilities;
}

JobAwakeningAbilityMstModelRepository::Models JobAwakeningAbilityMstModelRepository::GetAllActiveSkillList() {
  std::vector<int> awakened;
  for (const auto& job : CharacterModelRepository::GetAwakenedAllCharacterModelItr())
    awakened.push_back(job->CharacterMstId());
  return AbilitiesOf(awakened);
}

}  // namespace Varek::Model::Job
