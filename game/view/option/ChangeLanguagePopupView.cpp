/*
 * Asks whether the language should change and later, in the same popup, says that it has. SetData
 * stores the chosen language and builds the question, the buttons pass the player's answer to the
 * handler interfaces, and UpdatePopupAfterLanguageChange switches to the second state. The
 * language is kept in between because the confirm button reads it back from the popup.
 */
#include "game/view/option/ChangeLanguagePopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/TextKey.h"

namespace Quarn {

PREFAB("Prefab/Varek/CommonPopup/ChangeLanguagePopup", ChangeLanguagePopupView);

void LanguageChangeCancelPopupClickButton::Execute(IChangeLanguagePopupHideEventHandler& controller) {
  controller.OnChangeLanguageHidePopup(GetComponentInParent<Varek::PopupView>(), action);
}

void LanguageChangeConfirmPopupClickButton::Execute(IChangeLanguageEventHandler& controller) {
  const auto popupView = GetComponentInParent<ChangeLanguagePopupView>();
  controller.OnLanguageChangeConfirmButtonClick(popupView, popupView->Language());
}

void LanguageChangeReturnPopupClickButton::Execute(IChangeLanguageEventHandler& controller) {
  controller.OnReturnToTopButtonClick(GetComponentInParent<ChangeLanguagePopupView>());
}

bool ChangeLanguagePopupView::SetData(const Varek::BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  // Without InitData the popup keeps its texts, buttons and language as they were.
  if (!initial) return false;
  language = initial->language;
  std::string message =
      LocalizationManager::LocalizeBoot("言語を変更しますか？\n言語を変更した後、タイトル画面に移動します。");
  if (initial->tellsEndOfSupport && LocalizationManager::IsEndOfSupportedLanguage(language))
    message += "\n<color=#B42F00>" + EndOfSupportText(language) + "</color>";
  messageText->SetText(message);
  GrowWith(*messageText);
  // While the question is open, the back key does the same as the cancel button.
  androidBackKeyAction = {this, &ChangeLanguagePopupView::Cancel};
  ShowButtons(false);
  return true;
}

void ChangeLanguagePopupView::UpdatePopupAfterLanguageChange() {
  messageText->SetText(LocalizationManager::LocalizeBoot("言語を変更しました。\nタイトル画面に移動します。"));
  // The cancel button is hidden from here on, so the back key must not reach Cancel any more.
  androidBackKeyAction = {};
  ShowButtons(true);
}

void ChangeLanguagePopupView::ShowButtons(bool isChanged) {
  cancelButton->GetObject().SetActive(!isChanged);
  clearButton->GetObject().SetActive(!isChanged);
  returnButton->GetObject().SetActive(isChanged);
}

std::string ChangeLanguagePopupView::EndOfSupportText(LanguageType language) {
  constexpr TextKey general{52090}, spanish{52466}, korean{52764};
  // ES and KR have texts of their own, and any other language gets the general one.
  if (language == LanguageType::ES) return spanish();
  return language == LanguageType::KR ? korean() : general();
}

void ChangeLanguagePopupView::Cancel() {
  // Goes through the button instead of the handler, so that an action stored with SetAction is
  // passed on for the back key too.
  Varek::CurrentScreen::Send<IChangeLanguagePopupHideEventHandler>(
      [this](auto& screen) { cancelButton->Execute(screen); });
}

}  // namespace Quarn
