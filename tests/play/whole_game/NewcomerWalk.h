#pragma once
#include "tests/play/whole_game/RoadWalk.h"

namespace Play {

// A new player in the game as it is, with nothing arranged: what guides say, what greets her, and what she does on a
// usual day. It prints when each thing was reached, and what the purse held.
class NewcomerWalk : public RoadWalk {
 protected:
  // With its place among the arcs, characters, chapters and stages that the player chooses from.
  struct StoryStage {
    int questStageMstId, arc, column, chapter, row;
  };
  static constexpr StoryStage theLongestNight[] = {{1, 0, 0, 0, 0}, {2, 0, 0, 0, 1}, {3, 0, 0, 0, 2},
                                                   {4, 0, 0, 1, 0}, {5, 0, 0, 1, 1}, {6, 0, 0, 1, 2},
                                                   {7, 0, 0, 2, 0}, {8, 0, 0, 2, 1}, {9, 0, 0, 2, 2}};

  NewcomerWalk() { patience = 60; }

  void SetUp() override;

  static int OwnId();
  void Tell(const std::string& what);

  // Past talks, films, results and popups, until none of them is left. Who is offered something says "Later".
  void GoOn();
  void PlayTo(Road::Goal goal);
  void GoHome();
  void TakePresents();
  void WearWhatIsRecommended();
  // All whetstones go into one of the weapons that she wears, the best first; or one does, by "plusButton".
  void Sharpen(const std::string& count = "allButton");
  void TakeMissions();
  // What costs nothing today; and eleven doors, when she can pay for them.
  void DrawOfTheDay();
  // From the page before a quest to what follows its result. On AUTO, which the game remembers from then on.
  void Fight(bool beginsAuto = false);
  void FightFor(const StoryStage& stage);
  void FightInEvent(int questAreaMstId, const std::string& stage);
  bool IsCleared(int questStageMstId);
};

}  // namespace Play
