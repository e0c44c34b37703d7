#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"

// The way from the title to the result of a quest, for a player who isn't there; for a new one that is the first run.
// It goes by what the screen shows and not by a list of steps, so it finds its way through whatever greets the player,
// too.
//
//   while (!road.HasArrived() && road.Failure().empty()) {
//     road.Step();
//     while (road.Glide()) let a frame pass;
//     wait a moment;
//   }
class Road {
 public:
  // Touches what leads on and gives its name; nothing while the player can only wait.
  std::string Step();
  // Where a tap won't do the finger goes on by one place each frame. False once it is lifted.
  bool Glide();
  // Hears the name while the screen is still as it was.
  std::function<void(const std::string&)> beforeTouch;

  // The result is shown and waits for the player.
  bool HasArrived() const;
  // Why it is no use to go on; empty while there is hope.
  const std::string& Failure() const { return failure; }

  static std::string Screen();  // not what is loaded beside it

 private:
  std::string TouchWhatLeadsOn();
  bool Touch(const std::string& name);

  std::string screen, lastName, failure;
  std::vector<Engine::Vector2> way;  // that is left to the finger
  Engine::Vector2 finger;
  bool isDown = false;
  double cameAt = 0, touchedAt = 0;
  int titleTaps = 0, titleQuestions = 0;
};
