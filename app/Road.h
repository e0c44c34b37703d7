#pragma once
#include <functional>
#include <set>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"

// The way from wherever the player is to a goal, for a player who isn't there; for a new one it begins with the first
// run. It goes by what the screen shows and not by a list of steps, so it finds its way through whatever greets the
// player, too.
//
//   Road road(Road::Goal::Merge);
//   while (!road.HasArrived() && road.Failure().empty()) {
//     road.Step();
//     while (road.Glide()) let a frame pass;
//     wait a moment;
//   }
class Road {
 public:
  enum class Goal {
    Quest,   // its result
    Draw,    // what came out of a gacha
    Merge,   // a card that has grown
    Guild,   // the page of the guild that has been joined
    Battle,  // the result of its battle, which must be on
  };
  static constexpr Goal everything[] = {Goal::Quest, Goal::Draw, Goal::Merge, Goal::Guild, Goal::Battle};
  static const char* NameOf(Goal goal);

  explicit Road(Goal goal = Goal::Quest);

  // Touches what leads on and gives its name; nothing while the player can only wait.
  std::string Step();
  // Where a tap won't do the finger goes on by one place each frame. False once it is lifted.
  bool Glide();
  // Hears the name while the screen is still as it was.
  std::function<void(const std::string&)> beforeTouch;

  // The goal is shown and waits for the player.
  bool HasArrived() const;
  // Why it is no use to go on; empty while there is hope.
  const std::string& Failure() const { return failure; }

  static std::string Screen();  // not what is loaded beside it

 private:
  std::string TouchWhatLeadsOn();
  std::string ChooseBanner();
  bool Touch(const std::string& name);

  Goal goal;
  double startedAt;
  std::string screen, lastName, failure;
  std::vector<Engine::Vector2> way;  // that is left to the finger
  Engine::Vector2 finger;
  bool isDown = false;
  double cameAt = 0, touchedAt = 0, titleCameAt = 0;
  int titleTaps = 0, titleQuestions = 0;
  std::set<int> triedBanners;  // of gachas
};
