#pragma once
#include "engine/effects/Effect.h"
#include "game/config/SceneType.h"
#include "game/model/user/UserModel.h"
#include "game/view/life_time/LifeTimeView.h"

namespace Varek::Controller::Login {

// Where the title leads once the player is in.
class FirstScreen : public Component {
 public:
  // For a player in the opening tutorial, whose row the question for the step has dropped.
  static void OpenTutorialStep(int nextTutorialMstId, const UserModel& player);
  // For all others: once a day the counter in the title's place, then a link that waits or the home screen.
  void Open(SceneObject& title, std::string lifeTime);

  // Without waiting for a tap. A screen of the first run that doesn't exist leads home.
  static void TransitionScene(SceneType sceneType);

 private:
  Routine ShowLifeTime(std::string lifeTime);
  Routine PlayNoise();
  static void ToNextSceneAfterLifeTime();

  WIRED(SceneObject, noiseTypographyBackgroundParts);
  WIRED(Effect, noiseTypographyParts);
  WIRED(View::LifeTime::LifeTimeView, lifeTimeView);
};

}  // namespace Varek::Controller::Login
