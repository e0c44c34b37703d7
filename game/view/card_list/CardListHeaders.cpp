/*
 * Writes labels, lit marks, tabs, titles and counts into the headers above card lists. Callers
 * push each value in through a setter, and the header keeps no settings itself, so it shows
 * whatever it was last given. OnCreate puts the marks out, and the sale header adds its own
 * starting values on top of that.
 */
#include "game/view/card_list/CardListHeaders.h"

#include "engine/core/Log.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardListExtensionModel.h"

namespace Varek::View::CardList {

using Card::ShowPart;

namespace {

std::string SortingText(const std::string& key, const std::string& order) { return key + " | " + order; }

}  // namespace

void CardListHeader::SetSortingValueView(CardSortingType cardSortingType, CardOrderType cardOrderType) {
  // A header may come without a sorting button; the call then does nothing.
  if (!sortingButton) return;
  // The order's text is asked for together with the sorting type, so its wording can depend on the
  // key.
  sortingButton->SetLabel(SortingText(CardListExtensionModel::GetCardSortingTypeString(cardSortingType),
                                      CardListExtensionModel::GetCardOrderTypeString(cardOrderType, cardSortingType)));
}

void CardListHeader::SetNumberValueChangeButtonToggleOn(bool isOn) { numberValueChangeButtonToggle->SetEnabled(isOn); }

void CardListHeader::SwitchNumberValueChangeButtonActive(bool flag) {
  ShowPart(numberValueChangeButton, flag);
  ShowPart(numberValueChangeButtonToggle, flag);
}

void CardListHeader::SetListButtonsShown(bool isShown) {
  SwitchNumberValueChangeButtonActive(isShown);
  ShowPart(refineButton, isShown);
  ShowPart(refineButtonToggle, isShown);
  ShowPart(sortingButton, isShown);
}

void CardListHeader::SetRefineButtonToggleOn(bool isOn) {
  if (refineButtonToggle) refineButtonToggle->SetEnabled(isOn);
}

void CardListHeader::OnCreate() {
  SetRefineButtonToggleOn(false);
  SetNumberValueChangeButtonToggleOn(false);
}

void BaseMaterialSelectionHeaderParts::Initialize(PageType pageType) {
  OnSetMaterialCardTypeTabButtonView(0);
  SetBaseMaterialSelectionView(pageType);
}

void BaseMaterialSelectionHeaderParts::SetBaseMaterialSelectionView(PageType pageType) {
  // Indexed by the number of the page type, so the rows must stay in the order of that enum. Each
  // pairs a text id with the Japanese text passed along with it.
  static constexpr std::pair<int, const char*> titles[] = {{20635, "強化ベース選択"},
                                                           {20851, "限界突破ベース選択"},
                                                           {20852, "進化ベース選択"},
                                                           {22705, "パラメーターカスタマイズ"},
                                                           {22677, "スキルカスタマイズ"}};
  // A page type beyond the table leaves the title as it was. A negative one would turn into a huge
  // size_t and fail the same test.
  const auto index = static_cast<size_t>(pageType);
  if (index < std::size(titles)) SetTitle(LocalizationManager::Localize(titles[index].first, titles[index].second));
}

void BaseMaterialSelectionHeaderParts::OnSetMaterialCardTypeTabButtonView(int materialCardType) {
  // Tabs are matched by position: 1 lights the second tab and puts out the others, and a number
  // outside the list leaves none lit.
  for (int index = 0; const auto& tab : materialTabList) tab->SetOn(index++ == materialCardType);
}

void BaseMaterialSelectionHeaderParts::SetMaterialCountValueView(int materialCountValueNum,
                                                                 int materialCountMaxValueNum) {
  // A negative count is logged and the old text stays. Otherwise 3 and 20 give "3/20".
  if (materialCountValueNum < 0 || materialCountMaxValueNum < 0) return Log::Error("値が存在いない");
  materialCountValueText->SetText(std::to_string(materialCountValueNum) + "/" +
                                  std::to_string(materialCountMaxValueNum));
}

void CardSaleHeaderParts::OnCreate() {
  // The base must still run here, since this override replaces it and the lit marks would
  // otherwise keep their authored state.
  CardListHeader::OnCreate();
  SetTabButton(CollectionObjectType::Weapon);
  SetCardCountValueView(0, 0);
  SetCardSortingValueText(CardSortingType::AvailableTime, CardOrderType::Ascending);
}

void CardSaleHeaderParts::SetTabButton(CollectionObjectType objectType) {
  for (const auto& tab : categoryViewList) tab->SetCardSaleTabButton(objectType);
}

void CardSaleHeaderParts::SetNumberValueButtonActiveAll(bool isActive) {
  SetNumberValueButtonActive(isActive);
  SwitchNumberValueChangeButtonActive(isActive);
}

}  // namespace Varek::View::CardList
