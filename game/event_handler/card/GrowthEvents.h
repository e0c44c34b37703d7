#pragma once
#include "game/Varek.h"

// What the buttons of the screens on which a card grows tell them. A touch while the growth is presented goes to
// OnEffectSkip.
namespace Varek::EventHandler::Card {

class ICardMergeExecuteEventHandler {
 public:
  virtual void OnExecute() = 0;
  virtual void OnEffectSkip() = 0;
};
class ILimitBreakExecuteEventHandler {
 public:
  virtual void OnLimitBreakExecute() = 0;
  virtual void OnEffectSkip() = 0;
};
class IEvolutionEventHandler {
 public:
  virtual void OnEvolutionExecute() = 0;
};

}  // namespace Varek::EventHandler::Card

namespace Varek {
using EventHandler::Card::ICardMergeExecuteEventHandler;
using EventHandler::Card::IEvolutionEventHandler;
using EventHandler::Card::ILimitBreakExecuteEventHandler;
}  // namespace Varek
