#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Model::QuestOutBattle {

// When a story is shown: before the battle, after it, …
ENUM(QuestViewType, None, Pre, Post, MirrowA, MirrowB, MirrowC, AreaIntroduction, Ending)

ENUM(QuestStoryType, None, Scenario, Poem)

}  // namespace Varek::Model::QuestOutBattle
