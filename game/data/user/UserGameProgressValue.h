/*
 * A stored value of two fields; a newly made one counts as a first boot.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/data/quest_out_battle/QuestMapGroupType.h"

namespace Varek::Data::User {

struct UserGameProgressValue : StoredValueBase {
  bool isFirstBoot = true;
  Model::QuestOutBattle::QuestMapGroupType questMapGroupType{};

  RECORD(UserGameProgressValue, isFirstBoot, questMapGroupType)
};

}  // namespace Varek::Data::User
