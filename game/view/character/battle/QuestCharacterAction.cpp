// One action of a quest's character, from its records to the events of its motion.
#include "common/core/ObjectExtension.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/character/battle/QuestCharacterActionView.h"
#include "game/view/character/battle/QuestCharacterReports.h"

namespace Varek::View::Character {

namespace {
// The animator's RoleType for actions of the player's side, with or without a card; an enemy takes
// its skill's motionId instead.
constexpr int playerRoleType = 4;

bool IsEveryEnemyDown() {
  // An empty slot counts as down, and so does a side without members.
  return std::ranges::all_of(QuestBattleMemberModelRepository::FindBySide(SideType::Rhs),
                             [](const auto& enemy) { return !enemy || enemy->hp < 1; });
}
}  // namespace

void QuestCharacterActionView::ActionCheck(const Influences& informations, const Views& targets, bool dataOverride) {
  if (!GetObject().IsActive()) return;
  if (informations.empty()) return Log::Error("informations == null or Count ==0");
  // Reads the records passed in, even when they are not stored below.
  ActionCheckPlaySkill(informations);
  // Without the override the earlier records and targets stay, and the target lines and the
  // motion's events go by those.
  if (dataOverride) {
    InfluenceData = informations;
    characterActionList = targets;
  }
  BeginAttackMotion();
  // Stays set until an event of the motion arrives, which lets OnStateEnter recognise a step back
  // left over from the action before.
  isActionWaiting = true;
  std::vector<int> receivers;
  // One entry for each record, so a target that is hit twice is listed twice.
  for (const auto& record : informations) receivers.push_back(record.receivedUserId);
  Tell(&IBattleEventHandler::OnLockUpdateHpData, receivers);
  StartAction();
}

void QuestCharacterActionView::ActionCheckPlaySkill(const Influences& informations) {
  const Influence& first = informations.front();
  attackMeansType = first.AttackType();
  if (isOwn && first.cardMstId > 0) return PrepareCard(informations);
  // Without a card these would keep the values of an earlier one; a leftover isCopySkillMiss would
  // suppress the darkening on "Charge".
  attributeTypeCheck = CardAttribute::None;
  rarityCheck = attackEffectType = 0;
  isCopySkillMiss = false;
  if (isOwn) {
    animator->SetBool("Skill1", false);
    animator->SetInteger("RoleType", playerRoleType);
    PlaySkillSe(WeaponType::NONE, Side::Left);
  } else if (const auto skill = EnemySkillOf(first)) {
    animator->SetInteger("RoleType", skill->motionId);
  } else {
    // Only a warning: RoleType keeps its last value and the action still plays.
    Log::Warning("{}", WithColor("「警告」QuestCharacterActionViewのActionCheckPlaySkill：enemySkillはnull", "red"));
  }
}

void QuestCharacterActionView::PrepareCard(const Influences& informations) {
  const Influence& first = informations.front();
  const auto card = CardModelRepository::GetCardModel(first.cardMstId);
  if (!card || !card->Master()) return Log::Error("Error:invalid CardMst ID[{}]", first.cardMstId);
  const auto skill = TakeUpSkill(card, first.skillMstId);
  // A single missed record marks the whole action as failed.
  isCopySkillMiss = std::ranges::count(informations, ActionFlag::Miss, &Influence::ActionFlag) > 0;

  // Compares by the order of the enum, so an attribute placed between Fire and Wind would count as
  // elemental as well.
  const bool isElemental = card->Attribute() >= CardAttribute::Fire && card->Attribute() <= CardAttribute::Wind;
  if (card->CardDetailType() <= CardDetailType::Stick && isElemental)
    EffectView(GetMagicPlayerAttackEffect(), {.position = Position()});
  EffectView(GetWeaponChangeEffect(), {.position = centerPos->GetTransform().StagePosition()});
  TakeUpWeapon(card);

  // The voice is forced only for the player's own character when no enemy is left standing.
  PlaySkillVoice(card->CardDetailType(), first.ActionFlag(), skill->rangeIcon, first.actionValue,
                 isMyCharacter && IsEveryEnemyDown(), Side::Left);
  animator->SetInteger("RoleType", playerRoleType);
  PlaySkillSe(weaponType, Side::Left);
}

void QuestCharacterActionView::BeginAttackMotion() {
  animator->SetBool("Action", true);
  animator->SetBool("Attack", true);
  // Cleared by AttackEnd, once the step back is complete.
  isAnimate = true;
}

void QuestCharacterActionView::StartAction() {
  if (isBoss) {
    // A boss does not step in, so its arrival is reported at once; other enemies report it when
    // their step ends.
    animator->SetTrigger("MoveEnd");
    if (isSubstance) return;
  } else {
    StepIn(!isOwn);
  }
  if (!isOwn) {
    // Entry 0 is for a boss and entry 1 for other enemies.
    EffectView(GetEnemyAttackStartEffect(isBoss ? 0 : 1),
               {.position = Position(), .size = unitScale, .isMirrored = true, .layer = Layer::FrontSprite});
  } else if (isMyCharacter) {
    for (const auto& record : InfluenceData)
      if (const auto target = TargetOf(record)) DrawLineTo(*target);
  }
}

void QuestCharacterActionView::StepIn(bool tellsArrival) {
  stepping.Kill();
  stepping = Tween::Move(characterPos, stepPos, frontStepTime);
  if (tellsArrival) stepping.OnComplete(Guarded(this, [this] { animator->SetTrigger("MoveEnd"); }));
  // The same target and duration keep it level with the body.
  if (raidSubstancePos) Tween::Move(raidSubstancePos, stepPos, frontStepTime);
}

Ref<QuestCharacterActionView> QuestCharacterActionView::TargetOf(const Influence& record) const {
  for (const auto& view : characterActionList)
    if (view && view->UserId == record.receivedUserId) return view;
  return {};
}

// Returns a copy, which a routine can keep across a wait without depending on the list.
std::optional<QuestCharacterActionView::EnemySkill> QuestCharacterActionView::EnemySkillOf(const Influence& record) {
  const auto& skills = QuestBattleDataManager::Instance().QuestBattleEnemySkill;
  const auto found = std::ranges::find(skills, record.skillMstId, &EnemySkill::skillMstId);
  return found == skills.end() ? std::nullopt : std::optional(*found);
}

Routine QuestCharacterActionView::SpineEventKeyCheck(std::string keyName) {
  if (keyName == "PlayGimmick") co_return;  // a howl's, behind which an action may wait
  // Happens before the checks below, so even an event without records, or one during a howl, ends
  // the waiting.
  animator->SetBool("Action", false);
  isActionWaiting = false;
  if (InfluenceData.empty())
    co_return Log::Debug("{}{}", WithColor("InfluenceData is null in SpineEventKeyCheck. keyName == ", "red"), keyName);
  if (howlingAction) co_return;
  if (keyName == "Active") {
    co_await StartTask(ActivateEnemySkill());
  } else if (keyName == "Hit") {
    if (isOwn)
      SpineEventKeyHit();
    else
      SpineEventKeyEnemyHit();
  } else if (keyName == "Hitting") {
    if (isOwn)
      SpineEventKeyHitting();
    else
      SpineEventKeyEnemyHitting();
  } else if (keyName == "Charge") {
    ChargeWeapon();
    // The anchor is empty when the figure has a rig but no such bone.
    if (isMyCharacter && !isCopySkillMiss && chargeEffectPos) DarkenAroundWeapon();
  }
}

void QuestCharacterActionView::DarkenAroundWeapon() {
  const auto darkness = Copy(GetAttackChargeEffect(0));
  if (!darkness) return;
  // Set before the report, so the copy goes after three seconds whether or not a screen answers.
  RemoveLater(*darkness, effectLifeTime);
  Tell(&IQuestBattlePlayEventHandler::OnScreenAroundDarkEffect, darkness,
       chargeEffectPos->GetTransform().StagePosition());
}

Routine QuestCharacterActionView::ActivateEnemySkill() {
  ShakeCamera(enemyShakeTime);
  // The first record speaks for the whole action, so the effect shows once however many targets
  // there are. The camera shakes even when no skill is found.
  const auto skill = EnemySkillOf(InfluenceData.front());
  if (skill && skill->activeEffectId > 0) co_await ShowEnemySkillEffect(skill->activeEffectId, *skill, this);
}

// The flag is used up by the step back it holds off: if a new action is waiting, the first
// "BackStep" is skipped and the next one brings the character home.
void QuestCharacterActionView::OnStateEnter(const AnimatorStateInfo& state, int layer) {
  // An action that has come behind the hit of the one before follows from here; the step back would call it off.
  if (state.IsName("BackStep") && !std::exchange(isActionWaiting, false)) ComeBackOrientPosition();
}

void QuestCharacterActionView::OnStateExit(const AnimatorStateInfo& state, int layer) {
  if (state.IsName("Skill06")) spineMecanimEvents->isSummon = false;
}

}  // namespace Varek::View::Character
