/*
 * Declares the calls for listing, using, selling and boosting items. Most are StoringCall
 * constants that name the local tables which the answer concerns, so that later readers of those
 * tables don't see old rows. Which tables a call names depends on whether its answer brings the
 * new rows itself. The time-limited items are the exception: they go to the caller alone.
 */
#pragma once
#include "game/data/deck/DeckDataRecord.h"
#include "game/net/common/StoringCall.h"
#include "game/net/item/ItemRecords.h"

namespace Varek::Net::Http::Item {

//   ItemApi::UseItemData({.itemMstId = id, .num = 1}, Guarded(this, [=, this](const UseItemDataRes& answer) { … }));
struct ItemApi {
  // Shared by the three boost calls, whose answers all bring both lists, the active boosts and the
  // usable ones. Both tables therefore change together.
  static constexpr auto& boostTables = tablesOf<BoostItemRecord, CanUseBoostItemRecord>;

  static constexpr StoringCall<ItemMstListRes, FieldlessReq> GetItemMstList{"/api/item/get_item_mst_list",
                                                                            tablesOf<ItemMstRecord>};
  static constexpr StoringCall<ItemDataListRes, FieldlessReq> GetItemDataList{"/api/item/get_item_data_list",
                                                                              tablesOf<ItemDataRecord>};

  // Afterwards the holdings are unknown until they are loaded again; so are the decks, which have more HP with a new
  // rank.
  static constexpr StoringCall<UseItemDataRes, UseItemDataReq> UseItemData{
      "/api/item/use_item_data", tablesOf<ItemDataRecord, Data::Deck::DeckDataRecord>};
  // Doesn't name the item table, unlike UseItemData: this answer brings the changed holdings in
  // itemDataList, so the rows of other items can stay. The decks are not in the answer and still
  // have to be loaded again.
  static constexpr StoringCall<UseMultiItemDataRes, UseMultiItemDataReq> UseMultiItemData{
      "/api/item/use_multi_item_data", tablesOf<Data::Deck::DeckDataRecord>};
  // Names only the user table. The sold item comes back as a single row, which could not stand in
  // for all holdings.
  static constexpr StoringCall<ItemSellRes, ItemSellReq> ItemSell{"/api/item/sell_item", tablesOf<UserDataRecord>};

  static constexpr StoringCall<GetBoostItemRes, FieldlessReq> GetBoostItem{"/api/item/get_boost_item", boostTables};
  static constexpr StoringCall<SetBoostItemRes, SetBoostItemReq> SetBoostItem{"/api/item/set_boost_item", boostTables};
  static constexpr StoringCall<SetMultiBoostItemRes, SetMultiBoostItemReq> SetMultiBoostItem{
      "/api/item/set_multi_boost_item", boostTables};

  // Nothing is stored.
  static auto GetTimeLimitedItemDataList(int itemMstId, std::function<void(const GetTimeLimitRes&)> callback = {},
                                         ApiErrors onError = {}) {
    // Both functions were taken by value and are moved on into the call, so the caller's own
    // copies needn't outlive this line.
    return AppMsgPackDataApi::Post<GetTimeLimitRes>("/api/item/get_time_limited_item_data_list",
                                                    GetTimeLimitReq{itemMstId}, std::move(callback),
                                                    std::move(onError));
  }
};

}  // namespace Varek::Net::Http::Item

namespace Varek {
using Net::Http::Item::ItemApi;
}  // namespace Varek
