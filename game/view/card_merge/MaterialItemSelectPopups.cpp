/*
 * Lets the player set how many units of one item go into a growth, with the effect updated at each
 * change. SetData puts the item into the screen's choice and starts the counter; a changed count
 * is written to the material and the subclass redraws its figures from the choice. Confirming
 * leaves the item in the choice, cancelling takes it out, and either way the screen is told and
 * receives the popup.
 */
#include "game/view/card_merge/MaterialItemSelectPopups.h"

#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::View::CardMerge {

PREFAB("Popup/CardMaterialSelection/MaterialItemSelectPopup", MaterialItemSelectPopupView);
PREFAB("Popup/CardMaterialSelection/LimitBreakMaterialItemSelectPopup", LimitBreakMaterialItemSelectPopupView);

// Where the other materials complete a limit break, a count of 0 can only be cancelled.
void MaterialCountPopup::OnCreate() {
  counter->onChanged.Add([this](int count) {
    // Read at the time of the change, so initData must be filled before the counter reports a
    // count.
    const MaterialChoice& choice = *initData.choice;
    initData.materialModel->SetSelectedItemCount(count);
    // On a merge page 0 can be confirmed too. For a limit break that is already complete, 0
    // disables the button and 1 enables it.
    saleButton->SetInteractable(count > 0 || choice.IsPageTypeMerge() || !choice.IsMaxLimitBreak());
    UpdateStatusView(choice);
  });
  saleButton->onClick.Add([this] { OnClickMaterialSaleConfirmOkButton(); });
  cancelButton->onClick.Add([this] { OnClickHidePopup(); });
  androidBackKeyAction = [this] { OnClickHidePopup(); };
}

bool MaterialCountPopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  // Stored before the counter begins, because its handler works on initData.
  initData = *initial;
  const auto& [choice, material, icon] = initData;
  choice->Add(material);
  counter->Begin({.name = material->ItemModel()->Name(),
                  .icon = icon,
                  .owned = material->ItemModel()->Count(),
                  .count = material->SelectedItemCount(),
                  .cap = choice->CountToFill(*material)});
  return true;
}

void MaterialCountPopup::OnClickMaterialSaleConfirmOkButton() {
  CurrentScreen::Send<IMaterialItemSelectEventHandler>([this](IMaterialItemSelectEventHandler& screen) {
    screen.OnClickMaterialItemSelectButton(initData.materialModel, counter->Count(), this);
  });
}

void MaterialCountPopup::OnClickHidePopup() {
  // Removed before the screen hears of it, so that its handler finds the choice without this item.
  initData.choice->Remove(*initData.materialModel);
  CurrentScreen::Send<IMaterialItemSelectEventHandler>([this](IMaterialItemSelectEventHandler& screen) {
    screen.OnClickMaterialItemSelectCancelButton(initData.materialModel, this);
  });
}

void MaterialItemSelectPopupView::UpdateStatusView(const MaterialChoice& choice) {
  // Computed once, so the card's preview and the experience come from the same result; the money
  // is asked of the choice itself.
  const CardPreMergeDataModel preview = choice.Preview();
  previewParts->Show(choice.Base(), preview, true);
  moneyExperienceParts->experienceValue->SetExperienceValueView(preview.additionalExp);
  moneyExperienceParts->costMoneyValue->SetMoneyValueView(choice.GetRequiredMoney());
}

}  // namespace Varek::View::CardMerge
