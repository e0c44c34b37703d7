/*
 * Marks the chosen tab of the palette and can lock a tab. SetButton finds the tab by its type and
 * UpdateView by its place in the list; both also clear the mark on the others.
 */
#include "game/view/photo_editor/PhotoEditorButtons.h"

#include "engine/ui/TextEffects.h"
#include "game/config/ViewDefine.h"

namespace Varek::View::PhotoEditor {

void PhotoEditorToggleButtonList::OnCreate() {
  for (int i = 0; i < std::ssize(toggleButtonList); i++)
    toggleButtonList[i]->selectButton->onClick.Add([this, i] { UpdateView(i); });
  // Sets only the first mark; the event handler isn't told.
  SetButton(EditType::Illust);
}

void PhotoEditorToggleButtonList::SetButton(EditType type) {
  for (const auto& tab : toggleButtonList)
    tab->selectedImage->GetObject().SetActive(tab->selectButton->TabEditType() == type);
}

void PhotoEditorToggleButtonList::UpdateView(int index) {
  for (int i = 0; i < std::ssize(toggleButtonList); i++)
    toggleButtonList[i]->selectedImage->GetObject().SetActive(i == index);
}

void PhotoEditorToggleButtonList::SetTabInteractiveDisable(EditType type) {
  const auto tab =
      std::ranges::find(toggleButtonList, type, [](const auto& each) { return each->selectButton->TabEditType(); });
  // A type that no tab has is ignored.
  if (tab == toggleButtonList.end()) return;
  const auto& button = (*tab)->selectButton;
  button->SetInteractable(false);
  // The label is optional, but one that exists is expected to carry a Shadow, whose colour shows
  // the lock.
  if (const auto label = button->GetObject().Child("label"))
    label->NeedComponent<Shadow>()->SetEffectColor(ViewDefine::buttonDisableColor);
}

}  // namespace Varek::View::PhotoEditor
