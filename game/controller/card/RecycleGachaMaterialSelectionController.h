#pragma once
#include "game/controller/card/SingleCardChoiceScreen.h"
#include "game/event_handler/card/IRecycleGachaMaterialSelectionEventHandler.h"
#include "game/event_handler/card/RecycleGachaMaterialSelectionData.h"

namespace Varek::Controller::Card {

// The screen on which the player picks the weapon that a recycle gacha takes, or takes back the one that it has.
class RecycleGachaMaterialSelectionController : public SingleCardChoiceScreen,
                                                public IRecycleGachaMaterialSelectionEventHandler {
 public:
  using InitialData = RecycleGachaMaterialSelectionInitialData;

  void Initialize(const BaseInitialData& data) override;
  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnReturnToRecycleGacha(Ref<View::Common::PopupView> popupView) override;
  void OnClickCardClear() override { selectedCardDataIdList.clear(); }
  void OnReset();
  void OnTransitionSceneBackStart() override;

 private:
  Routine Open() override;
  CardModels RefineCardModelListForLimitBreak(CardModels owned) const;
  CardModels GetRefinedAndSortedList() override;
  void UpdateCardModelList() override;
  void CompleteDetailData(CardDetailInitialData&) override {}  // no pages
  Routine ReturnWithChoice();
  static void HandOver(int cardDataId);

  InitialData initialData;
  std::vector<int> selectedCardDataIdList;  // one at most
};

}  // namespace Varek::Controller::Card

namespace Varek {
using Controller::Card::RecycleGachaMaterialSelectionController;
}
