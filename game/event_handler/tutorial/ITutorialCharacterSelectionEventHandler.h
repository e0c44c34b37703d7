#pragma once

namespace Varek::EventHandler::Tutorial {

// A new player looks at the characters of the story, and takes one.
class ITutorialCharacterSelectionEventHandler {
 public:
  virtual void OnSelectTutorialCharacter(int characterMstId, bool playVoice) = 0;
  virtual void OnCompleteSelection() = 0;
};

}  // namespace Varek::EventHandler::Tutorial

namespace Varek {
using EventHandler::Tutorial::ITutorialCharacterSelectionEventHandler;
}  // namespace Varek
