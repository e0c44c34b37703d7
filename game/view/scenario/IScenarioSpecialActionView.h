#pragma once
#include "engine/core/Routine.h"
#include "game/Varek.h"

namespace Varek::View::Scenario {

// A scripted sequence over a story's page. Its tasks run on the screen, so that a skip of the page doesn't end them.
class IScenarioSpecialActionView {
 public:
  virtual ~IScenarioSpecialActionView() = default;

  virtual Routine OnLoad() = 0;
  virtual void OnPlay() {}          // the page begins
  virtual void OnRePlay() {}        // the first tap
  virtual void OnPlayAtSkip() = 0;  // each later one
  virtual void OnEnd() {}
  virtual bool IsFinished() const = 0;
  virtual bool IsForceDisplay() const = 0;  // the story can't be skipped before it is finished
};

}  // namespace Varek::View::Scenario
