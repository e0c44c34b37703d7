#pragma once
#include <algorithm>

#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

// What the device remembers of the gachas that the player has seen.
namespace Varek::Data::Gacha {

// The series whose page of announcements has opened by itself. Each does so once.
struct GachaDetailValue : StoredValueBase {
  std::vector<int> gachaDetailElementList;

  static GachaDetailValue GetGachaDetailValue() { return GetValue<GachaDetailValue>(); }
  static bool IsGachaDetailValueContained(const GachaDetailValue& value, int gachaSeriesId) {
    return std::ranges::count(value.gachaDetailElementList, gachaSeriesId) > 0;
  }
  // Stores it when that series is new.
  static void UpdateGachaDetailValue(GachaDetailValue& value, int gachaSeriesId) {
    if (IsGachaDetailValueContained(value, gachaSeriesId)) return;
    value.gachaDetailElementList.push_back(gachaSeriesId);
    SetValue(value);
  }

  RECORD(GachaDetailValue, gachaDetailElementList)
};

// The ticket series that are no longer marked as new.
struct TicketGachaShowStateValue : StoredValueBase {
  std::vector<int> gachaSeriesMstIdList;

  static bool IsShowed(int gachaSeriesMstId) {  // the mark, that is: true until SetShowed
    return std::ranges::count(GetValue<TicketGachaShowStateValue>().gachaSeriesMstIdList, gachaSeriesMstId) == 0;
  }
  static void SetShowed(int gachaSeriesMstId) {
    if (!IsShowed(gachaSeriesMstId)) return;
    auto value = GetValue<TicketGachaShowStateValue>();
    value.gachaSeriesMstIdList.push_back(gachaSeriesMstId);
    SetValue(value);
  }

  RECORD(TicketGachaShowStateValue, gachaSeriesMstIdList)
};

}  // namespace Varek::Data::Gacha

namespace Varek {
using Data::Gacha::GachaDetailValue;
using Data::Gacha::TicketGachaShowStateValue;
}  // namespace Varek
