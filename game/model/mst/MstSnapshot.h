#pragma once
#include <algorithm>
#include <unordered_map>

#include "game/model/mst/MstModel.h"

namespace Varek::Model::Mst {

// A master table as it was when this was made, to be searched by one column. Making one copies nothing; it builds an
// index only once it has been asked so often that this pays.
template <class Model>
class MstSnapshot {
 public:
  using Record = typename Model::RecordClass;

  explicit MstSnapshot(int Record::* key) : MstSnapshot(key, Rdb::Instance().GetDataSync<Record>()) {}
  MstSnapshot(int Record::* key, Rows<Record> rows) : key(key), rows(std::move(rows)) {}

  // The first row with this value, or none.
  Model Find(int value) const {
    const size_t place = PlaceOf(value);
    return place < rows.size() ? Model(rows.Share(place)) : Model();
  }
  // All of them, in the table's order.
  std::vector<Model> FindAll(int value) const {
    std::vector<Model> found;
    for (size_t place = PlaceOf(value); place < rows.size(); place = PlaceAfter(place))
      found.emplace_back(rows.Share(place));
    return found;
  }
  std::vector<Model> All() const {
    std::vector<Model> all;
    for (size_t place = 0; place < rows.size(); place++) all.emplace_back(rows.Share(place));
    return all;
  }

 private:
  static constexpr int SearchesWithoutIndex = 16;

  size_t PlaceOf(int value) const {
    if (searches < SearchesWithoutIndex) {
      searches++;
      return Search(0, value);
    }
    if (first.empty()) BuildIndex();
    const auto found = first.find(value);
    return found == first.end() ? rows.size() : found->second;
  }
  // The next row with the same value.
  size_t PlaceAfter(size_t place) const { return next.empty() ? Search(place + 1, rows[place].*key) : next[place]; }

  size_t Search(size_t from, int value) const {
    return std::find_if(rows.begin() + from, rows.end(), [&](const Record& row) { return row.*key == value; }) -
           rows.begin();
  }
  void BuildIndex() const {
    next.resize(rows.size());
    for (size_t place = rows.size(); place-- > 0;)
      next[place] = std::exchange(first.try_emplace(rows[place].*key, rows.size()).first->second, place);
  }

  int Record::* key;
  Rows<Record> rows;
  mutable int searches = 0;
  mutable std::unordered_map<int, size_t> first;  // by value
  mutable std::vector<size_t> next;
};

}  // namespace Varek::Model::Mst
