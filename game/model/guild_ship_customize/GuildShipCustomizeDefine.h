/*
 * Gathers the layout sizes, popup names and text numbers of the ship's customizing screens, with
 * functions that choose among them for given rows, sort settings and types.
 */
#pragma once
#include "game/global/language/TextKey.h"
#include "game/model/guild_ship_customize/CustomizeViewData.h"

namespace Varek::Config::GuildShipCustomize {

struct GuildShipCustomizeDefine {
  // Nine entries thus fill two rows and put one cell in a third.
  static constexpr int ListContentNum = 4;  // cells in a row
  // GetCellHight picks one of the two heights for a whole list, not cell by cell.
  static constexpr float DefaultCellWidth = 128.5f, TradePartsCellHeight = 183, CustomizeCellHeight = 126;
  static constexpr float RewardListStretchTop = -18, RewardListPaddingTop = 12;

  static constexpr const char* GuildShipCustomizeConfirmPopupName = "GuildShipCustomizeConfirmPopup";
  static constexpr const char* GuildShipCustomizeDetailPopupName = "GuildShipCustomizeDetailPopup";
  static constexpr const char* GuildShipCustomizeSortingPopupName = "GuildShipCustomizeSortingPopup";
  static constexpr const char* GuildShipCustomizeRefinePopupName = "GuildShipCustomizeRefinePopup";
  // {0} is the name of the sort key and {1} the direction.
  static constexpr const char* SortLabelTextFormat = "{0} | {1}";

  // Numbers of texts, not the texts: a key gives its string when called, as GetSortLabel does with
  // its own.
  static constexpr TextKey BuyCautionTextFormat{51872}, AfterBuyCautionTextFormat{51873}, SeriesCautionText{51874},
      LimitTextFormat{51875}, ButtonTextDetail{19913}, ButtonTextBuy{19330}, NoneListTextFormat{51879},
      SiegeHpBonusTextFormat{51876}, ShortGuildShipPtText{51877}, CustomizeSeriesDetailPopupCautionText{51878},
      CustomizeSeriesHasPartsHpBonusCautionText{51917}, CustomizeSeriesDontHavePartsHpBonusCautionText{51919},
      ConfirmationTakeoverText{51893}, TakeOverText{51894}, NotTakeOverText{51895}, SceneTitleGuildShipCustomize{51866};

  static float GetCellHight(const CustomizeRows& rows);
  static std::string GetSortLabel(GuildShipCustomizeSortType sortType, OrderType orderType);
  static std::string GetCustomizeTypeInSentences(GuildShipPartsType type);
  static std::string GetTitle(PickupSeriesType type);
};

}  // namespace Varek::Config::GuildShipCustomize
