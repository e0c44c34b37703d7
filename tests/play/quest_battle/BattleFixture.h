#pragma once
#include "game/controller/quest_battle/QuestBattleFsmBase.h"
#include "standin/quest_battle/Battle.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// A real battle against the stand-in, entered in the debug start mode:
//
//   TEST_F(StageWalk, TheBossAppears) {
//     StartBattle(2);  // returns in the first wave
//     WinWave(), WinWave();
//     SeeState("BossWave");
//     Shot("boss");
//   }
//
// Stages: 1 is plain; 2 has a boss with a talk; 6 reinforcements in wave 2 and a boss that changes form; 9 binds arts
// in its last wave; 42 has the crack clear; the last wave of 702 is there to be lost; 9901 is the raid, for
// "GveBattleController".
class BattleFixture : public PlayFixture {
 protected:
  using Battle = Standin::QuestBattle::Battle;
  using Members = Controller::QuestBattle::Members;
  using Cards = Controller::QuestBattle::Cards;

  // The stage is opened for the player first. OpenBattle returns as soon as the screen is there.
  void StartBattle(int stageId, const std::string& scene = "QuestBattleController", Place place = Place::current());
  void OpenBattle(int stageId, const std::string& scene = "QuestBattleController", Place place = Place::current());
  void SeeState(const std::string& name, Place place = Place::current());
  void SeeFighting(Place place = Place::current());  // a wave has been started on the server
  static bool IsInStory() { return CurrentScreen() == "Scenario" || CurrentScreen() == "Poem"; }
  // Waits for the battle or the result, and skips a story on the way there.
  void SkipStoryUntil(const std::string& what, const std::function<bool()>& condition, Place place = Place::current());

  static Ref<QuestBattleController> Screen();
  static std::string State();  // empty outside a battle

  // On the server; the client learns of it with the next situation.
  void OnBattle(const std::function<void(Battle&)>& change);
  void HoldComputer();  // nobody acts in this wave but the player
  void StrengthenParty();
  void KillEnemies();
  void KillParty();
  void FillLeaversPlace();                       // with a support, also in a raid
  void WinWave(Place place = Place::current());  // and waits until the next one is fought

  // The last words of the battle's calls and emits so far, without those that only read the deck and the arts.
  std::vector<std::string> BattleCalls() const;
};

}  // namespace Play
