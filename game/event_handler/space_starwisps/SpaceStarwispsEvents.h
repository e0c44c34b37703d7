/*
 * Gathers what happens in the shooting game, from hits on the stage to drags and button taps, into
 * calls on the screen that runs it. The result and the ranking that follow have an interface each,
 * with a single tap to go on.
 */
#pragma once
#include "engine/core/Geometry.h"
#include "game/Varek.h"

namespace Engine {
struct Pointer;
}

// What the screens of the shooting game hear.
namespace Varek::EventHandler::SpaceStarwisps {

class ISpaceStarwispsEventHandler {
 public:
  // From the things on the stage.
  virtual void GetPoint(int point, const Vector3& place) = 0;  // something was shot there
  virtual void DiePlayer() = 0;
  virtual void SoundStopUFO() = 0;

  virtual void OnPointerDrag(const Pointer& pointer) = 0;
  virtual void OnPointerDragUp(const Pointer& pointer) = 0;
  virtual void AttackButtonClick() = 0;
  virtual void AutoAttack() = 0;
  virtual void ClickPause() = 0;

 protected:
  // Protected and not virtual, so nobody can delete a screen through this interface; its owner has
  // to do so.
  ~ISpaceStarwispsEventHandler() = default;
};

class ISpaceStarwispsResultEventHandller {
 public:
  virtual void OnSpaceStarwispsTouchToNextButton() = 0;

 protected:
  ~ISpaceStarwispsResultEventHandller() = default;
};

class ISpaceStarwispsRankingEventHandller {
 public:
  // Same signature as in the result's interface, so a class that implements both would answer both
  // with one override.
  virtual void OnSpaceStarwispsTouchToNextButton() = 0;

 protected:
  ~ISpaceStarwispsRankingEventHandller() = default;
};

}  // namespace Varek::EventHandler::SpaceStarwisps

namespace Varek {
using namespace EventHandler::SpaceStarwisps;
}
