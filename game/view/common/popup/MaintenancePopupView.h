#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {

// Leads to the news, which say more about it.
class MaintenanceAnnounceButton
    : public ClickButton<
          &EventHandler::Maintenance::IMaintenanceAnnounceEventHandler::OnMaintenanceAnnounceButtonClick> {};

// The game can't be played now ("MaintenancePopup"). The server's code says why.
class MaintenancePopupView : public PopupView {
 public:
  struct InitData {
    int code{};               // one of AppConfig's
    std::string description;  // when and how long, of a planned maintenance
    Callback<> okAct;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, normalMaintenancePart);
  WIRED(Text, urgentMaintenancePart);
  WIRED(Text, forceUpdatePart);
  WIRED(MaintenanceAnnounceButton, announceButton);
  WIRED(HidePagePopupButton, okBtn);
};

// The player's account is closed, for a time or for good ("BanPopup").
class BanPopupView : public PopupView {
 public:
  struct InitData {
    bool permanentBan{};
    Callback<> okAct;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, permanentBanText);
  WIRED(Text, nonPermanentBanText);
  WIRED(HidePagePopupButton, okBtn);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::BanPopupView;
using View::Common::MaintenancePopupView;
}  // namespace Varek
