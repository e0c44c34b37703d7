/*
 * Keeps the stored guild ship in step with the answers: points are written into the row that is
 * already there, while an exchange brings a whole ship record.
 */
#include "game/net/guild_ship_customize/GuildShipCustomizeApi.h"

#include "game/model/common/OwnedRows.h"
#include "game/model/guild/GuildModel.h"
#include "game/net/common/StoreAnswer.h"

namespace Varek::Net::Http::GuildShipCustomize {

static void SetStoredPoints(int points) {
  auto ship = ReadFirstRow<GuildShipDataRecord>();
  // Without a stored ship the points have no row to go to and are dropped.
  if (!ship) return;
  ship->guildShipPt = points;
  StoreAnswer(*ship, tablesOf<GuildShipDataRecord>);
}

void GuildShipCustomizeApi::StorePoints(const GetTradeListRes& answer) { SetStoredPoints(answer.guildShipPt); }

void GuildShipCustomizeApi::StorePurchase(const TradePartsRes& answer) {
  SetStoredPoints(answer.guildShipPt);
  GuildModelRepository::Update(answer.guildData);
}

void GuildShipCustomizeApi::StoreShip(const ExchangeGuildShipRes& answer) {
  StoreAnswer(answer, tablesOf<GuildShipDataRecord>);
}

}  // namespace Varek::Net::Http::GuildShipCustomize
