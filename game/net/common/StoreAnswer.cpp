/*
 * Brings the local tables in line with an answer: first the named tables are emptied, then the
 * answer is searched for records, and the rows found are registered table by table. The answer
 * comes as a bare pointer with its type, so one body serves every kind of answer.
 */
#include "game/net/common/StoreAnswer.h"

#include <algorithm>

#include "common/data/FindRecords.h"
#include "common/data/Rdb.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/storage/CardStorageDataRecord.h"

namespace Varek::Net::Http::Common {

namespace {

constexpr auto& fetchedWhenEmpty = tablesOf<Data::Card::CardDataRecord, Data::Storage::CardStorageDataRecord,
                                            Data::Character::CharacterDataRecord, Data::Item::ItemDataRecord>;

bool Contains(Tables tables, const RecordType& table) { return std::ranges::find(tables, &table) != tables.end(); }

bool HasRows(const RecordType& table) {
  try {
    return Rdb::Instance().GetCountSync(table) > 0;
  } catch (const SQLiteException&) {
    return false;  // a table that was dropped can't be counted
  }
}

}  // namespace

void StoreAnswer(const void* answer, const ValueType& type, Tables dropped) {
  // Must come before the search, or the rows just stored would be deleted again.
  for (const RecordType* table : dropped) Rdb::Instance().DeleteAll(*table);
  FindRecords(answer, type, RecordTypeOf<RecordBase>(), [&](const RecordType& table, const void* rows, size_t count) {
    // A dropped table is empty by now, so without the second test a whole list would be skipped
    // like a single row.
    if (Contains(fetchedWhenEmpty, table) && !Contains(dropped, table) && !HasRows(table)) return;
    Rdb::RegisterRows(table, rows, count);
  });
}

}  // namespace Varek::Net::Http::Common
