#pragma once
#include "game/model/card/CardListExtensionModel.h"
#include "game/view/card_list/CardListHeaders.h"

namespace Varek::ControllerExtension::Card {

// The filter, order and number of a screen's list. Standing beside the controller, it answers the header's buttons and
// the OK of their popups, and keeps the header up to date; the screen only shows its list anew.
//
//   WIRED_SELF(CardListSettings, listSettings);
//   listSettings->Attach(headerParts, [this](CardListSettings::Change) { UpdateCardModelList(); });
//   listSettings->Load(CardPageType::Sale, CollectionObjectType::Weapon);  // and again for each tab
//   … cardList->RefineCardList(cards, listSettings->Current()) …
class CardListSettings : public Component,
                         public ICardRefineViewEventHandler,
                         public ICardSortingViewEventHandler,
                         public INumberValueViewEventHandler,
                         public ICardRefineEventHandler,
                         public ICardSortEventHandler,
                         public INumberValueChangeEventHandler {
 public:
  enum class Change { Refine, Sorting, NumberValue };

  void Attach(Ref<CardListHeader> headerParts, Callback<Change> changed);
  const CardListExtensionModel& Load(CardPageType page, CollectionObjectType kind);
  const CardListExtensionModel& Current() const { return cardListExtensionModel; }
  CardPageType GetCardPageType() const { return cardPageType; }
  CollectionObjectType GetObjectType() const { return objectType; }

  // They open nothing before the first Load.
  void OnClickRefineView() override;
  void OnClickSortingView() override;
  void OnClickNumberValueView() override;

  void OnRefineOkButtonClicked(const CardListExtensionModel& model) override { Take(model, Change::Refine); }
  void OnCardSortOkButtonClicked(const CardListExtensionModel& model) override { Take(model, Change::Sorting); }
  void OnNumberValueChangeOkButtonClicked(const CardListExtensionModel& model) override {
    Take(model, Change::NumberValue);
  }

 private:
  void Open(const char* popupName);
  void Take(const CardListExtensionModel& model, Change change);
  void ShowOnHeader();

  Ref<CardListHeader> header;
  Callback<Change> onChanged;
  CardListExtensionModel cardListExtensionModel;
  CardPageType cardPageType{};
  CollectionObjectType objectType{};
};

}  // namespace Varek::ControllerExtension::Card

namespace Varek {
using ControllerExtension::Card::CardListSettings;
}
