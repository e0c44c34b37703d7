/*
 * Offers the regions as buttons and lets OK switch to the one chosen last. SetData links the
 * buttons to this popup and names them, and their clicks then come back through
 * SetServerSelectStatus. Until OK runs, a click changes only the marked button and the action that
 * OK will take.
 */
#include "game/view/login/LoginSelectServerPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Login {

PREFAB("Popup/Login/LoginSelectServerPopup", LoginSelectServerPopupView);

bool LoginSelectServerPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  for (const auto& button : serverSelectButtons) {
    button->loginSelectServerPopupView = this;
    button->SetText(GetServerName(static_cast<ServerType>(button->serverType.Get())));
  }
  okAct = initial->okAct;
  SetServerSelectStatus(initial->serverType);
  return true;
}

void LoginSelectServerPopupView::SetServerSelectStatus(ServerType type) {
  OkButton->SetAction([okAct = okAct, type] {
    // The region is switched first, so okAct already runs with the new one.
    Config::AppConfig::SwitchRegion(type);
    okAct(type);
  });
  for (const auto& button : serverSelectButtons) button->SetSelected(button->serverType == static_cast<int>(type));
}

std::string LoginSelectServerPopupView::GetServerName(ServerType type) {
  constexpr int asiaText = 50892, americaText = 51121;
  if (type == ServerType::UNKNOWN) return "";
  // Whatever is neither UNKNOWN nor ASIA gets the American name. A text that is not found gives an
  // empty one.
  return LocalizationManager::LocalizeBoot(type == ServerType::ASIA ? asiaText : americaText).value_or("");
}

}  // namespace Varek::View::Login
