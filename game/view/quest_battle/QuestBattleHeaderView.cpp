/*
 * Shows the wave, the time and the combo at the top of a battle, and keeps the clock behind the
 * time. The server's pushes go through TimeUpdate and the time between them through Advance, which
 * does nothing before the first push.
 */
#include "game/view/quest_battle/QuestBattleHeaderView.h"

#include "game/global/ToStringExtand.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/util/PlayerText.h"

namespace Varek::View::QuestBattle {

void QuestBattleClock::TimeUpdate(TimeSpan remain, TimeSpan past) {
  // After a push of 90 seconds one of 95 leaves 90. A clock that has run out stays at zero, and
  // the long initial value lets the first push through.
  localRemainTime = localRemainTime <= TimeSpan() ? TimeSpan() : std::min(localRemainTime, remain);
  localPastTime = std::max(localPastTime, past);
  isTimerStart = true;
}

void QuestBattleClock::Advance(TimeSpan elapsed, TimeSpan totalTime) {
  if (!isTimerStart) return;
  localRemainTime = localRemainTime - elapsed;
  // At the end the past time snaps to the total, so that a last long frame can't overshoot it.
  localPastTime = IsOver() ? totalTime : localPastTime + elapsed;
}

void QuestBattleHeaderView::ShowWave(int currentWaveNum, int totalWaveNum) {
  // The current wave is capped: wave 5 of 4 shown ones reads "4/4".
  waveNumView->SetText(fmt::format("{}/{}", std::min(currentWaveNum, totalWaveNum), totalWaveNum));
}

void QuestBattleHeaderView::ShowTime(TimeSpan time, bool isShort) {
  // 65 seconds read " 1:05"; the padding keeps the width steady.
  limitTime->SetText(fmt::format("{:2}:{:02}", time.Minutes(), time.Seconds()));
  limitTime->SetColor(isShort ? shortColor.Get() : usualColor.Get());
}

void QuestBattleComboView::UpdateComboCount(int currentComboCount, bool chanceCheck, int lastUserId) {
  const int count = std::max(currentComboCount, 0);
  // Zero is stored, too, so a new combo counts as a change. The chance is updated on each call,
  // the animation and the texts only on a change.
  const bool isChanged = std::exchange(comboSave, count) != count;
  GetObject().SetActive(count > 0);
  comboChance->GetObject().SetActive(count > 0 && chanceCheck);
  if (count == 0 || !isChanged) return;
  animator->SetTrigger("Up");
  comboCountText->SetText(ToStringExtand::ToStringWithComma(count) + LocalizationManager::Localize(23116, "コンボ"));
  const auto attacker =
      Model::QuestBattle::QuestBattleMemberModelRepository::FindByUserIdAndSide(lastUserId, SideType::Lhs);
  if (!attacker) return;
  // At most one name is shown. The earlier message may have ended by itself, hence the check.
  if (shownName) shownName->GetObject().Destroy();
  shownName = Instantiate(lastComboUserName, &GetObject());
  shownName->GetObject().SetActive(true);
  shownName->Message()->SetText(WithoutEffect(attacker->name) + LocalizationManager::Localize(21518, "が攻撃！"));
}

}  // namespace Varek::View::QuestBattle
