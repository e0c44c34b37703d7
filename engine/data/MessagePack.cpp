/*
 * Turns records into MessagePack and back, steered at run time by their tables of types and
 * fields. On the way out RecordPacker walks a record with all it holds and has a PackWriter append
 * each value to one string. On the way in PackReader cuts the bytes into tokens, and
 * RecordUnpacker walks the same tables to put them into the fields. Its methods share the reader's
 * position, so each must consume exactly its own value before the next one runs. The sender
 * decides how enumerations are written and how times are written and read.
 */
#include "engine/data/MessagePack.h"

#include <fmt/core.h>

#include <algorithm>
#include <bit>
#include <cstring>
#include <limits>

#include "engine/data/Number.h"

namespace Engine {

// Counts the records and arrays that stand inside one another while reading. Each is a recursive
// call, so this bounds the stack they take; the 101st level fails.
static constexpr int MaxDepth = 100;
static constexpr TimeSpan JapanOffset(9, 0, 0);
static constexpr int64_t MaxUnixSeconds = 253'402'300'799;  // the last second of the year 9999

// Swaps the bytes, which gives MessagePack's big-endian order on a little-endian machine, and
// undoes it on reading. Floats go through bit_cast, so their bits are swapped and their value
// isn't converted.
template <class T>
static T BigEndian(T value) {
  using Bits = std::conditional_t<sizeof(T) == 8, uint64_t, std::conditional_t<sizeof(T) == 4, uint32_t, uint16_t>>;
  if constexpr (sizeof(T) == 1)
    return value;
  else if constexpr (sizeof(T) == 2)
    return std::bit_cast<T>(__builtin_bswap16(std::bit_cast<Bits>(value)));
  else if constexpr (sizeof(T) == 4)
    return std::bit_cast<T>(__builtin_bswap32(std::bit_cast<Bits>(value)));
  else
    return std::bit_cast<T>(__builtin_bswap64(std::bit_cast<Bits>(value)));
}

// ---- Writing

template <class T>
void PackWriter::Number(uint8_t type, T value) {
  char number[1 + sizeof(T)] = {static_cast<char>(type)};
  value = BigEndian(value);
  std::memcpy(number + 1, &value, sizeof value);
  bytes.append(number, sizeof number);
}

// Takes the shortest signed form, found by casting down and seeing whether the value survives: 200
// turns into -56 as int8_t, so it goes out as int16, d1 00 c8. From -32 to 127 the head byte is
// the number itself.
void PackWriter::Signed(int64_t value) {
  if (value >= -32 && value < 128) return Byte(static_cast<uint8_t>(value));
  if (value == static_cast<int8_t>(value)) return Number(0xd0, static_cast<int8_t>(value));
  if (value == static_cast<int16_t>(value)) return Number(0xd1, static_cast<int16_t>(value));
  if (value == static_cast<int32_t>(value)) return Number(0xd2, static_cast<int32_t>(value));
  Number(0xd3, value);
}

void PackWriter::Unsigned(uint64_t value) {
  if (value < 128) return Byte(static_cast<uint8_t>(value));
  if (value == static_cast<uint8_t>(value)) return Number(0xcc, static_cast<uint8_t>(value));
  if (value == static_cast<uint16_t>(value)) return Number(0xcd, static_cast<uint16_t>(value));
  if (value == static_cast<uint32_t>(value)) return Number(0xce, static_cast<uint32_t>(value));
  Number(0xcf, value);
}

void PackWriter::Float(float value) { Number(0xca, value); }
void PackWriter::Double(double value) { Number(0xcb, value); }

void PackWriter::Text(std::string_view text) {
  // Up to 31 bytes the length sits in the low five bits of the head; a text of 40 bytes starts
  // with da 00 28.
  if (text.size() < 32) {
    Byte(static_cast<uint8_t>(0xa0 | text.size()));
  } else if (text.size() < 0x10000) {
    Number(0xda, static_cast<uint16_t>(text.size()));
  } else {
    Number(0xdb, static_cast<uint32_t>(text.size()));
  }
  bytes += text;
}

void PackWriter::Array(size_t count) {
  if (count < 16) return Byte(static_cast<uint8_t>(0x90 | count));
  if (count < 0x10000) return Number(0xdc, static_cast<uint16_t>(count));
  Number(0xdd, static_cast<uint32_t>(count));
}

void PackWriter::Map(size_t count) {
  if (count < 16) return Byte(static_cast<uint8_t>(0x80 | count));
  if (count < 0x10000) return Number(0xde, static_cast<uint16_t>(count));
  Number(0xdf, static_cast<uint32_t>(count));
}

namespace {

struct RecordPacker {
  PackWriter out;
  PackedBy sender;

  // Empty fields are written too, because the head has already promised a value for each field.
  void Record(const RecordType& type, const void* record) {
    out.Map(type.fieldCount);
    for (auto& field : type) {
      out.Text(field.Name());
      Value(*field.type, field.In(record));
    }
  }

  void Value(const ValueType& type, const void* value) {
    switch (type.kind) {
      case Kind::Bool: return out.Bool(*static_cast<const bool*>(value));
      case Kind::Float: return out.Float(*static_cast<const float*>(value));
      case Kind::Double: return out.Double(*static_cast<const double*>(value));
      case Kind::Text: return out.Text(*static_cast<const std::string*>(value));
      case Kind::DateTime: return Time(*static_cast<const DateTime*>(value));
      case Kind::Enum: return Enumeration(*static_cast<const int*>(value));
      case Kind::Record: return Record(*type.record, value);
      case Kind::Map: return Map(type, value);
      case Kind::Packed:
        // Nothing kept becomes nil, since a key without a value would shift all that follows.
        // Other bytes go out unchanged and must be exactly one whole value.
        if (const auto& bytes = static_cast<const Packed*>(value)->bytes; bytes.empty()) return out.Nil();
        out.bytes += static_cast<const Packed*>(value)->bytes;
        return;
      case Kind::Optional:
      case Kind::Array:
      case Kind::List: return Values(type, value);
      default:
        // Only whole numbers get here, as bools and floats have returned above. The lambda takes
        // the number by value, so the record stays unchanged despite the const_cast.
        UseNumber(type.kind, const_cast<void*>(value), [&]<class T>(T number) {
          if constexpr (std::is_signed_v<T>) {
            out.Signed(static_cast<int64_t>(number));
          } else {
            out.Unsigned(static_cast<uint64_t>(number));
          }
        });
    }
  }

  // An optional leaves no trace of its own: absent is nil, present is just the element. Arrays and
  // lists get a head with their count.
  void Values(const ValueType& type, const void* holder) {
    const auto held = type.Held(holder);
    if (type.kind != Kind::Optional) {
      out.Array(held.count);
    } else if (!held.count) {
      out.Nil();
    }
    for (size_t i = 0; i < held.count; ++i) Value(*type.element, held[i]);
  }

  void Map(const ValueType& type, const void* map) {
    out.Map(type.map->size(map));
    // forEach takes a plain function pointer, for which a lambda can't capture anything, so the
    // packer and the type travel through the context pointer.
    std::pair<RecordPacker*, const ValueType*> context{this, &type};
    type.map->forEach(map, &context, [](void* context, const void* key, const void* value) {
      auto [packer, type] = *static_cast<std::pair<RecordPacker*, const ValueType*>*>(context);
      packer->Value(*type->map->key, key);
      packer->Value(*type->element, value);
    });
  }

  // Packed by the client, 3 becomes 81 a7 value__ 03; by the server, just 03.
  void Enumeration(int value) {
    if (sender == PackedBy::Client) {
      out.Map(1);
      out.Text("value__");
    }
    out.Signed(value);
  }

  // The server's own times are Japan's clock readings, as those are that the client reads.
  void Time(DateTime time) {
    if (sender == PackedBy::Server && time == DateTime()) return out.Nil();
    const bool isJapan = sender == PackedBy::Server && time.GetKind() == DateTime::Kind::Unspecified;
    // Nine in the morning of 1 January 1970 on Japan's clocks gives 0. The division drops
    // fractions of a second toward zero.
    int64_t seconds = isJapan ? (time - DateTime::FromUnixSeconds(0) - JapanOffset).ticks / TimeSpan::PerSecond
                              : time.ToUnixSeconds();
    if (seconds < 0)
      out.Signed(seconds);
    else
      out.Unsigned(static_cast<uint64_t>(seconds));
  }
};

}  // namespace

std::string Pack(const void* record, const RecordType& type, PackedBy sender) {
  RecordPacker packer{{}, sender};
  packer.Record(type, record);
  return std::move(packer.out.bytes);
}

std::string PackValue(const void* value, const ValueType& type, PackedBy sender) {
  RecordPacker packer{{}, sender};
  packer.Value(type, value);
  return std::move(packer.out.bytes);
}

// ---- Reading

template <class T>
inline bool PackReader::Number(T& value) {
  if (static_cast<size_t>(end - at) < sizeof(T)) return false;
  std::memcpy(&value, at, sizeof(T));
  value = BigEndian(value);
  at += sizeof(T);
  return true;
}

inline bool PackReader::Bytes(size_t count, PackToken& token) {
  // Comparing sizes avoids forming a pointer beyond the end for a huge count. The token's text is
  // a view into the input, so it lasts only as long as those bytes.
  if (count > BytesLeft()) return false;
  token.text = {at, count};
  at += count;
  return true;
}

// No array or map is longer than what is left could hold.
inline bool PackReader::Count(size_t count, size_t least, PackToken& token) {
  token.count = static_cast<uint32_t>(count);
  // An element takes at least one byte, a map's entry two. Five bytes that announce four billion
  // elements thus fail here, before Array makes room for them.
  return count * least <= BytesLeft();
}

PackToken PackReader::Next() {
  using Type = PackToken::Type;
  PackToken token;
  uint8_t head;
  if (!Number(head)) return token;
  if (head < 0x80) {  // most values are small numbers
    token.type = Type::Integer;
    token.integer = head;
    return token;
  }
  bool isSound = true;

  auto is = [&](Type type) { token.type = type; };
  auto integer = [&]<class T>(T value) {
    is(Type::Integer);
    isSound = Number(value);
    if constexpr (std::is_signed_v<T>) token.isNegative = value < 0;
    // Widening through int64_t lets one member carry every width: an int8_t of -5 becomes 2^64 - 5
    // with isNegative set, while a large uint64_t keeps its bits and isn't negative.
    token.integer = static_cast<uint64_t>(static_cast<int64_t>(value));
  };
  auto real = [&](auto value) {
    is(Type::Real);
    isSound = Number(value);
    token.real = value;
  };
  auto bytes = [&]<class T>(Type type, T length, size_t more = 0) {
    is(type);
    // The length has to be read first, as the bytes start behind it. An extension asks for one
    // more, its type byte, which then comes first in the token's text.
    isSound = Number(length) && Bytes(length + more, token);
  };
  auto holder = [&]<class T>(Type type, T count) {
    is(type);
    isSound = Number(count) && Count(count, type == Type::Map ? 2 : 1, token);
  };

  if (head >= 0xe0) {
    is(Type::Integer);
    token.isNegative = true;
    token.integer = static_cast<uint64_t>(int64_t{static_cast<int8_t>(head)});
  } else if (head < 0x90) {
    is(Type::Map);
    isSound = Count(head & 15, 2, token);
  } else if (head < 0xa0) {
    is(Type::Array);
    isSound = Count(head & 15, 1, token);
  } else if (head < 0xc0) {
    is(Type::Text);
    isSound = Bytes(head & 31, token);
  } else {
    switch (head) {
      case 0xc0: is(Type::Nil); break;
      case 0xc2:
      case 0xc3:
        is(Type::Bool);
        token.integer = head & 1;
        break;
      case 0xc4: bytes(Type::Text, uint8_t()); break;
      case 0xc5: bytes(Type::Text, uint16_t()); break;
      case 0xc6: bytes(Type::Text, uint32_t()); break;
      case 0xc7: bytes(Type::Extension, uint8_t(), 1); break;
      case 0xc8: bytes(Type::Extension, uint16_t(), 1); break;
      case 0xc9: bytes(Type::Extension, uint32_t(), 1); break;
      case 0xca: real(float()); break;
      case 0xcb: real(double()); break;
      case 0xcc: integer(uint8_t()); break;
      case 0xcd: integer(uint16_t()); break;
      case 0xce: integer(uint32_t()); break;
      case 0xcf: integer(uint64_t()); break;
      case 0xd0: integer(int8_t()); break;
      case 0xd1: integer(int16_t()); break;
      case 0xd2: integer(int32_t()); break;
      case 0xd3: integer(int64_t()); break;
      case 0xd4:
      case 0xd5:
      case 0xd6:
      case 0xd7:
      case 0xd8:
        is(Type::Extension);
        // The head gives the size as a power of two, and the type byte is added: 2 bytes for d4,
        // 17 for d8.
        isSound = Bytes((1 << (head - 0xd4)) + 1, token);
        break;
      case 0xd9: bytes(Type::Text, uint8_t()); break;
      case 0xda: bytes(Type::Text, uint16_t()); break;
      case 0xdb: bytes(Type::Text, uint32_t()); break;
      case 0xdc: holder(Type::Array, uint16_t()); break;
      case 0xdd: holder(Type::Array, uint32_t()); break;
      case 0xde: holder(Type::Map, uint16_t()); break;
      case 0xdf: holder(Type::Map, uint32_t()); break;
      default: isSound = false;
    }
  }
  // Going to the end makes a failure final: later calls find no byte and return End too, so the
  // rest of a damaged value is never taken for a new one.
  if (!isSound) {
    token = {};
    at = end;
  }
  return token;
}

// Without recursion: what is still to come is a number of values, however deep they stand.
bool PackReader::Skip() {
  // For [1, [2, 3]] the outer array raises left from 1 to 3, the inner one adds 2 more, and after
  // five tokens it is 0. Each token takes at least one byte, so a false count ends at an End
  // token.
  for (uint64_t left = 1; left > 0; --left) {
    auto token = Next();
    if (token.Is(PackToken::Type::End)) return false;
    if (token.Is(PackToken::Type::Array)) left += token.count;
    if (token.Is(PackToken::Type::Map)) left += uint64_t{2} * token.count;
  }
  return true;
}

// Fills a record or other value from one run of bytes. When a reading method fails, Fail leaves
// the reason in error, the callers around it put their place in front by Within, and all return
// false, so nothing is read after a failure.
class RecordUnpacker {
 public:
  RecordUnpacker(std::string_view bytes, PackedBy sender) : in(bytes), sender(sender) {}

  std::string error;

  // Fields whose keys don't come keep what they held, and nil or an empty array leaves the whole
  // record as it was. A key that comes twice is read into its field twice.
  bool Record(const RecordType& type, void* record) {
    auto token = in.Next();
    if (IsNothing(token)) return true;
    if (!token.Is(Type::Map)) return Fail("expected a record");
    if (++depth > MaxDepth) return Fail("nested too deeply");
    const Field* next = type.begin();
    for (uint32_t i = 0; i < token.count; ++i) {
      const Field* field = nullptr;
      if (!Key(type, next, field)) return Fail("expected a key");
      if (!field) {
        // The value of an unknown key must still be consumed, or it would be taken for the next
        // key.
        if (!in.Skip()) return Fail("damaged");
        continue;
      }
      if (!Value(*field->type, field->In(record))) return Within(field->Name());
      next = field + 1;
    }
    --depth;
    return true;
  }

  bool End() { return in.BytesLeft() == 0 || Fail("expected the end"); }

  bool Value(const ValueType& type, void* value) {
    switch (type.kind) {
      case Kind::Record: return Record(*type.record, value);
      case Kind::Array:
      case Kind::List: return Array(type, value);
      case Kind::Optional: return Optional(type, value);
      case Kind::Map: return Map(type, value);
      case Kind::Packed: return Raw(static_cast<Packed*>(value)->bytes);
      default: return Simple(type, value);
    }
  }

 private:
  using Type = PackToken::Type;

  // Some languages know one kind of list only, and send an empty map as an array.
  static bool IsNothing(const PackToken& token) {
    return token.Is(Type::Nil) || (token.Is(Type::Array) && token.count == 0);
  }

  bool Fail(std::string_view what) {
    error = fmt::format("{} with {} bytes left", what, in.BytesLeft());
    return false;
  }

  // Errors say the way to the value: "payload.cards.12.name: expected a text".
  bool Within(std::string_view place) {
    // The innermost place gets a colon and the outer ones a dot, told apart by whether a colon is
    // there yet: "name: …" grows to "12.name: …", then "cards.12.name: …". A reason given to Fail
    // must therefore not contain a colon followed by a space.
    error = fmt::format("{}{}{}", place, error.find(": ") == error.npos ? ": " : ".", error);
    return false;
  }

  // Names of 8 to 16 bytes, which most are, are compared as two numbers: the call to memcmp would take longer.
  static bool IsSame(const char* a, const char* b, size_t length) {
    if (length < 8 || length > 16) return std::memcmp(a, b, length) == 0;
    uint64_t firstA, firstB, lastA, lastB;
    std::memcpy(&firstA, a, 8);
    std::memcpy(&firstB, b, 8);
    // Under 16 bytes the two numbers overlap: for a length of 10 they cover bytes 0 to 7 and 2 to
    // 9. Below 8 this would start before the name.
    std::memcpy(&lastA, a + length - 8, 8);
    std::memcpy(&lastB, b + length - 8, 8);
    return firstA == firstB && lastA == lastB;
  }

  // Keys mostly come in the order of the fields. None for a key that the record doesn't have.
  bool Key(const RecordType& type, const Field* next, const Field*& field) {
    const size_t length = next == type.end() ? 0 : next->nameLength;
    // Matches the expected key in place, without making a token: tipsMstId has 9 bytes, so its
    // head must be a9. Testing BytesLeft first keeps the head and the name within the input. After
    // the last field length is 0, and the search below takes over.
    if (length && in.BytesLeft() > length && static_cast<uint8_t>(*in.at) == (0xa0 | length) &&
        IsSame(in.at + 1, next->name, length)) {
      in.at += length + 1;
      field = next;
      return true;
    }
    auto token = in.Next();
    field = type.Find(token.text);
    return token.Is(Type::Text);
  }

  bool Raw(std::string& bytes) {
    // Skip finds where the value ends and start remembers where it began, so the copy includes the
    // head and RecordPacker can append it as it is.
    const char* start = in.at;
    if (!in.Skip()) return Fail("damaged");
    bytes.assign(start, in.at);
    return true;
  }

  bool Simple(const ValueType& type, void* value) {
    const auto token = in.Next();
    switch (type.kind) {
      case Kind::Text:
        if (token.Is(Type::Text)) {
          static_cast<std::string*>(value)->assign(token.text);
          return true;
        }
        return token.Is(Type::Nil) || Fail("expected a text");
      case Kind::Bool:
        *static_cast<bool*>(value) = token.integer != 0;
        return token.Is(Type::Bool) || Fail("expected true or false");
      case Kind::DateTime: return Time(token, *static_cast<DateTime*>(value));
      case Kind::Enum: return Enumeration(token, type, *static_cast<int*>(value));
      case Kind::Int32: return Number(token, *static_cast<int*>(value)) || Fail("expected a number that fits");
      default: break;
    }
    bool fits = false;
    UseNumber(type.kind, value, [&](auto& number) { fits = Number(token, number); });
    return fits || Fail("expected a number that fits");
  }

  template <class T>
  static bool Number(const PackToken& token, T& number) {
    // A float field takes whole numbers too, but a whole-number field takes no real, not even 1.0.
    if constexpr (std::is_floating_point_v<T>) {
      number = static_cast<T>(token.Is(Type::Real) ? token.real
                              : token.isNegative   ? static_cast<double>(static_cast<int64_t>(token.integer))
                                                   : static_cast<double>(token.integer));
      return token.Is(Type::Real) || token.Is(Type::Integer);
    } else {
      number = static_cast<T>(token.integer);
      // Two tests find what doesn't fit. 200 for an int8_t becomes -56, which doesn't widen back
      // to 200. 2^64 - 1 for an int64_t does widen back, from -1, but then the signs differ.
      const bool isNegative = std::is_signed_v<T> && number < T{};
      return token.Is(Type::Integer) && static_cast<uint64_t>(number) == token.integer &&
             isNegative == token.isNegative;
    }
  }

  bool Time(const PackToken& token, DateTime& time) {
    if (token.Is(Type::Nil)) return true;
    if (sender == PackedBy::Client && token.isNegative) return true;  // a time that was never set
    // Leaves room for the nine hours added below: past 253'402'268'399 the result would leave the
    // year 9999. A negative number from the server is huge when unsigned, so the same comparison
    // refuses it.
    if (!token.Is(Type::Integer) || token.integer > MaxUnixSeconds - 9 * 3600)
      return Fail("expected the seconds of a time");
    // 0 becomes nine in the morning of 1 January 1970. Unspecified marks it as a reading of
    // Japan's clocks, by which RecordPacker knows to take the nine hours off again when it packs
    // as the server.
    time = (DateTime::FromUnixSeconds(static_cast<int64_t>(token.integer)) + JapanOffset)
               .WithKind(DateTime::Kind::Unspecified);
    return true;
  }

  bool Enumeration(PackToken token, const ValueType& type, int& number) {
    // Unwraps {"value__": 3} to 3. With another key the token stays a map, which fails below as
    // neither a name nor a number.
    if (token.Is(Type::Map) && token.count == 1 && in.Next().text == "value__") token = in.Next();
    if (token.Is(Type::Text)) {
      auto value = type.names()->ValueOf(token.text);
      number = value.value_or(0);
      return value || Fail("expected a member's name");
    }
    // The number isn't looked up among the members, so one without a name is kept.
    return Number(token, number) || Fail("expected a member's number");
  }

  bool Optional(const ValueType& type, void* value) {
    // Looks at the byte without taking it, because a value that isn't nil has to be read whole by
    // the element's own method.
    if (in.BytesLeft() && static_cast<uint8_t>(*in.at) == 0xc0) {
      ++in.at;
      type.Resize(value, 0);
      return true;
    }
    return Value(*type.element, type.Resize(value, 1).first);
  }

  bool Array(const ValueType& type, void* value) {
    auto token = in.Next();
    // Emptying first makes every element new. Resizing alone would keep old ones, and their fields
    // would show through where the bytes leave a key out.
    type.Resize(value, 0);
    if (token.Is(Type::Nil)) return true;
    if (!token.Is(Type::Array)) return Fail("expected an array");
    if (++depth > MaxDepth) return Fail("nested too deeply");
    const auto elements = type.Resize(value, token.count);
    for (size_t i = 0; i < elements.count; ++i) {
      if (!Value(*type.element, elements[i])) return Within(std::to_string(i));
    }
    --depth;
    return true;
  }

  // Entries join those that the map already holds. A key that comes twice gets the same place, and
  // its value is read into it again.
  bool Map(const ValueType& type, void* value) {
    auto token = in.Next();
    if (IsNothing(token)) return true;
    if (!token.Is(Type::Map)) return Fail("expected a map");
    for (uint32_t i = 0; i < token.count; ++i) {
      std::string text;
      int64_t number = 0;
      // add needs the finished key before it can make a place for the value, so the key is read
      // into a local first. An int64_t has room for a number of any kind.
      void* key = type.map->key->kind == Kind::Text ? static_cast<void*>(&text) : &number;
      if (!Simple(*type.map->key, key) || !Value(*type.element, type.map->add(value, key))) return Within("a map");
    }
    return true;
  }

  PackReader in;
  const PackedBy sender;
  // Only success lowers it again, as a failure ends the reading anyway.
  int depth = 0;
};

bool Unpack(std::string_view bytes, void* record, const RecordType& type, std::string& error, PackedBy sender) {
  RecordUnpacker unpacker(bytes, sender);
  // A record that reads well but leaves bytes behind it fails too. The caller's error is written
  // only on failure.
  if (unpacker.Record(type, record) && unpacker.End()) return true;
  error = std::move(unpacker.error);
  return false;
}

bool UnpackArray(std::string_view bytes, void* array, const ValueType& type, std::string& error) {
  RecordUnpacker unpacker(bytes, PackedBy::Server);
  if (unpacker.Value(type, array) && unpacker.End()) return true;
  error = std::move(unpacker.error);
  return false;
}

}  // namespace Engine
