/*
 * Connects the buttons and popups of the deck list to the routines behind them. Handlers that need
 * the server start a routine through StartTask. The loaded decks and the limit are shared state:
 * LoadDecks fills both, ShowDecks turns them into rows, and IsFull compares them for the create
 * and copy buttons. OnEdit searches the same list for the character of the chosen deck.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/common/ExtraMissionNavigationView.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/deck/DeckChoicePopups.h"

namespace Varek::Controller::Deck {

// The screen "DeckTop": the player's decks. Whatever changes them on the server ends with entering the screen anew.
class DeckTopController : public BaseController,
                          public IDeckEditEventHandler,
                          public IDeckGvgSetEventHandler,
                          public IDeckGvgSubSetEventHandler,
                          public IDeckDeleteEventHandler,
                          public IDeckCopyEventHandler,
                          public ICharacterPartsClickEventHandler,
                          public IMiniTutorialConversationPopupEventHandler {
 public:
  using InitialData = DeckTopInitialData;

  // Open starts the entry animation itself after the load, whether that succeeded or not.
  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;

  void OnEdit(int deckDataId) override;
  void OnSet(int deckDataId) override { StartTask(OfferMainSet(deckDataId)); }
  void OnDeckGvgSubSetPopupButtonClick() override { StartTask(OfferSubSets()); }
  void OnDeckSubSetSelectButtonClick(Ref<DeckSubSetSelectPopupView> popup) override;
  void OnDeckDeleteButtonClick() override { StartTask(OfferDeletion()); }
  void OnDeckSelectDeleteButtonClick(Ref<DeckOptionPopupView> popup) override;
  void OnCopy() override;
  void OnClickCharacter(CharacterModelPtr job) override { BaseController::OnClickCharacter(std::move(job)); }
  // NoteReleases shows the guide as a popup, so the end of its conversation has to hide the
  // current one.
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  Routine LoadDecks();
  void ShowDecks();
  void NoteReleases(const DeckModel& deck);
  // Before the load both sides are 0 and the answer is true. With a limit of 10, 9 decks leave
  // room and 10 do not.
  bool IsFull() const { return std::ssize(deckModelList) >= maxDeckNum; }
  // Travels through the initial data, so that entering the screen again can put the list back
  // where it was.
  float AnchoredPosition() const { return deckListScrollView->Content()->GetTransform().AnchoredPosition().y; }

  Routine OfferMainSet(int deckDataId);
  Routine OfferSubSets();
  Routine OfferDeletion();
  void ShowOptions(DeckOptionPopupView::DeckOptionMode mode, bool isGvgOpen);
  // The body is in the .cpp, so the template can be used only there. The defaults suit a change
  // made without a popup, such as that of the main set.
  template <class Call>
  Routine Change(Call call, Ref<PopupView> popup = {}, InitialData next = {});
  void Tell(const std::string& message);

  WIRED(Text, titleText);
  WIRED(View::Deck::DeckCountParts, deckCountParts);
  WIRED(View::Deck::DeckGvgSubSetPopupButton, deckSubSetSelectPopupButton);
  WIRED(View::Deck::DeckCopyButton, deckCopyPopupButton);
  WIRED_AS(CommonButtonView, deckCopyPopupButtonView, "deckCopyPopupButton");
  WIRED(View::Deck::DeckDeletePopupButton, deckDeletePopupButton);
  WIRED(ScrollView, deckListScrollView);
  // A pattern for the rows: ShowDecks makes a copy of it for each deck shown.
  WIRED_TEMPLATE(DeckParts, deckPartsItem);
  WIRED_TEMPLATE(TransitionSceneButton, createNewDeckButton);
  WIRED(ExtraMissionNavigationView, extraMissionNaviParts);  // below the first deck's "Edit"

  InitialData initialData;
  // Stays empty unless user, decks and characters have all arrived.
  std::vector<Ptr<DeckModel>> deckModelList;
  // Never negative, as LoadDecks raises a lower value to 0.
  int maxDeckNum{};
  // What the guides have to tell on the detail screen.
  bool isPlayMultipleCharacterMiniTutorial{}, isPlaySupportJobMinitutorial{};
};

}  // namespace Varek::Controller::Deck
