#pragma once
#include <algorithm>
#include <functional>
#include <map>
#include <set>
#include <vector>

#include "common/LuskoCommon.h"
#include "engine/core/Random.h"
#include "engine/core/scene/Component.h"

// What lists and maps need beyond the standard library.
namespace LuskoCommon {

// Each with the same chance; an empty value when there is none to choose from.
template <class List>
auto RandomElement(const List& list) -> std::decay_t<decltype(list[0])> {
  if (list.empty()) return {};
  return list[Random::Range(0, static_cast<int>(list.size()))];
}

template <class List>
List Shuffle(List list) {
  std::shuffle(list.begin(), list.end(), Random::Generator());
  return list;
}

// The first element of each key, in their order: Distinct(cards, &Card::characterId).
template <class List, class Selector>
List Distinct(List list, Selector selector) {
  std::set<std::decay_t<std::invoke_result_t<Selector&, decltype(list[0])>>> seen;
  std::erase_if(list, [&](const auto& element) { return !seen.insert(std::invoke(selector, element)).second; });
  return list;
}

template <class List, class T>
bool Contains(const List& list, const T& value) {
  return std::ranges::find(list, value) != std::end(list);
}

// The first element with this value, or null: FindBy(cards, &Card::characterId, 5).
template <class List, class Selector, class T>
auto FindBy(const List& list, Selector selector, const T& value) -> decltype(&*std::begin(list)) {
  const auto found = std::ranges::find(list, value, selector);
  return found == std::end(list) ? nullptr : &*found;
}

// Lists and maps of components whose scene objects end with their place in it. The objects live until the end of the
// frame.
class CollectionUtil {
 public:
  template <class Collection>
  static void DestroyAndClear(Collection& collection) {
    for (auto& element : collection) Destroy(element);
    collection.clear();
  }
  // From the last one to the first.
  template <class List>
  static void DestroyAllAndClear(List& list) {
    std::reverse(list.begin(), list.end());
    DestroyAndClear(list);
  }

  // Nothing happens when the list or map does not have what is to go.
  template <class List, class T>
  static void DestroyAndRemove(List& list, const Ref<T>& element) {
    DestroyAt(list, std::find(list.begin(), list.end(), element));
  }
  template <class T>
  static void DestroyAndRemoveAt(std::vector<Ref<T>>& list, size_t index) {
    if (index < list.size()) DestroyAt(list, list.begin() + index);
  }
  template <class Key, class T>
  static void DestroyAndRemoveAt(std::map<Key, Ref<T>>& map, const Key& key) {
    DestroyAt(map, map.find(key));
  }

 private:
  template <class Collection, class Place>
  static void DestroyAt(Collection& collection, Place place) {
    if (place == collection.end()) return;
    Destroy(*place);
    collection.erase(place);
  }
  template <class T>
  static void Destroy(const Ref<T>& component) {
    if (component) component->GetObject().Destroy();
  }
  template <class Key, class T>
  static void Destroy(const std::pair<const Key, Ref<T>>& entry) {
    Destroy(entry.second);
  }
};

}  // namespace LuskoCommon
