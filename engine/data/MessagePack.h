#pragma once
#include <string>
#include <string_view>

#include "engine/data/Record.h"

namespace Engine {

// Writes MessagePack value by value. Texts never take the str8 form, which the game's server doesn't read.
class PackWriter {
 public:
  std::string bytes;

  void Nil() { Byte(0xc0); }
  void Bool(bool value) { Byte(value ? 0xc3 : 0xc2); }
  void Signed(int64_t value);
  void Unsigned(uint64_t value);
  void Float(float value);
  void Double(double value);
  void Text(std::string_view text);
  void Array(size_t count);  // that many values follow
  void Map(size_t count);    // that many keys with their values follow

 private:
  void Byte(uint8_t byte) { bytes += static_cast<char>(byte); }
  template <class T>
  void Number(uint8_t type, T value);
};

struct PackToken {
  enum class Type : uint8_t { Nil, Bool, Integer, Real, Text, Array, Map, Extension, End };

  Type type = Type::End;
  bool isNegative = false;  // of an integer
  uint32_t count = 0;       // of an array or map
  uint64_t integer = 0;     // in two's complement; 0 or 1 of a bool
  double real = 0;
  std::string_view text;  // also what binary values and extensions hold

  bool Is(Type other) const { return type == other; }
};

// Reads MessagePack token by token. At the end, and for good once the bytes are damaged, there are only End tokens.
class PackReader {
 public:
  explicit PackReader(std::string_view bytes) : at(bytes.data()), end(at + bytes.size()) {}

  PackToken Next();
  bool Skip();  // one value with all that it holds; false when it is damaged or nested too deeply
  size_t BytesLeft() const { return end - at; }

 private:
  friend class RecordUnpacker;
  template <class T>
  bool Number(T& value);
  bool Bytes(size_t count, PackToken& token);
  bool Count(size_t count, size_t least, PackToken& token);

  const char* at;
  const char* end;
};

// Records as maps from field names to values. Both directions follow the game's rules: an enumeration goes to the
// server as
// {"value__": number} and comes from it as a number or name; a date-time is an instant in whole seconds since 1970, and
// reads as what Japan's clocks showed then.
enum class PackedBy { Client, Server };
std::string Pack(const void* record, const RecordType& type, PackedBy sender);
std::string PackValue(const void* value, const ValueType& type, PackedBy sender);  // whatever a field can be
// False when the bytes aren't such a record; the error then says where. What the record held before is undefined.
bool Unpack(std::string_view bytes, void* record, const RecordType& type, std::string& error,
            PackedBy sender = PackedBy::Server);

// The same for an array of records that was kept packed.
bool UnpackArray(std::string_view bytes, void* array, const ValueType& type, std::string& error);

template <class T>
std::string Pack(const T& record, PackedBy sender = PackedBy::Client) {
  return Pack(&record, RecordTypeOf<T>(), sender);
}
template <class T>
bool Unpack(std::string_view bytes, T& record, std::string& error) {
  return Unpack(bytes, &record, RecordTypeOf<T>(), error);
}

}  // namespace Engine
