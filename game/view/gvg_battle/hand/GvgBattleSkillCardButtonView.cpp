/*
 * Runs one card of the hand: when it takes a tap, how it is used and what marks it as stronger.
 * GvgBattleHand passes in the player's SP each frame; a tap or the computer sends the card's id to
 * the battle, which accepts it by calling Leave before that call returns. The reasons for extra
 * strength are kept as separate flags, from which the arrows and the aura are drawn.
 */
#include "game/view/gvg_battle/hand/GvgBattleSkillCardButtonView.h"

#include "engine/core/Time.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"

namespace Varek::View::GvgBattle {

using Model::GvgBattle::GvgBattleGuildModelRepository;

GvgBattleCardConditions GvgBattleCardConditions::Now() {
  const auto battle = Model::GvgBattle::GvgBattleModelRepository::FindCurrent();
  const auto guild = GvgBattleGuildModelRepository::FindOwn(), enemy = GvgBattleGuildModelRepository::FindEnemy();
  const auto own = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindOwn();
  GvgBattleCardConditions now;
  if (battle) now.secondsSinceStart = (battle.Time() - battle.StartTime()).TotalSeconds();
  // Without the own guild or member only the time is known; the rest keeps its defaults, so no
  // other condition is met.
  if (!guild || !own) return now;
  // A tie isn't losing, nor is a battle without an enemy.
  now.isLosing = enemy && guild->point < enemy->point;
  now.isComboChance = guild->comboCount >= 1 && guild->comboCurrentUserId != own->userId;
  now.isFront = own.IsFront();
  if (guild.IsPlayArt()) now.artUniqueId = Model::Art::ArtMstModelRepository::GetByArtId(guild.ArtMstId())->artUniqueId;
  return now;
}

void GvgBattleSkillCardButtonView::Init(const Model::GvgBattle::GvgBattleCardModel& model, SpritePtr picture) {
  BaseInit(std::move(picture), static_cast<int>(model.Rarity()), model->cardMstId, model->cardDataId,
           static_cast<int>(model.Attribute()), static_cast<int>(model.CardDetailType()), model.PrimaryIcon(),
           model.SecondaryIcon(), model.RangeIcon(), model.Sp(), model->spReductionRate);
  frontSkillMstModel = Model::Skill::SkillMstModelRepository::GetBySkillId(model->skillMstId);
}

void GvgBattleSkillCardButtonView::UpdateSp(int ownSp) {
  useableCheck = ownSp >= ActualSp();
  if (useableCheck != IsInteractable()) SetInteractable(useableCheck);
}

void GvgBattleSkillCardButtonView::OnUpdate() {
  EndPress();
  // A card without cool time keeps its useCheck, because ExecuteClick and AutoExecuteAsync set it
  // as well.
  if (coolTime <= 0) return;
  coolTime = std::max(0.0f, coolTime - static_cast<float>(Time::Delta()));
  // Opens the card in the very frame in which the time runs out. With 1 of 4 seconds left, the
  // mask covers a quarter.
  useCheck = coolTime > 0;
  coolTimeMask->SetFillAmount(baseCoolTime > 0 ? coolTime / baseCoolTime : 0);
}

void GvgBattleSkillCardButtonView::ExecuteClick(IBattleEventHandler& controller) {
  if (!IsInteractable() || useCheck || !useableCheck) return;
  // Set before the call, so that another tap during it is turned away.
  useCheck = usedFlag = true;
  controller.OnUseSkillAttack(cardDataId);
  if (!isLeaving) useCheck = usedFlag = false;  // the battle has refused it
}

void GvgBattleSkillCardButtonView::AutoExecute() {
  // Works once for a card: the flag stays set, and PlayFromHand passes over the card from then on.
  if (!std::exchange(isPlayedByComputer, true)) StartTask(AutoExecuteAsync());
}

Routine GvgBattleSkillCardButtonView::AutoExecuteAsync() {
  while (useCheck) co_await NextFrame();
  // The cool time is waited for, but SP aren't checked here, as they are for a tap.
  useCheck = usedFlag = true;
  CurrentScreen::Send<EventHandler::GvgBattle::IGvgBattleStateEventHandler>(
      [this](auto& state) { state.OnUseSkillAttackWhenAuto(cardDataId); });
  // After a refusal useCheck stays set, unlike after a refused tap.
  isRefused = !isLeaving;
}

void GvgBattleSkillCardButtonView::Leave(float lift) {
  isLeaving = usedFlag = true;
  Lift(lift);
}

// --- What makes it stronger

bool GvgBattleSkillCardButtonView::MeetsOwnCondition(const GvgBattleCardConditions& now) const {
  // Their meaning hangs on the effect type: two art ids, either of which will do, or the first and
  // last second of a span.
  const int first = frontSkillMstModel->skillEffectParam1, second = frontSkillMstModel->skillEffectParam2;
  switch (frontSkillMstModel.SkillEffectType()) {
    using enum Model::Skill::SkillEffectType;
    case LosingMagnificationUp: return now.isLosing;
    case ArtUniqueIdMagnificationUp:
      // 0 means that no art is played, and must not match a parameter that is 0.
      return now.artUniqueId != 0 && (now.artUniqueId == first || now.artUniqueId == second);
    // Both ends belong to the span: with 60 and 120, the condition holds at 60 and at 120, but not
    // at 121.
    case TargetTimeMagnificationUp: return now.secondsSinceStart >= first && now.secondsSinceStart <= second;
    // These types aren't decided here, so the flag keeps its present value.
    case None:
    case LosingTargetNumberChange:
    case RemainSpLessThanTargetMagnificationUp:
    case ComboChanceAddComboCount:
    case TargetTimeRecoverSp: break;
  }
  return isSkillBuffEffect;
}

void GvgBattleSkillCardButtonView::SkillBuffEffect(const GvgBattleCardConditions& now) {
  isSkillBuffEffect = MeetsOwnCondition(now);
  SwitchDisplayBuffArrows();
}

void GvgBattleSkillCardButtonView::SkillBuffEffectAttributeView(int effectAttribute, bool onOff, bool isUltimateArt) {
  // A card that doesn't match keeps its flags, also when the effect is switched off.
  if (Matches(effectAttribute, cardAttributeType)) (isUltimateArt ? isUltimateArtBuffEffect : isArtBuffEffect) = onOff;
  SwitchDisplayBuffArrows();
  SwitchDisplayBuffAura();
}

void GvgBattleSkillCardButtonView::SkillBuffSpChange(int effectAttribute, int changeValue, bool onOff) {
  if (Matches(effectAttribute, cardAttributeType)) {
    isArtSpChangeEffect = onOff;
    // Switching off passes a change of 0, as ClearBuffView does.
    CalcAndApplyActualNeedSp(onOff ? changeValue : 0);
  }
  SwitchDisplayBuffAura();
}

void GvgBattleSkillCardButtonView::SkillBuffEffectDetailTypeView(int effectDetailType, bool onOff) {
  if (Matches(effectDetailType, cardDetailType)) isArtBuffEffect = onOff;
  SwitchDisplayBuffArrows();
  SwitchDisplayBuffAura();
}

void GvgBattleSkillCardButtonView::SkillBuffEffectLosingComboChanceFront(const GvgBattleCardConditions& now,
                                                                         bool onOff) {
  isArtBuffEffect = onOff && now.isLosing && now.isComboChance && now.isFront;
  SwitchDisplayBuffArrows();
  SwitchDisplayBuffAura();
}

void GvgBattleSkillCardButtonView::ClearBuffView() {
  // isSkillBuffEffect is left out, since it comes from the card's own skill; its arrow stays.
  isArtBuffEffect = isArtSpChangeEffect = isUltimateArtBuffEffect = false;
  CalcAndApplyActualNeedSp(0);
  SwitchDisplayBuffArrows();
  SwitchDisplayBuffAura();
}

void GvgBattleSkillCardButtonView::SwitchDisplayBuffArrows() {
  // An ultimate art counts for two arrows, the others for one each. Art and skill light two, art
  // and ultimate art three; all together make 4, which still lights the three there are.
  const size_t count = static_cast<size_t>(isArtBuffEffect + isSkillBuffEffect + 2 * isUltimateArtBuffEffect);
  for (size_t i = 0; i < buffArrows.size(); i++) buffArrows[i]->GetObject().SetActive(i < count);
}

void GvgBattleSkillCardButtonView::SwitchDisplayBuffAura() {
  // The skill's own condition gives an arrow, but no aura.
  buffAura->GetObject().SetActive(isArtBuffEffect || isArtSpChangeEffect || isUltimateArtBuffEffect);
}

void GvgBattleSkillDetailView::Init(int skillMstId, const Ref<GvgBattleSkillCardButtonView>& card) {
  BattleSkillDetailView::Init(skillMstId);
  // Without a card none of the three reasons is shown.
  skillBuff->GetObject().SetActive(card && card->IsSkillBuffEffect());
  artBuff->GetObject().SetActive(card && card->IsArtBuffEffect());
  ultimateArtBuff->GetObject().SetActive(card && card->IsUltimateArtBuffEffect());
}

}  // namespace Varek::View::GvgBattle
