/*
 * Works out the skin name of a raid boss from its dead parts: each part's fragment is looked up in
 * the region list, and the fragments are joined into one name.
 */
#include "game/manager/quest_battle/stage/RaidBossSkin.h"

#include "game/data/quest_battle/QuestBattleDataManager.h"

namespace Varek::Manager::QuestBattle::RaidBossSkin {

std::string FragmentOf(int questEnemyMstId) {
  for (const auto& region : QuestBattleDataManager::Instance().GveRegionEnemyList)
    if (region.questEnemyMstId == questEnemyMstId) return region.skinName;
  return "";
}

std::vector<std::string> FragmentsOfDead(const std::vector<Model::QuestBattle::QuestBattleMemberModel>& enemies) {
  std::vector<std::string> fragments;
  for (const auto& enemy : enemies)
    if (enemy.IsDead()) fragments.push_back(FragmentOf(enemy->questEnemyMstId));
  // Dead enemies that are no part have left empty fragments.
  std::erase(fragments, "");
  return fragments;
}

std::string Name(std::vector<std::string> fragments) {
  // Sorting makes the name independent of the order in which the parts fell: "b", "a" and "a", "b"
  // both give "ab". With no fragments the name is "Full".
  std::ranges::sort(fragments);
  std::string name;
  for (const auto& fragment : fragments) name += fragment;
  return name.empty() ? "Full" : name;
}

}  // namespace Varek::Manager::QuestBattle::RaidBossSkin
