#pragma once
#include "engine/ui/Text.h"
#include "game/global/ChangeLanguageEventHandler.h"
#include "game/view/common/BaseButton.h"

namespace Quarn {

class ChangeLanguagePopupView;

// A button of the popup, which tells the screen about it.
template <void (ChangeLanguageEventHandler::*Operation)(Ref<ChangeLanguagePopupView>)>
class ChangeLanguageButton : public Varek::BaseButton<ChangeLanguageEventHandler> {
 protected:
  void Execute(ChangeLanguageEventHandler& screen) override {
    (screen.*Operation)(GetComponentInParent<ChangeLanguagePopupView>());
  }
};
class LanguageChangeCancelPopupClickButton
    : public ChangeLanguageButton<&ChangeLanguageEventHandler::OnChangeLanguageHidePopup> {};
class LanguageChangeConfirmPopupClickButton
    : public ChangeLanguageButton<&ChangeLanguageEventHandler::OnLanguageChangeConfirmButtonClick> {};

// Asks whether to change the language, which leads back to the title.
class ChangeLanguagePopupView : public Varek::PopupView {
 public:
  static constexpr const char* PopupName = "ChangeLanguagePopup";
  struct InitData {
    LanguageType language{};
    bool tellsEndOfSupport = true;  // below the question, when nothing new appears in that language any more
  };
  bool SetData(const Varek::BaseInitialData& data) override;
  LanguageType Language() const { return language; }

 private:
  static std::string EndOfSupportText(LanguageType language);
  void Cancel();

  WIRED(Text, messageText);
  WIRED(LanguageChangeCancelPopupClickButton, cancelButton);
  WIRED(LanguageChangeConfirmPopupClickButton, clearButton);
  LanguageType language{};
};

}  // namespace Quarn
