/*
 * Keeps one flag per language in step with its button and hands the whole set to the current
 * screen when OK is tapped. Taps, stored choices and the reset all end in SetValue, which writes
 * the flag, lights the button and raises onChanged. The popup answers that event by giving the OK
 * button a new copy of the flags.
 */
#include "game/view/bbs/BbsLanguageSelectPopupParts.h"

#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::Bbs {

PREFAB("Prefab/Varek/CommonPopup/BbsLanguageSelectPopupParts", BbsLanguageSelectPopupParts);

// --- The languages

void LanguageSelectParts::OnCreate() {
  for (const int code : selectLanguageContainer->Values()) {
    const auto language = static_cast<LanguageUserCode>(code);
    isLanguageUserCodeDic[language] = false;
    selectLanguageContainer->ButtonOf(code)->labelText->SetText(
        LanguageUserCodeData::GetLanguageUserCodeName(language, false));
  }
  // Codes start at 1 and indexes at 0, so code 3 travels as index 2 and is turned back into 3
  // where the flag is written.
  selectLanguageContainer->onTap.Add(
      [this](int code) { SwitchButtonList(code - 1, !isLanguageUserCodeDic[static_cast<LanguageUserCode>(code)]); });
}

void LanguageSelectParts::SetButtonList(const Languages& chosen) {
  for (const int code : selectLanguageContainer->Values()) {
    const auto found = chosen.find(static_cast<LanguageUserCode>(code));
    // A language that is missing from the map counts as not chosen, so an empty map clears the
    // ticks.
    SwitchButtonList(code - 1, found != chosen.end() && found->second);
  }
}

void LanguageSelectParts::OnLanguageButtonClicked(int index) {
  languageuserCode = static_cast<LanguageUserCode>(index + 1);
  // With a single choice the others are cleared first. The new code is already stored by then, and
  // clearing only takes the cancelling path, so this doesn't call itself again.
  if (!CanMultipleSelect) SetButtonList({});
  SetValue(index, true);
}

void LanguageSelectParts::OnLanguageCancelButtonClicked(int index) {
  // Without IsToggle the last choice stays as it is, even when the reset button is tapped.
  if (IsToggle || static_cast<LanguageUserCode>(index + 1) != languageuserCode) SetValue(index, false);
}

void LanguageSelectParts::SetValue(int index, bool isChosen) {
  isLanguageUserCodeDic[static_cast<LanguageUserCode>(index + 1)] = isChosen;
  selectLanguageContainer->ButtonOf(index + 1)->SetOn(isChosen);
  onChanged();
}

void LanguageSelectParts::SetButtonLanguageUserCode(LanguageUserCode code) {
  if (code != LanguageUserCode::UNKNOWN) OnLanguageButtonClicked(static_cast<int>(code) - 1);
}

// --- The popup

void BbsLanguageSelectPopupParts::OnCreate() {
  resetButton->onClick.Add({this, &BbsLanguageSelectPopupParts::OnSetAllResetButton});
  languageSelectParts->onChanged.Add({this, &BbsLanguageSelectPopupParts::PrepareAnswer});
  PrepareAnswer();
}

// All that was stored is shown first, also where only one language may be chosen.
bool BbsLanguageSelectPopupParts::SetData(const BaseInitialData& data) {
  const auto* choice = data.As<InitData>();
  if (!choice) return false;
  languageSelectParts->SetButtonList(choice->selectValue.FiilterTypeList);
  languageSelectParts->SetButtonLanguageUserCode(choice->languageUserCode);
  // Set only after the ticks: if it were already false, ticking stored languages 1 and 3 would
  // leave just 3.
  languageSelectParts->CanMultipleSelect = choice->canMultiSelect;
  languageSelectParts->IsToggle = choice->isToggle;
  languageSelectParts->SetGroupTitle(choice->groupTitle);
  languageSelectParts->ShowGroupTitle(choice->isShowGroupTitle);
  resetButton->GetObject().SetActive(choice->isShowResetButton);
  languageSelectTitle->SetText(choice->title);
  return true;
}

void BbsLanguageSelectPopupParts::PrepareAnswer() {
  // The action holds a copy of the flags, not a reference, so it must be renewed after each change
  // or OK would send an older choice.
  okButton->SetAction([languages = languageSelectParts->isLanguageUserCodeDic] {
    CurrentScreen::Send<IBbsLanguageSelectEventHandler>(
        [&](auto& screen) { screen.OnClickLanguageSelectOKButton(languages); });
  });
}

}  // namespace Varek::View::Bbs
