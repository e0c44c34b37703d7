#pragma once
#include "game/Varek.h"

// What the buttons of the screens that list cards, and of the growth menu, tell their screen.
namespace Varek::EventHandler::Card {

class ICardSelectModeMultiEventHandler {
 public:
  virtual void OnCardSelectModeMultiButtonClick() = 0;
};
class ICardSelectModeSingleEventHandler {
 public:
  virtual void OnCardSelectModeSingleButtonClick() = 0;
};
class ICardRecommendEventHandler {
 public:
  virtual void OnClickCardRecommend() = 0;
};
class ICardSaleOnEventHandler {
 public:
  virtual void OnClickCardSaleButton() = 0;
};

// The entries of the growth menu that open later in the game.
enum class LockButtonType { CardCustomize, Storage, CharacterBoard };

class IMergeMenuEventHandler {
 public:
  virtual void OnClickLockCautionButton(LockButtonType type) = 0;
};

}  // namespace Varek::EventHandler::Card

namespace Varek {
using EventHandler::Card::ICardRecommendEventHandler;
using EventHandler::Card::ICardSaleOnEventHandler;
using EventHandler::Card::ICardSelectModeMultiEventHandler;
using EventHandler::Card::ICardSelectModeSingleEventHandler;
using EventHandler::Card::IMergeMenuEventHandler;
}  // namespace Varek
