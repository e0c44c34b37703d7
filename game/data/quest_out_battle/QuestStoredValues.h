#pragma once
#include <map>

#include "common/data/StoredValueBase.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"

namespace Varek::Data::QuestOutBattle {

// Which panels of the tournament arc's noise the player has seen go.
struct SelectionAreaNoiseValue : StoredValueBase {
  int selectAreaCurrentNoiseId{};  // older versions kept only the last one
  std::optional<std::vector<int>> selectAreaClearedEffectPlayedNoiseIdList;
  bool isChapter4SpoilerOk{};

  RECORD(SelectionAreaNoiseValue, selectAreaCurrentNoiseId, selectAreaClearedEffectPlayedNoiseIdList,
         isChapter4SpoilerOk)

  // The stored value or a fresh one; either has its list.
  static SelectionAreaNoiseValue Get();
};

// How the last quest was entered.
struct QuestStartTypeConfigValue : StoredValueBase {
  QuestStartType questStartType{};

  RECORD(QuestStartTypeConfigValue, questStartType)
};

struct QuestEventPageValue : StoredValueBase {
  std::vector<int> sawEventPageList;

  RECORD(QuestEventPageValue, sawEventPageList)

  static QuestEventPageValue GetQuestEventPageValue() { return GetValue<QuestEventPageValue>(); }
};

// The player's filter of the battles that can be joined.
struct CombatRefinementConfigValue : StoredValueBase {
  bool isIncludeQuest{};                  // those of the story
  std::map<int, bool> questAreaMstIdDic;  // by event area; one that is missing counts as shown
  bool isQuestOnly{}, isEventOnly{}, isMissionNotComplete{}, isJoinRewardNotComplete{};

  RECORD(CombatRefinementConfigValue, isIncludeQuest, questAreaMstIdDic, isQuestOnly, isEventOnly, isMissionNotComplete,
         isJoinRewardNotComplete)

  static bool IsRefine();
  static CombatRefinementConfigValue GetConfigValue();                   // stores a fresh one when there is none
  static void SetConfigValue(const CombatRefinementConfigValue& value);  // and tells the current screen
  // Forgets the areas that are not among these. An empty list changes nothing.
  static void DeleteOldEvent(const std::vector<int>& listedAreaMstIds);
};

}  // namespace Varek::Data::QuestOutBattle
