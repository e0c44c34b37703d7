#pragma once
#include <map>
#include <memory>

#include "engine/data/Json.h"
#include "engine/data/Record.h"

namespace Standin {

// Records of any class, kept as JSON between runs. Whoever has something to remember asks for its record: nothing is
// declared anywhere else.
class Shelf {
 public:
  // Stored records by class name, as Write gives them back.
  explicit Shelf(Engine::Json stored = {}) : stored(std::move(stored)) {}

  // The one record of a class; a fresh one when none is stored.
  template <class T>
  T& One() {
    return *static_cast<T*>(Find(Engine::valueType<T>, [] { return std::shared_ptr<void>(std::make_shared<T>()); }));
  }
  // All records of a class.
  template <class T>
  std::vector<T>& All() {
    using Rows = std::vector<T>;
    return *static_cast<Rows*>(
        Find(Engine::valueType<Rows>, [] { return std::shared_ptr<void>(std::make_shared<Rows>()); }));
  }

  Engine::Json Write() const;

 private:
  struct Place {
    const Engine::ValueType* type;
    std::shared_ptr<void> value;
  };
  void* Find(const Engine::ValueType& type, std::shared_ptr<void> (*make)());

  Engine::Json stored;
  std::map<std::string, Place> places;  // what was asked for
};

}  // namespace Standin
