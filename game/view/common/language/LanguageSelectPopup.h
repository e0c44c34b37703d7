#pragma once
#include "common/config/LanguageType.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/login/SelectButtons.h"

namespace Varek::View::Common {

class SelectLanguageButton : public Login::SelectButtonBase {
 public:
  void OnSelectLanguageButtonClick();

  AUTHORED(LanguageType, languageType, LanguageType::EN);

 protected:
  void OnCreate() override;
  void Execute(ICountrySelectEventHandler&) override {}  // the choice stays within the popup
};

// All languages to choose from ("LanguageSelectPopup"). OK leads to the question whether to change, so the screen needs
// a Quarn::ChangeLanguageEventHandler.
class LanguageSelectPopup : public PopupView {
 public:
  static constexpr const char* PopupName = "LanguageSelectPopup";

  void SetSelectedLanguage(const SelectLanguageButton& button) { Select(button.languageType); }

 protected:
  void OnStart() override;

 private:
  void Select(LanguageType language);

  WIRED(Text, titleText);
  WIRED_LIST(SelectLanguageButton, languageButtons, 7);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(HidePagePopupButton, okButton);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::LanguageSelectPopup;
}  // namespace Varek
