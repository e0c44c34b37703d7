#pragma once
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/view/common_canvas/CanvasScalerExtension.h"
#include "game/view/deck/DeckLabels.h"
#include "game/view/deck/detail/DeckDetailButtons.h"

namespace Varek::View::Deck {

// Covers all of a deck's screen but its slots, while the player chooses limit-break skills on these.
class PageSelectLimitBreakParts : public Component {
 public:
  void SetActive(bool isActive) {
    SetAlpha(0);
    GetObject().SetActive(isActive);
  }
  void SetAlpha(float alpha) { canvasGroup->SetAlpha(alpha); }
  void SetSelectedCount(int selectedCount, int maxCount) {
    selectedCountNum->SetText(CountOfLimit(selectedCount, maxCount));
  }
  // Nothing takes a touch while a popup is open over the page.
  void SetMask(bool isSet) { mask->GetObject().SetActive(isSet); }
  bool IsActiveMask() const { return mask->GetObject().IsActiveSelf(); }

 private:
  WIRED_SELF(CanvasGroup, canvasGroup);
  WIRED_SELF(CommonCanvas::CanvasScalerExtension, insets);  // in line with the screen below, though among the popups
  WIRED(Image, upperShade);
  WIRED(Image, lowerShade);
  WIRED(Text, selectedCountNum);
  WIRED(DeckLimitBreakSelectCancelButton, cancelButton);
  WIRED(DeckLimitBreakSelectSubmitButton, submitButton);
  WIRED(Image, mask);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::PageSelectLimitBreakParts;
}
