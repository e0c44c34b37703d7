/*
 * Offers prices on a row of buttons and remembers which one is chosen. SetData labels the buttons
 * and restores the last choice, and a tap goes through the same setter, so the stored index and
 * the highlighted button change together.
 */
#include "game/view/shooting_gacha/ProbabilitySelectPopUpView.h"

#include "game/config/shooting_gacha/ShootingGachaDefine.h"

namespace Varek::View::ShootingGacha {

PREFAB("Popup/ShootingGachaTop/ProbabilitySelectPopUp", ProbabilitySelectPopUpView);

void ProbabilitySelectPopUpView::OnCreate() {
  PopupView::OnCreate();
  gachaProbabilitySelectButtonViewList->onTap.Add([this](int level) { SetGachaProbabilitySelectView(level); });
}

bool ProbabilitySelectPopUpView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Data of another type is refused before anything on the popup has changed.
  if (!initial) return false;
  const auto& options = initial->shootingGachaProbabilityList;
  const auto& buttons = gachaProbabilitySelectButtonViewList->buttons;
  // The row has a fixed number of buttons: those without an option are hidden, and options beyond
  // the last button are not shown.
  for (size_t level = 0; level < buttons.size(); level++) {
    buttons[level]->GetObject().SetActive(level < options.size());
    if (level < options.size())
      buttons[level]->labelText->SetText(ShootingGachaDefine::GetNumberString(options[level].price));
  }
  SetGachaProbabilitySelectView(initial->lastProbabilityIndice);
  return true;
}

void ProbabilitySelectPopUpView::SetGachaProbabilitySelectView(int probabilityLevel) {
  const auto count = static_cast<int>(gachaProbabilitySelectButtonViewList->buttons.size());
  // With four buttons, 0 to 3 are kept, while -1 or 4 becomes 0.
  selectedIndice = probabilityLevel >= 0 && probabilityLevel < count ? probabilityLevel : 0;
  gachaProbabilitySelectButtonViewList->ShowOnly(selectedIndice);
}

}  // namespace Varek::View::ShootingGacha
