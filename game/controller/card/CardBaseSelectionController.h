#pragma once
#include "game/controller/card/SingleCardChoiceScreen.h"
#include "game/event_handler/card/CardBaseSelectionInitialData.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/button/ToggleButtonList.h"

namespace Varek::Controller::Card {

// The screen on which the player picks the card that is to grow. It stores his choice and moves on to the screen of
// that kind of growth, or tells him why the card can't.
class CardBaseSelectionController : public SingleCardChoiceScreen, public ISelectCardTypeEventHandler {
 public:
  using InitialData = CardBaseSelectionInitialData;
  using PageType = InitialData::PageType;

  void Initialize(const BaseInitialData& data) override;
  void OnSelectCardType(int cardType) override;
  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnTransitionSceneBackStart() override;

 private:
  Routine Open() override;
  RoutineOf<bool> Load();
  void CheckCards();
  bool PlayFeatureMovie();
  CardModels OfferedCards() const;
  CardModels GetRefinedAndSortedList() override;
  void UpdateCardModelList() override;
  void OnListSettingsChanged(CardListSettings::Change change) override;
  void ExplainRefusal(const Ptr<CardModel>& card);
  bool HasBetterCopy(const CardModel& card) const;
  void Choose(int cardDataId);

  WIRED(View::Common::ToggleButtonList, toggleButtonList);

  InitialData initialData;
  Ptr<UserModel> userModel;  // none until all is loaded
  CardModel::Items itemModelList;
};

// Only weapons are customised, so its layout has no tabs.
class CustomizeCardSelectionController : public CardBaseSelectionController {};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::CardBaseSelectionController;
}
