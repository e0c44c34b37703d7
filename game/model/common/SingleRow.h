#pragma once
#include "common/data/Rdb.h"
#include "game/Varek.h"

namespace Varek::Model::Common {

// Makes these rows the whole table, in one transaction. A failure is logged, and leaves the table as it was.
void ReplaceTable(const AnyRows& rows);

// A table that holds one row, or none yet.
template <class Record>
struct SingleRow {
  static std::optional<Record> Find() {
    const auto rows = Rdb::Instance().GetDataSync<Record>();
    return rows.empty() ? std::nullopt : std::optional(rows[0]);
  }
  // A fresh record, which is not written, while there is none.
  static Record GetRecord() { return Find().value_or(Record()); }
  static void UpdateRecord(const Record& record) { ReplaceTable(AnyRows::Of<Record>({record})); }
  static void Delete() { Rdb::Instance().DeleteAll(RecordTypeOf<Record>()); }

 protected:
  template <class Field, class Value>
  static void Set(Field Record::* field, Value value) {
    Record record = GetRecord();
    record.*field = static_cast<Field>(value);
    UpdateRecord(record);
  }
};

}  // namespace Varek::Model::Common
