#pragma once
#include "game/data/item/ItemDataRecord.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Item {

using Data::Item::ItemDataRecord;

// How many of an item the player holds: holding->num. None when there is no row.
using ItemDataModel = Mst::MstModel<ItemDataRecord>;

// Only GetItemModelList fetches: until it has, the others may find nothing of what the player holds.
struct ItemDataModelRepository {
  static RoutineOf<Loaded<ItemDataModel>> GetItemModelList(ApiErrors onError = {});

  static std::vector<ItemDataModel> GetAll();
  static ItemDataModel GetByItemDataId(int itemDataId);
  static ItemDataModel GetByItemMstId(int itemMstId);
  static std::vector<ItemDataModel> GetByRecord(const std::vector<ItemDataRecord>& itemDataRecordList);

  static bool IsRecordAvailable(const ItemDataModel& itemDataModel) { return static_cast<bool>(itemDataModel); }
  static int GetNumData(const ItemDataModel& itemDataModel) { return itemDataModel.OrBlank().num; }

  static void UpdateRecord(const ItemDataRecord& itemDataRecord);  // does nothing while the holdings are not known
  static void DebugDeleteItemRecord();
};

}  // namespace Varek::Model::Item

namespace Varek {
using Model::Item::ItemDataModel;
using Model::Item::ItemDataModelRepository;
}  // namespace Varek
