#pragma once
#include "game/net/common/StoringCall.h"
#include "game/net/shop/ItemShopRecords.h"

namespace Varek::Net::Http::Shop {

// What crystals, gold and items buy. Those that cost something end when the crystals have been asked for as well,
// whatever became of that, and give nothing only when the call itself has failed. An answer whose `success` is false
// has changed nothing, and is for the player to be told.
//
//   const auto answer = co_await ItemShopApi::BuyItem(entry->itemShopMstId, count, false, ShowErrors());
//   if (!answer) co_return;
struct ItemShopApi {
  static constexpr const char* getItemShopCountDataUrl = "/api/item_shop/get_item_shop_count_data_list";
  static constexpr const char* getExpandCardConfigUrl = "/api/item_shop/get_expand_card_config";
  static constexpr const char* expandMaxCardNumUrl = "/api/item_shop/expand_max_card_num";
  static constexpr const char* expandMaxStorageCardNumUrl = "/api/item_shop/expand_max_storage_card_num";
  static constexpr const char* buyItemUrl = "/api/item_shop/buy_item";

  static constexpr StoringCall<GetShopItemCountDataRes> GetItemShopCountData{getItemShopCountDataUrl,
                                                                             tablesOf<ItemShopCountDataRecord>};
  // Nothing is stored.
  static auto GetExpandCardConfig(const AnswerCallback<ExpandMaxCardInfoRes>& callback = {},
                                  const ApiErrors& onError = {}) {
    return AppMsgPackDataApi::Post<ExpandMaxCardInfoRes>(getExpandCardConfigUrl, std::nullopt, callback, onError);
  }

  // The type is an ItemShopTopButtonType, from WeaponExtension to OtherExtension.
  static RoutineOf<std::optional<ExpandMaxCardNumRes>> ExpandMaxCardNum(int cardType, int addNum,
                                                                        ApiErrors onError = {});
  static RoutineOf<std::optional<ExpandMaxCardNumRes>> ExpandMaxStorageCardNum(int cardType, int addNum,
                                                                               ApiErrors onError = {});
  // Afterwards the holdings of items are unknown until they are loaded again.
  static RoutineOf<std::optional<ShopBuyItemRes>> BuyItem(int itemShopMstId, int purchaseCount, bool isUsePayItem,
                                                          ApiErrors onError = {});
};

}  // namespace Varek::Net::Http::Shop

namespace Varek {
using Net::Http::Shop::ItemShopApi;
}  // namespace Varek
