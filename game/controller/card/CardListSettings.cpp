/*
 * Keeps one page's list settings, its header and its screen in step. Load takes the settings of a
 * page and kind from the repository, and the popups opened for that same pair hand an edited model
 * back to Take. Both redraw the header, but only Take calls the screen back, so after Load the
 * screen shows its list itself.
 */
#include "game/controller/card/CardListSettings.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/card_list/CardListPopup.h"

namespace Varek::ControllerExtension::Card {

void CardListSettings::Attach(Ref<CardListHeader> headerParts, Callback<Change> changed) {
  header = std::move(headerParts);
  onChanged = std::move(changed);
}

const CardListExtensionModel& CardListSettings::Load(CardPageType page, CollectionObjectType kind) {
  cardPageType = page;
  objectType = kind;
  cardListExtensionModel = CardListExtensionModelRepository::GetByCardListExtension(page, kind);
  ShowOnHeader();
  return cardListExtensionModel;
}

void CardListSettings::OnClickRefineView() { Open(ScreenNames::CardRefinePopupName); }
void CardListSettings::OnClickSortingView() { Open(ScreenNames::CardSortingPopupName); }
void CardListSettings::OnClickNumberValueView() { Open(ScreenNames::NumberValueChangePopupName); }

void CardListSettings::Open(const char* popupName) {
  if (cardPageType == CardPageType()) return;
  CurrentScreen::ShowPopup(popupName, CardListPopup::InitData{cardPageType, objectType});
}

void CardListSettings::Take(const CardListExtensionModel& model, Change change) {
  // The model is stored before the callback, so a screen that reads Current() in it already gets
  // the new settings.
  cardListExtensionModel = model;
  ShowOnHeader();
  if (onChanged) onChanged(change);
}

void CardListSettings::ShowOnHeader() {
  if (!header) return;
  const auto& settings = cardListExtensionModel;
  // Materials have no number to switch: their button goes, and its toggle stays off whatever
  // number the settings hold.
  const bool hasNumbers = objectType != CollectionObjectType::Material;
  header->SetRefineButtonToggleOn(settings.isRefineButtonActive(cardPageType, objectType));
  header->SetSortingValueView(settings.sortingType, settings.sortingOrderType);
  header->SetNumberValueButtonActive(hasNumbers);
  header->SetNumberValueChangeButtonToggleOn(hasNumbers && settings.cardNumberViewType != CardNumberViewType::Level);
}

}  // namespace Varek::ControllerExtension::Card
