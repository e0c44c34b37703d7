#pragma once
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/shop/ItemShopCountDataRecord.h"
#include "game/model/common/OwnedRows.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Shop {

using Counters = std::vector<ItemShopCountDataRecord>;

// An entry of the item shop: entry->price, entry.CanBuy(counters). Its columns' times are Japan's.
class ItemShopMstModel : public Mst::MstModel<Data::Mst::ItemShopMstRecord> {
 public:
  enum class SaleType { Normal = 1, Special };
  enum class PaymentType { Coin = 1, Money, Item };
  enum class CountLimitType { NoLimitCount, PeriodCountLimit, DailyLimitCount };

  using MstModel::MstModel;

  SaleType ItemSaleType() const { return static_cast<SaleType>((*this)->saleType); }
  PaymentType ItemPaymentType() const { return static_cast<PaymentType>((*this)->paymentType); }
  CountLimitType ItemCountLimitType() const { return static_cast<CountLimitType>((*this)->countLimitType); }
  bool IsLimited() const { return ItemSaleType() == SaleType::Special; }
  bool IsNoLimitCount() const { return ItemCountLimitType() == CountLimitType::NoLimitCount; }
  bool IsPeriodCountLimit() const { return ItemCountLimitType() == CountLimitType::PeriodCountLimit; }
  bool IsDailyCountLimit() const { return ItemCountLimitType() == CountLimitType::DailyLimitCount; }
  // A special entry stands in for a normal one, and both have one identity in the list.
  int GetUniqueId() const { return IsLimited() ? (*this)->normalItemShopMstId : (*this)->itemShopMstId; }

  // On this device's clock.
  DateTime ConvertStartTime() const;
  DateTime ConvertEndTime() const;
  bool IsValid() const;
  bool IsNew() const;        // for three days
  bool IsLastDate() const;   // a daily limit doesn't begin anew any more
  bool IsPermanent() const;  // it never ends

  // Both read this entry's counters alone.
  int GetPurchaseCount(const Counters& counters) const;
  // A daily limit that is used up opens again, so it doesn't forbid anything before its last day.
  bool CanBuy(const Counters& counters) const;
};

struct ItemShopMstModelRepository : Mst::MstRepository<ItemShopMstModel> {
  static std::vector<ItemShopMstModel> GetItemShopMstModelList() { return GetAll(); }
  // What is sold now. An entry without times is always sold.
  static std::vector<ItemShopMstModel> GetAllNormalSale() { return GetSale(ItemShopMstModel::SaleType::Normal); }
  static std::vector<ItemShopMstModel> GetAllSpecialSale() { return GetSale(ItemShopMstModel::SaleType::Special); }

 private:
  static std::vector<ItemShopMstModel> GetSale(ItemShopMstModel::SaleType type);
};

// One content of an entry.
using ItemShopDetailMstModel = Mst::MstModel<Data::Mst::ItemShopDetailMstRecord>;
using ItemShopDetailMstModelRepository = Mst::MstRepository<ItemShopDetailMstModel>;

struct ItemShopCountDataModelRepository {
  static Counters GetAll();
  static std::optional<ItemShopCountDataRecord> GetByItemCountDataId(int itemShopCountDataId);
  // The counters, fetched when the device knows none; every purchase then brings its own. None when that fails.
  //   const auto counters = co_await ItemShopCountDataModelRepository::GetItemShopCountDataModelList(ShowErrors());
  static RoutineOf<std::optional<Counters>> GetItemShopCountDataModelList(ApiErrors onError = {});
  static void DebugDeleteItemShopCountDataRecord() { Rdb::Instance().DeleteAll<ItemShopCountDataRecord>(); }
};

}  // namespace Varek::Model::Shop

namespace Varek {
using Model::Shop::ItemShopCountDataModelRepository;
using Model::Shop::ItemShopDetailMstModel;
using Model::Shop::ItemShopDetailMstModelRepository;
using Model::Shop::ItemShopMstModel;
using Model::Shop::ItemShopMstModelRepository;
}  // namespace Varek
