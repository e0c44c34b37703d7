// What the hits of a quest's character look and sound like. They change no value: the panels hear of the same event.
#include "common/core/ObjectExtension.h"
#include "engine/core/Log.h"
#include "game/asset_bundle/battle_effect/BattleEffectAssetLoader.h"
#include "game/data_asset/QuestBattleResources.h"
#include "game/manager/se/SeManager.h"
#include "game/view/character/battle/QuestCharacterActionView.h"
#include "game/view/character/battle/QuestCharacterReports.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"
#include "game/view/common/figure/FigureLayers.h"
#include "game/view/effect/EffectManager.h"

namespace Varek::View::Character {

using Model::Mst::BattleEffectMstModel;

namespace {

constexpr int downMode = 2;  // of a raid boss's body
// Strength that LaserAttack gives to its beams, whatever the rarity of the card.
constexpr int beamStrength = 2;

// A hit effect has three strengths for each attribute, the strongest first.
int TriggerOfRarity(int rarity) {
  // Indexed by rarity: 1 to 3 give trigger 3, 4 gives 2, and 5 to 7 give 1. Zero, negative and
  // larger values give 0, so the first entry merely fills the place of rarity 0.
  constexpr std::array triggers{0, 3, 3, 3, 2, 1, 1, 1};
  return rarity > 0 && rarity < std::ssize(triggers) ? triggers[static_cast<size_t>(rarity)] : 0;
}

// The names must match exactly. Any other state counts as busy, the flinch "Damage" included, so a
// second hit does not restart a flinch through this check.
bool IsIdle(const Animator& animator) {
  const std::string state = animator.CurrentState().name;
  return state == "Idle" || state == "Idle1" || state == "Idle2" || state == "Idle3";
}

// Searches the left side alone. An id that is not found there counts as not retired.
bool HasRetired(int userId) {
  return std::ranges::any_of(QuestBattleMemberModelRepository::FindBySide(SideType::Lhs),
                             [&](const auto& member) { return member->userId == userId && member->isRetire; });
}

}  // namespace

// Takes the records one by one: ShowHit for the picture, then attackDamage, then the sound.
// Records whose target is not found, has no status panel or has retired are passed over, and the
// rest still play.
void QuestCharacterActionView::SpineEventKeyHit() {
  for (const auto& record : InfluenceData) {
    const auto target = TargetOf(record);
    if (!target || !target->statusGroupManagerQuest || HasRetired(record.receivedUserId)) continue;
    ShowHit(record, target);
    // A hit with an attribute on an enemy that no longer has a member shows its effect but leaves
    // attackDamage alone and makes no sound.
    const bool isElementalOnEnemy = !target->isOwn && attributeTypeCheck > CardAttribute::None;
    if (isElementalOnEnemy &&
        !QuestBattleMemberModelRepository::FindByUserIdAndSide(record.receivedUserId, SideType::Rhs))
      continue;
    // Overwritten by each record that gets this far, so after the loop it holds the value of the
    // last one.
    attackDamage = record.actionValue;
    PlayHitSound(record, *target);
  }
}

// Splits by kind. Anything but damage shows at most an effect, with no shake and no flinch. Damage
// may shake the camera, then picks one of three pictures and ends in DamagedMotion.
void QuestCharacterActionView::ShowHit(const Influence& record, const Ref<QuestCharacterActionView>& target) {
  const int effect = GetHitEffectNum(record.ActionFlag(), record.ActionType(), record.actionValue, weaponType);
  const int trigger = TriggerOfRarity(rarityCheck);
  if (record.ActionFlag() != ActionFlag::Damage) {
    if (effect >= 0) SkillEffectView(effect, target->Position(), trigger, target->effectScale);
    return;
  }
  // Comes before the return below, so the player feels a hit given or taken even when it has no
  // effect to show.
  if (isMyCharacter || target->isMyCharacter) ShakeCamera(ownShakeTime);
  const bool isNormal = record.ActionType() == ActionType::Default || record.ActionType() == ActionType::NormalAttack;
  // A negative number means that there is no effect. Normal hits go on regardless, because they
  // use the shared damage effect; a skill stops here and its target does not flinch.
  if (!isNormal && effect < 0) return;
  if (isTembrix) {
    TembrixSkillEffect(*target);
  } else if (isNormal) {
    EffectView(GetDamageEffect(Normal), {.position = target->Position(), .size = target->effectScale});
  } else {
    ShowSkillHit(effect, trigger, *target, target->effectScale);
  }
  DamagedMotion(target, record.actionValue);
}

// The order of the cases matters: a blow is shown as a blow even when the attack is a laser.
// LaserAttack finds its targets in InfluenceData and not in the argument.
void QuestCharacterActionView::ShowSkillHit(int effectNum, int trigger, const QuestCharacterActionView& target,
                                            float size) {
  // Three triggers belong to each attribute, so the value of the attribute skips whole groups:
  // trigger 2 with an attribute of value 2 becomes 2 + 3 * 2 = 8.
  trigger += 3 * static_cast<int>(attributeTypeCheck);
  if (effectNum == blowEffect) {
    SkillEffectView(effectNum, target.Position(), trigger, size);
  } else if (attackEffectType == laserAttack) {
    LaserAttack();
  } else if (target.effectPos) {
    SkillEffectView(effectNum, target.effectPos->GetTransform().StagePosition(), trigger, size);
  }
}

// The side is that of the one who is hit. Tembrix and laser have sounds of their own and are asked
// first; other hits choose theirs by the record.
void QuestCharacterActionView::PlayHitSound(const Influence& record, const QuestCharacterActionView& target) const {
  const Side side = target.isOwn ? Side::Left : Side::Right;
  if (isTembrix) return SeManager::PlayTembrixHitSe(side);
  if (attackEffectType == laserAttack) return SeManager::PlayLaserHitSe(side);
  PlayHitSe(record.ActionFlag(), record.ActionType(), record.actionValue, side, 0);
}

// For hits in the course of an action: the target flinches at once, idle or not, through
// DamagedMotionDirect. A record that points back at the attacker is skipped, or the attacker would
// break off its own action.
void QuestCharacterActionView::SpineEventKeyHitting() {
  for (const auto& record : InfluenceData) {
    const auto target = TargetOf(record);
    if (!target || record.receivedUserId == UserId) continue;
    DamagedMotionDirect(target, record.actionValue);
    EffectView(GetDamageEffect(HittingDamage), {.position = target->Position(), .size = target->effectScale});
  }
}

void QuestCharacterActionView::SpineEventKeyEnemyHit() {
  if (isBoss) ShakeCamera(enemyShakeTime);
  // Counted on the full list, because the reduced one may have lost the damage records. Two
  // damages among three records are mixed; three among three are not, and neither is a list
  // without damage.
  const auto damages = std::ranges::count(InfluenceData, ActionFlag::Damage, &Influence::ActionFlag);
  const bool isMixed = damages > 0 && damages < std::ssize(InfluenceData);
  for (const auto& record : RefactorInfluenceData(InfluenceData)) {
    const auto target = TargetOf(record);
    const auto skill = EnemySkillOf(record);
    if (!target || !skill) continue;
    // Runs as a task, since the prefab has to load. The flinch below does not wait for it.
    if (skill->hitEffectId > 0) StartTask(ShowEnemySkillEffect(skill->hitEffectId, *skill, target));
    // An enemy that strikes others and also affects itself in the same action must not flinch from
    // its own record.
    const bool isOwnBuff = isMixed && record.actionUserId == record.receivedUserId;
    if (!isOwnBuff) DamagedMotion(target, record.actionValue);
  }
}

// The flinch travels with the effect here: actionValue goes along as flinchDamage, so the target
// flinches once the prefab has loaded. A skill whose hitEffectId is not above 0 brings neither.
void QuestCharacterActionView::SpineEventKeyEnemyHitting() {
  for (const auto& record : RefactorInfluenceData(InfluenceData)) {
    const auto target = TargetOf(record);
    const auto skill = EnemySkillOf(record);
    if (target && skill && skill->hitEffectId > 0)
      StartTask(ShowEnemySkillEffect(skill->hitEffectId, *skill, target, record.actionValue));
  }
}

// Keeps the records of a single skill, and of those the first for each receiver, so that one
// target gets one effect and one flinch. The skill kept is the one whose first record comes
// latest: skill ids 7, 9, 7 give the list 7, 9, and the records of 9 stay.
QuestCharacterActionView::Influences QuestCharacterActionView::RefactorInfluenceData(const Influences& influenceData) {
  std::vector<int> skills;
  for (const auto& record : influenceData)
    if (std::ranges::count(skills, record.skillMstId) == 0) skills.push_back(record.skillMstId);
  Influences kept;
  // With no records this loop does not run, so skills.back() is not called on an empty list.
  for (const auto& record : influenceData)
    if (record.skillMstId == skills.back() &&
        std::ranges::count(kept, record.receivedUserId, &Influence::receivedUserId) == 0)
      kept.push_back(record);
  return kept;
}

// Sets a trigger and only on an idle target, so an action under way is not broken off. When the
// target is down or busy the cry is left out too.
void QuestCharacterActionView::DamagedMotion(const Ref<QuestCharacterActionView>& target, int damage) const {
  if (isSubstance && target->animator->GetInteger("ModeNum") == downMode) return Log::Debug("The raid boss is down");
  if (!IsIdle(*target->animator)) return;
  target->animator->SetTrigger("Damage");
  target->CryWhenAlmostDead(damage);
}

// Plays the state directly, whatever the target is doing, so unlike DamagedMotion it can cut an
// action short.
void QuestCharacterActionView::DamagedMotionDirect(const Ref<QuestCharacterActionView>& target, int damage) {
  // An action that is cut short never reaches its step back; one that has not begun follows.
  if (target->isAnimate && !target->isActionWaiting) target->ComeBackOrientPosition();
  target->animator->Play("Damage");
  target->CryWhenAlmostDead(damage);
}

void QuestCharacterActionView::DamagedMotionTutorial(const Ref<Animator>& targetAnim) {
  if (IsIdle(*targetAnim)) targetAnim->SetTrigger("Damage");
}

// Needs the member on the left side for its hp; without one nothing is said.
void QuestCharacterActionView::CryWhenAlmostDead(int damage) const {
  if (!isMyCharacter) return;
  if (const auto member = QuestBattleMemberModelRepository::FindByUserIdAndSide(UserId, SideType::Lhs))
    PlayAlmostDeadVoice(member->hp, member->maxHp, damage);
}

// The skill and the target are taken by value because the routine outlives the loop that starts
// it. After loading, the target is tested again, since it may have gone meanwhile. An empty
// flinchDamage means no flinch from here.
Routine QuestCharacterActionView::ShowEnemySkillEffect(int effectId, EnemySkill skill,
                                                       Ref<QuestCharacterActionView> target,
                                                       std::optional<int> flinchDamage) {
  const auto prefab = co_await BattleEffectAssetLoader::LoadBattleEffectPrefab(effectId);
  const auto master = Model::Mst::BattleEffectMstModelRepository::GetByMstId(effectId);
  const bool takesAttribute = skill.effectAttributeEnableFlag > 0;
  if (const char* missing = !prefab ? "eff" : !master ? "modelData" : !target ? "targetObject" : nullptr)
    Log::Error("EnemyAttackEffectCreate: {} is null", missing);
  // ownMemberModel is required only when the skill takes its attribute from it.
  if (!prefab || !master || !target || (takesAttribute && !ownMemberModel)) co_return;
  if (flinchDamage) DamagedMotionDirect(target, *flinchDamage);
  const int attribute = takesAttribute ? ownMemberModel->attribute : 0;
  // Attributes 1 to 3 serve directly as the trigger, and anything else falls back to 1: 2 stays 2,
  // while 0 and 5 become 1.
  EnemyAttackEffectCreate(*prefab->Instantiate(), master, *target, attribute >= 1 && attribute <= 3 ? attribute : 1);
  SeManager::PlayBattleEffectSe(master);
  battleEffectMstModel = master;
}

// Takes charge of an object that already stands in the scene: it is either presented or destroyed,
// so none is left lying about when the effect or the target's effectPos is missing.
void QuestCharacterActionView::EnemyAttackEffectCreate(SceneObject& eff, const BattleEffectMstModel& modelData,
                                                       const QuestCharacterActionView& target, int trigger) {
  const bool isEffect = static_cast<bool>(eff.GetComponent<Engine::Effect>());
  if (!isEffect) Log::Error("EnemyAttackEffectCreate: {} has no effect instance", eff.Name());
  if (!isEffect || !target.effectPos) return eff.Destroy();

  using enum BattleEffectMstModel::EffectPositionType;
  const auto type = modelData.PositionType();
  const Vector3 offset{static_cast<float>(modelData->additionalPositionX),
                       static_cast<float>(modelData->additionalPositionY),
                       static_cast<float>(modelData->additionalPositionZ)};
  // Offsets are stored in hundredths, so 150 means 1.5, except for ScreenCenter, which takes them
  // as they are.
  Vector3 position = type == ScreenCenter ? offset : offset / 100;
  // The two screen positions stay independent of the target. TargetDamageBone starts from its
  // effectPos, and the remaining types start from its characterPos.
  if (type != ScreenCenter && type != ScreenCenterAboveMainUI)
    position += (type == TargetDamageBone ? target.effectPos : target.characterPos)->GetTransform().StagePosition();
  Present(eff, {.position = position,
                .size = static_cast<float>(modelData->magnificationScale) / 100,
                .isMirrored = modelData->isReverseY,
                .trigger = trigger,
                .layer = type == ScreenCenterAboveMainUI ? Layer::MainUI : Layer::FrontSprite,
                .lifeTime = static_cast<float>(modelData->period)});
  battleEffect = &eff;
}

// Aims one beam for each record whose target can still be found.
void QuestCharacterActionView::LaserAttack() {
  for (const auto& record : InfluenceData)
    if (const auto target = TargetOf(record)) ShootBeamAt(*target, beamStrength);
}

// Draws from the pool when there is an effectManager and makes a plain copy otherwise. The
// attacker's side decides the mirroring, while size and layer follow the target.
void QuestCharacterActionView::TembrixSkillEffect(const QuestCharacterActionView& target) {
  const Template original = questBattleResourceData->tembrixHitEffect;
  const auto effect = effectManager ? effectManager->CreateFromPoolOrInstantiate(original) : Copy(original);
  Present(*effect, {.position = target.Position(),
                    .size = target.effectScale,
                    .isMirrored = isOwn,
                    .trigger = 1,
                    .layer = Common::LayerOf(target.GetObject())});
}

// A blow is mirrored for both sides, other effects just for the player's side.
void QuestCharacterActionView::SkillEffectView(int effectNum, Vector3 pos, int triggerNum, float size) {
  EffectView(GetSpecialAttackEffect(effectNum, false), {.position = pos,
                                                        .size = size,
                                                        .isMirrored = isOwn || effectNum == blowEffect,
                                                        .trigger = triggerNum,
                                                        .layer = Layer::FrontSprite});
}

void QuestCharacterActionView::ShakeCamera(float seconds) {
  Tell(&IQuestBattlePlayEventHandler::OnScreenCameraShakeWithTime, seconds);
}

}  // namespace Varek::View::Character
