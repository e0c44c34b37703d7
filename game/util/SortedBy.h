#pragma once
#include <algorithm>
#include <vector>

namespace Varek {

// The order of the lists of cards and jobs. Only the key follows the direction: equal keys rise by their ties, and
// what is equal in those too keeps its order. Both are worked out once for each entry.
template <class Entry>
std::vector<Entry> SortedBy(const std::vector<Entry>& list, bool isDescending, auto keyOf, auto tiesOf) {
  struct Keyed {
    decltype(keyOf(list.front())) key;
    decltype(tiesOf(list.front())) ties;
    const Entry* entry;
  };
  std::vector<Keyed> keyed;
  keyed.reserve(list.size());
  for (const Entry& entry : list) keyed.push_back({keyOf(entry), tiesOf(entry), &entry});
  std::ranges::stable_sort(keyed, [&](const Keyed& a, const Keyed& b) {
    if (a.key == b.key) return a.ties < b.ties;
    return isDescending ? b.key < a.key : a.key < b.key;
  });
  std::vector<Entry> sorted;
  sorted.reserve(list.size());
  for (const Keyed& each : keyed) sorted.push_back(*each.entry);
  return sorted;
}

}  // namespace Varek
