/*
 * Reads and writes two of the player's stored settings: the noise panels already seen to go, and
 * the filter of battles to join. Both getters fall back to a fresh value when the store has none.
 * Changes to the filter pass through SetConfigValue, so that the current screen hears of them.
 */
#include "game/data/quest_out_battle/QuestStoredValues.h"

#include <algorithm>

#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/quest_out_battle/QuestPartyEvents.h"

namespace Varek::Data::QuestOutBattle {

SelectionAreaNoiseValue SelectionAreaNoiseValue::Get() {
  auto value = Kvs::Instance().GetDataSync<SelectionAreaNoiseValue>().value_or(
      SelectionAreaNoiseValue{.selectAreaClearedEffectPlayedNoiseIdList = std::vector<int>()});
  // The fallback above already has an empty list, so only a stored value without a list goes on
  // from here.
  if (value.selectAreaClearedEffectPlayedNoiseIdList) return value;
  auto& played = value.selectAreaClearedEffectPlayedNoiseIdList.emplace();
  // The single id stands for all ids up to it: 3 gives 0, 1, 2, 3, and 0 still gives one entry.
  // The result is not stored here, so the conversion repeats until a caller saves it.
  for (int id = 0; id <= value.selectAreaCurrentNoiseId; id++) played.push_back(id);
  value.selectAreaCurrentNoiseId = 0;
  return value;
}

bool CombatRefinementConfigValue::IsRefine() {
  const auto value = GetConfigValue();
  // An area stored as false does not count, so a map that holds only such entries leaves this part
  // false.
  return value.isIncludeQuest ||
         std::ranges::any_of(value.questAreaMstIdDic, [](const auto& area) { return area.second; });
}

CombatRefinementConfigValue CombatRefinementConfigValue::GetConfigValue() {
  if (auto stored = Kvs::Instance().GetDataSync<CombatRefinementConfigValue>()) return *stored;
  // This also sends the change event, so a mere read, even through IsRefine, can notify the screen
  // the first time.
  SetConfigValue({});
  return {};
}

void CombatRefinementConfigValue::SetConfigValue(const CombatRefinementConfigValue& value) {
  // Store first, then notify, so that a handler that reads the filter finds the new value.
  SetValue(value);
  CurrentScreen::Send<ICombatRefineOkButtonEventHandler>([](auto& screen) { screen.OnCombatRefineValueChanged(); });
}

void CombatRefinementConfigValue::DeleteOldEvent(const std::vector<int>& listedAreaMstIds) {
  // Without this, an empty list would match no area and the erase below would clear every choice.
  if (listedAreaMstIds.empty()) return;
  auto value = GetConfigValue();
  std::erase_if(value.questAreaMstIdDic,
                [&](const auto& area) { return std::ranges::count(listedAreaMstIds, area.first) == 0; });
  SetConfigValue(value);
}

}  // namespace Varek::Data::QuestOutBattle
