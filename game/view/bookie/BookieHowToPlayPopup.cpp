#include "engine/core/SceneManager.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/view/common/HidePagePopupButton.h"

namespace Varek::View::Bookie {

class BookieHowToPlayPopup : public PopupView {
  void OnCreate() override { rulesText->GetObject().SetParent(rules->Content().Get(), false); }

  WIRED(ScrollView, rules);
  WIRED(Text, rulesText);
  WIRED(HidePagePopupButton, closeButton);
};
PREFAB("Popup/BookieTop/BookieHowToPlayPopUp", BookieHowToPlayPopup);

}  // namespace Varek::View::Bookie
