/*
 * Puts two steps before the deletion of an account: an explanation with an OK button, then an
 * entry with the confirm button. OnCreate hides the second step and OnClickOkButton exchanges the
 * two.
 */
#include "game/view/option/UnregisterConfirmPopupView.h"

#include "engine/core/scene/SceneManager.h"

namespace Quarn {

PREFAB("Prefab/Varek/CommonPopup/UnregisterConfirmPopup", UnregisterConfirmPopupView);

void UnregisterConfirmPopupView::OnCreate() {
  for (SceneObject* later : {&inputText->GetObject(), &inputField->GetObject(), &confirmButton->GetObject()})
    later->SetActive(false);
  okButton->onClick.Add({this, &UnregisterConfirmPopupView::OnClickOkButton});
  // Disabled by hand, as the comparison below runs only once the text changes.
  confirmButton->SetInteractable(false);
  // The match with the placeholder is exact, so one extra space disables the button again.
  inputField->onValueChanged.Add([this](const std::string& typed) {
    confirmButton->SetInteractable(typed == inputField->Placeholder()->GetText());
  });
}

void UnregisterConfirmPopupView::OnClickOkButton() {
  messageText->GetObject().SetActive(false);
  okButton->GetObject().SetActive(false);
  for (SceneObject* entry : {&inputText->GetObject(), &inputField->GetObject(), &confirmButton->GetObject()})
    entry->SetActive(true);
}

}  // namespace Quarn
