/*
 * Fills a popup with the reason why a weapon's skills can't be customised and with the materials
 * that it takes. SetData checks what it is given and hands it to Initialize, which sets the text
 * and then the material slots. Two prefabs share this one class.
 */
#include "game/view/card_customize/CustomizeMaterialErrorPopUp.h"

#include "game/config/card_customize/CardCustomizeDefine.h"

namespace Varek::View::CardCustomize {

using Card::ShowPart;

PREFAB("Popup/CustomizeCardSelection/CustomizeMaterialErrorPopUp", CustomizeMaterialErrorPopUp);
PREFAB("Popup/SkillCustomize/CustomizeMaterialErrorPopUp", CustomizeMaterialErrorPopUp);

bool CustomizeMaterialErrorPopUp::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  // Data of another type or without a card gives false before any part is touched.
  if (!given || !given->baseCardModel) return false;
  Initialize(*given->baseCardModel, given->itemModelList, given->isSkillCustom);
  return true;
}

void CustomizeMaterialErrorPopUp::Initialize(const CardModel& baseCardModel, const CardModel::Items& itemModelList,
                                             bool isSkillCustom) {
  SetCustomizeMaterialErrorView(baseCardModel, isSkillCustom);
  SetMaterialItemList(baseCardModel, itemModelList);
}

void CustomizeMaterialErrorPopUp::SetCustomizeMaterialErrorView(const CardModel& baseCardModel, bool isSkillCustom) {
  using Define = CardCustomizeDefine;
  // On the screen of the draw the text is fixed, whatever the state of the card.
  if (isSkillCustom) return errorStatusText->SetText(Define::ErrorSkillCustomMaterialStr());
  const bool isAll = baseCardModel.skillCustomizeErrorTypeNum() == CardModel::skillCustomizeErrorType::All;
  errorStatusText->SetText(isAll ? Define::ErrorEvolutionStr() + "\n" + Define::ErrorMaterialStr()
                                 : baseCardModel.DisableSkillCustomizeReason());
}

void CustomizeMaterialErrorPopUp::SetMaterialItemList(const CardModel& baseCardModel,
                                                      const CardModel::Items& itemModelList) {
  const auto needed = baseCardModel.GetSkillCustomizeItemModelList(itemModelList);
  // The shorter list sets the end: with 2 materials and 3 slots, slots 0 and 1 are filled and slot
  // 2 is left as it was.
  for (size_t slot = 0; slot < std::min(needed.size(), itemViewParts.size()); slot++) {
    itemViewParts[slot]->Initialize(needed[slot], needed[slot]->RequiredCount(), true);
    materialItemName[slot]->SetMaterialItemNameValueView(needed[slot]->Name());
    ShowPart(itemViewParts[slot], true);
    ShowPart(materialItemName[slot], true);
  }
}

}  // namespace Varek::View::CardCustomize
