/*
 * Works out when an event area is open and how much of that is left, from schedule rows kept in
 * Japan's time. Days are chosen and compared in Japan's calendar, and only finished results are
 * converted to the device's clock. A monthly schedule has days of the month but no dates until
 * PlacedIn gives it a month; FirstDay and LastDay then build on that month.
 */
#include "game/model/quest_out_battle/area/QuestScheduleMstModel.h"

#include <algorithm>
#include <set>

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"

namespace Varek::Model::QuestOutBattle {

namespace {

DateTime Local(DateTime japanTime) { return ServerTime::GetConvertTimeFromJst(japanTime); }
// Joins day and time before converting, because the conversion can change the date: 01:00 on 10
// March in Japan is 16:00 on 9 March for a device on UTC.
DateTime LocalAt(DateTime day, DateTime time) { return Local(day.Date() + time.TimeOfDay()); }

// A day that the month lacks is its last.
DateTime DayOf(DateTime month, int day) {
  // Day 31 in April becomes 30, and a day of 0 or less becomes the 1st.
  return {month.Year(), month.Month(), std::clamp(day, 1, DateTime::DaysInMonth(month.Year(), month.Month()))};
}

}  // namespace

QuestScheduleMstModel QuestScheduleMstModel::PlacedIn(int startYear, int startMonth) const {
  QuestScheduleMstModel placed = *this;
  // Only the copy gets the month, and only for the type Train. Without a month, FirstDay and
  // LastDay use the row's own dates.
  if (Type() == QuestEventType::Train) placed.month = DateTime(startYear, startMonth, 1);
  return placed;
}

DateTime QuestScheduleMstModel::FirstDay() const {
  return month ? DayOf(*month, (*this)->repetitionStartDay) : (*this)->startDate;
}

DateTime QuestScheduleMstModel::LastDay() const {
  const auto& row = **this;
  if (!month) return row.endDate;
  // An end day that isn't after the start day falls in the next month. Placed in March, days 10 to
  // 20 stay in March, while 25 to 5 runs from 25 March to 5 April.
  return DayOf(month->AddMonths(row.repetitionEndDay > row.repetitionStartDay ? 0 : 1), row.repetitionEndDay);
}

DateTime QuestScheduleMstModel::StartDate() const { return Local(FirstDay()); }
DateTime QuestScheduleMstModel::EndDate() const { return Local(LastDay()); }
DateTime QuestScheduleMstModel::StartTime() const { return Local((*this)->startTime); }
DateTime QuestScheduleMstModel::EndTime() const { return Local((*this)->endTime); }
DateTime QuestScheduleMstModel::EverydayStartTime() const { return Local((*this)->everydayStartTime); }
DateTime QuestScheduleMstModel::EverydayEndTime() const { return Local((*this)->everydayEndTime); }
DateTime QuestScheduleMstModel::CreatedTime() const { return Local((*this)->createdTime); }

DateTime QuestScheduleMstModel::EventStartTime() const {
  const auto& row = **this;
  // A Period runs through from its first to its last day and has its own times; the other types
  // take their daily hours.
  return LocalAt(row.startDate, Type() == QuestEventType::Period ? row.startTime : row.everydayStartTime);
}

DateTime QuestScheduleMstModel::EventEndTime() const {
  const auto& row = **this;
  return LocalAt(row.endDate, Type() == QuestEventType::Period ? row.endTime : row.everydayEndTime);
}

TimeSpan QuestScheduleMstModel::RemainTimeSpan() const {
  const bool hasHours = Type() != QuestEventType::None && Type() != QuestEventType::Period;
  // Today is Japan's day, since the daily hours are Japan's and the device may already have
  // another date. With an end at 22:00, there are two hours left at 20:00 and minus one at 23:00.
  return -DateUtil::GetElapsedTimeSince(hasHours ? LocalAt(ServerTime::JstNow(), (*this)->everydayEndTime)
                                                 : EventEndTime());
}

std::string QuestScheduleMstModel::RemainTimeText() const {
  using Texts = QuestOutBattleDefine;
  const TimeSpan left = RemainTimeSpan();
  // The largest unit is tested first and the smaller ones are dropped. Time that is over fits none
  // of the tests and gets the text for less than a minute.
  if (left.Days() >= 365) return Texts::eventRemainTimeWhenOverOneYearText;
  if (left.Days() >= 1) return Texts::eventRemainTimeWhenOverOneDayText(left.Days());
  if (left.Hours() >= 1) return Texts::eventRemainTimeWhenOverOneHourText(left.Hours());
  if (left.Minutes() >= 1) return Texts::eventRemainTimeWhenOverOneMiniteText(left.Minutes());
  return Texts::eventRemainTimeWhenunderOneMiniteText();
}

std::vector<QuestScheduleMstModel> QuestScheduleMstModelRepository::GetByQuestAreaMstIdAndPeriod(int questAreaMstId,
                                                                                                 DateTime startTime,
                                                                                                 DateTime endTime) {
  std::vector<QuestScheduleMstModel> within;
  for (const auto& schedule : GetListBy(&Record::questAreaMstId, questAreaMstId)) {
    // A monthly schedule is tried only for the round that begins in the period's first month. For
    // 1 to 31 March, a round of 10 to 20 March is kept, and one that ends on 5 April is not.
    const auto placed = schedule.PlacedIn(startTime.Year(), startTime.Month());
    if (placed.FirstDay().Date() >= startTime.Date() && placed.LastDay().Date() <= endTime.Date())
      within.push_back(placed);
  }
  return within;
}

std::vector<QuestScheduleMstModel> QuestScheduleMstModelRepository::GetGuerrillaQuestTimeSchedules() {
  std::set<DateTime> starts;
  return GetWhere([&](const Record& row) {
    // The type is tested first, so that a schedule of another type can't claim a starting time.
    // The insertion succeeds only once for each time, which drops later daily schedules with the
    // same start.
    return QuestEventType(row.type) == QuestEventType::Daily && starts.insert(row.everydayStartTime).second;
  });
}

}  // namespace Varek::Model::QuestOutBattle
