#pragma once
#include "game/model/quest_battle/QuestBattleMemberModel.h"

// The skin of a raid boss is named after the parts that it has lost.
namespace Varek::Manager::QuestBattle::RaidBossSkin {

std::string FragmentOf(int questEnemyMstId);  // empty for an enemy that is no part
std::vector<std::string> FragmentsOfDead(const std::vector<Model::QuestBattle::QuestBattleMemberModel>& enemies);
std::string Name(std::vector<std::string> fragments);

}  // namespace Varek::Manager::QuestBattle::RaidBossSkin
