/*
 * Opens a quest battle's stage and answers questions about its cameras. ExecutePlay starts a
 * routine that readies the avatars of both sides, waits for the last of them and for the caller's
 * loading, and then opens the picture with a close-up of the player's own character. That close-up
 * ends through StartStageZoomEnd, either directly or from within PlayEndingEffect. Meanwhile
 * zoomPlayerActCheck stays raised, and CheckAnyCameraZoom reports it so that skill close-ups hold
 * off.
 */
#include "game/manager/quest_battle/stage/QuestBattlePlayManager.h"

#include "game/config/LoadedConfig.h"
#include "game/controller/quest_battle/QuestBattleController.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/quest_battle/stage/QuestBattleStage.h"
#include "game/manager/se/SeManager.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "game/view/effect/EndingEffect.h"

namespace Varek::Manager::QuestBattle {

using namespace Stage;

SCENE("QuestBattlePlay", QuestBattlePlayManager);
SCENE("GveBattlePlay", QuestBattlePlayManager);
SCENE("PelqQuestBattlePlay", QuestBattlePlayManager);

namespace {

constexpr float openingDegrees = 10, openingHoldTime = 1, openingReturnTime = 0.6f;
constexpr int darkeningTrigger = 5;
constexpr const char* endingArrivalPath = "Prefab/Varek/battle_effect_prefab/battle_effect_vfxb_99999";

// False as well when the screen has no QuestBattleController; the stage then opens in the ordinary
// way.
bool IsCreator() {
  const auto battle = CurrentScreen::Get()->GetComponent<QuestBattleController>();
  return battle && battle->QuestStartType() == QuestStartType::CreateBattle;
}

}  // namespace

// The light that gathers on the player at the start of the last stage.
class EndingArrival : public Component {};
PREFAB(endingArrivalPath, EndingArrival);

QuestBattlePlayManager::QuestBattlePlayManager() = default;
QuestBattlePlayManager::~QuestBattlePlayManager() = default;

void QuestBattlePlayManager::OnCreate() {
  CurrentScreen::Send<IQuestBattlePlayEventHandler>([&](auto& screen) { screen.OnSendInstance(this); });
}

// The exchange lowers the flag as it is read, so one request sets the background up once and not
// on each frame.
void QuestBattlePlayManager::OnUpdate() {
  if (std::exchange(ChangeBackgroundRandom, false)) Init();
}

void QuestBattlePlayManager::Init() { scenery->StartTask(scenery->SetupBackground(StageMst())); }

void QuestBattlePlayManager::PreloadEffect() {
  for (const auto& effect : scenery->questBattleResourceData->SpecialAttackEffect())
    effect->GetComponent<Effect>()->Load();
}

void QuestBattlePlayManager::ExecutePlay(std::function<bool()> loadEndFun, Callback<> enemyCallback) {
  StartTask(StartStageInit(std::move(loadEndFun), std::move(enemyCallback)));
}

// Both callbacks are taken by value because the routine outlives the call that started it.
// loadEndFun is called unchecked and must not be empty; enemyCallback may be.
Routine QuestBattlePlayManager::StartStageInit(std::function<bool()> loadEndFun, Callback<> enemyCallback) {
  const auto toScreen = [self = Ref(this)](Vector3 place) { return self->GetTargetPositionAtFrontCamera(place); };
  CurrentScreen::Send<IQuestBattlePlayEventHandler>(
      [&](auto& screen) { screen.OnSetTargetPositionAtFrontCameraDelegate(toScreen); });
  if (const auto& boss = QuestBattleDataManager::Instance().GveUniteEnemy; boss && questType == QuestType::Gve)
    scenery->backgroundGroup->RaidBattleFarBgColorChange(boss->skyColorRed, boss->skyColorGreen, boss->skyColorBlue);
  // The avatars need their scenery and quest type before either side is built. enemyCallback waits
  // until both sides are ready.
  avatars->Init(scenery, questType, LoadedConfig::IsTembrixStage(StageMstId()));
  co_await avatars->LhsMemberInit();
  co_await RhsMemberInit(false, 0);
  if (enemyCallback) enemyCallback();
  AnnounceEnemies();
  while (!avatars->IsLastAvatarBegun() || !loadEndFun()) co_await NextFrame();
  // The loop's test stops at its first half, so loadEndFun is not asked before the last avatar has
  // begun.
  StartStageCameraInit(openingHoldTime);
}

// The masks go before the check for the player's character, so the stage is uncovered even without
// one; it then has no close-up or entrance effects.
void QuestBattlePlayManager::StartStageCameraInit(float stayZoomTime) {
  const bool isEnding = Model::QuestOutBattle::EndingQuest::IsEndingQuestStage10(StageMstId());
  if (isEnding) {
    EventMaskCanvas::Instance()->Hide(MaskType::Ending);
    EventMaskCanvas::Instance()->SetColor(false);
  }
  EventMaskCanvas::Instance()->Hide(MaskType::Tips);
  const Avatar own = avatars->MyCharacter();
  if (!own) return;

  ZoomOnMyCharacter();
  // The ending effect brings the cameras back itself about 1.8 seconds in. The ordinary return,
  // due after 1 second, would pull them away before that.
  if (isEnding && IsCreator()) {
    StartTask(PlayEndingEffect());
  } else {
    StartStageZoomEnd(stayZoomTime, openingReturnTime);
  }
  SeManager::PlayQuestPlayerAppearSe();
  if (own->standPositionNumber > 1)
    CurrentScreen::Send<IQuestBattlePlayEventHandler>(
        [&](auto& screen) { screen.OnViewJoinMemberCheck(own->buffPos2); });
  const auto& resources = *scenery->questBattleResourceData;
  ScreenAroundDarkEffect(
      SceneObject::Instantiate(*resources.AttackChargeEffect().at(0), scenery->sceneEffectRoot.Get()), own->Position());
  scenery->ShowEffect(*resources.TransportCharacterEffect(), {.place = own->Position()});
}

// Needs the player's character to exist, as MiddleOf reads it unchecked. StartStageZoomEnd has to
// follow, or the flag stays up and skill close-ups stay blocked.
void QuestBattlePlayManager::ZoomOnMyCharacter() {
  zoomPlayerActCheck = true;
  cameraGroup->JumpTo(MiddleOf(avatars->MyCharacter()), openingDegrees);
}

void QuestBattlePlayManager::StartStageZoomEnd(float delay, float movingTime) {
  cameraGroup->Return(delay, movingTime, [this] { zoomPlayerActCheck = false; });
}

// The light appears after one frame, the effect plays and the cameras start back 1.8 seconds
// later, and the flag falls after another 1.6, so it is up for roughly 3.4 seconds.
Routine QuestBattlePlayManager::PlayEndingEffect() {
  IsPlayEndingEffect = true;
  const auto anchor = avatars->PartyPlace(1);
  const auto effect = cameraGroup->backSpriteCamera->GetObject().AddComponent<View::Effect::EndingEffect>();
  effect->Initialize(anchor, cameraGroup->backSpriteCamera);
  co_await NextFrame();
  StageScenery::Present(*Prefabs::Instantiate(endingArrivalPath, anchor.Get()), {.place = {0, 1}});
  co_await Seconds(1.8f);
  effect->Play();
  StartStageZoomEnd(0, 1);
  co_await Seconds(1.6f);
  IsPlayEndingEffect = false;
}

float QuestBattlePlayManager::PlayCameraFieldOfView() const { return StageCamera::PlayCameraFieldOfView(); }

bool QuestBattlePlayManager::CheckAnyCameraZoom() const {
  return zoomPlayerActCheck || zoomBossActCheck || zoomBossGeneralCheck;
}

void QuestBattlePlayManager::ScreenCameraShakeWithTime(float term) { cameraGroup->Shake(term); }

Ray QuestBattlePlayManager::TouchPositionRay(Vector2 screenPoint) const {
  return cameraGroup->frontSpriteCamera->ScreenPointToRay(screenPoint);
}

Vector3 QuestBattlePlayManager::FrontspriteWorldToScreen(Vector3 place) const {
  return cameraGroup->frontSpriteCamera->WorldToScreen(place);
}

Vector3 QuestBattlePlayManager::GetTargetPositionAtFrontCamera(Vector3 place) const {
  return FrontspriteWorldToScreen(place);
}

void QuestBattlePlayManager::ScreenAroundDarkEffect(Ref<SceneObject> effectBlack, Vector3 pos) {
  if (!effectBlack) return;
  SetEffect(effectBlack);
  StageScenery::Present(*effectBlack, {.place = pos, .isMirrored = true, .trigger = darkeningTrigger, .lifeTime = 3});
}

void QuestBattlePlayManager::SetEffect(Ref<SceneObject> effect) {
  effect->SetParent(scenery->sceneEffectRoot.Get(), false);
}

void QuestBattlePlayManager::SetFrontScreenEffect(Ref<SceneObject> effect) {
  effect->SetParent(scenery->frontScreenEffectRoot.Get(), false);
}

}  // namespace Varek::Manager::QuestBattle
