/*
 * Runs the hunt while it is open. OnUpdate turns touches into a queue of marked enemies, and the
 * hunter runs to the front one, strikes it and takes the next. Strikes add SP up to the player's
 * maximum and fill a gauge; when it is full, a touch on the hunter starts an attack on every slot
 * that holds an enemy. Once the slots are empty, the next wave is requested. Flags keep the tasks
 * apart: isPause halts the update, characterMoveCheck allows one run at a time, and huntingCheck
 * tells that a placed wave can be cleared.
 */
#include <cmath>

#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "engine/effects/Effect.h"
#include "engine/ui/Input.h"
#include "game/data/gvg_battle/GvgBattleRecords.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/gvg_battle/stage/GvgBattleStage.h"
#include "game/view/common/stage/EffectDel.h"

// The course of the hunt for SP: waves, the chain of marked enemies, and the special attack.
namespace Varek::Manager::GvgBattle {

using namespace Stage;

namespace {

using AttributeType = Config::Battle::BattleConfig::AttributeType;
using Hunt::SkillEffectType;

constexpr uint32_t touchedGroups = 1 << 12;
constexpr float normalSize = 0.4f, rareSize = 0.6f;    // of the figures
constexpr float normalTypeSize = 1, rareTypeSize = 2;  // of the labels
// A run takes 0.1 seconds per unit but at least shortestRun, and the swing begins swingTime before
// its end. shortestRun must stay above swingTime, or the wait in StrikeNext would turn negative;
// now it is at least 0.25 - 0.2 = 0.05 seconds.
constexpr float secondsPerUnit = 0.1f, shortestRun = 0.25f, swingTime = 0.2f;
constexpr float deathSize = 0.7f, skillLifeTime = 4;
constexpr float slideTime = 0.5f, returnTime = 0.5f;
constexpr float zoomIn = -4, zoomOut = 8;
constexpr int figureOrder = 8;

// The chain's sounds rise with its length.
using Sound = SoundPlayData (ICharacterSoundConfig::*)() const;
constexpr Sound markSounds[] = {&ICharacterSoundConfig::SeTarget01, &ICharacterSoundConfig::SeTarget02,
                                &ICharacterSoundConfig::SeTarget03, &ICharacterSoundConfig::SeTarget04,
                                &ICharacterSoundConfig::SeTarget05, &ICharacterSoundConfig::SeTarget06,
                                &ICharacterSoundConfig::SeTarget07, &ICharacterSoundConfig::SeTarget08};
// By SkillEffectType.
constexpr Sound skillSounds[] = {
    &ICharacterSoundConfig::SeSpecial01, &ICharacterSoundConfig::SeSpecial02, &ICharacterSoundConfig::SeSpecial03,
    &ICharacterSoundConfig::SeSpecial04, &ICharacterSoundConfig::SeSpecial07, &ICharacterSoundConfig::SeSpecial05,
    &ICharacterSoundConfig::SeSpecial06, &ICharacterSoundConfig::SeSpecial08, &ICharacterSoundConfig::SeSpecial09};

// Gives 0 when the player has no member record.
int OwnSp() {
  const auto own = Members::FindOwn();
  return own ? own->gvgSp : 0;
}

}  // namespace

// --- Waves

void GvgRecoverySpPlayView::updateWaveData(const Data::GvgBattle::GvgBattleSpRecoveryWaveData& data) {
  Log::Debug("{} normal and {} rare enemies", data.normalEnemyCount, data.rareEnemyCount);
  // EnemyInstantiate reads these numbers right after the screen has answered its request, so they
  // must be stored before that answer is given.
  normalEnemyCount = data.normalEnemyCount;
  rareEnemyCount = data.rareEnemyCount;
  baseGetSpValue = data.normalEnemySpRecoveryValue;
  baseGetSpValueRare = data.rareEnemySpRecoveryValue;
  baseGetSpecialPointValue = data.specialAttackAdditionValue;
  // The rate comes in percent and is kept as a factor: 150 becomes 1.5.
  specialUp = static_cast<float>(data.specialAttackBonusRate) * 0.01f;
}

// A slot counts as empty when it gives no EnemyViewInfo, so an enemy that has been struck still
// counts until its slot is reset.
bool GvgRecoverySpPlayView::IsCleared() const {
  return std::ranges::none_of(enemyContainer->enemyInfo, [](const Slot& slot) { return !!slot->EnemyViewInfo(); });
}

// OnUpdate does nothing until this has waited out the arrival and raised spRecoveryPlay.
Routine GvgRecoverySpPlayView::Arrive() {
  constexpr float arrivalTime = 1.1f;
  co_await Seconds(arrivalTime);
  spRecoveryPlay = true;
  isPause = false;
}

// A wave that the server refuses leaves the hunt empty until it is closed.
Routine GvgRecoverySpPlayView::EnemyInstantiate(float delay) {
  Log::Debug("EnemyInstantiate");
  // The flag is shared with the callback, so an answer that comes after this task was stopped
  // still writes to living memory.
  const auto isAnswered = std::make_shared<bool>();
  TellScreen(&IGvgBattleUiEventHandler::OnGetSpRecoveryWaveInfo, [isAnswered] { *isAnswered = true; });
  while (!*isAnswered) co_await NextFrame();

  // The copy is shuffled, not the container's own list, which keeps its order for the other loops.
  std::vector<Slot> places = enemyContainer->enemyInfo;
  std::ranges::shuffle(places, Random::Generator());
  const size_t normal = static_cast<size_t>(std::max(normalEnemyCount, 0));
  // Normal enemies are placed first and rare ones get what is left. With 10 places, 8 normal and 4
  // rare enemies, the total is cut to 10 and only the indices 8 and 9 are rare. Negative counts
  // are taken as 0.
  const size_t all = std::min(places.size(), normal + static_cast<size_t>(std::max(rareEnemyCount, 0)));
  for (size_t i = 0; i < all; i++) {
    AddEnemy(places[i], i >= normal);
    co_await Seconds(delay);
  }
  // This raises huntingCheck only after the last enemy stands. Were it up during the placing, a
  // moment with empty slots would pass for a cleared wave.
  Begin(MenuClickPossible(0.01f, true));
}

void GvgRecoverySpPlayView::AddEnemy(const Slot& slot, bool isRare) {
  const auto enemy = Instantiate(enemySpine, &slot->GetObject());
  SceneObject& object = enemy->GetObject();
  object.SetName("Enemy" + slot->GetObject().Name());
  const float size = isRare ? rareSize : normalSize;
  object.GetTransform().SetLocalStagePosition({});
  object.GetTransform().SetScale({size, size});
  object.SetActive(true);
  // The line stays hidden until another enemy is marked after this one, since it needs a second
  // end.
  enemy->Line()->SetEnabled(false);
  slot->SetEnemy(enemy, isRare ? rareTypeSize : normalTypeSize, isRare ? baseGetSpValueRare : baseGetSpValue,
                 baseGetSpecialPointValue);
  enemy->EnemySpineEnemy()->SetColorTypeForSp(isRare ? AttributeType::Fire : AttributeType::Void);
  enemy->EnemyMecanimEvents()->SpRecoveryController = Ref<View::Character::ISpRecoveryController>(this, this);
  enemy->EnemyAnimator()->SetInteger("idleType", Random::Range(1, 4));
  enemy->EnemySpineAnimator()->Play("Appear");
}

// val decides on the button and huntingCheck, but touches are counted afterwards in either case.
Routine GvgRecoverySpPlayView::MenuClickPossible(float waitTime, bool val) {
  co_await Seconds(waitTime);
  TellScreen(&IGvgBattlePlayEventHandler::OnSetSpRecoveryButton, val);
  huntingCheck = val;
  areTouchesCounted = true;
}

// HandleTouch has set characterMoveCheck before this starts, and it stays up until the hunter has
// arrived. Enemies placed during the run can therefore be marked already, but no strike begins.
Routine GvgRecoverySpPlayView::WaveMoveStart(float waitTime) {
  hunter.companions.ForgetTrail();
  co_await Seconds(waitTime);
  // The SP gathered so far are handed to the screen between two waves, not only when the hunt
  // closes.
  SpModeEnd(false);
  backgroundGroup->SlideBackground(slideTime);
  // Begun as a task of its own, so the request for the next wave and the hunter's run go on side
  // by side.
  Begin(EnemyInstantiate(0.02f));
  co_await hunter.RunToNextWave(returnTime);
  characterMoveCheck = false;
  hunter.StopRunning();
}

Routine GvgRecoverySpPlayView::CloseWhenFull() {
  co_await Seconds(1);
  TellScreen(&IGvgBattlePlayEventHandler::OnSpRecoveryMode, false);
}

// --- Each frame

void GvgRecoverySpPlayView::OnUpdate() {
  if (!spRecoveryPlay || isPause) return;
  if (areTouchesCounted)
    TellScreen(&IGvgBattlePlayEventHandler::OnSpRecoveryUpdate, Guarded(this, [this] { HandleTouch(); }));
  // Tested a second time because the touch handled above can begin SkillAttack, which pauses the
  // hunt.
  if (isPause) return;
  // AddSp raises lastCheck when the SP are full. Enemies already in the chain are still struck
  // before the hunt closes, and lowering the flag here makes CloseWhenFull start just once.
  if (lastCheck && targetEnemy.empty()) {
    lastCheck = false;
    Begin(CloseWhenFull());
  }
  // StrikeNext raises characterMoveCheck as its first step and CharacterMoveEnd lowers it, so the
  // chain is worked off one enemy at a time.
  if (!characterMoveCheck && !targetEnemy.empty()) Begin(StrikeNext());
  hunter.companions.Follow(characterSlot->Position(), characterMoveCheck, Time::Delta(), Ease::Linear);
  if (!targetEnemy.empty()) {
    TellScreen(&IGvgBattlePlayEventHandler::OnSetSpRecoveryButton, false);
  } else if (huntingCheck && !characterMoveCheck) {
    TellScreen(&IGvgBattlePlayEventHandler::OnSetSpRecoveryButton, true);
  }
  DrawChain();
}

void GvgRecoverySpPlayView::HandleTouch() {
  hunter.animator->SetBool("NoBackStep", true);
  const auto& finger = Input::FirstFinger();
  // A finger that stays down counts in each frame, so drawing it across several enemies marks them
  // in that order.
  if (finger.isDown || finger.wentDown) {
    const auto hit = HitBox::Nearest(frontSpriteCamera->ScreenPointToRay(finger.position), touchedGroups);
    // The attack needs a fresh touch, not a finger dragged onto the hunter, and a hunter who is
    // not running. It returns at once, so the same touch neither marks an enemy nor ends the wave.
    if (finger.wentDown && !characterMoveCheck && specialSkill && hit && &hit->GetObject() == hunter.slot.Get())
      return Begin(SkillAttack());
    if (hit) Mark(hit->GetComponentInParent<View::GvgBattle::GvgBattleRecoverySpEnemyInfo>());
  }
  if (!huntingCheck || !IsCleared()) return;
  // Lowered so that the same empty field does not start a second move in the next frame; it rises
  // again when the new wave is placed.
  huntingCheck = false;
  Log::Debug("Wave Clear, Go to next Wave");
  characterMoveCheck = true;
  TellScreen(&IGvgBattlePlayEventHandler::OnSetSpRecoveryButton, false);
  hunter.companions.Stop();
  Begin(WaveMoveStart(0.3f));
}

// --- The chain

void GvgRecoverySpPlayView::Mark(const Slot& slot) {
  // Drops hits that belong to no enemy slot as well as slots whose enemy is gone.
  if (!slot || !slot->EnemyViewInfo()) return;
  // With its collider off, the enemy is not queued again while the finger rests on it.
  slot->SphereColliderInfo()->SetEnabled(false);
  slot->EnemyViewInfo()->Selected()->SetActive(true);
  // The line belongs to the enemy it starts from, so it is the former last one that shows it now.
  // The new last enemy has nothing to point to yet.
  if (!targetEnemy.empty() && targetEnemy.back()->EnemyViewInfo())
    targetEnemy.back()->EnemyViewInfo()->Line()->SetEnabled(true);
  targetEnemy.push_back(slot);
  // A chain of length 1 plays the first sound and one of length 8 the last; longer chains grow in
  // silence.
  if (targetEnemy.size() <= std::size(markSounds)) PlaySe(markSounds[targetEnemy.size() - 1]);
}

void GvgRecoverySpPlayView::DrawChain() {
  // Written as i + 1 < size() because size() - 1 would wrap round to a huge number for an empty
  // chain.
  for (size_t i = 0; i + 1 < targetEnemy.size(); i++) {
    const auto from = targetEnemy[i]->EnemyViewInfo(), to = targetEnemy[i + 1]->EnemyViewInfo();
    if (!from || !to) continue;
    from->Line()->SetPosition(0, PlaceOf(from->Selected()));
    from->Line()->SetPosition(1, PlaceOf(to->Selected()));
  }
}

Routine GvgRecoverySpPlayView::StrikeNext() {
  characterMoveCheck = true;
  TellScreen(&IGvgBattlePlayEventHandler::OnSetSpRecoveryButton, false);
  TellScreen(&IGvgBattlePlayEventHandler::OnSetSpModeCloseButton, false);
  // The target stays at the front during the whole run, since new marks go to the back and
  // CharacterMoveEnd is what removes it.
  const Slot target = targetEnemy.front();
  const Vector3 place = PlaceOf(target->EnemyViewInfo()->MotionPos());
  hunter.Face(target->GetObject().GetTransform().Scale().x);
  // The length of the run is worked out here to time the swing. A target 5 units away takes 0.5
  // seconds, with the swing after 0.3; one at 1 unit would take 0.1 but is held to 0.25, with the
  // swing after 0.05.
  const float seconds = std::max(secondsPerUnit * (place - characterSlot->Position()).Length(), shortestRun);
  const Tween run = hunter.RunTo(place, secondsPerUnit, shortestRun);
  co_await Seconds(seconds - swingTime);
  AttackMotion();
  co_await run;
  CharacterMoveEnd();
}

void GvgRecoverySpPlayView::AttackMotion() {
  hunter.StopRunning();
  if (partnerNum > 0) {
    hunter.animator->Play("AttackPigOsouji");
  } else {
    hunter.animator->Play("Attack0" + std::to_string(attackType));
    // Steps through 1, 2, 3 and back to 1. The count stands still while the hunter has partners,
    // who use one animation of their own.
    attackType = attackType % 3 + 1;
  }
}

void GvgRecoverySpPlayView::CharacterMoveEnd() {
  characterMoveCheck = false;
  hunter.companions.ForgetTrail();
  if (targetEnemy.empty()) return;
  const Slot target = targetEnemy.front();
  targetEnemy.erase(targetEnemy.begin());
  // If the SP were full before this strike, the enemy still dies but feeds neither the SP nor the
  // gauge.
  if (AddSp(target->SpPoint())) {
    if (checkSpecialPoint < specialPointMax) {
      checkSpecialPoint += target->SpecialPoint();
      CheckUseSpecialSkillPossible();
    }
    GaugeBallFill();
    TellSp();
    TellScreen(&IGvgBattlePlayEventHandler::OnSetSpModeCloseButton, true);
  }
  Kill(target, target->SpPoint());
  // Comes last because Kill still needs the slot's enemy for the place of the effect and the
  // label.
  target->Reset();
}

// Shows the death and the gain but leaves the slot filled; both callers have to reset it
// afterwards. The label names the gain passed in, even where AddSp could take only a part of it.
void GvgRecoverySpPlayView::Kill(const Slot& slot, int gain) {
  const auto mark = slot->EnemyViewInfo()->Selected();
  EffectView(gvgBattleResourceData->otherEnemyDeath, PlaceOf(mark), deathSize);
  const std::string words = "+" + std::to_string(gain) + LocalizationManager::SetSpTextByLocalize();
  TellScreen(&IGvgBattlePlayEventHandler::OnSpRecoveryGetSp, words, slot->TypeSize(), mark);
}

// False when they were full already.
bool GvgRecoverySpPlayView::AddSp(int gain) {
  // Counts SP gathered but not yet in the member record as well. With a maximum of 100, 90 in the
  // record and 7 gathered, 3 are missing: a gain of 5 adds 3, ends the marking and returns true,
  // and the next gain adds nothing and returns false.
  const int missing = spValueMax - OwnSp() - sp.Value();
  sp.Add(std::clamp(gain, 0, std::max(missing, 0)));
  if (gain >= missing) {
    lastCheck = true;
    // Stops new marks only; the chain that is already there runs on.
    areTouchesCounted = false;
  }
  return missing > 0;
}

void GvgRecoverySpPlayView::TellSp() const {
  TellScreen(&IGvgBattlePlayEventHandler::OnSpRecoveryModeGetSp, OwnSp() + sp.Value());
}

// --- The gauge

void GvgRecoverySpPlayView::CreateGaugeBall() {
  Begin(gauge->Create(PlaceOf(characterSlot->CenterPos())));
  if (!specialSkill) GaugeBallFill();
}

void GvgRecoverySpPlayView::GaugeBallFill() { gauge->Fill(checkSpecialPoint); }

// Points above the maximum are cut off: at a maximum of 100, 95 plus 10 is kept as 100. Once the
// attack is ready, further calls do nothing until SkillAttack has used it up.
void GvgRecoverySpPlayView::CheckUseSpecialSkillPossible() {
  if (specialSkill || checkSpecialPoint < specialPointMax) return;
  checkSpecialPoint = specialPointMax;
  specialSkill = true;
  PlaySe(&ICharacterSoundConfig::SeGuageMax);
  Log::Debug("Skill ready OK!");
  gauge->Vanish();
  ShowReadiness();
}

// The collider goes with the aura because it is what HandleTouch must hit to start the attack.
void GvgRecoverySpPlayView::ShowReadiness() {
  characterSlot->EffAura()->SetActive(specialSkill);
  characterSlot->CharacterPosCollider()->SetEnabled(specialSkill);
}

// --- The special attack

Routine GvgRecoverySpPlayView::SkillAttack() {
  constexpr float windUp = 0.2f, followDelay = 0.5f, followTime = 1, strikeTime = 1.5f, returnDelay = 0.3f;
  // Keeps OnUpdate from marking, striking or ending the wave for as long as the attack runs.
  isPause = true;
  specialSkill = false;
  checkSpecialPoint = 0;
  // Marked enemies lose nothing by this, as the loop below strikes each slot that still holds an
  // enemy.
  targetEnemy.clear();
  ShowReadiness();
  TellScreen(&IGvgBattlePlayEventHandler::OnSetSpModeCloseButton, false);
  const auto hunterAt = [this](float depth) { return characterSlot->Position() + Vector3{0, 0, depth}; };
  SpecialSkillEffectView(1, hunterAt(2), 0.5f);
  PlaySe(skillSounds[static_cast<size_t>(skillEffectType)]);
  const Vector3 place = PlaceOf(skillActionPos);
  co_await hunter.RunAside(place, enemyContainer->GetObject(), place + Vector3{0, 0.2f});

  MoveViewTo(-hunter.slot->GetTransform().LocalStagePosition().x, windUp);
  Zoom(zoomIn, windUp);
  co_await hunter.WindUp();
  SpecialSkillEffectView(2, hunterAt(0.6f), 3);
  SpecialSkillEffectView(3, hunterAt(-2), 2);
  co_await Seconds(followDelay);
  MoveViewTo(-0.8f * enemyContainer->GetObject().GetTransform().LocalStagePosition().x, followTime);
  Zoom(zoomOut, followTime);
  // The pause above is part of strikeTime, so the enemies are struck 0.5 + 1 = 1.5 seconds after
  // the effects began.
  co_await Seconds(strikeTime - followDelay);

  Zoom(0, 1);
  for (const Slot& slot : enemyContainer->enemyInfo) {
    if (!slot->EnemyViewInfo()) continue;
    slot->SphereColliderInfo()->SetEnabled(false);
    StrikeWithSkill(slot);
    // Names the enemy that has been paid for but not yet reset. If the hunt is closed during this
    // short wait, the task stops here and CloseSpRecovery does the reset; otherwise the enemy
    // would be back at the next opening and pay again.
    dying = slot;
    co_await Seconds(0.1);
    dying = {};
    slot->Reset();
  }

  // The new gauge starts empty: the points were set to 0 above, and kills by this attack add none.
  CreateGaugeBall();
  enemyContainer->GetObject().GetTransform().SetLocalStagePosition({});
  // The hunt itself goes on at once, but the button to close it returns only when the view is back
  // in place, 0.3 + 0.5 = 0.8 seconds later.
  Tween::Move(GetObject(), {}, returnTime).SetEase(Ease::InQuad).SetDelay(returnDelay).OnComplete([] {
    TellScreen(&IGvgBattlePlayEventHandler::OnSetSpModeCloseButton, true);
  });
  TellScreen(&IGvgBattlePlayEventHandler::OnCameraMoveSpRecovery);
  isPause = false;
}

void GvgRecoverySpPlayView::StrikeWithSkill(const Slot& slot) {
  const Vector3 place = PlaceOf(slot->EnemyViewInfo()->MotionPos()) + Vector3{0, 0.5f};
  if (Hunt::StrikesFromAfar(skillEffectType)) {
    SpecialSkillEffectView(4, place + Vector3{0, 0, 2}, 1);
    SpecialSkillEffectView(5, place - Vector3{0, 0, 2}, 2);
  } else {
    SpecialSkillEffectView(4, place, 2);
  }
  // Fractions are rounded up: at a factor of 1.5 an enemy worth 5 SP gives 7.5, hence 8.
  const int gain = static_cast<int>(std::ceil(specialUp * static_cast<float>(slot->SpPoint())));
  if (AddSp(gain)) TellSp();
  Kill(slot, gain);
}

void GvgRecoverySpPlayView::SpecialSkillEffectView(int trigger, Vector3 place, float size) {
  const auto effect =
      effectManager->CreateFromPoolOrInstantiate(skillEffects->skillEffect.at(static_cast<size_t>(skillEffectType)));
  effect->SetParent(&GetObject(), false);
  effect->GetTransform().SetStagePosition(place);
  effect->GetTransform().SetScale({size, size});
  effect->GetTransform().SetMirrored(true);
  Sorting::Put(*effect, Layer::UpperFrontSprite, figureOrder);
  // The effects of one weapon kind share one original, and the trigger number picks which part of
  // it plays.
  if (const auto player = effect->GetComponent<Effect>()) player->Trigger(trigger);
  View::Common::EffectDelFactory::AddEffectDelComponent(effect, true, skillLifeTime)->SetPooling(effectManager);
}

void GvgRecoverySpPlayView::EffectView(const Ref<SceneObject>& original, Vector3 place, float size) {
  const auto effect = effectManager->CreateFromPoolOrInstantiate(original);
  effect->SetParent(&GetObject(), false);
  effect->GetTransform().SetStagePosition(place);
  effect->GetTransform().SetScale({size, size});
  Sorting::Put(*effect, Layer::UpperFrontSprite, figureOrder);
  // Relies on the EffectDel that the original may carry, whereas SpecialSkillEffectView adds one
  // with a fixed life.
  if (const auto remover = effect->GetComponent<View::Common::EffectDel>()) remover->SetPooling(effectManager);
}

void GvgRecoverySpPlayView::MoveViewTo(float x, float seconds) {
  // Ends a move still under way, so that two tweens do not pull the view at the same time.
  Tween::Kill(GetObject());
  Tween::MoveX(GetObject(), x, seconds).SetEase(Ease::OutSine);
}

// The degrees are added to the play camera's field of view, not to the present one: -4 narrows it,
// 8 widens it, and 0 leads back to normal from any state.
void GvgRecoverySpPlayView::Zoom(float degrees, float seconds) {
  Tween::Kill(frontSpriteCamera.Get());
  Tween::Property(frontSpriteCamera.Get(), &Camera::FieldOfView, &Camera::SetFieldOfView,
                  playManager->PlayCameraFieldOfView() + degrees, seconds);
}

}  // namespace Varek::Manager::GvgBattle
