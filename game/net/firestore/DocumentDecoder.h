#pragma once
#include <atomic>

#include "engine/data/Json.h"
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Net::Firestore {

// Fills records from cloud documents by the names of their fields. Unlike FromJson it converts between numbers, texts
// and truth values, takes a map for a list and a list for a map, and never fails as a whole: what can't be decoded is
// logged and leaves that one field as it was. In a list of records, an element that is no map is a blank record, or
// none where the element is a std::optional. Safe from any thread.
struct DocumentDecoder {
  static inline std::atomic<bool> isShowNotContainLog = false;  // names each field that a document lacks

  static void FillRecord(const Json& document, void* record, const RecordType& type);
  // Documents by their ids. A list or map gets a record of each; a record's fields are the documents of their names.
  static void FillCollection(const Json& documents, void* value, const ValueType& type);
};

}  // namespace Varek::Net::Firestore
