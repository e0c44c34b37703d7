// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/ItemPieces.h"

#include "engine/core/Log.h"

namespace Varek::View::MedalTrade {

// Puts ready-made texts into the labels of rows and popups. A furniture row adds a size to what
// ItemParts shows, both when it is filled and when it takes over the texts of another row. A count
// below zero is logged and leaves its label as it was.
void FurnitureParts::SetUI(const std::string& itemName, const std::string& limitNum, const std::string& possesNum,
                           const std::string& necessaryNum, const std::string& size) {
  SetUI(itemName, limitNum, possesNum, necessaryNum);
  sizeText->SetText(size);
}

void FurnitureParts::SetPopUpUI(const ItemParts& row) {
  ItemParts::SetPopUpUI(row);
  // A row of another kind has no size to copy, so the label then keeps its text.
  if (const auto* furniture = dynamic_cast<const FurnitureParts*>(&row))
    sizeText->SetText(furniture->sizeText->GetText());
}

void MedalParts::SetUI(const std::string& name, const std::string& limitDate, const std::string& description) {
  nameText->SetText(name);
  limitDateText->SetText(limitDate);
  descriptionText->SetText(description);
}

}  // namespace Varek::View::MedalTrade

namespace Varek::View::Item {

void ItemCountValue::SetItemCountValueNumView(int itemCountValueNum) {
  if (itemCountValueNum < 0) return Log::Error("値が存在しない");
  itemCountValueText->SetText(std::to_string(itemCountValueNum));
}

}  // namespace Varek::View::Item
