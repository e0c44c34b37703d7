#include "standin/card/BattleSkills.h"

#include "game/config/battle/BattleConfig.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek::Data::Mst;
using Varek::Config::Battle::BattleConfig;

BattleCard CardForBattle(MasterData& master, const CardMstRecord& card, int cardDataId, int skillMstId,
                         int skillLevel) {
  const auto* skill = master.Find(&SkillMstRecord::skillMstId, skillMstId);
  if (!skill) throw ApiError(refusedRequest, "The battle needs a skill that doesn't exist.");
  return {{.cardDataId = cardDataId,
           .cardMstId = card.cardMstId,
           .name = card.name,
           .resourceName = card.resourceName,
           .skillMstId = skillMstId,
           .skillName = skill->name,
           .skillResourceName = skill->resourceName,
           .skillLevel = std::max(1, skillLevel)},
          skill->sp,
          card.attribute,
          card.cardDetailType};
}

// They stand in the order of their viewSequence.
void UseCard(std::vector<BattleCard>& cards, BattleCard& card) {
  card.status = static_cast<int>(StatusType::Dead);
  const auto next = std::ranges::find(cards, static_cast<int>(StatusType::SubActive), &BattleCard::status);
  if (next != cards.end()) next->status = static_cast<int>(StatusType::Active);
}

int CostOf(const BattleCard& card, const ArtMstRecord* art) {
  constexpr int lowersSp = 2, raisesAndLowersSp = 5;
  const bool changesSp = art && (art->durationEffectType == lowersSp || art->durationEffectType == raisesAndLowersSp);
  if (!changesSp || art->durationEffectAttribute != card.attribute) return card.sp;
  return std::max(strengths.leastSkillSp, ((1000 - std::min(1000, art->durationEffectValue)) * card.sp + 999) / 1000);
}

bool Heals(MasterData& master, int skillMstId) {
  return std::ranges::any_of(master.All<SkillEffectMstRecord>(), [&](const auto& effect) {
    return effect.Flag() == ActionFlag::Recovery && std::ranges::count(effect.skillMstIds, skillMstId);
  });
}

double AttributeFactor(int attribute, int targetAttribute) {
  using Varek::Validness;
  switch (BattleConfig::CheckAttribute(static_cast<BattleConfig::CardAttribute>(attribute),
                                       static_cast<BattleConfig::CardAttribute>(targetAttribute))) {
    case Validness::Weak: return strengths.weakFactor;
    case Validness::Normal: return 1;
    default: return strengths.resistFactor;
  }
}

}  // namespace Standin
