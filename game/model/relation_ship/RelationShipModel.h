#pragma once
#include <vector>

#include "game/data/relation_ship/RelationShipRecords.h"
#include "game/model/relation_ship/RelationShipTypes.h"

namespace Varek::Model::RelationShip {

// Another player, as the last answer had them. The times are on this device's clock; those of the record are Japan's.
struct RelationShipModel : RelationShipRecord {
  RelationShipStatusEnum Relationship() const { return ParseRelationShip(relationship); }
  DateTime LastAccessTime() const;
  DateTime CreatedTime() const;  // of the relation
  DateTime UpdatedTime() const;
};

struct RelationShipModelFactory {
  static RelationShipModel Create(RelationShipRecord record) { return {std::move(record)}; }
  static std::vector<RelationShipModel> CreateModelList(const std::vector<RelationShipRecord>& records);
};

// What the local tables hold. The answers about relations are used directly and leave no rows there.
struct RelationShipModelRepository {
  static std::vector<RelationShipModel> GetAll();
};
struct RelationShipDataModelRepository {
  static void DebugDeletePresentBoxDataRecord();  // every relation, in spite of its name
};

}  // namespace Varek::Model::RelationShip
