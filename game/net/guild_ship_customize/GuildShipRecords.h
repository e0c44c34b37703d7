/*
 * Describes what the guild ship's calls send and bring back. A trade list shows the offers by
 * kind; a purchase names one of them by its id and brings the points and the guild's record; an
 * exchange sends three part ids and brings the ship's record. The directive at the end makes these
 * names usable directly in Varek.
 */
#pragma once
#include "game/data/guild/GuildDataRecord.h"

namespace Varek::Net::Http::GuildShipCustomize {

// A data id is 0 for a part that the guild doesn't own, and grows with the time at which it came.
struct GuildShipParts {
  int guildShipPartsMstId{}, guildShipPartsDataId{};
  RECORD(GuildShipParts, guildShipPartsMstId, guildShipPartsDataId)
};

// Each of the three parts has its own data id, so a series can be owned in part.
struct GuildShipSeries {
  int guildShipSeriesMstId{}, shipPartsBodyDataId{}, shipPartsRoofDataId{}, shipPartsAttachedDataId{};
  RECORD(GuildShipSeries, guildShipSeriesMstId, shipPartsBodyDataId, shipPartsRoofDataId, shipPartsAttachedDataId)
};

// An offer. A part costs itemNum; a series, the prices of those of its parts that are missing.
struct GuildShipPartsTrade {
  int guildShipTradeMstId{};
  std::string name, description;
  // If the body costs 30, the roof 20 and the attached part 10, a guild that has only the roof
  // pays 40 for the series.
  int objectType{}, objectId{}, priority{}, itemMstId{}, itemNum{}, bodyItemNum{}, roofItemNum{}, attachedItemNum{};
  std::string warningMessage;
  DateTime startTime, endTime;
  bool isLimitedTime{};

  RECORD(GuildShipPartsTrade, guildShipTradeMstId, name, description, objectType, objectId, priority, itemMstId,
         itemNum, bodyItemNum, roofItemNum, attachedItemNum, warningMessage, startTime, endTime, isLimitedTime)
};

struct GuildShipPartsReward {
  int guildShipPickupMstId{}, guildShipSeriesMstId{}, seriesType{}, priority{};
  RECORD(GuildShipPartsReward, guildShipPickupMstId, guildShipSeriesMstId, seriesType, priority)
};

// A row of a list: an offer or a reward, of a series or a part.
struct GuildShipPartsTradeList {
  // Each of the four may be empty, so test one before reading it.
  std::optional<GuildShipPartsTrade> guildShipPartsTrade;
  std::optional<GuildShipPartsReward> guildShipPartsReward;
  std::optional<GuildShipSeries> guildShipSeries;
  std::optional<GuildShipParts> guildShipParts;

  RECORD(GuildShipPartsTradeList, guildShipPartsTrade, guildShipPartsReward, guildShipSeries, guildShipParts)
};

struct GetTradeListReq {
  int guildDataId{}, pickupSeriesType{};
  RECORD(GetTradeListReq, guildDataId, pickupSeriesType)
};

struct GetTradeListRes {
  std::vector<GuildShipPartsTradeList> guildShipPartsBodyTradeList, guildShipPartsRoofTradeList,
      guildShipPartsAttachedTradeList, guildShipPartsSeriesTradeList;
  // StorePoints copies these points into the stored ship; the lists are left to the caller.
  int guildShipPt{};

  RECORD(GetTradeListRes, guildShipPartsBodyTradeList, guildShipPartsRoofTradeList, guildShipPartsAttachedTradeList,
         guildShipPartsSeriesTradeList, guildShipPt)
};

struct TradePartsReq {
  // Only the offer's id is sent, not its price.
  int guildDataId{}, guildShipDataId{}, guildShipTradeMstId{};
  RECORD(TradePartsReq, guildDataId, guildShipDataId, guildShipTradeMstId)
};

struct TradePartsRes {
  // The bought part or series isn't stored by StorePurchase, which takes only the points and
  // guildData.
  std::optional<GuildShipParts> guildShipPartsData;
  std::optional<GuildShipSeries> guildShipSeriesData;
  int guildShipPt{};
  GuildDataRecord guildData;

  RECORD(TradePartsRes, guildShipPartsData, guildShipSeriesData, guildShipPt, guildData)
};

struct GetGuildShipDataListReq {
  int guildDataId{}, guildShipDataId{};
  RECORD(GetGuildShipDataListReq, guildDataId, guildShipDataId)
};

struct GetGuildShipDataListRes {
  // GuildShipParts doesn't say what kind of part it is; the list in which it stands does, so keep
  // that when lists are joined.
  std::vector<GuildShipParts> guildShipPartsBodyDataList, guildShipPartsRoofDataList, guildShipPartsAttachedDataList;
  std::vector<GuildShipSeries> guildShipSeriesDataList;

  RECORD(GetGuildShipDataListRes, guildShipPartsBodyDataList, guildShipPartsRoofDataList,
         guildShipPartsAttachedDataList, guildShipSeriesDataList)
};

struct ExchangeGuildShipReq {
  // Parts go by master id here, while GuildShipSeries holds data ids. Both are plain ints, so the
  // compiler won't notice a mix-up.
  int guildDataId{}, guildShipDataId{}, shipPartsBodyMstId{}, shipPartsRoofMstId{}, shipPartsAttachedMstId{};
  RECORD(ExchangeGuildShipReq, guildDataId, guildShipDataId, shipPartsBodyMstId, shipPartsRoofMstId,
         shipPartsAttachedMstId)
};

struct ExchangeGuildShipRes {
  GuildShipDataRecord exchangeGuildShipRes;
  RECORD(ExchangeGuildShipRes, exchangeGuildShipRes)
};

}  // namespace Varek::Net::Http::GuildShipCustomize

namespace Varek {
using namespace Net::Http::GuildShipCustomize;
}
