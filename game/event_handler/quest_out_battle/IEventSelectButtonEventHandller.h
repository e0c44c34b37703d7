#pragma once
#include <string>

#include "game/Varek.h"

namespace Varek::EventHandler::QuestOutBattle {

// The buttons in the description of a guild event.
class IEventSelectButtonEventHandller {
 public:
  virtual void OnClickGuildButton() = 0;
  virtual void OnClickPlayButton(const std::string& url) = 0;
};

}  // namespace Varek::EventHandler::QuestOutBattle

namespace Varek {
using EventHandler::QuestOutBattle::IEventSelectButtonEventHandller;
}
