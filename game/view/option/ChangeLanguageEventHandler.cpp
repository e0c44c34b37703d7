/*
 * Lets the player pick another language and carries out the change. A new value in the drop-down
 * is sent to the current screen, whose handler remembers the sender and opens a popup with the
 * chosen language. Confirming sets the language, reloads the boot texts, deletes local databases
 * and goes to the login scene. Closing the popup instead puts the drop-down back to the language
 * in use.
 */
#include "game/view/option/ChangeLanguageEventHandler.h"

#include "common/data/Rdb.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/option/ChangeLanguagePopupView.h"

namespace Quarn {

using Varek::CurrentScreen;

// ---- the drop-down ----

// Japanese has no option: it is the language that texts are written in, not one that is read.
static constexpr int firstLanguage = static_cast<int>(LanguageType::KR);

void ChangeLanguageDropdown::OnCreate() {
  // The order has to follow LanguageType from KR on, since a language is found by its position
  // alone. A new one needs the same place in both.
  SetOptions({"한국어", "English", "Deutsch", "Français", "Español", "ไทย", "Tiếng Việt"});
  // Set before the listener is added, so opening the options doesn't count as a choice.
  ReturnPreviousState();
  onValueChanged.Add([this](int) {
    CurrentScreen::Send<IChangeLanguageEventHandler>([&](auto& screen) { screen.OnLanguageValueChanged(this); });
  });
}

LanguageType ChangeLanguageDropdown::ChosenLanguage() const {
  // The third option, Deutsch, has the value 2 and gives the language two after KR.
  return static_cast<LanguageType>(Value() + firstLanguage);
}

void ChangeLanguageDropdown::ReturnPreviousState() {
  // Silent, because an ordinary change would send OnLanguageValueChanged and open the popup again.
  SetValueSilently(static_cast<int>(LocalizationManager::Language()) - firstLanguage);
}

// ---- the screen's answers ----

void ChangeLanguageEventHandler::OnLanguageValueChanged(Ref<ChangeLanguageDropdown> sender) {
  // Kept for the two hide methods below, which get just the popup and couldn't reach the drop-down
  // otherwise.
  changeLanguageDropdown = sender;
  CurrentScreen::ShowPopup(
      ChangeLanguagePopupView::PopupName,
      ChangeLanguagePopupView::InitData{.language = sender->ChosenLanguage(), .tellsEndOfSupport = tellsEndOfSupport});
}

void ChangeLanguageEventHandler::ChangeLanguage(LanguageType value) {
  LocalizationManager::SetLanguage(value);
  // Comes after SetLanguage, so that the texts are loaded with the new language already set.
  LocalizationManager::LoadTranslateBootDB();
  Protect("ChangeLanguage", [] { Rdb::Instance().DeleteAllLocalDBFile(Rdb::IgnoreExtensionList()); });
}

void ChangeLanguageEventHandler::OnLanguageChangeConfirmButtonClick(Ref<ChangeLanguagePopupView> popupView,
                                                                    LanguageType value) {
  ChangeLanguage(value);
  // Hides the popup without passing through the methods below, which would reset the drop-down.
  OnReturnToTopButtonClick(std::move(popupView));
}

void ChangeLanguageEventHandler::OnReturnToTopButtonClick(Ref<ChangeLanguagePopupView> popupView) {
  CurrentScreen::HidePopup(popupView);
  CurrentScreen::GoTo(Varek::SceneType::Login, LoadMode::Replace);
}

void ChangeLanguageEventHandler::OnChangeLanguageHidePopup(Ref<Varek::PopupView> popupView, Callback<> action,
                                                           Routine parallelAsync) {
  // Nothing is remembered until a language has been picked, and then there is nothing to put back.
  if (changeLanguageDropdown) changeLanguageDropdown->ReturnPreviousState();
  CurrentScreen::HidePopup(std::move(popupView), std::move(action), std::move(parallelAsync));
}

void ChangeLanguageEventHandler::OnChangeLanguageHidePopupImmediate(Ref<Varek::PopupView> popupView) {
  if (changeLanguageDropdown) changeLanguageDropdown->ReturnPreviousState();
  CurrentScreen::Send<Varek::IPopupHideEventHandler>([&](auto& screen) { screen.OnHidePopupImmediate(popupView); });
}

}  // namespace Quarn
