/*
 * Reports presses on the talk screen and on the selection screen, each through its own interface.
 * Both derive from a common one for sounds, so a view that only plays a sound can work with either
 * screen.
 */
#pragma once
#include "game/config/chara_talk_event/CharaTalkEventDefineClass.h"
#include "game/model/chara_talk_event/TalkEventStoryMstModel.h"

namespace Varek::EventHandler::CharaTalkEvent {

// Of both screens.
class ICharaTalkEventSeEventHandler {
 public:
  virtual void OnClickSeButton(Controller::CharaTalkEvent::SECueName seCueName) = 0;
};

// The base isn't virtual: a class deriving from both screens' interfaces would contain it twice,
// and converting to it would be ambiguous.
class ICharaTalkEventEventHandler : public ICharaTalkEventSeEventHandler {
 public:
  // A choice brings the index to go to, whereas OnClickMoveNextButton brings none and leaves the
  // screen to find it.
  virtual void OnClickSelectCommandButton(int id, int nextIndex) = 0;
  virtual void OnClickMoveNextButton() = 0;
  virtual void OnClickLogButton() = 0;
  virtual void OnClickLogCloseButton() = 0;
  virtual void OnLogVoicePlayButton(const TalkEventStoryMstModel& storyMstModel) = 0;
};

class ICharaTalkEventSelectEventHandler : public ICharaTalkEventSeEventHandler {
 public:
  virtual void OnClickHandshakeStartButton() = 0;
  virtual void OnClickLevelSelectButton(int level, int cost) = 0;
  virtual void OnClickShowTutorialButton() = 0;
};

}  // namespace Varek::EventHandler::CharaTalkEvent

namespace Varek {
using EventHandler::CharaTalkEvent::ICharaTalkEventEventHandler;
using EventHandler::CharaTalkEvent::ICharaTalkEventSelectEventHandler;
}  // namespace Varek
