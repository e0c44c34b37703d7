#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Text.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::CommonCanvas {

// Asks players without a guild who touch one of the header's guild buttons whether they want to look for one.
class HeaderJoinGuildPopup : public PopupView {
 protected:
  void OnStart() override {
    joinButton->SetAction([] {
      if (CurrentScreen::SceneName() != NameOf(SceneType::NotAffiliationGuild))
        CurrentScreen::GoTo(SceneType::NotAffiliationGuild);
    });
  }

 private:
  WIRED(Text, titleText);
  WIRED(Text, messageText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(HidePagePopupButton, joinButton);
};
PREFAB("Prefab/Varek/CommonPopup/HeaderJoinGuildPopup", HeaderJoinGuildPopup);

}  // namespace Varek::View::CommonCanvas
