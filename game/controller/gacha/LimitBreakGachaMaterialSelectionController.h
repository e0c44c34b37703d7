/*
 * Declares the controller of the screen for choosing limit-break cards, which answers the events
 * of the card list, the filter and sort popups, the footer and the confirmation. It holds the
 * choice as a map from card to place and pushes each change to the main view and the footer, which
 * show it. What it learns while opening, such as limit breaks and cards in decks, is kept for the
 * confirmation popup.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/controller/gacha/LimitBreakGachaMaterialSelectionMainView.h"
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/event_handler/card/CardListEvents.h"
#include "game/event_handler/gacha/GachaPageEvents.h"
#include "game/event_handler/gacha/LimitBreakGachaMaterialSelectionData.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::Gacha {

// The screen on which the player chooses the three cards that a limit-break gacha draws for. All cards of the series
// are listed; those that are pickups now can be chosen.
class LimitBreakGachaMaterialSelectionController : public BaseController,
                                                   public ICollectionEventHandler,
                                                   public ICardRefineEventHandler,
                                                   public ICardSortEventHandler,
                                                   public ILimitBreakGachaMaterialSelectionEventHandler {
 public:
  using InitialData = LimitBreakGachaMaterialSelectionInitialData;
  using PickupType = GachaContext::LimitBreakGachaPickupType;
  using Settings = Model::Card::CardListExtensionModel;

  // Open starts the transition itself once the lists are filled, so it must not run on its own
  // before that.
  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;

  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnPressAndroidBackKey() override;

  void OnWeaponButtonClicked() override { SwitchView(CollectionObjectType::LimitBreakGachaWeapon); }
  void OnNightMareButtonClicked() override { SwitchView(CollectionObjectType::LimitBreakGachaNightmare); }
  // This screen has lists for weapons and nightmares only, so the buttons of other kinds do
  // nothing.
  void OnProtectorButtonClicked() override {}
  void OnCharacterButtonClicked() override {}
  void OnBattleCharacterMultipleButtonClicked() override {}
  void SwitchView(CollectionObjectType objectType);

  void OnRefineButtonClick() override;
  void OnSortButtonClick() override;
  // The settings passed in are not read here; refining and sorting both just have the list set up
  // again for the current kind.
  void OnRefineOkButtonClicked(const Settings&) override { NotifyViewChange(); }
  void OnCardSortOkButtonClicked(const Settings&) override { NotifyViewChange(); }

  void OnReset() override;
  void OnConfirm() override;
  void OnOkButtonClick(Ref<View::Gacha::LimitBreakGachaSelectCardConfirmPopupView> popupView) override;

 protected:
  void OnStart() override;

 private:
  using Selection = LimitBreakGachaMaterialSelectionMainView::Selection;
  using Cards = LimitBreakGachaMaterialSelectionMainView::Cards;
  using Pickups = std::vector<Data::Gacha::LimitBreakGachaPickupCardDataRecord>;

  ApiErrors ShowErrorsAndLeave();
  // The steps from here to LoadSelectedCardList run once, while the screen opens, and each builds
  // on what the one before has filled in.
  Routine Open();
  void ReachDownToButtons();
  void InitView(const Pickups& pickups, const CardModels& owned, const CardModels& stored);
  void SetCollectionView(const Pickups& pickups, const CardModels& owned, const CardModels& stored);
  void SetLimitBreakCardData(const CardModels& candidates, const CardModels& owned, const CardModels& stored);
  void CheckPickups(const Pickups& pickups);
  void CheckKinds();
  void LoadSelectedCardList();

  void NotifyViewChange();
  std::string GetNoDataText() const;
  // Adding and removing should go through this method, because it alone brings the footer buttons
  // up to date.
  void UpdateSelectedCardDictionnary(int cardMstId, const SpritePtr& sprite);
  void AddSelectedCard(int cardMstId, const SpritePtr& sprite);
  void RemoveSelectedCard(int cardMstId);
  Routine ShowSelectedCard(int cardMstId);
  std::vector<int> SelectedCardMstIds() const;  // in the order of their choice
  void ShowCardDetail(int cardMstId);
  Routine ReturnToGacha();

  WIRED(LimitBreakGachaMaterialSelectionMainView, mainView);
  WIRED(LimitBreakGachaMateriaSelectionFooterView, footerView);
  WIRED(TransitionSceneBackButton, backButton);

  // The list that is in view. It picks the text for an empty list and is handed to the popups for
  // filters and sorting.
  CollectionObjectType collectionObjectType = CollectionObjectType::LimitBreakGachaWeapon;
  // From master id to place. The places are 1 to n without gaps, which SelectedCardMstIds relies
  // on; whoever removes a card must move the later ones up.
  Selection selectedCardDictionnary;
  // This map and the list below go by unique id, not by master id. Both are filled by
  // SetLimitBreakCardData.
  std::map<int, int> limitBreakUniqueCardIdMaxCountMap;
  std::vector<int> limitBreakCardUniqueIdInDeckList;
  InitialData initData;
  // Read when the screen opens and written back on OK with the entry of this series replaced or
  // added.
  Data::Gacha::LimitBreakGachaSelectedCardValue limitBreakGachaSelectedCardValue;
};

}  // namespace Varek::Controller::Gacha

namespace Varek {
using Controller::Gacha::LimitBreakGachaMaterialSelectionController;
}  // namespace Varek
