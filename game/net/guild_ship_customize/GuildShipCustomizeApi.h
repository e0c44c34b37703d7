/*
 * Offers the guild ship's calls as constants that pair an address with the function that stores
 * its answer. Those functions are private, so other code reaches them only through a call.
 */
#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/guild_ship_customize/GuildShipRecords.h"

namespace Varek::Net::Http::GuildShipCustomize {

// The stored ship follows the answers: its points the first two, its parts the last.
class GuildShipCustomizeApi {
  static void StorePoints(const GetTradeListRes& answer);
  static void StorePurchase(const TradePartsRes& answer);
  static void StoreShip(const ExchangeGuildShipRes& answer);

 public:
  static constexpr PlainCall<GetTradeListRes, GetTradeListReq> GetTradeList{"/api/guild_ship/get_trade_list",
                                                                            StorePoints};
  static constexpr PlainCall<TradePartsRes, TradePartsReq> TradeParts{"/api/guild_ship/trade_parts", StorePurchase};
  // Names no storing function, so the lists are for the caller and the stored ship stays as it
  // was.
  static constexpr PlainCall<GetGuildShipDataListRes, GetGuildShipDataListReq> GetShipDataList{
      "/api/guild_ship/get_ship_data_list"};
  static constexpr PlainCall<ExchangeGuildShipRes, ExchangeGuildShipReq> ExchangeGuildShip{
      "/api/guild_ship/exchange_guild_ship", StoreShip};
};

}  // namespace Varek::Net::Http::GuildShipCustomize
