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
    for (size_t place = PlaceOf(value); place < rows.size(); place++)
      if (rows[place].*key == value) found.emplace_back(rows.Share(place));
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
      return std::ranges::find(rows, value, key) - rows.begin();
    }
    if (index.empty())
      for (size_t place = 0; place < rows.size(); place++) index.try_emplace(rows[place].*key, place);
    const auto found = index.find(value);
    return found == index.end() ? rows.size() : found->second;
  }

  int Record::* key;
  Rows<Record> rows;
  mutable int searches = 0;
  mutable std::unordered_map<int, size_t> index;
};

}  // namespace Varek::Model::Mst
