/*
 * Holds what the settings popups share: the working copy, its loading and storing, and the OK
 * buttons. SetData fills the copy and then calls Initialize, the derived popup edits it, and an OK
 * button confirms it. The button then passes the same settings to the screen's handler.
 */
#pragma once
#include "game/event_handler/card/CardListEvents.h"
#include "game/model/card/CardListExtensionModel.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::CardList {

// The base of the popups that edit a list's settings. Each works on a fresh copy, which only its OK stores.
class CardListPopup : public PopupView {
 public:
  struct InitData {
    CardPageType cardPageType{};
    CollectionObjectType objectType{};
  };

  // Returns false for data of another type, before anything in the popup is changed.
  bool SetData(const BaseInitialData& data) override;
  const Ptr<CardListExtensionModel>& GetCardListExtensionModel() const { return cardListExtensionModel; }
  void Confirm();  // stores the settings, and closes

 protected:
  virtual void Initialize() = 0;

  WIRED(Text, titleText);
  WIRED(HidePagePopupButton, closeButton);

  Ptr<CardListExtensionModel> cardListExtensionModel;
  CardPageType cardPageType{};
  CollectionObjectType objectType{};
};

// The handler interface and its method are template arguments, so each OK button below differs
// only in whom it tells.
template <class Handler, void (Handler::*Operation)(const CardListExtensionModel&)>
class CardListOkButton : public BaseButton<Handler> {
 protected:
  void Execute(Handler& controller) override {
    const auto popup = this->template GetComponentInParent<CardListPopup>();
    // Stores first, so the repository has already been given the new settings when the handler
    // runs.
    popup->Confirm();
    (controller.*Operation)(*popup->GetCardListExtensionModel());
  }
};

class CardRefineOkButton
    : public CardListOkButton<ICardRefineEventHandler, &ICardRefineEventHandler::OnRefineOkButtonClicked> {};
class CardSaleSortOkButton
    : public CardListOkButton<ICardSortEventHandler, &ICardSortEventHandler::OnCardSortOkButtonClicked> {};
class NumberValueChangeOkButton
    : public CardListOkButton<INumberValueChangeEventHandler,
                              &INumberValueChangeEventHandler::OnNumberValueChangeOkButtonClicked> {};

}  // namespace Varek::View::CardList

namespace Varek {
using View::CardList::CardListPopup;
}
