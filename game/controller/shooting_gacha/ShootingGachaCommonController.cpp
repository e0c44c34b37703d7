/*
 * Takes over the gallery data handed to a list and brings the list onto the screen. Open raises
 * the mask, fills the list if there is data, and starts the move-in a frame later.
 */
#include "game/controller/shooting_gacha/ShootingGachaCommonController.h"

#include "game/event_handler/common/IEventMask.h"

namespace Varek::Controller::ShootingGacha {

void ShootingGachaCommonController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) getShootingGachaTopRes = initial->getShootingGachaTopRes;
}

void ShootingGachaCommonController::ShowCardDetail(int cardMstId) {
  OnPressCardInternal(cardMstId, 0, {}, true, true, true);
}

void ShootingGachaListController::OnTransitionSceneBackStart() {
  // Read and cleared when the gallery page opens next, which then keeps the chosen probability
  // instead of resetting it.
  isMustUseProbabilitySettings = true;
  BaseController::OnTransitionSceneBackStart();
}

Routine ShootingGachaListController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  if (getShootingGachaTopRes) Fill();
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

}  // namespace Varek::Controller::ShootingGacha
