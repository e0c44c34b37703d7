/*
 * Declares the popup that confirms a cleaning, opened with the server's answer to the check made
 * beforehand. That answer alone decides whether the ticket parts show and whether the OK button
 * can be pressed.
 */
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/clean/ICleaningEventHandler.h"
#include "game/net/clean/CleanApi.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::MyPage {

class MyPageUseCleaningTicketButton : public ClickButton<&ICleaningEventHandler::OnCleaningOkButtonClicked> {};

// Asks before a cleaning, and says whether it takes a ticket.
class QuestConfirmPopupParts : public PopupView {
 public:
  static constexpr const char* PopupName = "QuestConfirmPopupParts";
  struct InitData {
    CleanCheckRes res;
  };

  // Static, so the answer can be judged without a popup. SetData uses the same test.
  static bool IsFree(const CleanCheckRes& res);
  bool SetData(const BaseInitialData& data) override;

 private:
  // Grouped under one object, so that a free cleaning hides picture and count together.
  struct TicketParts : Component {
    WIRED(Image, itemImage);
    WIRED(Text, itemCountNumValueText);
  };

  void SetUiForCleanTicket(const Data::Item::ItemDataRecord& tickets);

  WIRED(Text, titleText);
  WIRED(Text, questConfirmText);
  WIRED(TicketParts, ticketParts);
  WIRED(Text, royalTextParts);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(MyPageUseCleaningTicketButton, okButton);
};

}  // namespace Varek::View::MyPage

namespace Varek {
using View::MyPage::QuestConfirmPopupParts;
}  // namespace Varek
