#include "game/util/notification/NotificationHelper.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/user/UserModel.h"

namespace Varek::Util {
namespace {

DateTime CleaningReadyIn(int hours) {
  return NotificationHelper::IsOn(&NotificationHelper::Switches::isCleaningNotification)
             ? ServerTime::Now().AddHours(hours)
             : DateTime::MinValue();
}

// A slot returns every day. Its date is the one that Japan had at the login.
DateTime TodayAt(DateTime slot) {
  return slot == DateTime::MinValue() ? slot : ServerTime::Now().Date() + slot.TimeOfDay();
}

DateTime TodayOrTomorrow(DateTime start) {
  const DateTime now = ServerTime::Now();
  return start < now && start != DateTime::MinValue() ? now.Date().AddDays(1) + start.TimeOfDay() : start;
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
  const int missing = user ? user->staminaMax - std::max(user->stamina, 0) : 0;
  if (missing <= 0) return DateTime::MinValue();
  return user->StaminaUpdatedTime().AddSeconds(1.0 * missing * staminaRecoverSecondInterval / staminaRecoverAmount);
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
  const DateTime start = TodayAt(guild->GetBattleTimeOfGvgFirstTimetable(true));
  return MinutesBefore(TodayOrTomorrow(start), gvgBattleBeforeStartMinutes);
}

DateTime NotificationHelper::GetGvgSecondBattleStartTime() {
  const auto guild = CheckGuildNotification();
  if (!guild) return DateTime::MinValue();
  return MinutesBefore(TodayAt(guild->GetBattleTimeOfGvgSecondTimetable(true)), gvgBattleBeforeStartMinutes);
}

DateTime NotificationHelper::GetGvgTournamentBattleStartTime() {
  if (!GvgTournamentTimeTable || !IsOn(&Switches::isGvgNotification)) return DateTime::MinValue();
  const DateTime start = ServerTime::GetConvertTimeFromJst(GvgTournamentTimeTable->battleStartTime);
  return MinutesBefore(TodayOrTomorrow(start), gvgTournamentBattleBeforeStartMinutes);
}

DateTime NotificationHelper::GetVozQualifierBattleStartTime() {
  return MinutesBefore(VozQualifierBattleStartTime, gvgBattleBeforeStartMinutes);
}

int NotificationHelper::GetGvgTournamentBattleCurrentClassNo() {
  return GvgTournamentTimeTable ? GvgTournamentTimeTable->classNo - 1 : -1;
}

}  // namespace Varek::Util
