/*
 * Shows a stage menu with its list, heading and item counter, and drives the animation of a level
 * switch.
 */
#include "game/view/quest_out_battle/QuestStageMenuPage.h"

#include "game/model/quest_out_battle/QuestStageMenuModel.h"

namespace Varek::View::QuestOutBattle {

void QuestStageMenuPage::Show(const QuestStageMenuModel& menu, std::optional<float> anchoredPosition) {
  questStageMenuList->Initialize(menu.questVarekStageModelList, anchoredPosition);
  questStageMenuHeading->SetData(menu);
  const auto& area = *menu.varekQuestAreaMstModel;
  // An item without a scene to exchange it in gets no counter, nor does a scene without an item.
  const bool isCollecting = area.collectItemId != 0 && !area.exchangesSceneName.empty();
  collectItemCounterParts->GetObject().SetActive(isCollecting);
  if (isCollecting) collectItemCounterParts->SetUI(area.collectItemId, area.exchangesSceneName, menu.ItemCount());
}

void QuestStageMenuPage::SetSwitching(bool isOut) {
  // Both flags are written together, so that one is true and the other false after each call.
  animator->SetBool("SwitchQuestLevelIn", !isOut);
  animator->SetBool("SwitchQuestLevelOut", isOut);
}

}  // namespace Varek::View::QuestOutBattle
