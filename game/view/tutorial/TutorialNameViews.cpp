#include "game/view/tutorial/TutorialNameViews.h"

#include "engine/data/Text.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Tutorial {

PREFAB("Popup/TutorialName/TutorialInputNamePopup", TutorialInputNamePopupParts);

void TutorialInputNamePopupParts::OnCreate() {
  okButton->inputField = tutorialInputNameField;
  tutorialInputNameField->onValueChanged.Add({this, &TutorialInputNamePopupParts::TutorialUserNameInputOnValueChange});
  tutorialInputNameField->onEndEdit.Add({this, &TutorialInputNamePopupParts::TutorialUserNameInputOnEndEdit});
}

void TutorialInputNamePopupParts::TutorialUserNameInputOnValueChange(const std::string& txt) {
  const std::string name = Substring(Trim(txt), 0, longestName);
  // A text that had to be trimmed or cut is written back, and the buttons stay as they are. They
  // change only in a call whose text is already tidy.
  if (name != txt) return tutorialInputNameField->SetText(name);
  okButton->GetObject().SetActive(!name.empty());
  offButton->GetObject().SetActive(name.empty());
}

void TutorialInputNamePopupParts::TutorialUserNameInputOnEndEdit(const std::string&) {
  if (std::exchange(isInput, true)) return;
  tutorialAngelText001Image->SetActive(false);
  tutorialAngelText002Image->SetActive(true);
}

void TutorialReadyToStartParts::Leave() {
  for (const auto& button : {Ref(OKButton), Ref(OKButton2)}) button->SetInteractable(false);
  animator->SetTrigger("fadeOut");
}

void TutorialNameIntroductionParts::Initialize(const std::string& userName) {
  GetObject().SetActive(true);
  // The placeholder is replaced in the label's own text and so is used up: this is meant to run
  // once for each instance.
  introductionText1->SetText(Replace(introductionText1->GetText(), "UserName", WithoutEffect(userName)));
}

}  // namespace Varek::View::Tutorial
