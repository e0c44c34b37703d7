#pragma once
#include <map>

#include "common/data/StoredValueBase.h"
#include "framework/http/util/ServerTime.h"
#include "game/Varek.h"

// What the player has been shown on arriving at the home screen, and needn't see for a while. Times are Japan's.
namespace Varek::Data::MyPage {

struct WallBannerStatusValue : StoredValueBase {
  std::map<int, DateTime> dontShowTodayDic;  // by banner: hidden until then; one of a reward, for good

  RECORD(WallBannerStatusValue, dontShowTodayDic)
};

// A solicitation comes once in a day that ends at 14:00. The player who is promised `days` without it gets `span` more.
template <class Value, int days, int span>
struct SolicitationValue : StoredValueBase {
  static constexpr int DontShowDays = days;

  static bool IsView() { return GetValue<Value>().dontShowDate < ServerTime::JstNow(); }
  static void SetValueToday() { SetDate(0); }
  static void SetValueWeek() { SetDate(span); }
  static void ResetValue() { SetDate(-1); }

 private:
  static void SetDate(int addDays) {
    const DateTime then = ServerTime::JstNow().AddDays(addDays), end = then.Date() + TimeSpan(13, 59, 59);
    SetValue(Value{.dontShowDate = addDays >= 0 && end < then ? end.AddDays(1) : end});
  }
};

struct GuildSolicitationPopupValue : SolicitationValue<GuildSolicitationPopupValue, 7, 6> {
  DateTime dontShowDate;
  RECORD(GuildSolicitationPopupValue, dontShowDate)
};

struct ColosseumSolicitationPopupValue : SolicitationValue<ColosseumSolicitationPopupValue, 7, 7> {
  DateTime dontShowDate;
  RECORD(ColosseumSolicitationPopupValue, dontShowDate)
};

struct ColosseumComebackSolicitationPopupValue : SolicitationValue<ColosseumComebackSolicitationPopupValue, 3, 2> {
  DateTime dontShowDate;
  RECORD(ColosseumComebackSolicitationPopupValue, dontShowDate)
};

}  // namespace Varek::Data::MyPage

namespace Varek {
using Data::MyPage::ColosseumComebackSolicitationPopupValue;
using Data::MyPage::ColosseumSolicitationPopupValue;
using Data::MyPage::GuildSolicitationPopupValue;
using Data::MyPage::WallBannerStatusValue;
}  // namespace Varek
