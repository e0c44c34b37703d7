#pragma once
#include "game/config/AppConfig.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/login/LoginButtons.h"
#include "game/view/login/SelectButtons.h"

namespace Varek::View::Login {

// Asks on which region's servers the player wants to play ("LoginSelectServerPopup"). OK switches to them at once.
class LoginSelectServerPopupView : public PopupView {
 public:
  using ServerType = Config::ServerType;
  struct InitData {
    ServerType serverType = ServerType::UNKNOWN;  // the present choice
    Callback<ServerType> okAct;
  };

  bool SetData(const BaseInitialData& data) override;
  void SetServerSelectStatus(ServerType type);

  static std::string GetServerName(ServerType type);

 private:
  WIRED(Text, titleText);
  WIRED(ServerDiscriptionButton, serverDiscriptionButton);
  WIRED_LIST(ServerSelectButton, serverSelectButtons, 2);
  WIRED(HidePagePopupButton, OkButton);

  Callback<ServerType> okAct;
};

}  // namespace Varek::View::Login
