/*
 * Reads and writes the player's quest selection, event-map levels and known areas in the local
 * database; these functions keep nothing between calls, so each one goes back to the stored rows.
 */
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"

namespace Varek::Model::QuestOutBattle {

void QuestUserStoredDataModelRepository::UpdateNextQuestMapGroupType() {
  Row row = GetRecord();
  // The increment comes first, so both fields get the same number: from 2, both become 3.
  // DoneMapReleaseEffect compares exactly these two.
  row.newReleaseMapGroupType = ++row.questMapGroupType;
  UpdateRecord(row);
}

std::vector<QuestUserStoredEventMapRecord> QuestUserStoredEventMapDataModelRepository::GetAllRecord() {
  return Rdb::Instance().GetDataSync<QuestUserStoredEventMapRecord>().Copy();
}

QuestUserStoredEventMapRecord QuestUserStoredEventMapDataModelRepository::GetRecordByQuestMapGroupType(int group) {
  for (const auto& row : GetAllRecord())
    if (row.questMapGroupType == group) return row;
  // No row matched, so this read also writes. Just the group is set; the level keeps the record's
  // default.
  const QuestUserStoredEventMapRecord fresh{.questMapGroupType = group};
  Rdb::Instance().RegistrationDataAtLocalDB(fresh);
  return fresh;
}

void QuestUserStoredEventMapDataModelRepository::Upsert(int group, int level) {
  Rdb::Instance().RegistrationDataAtLocalDB(
      QuestUserStoredEventMapRecord{.questMapGroupType = group, .questLevelType = level});
}

std::vector<QuestUserKnownAreaDataModel> QuestUserKnownAreaDataModelRepository::GetAll() {
  return Rdb::Instance().GetDataSync<QuestUserKnownAreaDataRecord>().Copy();
}

void QuestUserKnownAreaDataModelRepository::InsertOrReplace(const std::vector<int>& questAreaMstIds) {
  std::vector<QuestUserKnownAreaDataRecord> rows;
  for (const int id : questAreaMstIds) rows.push_back({.questAreaMstId = id});
  Rdb::Instance().RegistrationDataAtLocalDB(rows);
}

}  // namespace Varek::Model::QuestOutBattle
