/*
 * Ties each of four list buttons to the event handler method that its click calls. The method is
 * the template argument of ClickButton, so the classes need no body of their own.
 */
#pragma once
#include "game/event_handler/card/CardListEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::CardList {

class CardRefineViewButton : public ClickButton<&ICardRefineViewEventHandler::OnClickRefineView> {};
class CardSortingViewButton : public ClickButton<&ICardSortingViewEventHandler::OnClickSortingView> {};
class NumberValueViewButton : public ClickButton<&INumberValueViewEventHandler::OnClickNumberValueView> {};
class CardResetButton : public ClickButton<&ICardResetEventHandler::OnClickCardReset> {};

}  // namespace Varek::View::CardList

namespace Varek {
using View::CardList::CardResetButton;
}
