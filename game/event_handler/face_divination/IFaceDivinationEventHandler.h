/*
 * Passes on the buttons for the camera and for tweeting a text.
 */
#pragma once
#include <string>

#include "game/Varek.h"

namespace Varek::EventHandler::FaceDivination {

class IFaceDivinationEventHandler {
 public:
  // Virtual, so that an implementer can be deleted through this interface.
  virtual ~IFaceDivinationEventHandler() = default;
  virtual void OnWebCamShutterButton() = 0;
  virtual void OnWebCamToggleButton() = 0;
  virtual void OnFaceDivinationTweetButton(const std::string& text) = 0;
};

}  // namespace Varek::EventHandler::FaceDivination
