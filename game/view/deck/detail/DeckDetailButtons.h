/*
 * Turns clicks on the deck screen's buttons into calls on its event handlers. Most classes only
 * name the handler's method as a template argument and need no body. The tab overrides Execute
 * instead, because it has a value to pass along. The two buttons at the end report to the handler
 * of the limit break selection, the others to that of the deck details.
 */
#pragma once
#include "game/event_handler/deck/DeckDetailEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Deck {

class DeckDetailChangeTypeTab : public BaseButton<IDeckDetailEventHandler> {
 private:
  void Execute(IDeckDetailEventHandler& controller) override { controller.OnChangeTypeTab(deckDetailType); }

  // Held by each button, so one class covers the tabs of all slot types.
  AUTHORED(DeckSlotType, deckDetailType, DeckSlotType::MainWeapon);
};

// A class of its own and not an alias, so that a wired field can ask for exactly this button.
class DeckCardResetButton : public ClickButton<&IDeckDetailEventHandler::OnResetDeckCard> {};
class DeckNameResetButton : public ClickButton<&IDeckDetailEventHandler::OnResetDeckName> {};
class DeckCharacterChangeButton : public ClickButton<&IDeckDetailEventHandler::OnChangeCharacter> {};
class DeckRecommendButton : public ClickButton<&IDeckDetailEventHandler::OnRecommendDeckPopupButtonClick> {};
class SubDeckCardRecommendButton : public ClickButton<&IDeckDetailEventHandler::OnRecommendSubDeckCard> {};
class DeckDetailNumberValueChangePopupButton
    : public ClickButton<&IDeckDetailEventHandler::OnNumberValueChangePopupButtonClick> {};
class SelectLimitBreakSkillButtonNormal
    : public ClickButton<&IDeckDetailEventHandler::OnSelectLimitBreakSkillButtonNormalClick> {};
// A tap on the grayed-out form also reaches the screen, through a method of its own, so the two
// forms can be answered differently.
class SelectLimitBreakSkillButtonGrayedOut
    : public ClickButton<&IDeckDetailEventHandler::OnSelectLimitBreakSkillButtonGrayedOutClick> {};
class DeckMultipleSelectButton : public ClickButton<&IDeckDetailEventHandler::OnMultipleSelectButtonClick> {};
class MainWeaponPowerDataPopupButton
    : public ClickButton<&IDeckDetailEventHandler::OnMainWeaponPowerDataPopupButtonClick> {};
class DeckLimitBreakSelectSubmitButton : public ClickButton<&IDeckLimitBreakSelectEventHandler::OnSubmit> {};
class DeckLimitBreakSelectCancelButton : public ClickButton<&IDeckLimitBreakSelectEventHandler::OnCancel> {};

}  // namespace Varek::View::Deck
