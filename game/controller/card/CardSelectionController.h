#pragma once
#include "game/controller/card/CardSelectModeController.h"
#include "game/controller/card/SingleCardChoiceScreen.h"
#include "game/controller/deck/DeckEditingControllerExtension.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/view/deck/DeckButtons.h"
#include "game/view/deck/DeckLabels.h"

namespace Varek::Controller::Card {

// The screen on which the card of one slot of a deck is picked. A tap shows what the card would change; one on the
// slot's own card empties the slot.
class CardSelectionController : public SingleCardChoiceScreen,
                                public IDeckCardSelectCompleteEventHandler,
                                public ICardSelectModeMultiEventHandler {
 public:
  using InitialData = CardSelectionInitialData;
  using PageType = InitialData::PageType;

  void Initialize(const BaseInitialData& data) override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnSelectComplete(int cardDataId) override;
  void OnCardSelectModeMultiButtonClick() override;

 private:
  Routine Open() override;
  CardModels Candidates() const;
  void MarkCandidates();
  CardModels GetRefinedAndSortedList() override;
  void UpdateCardModelList() override { ShowTiles(GetRefinedAndSortedList(), CardView::Type::DeckCardSelect); }
  void CompleteDetailData(CardDetailInitialData& data) override;
  bool IsSecondInfiniteWeapon(const CardModel& card) const;
  DeckDifference DifferenceWith(const CardModel& card) const;
  const DeckSlotKind& Kind() const { return DeckSlotKind::Of(initialData.EditType()); }

  WIRED_SELF(DeckEditingControllerExtension, deckEditingControllerExtension);
  WIRED(CardSelectModeController, cardSelectModeController);
  WIRED(View::Deck::DeckCostParts, cardCost);

  InitialData initialData;
  Ptr<EquipmentEditWork> work;
  Ptr<CardModel> baseCardModel;  // none for an empty slot
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::CardSelectionController;
}
