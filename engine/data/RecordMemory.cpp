/*
 * Does to raw memory what constructors, moves, copies and destructors would do, by walking a
 * ValueType into its fields and elements. RecordType::Create and Copy handle whole records and
 * return pointers whose deleter runs Destroy. Held and Resize view and change optionals and arrays
 * in place, and Copy builds on both. Blocks of arrays come from ::operator new and go to
 * ::operator delete, as with a std::vector's default allocator. The Elements they return point
 * into the holder's memory and are outdated by a Resize that moves or removes them.
 */
#include <algorithm>
#include <cstring>
#include <memory>

#include "engine/data/Record.h"

// Makes, copies and destroys values whose type is known at run time only. Functions generated for each record class
// would do the same, but cost the compiler fifty milliseconds a class, and there are hundreds. All that is taken for
// granted is how a std::vector and a std::optional look in memory; the tests hold it against the real ones.
namespace Engine {

namespace {

// The elements lie from first to end, and the room reaches to roomEnd. These are byte pointers, so
// a count is a difference divided by the element's size. All three are null in a vector that never
// had room.
struct VectorHeader {
  char* first;
  char* end;
  char* roomEnd;

  // Gives a copy: changes reach the vector only through StoreIn.
  static VectorHeader Of(const void* vector) {
    VectorHeader header;
    std::memcpy(&header, vector, sizeof header);
    return header;
  }
  void StoreIn(void* vector) const { std::memcpy(vector, this, sizeof *this); }
};
static_assert(sizeof(VectorHeader) == sizeof(std::vector<int>));

// The flag of a std::optional stands behind the value.
bool& IsPresent(const ValueType& type, const void* optional) {
  // An optional int32_t has its value in bytes 0 to 3 and the flag in byte 4. The reference is
  // writable even for a const optional, since Move and Resize set the flag through it.
  return *(static_cast<bool*>(const_cast<void*>(optional)) + type.element->size);
}

template <class Do>
void EachField(const ValueType& type, Do&& each) {
  for (auto& field : *type.record) each(*field.type, field.offset);
}

char* At(const void* memory, size_t offset) { return static_cast<char*>(const_cast<void*>(memory)) + offset; }

// Whether zeroed memory is all that an empty value of this type is.
bool IsZeroWhenEmpty(const ValueType& type) {
  // An empty optional is a cleared flag and an empty array three null pointers, so both pass. A
  // record passes when all its fields do.
  if (type.kind != Kind::Record) return type.kind != Kind::Text && type.kind != Kind::Map;
  return std::all_of(type.record->begin(), type.record->end(),
                     [](auto& field) { return IsZeroWhenEmpty(*field.type); });
}

// In zeroed memory.
void Construct(const ValueType& type, void* memory) {
  if (type.kind == Kind::Text) new (memory) std::string();
  if (type.kind == Kind::Map) type.map->construct(memory);
  if (type.kind == Kind::Record)
    EachField(type, [&](auto& part, size_t offset) { Construct(part, At(memory, offset)); });
}

void ConstructAll(const ValueType& type, char* first, size_t count) {
  // Clearing comes first because Construct adds only what zeros cannot express. For an array of
  // int32_t this line is all the work.
  std::memset(first, 0, count * type.size);
  if (IsZeroWhenEmpty(type)) return;
  for (size_t i = 0; i < count; ++i) Construct(type, first + i * type.size);
}

void Destroy(const ValueType& type, void* value);

// Ends the values but keeps their memory. The loop compares for equality, so end must lie a whole
// number of elements behind first.
void DestroyAll(const ValueType& type, char* first, char* end) {
  for (; first != end; first += type.size) Destroy(type, first);
}

void Destroy(const ValueType& type, void* value) {
  switch (type.kind) {
    case Kind::Text:
    case Kind::Packed:  // a text as well
      return std::destroy_at(static_cast<std::string*>(value));
    case Kind::Map: return type.map->destroy(value);
    case Kind::Record: return EachField(type, [&](auto& part, size_t offset) { Destroy(part, At(value, offset)); });
    case Kind::Optional:
      // The element lies at the optional's own address. The flag is left as it is; Resize clears
      // it itself.
      if (IsPresent(type, value)) Destroy(*type.element, value);
      return;
    case Kind::Array:
    case Kind::List: {
      auto header = VectorHeader::Of(value);
      // Elements go before their block. A vector without a block has null pointers, for which the
      // loop and the delete both do nothing.
      DestroyAll(*type.element, header.first, header.end);
      return ::operator delete(header.first);
    }
    default: return;
  }
}

// Into memory without a value, and leaves none behind.
void Move(const ValueType& type, void* memory, void* from) {
  switch (type.kind) {
    case Kind::Text:
    case Kind::Packed:
      new (memory) std::string(std::move(*static_cast<std::string*>(from)));
      return std::destroy_at(static_cast<std::string*>(from));
    case Kind::Map: return type.map->move(memory, from);
    case Kind::Record:
      return EachField(type, [&](auto& part, size_t offset) { Move(part, At(memory, offset), At(from, offset)); });
    case Kind::Optional:
      // The new memory holds no flag yet, so it is set in either case. The old flag stays set,
      // which is why the source must not be destroyed afterwards.
      IsPresent(type, memory) = IsPresent(type, from);
      if (IsPresent(type, from)) Move(*type.element, memory, from);
      return;
    // Arrays come here too: their three pointers change owner and the elements stay where they
    // are.
    default: std::memcpy(memory, from, type.size);
  }
}

// Into an empty value.
void Copy(const ValueType& type, void* to, const void* from) {
  switch (type.kind) {
    case Kind::Text:
    case Kind::Packed: *static_cast<std::string*>(to) = *static_cast<const std::string*>(from); return;
    case Kind::Map: return type.map->copy(to, from);
    case Kind::Record:
      return EachField(type, [&](auto& part, size_t offset) { Copy(part, At(to, offset), At(from, offset)); });
    case Kind::Optional:
    case Kind::Array:
    case Kind::List: {
      // Resizing an empty holder yields empty elements, which is what Copy requires of its target
      // at the next level.
      const auto held = type.Held(from), copied = type.Resize(to, held.count);
      for (size_t i = 0; i < held.count; ++i) Copy(*type.element, copied[i], held[i]);
      return;
    }
    default: std::memcpy(to, from, type.size);
  }
}

}  // namespace

std::shared_ptr<void> RecordType::Create() const {
  const ValueType type{Kind::Record, size, nullptr, this};
  auto memory = static_cast<char*>(::operator new(size));
  ConstructAll(type, memory, 1);
  // The deleter keeps its own copy of the type, which still points to this RecordType, so the
  // table must outlive the record.
  return std::shared_ptr<void>(memory, [type](void* record) {
    Destroy(type, record);
    ::operator delete(record);
  });
}

std::shared_ptr<void> RecordType::Copy(const void* record) const {
  auto copy = Create();
  // Qualified because the member function of the same name hides the free one.
  Engine::Copy({Kind::Record, size, nullptr, this}, copy.get(), record);
  return copy;
}

// For optionals, arrays and lists only. A list of int32_t with 12 bytes between first and end
// holds 3 elements.
Elements ValueType::Held(const void* holder) const {
  if (kind == Kind::Optional)
    return {const_cast<void*>(holder), IsPresent(*this, holder) ? size_t{1} : 0, element->size};
  auto header = VectorHeader::Of(holder);
  return {header.first, static_cast<size_t>(header.end - header.first) / element->size, element->size};
}

Elements ValueType::Resize(void* holder, size_t count) const {
  const auto held = Held(holder);
  if (kind == Kind::Optional) {
    // An element is made or destroyed only when presence changes; a full optional resized to 1
    // keeps its value.
    if (held.count && !count) Destroy(*element, holder);
    if (!held.count && count) ConstructAll(*element, static_cast<char*>(holder), 1);
    IsPresent(*this, holder) = count != 0;
    return Held(holder);
  }
  auto header = VectorHeader::Of(holder);
  const size_t size = element->size, room = (header.roomEnd - header.first) / size;
  if (count > room) {
    // At least doubling keeps repeated small growth cheap: with room for 4, a count of 5 gives 8,
    // and a count of 20 gives 20.
    const size_t newRoom = std::max(count, room * 2);
    char* moved = static_cast<char*>(::operator new(newRoom * size));
    // Move leaves no values behind, so the old block is freed without destroying anything in it.
    for (size_t i = 0; i < held.count; ++i) Move(*element, moved + i * size, header.first + i * size);
    ::operator delete(header.first);
    header = {moved, moved + held.count * size, moved + newRoom * size};
  }
  // The header's end still marks the old count here, and both lines depend on that; it moves only
  // afterwards. Shrinking keeps the room.
  if (count > held.count) ConstructAll(*element, header.end, count - held.count);
  if (count < held.count) DestroyAll(*element, header.first + count * size, header.end);
  header.end = header.first + count * size;
  header.StoreIn(holder);
  return {header.first, count, size};
}

}  // namespace Engine
