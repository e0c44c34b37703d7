#pragma once
#include "game/event_handler/medal_trade/MedalTradeEvents.h"
#include "game/view/card_list/CardListPopup.h"
#include "game/view/card_list/refine/RefineParts.h"
#include "game/view/deck/SortingButtonView.h"

namespace Varek::View::MedalTrade {

class MedalKindSwitch : public Deck::SortingButtonView {
 public:
  WIRED_SELF(Button, button);

 private:
  WIRED(Text, labelText);
};

// The kinds of goods, each of which can be switched on.
class MedalTypeSortingView : public Component {
 public:
  using Kinds = std::vector<MedalExchangeCardSortingType>;

  Kinds GetSelected() const;  // in the order of the buttons
  void SetToPreferences();    // as the player has stored it
  void SetToDefault();        // all off
  void SelectType(MedalExchangeCardSortingType kind);

 protected:
  void OnCreate() override;
  void OnStart() override { SetToPreferences(); }

 private:
  WIRED_LIST(MedalKindSwitch, buttonViews, MedalTradeMstModel::GetMedalExchangeCardSortingTypeCount());
};

class MedalTradeSortButton : public BaseButton<IMedalTradeMainEventHandler> {
  void Execute(IMedalTradeMainEventHandler& controller) override;
};

class RoyalMedalCriteria : public Component {
 public:
  WIRED(CardList::AttributeParts, attributeParts);
  WIRED(CardList::FavoriteWeponTypeParts, favoriteWeaponTypeParts);
  WIRED(CardList::OnlyNightmareButtonParts, onlyNightmareButtonParts);
};

// "MedalSortingPopupParts", the filter of an exchange: for royal medals it is one of cards, for all others one of kinds
// of goods.
class MedalTradeRefinePopup : public CardListPopup {
 public:
  struct InitialData {
    MedalTradeSeriesMstModel medalTradeSeriesMstModel;
    CardListExtensionModel cardListExtensionModel;
  };
  bool SetData(const BaseInitialData& data) override;

  void SetMedalTradeRefinePopupModel(const MedalTradeSeriesMstModel& series);
  void OnSpecailResetButtonClick();
  // Only nightmares, or kinds of weapons: each switches the other off.
  void SetIsOnlyNightmare(bool isOn);

 protected:
  void OnCreate() override;
  void Initialize() override;

 private:
  WIRED(MedalTypeSortingView, defaultButtonGroup);
  WIRED(RoyalMedalCriteria, royalUserServiceButtonGroup);
  WIRED(Button, defaultResetButton);
  WIRED(Button, specialResetButton);
  WIRED(MedalTradeSortButton, defaultOkButton);
  WIRED(CardList::CardRefineOkButton, specialOkButton);
};

}  // namespace Varek::View::MedalTrade
