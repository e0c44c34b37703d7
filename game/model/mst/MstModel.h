#pragma once
#include <vector>

#include "common/data/Rdb.h"
#include "game/Varek.h"

namespace Varek::Model::Mst {

// A row of a master table, as the game reads it: model->name. It is a handle that shares the stored row; one may be
// none. A table whose rows mean more than their columns has a model of its own, derived from this.
template <class Record>
class MstModel {
 public:
  using RecordClass = Record;

  MstModel() = default;
  explicit MstModel(Ptr<const Record> row) : row(std::move(row)) {}

  explicit operator bool() const { return static_cast<bool>(row); }
  const Record* operator->() const { return &*row; }
  const Record& operator*() const { return *row; }
  // For who reads a missing row as zeros and empty texts.
  const Record& OrBlank() const {
    static const Record& blank = *new Record();
    return row ? *row : blank;
  }

  friend bool operator==(const MstModel&, const MstModel&) = default;

 private:
  Ptr<const Record> row;
};

// Reads a master table, in the order of its rows.
template <class Model>
struct MstRepository {
  using Record = typename Model::RecordClass;

  static std::vector<Model> GetAll() {
    return GetWhere([](const Record&) { return true; });
  }
  // The first one; none when no row has this value: GetBy(&TipsMstRecord::tipsMstId, 5).
  template <class Value>
  static Model GetBy(Value Record::* column, const std::type_identity_t<Value>& value) {
    const auto rows = Rdb::Instance().GetDataSync<Record>();
    for (size_t i = 0; i < rows.size(); i++)
      if (rows[i].*column == value) return Model(rows.Share(i));
    return Model();
  }
  template <class Value>
  static std::vector<Model> GetListBy(Value Record::* column, const std::type_identity_t<Value>& value) {
    return GetWhere([&](const Record& row) { return row.*column == value; });
  }
  template <class Condition>
  static std::vector<Model> GetWhere(Condition condition) {
    std::vector<Model> models;
    const auto rows = Rdb::Instance().GetDataSync<Record>();
    for (size_t i = 0; i < rows.size(); i++)
      if (condition(rows[i])) models.emplace_back(rows.Share(i));
    return models;
  }
};

}  // namespace Varek::Model::Mst
