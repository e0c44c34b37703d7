/*
 * Sets up the stage of a cleaning and carries it from wave to wave. OnCreate arranges the scene
 * and announces the instance; OnPlay takes the job and the card and starts the coroutine that
 * builds the figure. OnUpdate then handles touches, runs and companions until the field is empty,
 * and starts a chain of coroutines that reports the wave, slides the stage, waits for a new wave
 * number and places the next enemies. forceStop, playCheck, isPause and liveEnemyCountCheck decide
 * how far a frame gets.
 */
#include "game/manager/clean/CleanPlayManager.h"

#include "engine/assets/Assets.h"
#include "engine/core/Time.h"
#include "engine/device/Preferences.h"
#include "game/asset_bundle/background/BackgroundAssetLoader.h"
#include "game/manager/clean/CleanStage.h"
#include "game/manager/quest_battle/stage/StageAvatars.h"
#include "game/manager/voice/CharacterVoiceManager.h"
#include "game/model/card/CardModel.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/user/UserModel.h"
#include "game/util/ViewUtil.h"
#include "game/view/common/stage/EffectControls.h"
#include "game/view/common/stage/EffectDel.h"

// How a cleaning is prepared, and its waves; CleanHunt.cpp has what happens within one.
namespace Varek::Manager::Clean {

using namespace Stage;
using View::Character::SpineAvatar;
using View::Character::SpineMecanimEvents;

SCENE("CleanPlay", CleanPlayManager);

namespace {

constexpr float cleanStartDelay = 2.5f, characterSpineSize = 0.8f, slideTime = 0.6f;
constexpr float IphoneXSpriteRootPositionZ = 17, specialBackgroundEffectOffsetY = -50;
constexpr const char* tutorialSetting = "OsoujiTutorial";

}  // namespace

void CleanPlayManager::OnCreate() {
  for (SceneObject* part : {&backgroundGroup->GetObject(), backSpriteEffectRoot.Get()})
    part->SetParent(backSpriteRoot.Get(), false);
  for (SceneObject* part :
       {&ownSpineContainer->GetObject(), &enemies->GetObject(), skillUsePos.Get(), sceneEffectRoot.Get()})
    part->SetParent(frontSpriteRoot.Get(), false);
  for (SceneObject* part : {&characterSlot->GetObject(), characterPos.Get()})
    part->SetParent(&ownSpineContainer->GetObject(), false);
  // The aura and the character's hit box start switched off; SpecialAttackReady turns them on when
  // the gauge is full.
  SetSpecialSkillPossible(false);
  gauge->GetObject().SetParent(characterSlot->SpecialGauge().Get(), false);
  hunter.slot = &characterSlot->GetObject();
  hunter.gaugeObject = characterSlot->SpecialGauge();
  hunter.baseScale = hunter.slot->GetTransform().Scale();
  // UpdateSkillAttack recognises the character by this very name, so the two must change together.
  hunter.slot->SetName("CharacterSlot");
  if (Util::ViewUtil::IsIphoneX()) SetIPhoneXPosition();
  StartTask(LoadBackground());
  // Sent last, so that whoever receives the instance finds the parts in place. The background may
  // still be loading then.
  TellScreen(&ICleanPlayEventHandler::OnSendInstance, Ref(this));
}

void CleanPlayManager::SetIPhoneXPosition() {
  for (SceneObject* root : {backSpriteRoot.Get(), frontSpriteRoot.Get()})
    root->GetTransform().SetStagePosition({0, 0, IphoneXSpriteRootPositionZ});
}

// --- The beginning

void CleanPlayManager::SetSpecialBackgroundEffectPrefab(Ptr<Prefab> prefab, int numerator, int denominator) {
  specialBackgroundEffectPrefab = std::move(prefab);
  cleanSpecialBackgroundEffectRateNumerator = numerator;
  cleanSpecialBackgroundEffectRateDenominator = denominator;
}

// The job and the card are stored first, because the gauge and InitAsync read them. The tutorial
// flags must be settled before the opening comment, which is left out while an explanation is
// still due.
void CleanPlayManager::OnPlay(int points, Weapon card, Job job, bool isTutorial) {
  currentSpecialPoint = points;
  cardModel = std::move(card);
  characterModel = std::move(job);
  ReadTutorialFlags(isTutorial);
  gauge->HangFor(characterModel->CharacterMstId());
  StartTask(InitAsync());
  const auto& run = CleanDataManager::Instance();
  TellScreen(&ICleanUiEventHandler::OnStartInit, *UserModelRepository::GetOwn(), run.CleanGeneral->timeLimit,
             run.CleanData->elapsedTime, cleanStartDelay);
  if (!IsAnyTutorialLeft()) TellScreen(&ICleanUiEventHandler::OnCharacterCommentInit, CleaningStoryType::Start);
}

// It is explained once on each device, and only to a new player.
void CleanPlayManager::ReadTutorialFlags(bool isTutorial) {
  if (Preferences::Has(tutorialSetting) || !isTutorial) {
    tutorial1Play = tutorial2Play = tutorial3Play = false;
  } else {
    // Saved at the start and not after the last explanation, so a cleaning that is broken off
    // doesn't bring the tutorial back. The three flags keep their initial true.
    Preferences::SetInt(tutorialSetting, 1);
  }
}

Routine CleanPlayManager::LoadBackground() {
  // If no picture comes back, the background keeps the sprite it has.
  if (const auto picture = co_await BackgroundAssetLoader::LoadQuestBackgroundTexture(background))
    backgroundGroup->SetSprite(picture);
}

Routine CleanPlayManager::InitAsync() {
  enemies->targetEnemy.clear();  // not later: the first wave doesn't wait for the figure
  characterSlot->UserId = UserModelRepository::GetOwn()->userId;
  avatar = QuestBattle::StageAvatars::AddFigure(characterSpine, *characterSlot, characterSpineSize);
  avatar->GetObject().SetTag("Spine");
  avatar->SetMeshSortingOrder(figureOrder, Layer::UpperFrontSprite);
  avatar->Initialize(characterModel, cardModel, {characterSpineSize, characterSpineSize}, {}, false,
                     characterModel->IsSpiritTypeUltimateArt());
  // The card may be null; skillEffectType then keeps its zero value, which still picks a sound and
  // an effect.
  if (cardModel) skillEffectType = Hunt::SkillEffectOf(cardModel->WeaponType(), true);
  avatar->MecanimEvents()->characterUseType = SpineMecanimEvents::GameType::Clean;
  characterSlot->Init(cleanResourceData);
  hunter.animator = avatar->Animator();
  hunter.animator->SetBool("NoBackStep", true);
  if (characterModel->PartnerNum() >= 0 || characterModel->Motion() == Data::Mst::MotionType::CharacterType9)
    characterSlot->spineCharacterShadow->GetObject().SetActive(false);
  AddSpecialBackgroundEffect();

  // The skins, the partners and the gauge have to wait until both the figure and its spirit are
  // set up.
  co_await Until([this] { return avatar->IsSetuped() && avatar->IsSpiritSetuped(); });
  hunter.animator->SetBool("NoBackStep", true);  // a job's own motions start the animator anew
  CreatePartners();
  ownSpineContainer->SetTrigger("Start");
  PlayCleanStartEffect();
  CleanBattleStart();
}

void CleanPlayManager::AddSpecialBackgroundEffect() {
  if (!specialBackgroundEffectPrefab) return;
  const auto effect = specialBackgroundEffectPrefab->Instantiate(backSpriteEffectRoot.Get());
  // Kept off while its position and particle rate are set, so that it doesn't begin with the
  // prefab's own values.
  effect->SetActive(false);
  Transform& transform = effect->GetTransform();
  // The offset is added to the prefab's own position: a y of 10 becomes -40.
  transform.SetAnchoredPosition(transform.AnchoredPosition() + Vector2{0, specialBackgroundEffectOffsetY});
  if (const auto rate = effect->GetComponent<View::Common::EffectParticleRateSetting>())
    rate->SetRate(cleanSpecialBackgroundEffectRateNumerator, cleanSpecialBackgroundEffectRateDenominator);
  effect->SetActive(true);
}

// A negative number means no partners, and the figure keeps its skin. Otherwise the figure wears
// skin 1 and the partners go on from 2, so index 0 gets skin 2 and index 1 gets skin 3.
void CleanPlayManager::CreatePartners() {
  const int partnerNum = characterModel->PartnerNum();
  if (partnerNum >= 0) avatar->SetInitialSkin(1);
  const auto dress = [](SceneObject& figure, int index) {
    figure.GetTransform().SetScale({characterSpineSize, characterSpineSize});
    const auto partner = figure.GetComponent<SpineAvatar>();
    partner->SetMeshSortingOrder(partnerOrder, Layer::UpperFrontSprite);
    partner->SetInitialSkin(index + 2);
  };
  hunter.companions.Create(partnerNum, *partnerCharacterPrefab, avatar->GetObject(), *characterPos, hunter.baseScale,
                           dress);
}

void CleanPlayManager::PlayCleanStartEffect() {
  constexpr float lifeTime = 3;
  const auto effect = SceneObject::Instantiate(*characterAppearEffect, sceneEffectRoot.Get());
  effect->SetActive(true);
  effect->GetTransform().SetMirrored(true);
  effect->GetTransform().SetStagePosition(characterSlot->Position());
  View::Common::EffectDelFactory::AddEffectDelComponent(effect, true, lifeTime);
}

void CleanPlayManager::CleanBattleStart() {
  hunter.Face(1);
  // The character goes to the origin of its container before CreateGaugeBall reads its centre, as
  // the gauge is created at that point.
  hunter.slot->GetTransform().SetLocalStagePosition({});
  StartTask(CreateGaugeBall());
}

// --- Each frame

void CleanPlayManager::OnUpdate() {
  // Checked before all else: after PlayStop no touch, run or change of wave begins from here.
  if (forceStop) return;
  if (!playCheck || isPause) {
    // While the third tutorial waits for its touch, the special attack can be started even with
    // the clock stopped, though not during a pause.
    if (tutorial3Control && !isPause) UpdateSkillAttack();
    return;
  }
  if (liveEnemyCountCheck) {
    UpdateSkillAttack();
    // Starting the special attack sends messages to the screen, and an answer may call
    // BattlePlayable(false). The same touch must not mark enemies after that.
    if (!playCheck) return;
    UpdateTargeting();
    if (enemies->IsEmpty()) {
      // Cleared at once, or the next frame would find the field still empty and start a second
      // change of wave.
      liveEnemyCountCheck = false;
      Log::Warning("Wave Clear, Go to next Wave");
      // Counts as a run, which holds back MoveToFirstTarget and the special attack until
      // WaveMoveEndCharacterStop clears it.
      characterMoveCheck = true;
      hunter.companions.Stop();
      StartTask(WaveMoveStart(0.3f));
      return;
    }
  }
  // Outside the check of liveEnemyCountCheck, so a queue can still be worked off while new touches
  // don't count.
  if (!characterMoveCheck && !enemies->targetEnemy.empty()) MoveToFirstTarget();
  hunter.companions.Follow(characterSlot->Position(), characterMoveCheck, Time::Delta(), Ease::InQuad);
  // The chain also ends when the character has caught up with the marks, even if the finger is
  // still down.
  if (enemies->targetEnemy.empty()) enemies->connectCount = 1;
}

void CleanPlayManager::BattlePlayable(bool enable) {
  playCheck = enable;
  // Set by either value of enable and not taken back here, so a stopped clock doesn't make the
  // pause unavailable again.
  isPauseAvailable = true;
  if (!enable) hunter.companions.Stop();
}

void CleanPlayManager::CleanEnd() {
  PlayVoice(CleanVoiceType::WIN);
  hunter.companions.Stop();
}

void CleanPlayManager::ScreenCameraShakeWithTime(float term) {
  for (auto* shake : {cameraGroup->frontShake.Get(), cameraGroup->backShake.Get()}) shake->shakeTime = term;
}

// --- From one wave to the next

Routine CleanPlayManager::EnemyInstantiate(float waitTime, float delay) {
  co_await Seconds(waitTime);
  const auto& wave = *CleanDataManager::Instance().CleanWaveData;
  co_await enemies->Place(wave.normalEnemyCount, wave.rareEnemyCount, delay);
  co_await MenuClickPossible(0.01f, true);
}

Routine CleanPlayManager::MenuClickPossible(float waitTime, bool val) {
  constexpr size_t shownTargets = 3;
  co_await Seconds(waitTime);
  // The first tutorial gets the screen positions of up to three enemies, fewer if fewer stand. It
  // is prepared before touches begin to count.
  if (std::exchange(tutorial1Play, false)) {
    ICleanUiEventHandler::Places tutorialTargetPos;
    for (const Slot& slot : enemies->Occupied())
      if (tutorialTargetPos.size() < shownTargets) tutorialTargetPos.push_back(ToScreen(slot->enemy->Selected()));
    TellScreen(&ICleanUiEventHandler::OnTutorial01Prepare, tutorialTargetPos);
  }
  liveEnemyCountCheck = val;
}

// The wave is reported before the first wait, so the answer with the next one can arrive during
// the slide. The slide of the background and the character's run start together, and WaveMoveEnd
// follows when the run is over.
Routine CleanPlayManager::WaveMoveStart(float waitTime) {
  constexpr float stopDelay = 0.4f;
  TellScreen(&ICleanUiEventHandler::OnPauseSetting, true);
  hunter.companions.ForgetTrail();
  if (std::exchange(tutorial2Play, false))
    TellScreen(&ICleanUiEventHandler::OnTutorialPlayPosExchange, 2, ICleanUiEventHandler::Places());
  StaminaBattleWaveEnd();
  co_await Seconds(waitTime);
  // With no unmarked enemies counted, UpdateSkillAttack refuses a special attack until the count
  // rises again.
  enemies->enemyCountCheck = 0;
  backgroundGroup->SlideBackground(slideTime);
  const Tween run = hunter.RunToNextWave(slideTime);
  // Runs beside the awaited tween: the running pose ends after 0.4 seconds, while the slide is
  // given 0.6.
  StartTask(WaveMoveEndCharacterStop(stopDelay));
  co_await run;
  co_await WaveMoveEnd();
}

void CleanPlayManager::StaminaBattleWaveEnd() {
  const auto& run = CleanDataManager::Instance();
  // Noted before the message goes out. If a receiver changed waveNum first, WaveMoveEnd would
  // compare the new number with itself and wait for ever.
  currentWave = run.CleanWaveData->waveNum;
  // A copy, so the message carries this wave's gains even if a receiver resets them while it is
  // being sent.
  const auto gained = *run.CleanWaveGainData;
  TellScreen(&ICleanEventHandler::OnCleanWaveEnd, currentWave, gained.gainAp, gained.gainExp, gained.gainEnemyDown,
             currentSpecialPoint);
}

Routine CleanPlayManager::WaveMoveEndCharacterStop(float waitTime) {
  co_await Seconds(waitTime);
  characterMoveCheck = false;
  hunter.StopRunning();
}

// The clock stands until the server has named the next wave.
Routine CleanPlayManager::WaveMoveEnd() {
  co_await Until([this] { return CleanDataManager::Instance().CleanWaveData->waveNum != currentWave; });
  if (forceStop) co_return;
  // The pause is lifted even when the time is up; in that case the next line leaves without
  // placing enemies.
  TellScreen(&ICleanUiEventHandler::OnPauseSetting, false);
  if (!playCheck) co_return;  // the time is up
  // If the gauge isn't full, the flag stays set and the explanation waits for a later wave.
  // Enemies are placed after it as well, because the special attack needs at least one unmarked.
  if (tutorial3Play && specialSkillPossible) ShowTutorial3();
  co_await EnemyInstantiate(0.01f, enemyDelay);
}

void CleanPlayManager::ShowTutorial3() {
  tutorial3Play = false;
  TellScreen(&ICleanUiEventHandler::OnTutorialPlayPosExchange, 3,
             ICleanUiEventHandler::Places{ToScreen(characterSlot->CenterPos())});
  TellScreen(&ICleanUiEventHandler::OnPauseSetting, true);
  // Lets OnUpdate accept the touch on the character while the clock stands; UpdateSkillAttack
  // clears it when the attack starts.
  tutorial3Control = true;
}

// --- Small things

Vector2 CleanPlayManager::ToScreen(const Ref<SceneObject>& object) const {
  return cameraGroup->frontSpriteCamera->WorldToScreen(PlaceOf(object));
}

void CleanPlayManager::PlayVoice(CleanVoiceType type) {
  // The screen answers through this reference. Without an answer it stays false and the voice
  // plays; while a comment shows, the character keeps silent.
  bool isComment = false;
  CurrentScreen::Send<ICleanUiEventHandler>([&](auto& screen) { screen.OnGetIsComment(isComment); });
  if (isComment) return;
  // The order is that of CleanVoiceType, so SKILL, at index 1, calls PlaySpecialRandom. A value
  // added to the enum needs its line at the same place.
  constexpr void (*lines[])(int, int, int) = {
      &CharacterVoiceManager::PlayKillRandom, &CharacterVoiceManager::PlaySpecialRandom,
      &CharacterVoiceManager::PlaySpecialMax, &CharacterVoiceManager::PlayWinRandomClean};
  // Other voices are cut off first, so that two lines don't overlap.
  SoundManager::Instance()->StopVoiceAll();
  lines[static_cast<size_t>(type)](characterModel->CharacterUniqueId(), characterModel->CharacterMstId(),
                                   characterModel->CharacterVoiceId());
}

}  // namespace Varek::Manager::Clean
