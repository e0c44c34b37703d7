/*
 * Lists the groups of quest maps, which the records keep as plain ints.
 */
#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Model::QuestOutBattle {

ENUM(QuestMapGroupType, None, Impulse, Hatred, Real, Fusion, Selection)

}  // namespace Varek::Model::QuestOutBattle
