#pragma once
#include "engine/core/Ptr.h"
#include "engine/data/Record.h"
#include "framework/sqlite/SQLiteConnection.h"

namespace Korvo {

// A condition on the fields of a record class, which the database evaluates:
//   Where(&CardMstRecord::rarity) >= 4 && Where(&CardMstRecord::name).StartsWith(word)
// Copies are the same predicate; another one with the same condition is not.
class Predicate {
 public:
  struct Condition {
    std::string sql;
    std::vector<std::variant<std::monostate, int64_t, double, std::string>> values;  // for its question marks
  };

  Predicate() = default;  // none: every row
  explicit Predicate(Condition condition) : condition(MakePtr<const Condition>(std::move(condition))) {}

  explicit operator bool() const { return static_cast<bool>(condition); }
  const Ptr<const Condition>& Get() const { return condition; }

  // " where …", or nothing for every row.
  std::string Clause() const { return condition ? " where " + condition->sql : ""; }
  void BindTo(SQLiteStatement& statement) const;

  friend Predicate operator&&(const Predicate& a, const Predicate& b) { return Join(a, " and ", b); }
  friend Predicate operator||(const Predicate& a, const Predicate& b) { return Join(a, " or ", b); }

 private:
  static Predicate Join(const Predicate& a, const char* word, const Predicate& b);
  Ptr<const Condition> condition;
};

class ColumnName {
 public:
  ColumnName(const RecordType& record, size_t offset);
  Predicate Compare(const char* comparison, const void* value, const ValueType& type) const;

 private:
  std::string quoted;
};

// A field in a condition; none equals none.
template <class T>
class ColumnOf {
 public:
  explicit ColumnOf(ColumnName name) : name(std::move(name)) {}

  Predicate operator==(const T& value) const { return name.Compare("is", &value, valueType<T>); }
  Predicate operator!=(const T& value) const { return name.Compare("is not", &value, valueType<T>); }
  Predicate operator<(const T& value) const { return name.Compare("<", &value, valueType<T>); }
  Predicate operator<=(const T& value) const { return name.Compare("<=", &value, valueType<T>); }
  Predicate operator>(const T& value) const { return name.Compare(">", &value, valueType<T>); }
  Predicate operator>=(const T& value) const { return name.Compare(">=", &value, valueType<T>); }

  // Latin letters match regardless of case; "%" and "_" in the word stand for any text and any character.
  Predicate StartsWith(const std::string& word) const {
    const std::string pattern = word + "%";
    return name.Compare("like", &pattern, valueType<std::string>);
  }

 private:
  ColumnName name;
};

template <class Record, class T>
ColumnOf<T> Where(T Record::* field) {
  return ColumnOf<T>(ColumnName(RecordTypeOf<Record>(), __builtin_bit_cast(ptrdiff_t, field)));
}

}  // namespace Korvo
