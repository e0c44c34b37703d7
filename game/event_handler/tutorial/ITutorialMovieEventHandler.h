/*
 * Tells the screen that plays a tutorial movie whether the skip button or the picture was tapped.
 */
#pragma once

namespace Varek::EventHandler::Tutorial {

class ITutorialMovieEventHandler {
 public:
  virtual void OnClickSkipMovieButton() = 0;
  virtual void OnClickMovieImage() = 0;
};

}  // namespace Varek::EventHandler::Tutorial

namespace Varek {
using EventHandler::Tutorial::ITutorialMovieEventHandler;
}  // namespace Varek
