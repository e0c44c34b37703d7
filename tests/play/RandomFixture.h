#pragma once
#include <random>
#include <set>

#include "app/Road.h"
#include "engine/ui/Input.h"
#include "tests/play/quest_battle/BattleFixture.h"

namespace Play {

// A player who taps, holds, drags and presses back on whatever reacts, over lines on which calls fail and the relay
// breaks. The same seed plays the same steps; SEED in the environment replaces the test's own. A failure prints the
// last steps, and with TRACE=1 each is told at once.
class RandomFixture : public BattleFixture {
 protected:
  explicit RandomFixture(int seed);
  ~RandomFixture() override;

  static int Setting(const char* name, int otherwise);  // from the environment
  const int seed;

  // The distributions of the standard library differ from one to the next; its generator doesn't.
  int Below(size_t end) { return static_cast<int>(dice() % end); }
  bool OneIn(int count) { return Below(count) == 0; }

  void Tell(const std::string& what);
  virtual std::string WhereHeIs() const { return ""; }  // told with the seed
  int stepCount = 0;
  std::map<std::string, int> touches;

  // --- The hand

  static void Finger(PointerPhase phase, Vector2 place, int finger = 0);
  static void TapAt(Vector2 place) {
    Finger(PointerPhase::Down, place);
    Finger(PointerPhase::Up, place);
  }
  bool TapIfThere(const char* path);
  // Of a few things that react the one that he knows least, which leads him deep into the game.
  Vector2 Choose(const std::string& action);
  void TouchSomething();
  void PressBackKey();
  bool EnterField();
  bool PullRope();  // nothing else leads on from a gacha's curtain
  bool FollowRoad();
  void WaitForScreen();

  // --- The way home

  static bool IsAtHome();
  // By the footer where there is one; elsewhere he tries what there is, but no longer in haste. The lines are good.
  void GoHome();

  // --- The lines

  void LetCallsFail();  // for a few steps, or until the faults are cleared
  void EndFaultsWhenDue();
  void CutRelay();
  void HoldRelayUp(const std::string& howLong);  // then all that was said comes at once
  void LetRelayFlow();
  void MendLines();
  void RestartServer();  // it knows what it has kept, and no connection
  void Sleep(TimeSpan span);

 private:
  void HoldSomething();
  void DragSomething();
  void TapWithTwoFingers();
  void TapTwice();
  bool ReadOn();
  void TapHome();
  void MendName();
  Vector2 Anywhere();
  void PrintLastSteps() const;

  std::mt19937 dice{static_cast<uint32_t>(seed)};
  std::set<std::string> knownCalls;
  std::vector<std::string> steps;
  Road road;
  int faultsEndAt = 0;
};

}  // namespace Play
