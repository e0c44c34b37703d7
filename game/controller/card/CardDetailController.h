/*
 * Declares the controller of the card detail page, whose state hangs on shown. RecordId picks the
 * id in shown that counts, the loading routine derives cardModel and story from it, and the arrow
 * handlers move it along pages. The event handlers that talk to the server only start a task and
 * return at once, so their effects come later.
 */
#pragma once
#include "game/controller/common/DetailScreen.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/card/ICardDetailEventHandler.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/card_detail/CardDetailParts.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::Card {

// One weapon, protector or nightmare in full: one at hand, one in the warehouse, or a preview. The player locks it,
// reads its story, and pages through the list that he came from.
class CardDetailController : public DetailScreen,
                             public ICardDetailEventHandler,
                             public IMiniTutorialConversationPopupEventHandler {
 public:
  using InitialData = CardDetailInitialData;
  using EffectSeries = View::CardDetail::EffectSeries;

  void Initialize(const BaseInitialData& data) override;
  void OnTransitionSceneBackStart() override;
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

  // Returns before the server has answered; the icon follows once the new state is found in the
  // local tables.
  void OnSetlockIcon(bool isLock) override { StartTask(SetLock(isLock)); }
  void OnCheckStoryOpen(Ref<SceneObject> cardStoryParts) override { StartTask(OpenStoryAsync(cardStoryParts)); }
  // Both arrows start from cardModel and dereference it, so a card must have been loaded before
  // they are used.
  void OnLeftButtonClicked() { TurnTo(pages.Before(*cardModel)); }
  void OnRightButtonClicked() { TurnTo(pages.After(*cardModel)); }

 protected:
  void OnStart() override;
  void Fadeout() override { cardDetailParts->HideEffects(); }

 private:
  Routine SetData();
  Ptr<CardModel> FindCard() const;
  void SetCardTypeViewParts();
  void TurnTo(const Ptr<CardModel>& card);
  Routine SetLock(bool isLock);
  Routine OpenStoryAsync(Ref<SceneObject> cardStoryParts);
  RoutineOf<bool> ReportStoryStep(int step);
  // Below 1 there is no record: the card is a preview, which can't be locked and reports no story
  // steps.
  int RecordId() const { return shown.isStorage ? shown.cardStorageDataId : shown.cardDataId; }

  WIRED(CardDetailParts, cardDetailParts);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);

  // Initialize moves the card list out of it into pages, so the list must not be read from here.
  InitialData shown;  // its ids follow the pages
  CardPages pages;
  Ptr<CardModel> cardModel;
  CardStory story;
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::CardDetailController;
}
