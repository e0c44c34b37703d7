/*
 * Lets the player spread held materials over a weapon's stats in a popup. SetData copies the
 * allotment, picks the first tab and material, and draws the list. Each plus, minus, all or reset
 * goes through Change, which alters that copy and then calls Refresh to redraw tabs, counts, stats
 * and buttons from it. Pressing a tab or a material just moves the current choice and redraws.
 */
#include "game/view/card_customize/MaterialAddPopupView.h"

#include "game/config/ViewDefine.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/card/ValueText.h"
#include "game/view/common/Copies.h"

namespace Varek::View::CardCustomize {

using Card::ShowPart;
using Card::ValueText;
using Define = CardCustomizeDefine;

PREFAB("Popup/ParameterCustomize/MaterialAddPopup", MaterialAddPopupView);

// The current number is white below the limit and red from the limit on: 300 of 1000 is white,
// 1000 of 1000 is red. The limit itself gets no colour here.
static std::string Fill(const std::string& format, int current, int max) {
  const auto color = current < max ? ViewDefine::labelWhiteColor : ViewDefine::BaseRedColor;
  return Format(format, ViewDefine::ColorText(ValueText::Grouped(current), color), ValueText::Grouped(max));
}

void MaterialAddPopupTabView::SetCardSaleTabButton(ParameterCategory chosen) {
  ShowPart(selectedImage, chosen == paramaterCategory);
}

void MaterialAddPopupTabView::SetSelectedNum(int current, int max) {
  nameText->SetText(Define::WeaponParameterCategory(paramaterCategory)());
  selectedNumText->SetText(Fill(selectedNumTextFormat, current, max));
}

void ParameterCustomizeItemView::SetItemImage(const ItemMstModel& itemMstModel) {
  ShowPart(itemImage, false);
  Load(itemMstModel, false);
}

void ParameterCustomizeItemView::SetData(int count, int selectedCount) {
  countText->SetText(Format(Define::ObjectNumFormat, ValueText::Grouped(count)));
  selectedCountText->SetText(ValueText::Grouped(selectedCount));
  // Just one of the two backgrounds shows: the first at 0 selected, the second from 1 on.
  ShowPart(countBackground, selectedCount < 1);
  ShowPart(selectedCountBackground, selectedCount > 0);
}

void ParameterCustomizeItemView::SetMask(int num) {
  // The rest is for a count of 0 or less. SetCountText doesn't reach such an entry, since
  // MakeMaterialList leaves it out of the map, so the texts set here stay.
  if (num > 0) return;
  SetInteractable(false);
  ShowPart(itemMaskImage, true);
  countText->SetText(Define::ObjectNoneTitleText);
  selectedCountText->SetText(Define::ObjectNoneText);
}

void ParameterCustomizeItemView::SetSelectedImage(bool activate) { ShowPart(selectedImage, activate); }

void ParameterCustomizeMaterialPopupOkButton::Execute(ICardCustomizeEventHandler& controller) {
  // The button has to stand inside a MaterialAddPopupView, where the allotment is; the handler
  // that it calls is another object.
  controller.OnClickMaterialPopupOkButton(GetComponentInParent<MaterialAddPopupView>()->Allotment());
}

void MaterialAddPopupView::OnCreate() {
  // These buttons send their events to this popup. okButton isn't among them, as it wants an
  // ICardCustomizeEventHandler, which the popup is not.
  for (const auto& tab : categoryViewList) tab->SetEventTarget(&GetObject());
  plusButton->SetEventTarget(&GetObject());
  minusButton->SetEventTarget(&GetObject());
  resetButton->onClick.Add([this] { ResetExchange(); });
  categoryResetButton->onClick.Add([this] { ResetCategoryExchange(); });
  if (allButton) allButton->onClick.Add([this] { AllExchange(); });
}

// It opens with the first stat that has room. The screen sees to it that there is one, and a material for it.
bool MaterialAddPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  initData = *given;
  const auto& stats = Allotment().CategoryDataDic();
  const auto open = std::ranges::find_if(stats, [](const auto& stat) { return !stat.second.IsCountStop(); });
  if (open != stats.end()) currentCategory = open->first;
  MakeMaterialList();
  // Needs the map and currentItemMstId from MakeMaterialList, and does the first Refresh.
  if (!customizeMaterialItemPartsList.empty()) OnClickItem(currentItemMstId);
  SetErrorText();
  return true;
}

void MaterialAddPopupView::MakeMaterialList() {
  for (const auto& [item, num] : Allotment().Materials()) {
    const auto entry = AddCopy(itemViewPrefab, materialScrollView->Content().Get());
    entry->SetEventTarget(&GetObject());
    entry->InitializeObjectView(item);
    entry->SetMask(num);
    if (num < 1) continue;
    // The map is still empty only for the first material with a count of 1 or more. With counts of
    // 0, 5 and 3 the second becomes the current one, while the first is listed but masked.
    if (customizeMaterialItemPartsList.empty()) currentItemMstId = item->itemMstId;
    customizeMaterialItemPartsList[item->itemMstId] = entry;
  }
}

void MaterialAddPopupView::OnClickItem(int itemMstId) {
  currentItemMstId = itemMstId;
  for (const auto& [id, entry] : customizeMaterialItemPartsList) entry->SetSelectedImage(id == itemMstId);
  const auto item = ItemMstModelRepository::GetByItemMstId(itemMstId);
  materialImage->InitializeObjectView(item);
  materialNameText->SetText(item->name);
  itemUpParameterText->SetText(Define::ItemUpParameterFormat(ValueText::Grouped(item->plusParameterValue)));
  Refresh();
}

void MaterialAddPopupView::OnClickTabButton(ParameterCategory category) {
  currentCategory = category;
  SetErrorText();
  Refresh();
}

// Every edit of the allotment after SetData comes through here, so that the numbers and buttons on
// show keep up with it.
void MaterialAddPopupView::Change(const std::function<void(ParameterAllotment&)>& change) {
  change(initData.allotment);
  Refresh();
}

void MaterialAddPopupView::Refresh() {
  SetTabs();
  SetCountText();
  SetWeaponParameterText();
  ButtonControll();
}

void MaterialAddPopupView::SetTabs() {
  for (const auto& tab : categoryViewList) {
    const auto& data = Allotment().Of(tab->Category());
    tab->SetCardSaleTabButton(currentCategory);
    tab->SetSelectedNum(data.upParameterValue, data.maxParameterValue);
  }
  allParameterText->SetText(
      Fill(Define::AllSelectedNumFormat, Allotment().AllUpParameterValue(), Allotment().AllMaxParameterValue()));
  categoryResetButton->caption->SetText(
      Define::CategoryResetButtonText(Define::WeaponParameterCategory(currentCategory)()));
}

void MaterialAddPopupView::SetCountText() {
  const auto& all = Allotment();
  for (const auto& [id, entry] : customizeMaterialItemPartsList)
    entry->SetData(all.GetRemainingItemNum(id), all.SelectedNum(id, currentCategory));
  const int selected = all.SelectedNum(currentItemMstId, currentCategory);
  const int remaining = all.GetRemainingItemNum(currentItemMstId);
  // What is held is what remains plus what is in use: 7 left and 3 in use show 10, so this number
  // stands still while materials are shared out.
  heldNumText->SetText(
      Format(Define::ObjectNumFormat, ValueText::Grouped(remaining + all.GetUseItemNum(currentItemMstId))));
  remainingNumText->SetText(ValueText::Grouped(remaining));
  ShowPart(remainingNumText, selected > 0);
  selectedNumText->SetText(ValueText::Grouped(selected));
}

void MaterialAddPopupView::SetWeaponParameterText() {
  const auto& data = Allotment().Of(currentCategory);
  parameterNameText->SetText(Define::WeaponParameterCategory(currentCategory)());
  currentParameterText->SetText(ValueText::Grouped(data.currentParameterValue));
  afterParameterText->SetText(ValueText::Risen(data.afterParameterValue));
  // The text is written each time but shows only when this stat rises. The total below shows when
  // any stat does, whichever tab is open.
  ShowPart(afterParameterText, data.IsParameterUp());
  currentTotalText->SetText(ValueText::Grouped(initData.baseCardModel->TotalPower()));
  afterTotalText->SetText(ValueText::Risen(Allotment().AllAfterParameterValue()));
  ShowPart(afterTotalText, std::ranges::any_of(Allotment().CategoryDataDic(),
                                               [](const auto& stat) { return stat.second.IsParameterUp(); }));
}

void MaterialAddPopupView::ButtonControll() {
  const bool canAdd = Allotment().CanAdd(currentItemMstId, currentCategory);
  const bool canRemove = Allotment().CanRemove(currentItemMstId, currentCategory);
  plusButton->SetInteractable(canAdd);
  if (allButton) allButton->SetInteractable(canAdd);
  minusButton->SetInteractable(canRemove);
  resetButton->SetInteractable(canRemove);
  // OK depends on the whole allotment and the other buttons on the current material and tab, so a
  // choice made in another tab keeps it enabled.
  okButton->SetInteractable(Allotment().AllSelectedNum() > 0);
}

// It changes with the tab alone.
void MaterialAddPopupView::SetErrorText() {
  const auto& data = Allotment().Of(currentCategory);
  // All held materials are spent, none of them on this stat, and it still has room. With 5 held
  // and 5 put on attack, the defence tab shows the message and the attack tab doesn't. The last
  // test keeps both messages from applying at once.
  const bool isNotEnough = Allotment().AllSelectedNum() >= Allotment().HeldNum() &&
                           data.currentCategorySelectValue == 0 && !data.IsCountStop();
  const bool isAtLimit = data.IsCountStop();
  if (isNotEnough) errorText->SetText(Define::NotEnoughMaterialText());
  if (isAtLimit)
    errorText->SetText(Define::WeaponParameterCategory(currentCategory)() + Define::AlreadyCountStopParameterText());
  ShowPart(errorText, isNotEnough || isAtLimit);
  ShowPart(errorBackground, isNotEnough || isAtLimit);
}

}  // namespace Varek::View::CardCustomize
