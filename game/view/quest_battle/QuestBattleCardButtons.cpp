/*
 * Shows the cards of the hand, the normal attack and the supply button, and turns taps on them
 * into battle events. Resting is a cool time that each frame shortens down to zero; taps are
 * dropped while it lasts. A skill card also depends on the battle's answer: Leave marks it as
 * taken, and without that mark it is free again once the event returns.
 */
#include "game/view/quest_battle/QuestBattleCardButtons.h"

#include "engine/core/Time.h"
#include "engine/motion/Tween.h"

namespace Varek::View::QuestBattle {

namespace {
constexpr Color TooCostly{0.5f, 0.5f, 0.5f, 1}, Untinted{1, 1, 1, 1};

float AfterThisFrame(float coolTime) { return std::max(0.0f, coolTime - static_cast<float>(Time::Delta())); }
}  // namespace

void QuestBattleSkillCardButtonView::Init(const Model::QuestBattle::QuestBattleCardModel& model, SpritePtr picture,
                                          int permillage, bool isTembrixStage) {
  BaseInit(std::move(picture), static_cast<int>(model.Rarity()), model->cardMstId, model->cardDataId,
           static_cast<int>(model.Attribute()), static_cast<int>(model.CardDetailType()), model.PrimaryIcon(),
           model.SecondaryIcon(), model.RangeIcon(), model.Sp(), permillage);
  if (isTembrixStage) TembrixCardIconShowSettings();
}

void QuestBattleSkillCardButtonView::TembrixCardIconShowSettings() {
  primaryIconImage->GetObject().SetActive(false);
  secondaryIconImage->GetObject().SetActive(false);
}

void QuestBattleSkillCardButtonView::UpdateExecuteSkillCondition(int currentSp) {
  const bool isAffordable = currentSp >= ActualSp();
  // Colours are touched only when the state changes. The disabled tint is grey for want of SP
  // only, and is reset once the card is affordable.
  if (isAffordable == IsInteractable()) return;
  auto tints = GetColors();
  tints.disabled = isAffordable ? Untinted : TooCostly;
  SetColors(tints);
  SetInteractable(isAffordable);
}

void QuestBattleSkillCardButtonView::DrainCover(float share, float seconds) {
  // The running drain is stopped first, or two tweens would write the same fill amount. A share of
  // 0.5 over 2 seconds starts half covered and ends bare.
  Tween::Kill(whiteRect);
  whiteRect->SetFillAmount(share);
  Tween::Property(whiteRect, &Image::FillAmount, &Image::SetFillAmount, 0.0f, seconds);
}

void QuestBattleSkillCardButtonView::Leave(float lift) {
  isLeaving = usedFlag = true;
  Lift(lift);
}

void QuestBattleSkillCardButtonView::OnUpdate() {
  EndPress();
  coolTime = AfterThisFrame(coolTime);
}

void QuestBattleSkillCardButtonView::ExecuteClick(IBattleEventHandler& controller) {
  if (!IsInteractable() || IsResting() || isLeaving) return;
  // Set before the event, so that a second tap during the call finds the card resting. If Leave
  // runs within the call, both flags stay set.
  useCheck = usedFlag = true;
  controller.OnUseSkillAttack(cardDataId);
  if (!isLeaving) useCheck = usedFlag = false;  // the battle has refused it
}

void QuestBattleNormalCardButtonView::OnUpdate() {
  // Also keeps the division below from a zero total, as Rest sets both times alike. After Rest(2)
  // and half a second the mask stands at 1.5 / 2 = 0.75.
  if (coolTime <= 0) return;
  coolTime = AfterThisFrame(coolTime);
  coolTimeMask->SetFillAmount(coolTime / totalTime);
}

void QuestBattleNormalCardButtonView::Execute(IBattleEventHandler& controller) {
  if (IsInteractable() && coolTime <= 0) controller.OnUseNormalAttack();
}

void QuestBattleSupplyCardButton::Execute(IBattleEventHandler& controller) {
  // Off before the event, so that a handler which switches it on again during the call isn't
  // overruled.
  SetInteractable(false);
  controller.OnSupplyCard();
}

}  // namespace Varek::View::QuestBattle
