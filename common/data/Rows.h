#pragma once
#include <vector>

#include "common/LuskoCommon.h"
#include "engine/core/Ptr.h"
#include "engine/data/Record.h"

namespace LuskoCommon {

// The rows of a read, in the table's order. They never change and are shared by everyone who got the same ones; copying
// this costs nothing.
template <class T>
class Rows {
 public:
  using value_type = T;

  Rows() : Rows(std::make_shared<const std::vector<T>>()) {}
  explicit Rows(std::shared_ptr<const std::vector<T>> rows) : rows(std::move(rows)) {}

  auto begin() const { return rows->begin(); }
  auto end() const { return rows->end(); }
  size_t size() const { return rows->size(); }
  bool empty() const { return rows->empty(); }
  const T& operator[](size_t index) const { return rows->at(index); }

  // A row to keep, without a copy.
  Ptr<const T> Share(size_t index) const { return std::shared_ptr<const T>(rows, &rows->at(index)); }
  std::vector<T> Copy() const { return *rows; }

 private:
  std::shared_ptr<const std::vector<T>> rows;
};

// The same for the store, which reads rows of every class.
struct AnyRows {
  std::shared_ptr<void> rows;
  const ValueType* type = nullptr;

  template <class T>
  static AnyRows Make() {
    return Of<T>({});
  }
  template <class T>
  static AnyRows Of(std::vector<T> rows) {
    return {std::make_shared<std::vector<T>>(std::move(rows)), &valueType<std::vector<T>>};
  }
  template <class T>
  Rows<T> As() const {
    return Rows<T>(std::static_pointer_cast<const std::vector<T>>(rows));
  }

  const RecordType& Record() const { return *type->element->record; }
  Elements All() const { return type->Held(rows.get()); }
  void* Append() const {
    const Elements grown = type->Resize(rows.get(), All().count + 1);
    return grown[grown.count - 1];
  }
};

}  // namespace LuskoCommon
