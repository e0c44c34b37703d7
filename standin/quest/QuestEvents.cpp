/*
 * Tells from the world's clock which event schedules and campaigns are running and when they end,
 * and keeps the state of areas that are opened with keys. Schedules and campaigns are read from
 * master data at each call, so nothing has to be switched on or off. Keys differ: OpenWithKey
 * writes a row for the player, and KeyStateOf judges at each reading whether it still holds.
 */
#include <algorithm>

#include "game/model/common/Mapped.h"
#include "standin/quest/Quests.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;

namespace {

// Both days count in full, whatever time of day the row holds.
bool IsWithinDays(const auto& row, DateTime now) {
  return row.startDate.Date() <= now.Date() && now.Date() <= row.endDate.Date();
}

// Both ends are inclusive. The hours lie within one day: a start later than the end lets no time
// pass.
bool IsWithinHours(const auto& row, DateTime now) {
  return row.everydayStartTime.TimeOfDay() <= now.TimeOfDay() && now.TimeOfDay() <= row.everydayEndTime.TimeOfDay();
}

bool IsWithinMonthlyDays(const QuestScheduleMstRecord& schedule, int day) {
  const bool hasBegun = day >= schedule.repetitionStartDay, goesOn = day <= schedule.repetitionEndDay;
  // A span may run over the end of the month: from 25 to 5, the 28th and the 3rd pass and the 12th
  // doesn't. If both days are equal, every day passes.
  return schedule.repetitionStartDay < schedule.repetitionEndDay ? hasBegun && goesOn : hasBegun || goesOn;
}

bool IsRunning(const QuestScheduleMstRecord& schedule, DateTime now) {
  const bool isOnTime = IsWithinDays(schedule, now) && IsWithinHours(schedule, now);
  switch (QuestEventType(schedule.type)) {
    case QuestEventType::Daily: return isOnTime;
    case QuestEventType::DayOfTheWeek: return isOnTime && DayOfWeek(schedule.dayOfWeek) == now.DayOfWeek();
    case QuestEventType::Train: return isOnTime && IsWithinMonthlyDays(schedule, now.Day());
    case QuestEventType::None:
    case QuestEventType::Period: break;
  }
  // A period runs through day and night from its first moment to its last, whereas the types above
  // are open for certain hours of each day.
  return schedule.startDate.Date() + schedule.startTime.TimeOfDay() <= now && now <= EndOf(schedule, now);
}

}  // namespace

// An area may have several schedules; the first that is running counts. Null means that none is.
const QuestScheduleMstRecord* RunningSchedule(World& world, int questAreaMstId) {
  for (const auto& schedule : world.Master().All<QuestScheduleMstRecord>())
    if (schedule.questAreaMstId == questAreaMstId && IsRunning(schedule, world.Now())) return &schedule;
  return nullptr;
}

bool HasEnded(World& world, int questAreaMstId) {
  const auto* schedule = world.Master().Find(&QuestScheduleMstRecord::questAreaMstId, questAreaMstId);
  // Goes by whole days, so an event hasn't ended on its last day even when its hours are over. An
  // area without a schedule doesn't end.
  return schedule && schedule->endDate.Date() < world.Now().Date();
}

DateTime EndOf(const QuestScheduleMstRecord& schedule, DateTime now) {
  const auto type = QuestEventType(schedule.type);
  if (type == QuestEventType::Period || type == QuestEventType::None)
    return schedule.endDate.Date() + schedule.endTime.TimeOfDay();
  // A repeating event ends for today: open until 22:00, it gives 22:00 on the day of now, not on
  // its last day.
  return now.Date() + schedule.everydayEndTime.TimeOfDay();
}

std::vector<QuestCampaignMstRecord> RunningCampaigns(World& world, int questAreaMstId) {
  // Campaigns are meant for a type of map, so all areas on maps of that type share them.
  const int mapType = MapOf(world, AreaOf(world, questAreaMstId).questMapMstId).mapType;
  auto campaigns = AllWith(world.Master().All<QuestCampaignMstRecord>(), &QuestCampaignMstRecord::mapType, mapType);
  std::erase_if(campaigns,
                [now = world.Now()](const auto& row) { return !IsWithinDays(row, now) || !IsWithinHours(row, now); });
  return campaigns;
}

std::vector<CampaignListRecord> CampaignListOf(World& world, int questAreaMstId) {
  return Mapped(RunningCampaigns(world, questAreaMstId), [&](const auto& campaign) {
    // Counts to the end of today's hours, not to the campaign's last day: at 21:30 with an end at
    // 22:00 it is 1800 seconds. The rows are those still within their hours, so times of day are
    // enough.
    const TimeSpan left = campaign.everydayEndTime.TimeOfDay() - world.Now().TimeOfDay();
    return CampaignListRecord{.questAreaMstId = questAreaMstId,
                              .campaignType = campaign.campaignType,
                              .campaignValue = campaign.campaignValue,
                              .remainTime = static_cast<int>(left.TotalSeconds()),
                              .everydayEndTime = campaign.everydayEndTime};
  });
}

const QuestAreaLockMstRecord* KeyLockOf(World& world, int questAreaMstId) {
  return world.Master().Find(&QuestAreaLockMstRecord::questAreaMstId, questAreaMstId);
}

LockQuestInfoRecord KeyStateOf(Player& player, const QuestAreaLockMstRecord& lock) {
  using enum LockQuestOpenType;
  const auto opened =
      FirstWith(player.All<LockQuestInfoRecord>(), &LockQuestInfoRecord::questAreaMstId, lock.questAreaMstId);
  const auto type = LockQuestOpenType(lock.openType);
  // TimeAndPlayCount has both limits and closes with whichever is reached first. PlayCount and
  // ClearCount ignore the end time, Time ignores the count.
  const bool hasEnd = type == Time || type == TimeAndPlayCount, isCounted = type != None && type != Time;
  if (opened && (!hasEnd || player.world.Now() < opened->endTime) && (!isCounted || opened->limitPlayCount > 0))
    return *opened;
  // A row that is used up reads like one that never was. It stays in the player's list until
  // OpenWithKey replaces it.
  return {.questAreaMstId = lock.questAreaMstId};
}

void OpenWithKey(Player& player, const QuestAreaLockMstRecord& lock) {
  const DateTime now = player.world.Now();
  auto& opened = player.All<LockQuestInfoRecord>();
  // Keeps one row per area. What was left of an earlier key is lost, not added to the new one.
  std::erase_if(opened, [&](const auto& area) { return area.questAreaMstId == lock.questAreaMstId; });
  // Takes no key from the player; that is up to the caller. The end is written for every type, but
  // KeyStateOf heeds it just for those with a time.
  opened.push_back({.questAreaMstId = lock.questAreaMstId,
                    .isOpen = true,
                    .openType = lock.openType,
                    .startTime = now,
                    .endTime = now.AddSeconds(lock.openSeconds),
                    .limitPlayCount = lock.limitPlayCount});
}

}  // namespace Standin
