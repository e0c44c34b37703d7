/*
 * Chooses the cell height for a list and puts together its sort label, type names and titles.
 */
#include "game/model/guild_ship_customize/GuildShipCustomizeDefine.h"

namespace Varek::Config::GuildShipCustomize {

namespace {

// Indexed by sort type, so the order must follow the enum; at() throws for a value past the four.
constexpr std::array<TextKey, 4> SortTypeTextDic{{{20421}, {19306}, {51880}, {51881}}};
constexpr TextKey ascending{21166}, descending{21167}, series{51882}, part{51883}, trade{19330}, reward{51884};

}  // namespace

float GuildShipCustomizeDefine::GetCellHight(const CustomizeRows& rows) {
  // One row that isn't owned gives the whole list the taller cells; an empty list counts as owned.
  const bool areOwned = std::ranges::all_of(rows, [](const auto& row) { return row->IsOwnedRow(); });
  return areOwned ? CustomizeCellHeight : TradePartsCellHeight;
}

std::string GuildShipCustomizeDefine::GetSortLabel(GuildShipCustomizeSortType sortType, OrderType orderType) {
  return Format(SortLabelTextFormat, SortTypeTextDic.at(static_cast<size_t>(sortType))(),
                orderType == OrderType::Ascending ? ascending() : descending());
}

// English sentences have it in the genitive.
std::string GuildShipCustomizeDefine::GetCustomizeTypeInSentences(GuildShipPartsType type) {
  if (type != GuildShipPartsType::Series) return part();
  return series() + (LocalizationManager::Language() == LanguageType::EN ? "'" : "");
}

std::string GuildShipCustomizeDefine::GetTitle(PickupSeriesType type) {
  return type == PickupSeriesType::Reward ? reward() : trade();
}

}  // namespace Varek::Config::GuildShipCustomize
