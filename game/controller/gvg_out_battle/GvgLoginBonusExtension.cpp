/*
 * Opens the login bonus popup on the current screen, either on request with data from the server,
 * or after a battle with data the caller already has.
 */
#include "game/controller/gvg_out_battle/GvgLoginBonusExtension.h"

#include "game/controller/common/BaseController.h"
#include "game/model/gvg_out_battle/GvgLoginBonusModels.h"
#include "game/net/gvg_out_battle/GetTopRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"

namespace Varek::Controller::GvgOutBattle {

using PopupData = GvgLoginBonusPopupJoinedData;

void GvgLoginBonusExtension::ShowProgress() {
  // Held by the callback, so the popup opens on the screen that asked, even if another is current
  // by then.
  const auto screen = BaseController::Instance();
  const auto show = [screen](const Net::Http::GvgOutBattle::GetGvgLoginBonusDataRes& answer) {
    // Without any progress, no popup opens.
    if (answer.gvgLoginBonusData)
      screen->OnShowPopup(PopupData::popupName,
                          PopupData(*answer.gvgLoginBonusData, answer.nextGvgLoginBonusRewardMstId, false));
  };
  GvgOutBattleApi::GetGvgLoginBonusData(Guarded(screen.Get(), show), screen->ShowErrors());
}

bool GvgLoginBonusExtension::ShowNewDay(const std::optional<GvgLoginBonusDataRecord>& progress, int64_t nextReward) {
  // Also guards the line below: progress is read there unchecked, so IsNew has to be false when it
  // is empty.
  if (!PopupData::IsNew(progress)) return false;
  BaseController::Instance()->OnShowPopup(PopupData::popupName, PopupData(*progress, nextReward, true));
  return true;
}

}  // namespace Varek::Controller::GvgOutBattle
