#include "game/view/login/TopInitializeUserDataParts.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/transfer/ITakeOverEventHandler.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/login/LoginSelectCountryPopupView.h"
#include "game/view/login/LoginSelectServerPopupView.h"

namespace Varek::View::Login {

using Migration = TopInitializeServerMigrationUserDataParts;
using Normal = TopInitializeUserDataParts;

PREFAB("Prefab/Varek/Login/TopInitializeServerMigrationUserDataParts", Migration);
PREFAB("Prefab/Varek/Login/TopInitializeUserDataParts", Normal);

void Migration::OnStart() {
  selectCountryButton->onClick.Add({this, &Migration::OnSelectButtonClickCountry});
  selectFinishButton->onClick.Add({this, &Migration::OnSelectCountryFinishButtonClick});
  selectFinishButton->SetInteractable(false);
}

void Migration::OnSelectButtonClickCountry() {
  CurrentScreen::ShowPopup("LoginSelectCountryPopup",
                           LoginSelectCountryPopupView::InitData{country, {this, &Migration::SetCountry}});
}

void Migration::SetCountry(CountryCode value) {
  if (value == LoginSelectCountryPopupView::none) return;
  country = value;
  ShowAnswer(*selectedCountryText, Config::DeliveryCountryConfig::GetLocalizedCountryName(value));
}

void Migration::OnSelectCountryFinishButtonClick() {
  onFinish(country, SelectServerType());
  GetObject().SetActive(false);
}

void Migration::ShowAnswer(Text& place, const std::string& answer) {
  constexpr Color ink = Color::FromBytes(56, 47, 40);
  place.SetText(answer);
  place.SetColor(ink);
  selectFinishButton->SetInteractable(country != LoginSelectCountryPopupView::none &&
                                      SelectServerType() != ServerType::UNKNOWN);
}

void Normal::OnStart() {
  Migration::OnStart();
  selectServerButton->onClick.Add({this, &Normal::OnSelectButtonClickServer});
  serverDiscriptionButton->onClick.Add({this, &Normal::OnServerDiscriptionButtonClick});
  takeOverFromIdButton->onClick.Add({this, &Normal::OnSelectTakeOverButtonFromIdClick});
  takeOverFromSnsButton->onClick.Add({this, &Normal::OnSelectTakeOverButtonFromSnsClick});
}

void Normal::OnSelectButtonClickServer() {
  CurrentScreen::ShowPopup("LoginSelectServerPopup",
                           LoginSelectServerPopupView::InitData{server, {this, &Normal::SetServer}});
}

void Normal::OnServerDiscriptionButtonClick() {
  constexpr TextKey aboutServers{50905};
  CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName, GeneralPopupView::InitData{.description = aboutServers()});
}

void Normal::SetServer(ServerType value) {
  server = value;
  ShowAnswer(*selectedServerText, LoginSelectServerPopupView::GetServerName(value));
}

static void TakeOver(bool isById) {
  CurrentScreen::Send<ITakeOverEventHandler>(
      [=](ITakeOverEventHandler& title) { title.OnSelectTakeOver(isById, Config::ServerType::UNKNOWN, false); });
}

void Normal::OnSelectTakeOverButtonFromIdClick() { TakeOver(true); }
void Normal::OnSelectTakeOverButtonFromSnsClick() { TakeOver(false); }

}  // namespace Varek::View::Login
