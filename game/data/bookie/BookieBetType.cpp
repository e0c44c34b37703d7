/*
 * Splits bet numbers into suits and lists the valid bets.
 */
#include "game/data/bookie/BookieBetType.h"

#include <string>

namespace Varek::Config::Bookie {

std::vector<int> SuitsOf(int bookieNumber) {
  std::vector<int> suits;
  for (const char digit : std::to_string(bookieNumber))
    if (IsSingleIcon(digit - '0')) suits.push_back(digit - '0');
  return suits;
}

const std::vector<int>& AllBets() {
  // Built on the first call and never freed, so the reference stays good.
  static const auto& bets = *[] {
    auto* const all = new std::vector<int>{1, 2, 3, 4};
    for (int number = 123; number <= 432; number++) {
      const auto suits = SuitsOf(number);
      // 4 * 3 * 2 = 24 triples pass; 133 repeats a suit, and 135 yields only two.
      if (suits.size() == 3 && suits[0] != suits[1] && suits[1] != suits[2] && suits[0] != suits[2])
        all->push_back(number);
    }
    return all;
  }();
  return bets;
}

}  // namespace Varek::Config::Bookie
