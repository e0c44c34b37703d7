/*
 * Lets the player filter joinable battles by event, working on a copy of the stored choice. The OK
 * button holds that copy; the toggles and the reset button change it, and a tap on OK stores it
 * and then tells the controller. On start the copy is read at once, while the events are fetched
 * in a routine that prunes old ones from the store and adds a banner for each event with a fitting
 * schedule.
 */
#include "game/view/quest_out_battle/party/CombatRefinementPopup.h"

#include "game/asset_bundle/banner/BannerAssetLoader.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerApiExtension.h"
#include "game/view/quest_out_battle/ShowWhenLoaded.h"

namespace Varek::View::QuestOutBattle {

PREFAB("Prefab/Varek/CommonPopup/CombatRefinementPopup", CombatRefinementPopup);

void CombatRefineOkButton::SetQuestAreaMstIdList(bool eventToggleFlag, const std::vector<int>& questAreaMstIdList) {
  for (const int id : questAreaMstIdList) configValue.questAreaMstIdDic[id] = eventToggleFlag;
}

void CombatRefineOkButton::SwitchAllOff() {
  for (auto& [id, isOn] : configValue.questAreaMstIdDic) isOn = false;
}

void CombatRefineOkButton::AddNewEvent(const std::vector<int>& questAreaMstIdList) {
  // try_emplace leaves known ids alone, so an event that the player has switched off stays off.
  for (const int id : questAreaMstIdList) configValue.questAreaMstIdDic.try_emplace(id, true);
}

void CombatRefineOkButton::Execute(ICombatRefineOkButtonEventHandler& controller) {
  // Stored before the controller is told, so that it finds the new choice if it reads the store.
  CombatRefinementConfigValue::SetConfigValue(configValue);
  controller.OnCombatRefineOkButtonClicked();
}

void CombatRefineEventBanner::SetData(const QuestScheduleMstModel& schedule, std::vector<int> areaMstIds) {
  questAreaMstIdList = std::move(areaMstIds);
  ShowWhenLoaded(questEventBannerImage, BannerAssetLoader::LoadQuestEventBannerSprite(schedule));
}

void CombatRefineEventBanner::OnEventToggleClicked(bool isOn) {
  GetComponentInParent<CombatRefinementPopup>()->OnEventToggleValueChanged(isOn, questAreaMstIdList);
}

void CombatRefinementPopup::OnStart() {
  includeQuestToggle->onValueChanged.Add({this, &CombatRefinementPopup::OnIncludeQuestButtonClicked});
  resetButton->onClick.Add({this, &CombatRefinementPopup::OnResetButtonClicked});
  combatRefineOkButton->Reload();
  OnIncludeQuestButtonClicked(combatRefineOkButton->ConfigValue().isIncludeQuest);
  StartTask(Load());
}

Routine CombatRefinementPopup::Load() {
  const auto events = co_await QuestOutBattleControllerApiExtension::GetEventAreaList();
  // Without the event list nothing is pruned and no banner appears.
  if (!events) co_return;
  std::vector<int> listed;
  for (const auto& event : events->questEventAreaModelList)
    std::ranges::copy(event->JoinableAreaMstIds(), std::back_inserter(listed));

  CombatRefinementConfigValue::DeleteOldEvent(listed);
  combatRefineOkButton->Reload();  // or OK would store what has just been pruned
  // Has to come after Reload, which would overwrite the additions, and before the banners, which
  // take their state from this copy.
  if (CombatRefinementConfigValue::IsRefine()) combatRefineOkButton->AddNewEvent(listed);
  for (const auto& event : events->questEventAreaModelList) AddBanner(*event);
}

// An event whose normal area is fought alone is listed by its hard one, whose schedule is the next.
void CombatRefinementPopup::AddBanner(const QuestEventAreaModel& event) {
  const auto areas = event.JoinableAreaMstIds();
  auto schedule = event.questScheduleMstModel;
  if (areas.empty() || !schedule) return;
  if (event.varekQuestAreaMstModel.OrBlank().unCombatFlag)
    schedule = QuestScheduleMstModelRepository::GetByQuestScheduleMstId(schedule->questScheduleMstId + 1);
  // The schedule must belong to the first joinable area, or the event gets no banner. If
  // unCombatFlag is set on schedule 40, number 41 is looked up, and it is used only if it passes
  // this check.
  if (!schedule || schedule->questAreaMstId != areas.front()) return;

  const auto& chosen = combatRefineOkButton->ConfigValue().questAreaMstIdDic;
  // The first area speaks for all: if areas 7 and 8 are listed and only 7 is on, both are switched
  // on below. An unknown first area counts as off.
  const bool isOn = chosen.contains(areas.front()) && chosen.at(areas.front());
  combatRefineOkButton->SetQuestAreaMstIdList(isOn, areas);  // the join list shows events that the filter doesn't know
  const auto banner = Instantiate(bannerTemplate, parent->Content().Get());
  banner->GetObject().SetActive(true);
  banner->SetData(schedule, areas);
  banner->SetEventToggleOnOff(isOn);
}

// Sets the copy and the toggle together, so that the start, a tap and a reset can all use it. The
// toggle is set silently to keep it from calling back here.
void CombatRefinementPopup::OnIncludeQuestButtonClicked(bool flag) {
  combatRefineOkButton->SetIsIncludeQuest(flag);
  includeQuestToggle->SetOnSilently(flag);
}

void CombatRefinementPopup::OnResetButtonClicked() {
  for (const auto& banner : parent->Content()->GetComponentsInChildren<CombatRefineEventBanner>()) banner->Reset();
  combatRefineOkButton->SwitchAllOff();
  OnIncludeQuestButtonClicked(false);
}

}  // namespace Varek::View::QuestOutBattle
