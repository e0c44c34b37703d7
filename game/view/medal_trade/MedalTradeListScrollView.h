#pragma once
#include <set>

#include "engine/ui/control/ListView.h"
#include "game/event_handler/medal_trade/MedalTradeEvents.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/medal_trade/MedalExchangeOffers.h"

namespace Varek::View::MedalTrade {

// Asks how often to exchange.
class MedalTradeExchangeDetailPopupButton : public BaseButton<IMedalTradeMainEventHandler> {
  void Execute(IMedalTradeMainEventHandler& controller) override;
};

// What all rows of an exchange have in common.
struct MedalExchangeStyle {
  SpritePtr medalImage;
  ItemMstModel medal;
  Ptr<CardMstContainer> cardMstContainer;
  ObjectPartView::SpecialEffects specialEffects;

  int Shown(int medals) const;  // no more than a player can hold
};

// What there is to say of an offer beside its name and price.
class MedalExchangeLines : public Component {
 public:
  void SetUI(const MedalExchangeOffer& offer);

 private:
  WIRED(Text, infoDescriptionPeriodText);
  WIRED(Text, infoDescriptionTimesText);
  WIRED(Text, infoPossessionNumberText);
  WIRED(Text, infoPossessionLimitBreakText);
  WIRED(Text, infoWarningText);
};

// A row of the exchange. One that is used up for now is grey, and one that the player's rank forbids says so.
class MedalExchangePartView : public Component {
 public:
  void SetUI(const MedalExchangeOffer& offer, int medalNum, const MedalExchangeStyle& style);
  float HeightFor(const MedalExchangeOffer& offer) const;

  Ref<Common::ObjectPartView> ObjectPartView() const { return objectPartView; }
  int MedalTradeMstId() const { return medalTradeMstId; }

 private:
  void ShowIcon(const MedalExchangeOffer& offer, const MedalExchangeStyle& style);

  WIRED(Common::ObjectPartView, objectPartView);
  WIRED(Text, medalNameText);
  WIRED(MedalExchangeLines, infoLines);
  WIRED(Image, medalImage);
  WIRED(Text, medalNumText);
  WIRED(MedalTradeExchangeDetailPopupButton, exchangeButton);
  WIRED_AS(CommonButtonView, exchangeButtonView, "exchangeButton");
  WIRED(Image, greyoutForeground);
  WIRED(Image, lockMask);
  WIRED(Text, maskText);
  AUTHORED(float, leastHeight, 154);
  AUTHORED(float, heightWithoutLines, 62);
  AUTHORED(float, lineHeight, 26);
  int medalTradeMstId = 0;
};

// All that a series offers, with the player's medals above it and the button of its filter.
class MedalTradeListScrollView : public Component, public IListSource {
 public:
  using Offers = std::vector<MedalExchangeOffer>;
  using Kinds = std::vector<MedalExchangeCardSortingType>;

  void PrepareUI(MedalExchangeStyle newStyle);
  // In this order. After an exchange the filter stays, and so does the player's place.
  void ShowOffers(Offers newOffers, int heldMedals);

  // These lead to the top of the list. No kind at all shows everything.
  void Filter(const Kinds& kinds, const CardMstContainer& cardMstContainer, std::span<const ItemMstModel> items);
  void ExecuteRefine(const std::function<bool(const MedalExchangeOffer&)>& isShown);
  void ShowAll();
  // The filter's button: whether something is filtered, and whether there is anything to filter.
  void SetSortUI(bool sorted) { baseSortingButtonView->SetState(sorted); }
  // Without anything to filter, all is shown, as the button then says.
  void EnableSort(bool enable);

  int CellCount(ListView& list) override { return static_cast<int>(shown.size()); }
  float CellSize(ListView& list, int index) override { return rowTemplate->HeightFor(At(index)); }
  Ref<SceneObject> CellAt(ListView& list, int index) override;

 protected:
  void OnCreate() override;

 private:
  const MedalExchangeOffer& At(int index) const { return offers[shown[static_cast<size_t>(index)]]; }
  void SetMedalNumView();
  void FindShown();
  void ShowFromTop();

  WIRED(ListView, scrollView);
  WIRED_TEMPLATE(MedalExchangePartView, rowTemplate);
  WIRED(Common::BaseSortingButtonView, baseSortingButtonView);
  WIRED(Image, medalImage);
  WIRED(Text, medalNumText);
  WIRED(Text, emptyMedalListText);

  MedalExchangeStyle style;
  Offers offers;
  std::vector<size_t> shown;                 // places in the offers
  std::optional<std::set<int>> filteredIds;  // by entry; none while nothing is filtered
  int medalNum = 0;
};

}  // namespace Varek::View::MedalTrade
