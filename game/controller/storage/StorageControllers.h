/*
 * Declares the storage's card screens on top of the common pickers: two that move cards and one
 * that sells them. The moving pair differs in page type, pick rules, request and texts, while the
 * direction of the move is read from the list on show. The selling screen takes its course from
 * CardSellingScreen.
 */
#pragma once
#include "game/controller/card_sale/CardSellingScreen.h"
#include "game/view/storage/StorageFooterParts.h"

namespace Varek::Controller::Common {

// Moves cards into the storage or out of it, as many as there is room for.
class StorageMoveScreen : public CardPickScreen, public IStorageCardSelectionEventHandler {
 public:
  void OnClickStorageConfirmPopupButton() override;

 protected:
  // Meant for the end of an AcceptPick: its result can be returned as it is, since it shows the
  // refusal or the offer itself.
  bool CheckRoom(std::string atLimit, std::string offerToExpand);

 private:
  // The side opposite to the list on show. It is worked out at each call, so the room check and
  // the footer go by the same slots.
  Slots Destination() const { return mainView->ListsStored() ? SlotsAtHand() : SlotsInStorage(); }
  // Shows the destination's slots together with the number of picks, so the player sees how much
  // room the move takes.
  void ShowFooter() override { footerParts->SetStorageFooter(Destination(), static_cast<int>(picks.size())); }
  void MoveToExpansion();

  WIRED(View::Storage::StorageFooterParts, footerParts);
};

// The screen "StorageStoreCardSelection".
class StorageStoreCardSelectionController : public StorageMoveScreen {
  CardPageType Page() const override { return CardPageType::StorageStore; }
  bool AcceptPick(const CardModel& card) override;
  RoutineOf<Outcome> Request(std::vector<int> ids) override;
  std::string Message(Outcome outcome) const override;
};

// The screen "StorageRestoreCardSelection".
class StorageRestoreCardSelectionController : public StorageMoveScreen {
  CardPageType Page() const override { return CardPageType::StorageRestore; }
  bool AcceptPick(const CardModel& card) override;
  RoutineOf<Outcome> Request(std::vector<int> ids) override;
  std::string Message(Outcome outcome) const override;
};

// The screen "StorageSellCardSelection".
class StorageSellCardSelectionController : public CardSellingScreen {
  CardPageType Page() const override { return CardPageType::StorageSell; }
  PopupNames Popups() const override;
  bool AcceptPick(const CardModel& card) override;
  RoutineOf<Outcome> Request(std::vector<int> ids) override;
};

}  // namespace Varek::Controller::Common
