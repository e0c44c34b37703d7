/*
 * Builds the question that the popup asks before the language changes and passes a refusal on to
 * the screen. SetData has to come first, since it stores the chosen language and writes the
 * message around it.
 */
#include "game/global/ChangeLanguagePopupView.h"

#include "engine/core/SceneManager.h"
#include "game/controller/common/BaseController.h"
#include "game/global/TextKey.h"

namespace Quarn {

PREFAB("Prefab/Varek/CommonPopup/ChangeLanguagePopup", ChangeLanguagePopupView);

bool ChangeLanguagePopupView::SetData(const Varek::BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  language = initial->language;
  std::string message =
      LocalizationManager::LocalizeBoot("言語を変更しますか？\n言語を変更した後、タイトル画面に移動します。");
  // Both must hold: the opener lets the warning be shown, and support for this language has ended.
  if (initial->tellsEndOfSupport && LocalizationManager::IsEndOfSupportedLanguage(language))
    message += "\n<color=#B42F00>" + EndOfSupportText(language) + "</color>";
  messageText->SetText(message);
  GrowWith(*messageText);
  // The back key ends in the same handler method as the cancel button.
  androidBackKeyAction = {this, &ChangeLanguagePopupView::Cancel};
  return true;
}

// ES has text 52466 and KR 52764; the other languages share 52090.
std::string ChangeLanguagePopupView::EndOfSupportText(LanguageType language) {
  constexpr TextKey general{52090}, spanish{52466}, korean{52764};
  if (language == LanguageType::ES) return spanish();
  return language == LanguageType::KR ? korean() : general();
}

void ChangeLanguagePopupView::Cancel() {
  Varek::BaseController::Send<ChangeLanguageEventHandler>(
      [this](ChangeLanguageEventHandler& screen) { screen.OnChangeLanguageHidePopup(this); });
}

}  // namespace Quarn
