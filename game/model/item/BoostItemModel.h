#pragma once
#include "game/model/item/ItemDataModel.h"
#include "game/model/item/ItemMstModel.h"

namespace Varek::Model::Item {

using Data::Item::BoostItemRecord;

// A boost that has been started. Its times are on this device's clock.
class BoostItemDataModel : public Mst::MstModel<BoostItemRecord> {
 public:
  using MstModel::MstModel;

  int ItemMstId() const { return (*this)->effectItemMstId; }
  ItemEffectType EffectType() const { return static_cast<ItemEffectType>((*this)->effectType); }
  DateTime StartTime() const;
  DateTime EndTime() const;
  bool IsBoost() const;         // whether it runs now
  TimeSpan RemainTime() const;  // negative after its end
};

struct BoostItemDataModelRepository {
  // Asks the server each time that no boost is stored.
  static RoutineOf<Loaded<BoostItemDataModel>> GetAllFromCacheOrDownload(ApiErrors onError = {});
  static std::vector<BoostItemDataModel> GetAll(const Predicate& predicate = {});
  static BoostItemDataModel GetByEffectType(ItemEffectType effectType);
  static void UpdateRecordList(const std::vector<BoostItemRecord>& boostItemList);  // replaces them all
};

// The server's leave to use a boost item now.
class CanUseBoostItemDataModel : public Mst::MstModel<Data::Item::CanUseBoostItemRecord> {
 public:
  using MstModel::MstModel;

  bool Exists() const { return static_cast<bool>(*this); }
  bool CanUse() const { return Exists(); }
};

struct CanUseBoostItemDataModelRepository {
  static CanUseBoostItemDataModel GetByItemMstId(int itemMstId);
};

// One boost item as the panel of the quest screens sees it, in a Ptr.
class BoostItemModel {
 public:
  BoostItemModel(Item::BoostItemDataModel boost, Item::ItemDataModel holding, Item::ItemMstModel master,
                 CanUseBoostItemDataModel leave)
      : boost(std::move(boost)), holding(std::move(holding)), master(std::move(master)), leave(std::move(leave)) {}

  // The boost that this item has started, or none.
  const Item::BoostItemDataModel& BoostItemDataModel() const { return boost; }
  void SetBoostItemDataModel(Item::BoostItemDataModel value) { boost = std::move(value); }
  const Item::ItemDataModel& ItemDataModel() const { return holding; }
  void SetItemDataModel(Item::ItemDataModel value) { holding = std::move(value); }
  const Item::ItemMstModel& ItemMstModel() const { return master; }
  void SetItemMstModel(Item::ItemMstModel value) { master = std::move(value); }

  bool IsBoost() const { return boost && boost.IsBoost(); }
  int Num() const { return std::max(holding.OrBlank().num, 0); }
  int NumWhenUsed() const { return std::max(Num() - 1, 0); }
  bool HaveItem() const { return Num() > 0; }
  bool CanUseItem() const { return HaveItem() && leave.CanUse(); }
  std::string CanNotUseItemText() const;  // empty when it can

 private:
  Item::BoostItemDataModel boost;
  Item::ItemDataModel holding;
  Item::ItemMstModel master;
  CanUseBoostItemDataModel leave;
};

// Reads the local tables: holdings and boosts should have been fetched.
struct BoostItemModelFactory {
  // One for each item with this effect that is valid now.
  static std::vector<Ptr<BoostItemModel>> CreateAll(ItemEffectType effectType);
  // The first item with this effect, valid or not, and the boost of this effect, whichever item started it.
  static Ptr<BoostItemModel> Create(ItemEffectType effectType);
};

}  // namespace Varek::Model::Item

namespace Varek {
using Model::Item::BoostItemDataModel;
using Model::Item::BoostItemDataModelRepository;
using Model::Item::BoostItemModel;
using Model::Item::BoostItemModelFactory;
}  // namespace Varek
