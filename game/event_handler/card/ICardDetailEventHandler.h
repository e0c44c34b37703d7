#pragma once
#include "game/Varek.h"

namespace Engine {
class SceneObject;
}

namespace Varek::EventHandler::Card {

class ICardDetailEventHandler {
 public:
  virtual void OnSetlockIcon(bool isLock) = 0;
  // The player has turned to the story. The screen shows that object when the story may be read.
  virtual void OnCheckStoryOpen(Ref<SceneObject> cardStoryParts) = 0;
};

}  // namespace Varek::EventHandler::Card

namespace Varek {
using EventHandler::Card::ICardDetailEventHandler;
}
