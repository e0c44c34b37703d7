/*
 * Collects a new player's country and, in the fuller panel, the server, then hands both to
 * onFinish. Each question opens a popup whose callback stores the answer and shows it on the
 * panel. The finish button opens up once both answers are there. Taking over an existing account
 * leaves this path and sends an event to the title instead.
 */
#include "game/view/login/TopInitializeUserDataParts.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/transfer/ITakeOverEventHandler.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/login/LoginSelectCountryPopupView.h"
#include "game/view/login/LoginSelectServerPopupView.h"

namespace Varek::View::Login {

PREFAB("Prefab/Varek/Login/TopInitializeServerMigrationUserDataParts", TopInitializeServerMigrationUserDataParts);
PREFAB("Prefab/Varek/Login/TopInitializeUserDataParts", TopInitializeUserDataParts);

void TopInitializeServerMigrationUserDataParts::OnStart() {
  selectCountryButton->onClick.Add({this, &TopInitializeServerMigrationUserDataParts::OnSelectButtonClickCountry});
  selectFinishButton->onClick.Add({this, &TopInitializeServerMigrationUserDataParts::OnSelectCountryFinishButtonClick});
  // Nothing is chosen yet; ShowAnswer is what enables it later.
  selectFinishButton->SetInteractable(false);
}

void TopInitializeServerMigrationUserDataParts::OnSelectButtonClickCountry() {
  // The present country goes along, so the popup opens with the former choice marked.
  CurrentScreen::ShowPopup(
      "LoginSelectCountryPopup",
      LoginSelectCountryPopupView::InitData{country, {this, &TopInitializeServerMigrationUserDataParts::SetCountry}});
}

void TopInitializeServerMigrationUserDataParts::SetCountry(CountryCode value) {
  // OK can be pressed without a choice. The former answer and the state of the finish button then
  // stay.
  if (value == LoginSelectCountryPopupView::none) return;
  country = value;
  ShowAnswer(*selectedCountryText, Config::DeliveryCountryConfig::GetLocalizedCountryName(value));
}

void TopInitializeServerMigrationUserDataParts::OnSelectCountryFinishButtonClick() {
  // The server comes from the virtual method: always US in the simple panel, the player's choice
  // in the fuller one. The panel is hidden only after the callback has returned.
  onFinish(country, SelectServerType());
  GetObject().SetActive(false);
}

void TopInitializeServerMigrationUserDataParts::ShowAnswer(Text& place, const std::string& answer) {
  constexpr Color ink = Color::FromBytes(56, 47, 40);
  place.SetText(answer);
  place.SetColor(ink);
  // Both answers are checked each time, so their order doesn't matter. With a server but no
  // country the button stays off, and the country then turns it on. In the simple panel the
  // country alone is enough.
  selectFinishButton->SetInteractable(country != LoginSelectCountryPopupView::none &&
                                      SelectServerType() != ServerType::UNKNOWN);
}

void TopInitializeUserDataParts::OnStart() {
  // The base connects the country and finish buttons, which this panel has as well.
  TopInitializeServerMigrationUserDataParts::OnStart();
  selectServerButton->onClick.Add({this, &TopInitializeUserDataParts::OnSelectButtonClickServer});
  serverDiscriptionButton->onClick.Add({this, &TopInitializeUserDataParts::OnServerDiscriptionButtonClick});
  takeOverFromIdButton->onClick.Add({this, &TopInitializeUserDataParts::OnSelectTakeOverButtonFromIdClick});
  takeOverFromSnsButton->onClick.Add({this, &TopInitializeUserDataParts::OnSelectTakeOverButtonFromSnsClick});
}

void TopInitializeUserDataParts::OnSelectButtonClickServer() {
  CurrentScreen::ShowPopup("LoginSelectServerPopup", LoginSelectServerPopupView::InitData{
                                                         server, {this, &TopInitializeUserDataParts::SetServer}});
}

void TopInitializeUserDataParts::OnServerDiscriptionButtonClick() {
  constexpr TextKey aboutServers{50905};
  CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName, GeneralPopupView::InitData{.description = aboutServers()});
}

void TopInitializeUserDataParts::SetServer(ServerType value) {
  // Stored before ShowAnswer, which reads it back through SelectServerType.
  server = value;
  ShowAnswer(*selectedServerText, LoginSelectServerPopupView::GetServerName(value));
}

static void TakeOver(bool isById) {
  // Sends UNKNOWN whatever was chosen on the panel, so a take-over needs neither answer.
  CurrentScreen::Send<ITakeOverEventHandler>(
      [=](ITakeOverEventHandler& title) { title.OnSelectTakeOver(isById, Config::ServerType::UNKNOWN, false); });
}

void TopInitializeUserDataParts::OnSelectTakeOverButtonFromIdClick() { TakeOver(true); }
void TopInitializeUserDataParts::OnSelectTakeOverButtonFromSnsClick() { TakeOver(false); }

}  // namespace Varek::View::Login
