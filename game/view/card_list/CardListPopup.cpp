/*
 * Loads the settings of one page and kind into a working copy for a popup to edit, and writes that
 * copy back on confirmation.
 */
#include "game/view/card_list/CardListPopup.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::CardList {

bool CardListPopup::SetData(const BaseInitialData& data) {
  const auto* list = data.As<InitData>();
  if (!list) return false;
  cardPageType = list->cardPageType;
  objectType = list->objectType;
  cardListExtensionModel = MakePtr<CardListExtensionModel>(
      CardListExtensionModelRepository::GetByCardListExtension(cardPageType, objectType));
  // Comes last, because the derived popups read all three fields set above.
  Initialize();
  return true;
}

void CardListPopup::Confirm() {
  CardListExtensionModelRepository::SetCardListExtensionModel(*cardListExtensionModel);
  CurrentScreen::HidePopup(this);
}

}  // namespace Varek::View::CardList
