/*
 * Holds two integer settings for customising cards as one stored value; both stay zero until
 * filled in.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::CardCustomize {

struct CardCustomConfigValue : StoredValueBase {
  int keepCustomSkillPrice{}, customSkillHowToAnnounceMstId{};

  RECORD(CardCustomConfigValue, keepCustomSkillPrice, customSkillHowToAnnounceMstId)
};

}  // namespace Varek::Data::CardCustomize
