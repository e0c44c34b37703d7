/*
 * Fills the parts that battle member rows have in common: the job's picture, the marks and the
 * rank. Derived rows call these methods from their own Init and add the rest.
 */
#include "game/view/gvg_battle/menu/GvgBattleMemberRow.h"

#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"

namespace Varek::View::GvgBattle {

void GvgBattleMemberRow::ShowMember(const Member& member, int masterUserId, bool isPlayedByServer,
                                    const SpecialEffects& effects) {
  // Without a member the job is 0, so the parts get no character model and the leader and persona
  // marks stay off.
  const int job = member ? member.BaseCharacterMstId() : 0;
  characterParts->Initialize(job > 0 ? CharacterModelRepository::GetByCharacterMstId(job) : nullptr, false, 0, {},
                             effects);
  leaderMark->GetObject().SetActive(member && member->userId == masterUserId);
  personaMark->GetObject().SetActive(member && member->characterMstId != job);
  cpuMark->GetObject().SetActive(isPlayedByServer);
}

void GvgBattleMemberRow::ShowRank(int level) {
  rankText->SetText(LocalizationManager::Localize(19597, "Rank") + "." + std::to_string(level));
}

}  // namespace Varek::View::GvgBattle
