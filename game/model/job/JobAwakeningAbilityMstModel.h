#pragma once
#include "game/data/mst/JobMstRecords.h"
#include "game/model/card/CardTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Job {

using Data::Mst::JobAwakeningAbilityEffectType;

// What a job's awakening adds to one stat of the cards of one type. Its effectValue counts in thousandths.
class JobAwakeningAbilityMstModel : public Mst::MstModel<Data::Mst::JobAwakeningAbilityMstRecord> {
 public:
  using MstModel::MstModel;

  Card::CardType CardType() const { return static_cast<Card::CardType>((*this)->cardType); }  // None: every type
  auto EffectType() const { return static_cast<JobAwakeningAbilityEffectType>((*this)->effectType); }
  bool Raises(JobAwakeningAbilityEffectType effectType, Card::CardType cardType) const {
    return EffectType() == effectType && (CardType() == cardType || CardType() == Card::CardType::None);
  }
};

struct JobAwakeningAbilityMstModelRepository : Mst::MstRepository<JobAwakeningAbilityMstModel> {
  using Models = std::vector<JobAwakeningAbilityMstModel>;

  static Models GetByCharacterMstId(int characterMstId) { return GetListBy(&Record::characterMstId, characterMstId); }
  static Models GetActiveSkillList(const std::vector<int>& awakenedCharacterMstIds,
                                   JobAwakeningAbilityEffectType jobAwakeningAbilityEffectType,
                                   CardType targetCardType);
  // Those of all awakened jobs that the device knows.
  static Models GetAllActiveSkillList();
};

}  // namespace Varek::Model::Job

namespace Varek {
using Model::Job::JobAwakeningAbilityEffectType;
using Model::Job::JobAwakeningAbilityMstModel;
using Model::Job::JobAwakeningAbilityMstModelRepository;
}  // namespace Varek
