/*
 * Turns comparisons on record fields into SQL text with question marks, keeping the values beside
 * it in the order of the marks, so binding is one walk down the list.
 */
#include "framework/sqlite/Predicate.h"

#include "framework/sqlite/SQLiteTable.h"

namespace Korvo {

void Predicate::BindTo(SQLiteStatement& statement) const {
  if (!condition) return;
  int position = 0;
  for (const auto& value : condition->values)
    statement.Bind(++position, std::visit([](const auto& held) { return SQLiteValue(held); }, value));
}

Predicate Predicate::Join(const Predicate& a, const char* word, const Predicate& b) {
  // The text of a comes first, so its values must too. The brackets keep the grouping: x or y,
  // then joined with z, gives "((x or y) and z)".
  Condition joined{"(" + a.condition->sql + word + b.condition->sql + ")", a.condition->values};
  joined.values.insert(joined.values.end(), b.condition->values.begin(), b.condition->values.end());
  return Predicate(std::move(joined));
}

ColumnName::ColumnName(const RecordType& record, size_t offset) {
  for (const Field& field : record)
    if (field.offset == offset) quoted = SQLiteConnection::Quote(field.Name());
}

Predicate ColumnName::Compare(const char* comparison, const void* value, const ValueType& type) const {
  Predicate::Condition condition{quoted + " " + comparison + " ?", {}};
  std::visit(
      [&](auto held) {
        // ToColumn only views the text, while the predicate may outlive it, so it is copied.
        if constexpr (std::is_same_v<decltype(held), std::string_view>)
          condition.values.emplace_back(std::string(held));
        else
          condition.values.emplace_back(held);
      },
      ToColumn(value, type));
  return Predicate(std::move(condition));
}

}  // namespace Korvo
