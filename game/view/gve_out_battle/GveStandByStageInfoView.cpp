/*
 * Fills the panel about a boss from two sources. The stage's master data, looked up by the id in
 * the record, gives the boss and the level, while the record itself gives the joined members, the
 * elapsed time and the score.
 */
#include "game/view/gve_out_battle/GveStandByStageInfoView.h"

#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

namespace Varek::View::GveOutBattle {

void GveStandByStageInfoView::SetUi(const StageInfo& stageInfo) {
  const auto words = [](const char* text) { return LocalizationManager::LocalizeScript(text); };
  const auto stage = QuestStageMstModelRepository::GetByQuestStageMstId(stageInfo.questStageMstId);
  ShowBossOf(stage, *questBossDetailPopupButton);
  summonJoinMemberButton->SetJoinMemberList(stageInfo);
  level->SetText(words("難易度：") + ToStringExtand::ToStringWithComma(stage->level));
  // The time is read once, here, and the text doesn't run on by itself; calling SetUi again brings
  // it up to date.
  elapsedTime->SetText(words("経過時間：") + stageInfo.elapsedTime());
  battleScore->SetText(words("獲得バトルスコア：") + ToStringExtand::ToStringWithComma(stageInfo.clearScore));
}

}  // namespace Varek::View::GveOutBattle
