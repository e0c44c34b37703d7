#pragma once
#include <exception>
#include <functional>
#include <span>

#include "common/data/Rows.h"
#include "framework/common/KorvoSingleton.h"
#include "framework/sqlite/Predicate.h"

namespace LuskoCommon {

// The local tables: each class derived from RecordBase has one, in a database file of its own.
//
//   for (const CardDataRecord& card : Rdb::Instance().GetDataSync<CardDataRecord>(Where(&CardDataRecord::level) > 10))
//
// Safe from any thread, except GetDataAsync, which belongs to the main thread.
class Rdb : public KorvoSingleton<Rdb> {
 public:
  using ErrorCallback = std::function<void(std::exception_ptr)>;

  // Empty, with a line in the log, when the table can't be read; most often it does not exist yet.
  template <class T>
  Rows<T> GetDataSync(const Predicate& predicate = {}) {
    return Read(AnyRows::Make<T>(), predicate).template As<T>();
  }
  // Calls onSuccess at once when the rows are in memory, else in a later frame; a missing table has no rows.
  template <class T>
  void GetDataAsync(const Predicate& predicate, std::function<void(Rows<T>)> onSuccess, ErrorCallback onError = {}) {
    ReadAsync(
        AnyRows::Make<T>(), predicate,
        [onSuccess = std::move(onSuccess)](const AnyRows& rows) {
          if (onSuccess) onSuccess(rows.As<T>());
        },
        std::move(onError));
  }
  // Throws when the table can't be read.
  template <class T>
  int64_t GetCountSync(const Predicate& predicate = {}) {
    return GetCountSync(RecordTypeOf<T>(), predicate);
  }
  int64_t GetCountSync(const RecordType& record, const Predicate& predicate = {});

  // Stores every record that the data holds: the record itself, an array of them, or those in the fields of an answer,
  // however deep; lists are passed over. Makes missing tables. Records with a known primary key replace the old ones.
  // Failures are logged, not thrown.
  template <class T>
  void RegistrationDataAtLocalDB(const T& data) {
    Register(&data, valueType<T>);
  }
  // The same for what FindRecords has found.
  static void RegisterRows(const RecordType& record, const void* rows, size_t count);
  // Stores rows of one class, all or none of them; with replacesAll they are the whole table from then on. Throws.
  void StoreTable(const AnyRows& rows, bool replacesAll);
  // Stores one record, which may come as an optional. Throws, also when the table was dropped: it is made here only
  // together with its file.
  template <class T>
  void LocalInsertData(const T& record) {
    Insert(&record, valueType<T>);
  }

  // Deleting from a table that does not exist is logged; database errors are thrown.
  template <class T, class Key>
  void Delete(const Key& primaryKey) {
    DeleteKey(RecordTypeOf<T>(), &primaryKey, valueType<Key>);
  }
  template <class T>
  void Delete(const Predicate& predicate) {
    DeleteMatching(RecordTypeOf<T>(), predicate);
  }
  template <class T>
  void DeleteList(std::span<const T> records) {
    DeleteRecords(RecordTypeOf<T>(), records.data(), records.size());
  }

  // Drops the table; the next registration makes it anew.
  template <class T>
  void DeleteAll() {
    DropTable(RecordTypeOf<T>());
  }
  // The same, but says nothing when there is no table.
  void DeleteAll(const RecordType& recordType);

  // Deletes the database files, once no other thread uses one. Only this may do it: a file that vanishes under an open
  // connection takes its successor with it.
  void DeleteAllLocalDBFile();
  void DeleteAllLocalDBFile(const std::vector<std::string>& ignoreExtensions);
  void ClearRecordCache();

  static const std::vector<std::string>& IgnoreExtensionList();  // of sounds and movies

 private:
  AnyRows Read(AnyRows fresh, const Predicate& predicate);
  void ReadAsync(AnyRows fresh, const Predicate& predicate, std::function<void(const AnyRows&)> onSuccess,
                 ErrorCallback onError);
  void Register(const void* data, const ValueType& type);
  void Insert(const void* data, const ValueType& type);
  void DeleteKey(const RecordType& record, const void* key, const ValueType& type);
  void DeleteMatching(const RecordType& record, const Predicate& predicate);
  void DeleteRecords(const RecordType& record, const void* records, size_t count);
  void DropTable(const RecordType& record);
};

}  // namespace LuskoCommon
