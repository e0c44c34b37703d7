#pragma once
#include <functional>
#include <map>

#include "engine/core/Callback.h"
#include "engine/core/Log.h"
#include "game/Varek.h"

namespace Quarn {

// Makes lookups from the lists of records that files and the server hold.
class JsonHelper {
 public:
  // From the key of each row (a member or a function) to the row, or to what `value` takes from it. A key that stands
  // there twice is logged, and the rows from there on are left out.
  template <class List, class KeyOf, class ValueOf = std::identity>
  static auto ToDictionary(const List& rows, KeyOf keyOf, ValueOf valueOf = {}) {
    using Row = typename List::value_type;
    std::map<std::decay_t<std::invoke_result_t<KeyOf, const Row&>>,
             std::decay_t<std::invoke_result_t<ValueOf, const Row&>>>
        dictionary;
    for (const Row& row : rows) {
      const auto& key = std::invoke(keyOf, row);
      if (dictionary.emplace(key, std::invoke(valueOf, row)).second) continue;
      Log::Error("An item with the same key has already been added. : {}", key);
      break;
    }
    return dictionary;
  }
};

}  // namespace Quarn
