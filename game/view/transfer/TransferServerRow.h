#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/event_handler/transfer/ITakeOverEventHandler.h"

namespace Varek::View::Transfer {

// On which region's servers the account is that a popup takes over. A choice counts at once, and for as long as the
// popup stands: then the stored region counts again, which is the chosen one only after a take-over.
class TransferServerRow : public Component {
 public:
  using ServerType = Config::ServerType;

  // None on any other screen.
  static Ref<ITakeOverEventHandler> Title();
  static ServerType StoredRegion();

  // For the Asian servers, that region is chosen. Otherwise the row hides while all play in one region, and the
  // popup closes up.
  void InitIn(const Component& popup, bool isForAP);
  bool IsSettled() const { return !GetObject().IsActiveSelf() || chosen != ServerType::UNKNOWN; }
  bool CheckInputServerType();
  void HideError() { errorText->GetObject().SetActive(false); }

  Callback<> onChosen;

 private:
  void OnSelectServerSelectButton();
  void Choose(ServerType type);
  void OnDestroy() override;

  WIRED(Text, captionText);
  WIRED(Button, selectServerButton);
  WIRED(Text, errorText);
  ServerType chosen = ServerType::UNKNOWN;
};

}  // namespace Varek::View::Transfer
