/*
 * Turns records into Base64 text and back, guided by their field descriptions at run time. Writer
 * lays out the root record and queues the objects it refers to, then works off the queue, which
 * may grow meanwhile, until it is empty. For reading, ObjectGraph parses the decoded bytes, the
 * root's class name is compared with the expected one, and Filler copies the values whose member
 * names match fields. Both directions share PrimitiveOf, so a number is read only under the code
 * it would be written with.
 */
#include "common/data/SerializeUtil.h"

#include <bit>
#include <cstring>

#include "common/data/ObjectGraph.h"
#include "engine/data/Bytes.h"

// The bytes are an object graph of [MS-NRBF]. A record is a class of the game's library; a List and a map are the
// format's own generic classes, and an empty optional is null. An enumeration is written as its number, since its table
// has no name, and is also read as the class with "value__" that other writers make of it.

namespace LuskoCommon {

namespace {

using Nrbf::MemberType, Nrbf::Primitive, Nrbf::Tag;
static_assert(std::endian::native == std::endian::little, "numbers are copied as they lie in memory");

// The root and the library take the first two ids; Writer counts on from there, so the next object
// is 3.
constexpr int32_t RootId = 1, LibraryId = 2;
constexpr const char* OwnLibrary = "Varek, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null";
constexpr const char* SystemLibrary = "mscorlib";
constexpr int KindShift = 62;  // of a time, above its ticks

struct PrimitiveType {
  Primitive code;
  const char* name;
};

// None marks whatever is written as an object or can be null; such types have no name here and get
// one from ClassNameOf.
PrimitiveType PrimitiveOf(const ValueType& type) {
  switch (type.kind) {
    case Kind::Bool: return {Primitive::Boolean, "System.Boolean"};
    case Kind::Int8: return {Primitive::SByte, "System.SByte"};
    case Kind::Int16: return {Primitive::Int16, "System.Int16"};
    case Kind::Int32:
    case Kind::Enum: return {Primitive::Int32, "System.Int32"};
    case Kind::Int64: return {Primitive::Int64, "System.Int64"};
    case Kind::UInt8: return {Primitive::Byte, "System.Byte"};
    case Kind::UInt16: return {Primitive::UInt16, "System.UInt16"};
    case Kind::UInt32: return {Primitive::UInt32, "System.UInt32"};
    case Kind::UInt64: return {Primitive::UInt64, "System.UInt64"};
    case Kind::Float: return {Primitive::Single, "System.Single"};
    case Kind::Double: return {Primitive::Double, "System.Double"};
    case Kind::DateTime: return {Primitive::DateTime, "System.DateTime"};
    default: return {Primitive::None, nullptr};
  }
}
bool IsPrimitive(const ValueType& type) { return PrimitiveOf(type).code != Primitive::None; }

// Whatever is no primitive can be null anyway.
const ValueType& WithoutOptional(const ValueType& type) {
  // An optional record is described like the record itself, also when it is wrapped twice; an
  // optional Int32 stays as it is, since the format needs a Nullable for it.
  return type.kind == Kind::Optional && !IsPrimitive(*type.element) ? WithoutOptional(*type.element) : type;
}

// The outermost class decides: an array of records belongs to the game's library, a List of
// records to the system's.
bool IsOfOwnLibrary(const ValueType& type) {
  return type.kind == Kind::Record ||
         ((type.kind == Kind::Array || type.kind == Kind::Optional) && IsOfOwnLibrary(*type.element));
}

std::string ClassNameOf(const ValueType& type);

std::string AsArgument(const ValueType& type) {
  return "[" + ClassNameOf(type) + ", " + (IsOfOwnLibrary(type) ? OwnLibrary : SystemLibrary) + "]";
}
std::string GenericOfMap(const char* name, const ValueType& map) {
  return std::string("System.Collections.Generic.") + name + "`2[" + AsArgument(*map.map->key) + "," +
         AsArgument(*map.element) + "]";
}

std::string ClassNameOf(const ValueType& declared) {
  const ValueType& type = WithoutOptional(declared);
  switch (type.kind) {
    case Kind::Text: return "System.String";
    case Kind::Record: return type.record->FullName();
    case Kind::Array: return ClassNameOf(*type.element) + "[]";
    case Kind::List: return "System.Collections.Generic.List`1[" + AsArgument(*type.element) + "]";
    case Kind::Optional: return "System.Nullable`1[" + AsArgument(*type.element) + "]";
    case Kind::Map: return GenericOfMap("Dictionary", type);
    case Kind::Packed: throw std::logic_error("A packed value can't be stored as a setting");
    default: return PrimitiveOf(type).name;
  }
}

// Strings and a map's pairs stand where they are used; other objects follow those that refer to them.
class Writer {
 public:
  std::string Write(const void* record, const RecordType& type) {
    // Header id -1 and version 1.0, then the library, which has to stand before the first class
    // that refers to it.
    Put(Tag::Header, RootId, int32_t{-1}, int32_t{1}, int32_t{0}, Tag::Library, LibraryId);
    Text(OwnLibrary);
    Record(RootId, record, type);
    // An action may queue more while it runs. A deque's push_back leaves the running one in place,
    // and it is popped only when done.
    for (; !waiting.empty(); waiting.pop_front()) waiting.front()();
    Put(Tag::End);
    return std::move(bytes);
  }

 private:
  struct Declared {
    MemberType type;
    Primitive primitive{};
    std::string className;
  };
  using Members = std::vector<std::pair<std::string_view, Declared>>;

  static Declared Declare(const ValueType& declared) {
    const ValueType& type = WithoutOptional(declared);
    if (IsPrimitive(type)) return {MemberType::Primitive, PrimitiveOf(type).code};
    if (type.kind == Kind::Text) return {MemberType::String};
    if (type.kind == Kind::Array) return DeclareArrayOf(*type.element);
    return {IsOfOwnLibrary(type) ? MemberType::Class : MemberType::SystemClass, {}, ClassNameOf(type)};
  }
  // Only arrays of primitives and of strings have member types of their own. An array of Int32
  // arrays is a system class named System.Int32[][].
  static Declared DeclareArrayOf(const ValueType& element) {
    if (IsPrimitive(element)) return {MemberType::PrimitiveArray, PrimitiveOf(element).code};
    if (WithoutOptional(element).kind == Kind::Text) return {MemberType::StringArray};
    return {IsOfOwnLibrary(element) ? MemberType::Class : MemberType::SystemClass, {}, ClassNameOf(element) + "[]"};
  }

  // Each argument goes out in the width of its own type, from left to right, so callers must pass
  // exact types: Count gives four bytes where a 64-bit size_t would give eight.
  void Put(auto... numbers) { (bytes.append(reinterpret_cast<const char*>(&numbers), sizeof numbers), ...); }
  static int32_t Count(size_t count) { return static_cast<int32_t>(count); }
  void Text(std::string_view text) {
    size_t length = text.size();
    // Seven bits at a time, the lowest first, as the graph's reader takes them: a length of 200
    // becomes 0xC8 0x01.
    for (; length >= 0x80; length >>= 7) Put(static_cast<uint8_t>(length | 0x80));
    Put(static_cast<uint8_t>(length));
    bytes += text;
  }
  void Details(const Declared& declared) {
    if (declared.primitive != Primitive::None) Put(declared.primitive);
    if (!declared.className.empty()) Text(declared.className);
    if (declared.type == MemberType::Class) Put(LibraryId);
  }

  // Puts only the reference now and queues the object. Records inside records therefore don't nest
  // in the stream, which spares the stack here and the depth limit of the graph's reader. The
  // queued calls hold pointers into the record, which must stay unchanged until Write returns.
  void Refer(std::function<void(int32_t id)> write) {
    Put(Tag::Reference, ++lastId);
    waiting.push_back([id = lastId, write = std::move(write)] { write(id); });
  }

  // The first object of a class describes it for all.
  void BeginObject(Tag tag, int32_t id, const std::string& className, const Members& members) {
    const auto [first, isNew] = described.try_emplace(className, id);
    // Later objects of the class need 9 bytes of head: the tag, their id and the id of the first
    // one. The layout is taken from there, so members may be empty then.
    if (!isNew) return Put(Tag::ClassWithId, id, first->second);
    Put(tag, id);
    Text(className);
    Put(Count(members.size()));
    for (const auto& member : members) Text(member.first);
    for (const auto& member : members) Put(member.second.type);
    for (const auto& member : members) Details(member.second);
    if (tag == Tag::Class) Put(LibraryId);
  }

  void BeginArray(int32_t id, size_t count, const Declared& element, bool isJagged = false) {
    if (element.type == MemberType::Primitive) return Put(Tag::PrimitiveArray, id, Count(count), element.primitive);
    if (element.type == MemberType::String) return Put(Tag::StringArray, id, Count(count));
    Put(Tag::Array, id, uint8_t{isJagged}, int32_t{1}, Count(count), element.type);
    Details(element);
  }

  // Writes what stands in a member's or element's place. A primitive goes out bare, since the
  // layout or the array's head has announced its type; the rest begins with a tag.
  void Value(const void* value, const ValueType& type) {
    switch (type.kind) {
      case Kind::Text: Put(Tag::String, ++lastId); return Text(*static_cast<const std::string*>(value));
      case Kind::DateTime: return Time(*static_cast<const DateTime*>(value));
      case Kind::Optional: return Optional(Held(value, type), *type.element);
      case Kind::Record: return Refer([=, this, &type](int32_t id) { Record(id, value, *type.record); });
      case Kind::Array: return Refer([=, this, &type](int32_t id) { Array(id, Held(value, type), *type.element); });
      case Kind::List: return Refer([=, this, &type](int32_t id) { List(id, Held(value, type), type); });
      case Kind::Map: return Refer([=, this, &type](int32_t id) { Map(id, value, type); });
      // The bytes as they lie in memory; type.size must match what Nrbf::SizeOf gives for the
      // code, or the reader loses its place.
      default: bytes.append(static_cast<const char*>(value), type.size);
    }
  }

  // The accessor serves readers too.
  static Elements Held(const void* holder, const ValueType& type) { return type.Held(const_cast<void*>(holder)); }

  void Time(DateTime time) {
    // The kind fills the top two bits, the ticks the 62 below.
    Put(static_cast<uint64_t>(time.Ticks()) | static_cast<uint64_t>(time.GetKind()) << KindShift);
  }

  void Optional(Elements held, const ValueType& type) {
    if (held.count == 0) return Put(Tag::Null);
    // The member is announced as a Nullable class, so the value must name its type: an Int32 of 5
    // becomes the bytes 08 08 05 00 00 00.
    if (IsPrimitive(type)) Put(Tag::TypedPrimitive, PrimitiveOf(type).code);
    Value(held.first, type);
  }

  void Record(int32_t id, const void* record, const RecordType& type) {
    const std::string name = type.FullName();
    Members members;
    if (!described.contains(name))
      for (const Field& field : type) members.emplace_back(field.Name(), Declare(*field.type));
    BeginObject(Tag::Class, id, name, members);
    // Same order as the names above: the reader pairs names and values by position.
    for (const Field& field : type) Value(field.In(record), *field.type);
  }

  void Array(int32_t id, Elements elements, const ValueType& element) {
    BeginArray(id, elements.count, Declare(element), WithoutOptional(element).kind == Kind::Array);
    for (size_t i = 0; i < elements.count; i++) Value(elements[i], element);
  }

  void List(int32_t id, Elements elements, const ValueType& type) {
    const Declared number = Declare(valueType<int32_t>);
    BeginObject(Tag::SystemClass, id, ClassNameOf(type),
                {{"_items", DeclareArrayOf(*type.element)}, {"_size", number}, {"_version", number}});
    Refer([=, this, &type](int32_t items) { Array(items, elements, *type.element); });
    Put(Count(elements.count), int32_t{0});
  }

  void Map(int32_t id, const void* map, const ValueType& type) {
    const Declared number = Declare(valueType<int32_t>);
    const Declared pairs{MemberType::SystemClass, {}, GenericOfMap("KeyValuePair", type) + "[]"};
    BeginObject(
        Tag::SystemClass, id, ClassNameOf(type),
        {{"Version", number}, {"Comparer", {MemberType::Object}}, {"HashSize", number}, {"KeyValuePairs", pairs}});
    Put(int32_t{0}, Tag::Null, Count(type.map->size(map)));
    Refer([=, this, &type](int32_t pairsId) { Pairs(pairsId, map, type); });
  }

  void Pairs(int32_t id, const void* map, const ValueType& type) {
    const std::string name = GenericOfMap("KeyValuePair", type);
    const Members members{{"key", Declare(*type.map->key)}, {"value", Declare(*type.element)}};
    // The stated count and the calls of writePair have to agree, as the reader takes exactly that
    // many elements.
    BeginArray(id, type.map->size(map), {MemberType::SystemClass, {}, name});
    auto writePair = [&](const void* key, const void* value) {
      // The pairs stand inline and no reference points to them; their ids are negative, yet
      // unique, since lastId still moves on.
      BeginObject(Tag::SystemClass, -++lastId, name, members);
      Value(key, *type.map->key);
      Value(value, *type.element);
    };
    type.map->forEach(map, &writePair, [](void* write, const void* key, const void* value) {
      (*static_cast<decltype(writePair)*>(write))(key, value);
    });
  }

  std::string bytes;
  int32_t lastId = LibraryId;
  std::deque<std::function<void()>> waiting;
  std::map<std::string, int32_t> described;
};

// Fills a record from a graph. What the graph names is only looked up among the fields of the expected class; a value
// that doesn't fit its field is passed over.
class Filler {
 public:
  using Object = ObjectGraph::Object;
  using Shape = Object::Shape;

  // Each call of Fill takes a step. References to shared objects can unfold into far more values
  // than the stream has bytes; for 1000 bytes the limit is 1000 + 131072 = 132072 calls.
  Filler(const ObjectGraph& graph, size_t byteCount) : graph(graph), stepsLeft(byteCount + SpareSteps) {}

  // Goes by the stored members, not by the fields: unknown names are skipped, and a field that
  // wasn't stored keeps the value it had. The object must have members, as those of shape Class
  // do.
  void Record(const Object& object, void* record, const RecordType& type) {
    for (size_t i = 0; i < object.values.size(); i++)
      if (const Field* field = type.Find((*object.members)[i].name))
        Fill(object.values[i], field->In(record), *field->type);
  }

 private:
  // Objects may refer to each other in circles, and to one object many times.
  static constexpr size_t MaxDepth = 50, SpareSteps = 1 << 17;

  void Fill(const ObjectGraph::Value& value, void* target, const ValueType& type) {
    if (stepsLeft-- == 0 || ++depth > MaxDepth) ObjectGraph::Refuse();
    const Object* object = graph.Find(value, Shape::Class);
    if (type.kind == Kind::Optional) {
      const Elements held = type.Resize(target, value.IsNull() ? 0 : 1);
      if (held.count) Fill(value, held.first, *type.element);
    } else if (IsPrimitive(type)) {
      Number(object && type.kind == Kind::Enum ? (*object)["value__"] : value, target, type);
    } else if (type.kind == Kind::Text) {
      if (const Object* text = graph.Find(value, Shape::String)) *static_cast<std::string*>(target) = text->text;
    } else if (type.kind == Kind::Array) {
      if (const Object* array = graph.Find(value, Shape::Array)) Array(*array, array->values.size(), target, type);
    } else if (object) {
      if (type.kind == Kind::Record) Record(*object, target, *type.record);
      if (type.kind == Kind::List) List(*object, target, type);
      if (type.kind == Kind::Map) Map(*object, target, type);
    }
    --depth;
  }

  static void Number(const ObjectGraph::Value& value, void* target, const ValueType& type) {
    // Nothing is converted: when a field has changed from Int32 to Int64, the stored Int32 is
    // passed over.
    if (value.primitive != PrimitiveOf(type).code) return;
    if (type.kind == Kind::DateTime) {
      // Two bits can hold a number above Local, which counts as Local. Shifting left and right by
      // two clears them from the ticks.
      const auto kind = std::min(static_cast<DateTime::Kind>(value.bits >> KindShift), DateTime::Kind::Local);
      *static_cast<DateTime*>(target) = DateTime::FromTicks(static_cast<int64_t>(value.bits << 2 >> 2), kind);
    } else if (type.kind == Kind::Bool) {
      *static_cast<bool*>(target) = value.bits != 0;
    } else {
      // Copies the low bytes. A bool is set above instead, since a byte other than 0 or 1 in it
      // would be undefined.
      std::memcpy(target, &value.bits, type.size);
    }
  }

  void Array(const Object& array, size_t count, void* target, const ValueType& type) {
    // Checked before memory is taken: each element costs at least one step, so more elements than
    // steps could not be filled anyway.
    if (count > array.values.size() || count > stepsLeft) ObjectGraph::Refuse();
    const Elements elements = type.Resize(target, count);
    for (size_t i = 0; i < count; i++) Fill(array.values[i], elements[i], *type.element);
  }

  void List(const Object& list, void* target, const ValueType& type) {
    // _items may be longer than the list, as .NET keeps spare room: with 8 items and a _size of 5
    // only the first 5 are taken. A negative _size reads as a huge count and is refused.
    if (const Object* items = graph.Find(list["_items"], Shape::Array)) Array(*items, list["_size"].bits, target, type);
  }

  void Map(const Object& map, void* target, const ValueType& type) {
    const Object* pairs = graph.Find(map["KeyValuePairs"], Shape::Array);
    if (!pairs) return;
    for (const auto& each : pairs->values) {
      const Object* pair = graph.Find(each, Shape::Class);
      if (!pair) ObjectGraph::Refuse();
      std::string text;
      int64_t number = 0;
      // The key is read into a local of its kind, text or a number of up to eight bytes; add then
      // returns where the value for it belongs.
      void* key = type.map->key->kind == Kind::Text ? static_cast<void*>(&text) : &number;
      Fill((*pair)["key"], key, *type.map->key);
      Fill((*pair)["value"], type.map->add(target, key), *type.element);
    }
  }

  const ObjectGraph& graph;
  size_t stepsLeft, depth = 0;
};

}  // namespace

std::string SerializeUtil::Write(const void* record, const RecordType& type) {
  return ToBase64(Writer().Write(record, type));
}

void SerializeUtil::Read(std::string_view text, void* record, const RecordType& type) {
  const auto bytes = FromBase64(text);
  if (!bytes) ObjectGraph::Refuse();
  // The graph holds views into bytes, which stays alive until the Filler is done.
  const ObjectGraph graph(*bytes);
  const ObjectGraph::Object& root = graph.Root();
  if (!root.members) ObjectGraph::Refuse();
  // Compared before the record is touched; a class that was renamed no longer matches what was
  // stored.
  if (root.text != type.FullName())
    throw std::runtime_error("The stored object is a " + std::string(root.text) + ", not a " + type.FullName());
  Filler(graph, bytes->size()).Record(root, record, type);
}

}  // namespace LuskoCommon
