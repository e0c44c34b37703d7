#pragma once
#include "game/config/gacha/GachaContext.h"
#include "game/controller/collection/CollectionParts.h"
#include "game/view/gacha/card_choice/LimitBreakGachaMateriaSelectionFooterView.h"

namespace Varek::Controller::Gacha {

// The cards among which the player chooses the pickups of a limit-break gacha: a list, or one behind each of two tabs.
// Only the targets can be chosen; the others are grey.
class LimitBreakGachaMaterialSelectionMainView : public Collection::CollectionParts {
 public:
  using PickupType = GachaContext::LimitBreakGachaPickupType;
  using Selection = std::map<int, int>;  // from a card's master to its place among the chosen, from 1 on
  struct Cards {
    CardModels candidates, targets;
    Entries collectionDataModelList;  // of the targets
    Masters cardMstContainer;
    // By unique id: the highest number of limit breaks that the player has, and what stands in a deck.
    std::map<int, int> limitBreakUniqueCardIdMaxCountMap;
    std::vector<int> limitBreakCardUniqueIdInDeckList;
  };

  void Init(PickupType pickupType, Cards cards, CollectionObjectType objectType, const std::string& noDataMessage);
  void SetUI(CollectionObjectType objectType, const std::string& noDataMessage);
  void SetCountValueView(Selection selection);
  void UpdateOnlyOneViewCardSelectText(int count);  // where there are no tabs

  const CardModels& TargetCardModelList() const { return targetCardModelList; }
  const CardModels& CardModelList() const { return cardModelList; }  // all that are offered
  std::vector<Ref<CardView>> GetCardViewList() const {
    return scrollView->GetObject().GetComponentsInChildren<CardView>();
  }

 protected:
  void OnCreate() override;

 private:
  void SetPickupView(PickupType pickupType);
  Ref<SceneObject> GetCardListPartsCellView(int cellIndex) override;

  WIRED(Text, titleText);
  WIRED(View::Gacha::LimitBreakGachaRefineButton, refineButton);
  WIRED(View::Gacha::LimitBreakGachaSortButton, sortButton);
  WIRED(Text, OnlyOneCardSelectNumberText);
  WIRED(Text, OnlyOneCardSelectOnlyNumberText);

  CardModels targetCardModelList;
  Selection selectedCardDictionnary;
  std::map<int, int> limitBreakUniqueCardIdMaxCountMap;
  std::vector<int> limitBreakCardUniqueIdInDeckList;
};

}  // namespace Varek::Controller::Gacha

namespace Varek {
using Controller::Gacha::LimitBreakGachaMaterialSelectionMainView;
}  // namespace Varek
