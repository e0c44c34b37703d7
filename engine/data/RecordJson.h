#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/data/Json.h"
#include "engine/data/Record.h"

namespace Engine {

// Records as JSON: for sample data, stored files and logs. Enumerations are their members' names, date-times
// "2024-03-05 12:00:00"; absent is null.
Json ToJson(const void* record, const RecordType& type);
// Reads what ToJson writes, and numbers for enumerations. Missing and unknown keys are left alone. False when a value
// is of the wrong kind; the error then says which.
bool FromJson(const Json& json, void* record, const RecordType& type, std::string& error);

template <class T>
Json ToJson(const T& record) {
  return ToJson(&record, RecordTypeOf<T>());
}
template <class T>
bool FromJson(const Json& json, T& record, std::string& error) {
  return FromJson(json, &record, RecordTypeOf<T>(), error);
}

// Any MessagePack value as JSON; none when the bytes are damaged or hold more than one.
std::optional<Json> PackToJson(std::string_view bytes);

// A value as it may stand in a log: sessions, tokens, keys and passwords are masked, bytes that are no text replaced,
// and a long text is cut.
std::string ToLogText(const Json& value);
template <class T>
std::string ToLogText(const T& record) {
  return ToLogText(ToJson(record));
}

}  // namespace Engine
