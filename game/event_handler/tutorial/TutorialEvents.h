#pragma once
#include "game/Varek.h"

// What the guides tell the current screen; it implements those that it waits for.

namespace Varek::EventHandler::Tutorial {

// A mini tutorial has been read to its end. The screen closes its popup.
class IMiniTutorialConversationPopupEventHandler {
 public:
  virtual void WhenMiniTutorialConversationFinished() = 0;
};

// In its place, for the one about the music.
class IMiniTutorialBgmChangeEventHandler {
 public:
  virtual void WhenBgmChangeMiniTutorialConvesationFinished() = 0;
};

class IMiniTutorialAButtonEventHandler {
 public:
  virtual void OnMiniTutorialAButtonClicked() = 0;
};

class IMiniTutorialBButtonEventHandler {
 public:
  virtual void OnMiniTutorialBButtonClicked() = 0;
};

// The quest menu's entry for events has opened.
class IMiniTutorialQuestEventButtonEventHandler {
 public:
  virtual void WhenQuestEventButtonAnimationFinished() = 0;
};

// A line of a conversation speaks of something that the screen is to lift above the mask.
class IBeforeQuestTutorialCharacterSpotlightEventHandler {
 public:
  virtual void ExecuteBeforeQuestTutorialCharacterSpotlightEvent() = 0;
};

class IBeforeQuestTutorialStartButtonSpotlightEventHandler {
 public:
  virtual void ExecuteBeforeQuestTutorialStartButtonSpotlightEvent() = 0;
};

}  // namespace Varek::EventHandler::Tutorial

namespace Varek {
using namespace EventHandler::Tutorial;
}
