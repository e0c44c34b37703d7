#pragma once
#include <cstddef>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/TypeName.h"
#include "engine/data/DateTime.h"
#include "engine/data/ForEach.h"

// Records: plain structures whose fields are described once, for every codec and store.
//
//   struct TipsMstRecord : CachedRecordBase {
//     int tipsMstId{};
//     std::string title;
//     DateTime createdTime;
//
//     RECORD(TipsMstRecord, tipsMstId, title, createdTime)
//     PRIMARY_KEY(tipsMstId)
//   };
//
// RECORD names all of the record's own fields in their order; those of a base that is a record follow by themselves. A
// class template uses it too, with its plain name. A record inside another class is named with that class:
// RECORD(Outer::Inner, …). All it makes is a constant table of {name, type, offset}, and only in files that use the
// table.
//
// A field is a number, bool, std::string, DateTime, an enumeration declared by ENUM, a record, a std::vector (an
// "array"), a List, a std::map, or a std::optional of one of these where absent differs from empty.
#define RECORD(Type, ...)                                                      \
  using RecordSelf = Type;                                                     \
  static constexpr const char* RecordWrittenName = #Type;                      \
  template <class Derived>                                                     \
    requires(!__is_same(Derived, Type))                                        \
  friend ::Engine::RecordTag<Type> RecordBaseOf(const Type*, const Derived*) { \
    return {};                                                                 \
  }                                                                            \
  template <class Self>                                                        \
  static constexpr ::Engine::Field RecordFields[] = {ENGINE_EACH(ENGINE_FIELD __VA_OPT__(, ) __VA_ARGS__){}};

// Marks the field that identifies a row of the record's local table.
#define PRIMARY_KEY(field) \
  static constexpr const char* RecordPrimaryKey = sizeof(decltype(RecordSelf::field)) ? #field : nullptr;

// Declares an enumeration together with the names of its members: ENUM(QuestType, None, Main = 10, Sub).
// Inside a class it is NESTED_ENUM.
#define ENUM(Type, ...) ENGINE_ENUM(inline, Type, __VA_ARGS__)
#define NESTED_ENUM(Type, ...) ENGINE_ENUM(friend, Type, __VA_ARGS__)

namespace Engine {

// A list, as opposed to an array: the stores, which look for records inside an answer, don't look into lists.
template <class T>
struct List : std::vector<T> {
  using std::vector<T>::vector;
};

// A value that stays as MessagePack, for who reads it later: rows whose class only the store knows.
struct Packed {
  std::string bytes;
};

// Stored settings hold these numbers: new kinds go to the end.
enum class Kind : uint8_t {
  Bool,
  Int8,
  Int16,
  Int32,
  Int64,
  UInt8,
  UInt16,
  UInt32,
  UInt64,
  Float,
  Double,
  Text,
  DateTime,
  Enum,
  Record,
  Array,
  List,
  Optional,
  Map,
  Packed,
};

struct RecordType;
struct EnumType;
struct MapType;

// What an array, a list or an optional holds, one after another.
struct Elements {
  void* first;
  size_t count;
  size_t size = 0;  // of each

  void* operator[](size_t index) const { return static_cast<char*>(first) + index * size; }
};

struct ValueType {
  Kind kind;
  uint32_t size;
  const ValueType* element = nullptr;  // what an array, list or optional holds; the value of a map
  const RecordType* record = nullptr;
  const EnumType* (*names)() = nullptr;
  const MapType* map = nullptr;

  // Of an array, list or optional. Resizing keeps what is there and adds empty elements (zero, whatever defaults their
  // class has); an optional holds at most one.
  Elements Held(const void* holder) const;
  Elements Resize(void* holder, size_t count) const;
};

struct Field {
  const char* name = nullptr;
  const ValueType* type = nullptr;
  uint32_t offset = 0;
  uint16_t nameLength = 0;
  uint16_t alignment = 1;

  constexpr std::string_view Name() const { return {name, nameLength}; }
  void* In(void* record) const { return static_cast<char*>(record) + offset; }
  const void* In(const void* record) const { return static_cast<const char*>(record) + offset; }
};

// What is known of a record class; get it by RecordTypeOf<T>(). The linker puts all of them side by side, which is how
// Records finds them; hence the alignment.
struct alignas(64) RecordType {
  const Field* fields;  // its own in declaration order, then those of its bases
  uint32_t fieldCount;
  uint32_t size;
  const RecordType* base;    // the nearest base that is a record
  std::string_view cppName;  // with "::"
  const char* writtenName;
  const char* primaryKeyName;

  const Field* begin() const { return fields; }
  const Field* end() const { return fields + fieldCount; }
  const Field* Find(std::string_view field) const;
  const Field* PrimaryKey() const;                  // null when none is marked
  bool DerivesFrom(const RecordType& other) const;  // true for the class itself

  std::string Name() const;       // "TipsMstRecord"
  std::string Namespace() const;  // "Varek.Data.Mst"
  std::string FullName() const;   // "Varek.Data.Mst.TipsMstRecord"; a record inside a class is joined to it by "+"

  // A record whose class is known at run time only; a new one is empty throughout.
  std::shared_ptr<void> Create() const;
  std::shared_ptr<void> Copy(const void* record) const;
};

struct EnumMember {
  std::string_view name;
  int value;
};

struct EnumType {
  std::vector<EnumMember> members;

  std::string_view NameOf(int value) const;  // empty when no member has this value
  std::optional<int> ValueOf(std::string_view name) const;
};

struct MapType {
  const ValueType* key;
  size_t (*size)(const void* map);
  void (*forEach)(const void* map, void* context, void (*visit)(void* context, const void* key, const void* value));
  void* (*add)(void* map, const void* key);  // the value of that key, made when missing
  void (*construct)(void* memory);
  void (*copy)(void* to, const void* from);
  void (*move)(void* memory, void* from);  // and destroys what it leaves
  void (*destroy)(void* map);
};

// The record classes that the program uses, wherever they are declared.
class Records {
 public:
  static const std::vector<const RecordType*>& All();  // ordered by full name
  static const RecordType* Find(std::string_view fullName);
  static std::vector<const RecordType*> InNamespace(std::string_view name);  // and in the namespaces inside it
  // Throws std::logic_error when two classes under this base have one simple name: they would share a file.
  static void RequireUniqueNames(const RecordType& base);
};

template <class T>
constexpr ValueType MakeValueType();
template <class T>
constexpr RecordType MakeRecordType();
template <class T>
inline constexpr ValueType valueType = MakeValueType<T>();
template <class T>
[[gnu::section("engine_records")]] inline constexpr RecordType recordType = MakeRecordType<T>();

template <class T>
const RecordType& RecordTypeOf() {
  return recordType<T>;
}

template <class T>
const EnumType& EnumTypeOf() {
  static const EnumType& type = *new EnumType(EnumTypeFor(T{}));
  return type;
}

// The name of an enumeration's member, empty for a value without one; and back.
template <class T>
std::string_view NameOf(T value) {
  return EnumTypeOf<T>().NameOf(static_cast<int>(value));
}
template <class T>
std::optional<T> ValueOf(std::string_view name) {
  auto value = EnumTypeOf<T>().ValueOf(name);
  return value ? std::optional<T>(static_cast<T>(*value)) : std::nullopt;
}

}  // namespace Engine

#include "engine/data/RecordTables.h"
