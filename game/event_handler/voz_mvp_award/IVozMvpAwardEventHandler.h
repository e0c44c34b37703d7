/*
 * Passes taps on the award screen's chat and ranking buttons to whatever implements it.
 */
#pragma once

namespace Varek::EventHandler::VozMvpAward {

class IVozMvpAwardEventHandler {
 public:
  virtual void OnClickVozMvpAwardChatButton() = 0;
  virtual void OnClickVozMvpAwardChatCloseButton() = 0;
  virtual void OnClickVozMvpAwardRankingButton() = 0;
};

}  // namespace Varek::EventHandler::VozMvpAward
