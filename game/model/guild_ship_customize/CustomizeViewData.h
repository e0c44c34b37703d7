#pragma once
#include "game/data/guild_ship_customize/GuildShipCustomizeLocalValue.h"
#include "game/model/guild/GuildShipMstModels.h"
#include "game/net/guild_ship_customize/GuildShipRecords.h"

namespace Varek::Config::GuildShipCustomize {

// Numbered otherwise than GuildShipPartsType.
enum class TabType { Roof, Body, Attached, Series };
inline constexpr GuildShipPartsType partsTypeOfTab[] = {GuildShipPartsType::Roof, GuildShipPartsType::Body,
                                                        GuildShipPartsType::Attached, GuildShipPartsType::Series};

enum class PickupSeriesType { Trade = 1, Reward };

// A part or a series in a list of the ship's screens: owned, on offer, or to be won.
class CustomizeViewData {
 public:
  explicit CustomizeViewData(GuildShipPartsTradeList entry, int guildShipPt = 0);

  GuildShipPartsType PartsType() const { return parts.PartsType(); }
  bool IsSeries() const { return PartsType() == GuildShipPartsType::Series; }
  const GuildShipPartsMstModel& GuildShipPartsMst() const { return parts; }
  const GuildShipSeriesMstModel& GuildShipSeriesMst() const { return series; }
  bool HasMaster() const { return parts || series; }
  int MstId() const { return IsSeries() ? series.OrBlank().guildShipSeriesMstId : parts->guildShipPartsMstId; }
  const std::string& Name() const { return IsSeries() ? series.OrBlank().name : parts->name; }
  const std::string& Description() const { return IsSeries() ? series.OrBlank().description : parts->description; }
  GuildShipPartsGainType GainType() const;
  int Priority() const;

  bool HasParts(GuildShipPartsType type) const { return DataIdOf(type) != 0; }
  int DataId() const;  // of a series, that of the part which came first
  // A series counts the parts that the guild has; on offer or as a reward, those that it lacks.
  int SiegeHpBonus() const { return BonusOf(IsOwnedRow()); }
  int AfterTradeSiegeHpBonus() const { return BonusOf(false); }

  bool isTrade() const { return entry.guildShipPartsTrade.has_value(); }
  bool isReward() const { return entry.guildShipPartsReward.has_value(); }
  bool IsOwnedRow() const { return !isTrade() && !isReward(); }
  int TradeMstId() const { return isTrade() ? entry.guildShipPartsTrade->guildShipTradeMstId : 0; }
  int ItemNum() const;  // the price of what is missing
  bool IsShortPt() const { return !isTrade() || ItemNum() > guildShipPt; }
  bool IsLimited() const { return isTrade() && entry.guildShipPartsTrade->isLimitedTime; }
  DateTime EndTime() const;  // on this device's clock

 private:
  int DataIdOf(GuildShipPartsType type) const;
  int BonusOf(bool ofOwnedParts) const;

  GuildShipPartsTradeList entry;
  int guildShipPt;
  GuildShipPartsMstModel parts;
  GuildShipSeriesMstModel series;
  std::map<GuildShipPartsType, GuildShipPartsMstModel> guildShipPartsInSeriesDic;
};

using CustomizeRows = std::vector<Ptr<const CustomizeViewData>>;
using CustomizeRowsByTab = std::array<CustomizeRows, std::size(partsTypeOfTab)>;

// Both pass over what this device's masters don't know yet.
CustomizeRowsByTab CreateCustomizeViewDataDictionary(const GetTradeListRes& answer);
CustomizeRowsByTab CreateCustomizeViewDataDictionary(const GetGuildShipDataListRes& answer);

// Rows with equal keys keep their order, whichever way.
CustomizeRows SortList(CustomizeRows rows, GuildShipCustomizeSortType type, OrderType orderType);
CustomizeRows RefineList(CustomizeRows rows, const RefineDic& refineDic);

// The ship as it is composed on the screen, by master ids.
struct SelectedParts {
  SelectedParts() = default;
  explicit SelectedParts(const GuildShipDataRecord& ship);
  explicit SelectedParts(const GuildShipSeriesMstModel& series);

  int MstIdOf(GuildShipPartsType type) const;
  // Of a series that the guild has in part, only those parts are taken and compared.
  void UpdateSelected(const CustomizeViewData& data);
  // What has been fitted since then counts where nothing else was chosen.
  void FollowShip(const SelectedParts& before, const SelectedParts& now);
  bool IsSelected(const CustomizeViewData& data) const;
  bool IsSelected(GuildShipPartsType partsType, int mstId) const { return MstIdOf(partsType) == mstId; }

  int roofMstId{}, bodyMstId{}, attachedMstId{}, seriesMstId{};

  friend bool operator==(const SelectedParts&, const SelectedParts&) = default;

 private:
  void Fit(GuildShipPartsType type, int mstId) { *ByPartsType(type, &roofMstId, &bodyMstId, &attachedMstId) = mstId; }
};

}  // namespace Varek::Config::GuildShipCustomize
