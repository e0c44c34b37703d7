#pragma once
#include "game/data/item/ItemDataRecord.h"
#include "game/data/medal_trade/MedalTradeDataRecord.h"
#include "game/data/user/UserDataRecord.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Net::Http::MedalTrade {

struct ExchangeItemReq {
  int medalTradeMstId{}, num{};
  RECORD(ExchangeItemReq, medalTradeMstId, num)
};
struct ExchangeItemRes {
  bool success{};
  std::string message;  // for the player
  std::optional<MedalTradeDataRecord> medalTradeData;
  std::optional<Data::Item::ItemDataRecord> itemData;  // the medals that are left
  int releaseCharacterMstId{};                         // above 0: a job has come with it
  bool isAllMaxLevelCardExchange{};                    // the player's cards have changed
  std::optional<Data::User::UserDataRecord> userData;

  RECORD(ExchangeItemRes, success, message, medalTradeData, itemData, releaseCharacterMstId, isAllMaxLevelCardExchange,
         userData)
};

struct CardDataList {
  int cardMstId{}, limitBreakCount{};
  RECORD(CardDataList, cardMstId, limitBreakCount)
};
struct GetMedalTradeDataRes {
  std::vector<MedalTradeDataRecord> medalTradeData;
  std::optional<CardDataList> cardDataList;
  bool isGoldRoyalUser{};
  DateTime goldRoyalValidTime;  // Japan's

  RECORD(GetMedalTradeDataRes, medalTradeData, cardDataList, isGoldRoyalUser, goldRoyalValidTime)
};

struct MedalTradeApi {
  static constexpr const char* GetMedalTradeDataUrl = "/api/medal_trade/get_medal_trade_data";
  static constexpr const char* ExchangeItemUrl = "/api/medal_trade/exchange_item";

  // The local counts, and whether the player holds the gold pass, follow the answer.
  static ApiCall<GetMedalTradeDataRes> GetMedalTradeData(const AnswerCallback<GetMedalTradeDataRes>& callback = {},
                                                         const ApiErrors& onError = {});
  // Ends when the crystals have been asked for as well, whatever became of that, and gives nothing only when the
  // exchange itself has failed. An answer whose `success` is false has changed nothing.
  static RoutineOf<std::optional<ExchangeItemRes>> ExchangeItem(int medalTradeMstId, int num, ApiErrors onError = {});
};

}  // namespace Varek::Net::Http::MedalTrade

namespace Varek {
using Net::Http::MedalTrade::ExchangeItemRes;
using Net::Http::MedalTrade::MedalTradeApi;
}  // namespace Varek
