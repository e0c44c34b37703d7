/*
 * Builds the boost items that the container shows, by joining four things: the started boost, the
 * player's holding, the item master and the server's leave to use it. The factory finds the
 * masters by effect, and Join then looks up holding and leave by the master's id. Besides this,
 * the repositories load, read and store the boosts, and the data model converts their times from
 * Japanese time before it compares them with now.
 */
#include "game/model/item/BoostItemModel.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/net/item/ItemApi.h"

namespace Varek::Model::Item {

// The quests' panel asks for three rows for each boost item, and each read of a file takes half a millisecond.
template <class Model, class Record>
static Model FindInMemory(int Record::* column, int value) {
  const auto rows = ReadSmallTable<Record>();
  const auto found = std::ranges::find(rows, value, column);
  // Without a match the model is empty, so callers must test it before they look into its row.
  return found == rows.end() ? Model() : Model(rows.Share(found - rows.begin()));
}

DateTime BoostItemDataModel::StartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->startTime); }
DateTime BoostItemDataModel::EndTime() const { return ServerTime::GetConvertTimeFromJst((*this)->endTime); }
// The elapsed time is negative before the end, hence the minus: ten seconds before the end it is
// -10, and this returns 10.
TimeSpan BoostItemDataModel::RemainTime() const { return -DateUtil::GetElapsedTimeSince(EndTime()); }

bool BoostItemDataModel::IsBoost() const {
  const DateTime now = ServerTime::Now();
  // The end itself is excluded: a boost from 10:00 to 10:30 runs at 10:00 but no longer at 10:30.
  return StartTime() <= now && now < EndTime();
}

RoutineOf<Loaded<BoostItemDataModel>> BoostItemDataModelRepository::GetAllFromCacheOrDownload(ApiErrors onError) {
  return LoadModels<BoostItemDataModel>(ItemApi::GetBoostItem, std::move(onError));
}

std::vector<BoostItemDataModel> BoostItemDataModelRepository::GetAll(const Predicate& predicate) {
  return ReadModels<BoostItemDataModel>(predicate);
}

BoostItemDataModel BoostItemDataModelRepository::GetByEffectType(ItemEffectType effectType) {
  return ReadModelBy<BoostItemDataModel>(&BoostItemRecord::effectType, static_cast<int>(effectType));
}

void BoostItemDataModelRepository::UpdateRecordList(const std::vector<BoostItemRecord>& boostItemList) {
  StoreAnswer(boostItemList, tablesOf<BoostItemRecord>);
}

CanUseBoostItemDataModel CanUseBoostItemDataModelRepository::GetByItemMstId(int itemMstId) {
  return FindInMemory<CanUseBoostItemDataModel>(&Data::Item::CanUseBoostItemRecord::itemMstId, itemMstId);
}

std::string BoostItemModel::CanNotUseItemText() const {
  // Must come first: CanUseItem is also false without items, and the second text would then give
  // the wrong reason.
  if (!HaveItem()) return QuestOutBattleDefine::haveNoBoostItemText();
  return CanUseItem() ? "" : QuestOutBattleDefine::canNotUseBoostItemInConbinationText();
}

static Ptr<BoostItemModel> Join(const BoostItemDataModel& boost, const ItemMstModel& master) {
  // Without a master there is no id to look up the other two by. The boost is kept all the same,
  // so the item can still count as running.
  if (!master) return MakePtr<BoostItemModel>(boost, ItemDataModel(), master, CanUseBoostItemDataModel());
  return MakePtr<BoostItemModel>(boost, FindInMemory<ItemDataModel>(&ItemDataRecord::itemMstId, master->itemMstId),
                                 master, CanUseBoostItemDataModelRepository::GetByItemMstId(master->itemMstId));
}

std::vector<Ptr<BoostItemModel>> BoostItemModelFactory::CreateAll(ItemEffectType effectType) {
  const auto masters = ItemMstModelRepository::GetAllByEffectType(effectType, true);
  if (!masters) return {};
  std::vector<Ptr<BoostItemModel>> items;
  for (const ItemMstModel& master : *masters) {
    auto boost = FindInMemory<BoostItemDataModel>(&BoostItemRecord::effectItemMstId, master->itemMstId);
    // The row was found by item alone. A boost of another effect is dropped, or the item would
    // seem to run under this one.
    if (boost && boost.EffectType() != effectType) boost = {};
    items.push_back(Join(boost, master));
  }
  return items;
}

Ptr<BoostItemModel> BoostItemModelFactory::Create(ItemEffectType effectType) {
  return Join(BoostItemDataModelRepository::GetByEffectType(effectType),
              ItemMstModelRepository::GetByEffectType(effectType));
}

}  // namespace Varek::Model::Item
