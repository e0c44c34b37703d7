#pragma once
#include "common/data/Rdb.h"
#include "common/data/RecordCache.h"
#include "engine/core/Routine.h"
#include "game/net/common/AppMsgPackDataApi.h"

// What the player owns stands in local tables that are filled when they are first needed: an empty table means "not
// known yet". StoreAnswer keeps single rows out of such a table.
namespace Varek::Model::Common {

// The rows of a table as handles that share them.
template <class Model, class Record>
std::vector<Model> ModelsOf(const Rows<Record>& rows) {
  std::vector<Model> models;
  models.reserve(rows.size());
  for (size_t i = 0; i < rows.size(); i++) models.emplace_back(rows.Share(i));
  return models;
}

// These two never fetch.
template <class Model, class Record = typename Model::RecordClass>
std::vector<Model> ReadModels(const Predicate& predicate = {}) {
  return ModelsOf<Model>(Rdb::Instance().GetDataSync<Record>(predicate));
}
template <class Model, class Record>
Model ReadModelBy(int Record::* column, int value) {
  const auto rows = Rdb::Instance().GetDataSync<Record>(Where(column) == value);
  return rows.empty() ? Model() : Model(rows.Share(0));
}

// For small tables that are asked all the time: the file is read again only when the table has changed, also while it
// is empty. Main thread only.
template <class Record>
Rows<Record> ReadSmallTable() {
  static auto& rows = *new Rows<Record>;
  static int64_t version = -1;
  const int64_t present = RecordCache::Of(RecordTypeOf<Record>()).Version();
  if (std::exchange(version, present) != present) rows = Rdb::Instance().GetDataSync<Record>();
  return rows;
}
// Of one that holds a single row.
template <class Record>
std::optional<Record> ReadFirstRow() {
  const auto rows = ReadSmallTable<Record>();
  return rows.empty() ? std::nullopt : std::optional(rows[0]);
}

// What a load gives: no list when the call failed or was given up, an empty one when the player has nothing.
template <class Model>
using Loaded = std::optional<std::vector<Model>>;

// The rows of the table, which is fetched first when it is empty; `fetch` is the call that fills it. Always ends.
//
//   const auto items = co_await LoadModels<ItemDataModel>(ItemApi::GetItemDataList, onError);
//   if (!items) co_return;
template <class Model, class Record = typename Model::RecordClass, class Call>
RoutineOf<Loaded<Model>> LoadModels(Call fetch, ApiErrors onError) {
  if (auto known = ReadModels<Model, Record>(); !known.empty()) co_return known;
  if (!co_await fetch({}, std::move(onError))) co_return std::nullopt;
  co_return ReadModels<Model, Record>();
}

}  // namespace Varek::Model::Common

namespace Varek {
using Model::Common::Loaded;
using Model::Common::LoadModels;
using Model::Common::ModelsOf;
using Model::Common::ReadFirstRow;
using Model::Common::ReadModelBy;
using Model::Common::ReadModels;
using Model::Common::ReadSmallTable;
}  // namespace Varek
