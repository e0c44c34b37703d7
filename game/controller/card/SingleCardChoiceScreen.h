#pragma once
#include "game/controller/card/CardListControllerExtension.h"
#include "game/controller/card/CardListSettings.h"
#include "game/controller/common/BaseController.h"
#include "game/data/tutorial/MiniTutorialRecords.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/card/CardViewList.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::Card {

// The base of the screens on which one card is picked from a list. The player filters and sorts it, and holds a tile
// for its details; what he locks there shows when he is back.
class SingleCardChoiceScreen : public BaseController, public IMiniTutorialConversationPopupEventHandler {
 public:
  bool IsAutoTransition() const override { return false; }
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

 protected:
  void OnStart() override;
  void OnEnable() override;

  virtual Routine Open() = 0;  // under the mask of the move, which it ends
  virtual CardModels GetRefinedAndSortedList() = 0;
  virtual void UpdateCardModelList() = 0;
  virtual void OnListSettingsChanged(CardListSettings::Change change) { UpdateCardModelList(); }
  virtual void CompleteDetailData(CardDetailInitialData& data) { data.cardModelList = GetRefinedAndSortedList(); }

  CardModels RefineAndSort(const CardModels& cards);
  void ShowTiles(const CardModels& cards, CardView::Type type, std::optional<std::string> noDataMessage = {});
  Ptr<CardModel> FindCard(int cardDataId) const;
  void ShowMiniTutorial(MiniTutorialType type);
  void Tell(std::string message);

  WIRED_SELF(CardListControllerExtension, cardListControllerExtension);
  WIRED_SELF(CardListSettings, listSettings);
  WIRED(BaseMaterialSelectionHeaderParts, headerParts);
  WIRED(CardViewList, cardViewList);

  CardModels cardModelList;  // all that the screen may offer

 private:
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Text, noDataText);

  bool isUpdateCardOnEnable = false;
};

}  // namespace Varek::Controller::Card
