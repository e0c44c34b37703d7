/*
 * Parses a binary object graph in one pass into objects kept by id. The constructor runs Reader,
 * which takes bytes from the front of its view and enters each string, array and class object into
 * the map; an object met inside another is entered the same way and leaves only its id behind.
 * References are not followed while reading, so they may point ahead; Find and At resolve them
 * afterwards. Whatever breaks the format ends in Refuse, which throws.
 */
#include "common/data/ObjectGraph.h"

#include <cstring>
#include <stdexcept>

namespace LuskoCommon {

using Nrbf::MemberType, Nrbf::Primitive, Nrbf::Tag;

// The codes come from a cast of a raw byte, so values outside the enumeration get here too; the 0
// they yield is what ReadPrimitiveType refuses.
size_t Nrbf::SizeOf(Primitive primitive) {
  using enum Primitive;
  switch (primitive) {
    case Boolean:
    case Byte:
    case SByte: return 1;
    case Int16:
    case UInt16: return 2;
    case Int32:
    case UInt32:
    case Single: return 4;
    case Int64:
    case UInt64:
    case Double:
    case TimeSpan:
    case DateTime: return 8;
    case None: break;
  }
  return 0;
}

class ObjectGraph::Reader {
 public:
  Reader(ObjectGraph& graph, std::string_view bytes) : graph(graph), left(bytes) {}

  void ReadAll() {
    if (Read<Tag>() != Tag::Header) Refuse();
    graph.rootId = Read<int32_t>();
    Read<int32_t>();  // the id of the headers, which only remote calls have
    if (Read<int32_t>() != 1 || Read<int32_t>() != 0) Refuse();
    for (Tag tag; (tag = NextTag()) != Tag::End;) ReadValue(tag);
    if (!left.empty()) Refuse();
  }

 private:
  // Bounds the recursion through objects nested in the stream, which could otherwise use up the
  // stack.
  static constexpr int MaxDepth = 50;

  std::string_view Take(size_t size) {
    if (size > left.size()) Refuse();
    const std::string_view taken = left.substr(0, size);
    left.remove_prefix(size);
    return taken;
  }
  template <class T>
  T Read() {
    T value;
    std::memcpy(&value, Take(sizeof value).data(), sizeof value);
    return value;
  }
  // Its length comes first, in groups of seven bits.
  std::string_view Text() {
    size_t length = 0;
    // The low group comes first, and a set top bit means that more follow: 0xAC 0x02 gives 0x2C +
    // (2 << 7) = 44 + 256 = 300. Five bytes are the most.
    for (int shift = 0; shift <= 28; shift += 7) {
      const auto byte = Read<uint8_t>();
      length |= static_cast<size_t>(byte & 0x7f) << shift;
      if (byte < 0x80) return Take(length);
    }
    Refuse();
  }

  // A library may be named before any record.
  Tag NextTag() {
    Tag tag;
    while ((tag = Read<Tag>()) == Tag::Library) {
      Read<int32_t>();
      Text();
    }
    return tag;
  }

  Primitive ReadPrimitiveType() {
    const auto primitive = Read<Primitive>();
    if (Nrbf::SizeOf(primitive) == 0) Refuse();
    return primitive;
  }
  Value ReadPrimitive(Primitive primitive) {
    Value value{primitive};
    const std::string_view bytes = Take(Nrbf::SizeOf(primitive));
    // The bits above a shorter number stay 0, so an Int16 of -1 is held as 0xFFFF.
    std::memcpy(&value.bits, bytes.data(), bytes.size());
    return value;
  }

  // What follows a member's type; it matters only for primitives, which stand in the stream without a tag.
  Primitive ReadTypeDetails(MemberType type) {
    if (type > MemberType::PrimitiveArray) Refuse();
    if (type == MemberType::Primitive) return ReadPrimitiveType();
    if (type == MemberType::PrimitiveArray) ReadPrimitiveType();
    if (type == MemberType::SystemClass || type == MemberType::Class) Text();
    if (type == MemberType::Class) Read<int32_t>();
    return Primitive::None;
  }

  Value ReadValue(Tag tag) {
    if (tag == Tag::Null) return {};
    if (tag == Tag::TypedPrimitive) return ReadPrimitive(ReadPrimitiveType());
    const auto id = Read<int32_t>();
    // An id of 0 means null or a primitive in Value, so no object may have it.
    if (id == 0) Refuse();
    if (tag == Tag::Reference) return {.id = id};
    // Objects read inside this one are added to the same map. Growth may invalidate the iterator,
    // but not the reference passed on, so entry isn't touched after ReadObject.
    const auto [entry, isNew] = graph.objects.try_emplace(id);
    if (!isNew || ++depth > MaxDepth) Refuse();
    ReadObject(tag, entry->second);
    --depth;
    return {.id = id};
  }

  void ReadObject(Tag tag, Object& object) {
    switch (tag) {
      case Tag::String: object.text = Text(); return;
      case Tag::Class:
      case Tag::SystemClass: ReadLayout(object, tag == Tag::Class); return ReadMembers(object);
      case Tag::ClassWithId: {
        // Borrows the layout of an object read earlier, or of one still being read, since
        // ReadLayout sets members before the values come.
        const Object& model = graph.At(Read<int32_t>());
        if (!model.members) Refuse();
        object.text = model.text;
        object.members = model.members;
        return ReadMembers(object);
      }
      case Tag::Array: return ReadArray(object);
      case Tag::PrimitiveArray:
      case Tag::ObjectArray:
      case Tag::StringArray: {
        const auto length = Read<uint32_t>();
        return ReadElements(object, length, tag == Tag::PrimitiveArray ? ReadPrimitiveType() : Primitive::None);
      }
      default: Refuse();
    }
  }

  void ReadLayout(Object& object, bool hasLibrary) {
    object.text = Text();
    const auto count = Read<uint32_t>();
    // Each name takes at least one byte, so a larger count can't be true; this is checked before
    // the vector is made.
    if (count > left.size()) Refuse();
    // A deque leaves its elements in place when it grows at the end, which the pointers in the
    // objects rely on.
    auto& members = graph.layouts.emplace_back(count);
    for (Member& member : members) member.name = Text();
    const std::string_view types = Take(count);
    for (size_t i = 0; i < count; i++) members[i].primitive = ReadTypeDetails(static_cast<MemberType>(types[i]));
    if (hasLibrary) Read<int32_t>();
    object.members = &members;
  }

  void ReadMembers(Object& object) {
    object.shape = Object::Shape::Class;
    for (const auto& [name, primitive] : *object.members)
      object.values.push_back(primitive == Primitive::None ? ReadValue(NextTag()) : ReadPrimitive(primitive));
  }

  // Of one dimension, counted from 0; its elements may be arrays again.
  void ReadArray(Object& object) {
    constexpr uint8_t jagged = 1;
    if (Read<uint8_t>() > jagged || Read<int32_t>() != 1) Refuse();
    const auto length = Read<uint32_t>();
    ReadElements(object, length, ReadTypeDetails(Read<MemberType>()));
  }

  void ReadElements(Object& object, size_t length, Primitive primitive) {
    object.shape = Object::Shape::Array;
    auto& values = object.values;
    // Nothing is reserved for the stated length: a false one runs out of bytes or nulls first.
    while (values.size() < length) {
      if (primitive != Primitive::None) {
        values.push_back(ReadPrimitive(primitive));
      } else if (const Tag tag = NextTag(); tag == Tag::FewNulls || tag == Tag::ManyNulls) {
        const size_t count = tag == Tag::FewNulls ? Read<uint8_t>() : Read<uint32_t>();
        // Five bytes could otherwise ask for four billion values. The budget counts for the whole
        // stream, not for one array.
        if (count > length - values.size() || count > nullsLeft) Refuse();
        nullsLeft -= count;
        values.resize(values.size() + count);
      } else {
        values.push_back(ReadValue(tag));
      }
    }
  }

  ObjectGraph& graph;
  std::string_view left;
  int depth = 0;
  size_t nullsLeft = 1 << 16;  // runs of them are the only thing that takes no bytes of its own
};

ObjectGraph::ObjectGraph(std::string_view bytes) { Reader(*this, bytes).ReadAll(); }

void ObjectGraph::Refuse() { throw std::runtime_error("The stored object is damaged"); }

const ObjectGraph::Object& ObjectGraph::At(int32_t id) const {
  const auto found = objects.find(id);
  if (found == objects.end()) Refuse();
  return found->second;
}

// Null, primitives and other shapes give nullptr, but an id that no object has is refused.
const ObjectGraph::Object* ObjectGraph::Find(const Value& value, Object::Shape shape) const {
  if (value.id == 0) return nullptr;
  const Object& object = At(value.id);
  return object.shape == shape ? &object : nullptr;
}

ObjectGraph::Value ObjectGraph::Object::operator[](std::string_view member) const {
  // The values stand in the order of members, as ReadMembers put them; strings and arrays have no
  // members.
  for (size_t i = 0; members && i < members->size(); i++)
    if ((*members)[i].name == member) return values[i];
  return {};
}

}  // namespace LuskoCommon
