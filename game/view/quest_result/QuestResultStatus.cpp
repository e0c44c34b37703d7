/*
 * Writes down what a battle has brought and moves the experience bar. Initialize has to come
 * first, since it keeps the result, the popup and the callback that the later steps use. Starting
 * the bar calls Fill, which plans itself anew on the timeline until no rank is left, and then
 * FillToEnd sets the final share. If a rank-up is to be shown, the popup receives the callback;
 * otherwise the callback is run directly.
 */
#include "game/view/quest_result/QuestResultStatus.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/motion/Tween.h"
#include "framework/common/DefaultContainer.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::QuestResult {

static constexpr float fillSeconds = 0.3f, shineSeconds = 0.5f, shineFadeSeconds = 0.2f;

void QuestResultStatus::Initialize(Ptr<QuestResultModel> result, Ref<QuestResultRankUpEffectView> rankUpPopup,
                                   Callback<> whenDone) {
  questResultModel = std::move(result);
  effectQuestResultRankUpEffectView = rankUpPopup;
  onDone = std::move(whenDone);
  const auto& gains = questResultModel->defaultRewardModel;
  expValueText->SetText(ToStringExtand::ToStringWithComma(gains.expTotal));
  nextRankValueText->SetText(ToStringExtand::ToStringWithComma(questResultModel->NextRankExp()));
  moneyValueText->SetText(ToStringExtand::ToStringWithComma(gains.moneyTotal));
  jobExpValueText->SetText(ToStringExtand::ToStringWithComma(gains.jobExpTotal));
  // The bar starts where it stood before the battle, so that the first fill grows from there.
  expGaugeNormalBar->GetObject().GetTransform().SetSizeDelta(BarSize(questResultModel->ExpBeforePercentGauge()));
  effectQuestResultRankUp01->SetActive(false);
}

void QuestResultStatus::SetStartQuestResultStatusExpGaugeNormalBarView() {
  eff_Flash01->GetObject().SetActive(false);
  Fill(questResultModel->defaultRewardModel.levelUpCount);
}

// Fills the bar once per rank gained, then goes on to the final share. With two ranks and waits of
// 0.2 and 1 seconds, the effects come at about 0.2 and 1.4, the bar is emptied at about 1.2 and
// 2.4, and the last fill starts at 2.4.
void QuestResultStatus::Fill(int lapsLeft) {
  if (lapsLeft < 1) return FillToEnd();
  FillBarTo(maxGaugeRate);
  timeline->After(rankUp01WaitSecond, [this] {
    effectQuestResultRankUp01->SetActive(true);
    eff_Flash01->GetObject().SetActive(true);
    PlaySound(&Sounds::SeQuestResultRankUp);
  });
  // Both waits count from the start of the lap, hence the sum. The effect is switched off here so
  // that the next lap can switch it on again.
  timeline->After(rankUp01WaitSecond + expGaugeNormalBarResetWaitSecond, [this, lapsLeft] {
    expGaugeNormalBar->GetObject().GetTransform().SetSizeDelta(BarSize(0));
    effectQuestResultRankUp01->SetActive(false);
    Fill(lapsLeft - 1);
  });
}

void QuestResultStatus::FillBarTo(float share) {
  Tween::Resize(expGaugeNormalBar, BarSize(share), fillSeconds);
  // The sound is captured by value, so Stop gets the same data that Play got, and the callback
  // does not need this object.
  const SoundPlayData sound = DefaultContainer::Resolve<ICommonSeConfig>()->SeGuageAnimation();
  SoundManager::Instance()->Play(sound);
  Tween::Delay(fillSeconds).OnComplete([sound] { SoundManager::Instance()->Stop(sound); });
}

void QuestResultStatus::FillToEnd() {
  FillBarTo(questResultModel->ExpAfterPercentGauge());
  Tween::Tint(expGaugeNormalAnimationBar, {1, 1, 1, 0}, shineFadeSeconds).SetDelay(shineSeconds);
  if (!questResultModel->questOutBattleEffectModel.doRankUp) return onDone();
  timeline->After(waitOpenEffectQuestResultRankUpEffectTime, {this, &QuestResultStatus::ShowRankUp});
}

void QuestResultStatus::ShowRankUp() {
  QuestOutBattleEffectModelRepository::DoneRankUpEffect();
  // The popup's contents are set before it is opened. It takes onDone along, so what follows the
  // bar waits for the popup.
  effectQuestResultRankUpEffectView->questResultRankUpUserStatusParts->Initialize(*questResultModel);
  effectQuestResultRankUpEffectView->OnSetQuestNewOpenEffect(onDone);
  PlaySound(&Sounds::SeQuestResultRankUpPopup);
}

}  // namespace Varek::View::QuestResult
