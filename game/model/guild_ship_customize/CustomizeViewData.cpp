/*
 * Builds the rows of the ship's customizing screens from the server's lists, sorts and filters
 * them, and tracks which parts are chosen. An answer becomes one list of rows per tab; a row looks
 * up its masters when it is built, and works out price, bonus and ids on demand. SelectedParts
 * takes a row through UpdateSelected, and IsSelected replays that on a copy, so choosing and
 * comparing follow one rule.
 */
#include "game/model/guild_ship_customize/CustomizeViewData.h"

#include <algorithm>

#include "game/model/mst/TimeWindow.h"

namespace Varek::Config::GuildShipCustomize {

CustomizeViewData::CustomizeViewData(GuildShipPartsTradeList source, int guildShipPt)
    : entry(std::move(source)), guildShipPt(guildShipPt) {
  if (entry.guildShipParts)
    parts = GuildShipPartsMstModelRepository::GetByGuildShipPartsMstId(entry.guildShipParts->guildShipPartsMstId);
  // An entry with a series alone leaves parts blank, and IsSeries goes by the type of that blank
  // part.
  if (!entry.guildShipSeries) return;
  series = GuildShipSeriesMstModelRepository::GetByGuildShipSeriesMstId(entry.guildShipSeries->guildShipSeriesMstId);
  guildShipPartsInSeriesDic = GuildShipPartsMstModelRepository::GetBySeriesMstId(series);
}

GuildShipPartsGainType CustomizeViewData::GainType() const {
  // A series takes its gain type from its roof, and falls back on parts when it has none.
  const auto roof = guildShipPartsInSeriesDic.find(GuildShipPartsType::Roof);
  return (IsSeries() && roof != guildShipPartsInSeriesDic.end() ? roof->second : parts).GainType();
}

int CustomizeViewData::Priority() const {
  if (isTrade()) return entry.guildShipPartsTrade->priority;
  return isReward() ? entry.guildShipPartsReward->priority : MstId();
}

// 0 means not held. A single part gives its id whatever type is asked for, and needs
// guildShipParts to be filled.
int CustomizeViewData::DataIdOf(GuildShipPartsType type) const {
  if (!IsSeries()) return entry.guildShipParts->guildShipPartsDataId;
  const auto& held = entry.guildShipSeries;
  if (!held || type == GuildShipPartsType::Series) return 0;
  return ByPartsType(type, held->shipPartsRoofDataId, held->shipPartsBodyDataId, held->shipPartsAttachedDataId);
}

// The smallest id that isn't 0: from 12, 0 and 7 it gives 7, and 0 if the guild holds none.
int CustomizeViewData::DataId() const {
  int first = 0;
  for (const auto type : kindsOfShipParts)
    if (const int id = DataIdOf(type); id && (!first || id < first)) first = id;
  return first;
}

// A single part gives its full bonus either way. For a series with bonuses 100, 50 and 30, of
// which only the first is owned, true gives 100 and false gives 80.
int CustomizeViewData::BonusOf(bool ofOwnedParts) const {
  if (!IsSeries()) return parts->siegeHpBonus;
  int sum = 0;
  for (const auto& [type, part] : guildShipPartsInSeriesDic)
    if (HasParts(type) == ofOwnedParts) sum += part->siegeHpBonus;
  return sum;
}

// With a roof at 500, a body at 200 and an attached part at 100, a series whose roof is already
// held costs 300.
int CustomizeViewData::ItemNum() const {
  const auto& offer = entry.guildShipPartsTrade;
  if (!offer) return 0;
  if (!IsSeries()) return offer->itemNum;
  int sum = 0;
  for (const auto type : kindsOfShipParts)
    if (!HasParts(type)) sum += ByPartsType(type, offer->roofItemNum, offer->bodyItemNum, offer->attachedItemNum);
  return sum;
}

DateTime CustomizeViewData::EndTime() const {
  return isTrade() ? Model::Mst::EndOnDevicesClock(entry.guildShipPartsTrade->endTime) : DateTime();
}

namespace {

GuildShipPartsTradeList AsEntry(const GuildShipPartsTradeList& entry) { return entry; }
// Trade and reward stay empty here, which makes IsOwnedRow true.
GuildShipPartsTradeList AsEntry(const GuildShipParts& owned) { return {.guildShipParts = owned}; }
GuildShipPartsTradeList AsEntry(const GuildShipSeries& owned) { return {.guildShipSeries = owned}; }

template <class Entry>
CustomizeRows RowsOf(const std::vector<Entry>& entries, int guildShipPt = 0) {
  CustomizeRows rows;
  for (const Entry& entry : entries)
    if (auto row = MakePtr<CustomizeViewData>(AsEntry(entry), guildShipPt); row->HasMaster())
      rows.push_back(std::move(row));
  return rows;
}

}  // namespace

CustomizeRowsByTab CreateCustomizeViewDataDictionary(const GetTradeListRes& answer) {
  const int points = answer.guildShipPt;
  return {RowsOf(answer.guildShipPartsRoofTradeList, points), RowsOf(answer.guildShipPartsBodyTradeList, points),
          RowsOf(answer.guildShipPartsAttachedTradeList, points), RowsOf(answer.guildShipPartsSeriesTradeList, points)};
}

CustomizeRowsByTab CreateCustomizeViewDataDictionary(const GetGuildShipDataListRes& answer) {
  return {RowsOf(answer.guildShipPartsRoofDataList), RowsOf(answer.guildShipPartsBodyDataList),
          RowsOf(answer.guildShipPartsAttachedDataList), RowsOf(answer.guildShipSeriesDataList)};
}

CustomizeRows SortList(CustomizeRows rows, GuildShipCustomizeSortType type, OrderType orderType) {
  using Row = CustomizeViewData;
  const bool areOwned = std::ranges::all_of(rows, [](const auto& row) { return row->IsOwnedRow(); });
  // The sort type's value is the index, so the order must follow the enum. Only a list made up of
  // owned rows sorts by data id instead of master id.
  const std::array keys{&Row::Priority, areOwned ? &Row::DataId : &Row::MstId, &Row::ItemNum, &Row::SiegeHpBonus};
  if (static_cast<size_t>(type) >= keys.size()) return rows;
  // Negating the key instead of reversing the list keeps ties in place: 5, 3, 5 descending puts
  // both fives first, in the order they had. 64 bits leave room to negate any int.
  const int64_t sign = orderType == OrderType::Descending ? -1 : 1;
  std::ranges::stable_sort(
      rows, {}, [&, key = keys[static_cast<size_t>(type)]](const auto& row) { return sign * ((*row).*key)(); });
  return rows;
}

CustomizeRows RefineList(CustomizeRows rows, const RefineDic& refineDic) {
  const auto wanted = refineDic.find(GuildShipCustomizeRefineCategory::GainType);
  // No choice means no filter, not an empty list.
  if (wanted == refineDic.end() || wanted->second.empty()) return rows;
  std::erase_if(
      rows, [&](const auto& row) { return !std::ranges::count(wanted->second, static_cast<int>(row->GainType())); });
  return rows;
}

SelectedParts::SelectedParts(const GuildShipDataRecord& ship) {
  for (const auto type : kindsOfShipParts) Fit(type, ShipPartsMstIdOf(ship, type));
}

SelectedParts::SelectedParts(const GuildShipSeriesMstModel& series) : seriesMstId(series->guildShipSeriesMstId) {
  for (const auto type : kindsOfShipParts) Fit(type, ShipPartsMstIdOf(*series, type));
}

int SelectedParts::MstIdOf(GuildShipPartsType type) const {
  return type == GuildShipPartsType::Series ? seriesMstId : ByPartsType(type, roofMstId, bodyMstId, attachedMstId);
}

void SelectedParts::UpdateSelected(const CustomizeViewData& data) {
  if (!data.IsSeries()) return Fit(data.PartsType(), data.MstId());
  if (!data.GuildShipSeriesMst()) return;
  seriesMstId = data.MstId();
  for (const auto type : kindsOfShipParts)
    if (!data.IsOwnedRow() || data.HasParts(type)) Fit(type, ShipPartsMstIdOf(*data.GuildShipSeriesMst(), type));
}

// If the ship's roof went from 1 to 4, a screen still on 1 moves to 4, while one on 3 keeps it.
void SelectedParts::FollowShip(const SelectedParts& before, const SelectedParts& now) {
  for (const auto type : kindsOfShipParts)
    if (IsSelected(type, before.MstIdOf(type))) Fit(type, now.MstIdOf(type));
}

// A series counts as selected only if its own id is chosen too, even when its parts all match.
bool SelectedParts::IsSelected(const CustomizeViewData& data) const {
  SelectedParts after = *this;
  after.UpdateSelected(data);
  return after == *this;
}

}  // namespace Varek::Config::GuildShipCustomize
