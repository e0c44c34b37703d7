#pragma once
#include "common/config/LanguageType.h"
#include "engine/ui/control/Dropdown.h"
#include "game/view/common/popup/PopupView.h"

namespace Quarn {

class ChangeLanguageDropdown;
class ChangeLanguagePopupView;

class IChangeLanguageEventHandler {
 public:
  virtual void OnLanguageValueChanged(Ref<ChangeLanguageDropdown> sender) = 0;
  virtual void OnLanguageChangeConfirmButtonClick(Ref<ChangeLanguagePopupView> popupView, LanguageType value) = 0;
  virtual void OnReturnToTopButtonClick(Ref<ChangeLanguagePopupView> popupView) = 0;
};

// The popup closes and the language stays as it is.
class IChangeLanguagePopupHideEventHandler {
 public:
  virtual void OnChangeLanguageHidePopup(Ref<Varek::PopupView> popupView, Callback<> action = {},
                                         Routine parallelAsync = {}) = 0;
  virtual void OnChangeLanguageHidePopupImmediate(Ref<Varek::PopupView> popupView) = 0;
};

// Changes the language that the player reads. A screen has it beside its controller, and a drop-down wherever it likes:
//
//   WIRED_SELF(Quarn::ChangeLanguageEventHandler, changeLanguageEventHandler);
//   WIRED(Quarn::ChangeLanguageDropdown, changeLanguageDropdown);
//
// Who offers the languages in another way opens the popup that asks first:
//
//   OnShowPopup(ChangeLanguagePopupView::PopupName, ChangeLanguagePopupView::InitData{LanguageType::KR});
class ChangeLanguageEventHandler : public Component,
                                   public IChangeLanguageEventHandler,
                                   public IChangeLanguagePopupHideEventHandler {
 public:
  // Whether the player is told that nothing new appears in a language any more.
  AUTHORED(bool, tellsEndOfSupport, true);

  // The next login downloads all texts and tables again.
  static void ChangeLanguage(LanguageType value);

  void OnLanguageValueChanged(Ref<ChangeLanguageDropdown> sender) override;
  // Leads to the title.
  void OnLanguageChangeConfirmButtonClick(Ref<ChangeLanguagePopupView> popupView, LanguageType value) override;
  void OnReturnToTopButtonClick(Ref<ChangeLanguagePopupView> popupView) override;
  void OnChangeLanguageHidePopup(Ref<Varek::PopupView> popupView, Callback<> action = {},
                                 Routine parallelAsync = {}) override;
  void OnChangeLanguageHidePopupImmediate(Ref<Varek::PopupView> popupView) override;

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
