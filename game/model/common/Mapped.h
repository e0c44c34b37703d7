#pragma once
#include <optional>
#include <vector>

namespace Varek::Model::Common {

// What the function makes of each element, in their order.
template <class Range, class Make>
auto Mapped(const Range& elements, Make make) {
  std::vector<decltype(make(*elements.begin()))> made;
  made.reserve(elements.size());
  for (const auto& element : elements) made.push_back(make(element));
  return made;
}

// Each record as the model that is derived from it.
template <class Model, class Range>
std::vector<Model> Wrapped(const Range& records) {
  return Mapped(records, [](const auto& record) { return Model{record}; });
}

// Copies of the elements that have this value: FirstWith(missions, &QuestMissionRecord::questStageMstId, 5).
template <class Range, class Record>
std::optional<typename Range::value_type> FirstWith(const Range& elements, int Record::* field, int value) {
  for (const auto& element : elements)
    if (element.*field == value) return element;
  return std::nullopt;
}
template <class Range, class Record>
std::vector<typename Range::value_type> AllWith(const Range& elements, int Record::* field, int value) {
  std::vector<typename Range::value_type> found;
  for (const auto& element : elements)
    if (element.*field == value) found.push_back(element);
  return found;
}

}  // namespace Varek::Model::Common

namespace Varek {
using Model::Common::AllWith;
using Model::Common::FirstWith;
using Model::Common::Mapped;
using Model::Common::Wrapped;
}  // namespace Varek
