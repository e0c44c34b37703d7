#pragma once
#include <map>
#include <memory>

#include "engine/data/Json.h"
#include "engine/data/Record.h"

namespace Standin {

// Records of any class, kept as JSON between runs. Whoever has something to remember asks for its record: nothing is
// declared anywhere else. Nobody keeps a reference past the current call: what is changed later isn't noticed.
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

  // What has changed since this was last asked, by class name; null when nothing has. Of a record it is a Difference.
  // Of a list it is one for each new or changed row, by the number that a row keeps for good, and as "#" the numbers of
  // all rows in their order, unless they have stayed the same. So it does no harm when changes are applied again, or
  // when earlier ones were lost.
  Engine::Json TakeChanges();
  // Brings a shelf that nobody has used yet up to date.
  void Apply(const Engine::Json& changes);
  void ApplyFormer(const Engine::Json& changes);  // those that were written before rows had numbers

 private:
  struct Place {
    const Engine::ValueType* type;
    std::shared_ptr<void> value;
    std::vector<std::string> taken;             // its rows, packed, at the last TakeChanges
    std::vector<std::shared_ptr<void>> copies;  // of those that hold long lists
    std::vector<int64_t> numbers;               // of all of them
    int64_t nextNumber = 0;
    bool isInUse = false;  // since then

    const Engine::RecordType& Record() const;
    Engine::Elements Rows() const;
    std::vector<std::string> PackRows() const;
    std::shared_ptr<void> CopyIfLong(size_t row) const;
    Engine::Json Write() const;
    Engine::Json TakeChanges();
  };
  void* Find(const Engine::ValueType& type, std::shared_ptr<void> (*make)());
  void Read(Place& place, const Engine::Json& json) const;
  std::vector<int64_t> StoredNumbers(const std::string& name, size_t count) const;
  void ApplyToList(const std::string& name, const Engine::Json& change);

  Engine::Json stored;
  std::map<std::string, Place> places;  // what was asked for
};

}  // namespace Standin
