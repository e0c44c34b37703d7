#pragma once
#include <cstdint>
#include <deque>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "common/LuskoCommon.h"

namespace LuskoCommon {

// The numbers of the binary object-graph format [MS-NRBF].
namespace Nrbf {

enum class Tag : uint8_t {
  Header = 0,
  ClassWithId = 1,
  SystemClass = 4,
  Class = 5,
  String = 6,
  Array = 7,
  TypedPrimitive = 8,
  Reference = 9,
  Null = 10,
  End = 11,
  Library = 12,
  FewNulls = 13,
  ManyNulls = 14,
  PrimitiveArray = 15,
  ObjectArray = 16,
  StringArray = 17,
};

enum class MemberType : uint8_t {
  Primitive,
  String,
  Object,
  SystemClass,
  Class,
  ObjectArray,
  StringArray,
  PrimitiveArray
};

enum class Primitive : uint8_t {
  None = 0,
  Boolean = 1,
  Byte = 2,
  Double = 6,
  Int16,
  Int32,
  Int64,
  SByte,
  Single,
  TimeSpan,
  DateTime,
  UInt16,
  UInt32,
  UInt64,
};

size_t SizeOf(Primitive primitive);  // in bytes; 0 for what is none of these

}  // namespace Nrbf

// The objects of such a stream as plain data. Nothing is trusted: every length is checked against the bytes that are
// left, and no class is looked up or made for a name in it. The bytes must outlive the graph.
class ObjectGraph {
 public:
  // A primitive, an object by its id, or null.
  struct Value {
    Nrbf::Primitive primitive{};
    int32_t id = 0;
    uint64_t bits = 0;

    bool IsNull() const { return primitive == Nrbf::Primitive::None && id == 0; }
  };
  struct Member {
    std::string_view name;
    Nrbf::Primitive primitive{};  // none: its value is a record of the stream
  };
  struct Object {
    enum class Shape { String, Array, Class } shape{};
    std::string_view text;  // of a string; the name of a class
    const std::vector<Member>* members = nullptr;
    std::vector<Value> values;  // of the members or the elements

    Value operator[](std::string_view member) const;  // null when it has none of that name
  };

  // These throw std::runtime_error where the stream is damaged.
  explicit ObjectGraph(std::string_view bytes);
  const Object& Root() const { return At(rootId); }
  const Object* Find(const Value& value, Object::Shape shape) const;  // null for a value of another shape
  [[noreturn]] static void Refuse();

 private:
  class Reader;
  const Object& At(int32_t id) const;

  int32_t rootId = 0;
  std::unordered_map<int32_t, Object> objects;
  std::deque<std::vector<Member>> layouts;
};

}  // namespace LuskoCommon
