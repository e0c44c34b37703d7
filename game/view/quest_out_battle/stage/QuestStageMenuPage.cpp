/*
 * Passes one menu model to the list, the heading and the item counter, and drives the page's fade.
 */
#include "game/view/quest_out_battle/stage/QuestStageMenuPage.h"

#include "game/model/quest_out_battle/stage/QuestStageMenuModel.h"

namespace Varek::View::QuestOutBattle {

void QuestStageMenuPage::Show(const QuestStageMenuModel& menu, std::optional<float> anchoredPosition) {
  questStageMenuList->Initialize(menu.questVarekStageModelList, anchoredPosition);
  questStageMenuHeading->SetData(menu);
  collectItemCounterParts->Show(menu);
}

// Sets both flags each time, as opposites, so the animator is not told to fade both ways.
void QuestStageMenuPage::SetSwitching(bool isOut) {
  animator->SetBool("SwitchQuestLevelIn", !isOut);
  animator->SetBool("SwitchQuestLevelOut", isOut);
}

}  // namespace Varek::View::QuestOutBattle
