/*
 * Fills the popup that asks before a deck's equipment is taken off, with the weapon icons of the
 * new role and the caller's two actions.
 */
#include "game/view/deck/DeckResetConfirmPopUpParts.h"

#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/deck/status/DeckStatus.h"

namespace Varek::View::Deck {

PREFAB("Prefab/Varek/CommonPopup/DeckResetConfirmPopUpParts", DeckResetConfirmPopUpParts);

void RoleWeaponIcons::Show(bool isFrontRole) {
  // Counts up from the role's first kind, so its four kinds must have consecutive values: a first
  // kind of k gives k to k+3.
  for (int kind = FirstWeaponKindOf(isFrontRole); const auto& icon : icons)
    icon->SetSprite(LocalImageAssetProvider::GetCardDetailTypeImage(kind++));
}

bool DeckResetConfirmPopUpParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  cardDetailTypeParts->Show(given->isFront);
  okButton->SetAction(given->okAction);
  cancelButton->SetAction(given->cancelButton);
  // The back key acts as a press of the cancel button, so both run the same action.
  androidBackKeyAction = [this] { cancelButton->OnPointerClick({}); };
  return true;
}

}  // namespace Varek::View::Deck
