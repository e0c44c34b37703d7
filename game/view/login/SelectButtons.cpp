/*
 * Carries a click on a country or server button both to its popup, which keeps the choice, and to
 * the scene's event handler. The popup has to link itself to the button before the first click.
 */
#include "game/view/login/SelectButtons.h"

#include "game/view/login/LoginSelectCountryPopupView.h"
#include "game/view/login/LoginSelectServerPopupView.h"

namespace Varek::View::Login {

void SelectButtonBase::SetText(const std::string& value) {
  for (const auto& text : texts) text->SetText(value);
}

void CountrySelectButton::Show(Ref<LoginSelectCountryPopupView> popup, CountryCode country, bool isSelected) {
  loginSelectCountryPopupView = std::move(popup);
  code = country;
  GetObject().SetName("country" + std::to_string(static_cast<int>(country)));  // lists use buttons again for others
  SetText(Config::DeliveryCountryConfig::GetLocalizedCountryName(country));
  SetSelected(isSelected);
}

void CountrySelectButton::Execute(ICountrySelectEventHandler& controller) {
  // The handler is told first: Select redraws the list, which may give this button another
  // country.
  controller.OnCountrySelectButtonClick(this);
  loginSelectCountryPopupView->Select(code);
}

void ServerSelectButton::Execute(ICountrySelectEventHandler& controller) {
  // Here the popup has taken the choice before the handler hears of it.
  loginSelectServerPopupView->SetServerSelectStatus(static_cast<Config::ServerType>(serverType.Get()));
  controller.OnServerSelectButtonClick(this);
}

}  // namespace Varek::View::Login
