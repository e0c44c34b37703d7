/*
 * Folds floor and wall and runs the changes between field, ship and recovery. The sequences share
 * a pattern: they start turns and waits, tell the current screen about covers and sliding, switch
 * object and sky through ShowField, and call back at the end. Derived sceneries join in through
 * FoldAway, HideFolded, StandUp and OpenFloor; HideFolded follows FoldAway only after the waits,
 * so that the folding can be seen. What the way to a ship has moved and hidden stays so until
 * ChangeSiegeToFieldSequence brings it back.
 */
#include "game/view/background/FoldingBackground.h"

#include "engine/stage/Fold.h"
#include "game/data_asset/GvgBattleResourceData.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattlePlayEventHandler.h"

namespace Varek::View::Background {

using EventHandler::Battle::IBattleEventHandler;
using EventHandler::GvgBattle::IGvgBattlePlayEventHandler;

namespace {

// Multiplied by side only in x: side 1 moves the stage 60 to the left, side -1 60 to the right,
// and both lower it by 1.5.
constexpr Vector2 wayToShip{-60, -1.5f};
constexpr float openingDelay = 0.2f, openingTime = 1, returnTime = 0.5f;

}  // namespace

Routine FoldingBackground::SetupAsync(Ref<DataAsset::GvgBattleResourceData> resourceData, int backgroundType,
                                      Callback<> callback) {
  gvgBattleResourceData = resourceData;
  // The callback goes with the base setup, which runs as a coroutine of its own; the end of this
  // routine does not mean that the scenery is ready.
  StartCoroutineFromController(BackgroundBase::SetupAsync(resourceData, backgroundType, std::move(callback)));
  // Outside this object the sky neither slides nor vanishes with it, which is why ShowField
  // switches it separately.
  BackgroundSky->SetParent(GetObject().Parent(), true);
  co_return;
}

// --- Folding

void FoldingBackground::Fold(const Ref<SceneObject>& object, Vector2 angles) {
  object->NeedComponent<Engine::Fold>()->SetAngles(angles);
}

Tween FoldingBackground::Turn(const Ref<SceneObject>& object, Vector2 angles, float seconds, float delay, Ease ease) {
  return Engine::Fold::Turn(*object, angles, seconds).SetDelay(delay).SetEase(ease);
}

void FoldingBackground::ShowFloorHalves(Floor& halves, bool isOpen) {
  Fold(&halves.FloorLeft->GetObject(), {0, isOpen ? 0 : -foldedAngle});
  Fold(&halves.FloorRight->GetObject(), {0, isOpen ? 0 : foldedAngle});
}

Tween FoldingBackground::OpenFloorHalves(Floor& halves) {
  Turn(&halves.FloorRight->GetObject(), {}, openingTime, openingDelay);
  // Both halves have the same time and delay, so the end of the left one, after 1.2 seconds,
  // stands for both.
  return Turn(&halves.FloorLeft->GetObject(), {}, openingTime, openingDelay);
}

void FoldingBackground::DisableOpening(bool disable, bool) { ShowFloorHalves(*floor, disable); }

void FoldingBackground::PlayOpening(BackgroundOpening opening) { OpenFloor(std::move(opening)); }

void FoldingBackground::OpenFloor(BackgroundOpening opening) {
  OpenFloorHalves(*floor).OnComplete([this, opening = std::move(opening)] {
    OpeningAction(opening);
    BackgroundBattleHokori->SetActive(true);
  });
}

// --- The changes of mode

void FoldingBackground::CoverChange(const Ref<SceneObject>& effect, bool spModeCheck) const {
  if (spModeCheck || !effect) return;
  const auto cover = SceneObject::Instantiate(*effect);
  CurrentScreen::Send<IBattleEventHandler>([&](auto& screen) { screen.OnSetEffect(cover, 0); });
}

void FoldingBackground::ShowField(bool isShown, bool isSkyShown, bool isReviving) {
  GetObject().SetActive(isShown);
  BackgroundSky->SetActive(isSkyShown);
  CurrentScreen::Send<IGvgBattlePlayEventHandler>(
      [&](auto& screen) { screen.OnRevivalBackgroundActivate(isReviving); });
}

static void LetSlide(bool enable) {
  CurrentScreen::Send<IGvgBattlePlayEventHandler>([&](auto& screen) { screen.OnSlideScreen(enable); });
}

Routine FoldingBackground::ChangeFieldToSiegeSequence(float moveTime, float viewWaitTime, float blurTime, bool,
                                                      Callback<> callback) {
  return MoveToShip(1, HasWindToShip(), moveTime, viewWaitTime, blurTime, std::move(callback));
}

Routine FoldingBackground::MoveToShip(float side, bool hasWind, float moveTime, float viewWaitTime, float blurTime,
                                      Callback<> callback) {
  // Started now and awaited further down, so the wall falls during the wait. With moveTime 2 and
  // 1.5 for view and blur together, sliding is switched off at 1.5 and the callback comes at about
  // 2 seconds.
  const Tween fall = Turn(&BackgroundBattleWall->GetObject(), {side * 90, 0}, moveTime);
  FoldAway(moveTime);
  BackgroundSky->SetActive(true);
  if (hasWind && moveEnemyShipWindEffect) {
    const Transform& ground = BackgroundBattleFloor->GetTransform();
    // Placed on the floor and scaled like it before it is switched on, so that it does not first
    // appear at an old position.
    moveEnemyShipWindEffect->GetTransform().SetLocalStagePosition(ground.LocalStagePosition());
    moveEnemyShipWindEffect->GetTransform().SetScale(ground.Scale());
    moveEnemyShipWindEffect->SetActive(true);
    StartCoroutineFromController(PlaySeGvgMoveGuildShipWind());
  }
  Tween::Move(GetObject(), {side * wayToShip.x, wayToShip.y}, moveTime).SetEase(Ease::InQuad);
  co_await Seconds(viewWaitTime + blurTime);
  LetSlide(false);
  ShowField(true, true, false);
  co_await fall;
  // Hidden only once it lies flat.
  BackgroundBattleWall->GetObject().SetActive(false);
  HideFolded();
  if (callback) callback();
}

Routine FoldingBackground::ChangeFieldToRecoverySequence(float viewWaitTime, float blurTime, bool spModeCheck,
                                                         Callback<> callback) {
  FoldAway(returnTime);
  co_await Seconds(viewWaitTime);
  // The cover goes out blurTime before the field is switched off, so that the switch happens
  // behind it.
  CoverChange(gvgBattleResourceData->modeChange, spModeCheck);
  co_await Seconds(blurTime);
  LetSlide(false);
  ShowField(false, false, true);
  HideFolded();
  if (callback) callback();
}

Routine FoldingBackground::ChangeSiegeToFieldSequence(float viewWaitTime, float blurTime, bool spModeCheck,
                                                      Callback<> continueCallback, Callback<> callback) {
  co_await Seconds(viewWaitTime);
  if (moveEnemyShipWindEffect) moveEnemyShipWindEffect->SetActive(false);
  StopSeGvgMoveGuildShipWind();
  // MoveToShip left the wall inactive and turned, so it is switched on before it turns back.
  BackgroundBattleWall->GetObject().SetActive(true);
  Turn(&BackgroundBattleWall->GetObject(), {}, returnTime, 0, Ease::OutQuad);
  StandUp(returnTime);
  Tween::Move(GetObject(), {}, returnTime).SetEase(Ease::OutQuad);
  CoverChange(gvgBattleResourceData->modeChange, spModeCheck);
  // Called at the start of the blur, while callback waits for its end.
  if (continueCallback) continueCallback();
  co_await Seconds(blurTime);
  LetSlide(true);
  ShowField(true, IsSkyShownOnField(), false);
  if (callback) callback();
}

Routine FoldingBackground::ChangeRecoveryToFieldSequence(float viewWaitTime, float blurTime, bool spModeCheck,
                                                         Callback<> callback) {
  CoverChange(gvgBattleResourceData->whiteoutChange, spModeCheck);
  co_await Seconds(viewWaitTime);
  CoverChange(gvgBattleResourceData->modeChange, spModeCheck);
  StandUp(blurTime);
  co_await Seconds(blurTime);
  LetSlide(true);
  ShowField(true, IsSkyShownOnField(), false);
  if (callback) callback();
}

// --- For developers

void FoldingBackground::BigOff() {
  SwitchForDebug(BackgroundBattleWall->GetObject());
  SwitchForDebug(*BackgroundBattleFloor);
}

void FoldingBackground::EffectOff() {
  // Gathered at the first call, with the inactive ones, and kept; the check below passes over
  // references that have become empty since.
  if (particles.empty())
    for (const auto& fountain : GetObject().GetComponentsInChildren<Particles>(true))
      particles.emplace_back(&fountain->GetObject());
  for (const auto& fountain : particles)
    if (fountain) SwitchForDebug(*fountain);
}

void FoldingBackground::ObjectOff() {
  // Each is flipped from its own state, so two that differ go on differing.
  for (const auto& ornament : BackgroundBattleWall->Circle) SwitchForDebug(ornament->GetObject());
}

}  // namespace Varek::View::Background
