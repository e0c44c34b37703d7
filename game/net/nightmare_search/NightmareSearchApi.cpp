/*
 * Starts and finishes nightmare searches and buys a further slot, each with one POST. Starting
 * marks the sent cards before the caller's callback runs, finishing leaves the local tables to a
 * StoringCall, and buying a slot holds the callback back until the coin request has ended.
 */
#include "game/net/nightmare_search/NightmareSearchApi.h"

#include "game/data/deck/DeckDataRecord.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/user/UserDataRecord.h"
#include "game/model/card/CardModel.h"
#include "game/net/coin/CoinApi.h"

namespace Varek::Net::Http::NightmareSearch {

using namespace Data::Deck;

ApiCall<NightmareSearchStartRes, NightmareSearchStartReq> NightmareSearchApi::Start(
    int nightmareSearchMstId, const std::vector<Ptr<Model::Card::CardModel>>& cardModelList,
    Callback<NightmareSearchStartRes> callback, ApiErrors onError) {
  NightmareSearchStartReq request{.nightmareSearchMstId = nightmareSearchMstId};
  // Each pointer is followed without a test, so the list must hold no null. Ids go out in the
  // list's order, and a card that is listed twice is sent twice.
  for (const auto& card : cardModelList) request.cardDataIdList.push_back(card->CardDataId());
  // Captures by value, because the answer comes when the caller's list may be gone.
  const auto markCards = [=](const NightmareSearchStartRes& answer) {
    if (answer.success)
      for (const auto& card : cardModelList) StoreAnswer(card->SetNightmareSearch(true));
    // Runs after a refusal too, with the cards left unmarked, so the caller has to look at
    // `success`.
    if (callback) callback(answer);
  };
  return AppMsgPackDataApi::Post<NightmareSearchStartRes>("/api/nightmare_search/start", std::move(request), markCards,
                                                          std::move(onError));
}

ApiCall<FinishNightmareSearchRes, FinishNightmareSearchReq> NightmareSearchApi::Finish(
    int nightmareSearchDataId, Callback<FinishNightmareSearchRes> callback, ApiErrors onError) {
  static constexpr StoringCall<FinishNightmareSearchRes, FinishNightmareSearchReq> finish{
      "/api/nightmare_search/finish", tablesOf<Data::Item::ItemDataRecord, Data::User::UserDataRecord, DeckDataRecord,
                                               DeckDetailDataRecord, SupportJobDataRecord>};
  return finish({nightmareSearchDataId}, std::move(callback), std::move(onError));
}

// The slot is bought also when the partner can't be reached for the balance.
void NightmareSearchApi::ExpandMaxNightmareSearchNum(Callback<ExpandMaxNightmareSearchNumRes> callback,
                                                     ApiErrors onError) {
  const auto refreshBalance = [=](const ExpandMaxNightmareSearchNumRes& answer) {
    // Takes its own copy of the answer, since the coin request ends only after this handler has
    // returned.
    const auto tell = [=] {
      if (callback) callback(answer);
    };
    // The same function serves as success and as failure handler, so the caller hears of the
    // purchase either way.
    CoinApi::GetCoinFromGameLib(tell, tell);
  };
  AppMsgPackDataApi::Post<ExpandMaxNightmareSearchNumRes>("/api/nightmare_search/expand_max_nightmare_search_num",
                                                          std::nullopt, refreshBalance, std::move(onError));
}

}  // namespace Varek::Net::Http::NightmareSearch
