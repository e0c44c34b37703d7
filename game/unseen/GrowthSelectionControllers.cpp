// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GrowthSelectionControllers.h"

#include "engine/core/Log.h"

namespace Varek::Controller::Card {

// Keeps the ids of chosen cards in the order they were chosen and has the subclass show their
// number after each change. Negative ids are logged and dropped before they reach the list; 0
// counts as an id.
static bool IsCardId(int cardDataId) {
  if (cardDataId < 0) Log::Error("装備idが存在いない");
  return cardDataId >= 0;
}

void CardIdSelectionController::OnSelect(int cardDataId) {
  if (!IsCardId(cardDataId)) return;
  selectCardIdList.push_back(cardDataId);
  ShowCount();
}

void CardIdSelectionController::OnUnSelect(int cardDataId) {
  if (!IsCardId(cardDataId)) return;
  // Only the first match goes: 7, 3, 7 without 7 becomes 3, 7. An unknown id changes nothing.
  if (const auto first = std::ranges::find(selectCardIdList, cardDataId); first != selectCardIdList.end())
    selectCardIdList.erase(first);
  ShowCount();
}

void MaterialIdSelectionController::OnStart() {
  materialSelectionFooterParts->SetCardMergeButton(true);
  // Shows the count of 0 before anything is chosen.
  ShowCount();
}

void MaterialIdSelectionController::ShowCount() {
  materialSelectionFooterParts->SetMaterialCountValueText(static_cast<int>(SelectCardIdList().size()),
                                                          materiailCountMaxValue);
}

}  // namespace Varek::Controller::Card
