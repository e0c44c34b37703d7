#pragma once
#include "app/Road.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// A line of roads.txt or one_world.txt, which say how they are written.
struct RoadLine {
  std::string name, from;  // of screens; what is done, in one_world.txt
  std::vector<std::string> steps;
  std::string partOf;  // comes with that screen, without a tap
  std::string test;    // that walks there, as the road is long
  std::string reason;  // why there is no road
};

struct RoadTable {
  struct Chapter {
    std::string name;
    std::vector<RoadLine> lines;
  };
  std::vector<Chapter> chapters;

  explicit RoadTable(const std::string& file);
  const Chapter& ChapterOf(const std::string& name) const;  // throws where there is none
  const RoadLine* Find(const std::string& name) const;

  static const RoadTable& Screens();  // roads.txt
};

// Gold and crystals are the same on both sides. For OnServer.
void ExpectClientsPurse(Player& player);

// Walks on those roads, and on those that the command line's --play follows.
class RoadWalk : public PlayFixture {
 protected:
  static constexpr const char* home = "Mypage";

  RoadWalk() { frameLength = 0.1; }

  // To where the line begins.
  void GoTo(const RoadLine& line);
  // The steps of a line, from home or from the screen before it when that is near.
  void Walk(const RoadLine& line);
  // To the line's own screen.
  void WalkToScreen(const RoadLine& line);
  void GoHome();
  // As the command line's player does, who fights, reads and skips what comes: to the goal, or only to that screen.
  void Follow(Road::Goal goal, const std::string& screen = {});
  virtual void Do(const std::string& step);

 private:
  void ClearWay();
  void Reach(const std::string& scene);
  void TapRow(const std::string& list, const std::string& words, const std::string& button);
  void TapEvent(int questAreaMstId);
  void SetHour(const std::string& time);
};

}  // namespace Play
