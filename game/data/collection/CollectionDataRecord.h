#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Collection {

// Something that the player has obtained at some time. The server keeps these; the device doesn't store them.
struct CollectionDataRecord : RecordBase {
  int objectType{};  // Model::Card::CollectionObjectType
  int objectId{}, objectMaxLv{};
  std::string createdTime;

  RECORD(CollectionDataRecord, objectType, objectId, objectMaxLv, createdTime)
};

}  // namespace Varek::Data::Collection
