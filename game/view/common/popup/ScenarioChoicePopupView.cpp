/*
 * Fills a two-answer popup from InitData and refuses other data. One of two second buttons, red or
 * plain, gets the second answer and is shown.
 */
#include "game/view/common/popup/ScenarioChoicePopupView.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/ScenarioChoicePopup", ScenarioChoicePopupView);

bool ScenarioChoicePopupView::SetData(const BaseInitialData& data) {
  const auto* choice = data.As<InitData>();
  if (!choice) return false;
  descriptionText->SetText(choice->description);
  buttonA->SetUp(choice->buttonTextA, choice->buttonActA);
  (choice->isButtonBRed ? redButtonB : buttonB)->SetUp(choice->buttonTextB, choice->buttonActB);
  redButtonB->GetObject().SetActive(choice->isButtonBRed);
  buttonB->GetObject().SetActive(!choice->isButtonBRed);
  // Left unset, the prefab's own setting stays.
  if (choice->isAndroidBackEnable) isAndroidBackEnable = *choice->isAndroidBackEnable;
  androidBackKeyAction = [] {};  // the story can't go on without an answer
  if (choice->fontSize) descriptionText->SetFontSize(static_cast<float>(*choice->fontSize));
  // Has to follow the text and font size, because it measures the words as they stand.
  GrowWith(*descriptionText);
  return true;
}

}  // namespace Varek::View::Common
