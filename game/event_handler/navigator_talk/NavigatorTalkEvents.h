#pragma once
#include "game/data/navigator_talk/NavigatorTalkTypes.h"

// What a talk of the navigators tells the current screen.

namespace Varek::EventHandler::NavigatorTalk {

class INavigatorTalkEventHandler {
 public:
  virtual void OnNavigatorTalkFinished() = 0;
  virtual void OnNavigatorTalk(TalkEvent talkEvent) = 0;
};

// A second after the talk has finished.
class INavigatorTalkDestroyEventHandler {
 public:
  virtual void OnNavigatorTalkPartsDestroyed() = 0;
};

}  // namespace Varek::EventHandler::NavigatorTalk

namespace Varek {
using EventHandler::NavigatorTalk::INavigatorTalkDestroyEventHandler;
using EventHandler::NavigatorTalk::INavigatorTalkEventHandler;
}  // namespace Varek
