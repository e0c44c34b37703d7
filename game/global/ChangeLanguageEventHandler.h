#pragma once
#include "common/config/LanguageType.h"
#include "engine/ui/Dropdown.h"
#include "game/view/common/PopupView.h"

namespace Quarn {

class ChangeLanguageDropdown;
class ChangeLanguagePopupView;

// Changes the language that the player reads. A screen has it beside its controller, and a drop-down wherever it likes:
//
//   WIRED_SELF(Quarn::ChangeLanguageEventHandler, changeLanguageEventHandler);
//   WIRED(Quarn::ChangeLanguageDropdown, changeLanguageDropdown);
//
// Who offers the languages in another way opens the popup that asks first:
//
//   OnShowPopup(ChangeLanguagePopupView::PopupName, ChangeLanguagePopupView::InitData{LanguageType::KR});
class ChangeLanguageEventHandler : public Component {
 public:
  // Whether the player is told that nothing new appears in a language any more.
  AUTHORED(bool, tellsEndOfSupport, true);

  void OnLanguageValueChanged(Ref<ChangeLanguageDropdown> sender);
  // Leads to the title, which downloads all texts and tables again.
  void OnLanguageChangeConfirmButtonClick(Ref<ChangeLanguagePopupView> popupView);
  void OnChangeLanguageHidePopup(Ref<ChangeLanguagePopupView> popupView);  // the language stays as it is

 private:
  Ref<ChangeLanguageDropdown> changeLanguageDropdown;  // that asked last
};

// Offers the languages, each by its own name.
class ChangeLanguageDropdown : public Dropdown {
 public:
  LanguageType ChosenLanguage() const;
  void ReturnPreviousState();  // to the language that the player reads

 protected:
  void OnCreate() override;
};

}  // namespace Quarn
