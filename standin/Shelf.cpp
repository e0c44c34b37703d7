#include "standin/Shelf.h"

#include "engine/data/RecordJson.h"

namespace Standin {

using namespace Engine;

void* Shelf::Find(const ValueType& type, std::shared_ptr<void> (*make)()) {
  const bool isList = type.kind == Kind::Array;
  const RecordType& record = *(isList ? type.element : &type)->record;
  auto [found, isNew] = places.try_emplace(record.Name(), Place{&type, nullptr});
  Place& place = found->second;
  if (place.type != &type) throw std::logic_error(record.Name() + " is kept both as one record and as a list");
  if (!isNew) return place.value.get();

  place.value = make();
  const Json& json = stored[found->first];
  std::string error;
  auto read = [&](const Json& from, void* to) {
    if (!FromJson(from, to, record, error)) throw std::runtime_error(found->first + ": " + error);
  };
  if (!isList && json.IsObject()) read(json, place.value.get());
  if (!isList || !json.IsArray()) return place.value.get();
  const auto rows = type.Resize(place.value.get(), json.Size());
  for (size_t i = 0; i < rows.count; i++) read(json[i], rows[i]);
  return place.value.get();
}

Json Shelf::Write() const {
  Json all = stored.IsObject() ? stored : Json::Object();
  for (const auto& [name, place] : places) {
    if (place.type->kind == Kind::Record) {
      all.Set(name, ToJson(place.value.get(), *place.type->record));
      continue;
    }
    const RecordType& record = *place.type->element->record;
    const auto rows = place.type->Held(place.value.get());
    Json list = Json::Array();
    for (size_t i = 0; i < rows.count; i++) list.Add(ToJson(rows[i], record));
    all.Set(name, std::move(list));
  }
  return all;
}

}  // namespace Standin
