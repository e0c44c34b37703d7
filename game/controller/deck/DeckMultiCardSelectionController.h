/*
 * Declares a screen that works on two states: `work`, which it is given, and `choice`, a draft of
 * its own. Input events change the draft and refresh the views, and OnSelectComplete is where it
 * moves into `work`. Whatever depends on the kind of slot is looked up through Kind(), so one
 * class can serve different kinds. Initialize has to run before OnStart, because Open reads what
 * it stored.
 */
#pragma once
#include "game/controller/card/CardListControllerExtension.h"
#include "game/controller/card/CardListSettings.h"
#include "game/controller/card/CardSelectModeController.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/deck/DeckCardChoice.h"
#include "game/controller/deck/DeckEditingControllerExtension.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/view/card/CardViewList.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/deck/DeckButtons.h"
#include "game/view/deck/status/DeckMultiStatusViews.h"

namespace Varek::Controller::Deck {

// The screen on which all cards of one kind of slots are chosen in one pass. The work hears of them only when the
// player has confirmed what they do to the deck.
class DeckMultiCardSelectionController : public BaseController,
                                         public IDeckEventHandler,
                                         public IDeckCardSelectCompleteEventHandler,
                                         public ICardSelectModeSingleEventHandler {
 public:
  using InitialData = DeckMultiCardSelectionInitialData;

  // Open starts the entry animation itself, once the list has been filled.
  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  void OnTransitionSceneBackStart() override;
  void OnPressAndroidBackKey() override;
  void OnCardSelectModeSingleButtonClick() override;

  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  // Reset takes the same path as the result of the selected cards popup, with no ids in it.
  void OnSelectResetButtonClick() { OnExcuteSelectedCardButtonClick({}); }
  void OnSelectUndoButtonClick();
  void OnDeckDetailButtonClick() override;
  void OnExcuteSelectedCardButtonClick(const std::vector<int>& selectedCardDataIdList) override;
  void OnOkButtonClick();
  void OnSelectComplete(int cardDataId) override;

 protected:
  void OnStart() override { StartTask(Open()); }
  void OnEnable() override;

 private:
  Routine Open();
  void MarkDeckCards();
  CardModels OfferedCards() const;
  CardModels GetRefinedAndSortedList();
  void UpdateCardModelList();
  void UpdateUI();
  Ptr<DeckModel> GetDeckModel() const;
  void ShowStatusPopUp();
  void Tell(std::string message);
  void Ask(std::string question, Callback<> okAct, Callback<> cancelAct = {});
  void LeaveUnlessKept(Callback<> leave, Callback<> stay = {});
  // Looked up from the edit type on each call, so it has a meaning only after Initialize has
  // stored the data.
  const DeckSlotKind& Kind() const { return DeckSlotKind::Of(initialData.editType); }

  WIRED_SELF(DeckEditingControllerExtension, deckEditing);
  WIRED_SELF(CardListControllerExtension, cardList);
  WIRED_SELF(CardListSettings, listSettings);
  WIRED(BaseMaterialSelectionHeaderParts, headerParts);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(CardSelectModeController, cardSelectModeController);
  WIRED(Text, deckCostValueText);
  WIRED(Text, cardSelectedCountText);
  WIRED(CardViewList, cardViewList);
  WIRED(Text, noDataText);
  WIRED(DeckMultiCardStatusView, deckMultiCardStatusView);
  WIRED(Button, selectResetButton);
  // A second handle wired to the same name as the button above: Open attaches the click there, and
  // UpdateUI sets the state here.
  WIRED_AS(CommonButtonView, selectResetButtonView, "selectResetButton");
  WIRED(Button, selectUndoButton);
  WIRED(SelectedCardButton, deckDetailButton);
  WIRED_AS(CommonButtonView, deckDetailButtonView, "deckDetailButton");
  WIRED(Button, okButton);

  InitialData initialData;
  // Null if the initial data did not fit; Open then goes back before it builds the screen.
  Ptr<EquipmentEditWork> work;
  // Empty until Open has found a work. LeaveUnlessKept tests it, since a step back can come before
  // that.
  std::optional<DeckCardChoice> choice;
  // Set in Open and not updated afterwards, so differences refer to the deck as it was on entry.
  Data::Deck::DeckDataRecord totalsBefore;
  // Raised when the detail screen reports a change of protection, and consumed by the next
  // OnEnable.
  bool isUpdateCardOnEnable = false;
};

}  // namespace Varek::Controller::Deck

namespace Varek {
using Controller::Deck::DeckMultiCardSelectionController;
}
