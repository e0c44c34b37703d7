/*
 * Turns clicks on deck screens into calls of event-handler methods, each method being fixed at
 * compile time as a template argument. The buttons about one deck or one card also hold its id:
 * the view that owns the button sets it beforehand, and Execute passes it on at the click. The
 * plain ClickButton types add no state of their own.
 */
#pragma once
#include "game/event_handler/deck/DeckListEvents.h"
#include "game/model/card/CardModel.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Deck {

// Until SetDeckId is called the id is 0, and a click would pass that 0 to the handler, so the id
// has to be set whenever the row gets its deck.
template <class Handler, void (Handler::*Operation)(int)>
class DeckIdButton : public BaseButton<Handler> {
 public:
  void SetDeckId(int id) { deckDataId = id; }

 protected:
  void Execute(Handler& controller) override { (controller.*Operation)(deckDataId); }

 private:
  int deckDataId{};
};

class DeckEditButton : public DeckIdButton<IDeckEditEventHandler, &IDeckEditEventHandler::OnEdit> {};
class DeckGvgSetButton : public DeckIdButton<IDeckGvgSetEventHandler, &IDeckGvgSetEventHandler::OnSet> {};
class DeckGvgSubSetPopupButton : public ClickButton<&IDeckGvgSubSetEventHandler::OnDeckGvgSubSetPopupButtonClick> {};
class DeckDeletePopupButton : public ClickButton<&IDeckDeleteEventHandler::OnDeckDeleteButtonClick> {};
class DeckCopyButton : public ClickButton<&IDeckCopyEventHandler::OnCopy> {};
class SelectedCardButton : public ClickButton<&IDeckEventHandler::OnDeckDetailButtonClick> {};
class DeckMultiSupportJobSelectDetailButton
    : public ClickButton<&IMultiSupportJobSelectStatusEventHandler::OnDetailButtonClick> {};
class DeckMultiSupportJobSelectResetButton
    : public ClickButton<&IMultiSupportJobSelectStatusEventHandler::OnResetButtonClick> {};

class DeckCardSelectCompleteButton : public BaseButton<IDeckCardSelectCompleteEventHandler> {
 public:
  void Initialize(const Ptr<CardModel>& newCardModel) {
    // A null model leaves the id as it was: 0 on a fresh button, or the earlier card's id after a
    // previous call.
    if (newCardModel) cardDataId = newCardModel->CardDataId();
  }

 protected:
  void Execute(IDeckCardSelectCompleteEventHandler& controller) override { controller.OnSelectComplete(cardDataId); }

 private:
  int cardDataId{};
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckCardSelectCompleteButton;
using View::Deck::DeckGvgSetButton;
using View::Deck::SelectedCardButton;
}  // namespace Varek
