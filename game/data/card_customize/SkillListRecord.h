#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::CardCustomize {

// A skill that a customisation can give.
struct SkillListRecord : RecordBase {
  int cardSkillCustomRateMstId{}, skillCustomRateId{}, skillMstId{};
  bool isCurrentSkill{};

  RECORD(SkillListRecord, cardSkillCustomRateMstId, skillCustomRateId, skillMstId, isCurrentSkill)
};

}  // namespace Varek::Data::CardCustomize
