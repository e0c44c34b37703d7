#pragma once
#include "engine/ui/Text.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/option/ChangeLanguageEventHandler.h"

namespace Quarn {

class LanguageChangeCancelPopupClickButton : public Varek::BaseButton<IChangeLanguagePopupHideEventHandler> {
 public:
  // Runs when the popup has closed.
  void SetAction(Callback<> value) { action = std::move(value); }
  void SetAction(int objectId, Callback<int> value) {
    action = [=] { value(objectId); };
  }
  void Execute(IChangeLanguagePopupHideEventHandler& controller) override;

 private:
  Callback<> action;
};

class LanguageChangeConfirmPopupClickButton : public Varek::BaseButton<IChangeLanguageEventHandler> {
  void Execute(IChangeLanguageEventHandler& controller) override;
};

class LanguageChangeReturnPopupClickButton : public Varek::BaseButton<IChangeLanguageEventHandler> {
  void Execute(IChangeLanguageEventHandler& controller) override;
};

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
  // Says that the language has been changed, and leaves only the way to the title.
  void UpdatePopupAfterLanguageChange();

 private:
  static std::string EndOfSupportText(LanguageType language);
  void Cancel();
  void ShowButtons(bool isChanged);

  WIRED(Text, messageText);
  WIRED(LanguageChangeCancelPopupClickButton, cancelButton);
  WIRED(LanguageChangeConfirmPopupClickButton, clearButton);
  WIRED(LanguageChangeReturnPopupClickButton, returnButton);
  LanguageType language{};
};

}  // namespace Quarn
