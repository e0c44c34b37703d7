#pragma once
#include "common/data/StoredValueBase.h"
#include "game/data/quest_out_battle/QuestMapGroupType.h"

namespace Varek::Data::Museum {

// The arc that was chosen last to be read again.
struct MuseumQuestMapGroupTypeValue : LuskoCommon::StoredValueBase {
  Model::QuestOutBattle::QuestMapGroupType museumMainStoryQuestMapGroupType{};

  RECORD(MuseumQuestMapGroupTypeValue, museumMainStoryQuestMapGroupType)
};

}  // namespace Varek::Data::Museum

namespace Varek {
using Data::Museum::MuseumQuestMapGroupTypeValue;
}
