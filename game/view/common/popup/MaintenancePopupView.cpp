/*
 * Fills the two popups that stop play, for maintenance or a forced update and for a ban. Each
 * SetData checks its data first, chooses the texts to show, sets the OK action and hides the event
 * masks. Data of the wrong type returns before any of this.
 */
#include "game/view/common/popup/MaintenancePopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/config/AppConfig.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::View::Common {

using Config::AppConfig;

PREFAB("Prefab/Varek/CommonPopup/MaintenancePopup", MaintenancePopupView);
PREFAB("Prefab/Varek/CommonPopup/BanPopup", BanPopupView);

bool MaintenancePopupView::SetData(const BaseInitialData& data) {
  const auto* maintenance = data.As<InitData>();
  if (!maintenance) return false;
  const int code = maintenance->code;
  normalMaintenancePart->SetText(maintenance->description);
  GrowWith(*normalMaintenancePart);
  // The parts are switched one by one against the code, so a code that matches none of the three
  // hides them all.
  normalMaintenancePart->GetObject().SetActive(code == AppConfig::NormalMaintenanceCode);
  urgentMaintenancePart->GetObject().SetActive(code == AppConfig::UrgentMaintenanceCode);
  forceUpdatePart->GetObject().SetActive(code == AppConfig::ForceUpdateCode);
  okBtn->SetAction(maintenance->okAct);
  // An empty action, so that the back key does nothing here and OK stays the way on.
  androidBackKeyAction = [] {};
  IEventMask::Instance()->HideAll();
  return true;
}

bool BanPopupView::SetData(const BaseInitialData& data) {
  const auto* ban = data.As<InitData>();
  if (!ban) return false;
  // One flag drives both texts, so exactly one of them is active.
  permanentBanText->GetObject().SetActive(ban->permanentBan);
  nonPermanentBanText->GetObject().SetActive(!ban->permanentBan);
  okBtn->SetAction(ban->okAct);
  IEventMask::Instance()->HideAll();
  return true;
}

}  // namespace Varek::View::Common
