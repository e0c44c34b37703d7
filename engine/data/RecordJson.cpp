/*
 * Turns values described by ValueType and RecordType tables into Json and back, and MessagePack
 * bytes into Json. Writing goes through ValueToJson, which picks by kind and calls itself for
 * elements, map entries and nested records. Reading goes through RecordReader, which stops at the
 * first wrong value and leaves its message in the caller's string. The MessagePack functions share
 * one PackReader and must take its tokens in stream order. ToLogText masks and shortens a Json for
 * logs, and the reader's error messages use it as well.
 */
#include "engine/data/RecordJson.h"

#include <fmt/core.h>

#include <algorithm>

#include "engine/data/MessagePack.h"
#include "engine/data/Number.h"
#include "engine/data/Text.h"

namespace Engine {

static Json ValueToJson(const ValueType& type, const void* value);

// JSON keys are texts, so a key of another kind takes its written form: the integer key 7 becomes
// "7", which RecordReader::Map parses back.
static std::string KeyText(const Json& key) { return key.IsText() ? key.Text() : key.Write(); }

static Json MapToJson(const ValueType& type, const void* map) {
  // forEach takes a plain function pointer, so its lambda cannot capture. The list and the type
  // travel behind the void pointer, and the cast inside has to name exactly this pair type.
  std::pair<std::vector<Json::Member>, const ValueType*> context{{}, &type};
  type.map->forEach(map, &context, [](void* context, const void* key, const void* value) {
    auto& [members, type] = *static_cast<std::pair<std::vector<Json::Member>, const ValueType*>*>(context);
    members.push_back({KeyText(ValueToJson(*type->map->key, key)), ValueToJson(*type->element, value)});
  });
  return Json::Object(std::move(context.first));
}

static std::string TimeToText(DateTime time) {
  // The fraction is written only when the ticks do not make a whole second.
  return time.ToString(time.Ticks() % TimeSpan::PerSecond ? "yyyy-MM-dd HH:mm:ss.FFFFFFFK" : "yyyy-MM-dd HH:mm:ssK");
}

static Json ValueToJson(const ValueType& type, const void* value) {
  switch (type.kind) {
    case Kind::Text: return *static_cast<const std::string*>(value);
    case Kind::DateTime: return TimeToText(*static_cast<const DateTime*>(value));
    case Kind::Record: return ToJson(value, *type.record);
    case Kind::Map: return MapToJson(type, value);
    // Bytes that do not decode to exactly one value become null here, and the rest of the record
    // is still written.
    case Kind::Packed: return PackToJson(static_cast<const Packed*>(value)->bytes).value_or(Json());
    case Kind::Enum: {
      const int number = *static_cast<const int*>(value);
      auto name = type.names()->NameOf(number);
      // A number without a member's name is written as a number. Simple accepts both forms, so it
      // survives the way back.
      return name.empty() ? Json(number) : Json(name);
    }
    case Kind::Optional: {
      const auto held = type.Held(value);
      return held.count ? ValueToJson(*type.element, held.first) : Json();
    }
    case Kind::Array:
    case Kind::List: {
      const auto held = type.Held(value);
      Json array = Json::Array();
      for (size_t i = 0; i < held.count; ++i) array.Add(ValueToJson(*type.element, held[i]));
      return array;
    }
    default: {
      Json json;
      // The const_cast serves UseNumber's signature; this lambda takes the number by value and
      // writes nothing back.
      UseNumber(type.kind, const_cast<void*>(value), [&](auto number) { json = number; });
      return json;
    }
  }
}

Json ToJson(const void* record, const RecordType& type) {
  std::vector<Json::Member> members;
  for (auto& field : type) members.push_back({std::string(field.Name()), ValueToJson(*field.type, field.In(record))});
  return Json::Object(std::move(members));
}

namespace {

// Fills the memory in place, so values read before a failure stay in the record. The error is a
// reference to the caller's string, which must outlive the reader.
struct RecordReader {
  std::string& error;

  // Some languages know one kind of list only, and send an empty map as an array.
  static bool IsNothing(const Json& json) { return json.IsNull() || (json.IsArray() && json.Items().empty()); }

  // Returns false so that it can end a return or an || chain.
  bool Fail(std::string_view what, const Json& found) {
    error = fmt::format("expected {}, found {}", what, ToLogText(found));
    return false;
  }

  bool Record(const RecordType& type, const Json& json, void* record) {
    // Null and an empty array count as a record without keys: its fields keep what they held.
    if (IsNothing(json)) return true;
    if (!json.IsObject()) return Fail("an object", json);
    for (auto& [key, value] : json.Members()) {
      const Field* field = type.Find(key);
      if (field && !Value(*field->type, value, field->In(record))) return Within(key);
    }
    return true;
  }

  // Puts the place in front, so the path grows from the inside outwards: a wrong third element of
  // "items" ends as "items: 2: expected ...".
  bool Within(std::string_view place) {
    error = fmt::format("{}: {}", place, error);
    return false;
  }

  bool Value(const ValueType& type, const Json& json, void* value) {
    switch (type.kind) {
      case Kind::Record: return Record(*type.record, json, value);
      case Kind::Optional:
        // Null empties the optional. Otherwise Resize makes an element only if there is none, so a
        // record already held is updated and not replaced.
        return json.IsNull() ? (type.Resize(value, 0), true) : Value(*type.element, json, type.Resize(value, 1).first);
      case Kind::Array:
      case Kind::List: return Array(type, json, value);
      case Kind::Map: return Map(type, json, value);
      // Null leaves a simple value as it was, whereas Array is emptied by it.
      default: return json.IsNull() || Simple(type, json, value);
    }
  }

  bool Array(const ValueType& type, const Json& json, void* value) {
    if (!json.IsArray() && !json.IsNull()) return Fail("an array", json);
    // Emptied first, so that all elements start out fresh. Without this, a key missing from an
    // element would keep the value of the old element at that index.
    type.Resize(value, 0);
    const auto elements = type.Resize(value, json.Size());
    for (size_t i = 0; i < elements.count; ++i) {
      if (!Value(*type.element, json[i], elements[i])) return Within(std::to_string(i));
    }
    return true;
  }

  // Entries already in the map stay, and a key that is present is read into its existing value.
  bool Map(const ValueType& type, const Json& json, void* map) {
    if (!json.IsObject() && !IsNothing(json)) return Fail("an object", json);
    for (auto& [name, value] : json.Members()) {
      std::string text = name;
      int64_t number = ParseInt64(name).value_or(0);
      // add reads the key through a pointer to the map's own key type, so this must point to a
      // text or to the number's memory. For an enumeration, Simple then overwrites the number with
      // the member's value.
      void* key = type.map->key->kind == Kind::Text ? static_cast<void*>(&text) : &number;
      if (type.map->key->kind == Kind::Enum && !Simple(*type.map->key, name, key)) return Within(name);
      if (!Value(*type.element, value, type.map->add(map, key))) return Within(name);
    }
    return true;
  }

  // Stores first and judges afterwards: a value of the wrong kind has already replaced the old one
  // when false comes back.
  bool Simple(const ValueType& type, const Json& json, void* value) {
    switch (type.kind) {
      case Kind::Text: *static_cast<std::string*>(value) = json.Text(); return json.IsText() || Fail("a text", json);
      case Kind::Bool:
        *static_cast<bool*>(value) = json.Bool();
        return json.GetType() == Json::Type::Bool || Fail("true or false", json);
      case Kind::DateTime: {
        auto time = DateTime::Parse(json.Text());
        *static_cast<DateTime*>(value) = time.value_or(DateTime());
        return time || Fail("a date-time", json);
      }
      case Kind::Enum: {
        // A text must be a member's name; a number is taken without asking whether a member has
        // it.
        auto number = json.IsText() ? type.names()->ValueOf(json.Text()) : json.Int();
        *static_cast<int*>(value) = number.value_or(0);
        return (number && (json.IsText() || json.IsNumber())) || Fail("a member's name", json);
      }
      default: break;
    }
    // Stays false if UseNumber never calls the lambda, so a kind that is no number ends in the
    // failure below.
    bool fits = false;
    UseNumber(type.kind, value, [&]<class T>(T& number) {
      if constexpr (std::is_floating_point_v<T>) {
        number = static_cast<T>(json.Double());
        fits = json.IsNumber();
      } else {
        number = static_cast<T>(json.Int64());
        // Casting back reveals a loss: 300 read into a uint8_t is stored as 44, and 44 is not 300.
        // Real numbers are refused for integer fields.
        fits = json.GetType() == Json::Type::Integer && static_cast<int64_t>(number) == json.Int64();
      }
    });
    return fits || Fail("a number that fits", json);
  }
};

}  // namespace

bool FromJson(const Json& json, void* record, const RecordType& type, std::string& error) {
  return RecordReader{error}.Record(type, json, record);
}

static std::optional<Json> NextToJson(PackReader& reader, int depth);

static std::optional<Json> ArrayToJson(PackReader& reader, uint32_t count, int depth) {
  Json array = Json::Array();
  // The count is what the bytes claim. Memory grows only with items really read, and a count
  // beyond the data ends at the first missing item.
  for (; count > 0; --count) {
    auto item = NextToJson(reader, depth);
    if (!item) return std::nullopt;
    array.Add(std::move(*item));
  }
  return array;
}

static std::optional<Json> ObjectToJson(PackReader& reader, uint32_t count, int depth) {
  std::vector<Json::Member> members;
  for (; count > 0; --count) {
    auto key = NextToJson(reader, depth);
    // Arrays and maps cannot serve as keys; nil, booleans and numbers can, in their written form.
    if (!key || key->IsArray() || key->IsObject()) return std::nullopt;
    auto item = NextToJson(reader, depth);
    if (!item) return std::nullopt;
    members.push_back({KeyText(*key), std::move(*item)});
  }
  return Json::Object(std::move(members));
}

static std::optional<Json> NextToJson(PackReader& reader, int depth) {
  const auto token = reader.Next();
  // The outermost value has depth 0, so a value inside more than 100 containers is refused, which
  // bounds the recursion.
  if (depth > 100) return std::nullopt;
  switch (token.type) {
    case PackToken::Type::End: return std::nullopt;
    case PackToken::Type::Nil: return Json();
    case PackToken::Type::Bool: return token.integer != 0;
    case PackToken::Type::Integer:
      // An unsigned number from 2^63 upwards does not fit an int64_t and would turn negative, so
      // it becomes a double and may lose its last digits.
      if (token.integer >> 63 && !token.isNegative) return static_cast<double>(token.integer);
      return static_cast<int64_t>(token.integer);
    case PackToken::Type::Real: return token.real;
    case PackToken::Type::Text:
    case PackToken::Type::Extension: return token.text;
    case PackToken::Type::Array: return ArrayToJson(reader, token.count, depth + 1);
    case PackToken::Type::Map: return ObjectToJson(reader, token.count, depth + 1);
  }
  return std::nullopt;
}

std::optional<Json> PackToJson(std::string_view bytes) {
  PackReader reader(bytes);
  auto value = NextToJson(reader, 0);
  return reader.BytesLeft() ? std::nullopt : value;
}

// Secrets, and what players write or call themselves.
static bool IsPrivate(std::string_view key) {
  // Sought anywhere in the lower-cased key: "accessTokenExpiry" is hidden because of "token".
  // Entries in both lists must be lower case to match.
  static constexpr std::string_view parts[] = {"session", "token",       "password", "secret",
                                               "uuid",    "receipt",     "message",  "comment",
                                               "text",    "description", "birthday", "certificationcode"};
  // Compared with the end only, so "apiKey" is hidden and "keyCount" is not. A plain "name" has to
  // be the whole key, which leaves "itemName" readable.
  static constexpr std::string_view ends[] = {"key", "username", "guildname", "roomname", "deckname", "migration_id"};
  const std::string name = ToLower(key);
  return name == "name" || std::ranges::any_of(parts, [&](auto part) { return name.find(part) != name.npos; }) ||
         std::ranges::any_of(ends, [&](auto end) { return name.ends_with(end); });
}

static Json Masked(const Json& value) {
  if (value.IsArray()) {
    Json array = Json::Array();
    for (auto& item : value.Items()) array.Add(Masked(item));
    return array;
  }
  if (!value.IsObject()) return value;
  std::vector<Json::Member> members;
  for (auto& [key, member] : value.Members()) {
    // A private key hides its whole value, containers included. Null and empty texts stay visible,
    // so a log still shows that nothing was set.
    const bool isHidden = IsPrivate(key) && !member.IsNull() && member != Json("");
    members.push_back({key, isHidden ? Json("***") : Masked(member)});
  }
  return Json::Object(std::move(members));
}

std::string ToLogText(const Json& value) {
  static constexpr size_t Longest = 20'000;
  std::string text = Masked(value).Write();
  // The size in the note is that of the full text: 25000 bytes end in "… (25000 bytes)".
  if (text.size() > Longest) text = text.substr(0, Longest) + fmt::format("… ({} bytes)", text.size());
  // The cut counts bytes and can split a UTF-8 character; the way through UTF-16 and back replaces
  // the broken rest.
  return FromUtf16(ToUtf16(text));
}

}  // namespace Engine
