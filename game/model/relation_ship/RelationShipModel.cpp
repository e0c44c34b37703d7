/*
 * Makes models of stored rows about other players and converts their times from Japan's clock. The
 * conversion happens at each call, so the record's own fields keep Japan's time and must not be
 * mixed with these results. Both list functions pass each row through Create and keep the order of
 * the rows.
 */
#include "game/model/relation_ship/RelationShipModel.h"

#include "common/data/Rdb.h"
#include "framework/http/util/ServerTime.h"

namespace Varek::Model::RelationShip {

DateTime RelationShipModel::LastAccessTime() const { return ServerTime::GetConvertTimeFromJst(lastAccessTime); }
DateTime RelationShipModel::CreatedTime() const { return ServerTime::GetConvertTimeFromJst(createdTime); }
DateTime RelationShipModel::UpdatedTime() const { return ServerTime::GetConvertTimeFromJst(updatedTime); }

std::vector<RelationShipModel> RelationShipModelFactory::CreateModelList(
    const std::vector<RelationShipRecord>& records) {
  std::vector<RelationShipModel> models;
  // Create takes its record by value, so the caller's rows stay untouched.
  for (const RelationShipRecord& record : records) models.push_back(Create(record));
  return models;
}

std::vector<RelationShipModel> RelationShipModelRepository::GetAll() {
  std::vector<RelationShipModel> models;
  for (const RelationShipRecord& row : Rdb::Instance().GetDataSync<RelationShipRecord>())
    models.push_back(RelationShipModelFactory::Create(row));
  return models;
}

void RelationShipDataModelRepository::DebugDeletePresentBoxDataRecord() {
  Rdb::Instance().DeleteAll<RelationShipDataRecord>();
}

}  // namespace Varek::Model::RelationShip
