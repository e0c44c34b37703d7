/*
 * Carries the three lists that a tutorial draw needs; GetGachaTopRes::Of copies them under the
 * same names into the full answer.
 */
#pragma once
#include "game/data/gacha/GachaDataRecords.h"

namespace Varek::Net::Http::Gacha {

struct GetTutorialGachaTopRes {
  std::vector<Data::Gacha::GachaSeriesDataRecord> gachaSeriesList;
  std::vector<Data::Gacha::GachaDataRecord> gachaList;
  std::vector<Data::Gacha::GachaPickupDataRecord> gachaPickupList;

  RECORD(GetTutorialGachaTopRes, gachaSeriesList, gachaList, gachaPickupList)
};

}  // namespace Varek::Net::Http::Gacha
