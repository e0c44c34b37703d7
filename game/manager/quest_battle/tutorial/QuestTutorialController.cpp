/*
 * Starts the tutorial battle, runs its frame and offers the display helpers that its states,
 * script and player actions share. At the start it finds the stage and then builds the graph of
 * states that carries the battle on. Each update lowers the cool time before it looks at touches.
 * Events about a character name only its status panel, so the stage is asked which figure owns it.
 */
#include "game/manager/quest_battle/tutorial/QuestTutorialController.h"

#include "common/core/ObjectExtension.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Time.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialStates.h"

namespace Varek::Manager::QuestBattle {

SCENE("QuestTutorialController", QuestTutorialController);
SCENE("QuestTutorialController", QuestTutorialStage);

namespace {
constexpr float showDamageDuration = 0.4f, showDamageDelay = 0.6f, showDamageDomoveYposition = 60;
constexpr float showBuffDuration = 0.3f;
constexpr int buffEffect = 3, debuffEffect = 4;
}  // namespace

void QuestTutorialController::OnCreate() {
  BaseController::OnCreate();
  uiMainView->isPunchSlowed = true;
  deck->controller = this;
  guideGroup->onGuideOut = {this, &QuestTutorialController::GuideOut};
}

void QuestTutorialController::Initialize(const BaseInitialData& data) {
  // Data of another kind is ignored, and the initial values stay as they were.
  if (const auto* given = data.As<InitData>()) initial = *given;
}

void QuestTutorialController::OnStart() {
  stage = SceneObject::FindFirst<QuestTutorialStage>();
  // The states reach the stage through this controller, so it is found and initialised before they
  // are added.
  stage->Init(this, statusUiRoot);
  spGauge->Show(spValueNow, spValueFull);
  states = GetObject().AddComponent<StateGraph>();
  AddQuestTutorialStates(*states);
}

void QuestTutorialController::OnUpdate() {
  const auto elapsed = static_cast<float>(Time::Delta());
  // With 0.01 seconds left, a frame of 0.016 gives 0 and not a negative time, and the touch check
  // below already accepts a touch in that same frame.
  coolTimeCheck = std::max(0.0f, coolTimeCheck - elapsed);
  CheckConnectAttack();
  Config::Battle::BattleConfig::AdvanceStatusAnimation(elapsed);
}

Ref<QuestTutorialFsmBase> QuestTutorialController::FsmBase() const {
  // The cast is unchecked: every state added to the graph has to derive from QuestTutorialFsmBase,
  // and one must be current when a caller uses the result.
  return static_cast<QuestTutorialFsmBase*>(states->CurrentState().Get());
}

StageScenery::Stage QuestTutorialController::StageMst() const {
  return Model::QuestOutBattle::QuestStageMstModelRepository::GetByQuestStageMstId(QuestStageMstId());
}

// --- The scenery

void QuestTutorialController::BlackScreenView() { blackImage->GetObject().SetActive(true); }

void QuestTutorialController::BlackViewSet(float endAlpha, float delayTime, float playTime, bool afterView) {
  // The image is switched on at once, so it covers the screen with its present alpha during the
  // delay too. A fade to 0 with afterView false uncovers the picture and then puts the image away.
  BlackScreenView();
  Tween::Fade(blackImage, endAlpha, playTime).SetDelay(delayTime).OnComplete([this, afterView] {
    blackImage->GetObject().SetActive(afterView);
  });
}

Routine QuestTutorialController::SetupBackground() {
  const auto master = StageMst();
  // The sheet has to be loaded before a cue from it can play. The music doesn't wait for the
  // picture.
  SoundManager::Instance()->LoadCueSheet(master->normalWaveBgmQueueSheetName);
  SoundManager::Instance()->Play(master->normalWaveBgmQueueSheetName, master->normalWaveBgmQueueName);
  co_await stage->scenery->SetupBackground(master);
}

// Unlike a quest's slide it doesn't wait for the effect: the script goes on, and would point at enemies still unseen.
Routine QuestTutorialController::MoveBackground(float duration, float delay) {
  co_await Seconds(delay);
  const auto& scenery = stage->scenery;
  scenery->GetComponent<View::Quest::BackgroundEffectParts>()->InitiateEffect(StageMst()->backgroundEffectResourceName,
                                                                              [] { Log::Debug("load complete"); });
  scenery->backgroundGroup->SlideBackground(duration);
}

// --- The display

void QuestTutorialController::WaveNumberView() {
  header->waveNumView->SetText(fmt::format("{}/{}", waveNumber, totalWaveNumber));
}

void QuestTutorialController::SpendSp(int cost) {
  // With 5 left, a cost of 10 gives 0.
  spValueNow = std::max(0, spValueNow - cost);  // the script refuses no action for its cost
  spGauge->Show(spValueNow, spValueFull);
}

void QuestTutorialController::SynchronizeStatusAnimation() {
  statusUiRoot->StartTask(statusUiRoot->SynchronizeStatusAnimationCoroutine());
}

void QuestTutorialController::ChatCreate(int playerNum, const std::string& text) {
  uiMainView->ShowChatText(text, Member(playerNum)->chatPos, stage->ToScreen());
}

void QuestTutorialController::ViewCharacterActionValue(Ref<QuestCharacterActionView> target, int damage, int property,
                                                       float typeSize, bool isMyCharacter) {
  uiMainView->ShowActionValue(damage, ActionFlag::Damage, Validness::Normal, AttackMeansType::None, typeSize,
                              target->damagePos->GetTransform().StagePosition(), stage->ToScreen(), true,
                              isMyCharacter);
}

// The sign of the level chooses everything: 10 shows buff sprite 0 and effect 3, a negative level
// debuff sprite 1 and effect 4. All four status icons get the same level.
void QuestTutorialController::ShowBuff(const Avatar& target, int level) {
  const auto mark = uiMainView->Show(uiMainView->uiResourceManager->buffAndDebuff);
  mark->Init(true, target->buffPos->GetTransform().StagePosition(), stage->ToScreen(), {}, Validness::Normal,
             AttackMeansType::None, QuestType::Quest);
  BuffSpriteMove(*mark, level > 0 ? 0 : 1, level);
  target->OnlyEffectInTutorial(level > 0 ? buffEffect : debuffEffect);
  target->statusGroupManagerQuest->AllIconMax(level, level, level, level);
}

void QuestTutorialController::BuffSpriteMove(View::Common::BattleBuffView& mark, int type, int value) {
  if (value > 0) mark.SetBuffSprite(type);
  if (value < 0) mark.SetDebuffSprite(type);
  const auto image = mark.BuffImage();
  // The three tweens run side by side: the mark has risen after 0.4 seconds, is opaque after 0.3,
  // begins to fade at 0.6 and is destroyed at 1.0. It is held by reference, so nothing else may
  // destroy it before then.
  Tween::MoveY(image, showDamageDomoveYposition, showDamageDuration).SetEase(Ease::InCubic);
  Tween::Fade(image, 1, showBuffDuration);
  Tween::Fade(image, 0, showDamageDuration).SetDelay(showDamageDelay).OnComplete([&mark] {
    mark.GetObject().Destroy();
  });
}

// --- Who falls

Routine QuestTutorialController::EnemyDieCheck(float delay) {
  // The count falls only after the delay, so whoever watches enemyCount sees the enemy gone later
  // than the call.
  co_await Seconds(delay);
  stage->enemyCount--;
}

void QuestTutorialController::OnQuestCharacterDie(Ref<QuestCharacterStatusUiView> characterStatus) {
  const Avatar fallen = stage->OwnerOf(characterStatus);
  // No figure may own the panel, and then there is nobody to fell.
  if (!fallen) return;
  Log::Debug("{}", WithColor("OnQuestCharacterDie", "lime"));
  fallen->QuestCharacterDie(true, stage->scenery->sceneEffectRoot, true);
}

void QuestTutorialController::OnQuestCharacterLive(Ref<QuestCharacterStatusUiView> characterStatus) {
  if (const Avatar risen = stage->OwnerOf(characterStatus)) risen->DeadCheck(false);
}

}  // namespace Varek::Manager::QuestBattle
