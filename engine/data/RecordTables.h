/*
 * Turns C++ types into constant ValueType, MapType and RecordType tables while compiling.
 * MakeValueType finds a type's kind from the names nested in it and points to the tables of its
 * element, record or map. MakeRecordType takes the fields listed in the class, appends those of a
 * base, and stops the compiler when they do not account for the whole class. The tables refer to
 * each other by address, so they need storage that lasts. ENGINE_ENUM declares an enumeration
 * together with the function that gives its names and values.
 */
#pragma once
#include "engine/data/Record.h"

// How RECORD and ENUM become tables. Several hundred classes pass through here, many of them in many files: everything
// is a constant, and nothing is generated for a class but its table.

#define ENGINE_FIELD(f) \
  {#f, &::Engine::valueType<decltype(Self::f)>, offsetof(Self, f), sizeof(#f) - 1, alignof(decltype(Self::f))},

// Names and values both come from the same arguments and are matched by position. The unnamed
// parameter of EnumTypeFor only selects the overload for its enumeration, and "using enum" lets
// the members stand there without a prefix.
#define ENGINE_ENUM(linkage, Type, ...)                                                            \
  enum class Type : int { __VA_ARGS__ };                                                           \
  linkage ::Engine::EnumType EnumTypeFor(Type) {                                                   \
    using enum Type;                                                                               \
    static constexpr ::Engine::EnumValue values[] = {ENGINE_EACH(ENGINE_ENUM_VALUE, __VA_ARGS__)}; \
    return ::Engine::MakeEnumType(#__VA_ARGS__, values);                                           \
  }
#define ENGINE_ENUM_VALUE(member) (::Engine::EnumValue) member,

namespace Engine {

// "(EnumValue)Main = 10" reads the member and lets the assignment pass.
struct EnumValue {
  int value;
  template <class T>
  constexpr explicit EnumValue(T member) : value(static_cast<int>(member)) {}
  // The number on the right is already in the value, which was read from the declared member, so
  // it is ignored.
  constexpr EnumValue operator=(int) const { return *this; }
};

// The names stand in the text of the declaration, one for each value.
EnumType MakeEnumType(std::string_view declaration, const EnumValue* values);

// Carries a type through a function's return type without making an object of it.
template <class T>
struct RecordTag {
  using Type = T;
};
// The fallback for a record without a base: any object pointer converts to const void*, but an
// overload with a closer pointer type wins. It is used in decltype only and needs no body.
RecordTag<void> RecordBaseOf(const void*, const void*);

// Where the fields of a record begin that derives from this base.
template <class Base>
constexpr size_t BehindBase() {
  // Asks the compiler instead of using sizeof(Base), because some ABIs place derived fields in the
  // base's trailing padding. A char needs no alignment and so marks the earliest possible place.
  struct Derived : Base {
    char next;
  };
  return offsetof(Derived, next);
}
template <>
constexpr size_t BehindBase<void>() {
  return 0;
}

// A function cannot return a bare array, so the array is wrapped.
template <size_t N>
struct JoinedFields {
  Field fields[N];
};

template <size_t N>
constexpr JoinedFields<N> JoinFields(const Field* own, const RecordType& base) {
  JoinedFields<N> all{};
  const size_t ownCount = N - base.fieldCount;
  // Own fields come first, then the base's. With N = 5 and 2 fields in the base, indices 0 to 2
  // are own ones and index 3 is the base's field 0.
  for (size_t i = 0; i < N; ++i) all.fields[i] = i < ownCount ? own[i] : base.fields[i - ownCount];
  return all;
}

// RecordFields holds one entry more than there are fields, and that one is not counted.
template <class T>
inline constexpr size_t ownFieldCount = sizeof(T::template RecordFields<T>) / sizeof(Field) - 1;
// A variable and not a temporary, since the record's table keeps a pointer into it.
template <class T, class Base>
inline constexpr auto joinedFields =
    JoinFields<ownFieldCount<T> + recordType<Base>.fieldCount>(T::template RecordFields<T>, recordType<Base>);

// Rounds up to a multiple: 13 with alignment 4 gives 16, and 16 stays 16.
constexpr size_t AlignUp(size_t offset, size_t alignment) { return (offset + alignment - 1) / alignment * alignment; }

// Whether the fields, laid out one after another, fill the record.
constexpr bool FieldsFill(const Field* fields, size_t count, size_t start, size_t size, size_t alignment) {
  // An empty class still has size 1. With a base, the size has to be what the base alone fills.
  if (count == 0) return start == 0 ? size == 1 : AlignUp(start, alignment) == size;
  // An int32_t, a double and a bool must lie at 0, 8 and 16. They end at 17, which alignment 8
  // rounds to the record's 24 bytes. A field left out normally breaks one of these steps.
  for (size_t i = 0; i < count; ++i) {
    if (fields[i].offset != AlignUp(start, fields[i].alignment)) return false;
    start = fields[i].offset + fields[i].type->size;
  }
  return AlignUp(start, alignment) == size;
}

// Whether the record can be made from this many values. A field that RECORD forgot may be small enough to hide in the
// padding before another one, but it takes a value of its own.
struct Anything {
  // Stands in for a value of whatever type a field wants. It is only declared, as the expression
  // that uses it is never evaluated.
  template <class T>
  operator T() const;
};
template <class T, class Numbers>
inline constexpr bool takes = false;
template <class T, int... I>
inline constexpr bool takes<T, std::integer_sequence<int, I...>> = requires { T{((void)I, Anything())...}; };
// Braces count fields only for an aggregate; with constructors they would count parameters.
template <class T, int Count>
inline constexpr bool takesValues = __is_aggregate(T) && takes<T, std::make_integer_sequence<int, Count>>;

template <class T>
constexpr RecordType MakeRecordType() {
  // RecordSelf is inherited, so a derived class without its own RECORD would show the name of its
  // base here.
  static_assert(__is_same(typename T::RecordSelf, T), "a record that derives from a record needs a RECORD of its own");
  using Base = typename decltype(RecordBaseOf(static_cast<const T*>(nullptr), static_cast<const T*>(nullptr)))::Type;
  constexpr const Field* own = T::template RecordFields<T>;
  constexpr size_t start = BehindBase<Base>();
  static_assert(FieldsFill(own, ownFieldCount<T>, start, sizeof(T), alignof(T)),
                "RECORD must name all fields of the record in their order");
  // Tries one value too many, which must fail. Three fields are tried with 4 values, or with 5
  // under a base, since the base takes one value itself.
  static_assert(!takesValues<T, ownFieldCount<T> + (__is_same(Base, void) ? 1 : 2)>,
                "RECORD must name all fields of the record, which can have one base, a record as well");
  RecordType type{own, ownFieldCount<T>, sizeof(T), nullptr, TypeName<T>(), T::RecordWrittenName, nullptr};
  if constexpr (requires { T::RecordPrimaryKey; }) type.primaryKeyName = T::RecordPrimaryKey;
  if constexpr (!__is_same(Base, void)) type.base = &recordType<Base>;
  // A base without fields takes no room and leaves start at 0. The own table then suffices, though
  // the base is still recorded.
  if constexpr (start != 0) {
    type.fields = joinedFields<T, Base>.fields;
    type.fieldCount += recordType<Base>.fieldCount;
  }
  return type;
}

// Lambdas without captures become plain function pointers, through which code that knows only void
// pointers can work on a map of type T.
template <class T>
inline constexpr MapType mapType{
    .key = &valueType<typename T::key_type>,
    .size = [](const void* map) { return static_cast<const T*>(map)->size(); },
    .forEach =
        [](const void* map, void* context, void (*visit)(void*, const void*, const void*)) {
          for (auto& [key, value] : *static_cast<const T*>(map)) visit(context, &key, &value);
        },
    .add = [](void* map, const void* key) -> void* {
      // Yields the present value, or a new empty one if the key was missing.
      return &(*static_cast<T*>(map))[*static_cast<const typename T::key_type*>(key)];
    },
    .construct = [](void* memory) { new (memory) T; },
    .copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); },
    .move =
        [](void* memory, void* from) {
          // The source is destroyed as well, as Move in RecordMemory.cpp promises for every kind.
          new (memory) T(std::move(*static_cast<T*>(from)));
          static_cast<T*>(from)->~T();
        },
    .destroy = [](void* map) { static_cast<T*>(map)->~T(); }};

template <class T>
constexpr ValueType MakeValueType() {
  // The order matters: maps have a value_type as well, so mapped_type must be asked for before the
  // last branch takes everything else for an optional or an array.
  if constexpr (requires { typename T::RecordSelf; }) {
    return {Kind::Record, sizeof(T), nullptr, &recordType<T>};
  } else if constexpr (__is_enum(T)) {
    // The names stand behind a function, so that they are fetched only when asked for.
    return {Kind::Enum, sizeof(T), nullptr, nullptr, [] { return &EnumTypeOf<T>(); }};
  } else if constexpr (requires { typename T::mapped_type; }) {
    return {Kind::Map, sizeof(T), &valueType<typename T::mapped_type>, nullptr, nullptr, &mapType<T>};
  } else {
    using Element = typename T::value_type;
    static_assert(!__is_same(T, std::vector<bool>), "an array of bool is not laid out like other arrays");
    constexpr Kind kind = __is_same(T, std::optional<Element>) ? Kind::Optional
                          : __is_same(T, List<Element>)        ? Kind::List
                                                               : Kind::Array;
    // Other containers with a value_type, such as std::array, stop here, because the memory code
    // expects the three pointers of a vector.
    static_assert(kind != Kind::Array || __is_same(T, std::vector<Element>), "no field of a record can have this type");
    return {kind, sizeof(T), &valueType<Element>};
  }
}

// These specializations must come before the first use of valueType with such a type, or the
// general template would already have been instantiated.
#define ENGINE_VALUE_TYPE(Type, kind) \
  template <>                         \
  inline constexpr ValueType valueType<Type>{kind, sizeof(Type)};
ENGINE_VALUE_TYPE(bool, Kind::Bool)
ENGINE_VALUE_TYPE(int8_t, Kind::Int8)
ENGINE_VALUE_TYPE(int16_t, Kind::Int16)
ENGINE_VALUE_TYPE(int32_t, Kind::Int32)
ENGINE_VALUE_TYPE(int64_t, Kind::Int64)
ENGINE_VALUE_TYPE(uint8_t, Kind::UInt8)
ENGINE_VALUE_TYPE(uint16_t, Kind::UInt16)
ENGINE_VALUE_TYPE(uint32_t, Kind::UInt32)
ENGINE_VALUE_TYPE(uint64_t, Kind::UInt64)
ENGINE_VALUE_TYPE(float, Kind::Float)
ENGINE_VALUE_TYPE(double, Kind::Double)
ENGINE_VALUE_TYPE(std::string, Kind::Text)
ENGINE_VALUE_TYPE(Packed, Kind::Packed)
ENGINE_VALUE_TYPE(DateTime, Kind::DateTime)
#undef ENGINE_VALUE_TYPE

}  // namespace Engine
