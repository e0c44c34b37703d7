// One action of a guild's member, from the server's records to the hits that its motion lands and back to its place.
#include "common/core/ObjectExtension.h"
#include "engine/core/Random.h"
#include "game/event_handler/gvg_battle/IGvgBattlePlayEventHandler.h"
#include "game/manager/se/SeManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"
#include "game/view/character/battle/CharacterActionView.h"
#include "game/view/character/battle/CharacterReports.h"
#include "game/view/common/battle/status/BattleStatusParts.h"

namespace Varek::View::Character {

using EventHandler::GvgBattle::IGvgBattlePlayEventHandler;
using LineType = Effect::LineRendererPositionSet::LineType;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

namespace {

constexpr int fighterRoleType = 4, backRowRoleType = 1;
constexpr int blowEffect = 2;  // the special attack that strikes the ground
constexpr float shakeTime = 0.5f, damageTriggerTime = 0.1f;
constexpr float longestAction = 8;  // one whose motion was cut short never steps back by itself

constexpr float ownSize = 1, othersSize = 0.5f;
constexpr float ownHealSize = 3, othersHealSize = 1, healTime = 1.7f;
constexpr float normalHitTime = 1, intermediateHitTime = 0.5f;
constexpr float ownSiegeSize = 2.6f, othersSiegeSize = 1.6f, siegeHitTime = 2;
constexpr float distanceToShip = 1.5f, supportSpread = 0.5f;

// A hit effect has three strengths for each attribute, the strongest first; a beam's follow its own picture.
int TriggerOfRarity(int rarity) {
  // Indexed by rarity: 1 to 3 give 3, 4 and 5 give 2, 6 and 7 give 1. Rarity 0 and values outside
  // the table give 0, which stands for no trigger.
  constexpr std::array triggers{0, 3, 3, 3, 2, 2, 1, 1};
  return rarity > 0 && rarity < std::ssize(triggers) ? triggers[static_cast<size_t>(rarity)] : 0;
}
// Beams count one higher: rarity 7 gives trigger 1 and so beam 2, while 0 stays 0 instead of
// becoming 1.
int BeamOfRarity(int rarity) {
  const int trigger = TriggerOfRarity(rarity);
  return trigger > 0 ? trigger + 1 : 0;
}

// Without a current battle the answer is false, so that nothing counts as a finishing blow.
bool IsEnemysFrontDown() {
  const auto battle = Model::GvgBattle::GvgBattleModelRepository::FindCurrent();
  return battle && Members::CountAliveFrontMemberByGuildDataId(battle.EnemyGuildDataId()) == 0;
}

}  // namespace

// Only the centred camera tells left from right; from any other direction the sounds and voices
// come from the centre.
Side CharacterActionView::SideOnScreen() const {
  if (cameraDirection != Direction::Center) return Side::Center;
  return isOwn ? Side::Left : Side::Right;
}

float CharacterActionView::SizeOfEffects() const { return isMyCharacter ? ownSize : othersSize; }

// Searches the views handed over with the action. A receiver without a view gives an empty result,
// which callers have to test.
Ref<CharacterActionView> CharacterActionView::TargetOf(const Influence& record) const {
  for (const auto& view : characterActionList)
    if (view && view->UserId == record.receivedUserId) return view;
  return {};
}

// --- Setting out

void CharacterActionView::ActionCheck(const GvgBattleUserActRes& data, int dataNum, const Views& views,
                                      Direction direction) {
  // Tested before anything is changed, so that a refused call leaves the records and the card of
  // the running action intact.
  if (isMoving || !GetObject().IsActive()) return;
  if (!Common::IsInList(dataNum, data.influence.size(), "the record of an action")) return;
  InfluenceData.clear();
  // Keeps only what this member does. dataNum counts in the full list, which is why the card below
  // is read from data and not from InfluenceData.
  std::ranges::copy_if(data.influence, std::back_inserter(InfluenceData),
                       [this](const Influence& record) { return record.actionUserId == UserId; });
  characterActionList = views;
  attackMode = AttackModeCheck::Normal;
  // Has to follow the filtering, since it looks for misses in InfluenceData, and to precede the
  // attack motion, whose parameters a change of weapon would wipe out.
  TakeCard(data.influence[static_cast<size_t>(dataNum)]);
  BeginAttackMotion();
  // Overrides the role 4 that BeginAttackMotion has just set, so it can't move above that call.
  if (!isFront) animator->SetInteger("RoleType", backRowRoleType);

  if (!IsHunting()) {
    // Takes the receivers of the whole response, also those of other members' records, and may
    // name one of them twice.
    std::vector<int> receivers;
    for (const Influence& record : data.influence) receivers.push_back(record.receivedUserId);
    Tell(&IBattleEventHandler::OnLockUpdateHpData, receivers);
    if (IsShowLineToTarget()) LineToTarget();
  }
  // Makes further calls of ActionCheck return at once until ActionOver clears it.
  isMoving = true;
  StepIn(StepPlace(direction));
}

// Clears what the last card left behind before it looks for a new one, as an action without a card
// returns early and would otherwise strike with the old attribute and rarity.
void CharacterActionView::TakeCard(const Influence& record) {
  attributeTypeCheck = CardAttribute::None;
  rarityCheck = attackEffectType = 0;
  // One miss among this member's records is enough.
  isCopySkillMiss = std::ranges::count(InfluenceData, ActionFlag::Miss, &Influence::ActionFlag) > 0;
  animator->SetBool("Skill1", false);
  const auto card = record.cardMstId > 0 ? CardModelRepository::GetCardModel(record.cardMstId) : nullptr;
  // An id of 0 or less is a plain action and gets just the sound for bare hands; a positive id
  // that leads to no master data is logged as well.
  if (!card || !card->Master()) {
    if (record.cardMstId > 0) Log::Error("Error:invalid CardMst ID[{}]", record.cardMstId);
    if (!IsHunting()) PlaySkillSe(WeaponType::NONE, SideOnScreen());
    return;
  }

  // Relies on the order of the enum: the elements must stay together from Fire to Wind. The test
  // on Stick below depends on order in the same way.
  const bool isElemental = card->Attribute() >= CardAttribute::Fire && card->Attribute() <= CardAttribute::Wind;
  if (card->CardDetailType() <= CardDetailType::Stick && isElemental)
    EffectView(GetMagicPlayerAttackEffect(),
               {.position = Position(), .size = SizeOfEffects(), .trigger = static_cast<int>(card->Attribute())});
  if (isFront)
    EffectView(GetWeaponChangeEffect(), {.position = centerPos->GetTransform().StagePosition(), .lifeTime = 1});
  TakeUpWeapon(card);
  const auto skill = TakeUpSkill(card, record.skillMstId);
  if (!isReplay && isMyCharacter && isFront) {
    Tell(&IGvgBattlePlayEventHandler::OnCameraZoom, StepPos());
    playManager->SkillNameView(rarityCheck, skill->name);
  }
  // The hunt ends here, with the weapon taken up but without voice or sound.
  if (IsHunting()) return;
  // Once the enemy's front row has nobody alive, other members' actions get a voice too, not just
  // the player's. A replay has none in either case.
  const bool isFinishing = IsEnemysFrontDown();
  if (!isReplay && (isFinishing || isMyCharacter))
    PlaySkillVoice(card->CardDetailType(), record.ActionFlag(), skill->rangeIcon, record.actionValue, isFinishing,
                   SideOnScreen());
  PlaySkillSe(weaponType, SideOnScreen());
}

// Sets the role as well: taking up another weapon has started the animator anew.
void CharacterActionView::BeginAttackMotion() {
  animator->SetInteger("RoleType", fighterRoleType);
  animator->SetBool("Action", true);
  animator->SetBool("Attack", true);
}

// The camera matters only for the player in the back row; the front row and other members each
// have one fixed place.
Vector2 CharacterActionView::StepPlace(Direction direction) const {
  if (isFront) return stepPos;
  if (!isMyCharacter) return stepPosOtherBack;
  return direction == Direction::Center ? stepPosPlayerBackCameraCenter : stepPosPlayerBackCameraBack;
}

void CharacterActionView::StepIn(Vector2 place) {
  // A trigger still pending from the last action could send the figure back as soon as it sets
  // out.
  animator->ResetTrigger("BackStep");
  // Ends a step that is still running, so that two moves don't pull at characterPos together.
  stepping.Kill();
  stepping = Tween::Move(characterPos, place, frontStepTime);
  // Drops the deadline of the action before. If that began at 0 seconds and this one at 6, the old
  // timer would call this one back at 8, after only 2 seconds.
  CancelInvoke("action");
  Invoke("action", longestAction, [this] { ComeBackOrientPosition(); });
}

// Live, only the player's own actions draw lines; in a replay each side has its own switch. The
// back row draws none.
bool CharacterActionView::IsShowLineToTarget() const {
  if (!isFront) return false;
  if (!isReplay) return isMyCharacter;
  return isOwn ? isOnOwnTargetLine : isOnEnemyTargetLine;
}

void CharacterActionView::LineToTarget() const {
  const LineType type = !isReplay                         ? LineType::Default
                        : side == GvgBattleGuildSide::Lhs ? LineType::ReplayFromLhs
                                                          : LineType::ReplayFromRhs;
  for (const Influence& record : InfluenceData)
    if (const auto target = TargetOf(record)) DrawLineTo(*target, type);
}

void CharacterActionView::ActionCheckSiege(Vector3 targetPos, const GvgBattleUserActRes& data, bool isFromEnemy,
                                           const std::vector<Ref<SceneObject>>& supportAttackPosArray,
                                           SupportRate rate) {
  // The test for an empty list also makes front() below valid.
  if (data.influence.empty() || !GetObject().IsActive()) return;
  attackMode = AttackModeCheck::Siege;
  // No card is taken up here, so what TakeCard would have cleared is cleared by hand.
  attributeTypeCheck = CardAttribute::None;
  rarityCheck = attackEffectType = 0;
  isCopySkillMiss = false;
  // Unlike in ActionCheck the records aren't filtered by user, and the damage to the ship is that
  // of the first one.
  InfluenceData = data.influence;
  attackDamage = data.influence.front().actionValue;
  siegeTargetPos = targetPos;
  isFromEnemySiege = isFromEnemy;
  siegeSupportAttackPosArray = supportAttackPosArray;
  supportRate = rate;
  animator->SetBool("Skill1", false);
  BeginAttackMotion();
  // Lifts the figure above those of order 0 until ComeBackOrientPosition puts it back.
  spineAvatar->SetMeshSortingOrder(1);
  StepIn(isFront ? stepPos : stepPosPlayerBackCameraCenter);
}

void CharacterActionView::ActionRecovery(bool isMyAction) {
  DeadCheck(false);
  EffectView(GetHealEffect(0),
             {.position = Position(), .size = isMyAction ? ownHealSize : othersHealSize, .lifeTime = healTime});
}

// Starting and stopping a run both end the attack parameters, so a run can't go on beside an
// attack motion.
void CharacterActionView::ActionRun(bool action) {
  animator->SetBool("Run", action);
  animator->SetBool("Action", false);
  animator->SetBool("Attack", false);
}

// --- Coming back

void CharacterActionView::OnStateEnter(const AnimatorStateInfo& state, int layer) {
  if (state.IsName("BackStep") && CharacterUnitType == UnitType::Base) ComeBackOrientPosition();
}

// Reached from the BackStep state, from the deadline set in StepIn and from a blow that interrupts
// the action. ActionOver is attached after the base has run, so it waits for the move that
// stepping holds by then.
void CharacterActionView::ComeBackOrientPosition() {
  CharacterActionViewBase::ComeBackOrientPosition();
  spineAvatar->SetMeshSortingOrder(0);
  stepping.OnComplete({this, &CharacterActionView::ActionOver});
}

void CharacterActionView::ActionOver() {
  isMoving = false;
  // Without this the deadline would still fire and call back a figure that already stands in its
  // place.
  CancelInvoke("action");
}

// --- The events of its motion

Routine CharacterActionView::SpineEventKeyCheck(std::string keyName) {
  if (!playManager || !playManager->EffectHideTimeCheck() || playManager->IsEndBattle()) co_return;
  // Comes before the test for the hunt, so the blows in between make their targets flinch there
  // too, while "Hit" and "Charge" do nothing.
  if (keyName == "Hitting") {
    SpineEventKeyHitting();
  } else if (IsHunting()) {
    co_return;
  } else if (keyName == "Hit") {
    if (attackMode == AttackModeCheck::Siege)
      StrikeShip();
    else
      SpineEventKeyHit();
  } else if (keyName == "Charge") {
    ChargeWeapon();
  }
}

void CharacterActionView::StrikeShip() {
  // A strike without damage shows nothing on the ship, yet its sound below is still played.
  if (attackDamage > 0) {
    playManager->SiegeDamage();
    playManager->ShowSiegeDamage(attackDamage, isMyCharacter);
    // Shifts the effect sideways by 1.5: with the target at x = 4 it shows at 2.5 for an enemy's
    // siege and at 5.5 otherwise.
    SiegeModeAttackEffectView(GuildShipAttack,
                              siegeTargetPos + Vector3{isFromEnemySiege ? -distanceToShip : distanceToShip, 0},
                              isMyCharacter ? ownSiegeSize : othersSiegeSize);
    if (isVOZTournament) SetSupportAttack(static_cast<int>(supportRate));
  }
  PlayHitSe(ActionFlag::Damage, ActionType::GuildShip, 0, Side::Right, 0);
}

void CharacterActionView::SetSupportAttack(int supportAttackNum) const {
  std::vector<Vector3> places;
  for (const auto& point : siegeSupportAttackPosArray)
    if (point) places.push_back(point->GetTransform().StagePosition());
  // Strikes out random places until the wanted number is left, so no point is used twice: of 5
  // places and a number of 3, two go. A negative number counts as 0, and one above the number of
  // places keeps them all.
  while (std::ssize(places) > std::max(supportAttackNum, 0))
    places.erase(places.begin() + Random::Range(0, static_cast<int>(places.size())));
  for (const Vector3& place : places)
    SiegeModeAttackEffectView(
        SupportGuildShipAttack,
        place + Vector3{Random::Range(-supportSpread, supportSpread), Random::Range(-supportSpread, supportSpread)}, 1);
}

void CharacterActionView::SpineEventKeyHit() {
  for (const Influence& record : InfluenceData) {
    const auto target = TargetOf(record);
    // Receivers in the back row or without a view show no hit.
    if (target && target->isFront) ShowHit(record, target);
  }
}

void CharacterActionView::ShowHit(const Influence& record, const Ref<CharacterActionView>& target) {
  // A negative number means that this kind of hit has no effect of its own.
  const int effect = GetHitEffectNum(record.ActionFlag(), record.ActionType(), record.actionValue, weaponType);
  const int trigger = TriggerOfRarity(rarityCheck);
  attackDamage = record.actionValue;
  if (record.ActionFlag() == ActionFlag::Damage) {
    const bool isNormal = record.ActionType() == ActionType::Default || record.ActionType() == ActionType::NormalAttack;
    // Ordinary blows get this effect in addition to that of a skill, if there is one.
    if (isNormal)
      EffectView(GetDamageEffect(Normal),
                 {.position = target->Position(), .size = SizeOfEffects(), .lifeTime = normalHitTime});
    if (isMyCharacter || target->isMyCharacter) playManager->ScreenCameraShakeWithTime(shakeTime);
    if (effect >= 0) ShowSkillHit(effect, trigger, *target);
    // Damage that showed neither effect doesn't make the target flinch.
    if (isNormal || effect >= 0) DamagedMotion(target, record.actionValue);
  } else if (effect >= 0) {
    SkillEffectView(effect, target->Position(), trigger, SizeOfEffects());
  }
  // A laser has its own hit sound, which replaces the ordinary one.
  if (attackEffectType == laserAttack) return SeManager::PlayLaserHitSe(target->SideOnScreen());
  PlayHitSe(record.ActionFlag(), record.ActionType(), record.actionValue, target->SideOnScreen(), trigger);
}

void CharacterActionView::ShowSkillHit(int effectNum, int trigger, const CharacterActionView& target) const {
  // The triggers lie in groups of three by attribute: strength 1 with an attribute of value 2
  // gives 1 + 3 * 2 = 7.
  trigger += 3 * static_cast<int>(attributeTypeCheck);
  if (effectNum == blowEffect) return SkillEffectView(effectNum, target.Position(), trigger, SizeOfEffects());
  // The target and the shifted trigger aren't passed on: LaserAttack finds its receivers in the
  // records and its strength from the rarity.
  if (attackEffectType == laserAttack) return LaserAttack();
  SkillEffectView(effectNum, target.buffPos2->GetTransform().StagePosition(), trigger, SizeOfEffects());
}

void CharacterActionView::LaserAttack() const {
  for (const Influence& record : InfluenceData)
    if (const auto target = TargetOf(record); target && target->isFront)
      ShootBeamAt(*target, BeamOfRarity(rarityCheck));
}

void CharacterActionView::SpineEventKeyHitting() {
  // Unlike "Hit" this reaches the back row as well, but not the member itself when it is among its
  // own receivers.
  for (const Influence& record : InfluenceData) {
    const auto target = TargetOf(record);
    if (!target || record.receivedUserId == UserId) continue;
    DamagedMotionDirect(target, record.actionValue);
    EffectView(GetDamageEffect(HittingDamage),
               {.position = target->Position(), .size = SizeOfEffects(), .lifeTime = intermediateHitTime});
  }
}

void CharacterActionView::DamagedMotion(const Ref<CharacterActionView>& target, int damage) {
  const auto state = target->animator->CurrentState();
  // Only a figure at rest flinches; one that is acting goes on undisturbed, and doesn't cry out
  // either.
  if (!state.IsName("Idle") && !state.IsName("Idle2")) return;
  target->animator->SetTrigger("Damage");
  target->CryWhenAlmostDead(damage);
  // One that it couldn't follow at once would come at an odd time.
  target->Invoke("flinch", damageTriggerTime, [view = target.Get()] { view->animator->ResetTrigger("Damage"); });
}

void CharacterActionView::DamagedMotionDirect(const Ref<CharacterActionView>& target, int damage) const {
  // An action that is cut short never reaches its step back.
  if (target->isMoving) target->ComeBackOrientPosition();
  // Played directly instead of by trigger, so the flinch starts from whatever state the target is
  // in.
  target->animator->Play("Damage");
  target->CryWhenAlmostDead(damage);
}

// Called on the one who is hit, so it is the player's own figure that cries. A user without a
// member entry stays silent.
void CharacterActionView::CryWhenAlmostDead(int damage) const {
  if (!isMyCharacter || IsHunting()) return;
  if (const auto member = Members::FindByUserId(UserId)) PlayAlmostDeadVoice(member->hp, member->maxHp, damage);
}

// The hunt for SP lies over the stage, and its own effects stay apart.
void CharacterActionView::EffectView(const Template& effectPrefab, const Display& display) const {
  // The effects of this file pass through here, so callers such as TakeCard needn't ask about the
  // hunt themselves.
  if (!IsHunting()) CharacterActionViewBase::EffectView(effectPrefab, display);
}

void CharacterActionView::SkillEffectView(int effectNum, Vector3 pos, int triggerNum, float size) const {
  // The special attack that strikes the ground is mirrored for both sides, the others only for the
  // own one.
  EffectView(GetSpecialAttackEffect(effectNum, false), {.position = pos,
                                                        .size = size,
                                                        .isMirrored = isOwn || effectNum == blowEffect,
                                                        .trigger = triggerNum,
                                                        .layer = Layer::FrontSprite});
}

// Mirrored whichever side attacks; the direction shows only in the position that the caller has
// shifted.
void CharacterActionView::SiegeModeAttackEffectView(int effectNum, Vector3 pos, float size) const {
  EffectView(
      GetDamageEffect(effectNum),
      {.position = pos, .size = size, .isMirrored = true, .layer = Layer::FrontSprite, .lifeTime = siegeHitTime});
}

}  // namespace Varek::View::Character
