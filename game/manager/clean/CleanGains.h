#pragma once
#include <optional>

#include "game/Varek.h"

namespace Varek::Manager::Clean {

// What the enemies of a cleaning give, as the running values count it (CleanDataManager).
struct CleanGains {
  struct RankUp {
    int exp{};  // to the next rank; 0 at the last one
    int level{};
  };

  int ap{}, exp{};
  std::optional<RankUp> rankUp;

  // An enemy has fallen.
  static CleanGains Book(int stamina, int exp);
  // What is left of a gain below the most that stamina may be refilled to.
  static int GetStaminaPoint(int currentAp, int maxAp, int gain);

 private:
  static std::optional<RankUp> CheckRankUp();
};

}  // namespace Varek::Manager::Clean
