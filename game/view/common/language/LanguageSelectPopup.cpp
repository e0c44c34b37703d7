/*
 * Lets the player mark one language and hands it on to a second popup. A click climbs from the
 * button to the popup, whose Select marks the buttons and sets up OK. OnStart takes the same path
 * with the present language, so OK has an action before any click.
 */
#include "game/view/common/language/LanguageSelectPopup.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/option/ChangeLanguagePopupView.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/LanguageSelectPopup", LanguageSelectPopup);

void SelectLanguageButton::OnCreate() {
  SelectButtonBase::OnCreate();
  onClick.Add({this, &SelectLanguageButton::OnSelectLanguageButtonClick});
}

void SelectLanguageButton::OnSelectLanguageButtonClick() {
  GetComponentInParent<LanguageSelectPopup>()->SetSelectedLanguage(*this);
}

void LanguageSelectPopup::OnStart() { Select(LocalizationManager::Language()); }

void LanguageSelectPopup::Select(LanguageType language) {
  for (const auto& button : languageButtons) button->SetSelected(button->languageType == language);
  // Captures the language by value, as the parameter is gone by the time OK is pressed.
  okButton->SetAction([language] {
    CurrentScreen::ShowPopup(ChangeLanguagePopupView::PopupName,
                             ChangeLanguagePopupView::InitData{.language = language});
  });
}

}  // namespace Varek::View::Common
