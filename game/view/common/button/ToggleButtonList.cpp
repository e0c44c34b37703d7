/*
 * Marks the tab of the chosen card type, after a tap or a call from outside.
 */
#include "game/view/common/button/ToggleButtonList.h"

namespace Varek::View::Common {

void ToggleButtonList::OnCreate() {
  for (const auto& tab : toggleButtonList)
    tab->selectButton->onClick.Add([this, tab] { SetButton(tab->selectButton->ButtonCardType()); });
}

// A type that no tab has clears all the marks.
void ToggleButtonList::SetButton(int cardType) {
  for (const auto& tab : toggleButtonList)
    tab->selectedImage->GetObject().SetActive(tab->selectButton->ButtonCardType() == cardType);
}

}  // namespace Varek::View::Common
