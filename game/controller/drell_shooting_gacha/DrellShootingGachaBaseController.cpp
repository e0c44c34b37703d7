/*
 * Holds the steps that the scenes share: taking over the top response they are opened with,
 * checking the item masters and handling failed calls.
 */
#include "game/controller/drell_shooting_gacha/DrellShootingGachaBaseController.h"

#include "game/model/item/ItemMstModel.h"

namespace Varek::Controller::DrellShootingGacha {

void DrellShootingGachaBaseController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) getDrellShootingGachaTopRes = initial->getDrellShootingGachaTopRes;
}

void DrellShootingGachaBaseController::OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) {
  OnPressCardInternal(cardMstId, cardDataId, view, true, true, true);
}

void DrellShootingGachaBaseController::CheckItemMasters() {
  CheckMasterInfo(ItemMstModelRepository::GetItemMstModelList());
}

void DrellShootingGachaBaseController::TellAndGoHome(const std::vector<BriscResError>& errors) {
  // The way home hangs on the popup's callback, so the player can read the errors first.
  OnShowErrorPopup(errors, [this] { OnTransitionSceneStart(SceneType::Mypage); });
}

}  // namespace Varek::Controller::DrellShootingGacha
