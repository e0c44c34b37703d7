#pragma once

namespace Varek::EventHandler::Clean {

// The player has agreed to a cleaning.
class ICleaningEventHandler {
 public:
  virtual void OnCleaningOkButtonClicked() = 0;
};

}  // namespace Varek::EventHandler::Clean

namespace Varek {
using EventHandler::Clean::ICleaningEventHandler;
}  // namespace Varek
