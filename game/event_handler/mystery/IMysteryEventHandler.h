/*
 * Passes the press of an answer button to whichever class implements it.
 */
#pragma once
#include "game/Varek.h"

namespace Varek::EventHandler::Mystery {

class IMysteryEventHandler {
 public:
  virtual ~IMysteryEventHandler() = default;
  virtual void OnClickAnswerButton() = 0;
};

}  // namespace Varek::EventHandler::Mystery
