/*
 * Writes scores and rewards into their texts. The methods keep nothing, so calling one again
 * simply replaces what is shown.
 */
#include "game/view/gve_out_battle/ranking/GveScoreParts.h"

#include "game/global/ToStringExtand.h"
#include "game/model/common/ObjectModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::GveOutBattle {

void GveScoreParts::SetUi(const std::string& name, int total, int high, int ranking) {
  guildName->SetText(WithoutEffect(name));
  totalScore->SetText(ToStringExtand::ToStringWithComma(total));
  highScore->SetText(ToStringExtand::ToStringWithComma(high));
  guildRanking->SetText(ToStringExtand::ToStringWithComma(ranking));
}

void GveBattleHistoryScoreResultList::SetUi(const GveScoreResult& line) {
  bounsName->SetText(line.bounsName);
  // The score comes as finished text. The result popup passes "0" here and later counts the same
  // text up through ScoreText.
  score->SetText(line.score);
  resultTitle->SetText(line.resultTitle);
  result->SetText(line.result);
}

void GveScoreRewardList::SetListView(const TotalPointReward& reward) {
  const auto& [type, id, count] = reward.reward;
  // The part is given a count of 1 whatever the reward's number is; the real count goes to
  // countText below.
  objectPartView->SetData(type, id, 1);
  objectPartView->Instantiate(ObjectPartView::ObjectImageSize::M);
  itemNameValueText->SetText(ObjectModel::GetObjectName(type, id));
  totalPointValueText->SetText(std::to_string(reward.clearPoint));
  countText->SetText(std::to_string(count));
  // Set in both directions, so a row that is filled again loses the stamp of a reward reached
  // before.
  stampIcon->GetObject().SetActive(reward.isClear);
}

}  // namespace Varek::View::GveOutBattle
