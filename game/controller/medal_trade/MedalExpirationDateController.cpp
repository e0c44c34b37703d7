#include "game/controller/medal_trade/MedalExpirationDateController.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/net/item/ItemApi.h"

namespace Varek::Controller::MedalTrade {

SCENE("MedalExpirationDate", MedalExpirationDateController);

Routine MedalExpirationDateController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  const auto answer = co_await ItemApi::GetTimeLimitedItemDataList(itemMstId, {}, ShowErrors());
  if (!answer) co_return;
  const auto& rows = answer->timeLimitedItemDataList;
  medalExpirationDateView->SetData({rows.begin(), rows.end()});
  medalExpirationDateView->SetUi();
  co_await Appear();
}

}  // namespace Varek::Controller::MedalTrade
