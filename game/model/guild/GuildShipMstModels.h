#pragma once
#include <map>

#include "game/data/mst/GuildMstRecords.h"
#include "game/data/mst/MstColumnTypes.h"
#include "game/model/mst/LenientMstModel.h"

namespace Varek::Model::Guild {

using Data::Mst::GuildShipPartsGainType;
using Data::Mst::GuildShipPartsType;

// In the order of the ship's pages.
inline constexpr GuildShipPartsType kindsOfShipParts[] = {GuildShipPartsType::Roof, GuildShipPartsType::Body,
                                                          GuildShipPartsType::Attached};

// The member for that kind of part, of anything that has one for each.
template <class T>
constexpr T ByPartsType(GuildShipPartsType type, T roof, T body, T attached) {
  return type == GuildShipPartsType::Roof ? roof : type == GuildShipPartsType::Body ? body : attached;
}

// Of a series or of a guild's ship.
template <class Record>
int ShipPartsMstIdOf(const Record& ship, GuildShipPartsType type) {
  return ByPartsType(type, ship.shipPartsRoofMstId, ship.shipPartsBodyMstId, ship.shipPartsAttachedMstId);
}

// A part that the masters lack reads as the empty one, whose id is 0.
struct GuildShipPartsMstModel : Mst::LenientMstModel<Data::Mst::GuildShipPartsMstRecord> {
  using LenientMstModel::LenientMstModel;

  GuildShipPartsType PartsType() const { return static_cast<GuildShipPartsType>(OrBlank().partsType); }
  GuildShipPartsGainType GainType() const { return static_cast<GuildShipPartsGainType>(OrBlank().gainType); }
};

using GuildShipSeriesMstModel = Mst::MstModel<Data::Mst::GuildShipSeriesMstRecord>;

struct GuildShipPartsMstModelRepository : Mst::MstRepository<GuildShipPartsMstModel> {
  static GuildShipPartsMstModel GetByGuildShipPartsMstId(int id) { return GetBy(&Record::guildShipPartsMstId, id); }
  // Always all three.
  static std::map<GuildShipPartsType, GuildShipPartsMstModel> GetBySeriesMstId(const GuildShipSeriesMstModel& series) {
    std::map<GuildShipPartsType, GuildShipPartsMstModel> parts;
    for (const auto type : kindsOfShipParts)
      parts[type] = GetByGuildShipPartsMstId(ShipPartsMstIdOf(series.OrBlank(), type));
    return parts;
  }
};

struct GuildShipSeriesMstModelRepository : Mst::MstRepository<GuildShipSeriesMstModel> {
  static GuildShipSeriesMstModel GetByGuildShipSeriesMstId(int id) { return GetBy(&Record::guildShipSeriesMstId, id); }
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::ByPartsType;
using Model::Guild::GuildShipPartsGainType;
using Model::Guild::GuildShipPartsMstModel;
using Model::Guild::GuildShipPartsMstModelRepository;
using Model::Guild::GuildShipPartsType;
using Model::Guild::GuildShipSeriesMstModel;
using Model::Guild::GuildShipSeriesMstModelRepository;
using Model::Guild::kindsOfShipParts;
using Model::Guild::ShipPartsMstIdOf;
}  // namespace Varek
