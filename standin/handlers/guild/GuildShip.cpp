/*
 * Lists, sells and fits the parts of a guild's ship. A part's place in ownedParts yields the data
 * id that the answers carry, so new parts have to go at the end and the order has to stay.
 * PurchaseOf decides what an offer would still bring and cost: the list of offers hides those that
 * bring nothing, and a trade works out parts and price again from the stored ship. The lists ask
 * for no right to the ship, which buying and changing need.
 */
#include <algorithm>

#include "game/model/common/ObjectModel.h"
#include "game/model/guild_ship_customize/CustomizeViewData.h"
#include "game/net/guild_ship_customize/GuildShipCustomizeApi.h"
#include "standin/guild/Guilds.h"
#include "standin/server/Handler.h"

// A guild buys parts for its ship, and fits them.
namespace Standin {
namespace {

using namespace Varek;
using Api = GuildShipCustomizeApi;
using Part = Data::Mst::GuildShipPartsMstRecord;
using Series = Data::Mst::GuildShipSeriesMstRecord;
using Config::GuildShipCustomize::PickupSeriesType;

// A row of the table GuildShipOffer.
struct GuildShipOfferRecord : GuildShipPartsTrade {
  RECORD(GuildShipOfferRecord)
};

// The id in the request chooses nothing: it has to match the guild that the player belongs to.
StoredGuild& GuildAsked(Player& player, int guildDataId) {
  StoredGuild& guild = RequireOwnGuild(player);
  Require(guild.Id() == guildDataId, "That is not your guild.");
  return guild;
}

void RequireShipRight(StoredGuild& guild, const Player& player) {
  Require(guild.MayCustomizeShip(player.account.userId), "You may not work on the guild's ship.");
}

const Part& PartOf(World& world, int id) { return *world.Master().Find(&Part::guildShipPartsMstId, id); }
const Series& SeriesOf(World& world, int id) { return *world.Master().Find(&Series::guildShipSeriesMstId, id); }
GuildShipPartsType KindOf(World& world, int partId) {
  return static_cast<GuildShipPartsType>(PartOf(world, partId).partsType);
}

// Counts from 1, so that 0 can say that the guild lacks the part and callers can test the result
// as a condition. With ownedParts {70, 85}, part 85 has the data id 2 and part 99 has 0.
int DataIdOf(const StoredShip& ship, int partId) {
  const auto found = std::ranges::find(ship.ownedParts, partId);
  return found == ship.ownedParts.end() ? 0 : 1 + (found - ship.ownedParts.begin());
}

GuildShipParts Holding(const StoredShip& ship, int partId) { return {partId, DataIdOf(ship, partId)}; }
GuildShipSeries Holding(const StoredShip& ship, const Series& series) {
  return {series.guildShipSeriesMstId, DataIdOf(ship, series.shipPartsBodyMstId),
          DataIdOf(ship, series.shipPartsRoofMstId), DataIdOf(ship, series.shipPartsAttachedMstId)};
}

bool IsOfSeries(const GuildShipPartsTrade& offer) { return ObjectModel::IsGuildShipPartsSeries(offer.objectType); }
bool IsOpen(World& world, const GuildShipPartsTrade& offer) {
  return offer.startTime <= world.Now() && world.Now() <= offer.endTime;
}

// What is limited comes back after each sale.
DateTime EndOfSale(World& world, const GuildShipPartsTrade& offer) {
  // Works out the end to show; IsOpen goes by the offer's own dates. On day 25 after the start, 25
  // / 20 is 1, so the second sale runs and ends 40 days after the start less one second, unless
  // the whole offer ends sooner.
  constexpr int days = 20;
  if (!offer.isLimitedTime) return offer.endTime;
  const int sales = 1 + static_cast<int>((world.Now() - offer.startTime).TotalDays()) / days;
  return std::min(offer.endTime, offer.startTime.AddDays(sales * days) - TimeSpan(0, 0, 1));
}

struct Purchase {
  std::vector<int> parts;
  int price = 0;
};

// Of what the guild still lacks.
Purchase PurchaseOf(World& world, const StoredShip& ship, const GuildShipPartsTrade& offer) {
  Purchase purchase;
  // Skips what the guild owns, both part and price. If a series costs 30 for the roof, 50 for the
  // body and 20 for the attached part, and the roof is owned, two parts for 70 remain. Empty parts
  // mean that nothing is left to buy.
  const auto add = [&](int partId, int price) {
    if (DataIdOf(ship, partId)) return;
    purchase.parts.push_back(partId);
    purchase.price += price;
  };
  if (!IsOfSeries(offer)) {
    add(offer.objectId, offer.itemNum);
    return purchase;
  }
  for (const auto kind : kindsOfShipParts)
    add(ShipPartsMstIdOf(SeriesOf(world, offer.objectId), kind),
        ByPartsType(kind, offer.roofItemNum, offer.bodyItemNum, offer.attachedItemNum));
  return purchase;
}

const Handler offers(Api::GetTradeList.url, [](const GetTradeListReq& request, Player& player) {
  World& world = player.world;
  const StoredShip& ship = GuildAsked(player, request.guildDataId).ship;
  GetTradeListRes answer{.guildShipPt = ship.fitted.guildShipPt};
  const auto listPart = [&](GuildShipPartsTradeList row, int partId) {
    row.guildShipParts = Holding(ship, partId);
    ByPartsType(KindOf(world, partId), &answer.guildShipPartsRoofTradeList, &answer.guildShipPartsBodyTradeList,
                &answer.guildShipPartsAttachedTradeList)
        ->push_back(row);
  };
  const auto listSeries = [&](GuildShipPartsTradeList row, int seriesId) {
    row.guildShipSeries = Holding(ship, SeriesOf(world, seriesId));
    answer.guildShipPartsSeriesTradeList.push_back(row);
  };

  if (request.pickupSeriesType != static_cast<int>(PickupSeriesType::Reward)) {
    // A copy, because endTime is overwritten below and the master table must stay as it is. IsOpen
    // has to see the true end first.
    for (GuildShipPartsTrade offer : world.Master().All<GuildShipOfferRecord>()) {
      if (!IsOpen(world, offer) || PurchaseOf(world, ship, offer).parts.empty()) continue;
      offer.endTime = EndOfSale(world, offer);
      if (IsOfSeries(offer))
        listSeries({offer}, offer.objectId);
      else
        listPart({offer}, offer.objectId);
    }
    return answer;
  }
  // Reached for Reward alone. Parts that the guild owns are listed too, with their data ids, and
  // each series is followed by its single parts.
  for (const auto& pickup : world.Master().All<GuildShipPickupRecord>()) {
    if (pickup.pickupSeriesType != request.pickupSeriesType) continue;
    const GuildShipPartsReward reward{pickup.guildShipPickupMstId, pickup.guildShipSeriesMstId, pickup.pickupSeriesType,
                                      pickup.priority};
    listSeries({.guildShipPartsReward = reward}, pickup.guildShipSeriesMstId);
    for (const auto kind : kindsOfShipParts)
      listPart({.guildShipPartsReward = reward}, ShipPartsMstIdOf(SeriesOf(world, pickup.guildShipSeriesMstId), kind));
  }
  return answer;
});

const Handler trade(Api::TradeParts.url, [](const TradePartsReq& request, Player& player) {
  World& world = player.world;
  StoredGuild& guild = GuildAsked(player, request.guildDataId);
  RequireShipRight(guild, player);
  const auto* offer =
      world.Master().Find<GuildShipOfferRecord>(&GuildShipPartsTrade::guildShipTradeMstId, request.guildShipTradeMstId);
  Require(offer && IsOpen(world, *offer), "That offer has ended.");
  StoredShip& ship = guild.ship;
  // The price comes from what the guild lacks now, not from the request.
  const auto [parts, price] = PurchaseOf(world, ship, *offer);
  Require(!parts.empty(), "The guild owns that already.");
  Require(price <= ship.fitted.guildShipPt, "The guild hasn't enough points for that.");

  // The checks are done, so points and parts change together. The answer is built after
  // GiveShipParts, as Holding would give 0 for the new parts before it; parts[0] exists because an
  // empty purchase was refused.
  ship.fitted.guildShipPt -= price;
  GiveShipParts(world, ship, parts);
  TradePartsRes answer{Holding(ship, parts[0]), std::nullopt, ship.fitted.guildShipPt, GuildDataOf(world, guild)};
  if (IsOfSeries(*offer)) answer.guildShipSeriesData = Holding(ship, SeriesOf(world, offer->objectId));
  return answer;
});

const Handler owned(Api::GetShipDataList.url, [](const GetGuildShipDataListReq& request, Player& player) {
  const StoredShip& ship = GuildAsked(player, request.guildDataId).ship;
  GetGuildShipDataListRes answer;
  for (const int partId : ship.ownedParts)
    ByPartsType(KindOf(player.world, partId), &answer.guildShipPartsRoofDataList, &answer.guildShipPartsBodyDataList,
                &answer.guildShipPartsAttachedDataList)
        ->push_back(Holding(ship, partId));
  // One owned part is enough for a series to be listed; those still lacking show 0.
  for (const Series& series : player.world.Master().All<Series>())
    if (const auto held = Holding(ship, series);
        held.shipPartsRoofDataId || held.shipPartsBodyDataId || held.shipPartsAttachedDataId)
      answer.guildShipSeriesDataList.push_back(held);
  return answer;
});

// Who changes nothing needs no right.
const Handler exchange(Api::ExchangeGuildShip.url, [](const ExchangeGuildShipReq& request, Player& player) {
  StoredGuild& guild = GuildAsked(player, request.guildDataId);
  auto& fitted = guild.ship.fitted;
  for (const auto kind : kindsOfShipParts) {
    const int partId = ShipPartsMstIdOf(request, kind);
    if (partId != ShipPartsMstIdOf(fitted, kind)) RequireShipRight(guild, player);
    // Ownership is tested first, so an unknown id from the request is refused before KindOf looks
    // it up. The kind test keeps a roof from being fitted as a body.
    Require(DataIdOf(guild.ship, partId) && KindOf(player.world, partId) == kind, "The guild has no such part.");
  }
  // Written after the loop has passed each kind, so a bad part leaves the ship as it was.
  fitted.shipPartsRoofMstId = request.shipPartsRoofMstId;
  fitted.shipPartsBodyMstId = request.shipPartsBodyMstId;
  fitted.shipPartsAttachedMstId = request.shipPartsAttachedMstId;
  return ExchangeGuildShipRes{fitted};
});

}  // namespace
}  // namespace Standin
