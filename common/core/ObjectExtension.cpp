/*
 * Turns a value described by a ValueType into indented text, and wraps texts in colour tags.
 * DumpValue hands the value to a Dumper, whose Entry writes a line and calls itself for what the
 * value holds. For a record it asks ListedFields, which looks for a DumpAttribute among those
 * alive at that moment. Attributes enter a shared list when constructed and leave it when
 * destroyed.
 */
#include "common/core/ObjectExtension.h"

#include <algorithm>

#include "engine/data/Format.h"
#include "engine/data/Number.h"

namespace LuskoCommon {

std::string WithColor(std::string_view origin, std::string_view color) {
  return Format("<color={0}>{1}</color>", color, origin);
}

namespace {

// Made on first use and never deleted, so static attributes in other source files can enter and
// leave it in whatever order statics are constructed and destroyed.
std::vector<const DumpAttribute*>& Attributes() {
  static auto& attributes = *new std::vector<const DumpAttribute*>;
  return attributes;
}

// The outer loop runs over the keys, so these set the order: {"b", "a"} lists b first. A key that
// no field bears adds nothing.
std::vector<const Field*> ListedFields(const ValueType& type) {
  std::vector<const Field*> all, named;
  for (const Field& field : *type.record) all.push_back(&field);
  const auto* attribute = DumpAttribute::Of(type);
  if (!attribute || attribute->isAllOn()) return all;
  for (const auto key : attribute->keys)
    std::ranges::copy_if(all, std::back_inserter(named), [&](const Field* field) { return field->Name() == key; });
  return named;
}

// Also gives the names of map entries from their keys. An enum value without a name appears as its
// number.
std::string ValueText(const ValueType& type, const void* value) {
  if (type.kind == Kind::Text) return *static_cast<const std::string*>(value);
  if (type.kind == Kind::DateTime) return static_cast<const DateTime*>(value)->ToString();
  std::string text;
  UseNumber(type.kind, const_cast<void*>(value), [&](auto number) { text = FormatNumber(number, ""); });
  if (type.kind != Kind::Enum) return text;
  const auto name = type.names()->NameOf(*static_cast<const int*>(value));
  return name.empty() ? text : std::string(name);
}

struct Dumper {
  std::string text;

  // Four spaces a rank: "gold :: 5" at rank 2 is indented by eight.
  void Line(int rank, std::string_view line) { text += std::string(4 * rank, ' ').append(line) + "\n"; }

  void Entry(const ValueType& type, const void* value, std::string_view name, int rank) {
    switch (type.kind) {
      case Kind::Optional: {
        const Elements held = type.Held(value);
        // An optional adds no level: its content keeps the same name and rank.
        if (held.count > 0) return Entry(*type.element, held.first, name, rank);
        return Line(rank, Format("{0} :: {1}", name, "null"));
      }
      case Kind::Record:
        Line(rank, name.empty() ? type.record->FullName() : name);
        for (const Field* field : ListedFields(type)) Entry(*field->type, field->In(value), field->Name(), rank + 1);
        return;
      case Kind::Array:
      case Kind::List: {
        Line(rank, name);
        const Elements held = type.Held(value);
        // The index serves as the name: a list "ids" of 7 and 9 gives "ids", then "0 :: 7" and "1
        // :: 9" one rank deeper.
        for (size_t i = 0; i < held.count; i++) Entry(*type.element, held[i], std::to_string(i), rank + 1);
        return;
      }
      case Kind::Map: Line(rank, name); return Map(type, value, rank + 1);
      default: return Line(rank, Format("{0} :: {1}", name, ValueText(type, value)));
    }
  }

  void Map(const ValueType& type, const void* value, int rank) {
    // The callback captures nothing, so what it needs travels through the context pointer. The
    // struct is on the stack and is valid only until Map returns.
    struct Context {
      Dumper& dumper;
      const ValueType& type;
      int rank;
    } context{*this, type, rank};
    type.map->forEach(value, &context, [](void* context, const void* key, const void* entry) {
      auto& [dumper, type, rank] = *static_cast<Context*>(context);
      dumper.Entry(*type.element, entry, ValueText(*type.map->key, key), rank);
    });
  }
};

}  // namespace

DumpAttribute::DumpAttribute(const ValueType& type, std::vector<std::string_view> keys)
    : type(type), keys(std::move(keys)) {
  // The list keeps the bare address, hence the removal in the destructor and the deleted copy
  // constructor.
  Attributes().push_back(this);
}
DumpAttribute::~DumpAttribute() { std::erase(Attributes(), this); }

// With two attributes for one record, the one constructed first wins.
const DumpAttribute* DumpAttribute::Of(const ValueType& type) {
  for (const auto* attribute : Attributes())
    if (attribute->type.record == type.record) return attribute;
  return nullptr;
}

std::string DumpValue(const ValueType& type, const void* value, std::string_view name, int rank) {
  Dumper dumper;
  dumper.Entry(type, value, name, rank);
  return dumper.text;
}

}  // namespace LuskoCommon
