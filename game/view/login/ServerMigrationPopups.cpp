/*
 * Shows the messages of an account's move, with the text supplied by whoever opens the popup. The
 * agree and finish popups share one way of taking that text and differ only in their buttons. The
 * step of deciding needs nothing special and uses the general popup as it is.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/login/LoginButtons.h"

// The popups of an account's move to another region. Their buttons tell the title.
namespace Varek::View::Login {

class ServerMigrationPopupView : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override {
    // The general popup's data is taken here too, but only its description is used.
    const auto* message = data.As<GeneralPopupView::InitData>();
    if (!message) return false;
    descriptionText->SetText(message->description);
    // Comes after SetText, so that the popup grows with the new text.
    GrowWith(*descriptionText);
    return true;
  }

 private:
  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
};

class ServerMigrationAgreePopupView : public ServerMigrationPopupView {
  WIRED(HidePagePopupButton, closeButton);
  WIRED(ServerMigrationAgreeButton, agreeButton);
};

class ServerMigrationFinishPopupView : public ServerMigrationPopupView {
  WIRED(ServerMigrationFinishButton, okBtn);
};

PREFAB("Popup/Login/ServerMigrationAgreePopup", ServerMigrationAgreePopupView);
PREFAB("Popup/Login/ServerMigrationDecidePopup", GeneralPopupView);
PREFAB("Popup/Login/ServerMigrationFinishPopup", ServerMigrationFinishPopupView);

}  // namespace Varek::View::Login
