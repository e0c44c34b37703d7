#pragma once
#include "engine/core/Ptr.h"
#include "game/data/quest_battle/BattleRecords.h"

namespace Varek::Model::QuestBattle {

using namespace Data::QuestBattle;

// A handle on a record of the running battle; one may be none. It copies nothing: member->hp is what the last push
// said, and what is written there is seen by all. When an answer replaces the record, the handle keeps the old one.
template <class Record>
class BattleRecordModel {
 public:
  BattleRecordModel() = default;
  explicit BattleRecordModel(Ptr<Record> record) : record(std::move(record)) {}

  explicit operator bool() const { return static_cast<bool>(record); }
  Record* operator->() const { return &*record; }
  Record& operator*() const { return *record; }
  const Ptr<Record>& Shared() const { return record; }

  friend bool operator==(const BattleRecordModel&, const BattleRecordModel&) = default;

 private:
  Ptr<Record> record;
};

// What the repositories do with the lists of the battle's store.
template <class Model, class Record, class Condition>
Model FindFirst(const std::vector<Ptr<Record>>& records, Condition condition) {
  for (const auto& record : records)
    if (condition(*record)) return Model(record);
  return Model();
}

template <class Model, class Record, class Condition>
std::vector<Model> FindEvery(const std::vector<Ptr<Record>>& records, Condition condition) {
  std::vector<Model> models;
  for (const auto& record : records)
    if (condition(*record)) models.emplace_back(record);
  return models;
}

}  // namespace Varek::Model::QuestBattle
