#include "common/data/SerializeUtil.h"

#include <bit>
#include <deque>

#include "engine/data/Bytes.h"
#include "engine/data/Number.h"

// The bytes: the version, the class's full name, the record. Every number is written in groups of seven bits, low ones
// first; negative ones are folded between the others.
//
// A record begins with the number of its layout. A number that has not come before is followed by the layout itself:
// the count of fields, then the name and the type of each, a type being the kinds that it is made of. The fields'
// values follow in that order.

namespace LuskoCommon {

namespace {

constexpr char Version = 1;
constexpr int MaxDepth = 50;

// "Map, Int32, Array, Text" for a map from numbers to arrays of texts.
std::string KindsOf(const ValueType& type) {
  std::string kinds;
  for (const ValueType* part = &type; part; part = part->element) {
    kinds += static_cast<char>(part->kind);
    if (part->map) kinds += static_cast<char>(part->map->key->kind);
  }
  return kinds;
}

class Writer {
 public:
  std::string bytes{Version};

  void Text(std::string_view text) {
    Number(text.size());
    bytes += text;
  }

  void Record(const void* record, const RecordType& type) {
    const auto [layout, isNew] = layouts.try_emplace(&type, layouts.size());
    Number(layout->second);
    if (isNew) {
      Number(type.fieldCount);
      for (const Field& field : type) {
        Text(field.Name());
        Text(KindsOf(*field.type));
      }
    }
    for (const Field& field : type) Value(field.In(record), *field.type);
  }

 private:
  void Number(uint64_t number) {
    for (; number >= 0x80; number >>= 7) bytes += static_cast<char>(number | 0x80);
    bytes += static_cast<char>(number);
  }

  void Value(const void* value, const ValueType& type) {
    void* const source = const_cast<void*>(value);  // the accessors serve readers too
    const auto number = [&]<class T>(T held) {
      const auto wide = static_cast<int64_t>(held);
      Number(static_cast<uint64_t>(wide) << 1 ^ static_cast<uint64_t>(wide >> 63));
    };
    const auto real = [&](double held) { Number(std::bit_cast<uint64_t>(held)); };
    if (type.kind == Kind::Float) return real(*static_cast<const float*>(value));
    if (type.kind == Kind::Double) return real(*static_cast<const double*>(value));
    if (UseNumber(type.kind, source, number)) return;
    if (type.kind == Kind::Text) return Text(*static_cast<const std::string*>(value));
    if (type.kind == Kind::DateTime) return Time(*static_cast<const DateTime*>(value));
    if (type.kind == Kind::Record) return Record(value, *type.record);
    if (type.kind == Kind::Map) return Map(value, type);
    const Elements elements = type.Held(source);
    Number(elements.count);
    for (size_t i = 0; i < elements.count; ++i) Value(elements[i], *type.element);
  }

  void Time(DateTime time) { Number(static_cast<uint64_t>(time.Ticks()) << 2 | static_cast<uint64_t>(time.GetKind())); }

  void Map(const void* map, const ValueType& type) {
    Number(type.map->size(map));
    std::pair context(this, &type);
    type.map->forEach(map, &context, [](void* context, const void* key, const void* value) {
      const auto& [writer, type] = *static_cast<std::pair<Writer*, const ValueType*>*>(context);
      writer->Value(key, *type->map->key);
      writer->Value(value, *type->element);
    });
  }

  std::map<const RecordType*, size_t> layouts;
};

[[noreturn]] void Refuse() { throw std::runtime_error("The stored object is damaged"); }

// Trusts nothing: every length is checked against the bytes that are left, and what the bytes name is only looked up
// among the fields of the expected class. Without a target, values are passed over.
class Reader {
 public:
  explicit Reader(std::string_view bytes) : left(bytes) {}

  std::string_view Text() {
    const size_t size = Count();
    const std::string_view text = left.substr(0, size);
    left.remove_prefix(size);
    return text;
  }

  void Record(void* record, const RecordType* type) {
    const uint64_t layout = Number();
    if (layout > layouts.size()) Refuse();
    if (layout == layouts.size()) ReadLayout();
    for (const auto& [name, kinds] : layouts[layout]) {
      const Field* field = type ? type->Find(name) : nullptr;
      if (field && KindsOf(*field->type) != kinds) field = nullptr;
      Value(kinds, field ? field->In(record) : nullptr, field ? field->type : nullptr);
    }
  }

  bool IsAtEnd() const { return left.empty(); }

 private:
  struct StoredField {
    std::string_view name, kinds;
  };

  uint64_t Number() {
    uint64_t number = 0;
    for (int shift = 0; shift < 64 && !left.empty(); shift += 7) {
      const auto byte = static_cast<uint8_t>(left.front());
      left.remove_prefix(1);
      number |= static_cast<uint64_t>(byte & 0x7f) << shift;
      if (byte < 0x80) return number;
    }
    Refuse();
  }
  // Whatever is counted takes at least a byte each.
  size_t Count() {
    const uint64_t count = Number();
    if (count > left.size()) Refuse();
    return count;
  }

  void ReadLayout() {
    std::vector<StoredField> fields(Count());
    for (StoredField& field : fields) field = {Text(), Text()};
    layouts.push_back(std::move(fields));
  }

  void Value(std::string_view kinds, void* target, const ValueType* type) {
    if (kinds.empty() || ++depth > MaxDepth) Refuse();
    switch (static_cast<Kind>(kinds.front())) {
      case Kind::Record: Record(target, type ? type->record : nullptr); break;
      case Kind::Text:
        if (const auto text = Text(); target) *static_cast<std::string*>(target) = text;
        break;
      case Kind::Map: Map(kinds.substr(1), target, type); break;
      case Kind::Array:
      case Kind::List:
      case Kind::Optional: Elements(kinds.substr(1), target, type); break;
      default:
        if (const uint64_t number = Number(); target) Simple(number, target, type->kind);
    }
    --depth;
  }

  static void Simple(uint64_t number, void* target, Kind kind) {
    const auto unfolded = static_cast<int64_t>(number >> 1 ^ (0 - (number & 1)));
    if (kind == Kind::DateTime) {
      *static_cast<DateTime*>(target) =
          DateTime::FromTicks(static_cast<int64_t>(number >> 2), static_cast<DateTime::Kind>(number & 3));
    } else if (kind == Kind::Float || kind == Kind::Double) {
      UseNumber(kind, target, [&]<class T>(T& held) { held = static_cast<T>(std::bit_cast<double>(number)); });
    } else {
      UseNumber(kind, target, [&]<class T>(T& held) { held = static_cast<T>(unfolded); });
    }
  }

  void Elements(std::string_view kinds, void* target, const ValueType* type) {
    const size_t count = Count();
    const Engine::Elements elements = target ? type->Resize(target, count) : Engine::Elements{nullptr, count};
    if (elements.count != count) Refuse();
    for (size_t i = 0; i < count; ++i) Value(kinds, target ? elements[i] : nullptr, target ? type->element : nullptr);
  }

  void Map(std::string_view kinds, void* target, const ValueType* type) {
    if (kinds.empty()) Refuse();
    for (size_t left = Count(); left > 0; --left) {
      std::string text;
      int64_t number = 0;
      void* key = static_cast<Kind>(kinds.front()) == Kind::Text ? static_cast<void*>(&text) : &number;
      Value(kinds.substr(0, 1), target ? key : nullptr, target ? type->map->key : nullptr);
      Value(kinds.substr(1), target ? type->map->add(target, key) : nullptr, target ? type->element : nullptr);
    }
  }

  std::string_view left;
  std::deque<std::vector<StoredField>> layouts;  // its elements stay where they are
  int depth = 0;
};

}  // namespace

std::string SerializeUtil::Write(const void* record, const RecordType& type) {
  Writer writer;
  writer.Text(type.FullName());
  writer.Record(record, type);
  return ToBase64(writer.bytes);
}

void SerializeUtil::Read(std::string_view text, void* record, const RecordType& type) {
  const auto bytes = FromBase64(text);
  if (!bytes || bytes->empty() || bytes->front() != Version) Refuse();
  Reader reader(std::string_view(*bytes).substr(1));
  if (const auto name = reader.Text(); name != type.FullName())
    throw std::runtime_error("The stored object is a " + std::string(name) + ", not a " + type.FullName());
  reader.Record(record, &type);
  if (!reader.IsAtEnd()) Refuse();
}

}  // namespace LuskoCommon
