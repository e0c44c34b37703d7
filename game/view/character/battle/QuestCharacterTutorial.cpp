// A character of the tutorial's battle, which follows a script and has no member behind it.
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Random.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialController.h"
#include "game/manager/se/SeManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/character/battle/QuestCharacterActionView.h"
#include "game/view/common/battle/status/QuestCharacterStatusUiView.h"

namespace Varek::View::Character {

namespace {
constexpr int normalRole = 1, motionOnlyRole = 4, skillRole = 5;
constexpr int deadlyDamage = 9999, playerDamage = 450, firstBossDamage = 2450, scratchDamage = 1;
constexpr int firstBossStep = 13, lastBossStep = 16;  // only in these can the boss be harmed
constexpr float enemyDeathTime = 1, bossDeathTime = 5;
}  // namespace

// Controller and targets must be stored before the motion starts, because
// SpineEventKeyCheckInTutorial reads them when the motion reaches its key. SpineKeyPass is lowered
// so that this key counts.
void QuestCharacterActionView::ActionPlayInTutorial(Ref<QuestTutorialController> controller, int cardMstId,
                                                    const Views& targetAction) {
  SpineKeyPass = false;
  attackTypeCheck = AttackType::Skill;
  tutorialController = std::move(controller);
  tutorialTarget = targetAction;
  TakeUpWeapon(CardModelRepository::GetCardModel(cardMstId));
  EffectView(GetWeaponChangeEffect(), {.position = centerPos->GetTransform().StagePosition()});
  PlayInTutorial(skillRole, skillAttackTime);
}

void QuestCharacterActionView::ActionNomalPlayInTutorial(Ref<QuestTutorialController> controller,
                                                         const Views& targetAction) {
  SpineKeyPass = false;
  attackTypeCheck = AttackType::Normal;
  tutorialController = std::move(controller);
  tutorialTarget = targetAction;
  // OnlyActionInTutorial may have left this flag set, and a normal attack must not run into the
  // skill's motion.
  animator->SetBool("Skill1", false);
  PlayInTutorial(normalRole, normalAttackTime);
}

// Motion without consequences: with SpineKeyPass raised the key event returns at once, so no
// controller or targets are needed.
void QuestCharacterActionView::OnlyActionInTutorial(int skillNum) {
  SpineKeyPass = true;
  attackTypeCheck = AttackType::Skill;
  animator->SetBool(fmt::format("Skill{}", skillNum), true);
  PlayInTutorial(motionOnlyRole, skillAttackTime);
}

// Goes straight to SkillEffectView, so trigger 3 is used as it is, without the shift by attribute
// that ShowSkillHit adds.
void QuestCharacterActionView::OnlyEffectInTutorial(int skillType) {
  SpineKeyPass = true;
  SkillEffectView(skillType, Position(), 3, 1);
}

void QuestCharacterActionView::PlayInTutorial(int roleType, float attackTime) {
  if (isOwn) VoicePlay("skill", 3, 1, 0);
  // The return of the play before would end this one.
  tutorialReturn.Stop();
  // Scheduled from the start of the play, so the time covers the step forward plus the attack.
  tutorialReturn = StartTask(BackToMotoPosition(frontStepTime + attackTime));
  BeginAttackMotion();
  animator->SetInteger("RoleType", roleType);
  StepIn(true);
}

// Deals the scripted hit. A skill shakes the camera once for the key, a normal attack once for
// each target that is hit.
void QuestCharacterActionView::SpineEventKeyCheckInTutorial(const std::string& keyName) {
  if (SpineKeyPass) return;
  if (!tutorialController) return Log::Error("Error:tutorialController == null");
  const bool isNormal = attackTypeCheck == AttackType::Normal;
  if (!isNormal) tutorialController->ScreenCameraShakeWithTime(ownShakeTime);
  bool isMine = false;
  // Runs over a copy, so the loop holds even if a call inside it replaces tutorialTarget. The
  // index also counts targets that are skipped, which keeps the logged number equal to the place
  // in the list.
  for (int i = 0; const auto& target : Views(tutorialTarget)) {
    if (const int index = i++; !target || !target->statusGroupManagerQuest) {
      Log::Error("Error:tutorialTarget or tutorialTargetStatus == null [{}]", index);
      continue;
    }
    if (!isNormal) {
      ShowSkillHit(GetTutorialHitEffectNum(weaponType), 1, *target, target->unitScale);
    } else if (target->effectPos) {
      EffectView(GetDamageEffect(Normal),
                 {.position = target->effectPos->GetTransform().StagePosition(), .size = target->unitScale});
    }
    DamagedMotionTutorial(target->animator);
    SeManager::PlayHitDamageSeTutorial(weaponType, isNormal ? ActionType::NormalAttack : ActionType::Skill);
    // Must come before the value is shown, since it settles both the number and isMine. Once
    // raised, isMine stays raised for the targets that follow.
    attackDamage = TutorialDamageTo(*target, isMine);
    if (isNormal) tutorialController->ScreenCameraShakeWithTime(ownShakeTime);
    tutorialController->ViewCharacterActionValue(target, attackDamage, 0, 1, isMine);
    target->statusGroupManagerQuest->TutorialChangeStatus(attackDamage);
  }
}

// Besides choosing the number it moves the script on by starting the check for a death. Against
// anyone but a boss, an attacker of the player's side deals 450 and an enemy 9999.
int QuestCharacterActionView::TutorialDamageTo(QuestCharacterActionView& target, bool& isMine) {
  if (!target.isBoss) {
    isMine = isMine || isOwn;
    if (!target.isOwn) StartTask(tutorialController->EnemyDieCheck(enemyDeathTime));
    return isOwn ? playerDamage : deadlyDamage;
  }
  const int step = tutorialController->GetTutorialNumber();
  // In any other step the boss takes 1, and neither the cards nor the count are touched.
  if (step != firstBossStep && step != lastBossStep) return scratchDamage;
  isMine = true;
  tutorialController->CardDeckEnableChange(false);
  // The count lives in the character, across plays. From 0, two hits deal 2450 and raise it to 2;
  // the next deals 9999 and starts the boss's death check.
  if (lastAttackCount < 2) {
    lastAttackCount++;
    return firstBossDamage;
  }
  if (attackTypeCheck == AttackType::Normal) target.enemyTargetAnimt->GetObject().SetActive(false);
  StartTask(tutorialController->EnemyDieCheck(bossDeathTime));
  return deadlyDamage;
}

// Builds the cue name from the sheet and the que. PlayInTutorial's "skill", 3, 1, 0 gives the
// sheet's name followed by "@skill_03_01" and a random "_01" or "_02"; a unique above 0 would add
// one more number.
void QuestCharacterActionView::VoicePlay(const std::string& que, int type, int target, int unique) {
  const auto oneOf = [](int count) { return fmt::format("_{:02}", Random::Range(1, count + 1)); };
  const std::string line = voiceCueSheet + "@" + que;
  if (que == "kill" || que == "win" || que == "lose") {
    soundCV = line + oneOf(que == "lose" ? 2 : 3);
  } else if (que == "art") {
    soundCV = line;
  } else if (que == "skill") {
    soundCV = fmt::format("{}_{:02}_{:02}{}", line, type, target, oneOf(2));
    if (unique > 0) soundCV += fmt::format("_{:02}", unique);
  } else if (que == "battle") {
    soundCV = fmt::format("{}_{:02}", line, unique);
  }
  SoundManager::Instance()->Play(voiceCueSheet, soundCV);
}

}  // namespace Varek::View::Character
