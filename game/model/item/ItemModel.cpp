/*
 * Pairs item masters with the player's holdings and judges whether an item meant for one job is
 * still of use. The master leads: lists run over the masters, so one without a holding counts 0,
 * and a holding without a master is left out. The arcana checks work on the lists their caller
 * passes in, while the factory and the repository read the local tables.
 */
#include "game/model/item/ItemModel.h"

#include <algorithm>
#include <unordered_map>

#include "game/data/user/UserConfigValue.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::Model::Item {

namespace {

constexpr int silverMedalItemMstId = 4;

template <class Model>
Model FindItem(const std::vector<Model>& models, int itemMstId) {
  // The first match wins. An unknown id gives an empty model, which callers test or read through
  // OrBlank.
  const auto found = std::ranges::find(models, itemMstId, [](const Model& model) { return model->itemMstId; });
  return found == models.end() ? Model() : *found;
}

bool IsForOneJob(const ItemMstModel& item) { return item.IsArcanaItem() || item.IsJobAwakenedItem(); }

Ptr<CharacterModel> FindJobOf(const ItemMstModel& item, const ItemModel::Jobs& jobs) {
  // The two sorts of item name their job in different columns, so this is meant for items that
  // pass IsForOneJob.
  const int id = item.IsJobAwakenedItem() ? item->jobAwakeningCharacterMstId : item->limitBreakCharacterMstId;
  const auto found = std::ranges::find(jobs, id, [](const auto& job) { return job->CharacterMstId(); });
  return found == jobs.end() ? nullptr : *found;
}

std::vector<Ptr<ItemModel>> JoinWithAllMasters(const ItemModel::Holdings& holdings) {
  std::unordered_map<int, ItemDataModel> byItem;
  // try_emplace keeps the first row of an item: rows with 3 and 5 of the same one count as 3, not
  // 8.
  for (const ItemDataModel& holding : holdings) byItem.try_emplace(holding->itemMstId, holding);
  // The map's [] adds an empty holding for an id the player has no row of, which is how such a
  // master gets its count of 0.
  std::vector<Ptr<ItemModel>> items;
  for (const ItemMstModel& master : ItemMstModelRepository::GetAll())
    items.push_back(MakePtr<ItemModel>(master, byItem[master->itemMstId]));
  return items;
}

}  // namespace

std::string ItemModel::Description() const {
  return LocalizeUtils::CheckAndReplaceRemainTime(master->description, EndTime(), false);
}

bool ItemModel::IsCleanItem(int itemMstId, const Data::User::UserConfigValue& userConfig) {
  return itemMstId == userConfig.cleanItemMstId;
}

bool ItemModel::IsVisibleOtherPayItem(const ItemDataModel& itemDataModel, const ItemMstModel& itemMstModel) {
  // Both models are tested first because the later conditions look into them. With 19 held the
  // item stays hidden; with 20 it shows, provided that its master is valid and the content is
  // available.
  return itemDataModel && itemMstModel && itemMstModel.IsValid() && itemDataModel->num >= minVisibleOtherPayItemPrice &&
         ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockVozCrystalCanUse);
}

ItemModel::ArcanaValidType ItemModel::GetArcanaValidType(int objectId, const Masters& itemMstModelList,
                                                         const Holdings& itemDataModelList,
                                                         const Jobs& characterModelList) {
  const ItemMstModel item = FindItem(itemMstModelList, objectId);
  if (!item) return ArcanaValidType::None;
  if (!IsForOneJob(item)) return ArcanaValidType::Valid;
  // Possession is tested before use, so an item that is still held answers AlreadyPossession even
  // if its job has already had the benefit.
  if (FindItem(itemDataModelList, objectId).OrBlank().num > 0) return ArcanaValidType::AlreadyPossession;
  const auto job = FindJobOf(item, characterModelList);
  // The comparison is strict: an arcana with limitBreakCount 2 is still valid for a job at 2 and
  // used for one at 3. If the player lacks the job, the item stays valid.
  const bool isUsed =
      job && (item.IsArcanaItem() ? job->LimitBreakCount() > item->limitBreakCount : job->IsJobAwakening());
  return isUsed ? ArcanaValidType::AlreadyUse : ArcanaValidType::Valid;
}

bool ItemModel::IsNotValidArcanaItem(int objectType, int objectId, const Masters& itemMstModelList,
                                     const Holdings& itemDataModelList, const Jobs& characterModelList) {
  // For an object that is no item this is false and the id is not looked up. An item without a
  // master is None and therefore counts as not valid.
  return ObjectModel::IsItemObject(objectType) && GetArcanaValidType(objectId, itemMstModelList, itemDataModelList,
                                                                     characterModelList) != ArcanaValidType::Valid;
}

int ItemModel::IsJobPossessionIfArcana(const Masters& itemMstModelList, int itemMstId, const Jobs& characterModelList) {
  const ItemMstModel item = FindItem(itemMstModelList, itemMstId);
  // An id that is not in the masters also gives -1, so 0 always means that the item is known and
  // its job is missing.
  if (!item || !IsForOneJob(item)) return -1;
  const auto job = FindJobOf(item, characterModelList);
  return job ? job->CharacterMstId() : 0;
}

Ptr<ItemModel> ItemModelFactory::Create(const ItemMstModel& master) {
  if (!master) return {};
  return MakePtr<ItemModel>(master, ItemDataModelRepository::GetByItemMstId(master->itemMstId));
}

Ptr<ItemModel> ItemModelFactory::Create(const ItemDataRecord& holding) {
  const ItemMstModel master = ItemMstModelRepository::GetByItemMstId(holding.itemMstId);
  if (!master) return {};
  // Takes a copy of the given row, so the count is the one passed in, even if the table says
  // otherwise.
  return MakePtr<ItemModel>(master, ItemDataModel(MakePtr<ItemDataRecord>(holding)));
}

RoutineOf<Loaded<Ptr<ItemModel>>> ItemModelRepository::GetAllFromCacheOrDownload(ApiErrors onError) {
  const auto holdings = co_await ItemDataModelRepository::GetItemModelList(std::move(onError));
  // A failed load is passed on as nullopt. Holdings that loaded but are empty still give a model
  // for each master, with a count of 0.
  if (!holdings) co_return std::nullopt;
  co_return JoinWithAllMasters(*holdings);
}

std::vector<Ptr<ItemModel>> ItemModelRepository::GetAll() {
  return JoinWithAllMasters(ItemDataModelRepository::GetAll());
}

std::vector<Ptr<ItemModel>> ItemModelRepository::GetHoldAll() {
  auto items = GetAll();
  // GetAll also lists what the player does not hold, so those have to go before the sort.
  std::erase_if(items, [](const auto& item) { return item->Count() <= 0; });
  std::ranges::stable_sort(items, {}, [](const auto& item) { return item->ItemMstId(); });
  return items;
}

Ptr<ItemModel> ItemModelRepository::GetByItemMstId(int mstId) {
  // An id below 1 gives null without a lookup; an id that has no master gives null after it.
  return mstId < 1 ? nullptr : ItemModelFactory::Create(ItemMstModelRepository::GetByItemMstId(mstId));
}

Ptr<ItemModel> ItemModelRepository::GetSilverMedalModel() { return GetByItemMstId(silverMedalItemMstId); }

}  // namespace Varek::Model::Item
