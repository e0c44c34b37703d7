#pragma once
#include "game/data/shop/ItemShopCountDataRecord.h"
#include "game/data/user/UserDataRecord.h"

namespace Varek::Net::Http::Shop {

struct GetShopItemCountDataRes {
  std::vector<ItemShopCountDataRecord> itemShopCountDataList;
  RECORD(GetShopItemCountDataRes, itemShopCountDataList)
};

// The terms of more slots: how many a step brings, the most that a kind of card can have, and a step's crystals.
struct ExpandCardRecord : RecordBase {
  int expandMaxCardNum{}, maxCardNumLimit{}, expandMaxCardPrice{};
  RECORD(ExpandCardRecord, expandMaxCardNum, maxCardNumLimit, expandMaxCardPrice)
};
struct ExpandMaxStorageCardRecord : RecordBase {
  int expandMaxStorageCardNum{}, maxStorageCardNumLimit{}, expandMaxStorageCardPrice{};
  RECORD(ExpandMaxStorageCardRecord, expandMaxStorageCardNum, maxStorageCardNumLimit, expandMaxStorageCardPrice)
};
struct ExpandMaxCardInfoRes {
  ExpandCardRecord expandMaxCardInfo;
  ExpandMaxStorageCardRecord expandMaxStorageCardInfo;
  RECORD(ExpandMaxCardInfoRes, expandMaxCardInfo, expandMaxStorageCardInfo)
};

struct ExpandMaxCardNumReq {
  int cardType{};  // ItemShopTopButtonType, from WeaponExtension to OtherExtension
  int addNum{};    // steps
  RECORD(ExpandMaxCardNumReq, cardType, addNum)
};
struct ExpandMaxCardNumRes {
  bool success{};
  std::string message;
  std::optional<Data::User::UserDataRecord> userData;
  RECORD(ExpandMaxCardNumRes, success, message, userData)
};

struct ShopBuyItemReq {
  int itemShopMstId{}, purchaseCount{};
  bool isUsePayItem{};  // and not what the entry usually costs
  RECORD(ShopBuyItemReq, itemShopMstId, purchaseCount, isUsePayItem)
};
struct ShopBuyItemReq_BeforeVer22 {
  int itemShopMstId{}, purchaseCount{};
  RECORD(ShopBuyItemReq_BeforeVer22, itemShopMstId, purchaseCount)
};
struct ShopBuyItemRes {
  bool success{};
  std::optional<Data::User::UserDataRecord> userData;
  std::optional<ItemShopCountDataRecord> itemShopCountData;  // how it stands now
  RECORD(ShopBuyItemRes, success, userData, itemShopCountData)
};

}  // namespace Varek::Net::Http::Shop

namespace Varek {
using Net::Http::Shop::ExpandMaxCardInfoRes;
using Net::Http::Shop::ExpandMaxCardNumRes;
using Net::Http::Shop::ShopBuyItemRes;
}  // namespace Varek
