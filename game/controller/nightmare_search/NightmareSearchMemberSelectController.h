/*
 * Joins the choice screen for cards with the handlers of the reset, recommend and dispatch
 * buttons. The base brings the full card list and its settings; this class adds a party of at most
 * three cards beside it. The party holds ids, not cards, and is turned into cards only where they
 * are drawn or sent.
 */
#pragma once
#include "game/controller/card/SingleCardChoiceScreen.h"
#include "game/event_handler/nightmare_search/NightmareSearchEvents.h"
#include "game/model/nightmare_search/NightmareSearchMstModel.h"
#include "game/view/card/CardButtons.h"
#include "game/view/nightmare_search/NightmareSearchMemberDispatchMovieView.h"

namespace Varek::Controller::NightmareSearch {

// The template argument binds a press to OnExecuteDispatch, so the class needs no body.
class NightmareSearchMemberDispatchButton
    : public ClickButton<&INightmareSearchMemberSelectEventHandler::OnExecuteDispatch> {};

// Where the player picks the nightmares that search an area together.
class NightmareSearchMemberSelectController : public Card::SingleCardChoiceScreen,
                                              public INightmareSearchMemberSelectEventHandler,
                                              public ICardResetEventHandler,
                                              public ICardRecommendEventHandler {
 public:
  struct InitialData {
    int nightmareSearchMstId{};
  };
  enum class MovieType { Start };

  BackType ViewBackType() const override { return BackType::NightmareSearch; }
  void Initialize(const BaseInitialData& data) override;
  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickCardReset() override;
  void OnClickCardRecommend() override;
  void OnExecuteDispatch() override;

  static constexpr CardPageType GetCardPageType() { return CardPageType::NightmareSearch; }
  static constexpr CollectionObjectType GetObjectType() { return CollectionObjectType::NightmareSearch; }
  // Built anew from the ids on each call, in the order of the party.
  CardModels GetSelectedCardModelList() const;

 private:
  using NightmareSearchTermsMstModel = Model::NightmareSearch::NightmareSearchTermsMstModel;

  Routine Open() override;
  // Starts from the full list each time, so cards hidden by an earlier filter can come back.
  CardModels GetRefinedAndSortedList() override { return RefineAndSort(cardModelList); }
  void UpdateCardModelList() override;
  void OnListSettingsChanged(CardListSettings::Change change) override;
  void CompleteDetailData(CardDetailInitialData&) override {}  // no pages
  void UpdateStatusView();
  static int MovieMstIdOf(MovieType) { return 50; }
  static void PlayMovie();
  // Static, because the end of the movie calls it without a controller.
  static void GoToTop(bool isStartNightmareSearch);

  // The size of this list is also the limit of the party, for taps as well as for the
  // recommendation.
  WIRED_LIST(CardView, selectedNightmareSearchList, 3);
  WIRED(View::CardList::CardResetButton, resetButton);
  WIRED(View::Card::CardRecommendButton, recommendButton);
  WIRED(NightmareSearchMemberDispatchButton, dispatchButton);
  WIRED(View::NightmareSearch::NightmareSearchMemberDispatchMovieView, movieView);

  // Stays at 1 when the screen is opened without InitialData.
  int nightmareSearchMstId = 1;
  std::string areaName;
  // Given to each card in Open and shown in the popup for a card that cannot be sent.
  std::vector<NightmareSearchTermsMstModel> nightmareSearchTermsMstModelItr;
  CardModels refinedCardModelList;          // as shown
  std::vector<int> selectedCardDataIdList;  // the party, in the order of the taps
};

}  // namespace Varek::Controller::NightmareSearch
