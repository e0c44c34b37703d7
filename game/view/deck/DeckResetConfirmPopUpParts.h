#pragma once
#include "engine/ui/Image.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Deck {

// The four kinds of weapon that the jobs of a role carry.
class RoleWeaponIcons : public Component {
 public:
  void Show(bool isFrontRole);

 private:
  WIRED_LIST(Image, icons, 4);
};

// Asks before the job of a deck is changed to one of the other role, which takes off all equipment.
class DeckResetConfirmPopUpParts : public PopupView {
 public:
  struct InitData {
    bool isFront{};  // of the new job
    Callback<> okAction, cancelButton;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(RoleWeaponIcons, cardDetailTypeParts);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(HidePagePopupButton, okButton);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckResetConfirmPopUpParts;
}
