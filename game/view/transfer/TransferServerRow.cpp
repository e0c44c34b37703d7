/*
 * Keeps the region choice of a take-over popup and applies it while the popup stands. InitIn sets
 * the row up, Choose records a region and switches to it, and OnDestroy switches back to the
 * stored one.
 */
#include "game/view/transfer/TransferServerRow.h"

#include "engine/device/Preferences.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/TextKey.h"
#include "game/view/login/LoginSelectServerPopupView.h"

namespace Varek::View::Transfer {

using Login::LoginSelectServerPopupView;

Ref<ITakeOverEventHandler> TransferServerRow::Title() {
  return CurrentScreen::Get()->GetComponent<ITakeOverEventHandler>();
}

Config::ServerType TransferServerRow::StoredRegion() {
  return static_cast<ServerType>(Preferences::GetInt("AccessServerType", static_cast<int>(ServerType::US)));
}

// Meant for one call per row, since each call adds a click handler and may shrink the popup again.
// When the row hides, the popup loses the row's height: 600 with a row of 80 becomes 520.
void TransferServerRow::InitIn(const Component& popup, bool isForAP) {
  selectServerButton->onClick.Add({this, &TransferServerRow::OnSelectServerSelectButton});
  if (isForAP) return Choose(ServerType::ASIA);
  if (Preferences::GetInt("Server#Migration#Status", 1) != 1) return;
  auto& frame = popup.GetObject().GetTransform();
  frame.SetSize(frame.Size() - Vector2{0, GetObject().GetTransform().Size().y});
  GetObject().SetActive(false);
}

bool TransferServerRow::CheckInputServerType() {
  constexpr int EmptyServerTypeErrorStr = 20407;
  errorText->SetText(LocalizationManager::LocalizeBoot(EmptyServerTypeErrorStr).value_or("Null error! ServerType"));
  // A hidden row counts as settled, so it can't block the form.
  errorText->GetObject().SetActive(!IsSettled());
  return IsSettled();
}

void TransferServerRow::OnSelectServerSelectButton() {
  const auto title = Title();
  if (!title) return;
  const LoginSelectServerPopupView::InitData question{title->selectServerType, {this, &TransferServerRow::Choose}};
  CurrentScreen::ShowPopup("LoginSelectServerPopup", question);
}

// UNKNOWN leaves the earlier choice standing. The listener is called last, because it may ask
// IsSettled, which reads chosen.
void TransferServerRow::Choose(ServerType type) {
  if (type == ServerType::UNKNOWN) return;
  chosen = type;
  Config::AppConfig::SwitchRegion(type);
  if (const auto title = Title()) title->selectServerType = type;
  selectServerButton->GetComponentInChildren<Text>(true)->SetText(LoginSelectServerPopupView::GetServerName(type));
  HideError();
  if (onChosen) onChosen();
}

void TransferServerRow::OnDestroy() {
  // With US stored and ASIA chosen, this returns to US. If ASIA has been stored meanwhile, the two
  // match and nothing is switched.
  if (chosen != ServerType::UNKNOWN && chosen != StoredRegion()) Config::AppConfig::SwitchRegion(StoredRegion());
}

}  // namespace Varek::View::Transfer
