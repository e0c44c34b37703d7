/*
 * Reads and changes the stored rows that tell how many of an item the player holds.
 * GetItemModelList loads them through the item API, while the others work on local rows or on rows
 * passed in.
 */
#include "game/model/item/ItemDataModel.h"

#include "game/net/item/ItemApi.h"

namespace Varek::Model::Item {

RoutineOf<Loaded<ItemDataModel>> ItemDataModelRepository::GetItemModelList(ApiErrors onError) {
  return LoadModels<ItemDataModel>(ItemApi::GetItemDataList, std::move(onError));
}

std::vector<ItemDataModel> ItemDataModelRepository::GetAll() { return ReadModels<ItemDataModel>(); }

ItemDataModel ItemDataModelRepository::GetByItemDataId(int itemDataId) {
  return ReadModelBy<ItemDataModel>(&ItemDataRecord::itemDataId, itemDataId);
}

ItemDataModel ItemDataModelRepository::GetByItemMstId(int itemMstId) {
  return ReadModelBy<ItemDataModel>(&ItemDataRecord::itemMstId, itemMstId);
}

std::vector<ItemDataModel> ItemDataModelRepository::GetByRecord(const std::vector<ItemDataRecord>& itemDataRecordList) {
  // Copies the rows into a vector of its own, so the models do not refer to the caller's list.
  // Neither the server nor a table is asked.
  return ModelsOf<ItemDataModel>(Rows(std::make_shared<const std::vector<ItemDataRecord>>(itemDataRecordList)));
}

void ItemDataModelRepository::UpdateRecord(const ItemDataRecord& itemDataRecord) { StoreAnswer(itemDataRecord); }
void ItemDataModelRepository::DebugDeleteItemRecord() { Rdb::Instance().DeleteAll<ItemDataRecord>(); }

}  // namespace Varek::Model::Item
