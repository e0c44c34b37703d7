// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once

namespace Varek::EventHandler::GvgSpecialEvent {

class IGvgSpecialEventTopEventHandler {
 public:
  virtual void OnClickRewardButton() = 0;
};

}  // namespace Varek::EventHandler::GvgSpecialEvent
