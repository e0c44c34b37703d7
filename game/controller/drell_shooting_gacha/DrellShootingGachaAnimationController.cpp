/*
 * Plays the movie of a draw and then moves on to the result scene, handing over the draw's
 * response unchanged.
 */
#include "game/controller/drell_shooting_gacha/DrellShootingGachaAnimationController.h"

#include "common/manager/sound/SoundManager.h"
#include "game/manager/bgm/BgmManager.h"

namespace Varek::Controller::DrellShootingGacha {

SCENE("DrellShootingGachaAnimation", DrellShootingGachaAnimationController);

void DrellShootingGachaAnimationController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) res = initial->res;
}

void DrellShootingGachaAnimationController::OnStart() {
  SoundManager::Instance()->StopAll();
  view->PlayMovie(res.animationMoviePath);
}

void DrellShootingGachaAnimationController::OnUpdate() {
  if (movieEndChecked || !view->HasMovieEnded()) return;
  // Set before the move starts, because further updates may still come in and would start the
  // music and the transition a second time.
  movieEndChecked = true;
  BgmManager::PlayCommon();
  DoNotAddQueueDataTransitionSceneStart(SceneType::DrellShootingGachaResult, DrellShootingGachaResultInitialData{res});
}

}  // namespace Varek::Controller::DrellShootingGacha
