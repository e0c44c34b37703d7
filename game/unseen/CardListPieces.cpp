// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/CardListPieces.h"

#include "engine/core/Log.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::CardList {

void MaterialSelectionHeaderParts::SetMaterialSelectionView(int isViewType) {
  static constexpr const char* titles[] = {"強化素材選択", "進化素材選択", "限界突破素材選択"};
  if (isViewType >= 0 && isViewType < std::ssize(titles))
    titleText->SetText(LocalizationManager::LocalizeScript(titles[isViewType]));
}

void MaterialSelectionHeaderParts::SetMaterialCountValueView(int materialCountValueNum) {
  if (materialCountValueNum < 0) return Log::Error("{}", Card::noSuchValue);
  materialCountValueText->SetText(ToStringExtand::ToStringWithComma(materialCountValueNum) + "/20");
}

void MaterialSelectionHeaderParts::SetMaterialSortingValueText(const std::string& sortingValue,
                                                               const std::string& orderValue) {
  materialSortingValueText->SetText(sortingValue + " | " + orderValue);
}

void CardSortingHeaderParts::SetSortingValueText(const std::string& sortingValue, const std::string& orderValue) {
  if (sortingValue.empty() || orderValue.empty()) return Log::Error("{}", Card::noSuchValue);
  sortingValueText->SetText(sortingValue + " | " + orderValue);
}

void CardSortingHeaderParts::SetCardNameValueText(const std::string& cardNameValueString) {
  if (cardNameValueString.empty()) return Log::Error("{}", Card::noSuchValue);
  cardNameValueText->SetText(cardNameValueString);
}

}  // namespace Varek::View::CardList
