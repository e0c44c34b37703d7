/*
 * Registers a popup that shows the rules of the game in a scroll view, with a button to close it.
 */
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Bookie {

class BookieHowToPlayPopup : public PopupView {
  // The text has to be under the content to scroll with it.
  void OnCreate() override { rulesText->GetObject().SetParent(rules->Content().Get(), false); }

  WIRED(ScrollView, rules);
  WIRED(Text, rulesText);
  WIRED(HidePagePopupButton, closeButton);
};
PREFAB("Popup/BookieTop/BookieHowToPlayPopUp", BookieHowToPlayPopup);

}  // namespace Varek::View::Bookie
