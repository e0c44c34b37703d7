#pragma once
#include <algorithm>

#include "standin/World.h"

// Riddles of events. Whoever solves one sees a new area in its place.
namespace Standin {

struct RiddleMstRecord {
  int riddleMstId{}, questAreaMstId{}, openedQuestAreaMstId{};
  std::vector<std::string> names;  // any of them will do
  std::string right, wrong;        // {0}: the guess

  RECORD(RiddleMstRecord, riddleMstId, questAreaMstId, openedQuestAreaMstId, names, right, wrong)
};

// For tests, too: player.All<SolvedRiddle>().push_back({1}).
struct SolvedRiddle {
  int riddleMstId{};
  RECORD(SolvedRiddle, riddleMstId)
};

inline bool IsSolved(Player& player, int riddleMstId) {
  const auto& solved = player.All<SolvedRiddle>();
  return std::ranges::count(solved, riddleMstId, &SolvedRiddle::riddleMstId) > 0;
}

}  // namespace Standin
