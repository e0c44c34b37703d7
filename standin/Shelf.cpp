#include "standin/Shelf.h"

#include <unordered_map>

#include "engine/data/MessagePack.h"
#include "engine/data/RecordJson.h"

namespace Standin {

using namespace Engine;

const RecordType& Shelf::Place::Record() const { return *(type->kind == Kind::Array ? type->element : type)->record; }

Elements Shelf::Place::Rows() const {
  return type->kind == Kind::Array ? type->Held(value.get()) : Elements{value.get(), 1};
}

std::vector<std::string> Shelf::Place::PackRows() const {
  std::vector<std::string> packed;
  const Elements rows = Rows();
  packed.reserve(rows.count);
  for (size_t i = 0; i < rows.count; i++) packed.push_back(Pack(rows[i], Record(), PackedBy::Server));
  return packed;
}

Json Shelf::Place::Write() const {
  if (type->kind == Kind::Record) return ToJson(value.get(), *type->record);
  const Elements rows = Rows();
  Json list = Json::Array();
  for (size_t i = 0; i < rows.count; i++) list.Add(ToJson(rows[i], Record()));
  return list;
}

// Most lists have lost, gained or changed a row or two, so a row is first looked for behind the one before it.
Json Shelf::Place::TakeChanges() {
  isInUse = false;
  const std::vector<std::string> before = std::exchange(taken, PackRows());
  if (taken == before) return {};
  if (type->kind == Kind::Record) return Write();

  const Elements rows = Rows();
  std::unordered_map<std::string_view, size_t> positions;
  Json changes = Json::Array();
  size_t next = 0, first = 0, count = 0;
  const auto endRun = [&] {
    if (count) changes.Add(Json::Array({first, count}));
    count = 0;
  };
  for (size_t i = 0; i < rows.count; i++) {
    if (next >= before.size() || before[next] != taken[i]) {
      if (positions.empty())
        for (size_t k = 0; k < before.size(); k++) positions.emplace(before[k], k);
      endRun();
      const auto found = positions.find(taken[i]);
      if (found == positions.end()) {
        changes.Add(ToJson(rows[i], Record()));
        next++;
        continue;
      }
      next = found->second;
    }
    if (!count) first = next;
    count++;
    next++;
  }
  endRun();
  return changes;
}

void* Shelf::Find(const ValueType& type, std::shared_ptr<void> (*make)()) {
  const RecordType& record = *(type.kind == Kind::Array ? type.element : &type)->record;
  auto [found, isNew] = places.try_emplace(record.Name(), Place{.type = &type});
  Place& place = found->second;
  if (place.type != &type) throw std::logic_error(record.Name() + " is kept both as one record and as a list");
  if (isNew) {
    place.value = make();
    Read(place, stored[found->first]);
    if (stored.Has(found->first)) stored.Set(found->first, {});  // keeps its place
    place.taken = place.PackRows();
  }
  place.isInUse = true;
  return place.value.get();
}

void Shelf::Read(Place& place, const Json& json) const {
  const bool isList = place.type->kind == Kind::Array;
  std::string error;
  auto read = [&](const Json& from, void* to) {
    if (!FromJson(from, to, place.Record(), error)) throw std::runtime_error(place.Record().Name() + ": " + error);
  };
  if (!isList && json.IsObject()) read(json, place.value.get());
  if (!isList || !json.IsArray()) return;
  const auto rows = place.type->Resize(place.value.get(), json.Size());
  for (size_t i = 0; i < rows.count; i++) read(json[i], rows[i]);
}

Json Shelf::Write() const {
  Json all = stored.IsObject() ? stored : Json::Object();
  for (const auto& [name, place] : places) all.Set(name, place.Write());
  return all;
}

Json Shelf::TakeChanges() {
  Json changes;
  for (auto& [name, place] : places)
    if (place.isInUse)
      if (Json changed = place.TakeChanges(); !changed.IsNull()) changes.Set(name, std::move(changed));
  return changes;
}

void Shelf::Apply(const Json& changes) {
  if (!places.empty()) throw std::logic_error("Changes come before the first use");
  for (const auto& [name, change] : changes.Members()) {
    if (!change.IsArray()) {
      stored.Set(name, change);
      continue;
    }
    Json rows = Json::Array();
    for (const Json& step : change.Items()) {
      if (step.IsObject()) {
        rows.Add(step);
        continue;
      }
      const size_t first = step[size_t{0}].Int64(), count = step[1].Int64(), held = stored[name].Size();
      if (first > held || count > held - first) throw std::runtime_error(name + ": rows are missing");
      for (size_t i = first; i < first + count; i++) rows.Add(stored[name][i]);
    }
    stored.Set(name, std::move(rows));
  }
}

}  // namespace Standin
