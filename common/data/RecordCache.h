#pragma once
#include "common/data/RecordBase.h"
#include "common/data/Rows.h"
#include "framework/sqlite/Predicate.h"

namespace LuskoCommon {

// Keeps the rows of one record class in memory: the whole table, or before that is read, what single predicates
// selected. Keeps nothing for classes outside CachedRecordBase, and never an empty result. Safe from any thread.
class RecordCache {
 public:
  static RecordCache& Of(const RecordType& record);
  static void Delete(const RecordType& record) { Of(record).Delete(); }
  static void Clear();  // those of all classes

  std::optional<AnyRows> Get(const Predicate& predicate) const;

  // The version is the one that held when the reading began: rows that were read before a change are not kept.
  void Save(const AnyRows& rows, const Predicate& predicate, int64_t version);
  int64_t Version() const;

  void Delete();

 private:
  // Known by the predicate itself. One that nobody holds any more can't be asked for again.
  struct Part {
    std::weak_ptr<const Predicate::Condition> condition;
    AnyRows rows;
  };

  explicit RecordCache(const RecordType& record);
  void Empty();

  const bool isCached;
  std::optional<AnyRows> allCache;
  std::vector<Part> partCache;
  int64_t version = 0;
};

}  // namespace LuskoCommon
