#pragma once
#include <string>

namespace Varek::EventHandler::Tutorial {

// What a new player answers while the guides ask for their name.
class ITutorialNameEventHandler {
 public:
  virtual void OnCompleteUserNameInput(const std::string& userName) = 0;
  virtual void OnReadyToStart() = 0;
};

}  // namespace Varek::EventHandler::Tutorial

namespace Varek {
using EventHandler::Tutorial::ITutorialNameEventHandler;
}  // namespace Varek
