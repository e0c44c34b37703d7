/*
 * Fetches the medal exchange's offers and carries out exchanges, keeping the local data in step
 * with both. Loading the offers also updates the stored gold pass before the caller hears of it.
 * An exchange stores the rows that came with the answer, drops tables that it has made out of
 * date, and then asks for the coins. Callers await ExchangeItem, whereas GetMedalTradeData reports
 * through callbacks.
 */
#include "game/net/medal_trade/MedalTradeApi.h"

#include "game/data/card/CardDataRecord.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/data/shop/RoyalUserServiceConfigValues.h"
#include "game/net/coin/CoinApi.h"
#include "game/net/common/StoringCall.h"
#include "game/util/Awaited.h"

namespace Varek::Net::Http::MedalTrade {

using Data::Card::CardDataRecord;
using Data::Character::CharacterDataRecord;
using Data::Shop::GoldRoyalUserServiceConfigValue;
using Data::User::UserDataRecord;

ApiCall<GetMedalTradeDataRes> MedalTradeApi::GetMedalTradeData(const AnswerCallback<GetMedalTradeDataRes>& callback,
                                                               const ApiErrors& onError) {
  static constexpr StoringCall<GetMedalTradeDataRes> call{GetMedalTradeDataUrl, tablesOf<MedalTradeDataRecord>};
  // Copies the callback, as the answer arrives after this function has returned and the caller's
  // reference may be gone.
  const auto follow = [callback](const GetMedalTradeDataRes& answer) {
    // Reads the stored value first and changes two fields, so whatever else it holds survives. It
    // is written back before the callback runs, which can therefore rely on the new pass.
    auto pass = StoredValueBase::GetValue<GoldRoyalUserServiceConfigValue>();
    pass.isGoldRoyal = answer.isGoldRoyalUser;
    pass.validTime = answer.goldRoyalValidTime;
    StoredValueBase::SetValue(pass);
    if (callback) callback(answer);
  };
  return call(follow, onError);
}

// What an exchange may have changed beside the rows that it brings is fetched again when it is next needed.
static void Store(const ExchangeItemRes& answer) {
  StoreAnswer(answer);
  if (answer.userData) StoreAnswer(*answer.userData, tablesOf<UserDataRecord>);
  // An id of 0 means that no job was released, and both tables stay. With an id above 0 the answer
  // still has no character or deck rows, so the old ones are deleted.
  if (answer.releaseCharacterMstId > 0) {
    Rdb::Instance().DeleteAll<CharacterDataRecord>();
    Rdb::Instance().DeleteAll<Data::Deck::DeckDataRecord>();
  }
  if (answer.isAllMaxLevelCardExchange) Rdb::Instance().DeleteAll<CardDataRecord>();
}

RoutineOf<std::optional<ExchangeItemRes>> MedalTradeApi::ExchangeItem(int medalTradeMstId, int num, ApiErrors onError) {
  const auto answer = co_await AppMsgPackDataApi::Post<ExchangeItemRes>(
      ExchangeItemUrl, ExchangeItemReq{medalTradeMstId, num}, {}, onError);
  // Only a failed call ends here, before the coins. An answer with success false goes on: it
  // stores nothing but still asks for the coins and is returned, so the caller can show its
  // message.
  if (!answer) co_return std::nullopt;
  if (answer->success) Store(*answer);
  co_await Util::Succeeds(CoinApi::GetCoinFromGameLib);
  co_return *answer;
}

}  // namespace Varek::Net::Http::MedalTrade
