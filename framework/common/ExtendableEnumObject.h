#pragma once
#include <string>
#include <vector>

#include "framework/Korvo.h"

namespace Korvo {

// An enumeration that subclasses extend by more members. A member is a static object with a name:
//   struct Medal : ExtendableEnumObject<int, Medal> {
//     using ExtendableEnumObject::ExtendableEnumObject;
//     static const Medal Gold;
//   };
//   const Medal Medal::Gold{"Gold", 1};
template <class T, class Enum>
class ExtendableEnumObject {
 public:
  explicit ExtendableEnumObject(T value = {}) : value(std::move(value)) {}
  ExtendableEnumObject(std::string name, T value) : value(std::move(value)) {
    Members().emplace_back(std::move(name), static_cast<const Enum*>(this));
  }

  operator const T&() const { return value; }

  // The first member of that name, or null.
  static const Enum* Parse(std::string_view name) {
    for (const auto& [memberName, member] : Members())
      if (memberName == name) return member;
    return nullptr;
  }
  // The name of the first member with this value, or nothing.
  std::string ToString() const {
    for (const auto& [name, member] : Members())
      if (member->value == value) return name;
    return "";
  }

 private:
  static auto& Members() {
    static auto& members = *new std::vector<std::pair<std::string, const Enum*>>;
    return members;
  }
  T value;
};

}  // namespace Korvo
