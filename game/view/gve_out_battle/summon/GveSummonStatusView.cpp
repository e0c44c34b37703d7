/*
 * Fills the guild's figures that stand above the summon screens, and connects a stage's boss with
 * the button that opens its details.
 */
#include "game/view/gve_out_battle/summon/GveSummonStatusView.h"

#include "game/global/ToStringExtand.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

namespace Varek::View::GveOutBattle {

void GveSummonStatusView::SetStatus(const GetSummonTopRes& summonTop) {
  // Bound by position: total, high score and place have to stay in this order in scoreInfo, or the
  // texts are swapped.
  const auto& [total, high, ranking] = summonTop.scoreInfo;
  totalScore->SetText(ToStringExtand::ToStringWithComma(total));
  highScore->SetText(ToStringExtand::ToStringWithComma(high));
  guildRanking->SetText(ToStringExtand::ToStringWithComma(ranking));
  guildItemNum->SetText(ToStringExtand::ToStringWithComma(summonTop.guildItemInfo.guildItemNum));
  boostInfo->SetText(summonTop.boostInfo);
}

void ShowBossOf(const Model::QuestOutBattle::QuestStageMstModel& stage, QuestBossDetailPopupButton& button) {
  // The stage holds just the boss's id; the boss itself is looked up among the enemies' masters.
  const auto boss = Model::QuestBattle::QuestEnemyMstModelRepository::GetByQuestEnemyMstId(stage->questBossEnemyMstId);
  if (boss) button.Set(boss);
}

}  // namespace Varek::View::GveOutBattle
