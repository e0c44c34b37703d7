/*
 * Writes a Firestore document, held as Json, into a record or collection described at run time by
 * RecordType and ValueType. FillRecord matches keys to fields and passes each value to
 * ConvertWhole, which first tries values with elements without a target and then converts for
 * real. Convert picks the conversion by kind and comes back to itself for elements, and to
 * FillRecord for nested records. A value that doesn't fit costs its own field, not the rest of the
 * document.
 */
#include "game/net/firestore/DocumentDecoder.h"

#include <cmath>
#include <set>

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "engine/data/Number.h"
#include "engine/data/Text.h"

namespace Varek::Net::Firestore {
namespace {

using Stored = Json::Type;

// Each of these says whether the stored value can be converted. Without a target it only says that, which is how a
// field stays untouched when the last of its elements fails.
bool Convert(const Json& stored, const ValueType& type, void* target);

template <class T>
bool Put(std::optional<T> value, void* target) {
  // Nothing is written when the conversion failed, so a single value needs no trial run to keep
  // its old content.
  if (value && target) *static_cast<T*>(target) = std::move(*value);
  return value.has_value();
}

std::optional<int64_t> IntegerOf(const Json& stored) {
  switch (stored.GetType()) {
    case Stored::Integer: return stored.Int64();
    case Stored::Bool: return stored.Bool();
    case Stored::Text: return ParseInt64(stored.Text());
    case Stored::Number: {
      const double rounded = std::nearbyint(stored.Double());  // halves to even
      // The upper bound is exclusive because 2^63 itself is one too large for int64_t. NaN fails
      // both comparisons and is refused as well. 2.5 becomes 2 and 3.5 becomes 4.
      return rounded >= -0x1p63 && rounded < 0x1p63 ? std::optional(static_cast<int64_t>(rounded)) : std::nullopt;
    }
    case Stored::Null:
    case Stored::Array:
    case Stored::Object: break;
  }
  return std::nullopt;
}

std::optional<bool> TruthOf(const Json& stored) {
  if (stored.GetType() == Stored::Bool) return stored.Bool();
  if (stored.IsNumber()) return stored.Double() != 0;
  const std::string word = ToLower(Trim(stored.Text()));
  return word == "true" || word == "false" ? std::optional(word == "true") : std::nullopt;
}

template <class T>
std::optional<T> NumberOf(const Json& stored) {
  if constexpr (std::is_same_v<T, bool>) {
    return TruthOf(stored);
  } else if constexpr (std::is_floating_point_v<T>) {
    const auto number = stored.IsNumber() ? stored.Double() : ParseDouble(stored.Text());
    return number ? std::optional(static_cast<T>(*number)) : std::nullopt;
  } else {
    const auto number = IntegerOf(stored);
    // A number too large for the field is refused, not cut down: 300 for an 8-bit field gives
    // nothing instead of 44.
    return number && std::in_range<T>(*number) ? std::optional(static_cast<T>(*number)) : std::nullopt;
  }
}

std::string TextOf(const Json& stored) {
  switch (stored.GetType()) {
    case Stored::Null:
    case Stored::Text: return stored.Text();
    case Stored::Bool: return stored.Bool() ? "True" : "False";
    case Stored::Number: return FormatArgument(stored.Double()).ToString();
    case Stored::Integer:
    case Stored::Array:
    case Stored::Object: break;
  }
  // Integers, arrays and objects become their Json text, so a text field accepts any kind of
  // value.
  return stored.Write();
}

bool IsCollection(const Json& stored) { return stored.IsArray() || stored.IsObject(); }
const Json& EntryOf(const Json& stored, size_t index) {
  return stored.IsArray() ? stored.Items()[index] : stored.Members()[index].value;
}
// An array can fill a map too, with its positions as keys: ["a", "b"] becomes 0 to a and 1 to b.
Json KeyOf(const Json& stored, size_t index) {
  return stored.IsArray() ? Json(index) : Json(stored.Members()[index].key);
}

bool ConvertElement(const Json& collection, size_t index, const ValueType& type, void* target, const char* role) {
  const Json& stored = EntryOf(collection, index);
  // Looks through an optional, so that an optional record is treated like a plain one.
  const ValueType& wanted = type.kind == Kind::Optional ? *type.element : type;
  if (wanted.kind != Kind::Record || stored.IsObject()) return Convert(stored, type, target);
  // Only the real run logs, or each bad element would be reported twice. The element keeps its
  // default, and returning true saves the rest of the collection.
  if (target)
    Log::Warning("This {} isn't Dictionary: {}", role,
                 collection.IsObject() ? collection.Members()[index].key : wanted.record->Name());
  return true;
}

bool ConvertList(const Json& stored, const ValueType& type, void* target) {
  if (!IsCollection(stored)) return false;
  // Emptying first makes every element a new one. Otherwise those left from an earlier fill would
  // keep fields that the new document doesn't mention.
  if (target) type.Resize(target, 0);
  const Elements elements = target ? type.Resize(target, stored.Size()) : Elements{};
  for (size_t i = 0; i < stored.Size(); i++)
    if (!ConvertElement(stored, i, *type.element, target ? elements[i] : nullptr, "Argument")) return false;
  return true;
}

// Keys that differ as texts may be the same number.
bool ConvertMap(const Json& stored, const ValueType& type, void* target) {
  if (!IsCollection(stored)) return false;
  if (target) {
    // Rebuilds the map in place, which clears it without knowing its C++ type.
    type.map->destroy(target);
    type.map->construct(target);
  }
  std::set<std::pair<int64_t, std::string>> keys;
  for (size_t i = 0; i < stored.Size(); i++) {
    // One half holds the key, by its kind, and the other stays at its default for all entries, so
    // the set compares real keys.
    std::pair<int64_t, std::string> room;
    void* key = type.map->key->kind == Kind::Text ? static_cast<void*>(&room.second) : &room.first;
    // The key is converted even in the trial run, so a duplicate is found before the old map is
    // destroyed. If "7" and "07" both parse as 7, the second insert fails and so does the whole
    // map.
    if (!Convert(KeyOf(stored, i), *type.map->key, key) || !keys.insert(room).second) return false;
    void* value = target ? type.map->add(target, key) : nullptr;
    if (!ConvertElement(stored, i, *type.element, value, "Value")) return false;
  }
  return true;
}

bool ConvertOptional(const Json& stored, const ValueType& type, void* target) {
  // Null empties the optional and counts as success; anything else first makes room for one value
  // and converts into it.
  void* held = target ? type.Resize(target, stored.IsNull() ? 0 : 1).first : nullptr;
  return stored.IsNull() || Convert(stored, *type.element, held);
}

bool Convert(const Json& stored, const ValueType& type, void* target) {
  switch (type.kind) {
    // The trial run skips building the string, since text can't fail.
    case Kind::Text: return !target || Put(std::optional(TextOf(stored)), target);
    case Kind::DateTime: return Put(DateTime::Parse(stored.Text()), target);
    case Kind::Array:
    case Kind::List: return ConvertList(stored, type, target);
    case Kind::Map: return ConvertMap(stored, type, target);
    case Kind::Optional: return ConvertOptional(stored, type, target);
    case Kind::Record:
      // Fields inside that don't fit are logged by FillRecord and don't make this record fail.
      if (stored.IsObject() && target) DocumentDecoder::FillRecord(stored, target, *type.record);
      return stored.IsObject();
    default: {
      bool fits = false;
      int64_t room = 0;
      // room is there just to let UseNumber choose the type T; the value itself goes to target.
      UseNumber(type.kind, &room, [&]<class T>(T&) { fits = Put(NumberOf<T>(stored), target); });
      return fits;
    }
  }
}

bool ConvertWhole(const Json& stored, const ValueType& type, void* target) {
  const bool hasElements = type.element != nullptr;
  // For a list of ints, [1, 2, "x"] fails in the first run, before the real one would have emptied
  // the field. Types without elements go straight to the second.
  return (!hasElements || Convert(stored, type, nullptr)) && Convert(stored, type, target);
}

}  // namespace

void DocumentDecoder::FillRecord(const Json& document, void* record, const RecordType& type) {
  for (const auto& [key, stored] : document.Members()) {
    const Field* field = type.Find(key);
    // A key without a field is skipped silently; the warning is for a field whose value doesn't
    // fit. Fields that the document lacks keep what they held.
    if (field && !ConvertWhole(stored, *field->type, field->In(record)))
      Log::Warning("This isn't contained by Documents: {}, in {}", key, type.Name());
  }
  if (!isShowNotContainLog) return;
  for (const Field& field : type)
    if (!document.Has(field.Name())) Log::Debug("Documents don't contain: {}, in {}", field.Name(), type.Name());
}

void DocumentDecoder::FillCollection(const Json& documents, void* value, const ValueType& type) {
  // When the trial run fails, the collection keeps its former content.
  if (!ConvertWhole(documents, type, value)) Log::Warning("The ids of a collection don't fit the keys of its map");
}

}  // namespace Varek::Net::Firestore
