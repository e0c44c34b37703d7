#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {

// Tells a player of a ban with its reason and end ("LoginAccount"). Who may not play any more is led to the title.
class AccountBanUserPopupView : public PopupView {
 public:
  struct InitData {
    bool isChatBan{};  // otherwise the account is closed
    std::string nickName;
    uint32_t playerId{};
    int reason{};         // 1 to 12
    std::string endDate;  // as the server writes it; in 2038: never
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, Title);
  WIRED(Text, reasonLabel);
  WIRED(Text, Reason);
  WIRED(Text, playerLabel);
  WIRED(Text, NickName);
  WIRED(Text, UserID);
  WIRED(Text, endLabel);
  WIRED(Text, EndDate);
  WIRED(Button, contactUsButton);
  WIRED(HidePagePopupButton, okBtn);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::AccountBanUserPopupView;
}  // namespace Varek
