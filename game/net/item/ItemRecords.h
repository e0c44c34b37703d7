/*
 * Gives the shapes of the item requests and answers, built from the same record types that the
 * local tables use, so rows can go from an answer into storage without conversion. Lists carry
 * whole sets or several changed rows. A single row that the server may leave out is optional, and
 * readers must check it first. Answers to changes start with success as false.
 */
#pragma once
#include "game/data/item/ItemDataRecord.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/user/UserDataRecord.h"

namespace Varek::Net::Http::Item {

using Data::Item::BoostItemRecord;
using Data::Item::CanUseBoostItemRecord;
using Data::Item::ItemDataRecord;
using Data::Item::TimeLimitedItemDataRecord;
using Data::Mst::ItemMstRecord;
using Data::User::UserDataRecord;

struct ItemMstListRes {
  std::vector<ItemMstRecord> itemMstList;
  RECORD(ItemMstListRes, itemMstList)
};

struct ItemDataListRes {
  std::vector<ItemDataRecord> itemDataList;
  RECORD(ItemDataListRes, itemDataList)
};

struct UseItemDataReq {
  int itemMstId{};
  int num{};
  RECORD(UseItemDataReq, itemMstId, num)
};
// Brings no rows, so neither the new count of the item nor the new state of the player can be read
// from it.
struct UseItemDataRes {
  bool success{};
  std::string message;
  RECORD(UseItemDataRes, success, message)
};

// The counts stand in the order of the ids.
struct UseMultiItemDataReq {
  // Both lists must have the same length. For example, ids {5, 8} with nums {1, 3} use one of item
  // 5 and three of item 8.
  std::vector<int> itemMstIds;
  std::vector<int> nums;
  RECORD(UseMultiItemDataReq, itemMstIds, nums)
};
struct UseMultiItemDataRes {
  bool success{};
  std::string message;
  std::vector<ItemDataRecord> itemDataList;
  // Empty when the answer has no user row; that is no sign of failure, which only success tells.
  std::optional<UserDataRecord> userData;
  RECORD(UseMultiItemDataRes, success, message, itemDataList, userData)
};

struct GetBoostItemRes {
  std::vector<BoostItemRecord> boostItemList;
  std::vector<CanUseBoostItemRecord> canUseBoostItemList;
  RECORD(GetBoostItemRes, boostItemList, canUseBoostItemList)
};

// overEffectType is the effect of the item, or of the first one.
struct SetBoostItemReq {
  int itemMstId{};
  int overEffectType{};
  RECORD(SetBoostItemReq, itemMstId, overEffectType)
};
// Repeats the two lists of GetBoostItemRes, so no further GetBoostItem is needed after a boost has
// been set. There is no message here, unlike in the answers to using and selling.
struct SetBoostItemRes {
  bool success{};
  std::vector<BoostItemRecord> boostItemList;
  std::vector<CanUseBoostItemRecord> canUseBoostItemList;
  std::optional<ItemDataRecord> itemData;
  RECORD(SetBoostItemRes, success, boostItemList, canUseBoostItemList, itemData)
};
struct SetMultiBoostItemReq {
  std::vector<int> itemMstIds;
  // One value for the whole list, not one for each id.
  int overEffectType{};
  RECORD(SetMultiBoostItemReq, itemMstIds, overEffectType)
};
struct SetMultiBoostItemRes {
  bool success{};
  std::vector<BoostItemRecord> boostItemList;
  std::vector<CanUseBoostItemRecord> canUseBoostItemList;
  // A list where SetBoostItemRes has one optional row, since several items can be spent at once.
  std::vector<ItemDataRecord> itemDataList;
  RECORD(SetMultiBoostItemRes, success, boostItemList, canUseBoostItemList, itemDataList)
};

struct GetTimeLimitReq {
  int itemMstId{};
  RECORD(GetTimeLimitReq, itemMstId)
};
struct GetTimeLimitRes {
  std::vector<TimeLimitedItemDataRecord> timeLimitedItemDataList;
  RECORD(GetTimeLimitRes, timeLimitedItemDataList)
};

struct ItemSellReq {
  int itemMstId{};
  int num{};
  RECORD(ItemSellReq, itemMstId, num)
};
// Selling changes two things, the player's row and the item's, and each may be missing on its own.
// Check both separately, and success before them.
struct ItemSellRes {
  bool success{};
  std::string message;
  std::optional<UserDataRecord> userData;
  std::optional<ItemDataRecord> itemData;
  RECORD(ItemSellRes, success, message, userData, itemData)
};

}  // namespace Varek::Net::Http::Item
