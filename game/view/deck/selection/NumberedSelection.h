#pragma once
#include <algorithm>
#include <climits>
#include <vector>

namespace Varek::View::Deck {

// Ids in the order in which the player has chosen them. A second tap takes one out, and those behind it move up.
class NumberedSelection {
 public:
  NumberedSelection(std::vector<int> chosen = {}) : ids(std::move(chosen)) {}

  // False, and nothing has changed, when there is no room for one more.
  bool Toggle(int id, int limit = INT_MAX) {
    if (std::erase(ids, id) > 0) return true;
    if (Count() >= limit) return false;
    ids.push_back(id);
    return true;
  }
  void Clear() { ids.clear(); }

  // From 1 on; 0 for what is not chosen.
  int NumberOf(int id) const {
    const auto found = std::ranges::find(ids, id);
    return found == ids.end() ? 0 : static_cast<int>(found - ids.begin()) + 1;
  }
  bool Has(int id) const { return NumberOf(id) > 0; }
  int Count() const { return static_cast<int>(ids.size()); }
  const std::vector<int>& Ids() const { return ids; }

 private:
  std::vector<int> ids;
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::NumberedSelection;
}
