/*
 * Asks the server for the time-limited entries of the item that the screen was opened with and
 * passes them to the view.
 */
#include "game/controller/medal_trade/MedalExpirationDateController.h"

#include "engine/core/scene/SceneManager.h"
#include "game/net/item/ItemApi.h"

namespace Varek::Controller::MedalTrade {

SCENE("MedalExpirationDate", MedalExpirationDateController);

Routine MedalExpirationDateController::Open() {
  const auto answer = co_await ItemApi::GetTimeLimitedItemDataList(itemMstId, {}, ShowErrors());
  // Without an answer the view is left untouched.
  if (!answer) co_return;
  const auto& rows = answer->timeLimitedItemDataList;
  medalExpirationDateView->SetData({rows.begin(), rows.end()});
  medalExpirationDateView->SetUi();
}

}  // namespace Varek::Controller::MedalTrade
