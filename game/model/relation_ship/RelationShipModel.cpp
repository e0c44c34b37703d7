#include "game/model/relation_ship/RelationShipModel.h"

#include "framework/http/util/ServerTime.h"

namespace Varek::Model::RelationShip {

DateTime RelationShipModel::LastAccessTime() const { return ServerTime::GetConvertTimeFromJst(lastAccessTime); }
DateTime RelationShipModel::CreatedTime() const { return ServerTime::GetConvertTimeFromJst(createdTime); }
DateTime RelationShipModel::UpdatedTime() const { return ServerTime::GetConvertTimeFromJst(updatedTime); }

std::vector<RelationShipModel> RelationShipModelFactory::CreateModelList(
    const std::vector<RelationShipRecord>& records) {
  std::vector<RelationShipModel> models;
  for (const RelationShipRecord& record : records) models.push_back(Create(record));
  return models;
}

}  // namespace Varek::Model::RelationShip
