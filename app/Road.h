#pragma once
#include <functional>
#include <string>

// The way from the title through the first quest to its result, for a player who isn't there. It goes by what the
// screen shows and not by a list of steps, so it finds its way through whatever greets the player, too.
//
//   while (!road.HasArrived() && road.Failure().empty()) road.Step(), wait a moment;
class Road {
 public:
  // Touches what leads on and gives its name; nothing while the player can only wait.
  std::string Step();
  // Hears the name while the screen is still as it was.
  std::function<void(const std::string&)> beforeTouch;

  // The result is shown and waits for the player.
  bool HasArrived() const;
  // Why it is no use to go on; empty while there is hope.
  const std::string& Failure() const { return failure; }

  static std::string Screen();  // not what is loaded beside it

 private:
  std::string TouchWhatLeadsOn();
  bool Tap(const std::string& name) const;

  std::string screen, lastName, failure;
  double cameAt = 0, touchedAt = 0;
  int titleTaps = 0, titleQuestions = 0;
};
