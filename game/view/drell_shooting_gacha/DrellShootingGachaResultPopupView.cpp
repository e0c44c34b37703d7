/*
 * Fills one popup class that serves several prefabs, as a question with OK and cancel or as a
 * notice with a single close button. SetData writes the texts, lets AddLines copy a line for each
 * thing, and then shows the buttons that fit isQuestion.
 */
#include "game/view/drell_shooting_gacha/DrellShootingGachaResultPopupView.h"

#include <algorithm>

#include "game/view/common/Copies.h"

namespace Varek::View::DrellShootingGacha {

PREFAB("Popup/DrellShootingGachaResult/DrellShootingGachaResultExchangePopup", DrellShootingGachaResultPopupView);
PREFAB("Popup/DrellShootingGachaResult/DrellShootingGachaResultReceivePopup", DrellShootingGachaResultPopupView);
PREFAB("Popup/DrellShootingGachaResult/DrellShootingGachaResultReceiveConfirmPopup", DrellShootingGachaResultPopupView);

bool DrellShootingGachaResultPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  titleText->SetText(initial->title);
  warningText->SetText(initial->warning);
  // One named kind is enough to turn the type text on for all lines; if none has a name, it is
  // hidden throughout.
  const bool isTyped = std::ranges::any_of(initial->kinds, [](const Kind& kind) { return !kind.typeName.empty(); });
  for (const auto& kind : initial->kinds) AddLines(kind, isTyped);

  isAndroidBackEnable = initial->isQuestion;
  // Both buttons get the same action, as only one of them is visible at a time.
  okButton->SetAction(initial->okAct);
  closeButton->SetAction(initial->okAct);
  cancelButton->GetObject().SetActive(initial->isQuestion);
  okButton->GetObject().SetActive(initial->isQuestion);
  closeButton->GetObject().SetActive(!initial->isQuestion);
  return true;
}

// The kind is named once, before its first thing.
void DrellShootingGachaResultPopupView::AddLines(const Kind& kind, bool isTyped) {
  for (size_t i = 0; i < kind.lines.size(); i++) {
    const auto line = AddCopy(Ref(lineView), scrollRect->Content().Get());
    line->typeText->GetObject().SetActive(isTyped);
    line->typeText->SetText(i == 0 ? kind.typeName : "");
    line->contentText->SetText(kind.lines[i]);
    // With kinds of 2 and 3 lines, only the third line gets a separator.
    line->separator->SetActive(i == 0 && !isFirstKind);
    // Cleared only once a line exists, so an empty kind at the start doesn't put a separator on
    // top.
    isFirstKind = false;
  }
}

}  // namespace Varek::View::DrellShootingGacha
