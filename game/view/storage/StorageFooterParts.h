#pragma once
#include "engine/ui/Text.h"
#include "game/event_handler/card/CardSaleEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::Model::CardSale {
struct Slots;
}

namespace Varek::View::Storage {

class StorageConfirmPopupButton
    : public ClickButton<&IStorageCardSelectionEventHandler::OnClickStorageConfirmPopupButton> {};

// Below the cards that are to be stored or taken out: how many are picked, and how full their destination is without
// them.
class StorageFooterParts : public Component {
 public:
  void SetStorageFooter(const Model::CardSale::Slots& destination, int selectedCount);

 private:
  WIRED(Text, materialSelectCountValueText);
  WIRED(Text, countValueText);
  WIRED(StorageConfirmPopupButton, cardButton);
};

}  // namespace Varek::View::Storage
