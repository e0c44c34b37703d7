/*
 * Turns touches into swept enemies and rewards. A finger held on the stage marks enemies into a
 * queue, the character runs to the first of them, and the end of the run fills the gauge, books
 * the gains and starts the timed removal. A full gauge makes the character itself touchable, and
 * touching it starts a coroutine that strikes the enemies still standing, removes them and builds
 * a new gauge. characterMoveCheck keeps a run and a special attack from starting during another
 * run.
 */
#include <cmath>

#include "engine/core/Random.h"
#include "engine/effects/Effect.h"
#include "engine/ui/Input.h"
#include "game/config/clean/CleanConfig.h"
#include "game/manager/clean/CleanGains.h"
#include "game/manager/clean/CleanStage.h"
#include "game/model/character/CharacterModel.h"
#include "game/view/common/stage/EffectDel.h"

// What happens within a wave: the run from enemy to enemy, the gauge and the special attack.
namespace Varek::Manager::Clean {

using namespace Stage;

namespace {

constexpr uint32_t touchedGroups = 1 << 12;
constexpr float deathSize = 0.7f, deathTime = 0.5f;
constexpr float secondsPerUnit = 0.05f, shortestRun = 0.025f, swingShare = 0.8f;
constexpr float restingField = 22;
constexpr int connectBonus = 4;

using Sound = SoundPlayData (ICleanSoundConfig::*)() const;
// By SkillEffectType.
constexpr Sound skillSounds[] = {
    &ICleanSoundConfig::SeSpecial01, &ICleanSoundConfig::SeSpecial02, &ICleanSoundConfig::SeSpecial03,
    &ICleanSoundConfig::SeSpecial04, &ICleanSoundConfig::SeSpecial07, &ICleanSoundConfig::SeSpecial05,
    &ICleanSoundConfig::SeSpecial06, &ICleanSoundConfig::SeSpecial08, &ICleanSoundConfig::SeSpecial09};

}  // namespace

// --- Marking and sweeping

void CleanPlayManager::UpdateTargeting() {
  const auto& finger = Input::FirstFinger();
  // Lifting the finger ends the chain of one colour, so the next mark starts counting from 1
  // again.
  if (finger.wentUp) enemies->connectCount = 1;
  if (!finger.isDown) return;
  const auto hit = HitBox::Nearest(cameraGroup->frontSpriteCamera->ScreenPointToRay(finger.position), touchedGroups);
  if (!hit) return;
  enemies->Mark(hit->GetComponentInParent<View::Clean::CleanEnemySlot>());
  if (enemies->enemyCountCheck == 0 && !IsAnyTutorialLeft())
    TellScreen(&ICleanUiEventHandler::OnCharacterCommentInit, CleaningStoryType::WaveEnd);
}

void CleanPlayManager::MoveToFirstTarget() {
  // A queued slot may have lost its enemy since it was marked. Such slots go first, because the
  // lines below read the enemy of the front one.
  std::erase_if(enemies->targetEnemy, [](const Slot& slot) { return !slot->enemy; });
  if (enemies->targetEnemy.empty()) return;
  characterMoveCheck = true;
  // A copy, not a reference into the queue: the callback holds it through the run, and
  // CharacterMoveEnd still uses it after erasing the queue's own entry.
  const Slot target = enemies->targetEnemy.front();
  const Vector3 place = PlaceOf(target->enemy->MotionPos());
  hunter.Face(target->Facing());
  // A distance of 4 gives 0.2 seconds, and the swing starts after 0.16 of them. Below half a unit
  // the shortest time of 0.025 applies.
  const float seconds = std::max(secondsPerUnit * (place - characterSlot->Position()).Length(), shortestRun);
  StartTask(AttackMotionPlay(swingShare * seconds));
  hunter.RunTo(place, secondsPerUnit, shortestRun).OnComplete(Guarded(this, [this, target] {
    CharacterMoveEnd(target);
  }));
}

// Ends the running pose shortly before the character arrives and swings. Without partners the
// three attacks take turns, as attackType goes 1, 2, 3 and back to 1; with partners there is a
// single motion.
Routine CleanPlayManager::AttackMotionPlay(float waitTime) {
  co_await Seconds(waitTime);
  hunter.StopRunning();
  if (characterModel->PartnerNum() >= 0) {
    hunter.animator->Play("AttackPigOsouji");
  } else {
    hunter.animator->Play("Attack0" + std::to_string(attackType));
    attackType = attackType % 3 + 1;
  }
}

// A blow after the end of the time no longer counts: the server has its report by then.
void CleanPlayManager::CharacterMoveEnd(const Slot& target) {
  // Cleared ahead of the early return below, or a blow that doesn't count would keep OnUpdate from
  // starting another run.
  characterMoveCheck = false;
  std::erase(enemies->targetEnemy, target);
  if (!playCheck || !target->enemy) return;
  const auto& info = *target->info;
  if (const int most = CleanDataManager::Instance().CleanGeneral->specialAttackMaxValue; currentSpecialPoint < most) {
    // An enemy in a chain adds 4 points to its own, so one worth 10 gives 14. The sum may pass the
    // maximum; SpecialAttackReady cuts it back.
    currentSpecialPoint += info.specialPoint + (info.connectCount >= 1 ? connectBonus : 0);
    // This comes before RefreshGauge, which leaves the gauge alone once the special attack is
    // ready. The other way round, a gauge about to vanish would be filled past its maximum.
    SpecialAttackReady();
    RefreshGauge();
  }
  Book(target, info.getStamina);
  if (!cleanResourceData->damageEffect().empty())
    EffectView(cleanResourceData->damageEffect().front(), PlaceOf(&target->enemy->GetObject()), 1);
  StartTask(DestroyEnemyObject(deathTime, target));
}

// Shared by the single blow and the special attack. The screen is told the stamina that was really
// added after the ceiling, not the amount asked for, and the slot's info is read before
// ResetPoint.
void CleanPlayManager::Book(const Slot& slot, int stamina) {
  const auto gains = CleanGains::Book(stamina, slot->info->getExp);
  if (gains.rankUp) TellScreen(&ICleanUiEventHandler::OnRankUp, gains.rankUp->exp, gains.rankUp->level);
  TellScreen(&ICleanUiEventHandler::OnUiUpdate, gains.ap, gains.exp, ToScreen(slot->enemy->Selected()),
             slot->info->typeSize);
  slot->info->ResetPoint();
  enemies->Strike(slot);
}

// The slot is passed by value because the coroutine goes on after its caller has returned, when a
// reference could dangle.
Routine CleanPlayManager::DestroyEnemyObject(float waitTime, Slot slot) {
  co_await Seconds(waitTime);
  RemoveEnemy(slot);
}

void CleanPlayManager::RemoveEnemy(const Slot& slot) {
  // The timer of a single blow and the removal after a special attack can both come to the same
  // slot; the second finds it empty and leaves.
  if (!slot->enemy) return;
  if (!cleanResourceData->EnemyDeath.empty())
    EffectView(cleanResourceData->EnemyDeath.front(), PlaceOf(slot->enemy->Selected()), deathSize);
  // The slot is emptied in the same step, so nobody finds a destroyed enemy in it. The effect
  // above needs the enemy's position and has to come first.
  std::exchange(slot->enemy, {})->GetObject().Destroy();
}

void CleanPlayManager::EnemyAppearEffect(Vector3 position) {
  constexpr float size = 0.5f, lifeTime = 1;
  const auto effect = SceneObject::Instantiate(*enemyAppearEffect, sceneEffectRoot.Get());
  effect->SetActive(true);
  effect->GetTransform().SetScale({size, size});
  effect->GetTransform().SetStagePosition(position);
  View::Common::EffectDelFactory::AddEffectDelComponent(effect, true, lifeTime);
}

// --- The gauge

Routine CleanPlayManager::CreateGaugeBall() {
  // The gauge must exist before it is filled or made to vanish. Points brought along from OnPlay
  // may already be enough, hence the check for readiness straight after.
  co_await gauge->Create(CentreOfCharacter());
  SpecialAttackReady();
  RefreshGauge();
}

void CleanPlayManager::RefreshGauge() {
  if (!specialSkillPossible) gauge->Fill(currentSpecialPoint);
}

void CleanPlayManager::SpecialAttackReady() {
  const int most = CleanDataManager::Instance().CleanGeneral->specialAttackMaxValue;
  // Once ready, further calls end here, so the sound and the vanishing happen once for each
  // filling.
  if (specialSkillPossible || currentSpecialPoint < most) return;
  currentSpecialPoint = most;
  PlaySe(&ICleanSoundConfig::SeGuageMax);
  Log::Debug("Skill ready OK!");
  gauge->Vanish();
  SetSpecialSkillPossible(true);
}

void CleanPlayManager::SetSpecialSkillPossible(bool value) {
  specialSkillPossible = value;
  characterSlot->EffAura()->SetActive(value);
  // This hit box is what UpdateSkillAttack looks for, so the character can be touched just as long
  // as its aura shows.
  characterSlot->GetComponent<HitBox>()->SetEnabled(value);
}

// --- The special attack

void CleanPlayManager::UpdateSkillAttack() {
  const auto& finger = Input::FirstFinger();
  // Needs a fresh touch, a full gauge, at least one enemy not yet marked and a character that
  // isn't running.
  if (!finger.wentDown || !specialSkillPossible || enemies->enemyCountCheck <= 0 || characterMoveCheck) return;
  const auto hit = HitBox::Nearest(cameraGroup->frontSpriteCamera->ScreenPointToRay(finger.position), touchedGroups);
  // The ray meets enemies and the character in the same groups, so the nearest hit has to be told
  // apart by its object's name.
  if (!hit || hit->GetObject().Name() != "CharacterSlot") return;
  currentSpecialPoint = 0;
  SetSpecialSkillPossible(false);
  enemies->MakeUntouchable();
  TellScreen(&ICleanUiEventHandler::OnPauseSetting, true);
  if (std::exchange(tutorial3Control, false)) TellScreen(&ICleanUiEventHandler::OnTutorial03End);
  StartTask(SkillAttack(2));
}

// Runs aside, winds up, strikes and restores the stage, in that order. The pause that
// UpdateSkillAttack asked for is lifted near the end, after the enemies are gone and the new gauge
// stands.
Routine CleanPlayManager::SkillAttack(float waitTime) {
  constexpr float runTime = 0.5f, windUpTime = 0.2f, followDelay = 0.5f, followTime = 1, followShare = 0.8f;
  constexpr float nearField = 18, farField = 30, returnDelay = 0.3f, returnTime = 0.5f, settleTime = 0.1f;
  constexpr float companionsHeight = -2;
  if (Random::Range(0, 100) < Config::CleanConfig::skillPercentage) PlayVoice(CleanVoiceType::SKILL);
  const auto characterAt = [this](float depth) { return characterSlot->Position() + Vector3{0, 0, depth}; };
  SpecialSkillEffectView(1, characterAt(1), LayerType::BackSprite, 0.5f);
  // The table follows the order of SkillEffectType, not the numbers in the sounds' names: index 4
  // gives SeSpecial07. A new type needs its entry at the same position.
  PlaySe(skillSounds[static_cast<size_t>(skillEffectType)]);
  const Vector3 place = PlaceOf(skillUsePos);
  co_await hunter.RunAside(place, enemies->GetObject(), {place.x, companionsHeight, place.z});

  // The cameras' place is kept before the first move, since the return at the end needs it.
  const Vector2 rest = PlaceOf(&cameraGroup->GetObject()), centre = CentreOfCharacter();
  MoveCameras(centre, windUpTime);
  Zoom(nearField, windUpTime);
  co_await hunter.WindUp();

  SpecialSkillEffectView(2, characterAt(0), LayerType::BackSprite, 3);
  SpecialSkillEffectView(3, characterAt(-0.1f), LayerType::FrontSprite, 2);
  const Vector2 target = PlaceOf(&enemies->GetObject());
  // The cameras go four fifths of the way to the enemies: from x 0 towards x 10 they stop at 8.
  MoveCameras(centre + (target - centre) * followShare, followTime, followDelay);
  Zoom(farField, followTime, followDelay);
  // The run aside counts as 0.5 seconds of waitTime, so a value of 2 leaves 1.5 to wait here.
  co_await Seconds(waitTime - runTime);

  Zoom(restingField, 1);
  co_await StrikeAll();
  // Enemies still queued have been struck with the rest, so no run may start towards them.
  enemies->targetEnemy.clear();
  // Both tasks start before either is awaited, so the gauge grows while the enemies wait for their
  // removal.
  const TaskHandle removal = StartTask(DestroyAllEnemyObject(1)), newGauge = StartTask(CreateGaugeBall());
  co_await removal;
  co_await newGauge;

  Tween::MoveOnStage(enemies->GetObject(), PlaceOf(frontSpriteRoot), settleTime);
  MoveCameras(rest, returnTime, returnDelay, Ease::InQuad);
  Zoom(restingField, returnTime, returnDelay, Ease::InQuad);
  TellScreen(&ICleanUiEventHandler::OnPauseSetting, false);
  if (!IsAnyTutorialLeft()) TellScreen(&ICleanUiEventHandler::OnCharacterCommentInit, CleaningStoryType::SkillEnd);
}

Routine CleanPlayManager::StrikeAll() {
  constexpr float shakeTime = 0.1f, delay = 0.1f;
  for (const Slot& slot : enemies->Occupied()) {
    // The loop pauses after each blow, and timed removals go on meanwhile, so every slot is
    // checked when its turn comes. Enemies already struck have been booked and must not count
    // twice.
    if (!slot->enemy || slot->isStruck) continue;
    ScreenCameraShakeWithTime(shakeTime);
    const Vector3 place = PlaceOf(&slot->GetObject());
    if (Hunt::StrikesFromAfar(skillEffectType)) {
      SpecialSkillEffectView(4, place, LayerType::BackSprite, 1);
      SpecialSkillEffectView(5, place, LayerType::FrontSprite, 2);
    } else {
      SpecialSkillEffectView(4, place, LayerType::FrontSprite, 2);
    }
    slot->enemy->EnemySpineAnimator()->SetBool("Dead", true);
    co_await Seconds(delay);
    const float rate = CleanDataManager::Instance().CleanGeneral->specialAttackBonusRate;
    // The bonus raises stamina alone and rounds up: 3 at a rate of 1.5 gives 4.5, booked as 5.
    // Experience stays as it is.
    Book(slot, static_cast<int>(std::ceil(rate * static_cast<float>(slot->info->getStamina))));
  }
}

Routine CleanPlayManager::DestroyAllEnemyObject(float waitTime) {
  co_await Seconds(waitTime);
  for (const Slot& slot : enemies->Occupied()) RemoveEnemy(slot);
  PlaySe(&ICleanSoundConfig::SeDestroyEnemy);
}

void CleanPlayManager::MoveCameras(Vector2 focus, float seconds, float delay, Ease ease) {
  SceneObject& group = cameraGroup->GetObject();
  // An earlier move may still be under way or waiting for its delay; it has to go, or two tweens
  // would pull at the same position. The depth stays as it is.
  Tween::Kill(group);
  Tween::MoveOnStage(group, {focus, PlaceOf(&group).z}, seconds).SetEase(ease).SetDelay(delay);
}

// A smaller angle brings the stage nearer: 18 for the wind-up, 22 at rest and 30 to show the whole
// blow.
void CleanPlayManager::Zoom(float degrees, float seconds, float delay, Ease ease) {
  Camera* camera = cameraGroup->frontSpriteCamera.Get();
  Tween::Kill(camera);
  Tween::Property(camera, &Camera::FieldOfView, &Camera::SetFieldOfView, degrees, seconds)
      .SetEase(ease)
      .SetDelay(delay);
}

// --- Effects

void CleanPlayManager::SpecialSkillEffectView(int triggerNum, Vector3 place, LayerType layer, float size) {
  // One original serves all phases of a type; triggerNum picks the phase, and the layer decides
  // which root it hangs under.
  constexpr float lifeTime = 4;
  const auto& originals = cleanResourceData->cleanSpecialAttackEffect;
  const bool isBehind = layer == LayerType::BackSprite;
  const auto effect = SceneObject::Instantiate(*originals.at(static_cast<size_t>(skillEffectType)),
                                               (isBehind ? backSpriteEffectRoot : sceneEffectRoot).Get());
  effect->SetActive(true);
  effect->GetTransform().SetStagePosition(place);
  effect->GetTransform().SetScale({size, size});
  effect->GetTransform().SetMirrored(true);
  if (const auto player = effect->GetComponent<Effect>()) player->Trigger(triggerNum);
  View::Common::EffectDelFactory::AddEffectDelComponent(effect, true, lifeTime);
}

void CleanPlayManager::EffectView(const Ref<SceneObject>& original, Vector3 place, float size) {
  constexpr float lifeTime = 3;
  const auto effect = SceneObject::Instantiate(*original, sceneEffectRoot.Get());
  effect->SetActive(true);
  effect->GetTransform().SetStagePosition(place);
  effect->GetTransform().SetScale({size, size});
  // An effect that brings its own EffectDel keeps it; the others get one with 3 seconds.
  if (!effect->GetComponent<View::Common::EffectDel>())
    View::Common::EffectDelFactory::AddEffectDelComponent(effect, true, lifeTime);
}

}  // namespace Varek::Manager::Clean
