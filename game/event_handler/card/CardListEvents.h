/*
 * Turns presses in a card list into calls on its screen. Refining, sorting and the number value
 * each have a pair of interfaces: one without arguments for the press in the header, and one for
 * the popup's OK that hands over the model. Each interface has a single method, so a class takes
 * on just those it can answer.
 */
#pragma once
#include "game/Varek.h"

namespace Varek::Model::Card {
struct CardListExtensionModel;
// Declared without its enumerators: a scoped enum without a stated type is an int, which is enough
// to pass it by value below.
enum class CollectionObjectType;
}  // namespace Varek::Model::Card

// What the header of a list of cards and its three popups tell the screen. CardListSettings answers the first six.
namespace Varek::EventHandler::Card {

class ICardRefineViewEventHandler {
 public:
  virtual void OnClickRefineView() = 0;
};
class ICardSortingViewEventHandler {
 public:
  virtual void OnClickSortingView() = 0;
};
class INumberValueViewEventHandler {
 public:
  virtual void OnClickNumberValueView() = 0;
};

// The settings have been stored.
class ICardRefineEventHandler {
 public:
  virtual void OnRefineOkButtonClicked(const Model::Card::CardListExtensionModel& model) = 0;
};
class ICardSortEventHandler {
 public:
  virtual void OnCardSortOkButtonClicked(const Model::Card::CardListExtensionModel& model) = 0;
};
class INumberValueChangeEventHandler {
 public:
  virtual void OnNumberValueChangeOkButtonClicked(const Model::Card::CardListExtensionModel& model) = 0;
};

class ICardResetEventHandler {
 public:
  virtual void OnClickCardReset() = 0;
};
// The storage's name below is an alias of this very type, so one override serves both, and a class
// can't list both as bases.
class ICardSaleCategoryTabEventHandler {
 public:
  virtual void OnClickCategoryTab(Model::Card::CollectionObjectType objectType, bool initial) = 0;
};
using IStorageCategoryTabEventHandler = ICardSaleCategoryTabEventHandler;

}  // namespace Varek::EventHandler::Card

namespace Varek {
using EventHandler::Card::ICardRefineEventHandler;
using EventHandler::Card::ICardRefineViewEventHandler;
using EventHandler::Card::ICardResetEventHandler;
using EventHandler::Card::ICardSaleCategoryTabEventHandler;
using EventHandler::Card::ICardSortEventHandler;
using EventHandler::Card::ICardSortingViewEventHandler;
using EventHandler::Card::INumberValueChangeEventHandler;
using EventHandler::Card::INumberValueViewEventHandler;
using EventHandler::Card::IStorageCategoryTabEventHandler;
}  // namespace Varek
