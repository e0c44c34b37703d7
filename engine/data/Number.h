/*
 * Leads from a kind known at run time to a C++ type known at compile time: the switch casts the
 * untyped field and hands it to a generic callable. That callable is instantiated for each type
 * listed, so it must compile even for those it never meets.
 */
#pragma once
#include <type_traits>

#include "engine/data/Record.h"

namespace Engine {

// Calls `use` with a reference to the number, bool or enumeration that the field is; false for every other kind.
template <class Use>
bool UseNumber(Kind kind, void* field, Use use) {
  // The empty argument only carries T, which a lambda call can't name plainly.
  const auto as = [&]<class T>(std::type_identity<T>) {
    use(*static_cast<T*>(field));
    return true;
  };
  switch (kind) {
    case Kind::Bool: return as(std::type_identity<bool>());
    case Kind::Int8: return as(std::type_identity<int8_t>());
    case Kind::Int16: return as(std::type_identity<int16_t>());
    case Kind::Int32:
    case Kind::Enum: return as(std::type_identity<int32_t>());
    case Kind::Int64: return as(std::type_identity<int64_t>());
    case Kind::UInt8: return as(std::type_identity<uint8_t>());
    case Kind::UInt16: return as(std::type_identity<uint16_t>());
    case Kind::UInt32: return as(std::type_identity<uint32_t>());
    case Kind::UInt64: return as(std::type_identity<uint64_t>());
    case Kind::Float: return as(std::type_identity<float>());
    case Kind::Double: return as(std::type_identity<double>());
    // Listed without a default, so that compilers can warn when a new Kind is missing.
    case Kind::Text:
    case Kind::DateTime:
    case Kind::Record:
    case Kind::Array:
    case Kind::List:
    case Kind::Optional:
    case Kind::Map:
    case Kind::Packed: break;
  }
  return false;
}

}  // namespace Engine
