/*
 * Works out when each reminder is due, from the switches, the player, the guild and the
 * timetables. Apart from the Voz qualifier's, the getters of times first ask whether their kind is
 * switched on. They find the moment in Japan time, convert it to the device's clock and, for
 * battles, go back a few minutes. The switches and the tournament are static and set from outside;
 * as long as they are missing, the getters that need them answer with none.
 */
#include "game/util/notification/NotificationHelper.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::Util {
namespace {

// The hours run from this call, not from a stored time.
DateTime CleaningReadyIn(int hours) {
  return NotificationHelper::IsOn(&NotificationHelper::Switches::isCleaningNotification)
             ? ServerTime::GetConvertTimeFromJst(ServerTime::JstNow().AddHours(hours))
             : DateTime::MinValue();
}

// A battle returns every day at its hour in Japan, which is another one here once this place has changed its clocks.
DateTime NextStartOf(DateTime battle) {
  // MinValue goes through untouched, or its hour would be put on today's date and look like a
  // battle.
  if (battle == DateTime::MinValue()) return battle;
  // Only the hour of the battle counts; its date is dropped. For one at 20:00, a call at 19:00
  // gives today and one at 21:00 gives tomorrow.
  const DateTime now = ServerTime::JstNow(), today = now.Date() + battle.TimeOfDay();
  return ServerTime::GetConvertTimeFromJst(today < now ? today.AddDays(1) : today);
}

DateTime MinutesBefore(DateTime start, int minutes) {
  return DateUtil::IsPastDate(start) ? DateTime::MinValue() : start.AddMinutes(-minutes);
}

}  // namespace

void NotificationHelper::ForgetAccount() {
  GetPushNotificationConfigRes.reset();
  GvgTournamentTimeTable.reset();
  IsRoyalUser = IsRoyalMashoUser = IsGoldRoyalUser = IsRoyalMasho2User = false;
}

bool NotificationHelper::IsOn(bool Switches::* kind) {
  const auto& switches = GetPushNotificationConfigRes;
  return switches && switches->isNotification && *switches.*kind;
}

// The stored stamina is that of the stored time; what has recovered since must not count twice.
DateTime NotificationHelper::GetStaminaFullRecoverTime() {
  if (!IsOn(&Switches::isStaminaNotification)) return DateTime::MinValue();
  const auto user = UserModelRepository::GetOwn();
  // Stamina below zero counts as zero. Without a user, or with stamina above the maximum, nothing
  // is missing.
  const int missing = user ? user->staminaMax - std::max(user->stamina, 0) : 0;
  if (missing <= 0) return DateTime::MinValue();
  // With 40 of 100, 60 are missing: 60 * 180 / 1 is 10800 seconds, so three hours after the stored
  // time. The 1.0 keeps the product out of integer arithmetic.
  return ServerTime::GetConvertTimeFromJst(
      user->staminaUpdatedTime.AddSeconds(1.0 * missing * staminaRecoverSecondInterval / staminaRecoverAmount));
}

DateTime NotificationHelper::GetCleanFullRecoverTime() { return CleaningReadyIn(cleanRecoverWaitingHoursInterval); }

DateTime NotificationHelper::GetCleanFullRecoverTimeForRoyalUser() {
  return CleaningReadyIn(cleanRecoverWaitingHoursIntervalForRoyalUser);
}

Ptr<Model::Guild::GuildModel> NotificationHelper::CheckGuildNotification() {
  if (!IsOn(&Switches::isGvgNotification)) return {};
  const auto guild = Model::Guild::GuildModelRepository::GetOwn();
  if (!guild->IsAffiliation() || guild->HasJoinedToday()) return {};
  return guild;
}

DateTime NotificationHelper::GetGvgFirstBattleStartTime() {
  const auto guild = CheckGuildNotification();
  if (!guild) return DateTime::MinValue();
  // When the other one comes first, the slots that were chosen last hold by then.
  const auto first = guild->GetGvgFirstTimetable();
  const bool isNext = guild->ComingTimetables()[0].battleTerm == first.battleTerm;
  return MinutesBefore(NextStartOf((isNext ? first : guild->GetSettingGvgTimetable()).battleStartTime),
                       gvgBattleBeforeStartMinutes);
}

DateTime NotificationHelper::GetGvgSecondBattleStartTime() {
  const auto guild = CheckGuildNotification();
  if (!guild) return DateTime::MinValue();
  const DateTime start = NextStartOf(guild->GetGvgSecondTimetable().battleStartTime);
  // Once the battle has begun, NextStartOf has moved it to tomorrow, and this test turns that into
  // none.
  const bool isToday = start.Date() == ServerTime::Now().Date();
  return isToday ? MinutesBefore(start, gvgBattleBeforeStartMinutes) : DateTime::MinValue();
}

DateTime NotificationHelper::GetGvgTournamentBattleStartTime() {
  if (!GvgTournamentTimeTable || !IsOn(&Switches::isGvgNotification)) return DateTime::MinValue();
  const DateTime battle = GvgTournamentTimeTable->battleStartTime, start = ServerTime::GetConvertTimeFromJst(battle);
  // The battle's own date holds while it lies ahead; a past one is moved on by NextStartOf, which
  // looks at the hour alone.
  return MinutesBefore(DateUtil::IsPastDate(start) ? NextStartOf(battle) : start,
                       gvgTournamentBattleBeforeStartMinutes);
}

DateTime NotificationHelper::GetVozQualifierBattleStartTime() {
  return MinutesBefore(VozQualifierBattleStartTime, gvgBattleBeforeStartMinutes);
}

int NotificationHelper::GetGvgTournamentBattleCurrentClassNo() {
  return GvgTournamentTimeTable ? GvgTournamentTimeTable->classNo - 1 : -1;
}

}  // namespace Varek::Util
