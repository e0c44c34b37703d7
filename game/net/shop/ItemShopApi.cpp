/*
 * Carries out the purchases that cost something, each as a coroutine with the same course: send,
 * give up with nothing if the call failed, store the rows if the server agreed, ask for the coins,
 * then hand over the answer. The two kinds of slot expansion share one routine and differ only in
 * their URL.
 */
#include "game/net/shop/ItemShopApi.h"

#include "game/data/item/ItemDataRecord.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/coin/CoinApi.h"
#include "game/util/Awaited.h"

namespace Varek::Net::Http::Shop {

using Data::Item::ItemDataRecord;
using Data::User::UserDataRecord;

// The request and the error handlers are taken by value, since a coroutine outlives the call that
// starts it and references to temporaries would dangle.
static RoutineOf<std::optional<ExpandMaxCardNumRes>> Expand(const char* url, ExpandMaxCardNumReq request,
                                                            ApiErrors onError) {
  const auto answer = co_await AppMsgPackDataApi::Post<ExpandMaxCardNumRes>(url, request, {}, onError);
  if (!answer) co_return std::nullopt;
  // Without a player's row there is nothing to put in the table, so the table is left as it is.
  if (answer->success && answer->userData) StoreAnswer(*answer, tablesOf<UserDataRecord>);
  // The result is dropped on purpose: a failed coin request must not make a finished purchase look
  // like a failed one.
  co_await Util::Succeeds(CoinApi::GetCoinFromGameLib);
  co_return *answer;
}

RoutineOf<std::optional<ExpandMaxCardNumRes>> ItemShopApi::ExpandMaxCardNum(int cardType, int addNum,
                                                                            ApiErrors onError) {
  return Expand(expandMaxCardNumUrl, {cardType, addNum}, std::move(onError));
}
RoutineOf<std::optional<ExpandMaxCardNumRes>> ItemShopApi::ExpandMaxStorageCardNum(int cardType, int addNum,
                                                                                   ApiErrors onError) {
  return Expand(expandMaxStorageCardNumUrl, {cardType, addNum}, std::move(onError));
}

// Servers without other ways to pay don't know of them.
static ApiCall<ShopBuyItemRes> SendPurchase(const ShopBuyItemReq& request, const ApiErrors& onError) {
  const bool canUsePayItem =
      ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockVozCrystalCanUse);
  const ShopBuyItemReq_BeforeVer22 shortRequest{request.itemShopMstId, request.purchaseCount};
  // Both branches are wrapped in RequestPayload because the two request structs have no common
  // type for the conditional. The short one lacks isUsePayItem, so that choice isn't sent.
  return ApiCall<ShopBuyItemRes>(AppMsgPackDataApi::PostAny(
      ItemShopApi::buyItemUrl, canUsePayItem ? RequestPayload(request) : RequestPayload(shortRequest),
      valueType<ShopBuyItemRes>, AnswerCallback<ShopBuyItemRes>(), onError, {}));
}

RoutineOf<std::optional<ShopBuyItemRes>> ItemShopApi::BuyItem(int itemShopMstId, int purchaseCount, bool isUsePayItem,
                                                              ApiErrors onError) {
  const auto answer = co_await SendPurchase({itemShopMstId, purchaseCount, isUsePayItem}, onError);
  if (!answer) co_return std::nullopt;
  if (answer->success) {
    // The player's table is named only when the answer has a row for it. The items are named
    // either way, as the answer has none of their rows.
    if (answer->userData)
      StoreAnswer(*answer, tablesOf<ItemDataRecord, UserDataRecord>);
    else
      StoreAnswer(*answer, tablesOf<ItemDataRecord>);
  }
  co_await Util::Succeeds(CoinApi::GetCoinFromGameLib);
  co_return *answer;
}

}  // namespace Varek::Net::Http::Shop
