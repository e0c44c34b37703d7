#pragma once
#include "game/data/storage/CardStorageDataRecord.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Storage {

// A row of the warehouse by itself. Lists read it through CardDataModel, like a card at hand.
using CardStorageDataModel = Mst::MstModel<Data::Storage::CardStorageDataRecord>;
using CardStorageDataModelRepository = Mst::MstRepository<CardStorageDataModel>;

}  // namespace Varek::Model::Storage
