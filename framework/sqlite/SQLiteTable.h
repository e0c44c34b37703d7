#pragma once
#include "framework/sqlite/Predicate.h"

namespace Korvo {

// What a field is in its column. One that can hold several values has none: std::logic_error.
SQLiteValue ToColumn(const void* field, const ValueType& type);

// The table of a record class: named after the class, with a column for each field. Date-times are kept as ticks.
class SQLiteTable {
 public:
  SQLiteTable(SQLiteConnection& connection, const RecordType& record);

  bool Exists();
  // Makes the table; one that exists gets columns for the fields that the class gained since.
  void Create();
  void Drop();
  void DropIfExists();
  // A row with the same primary key is replaced.
  void InsertOrReplace(const void* records, size_t count);
  void Delete(const std::vector<SQLiteValue>& primaryKeys);
  void Delete(const Predicate& predicate);
  SQLiteValue PrimaryKeyOf(const void* record) const;

  // Fills the record that `append` gives for each row, in the table's order.
  void Read(const Predicate& predicate, const std::function<void*()>& append);
  int64_t Count(const Predicate& predicate);

 private:
  const Field& Key() const;

  SQLiteConnection& connection;
  const RecordType& record;
  const std::string name;  // quoted
};

}  // namespace Korvo
