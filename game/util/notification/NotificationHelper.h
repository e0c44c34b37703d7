#pragma once
#include "game/net/config/ConfigApi.h"

namespace Varek::Model::Guild {
class GuildModel;
}

namespace Varek::Util {

// What the reminders depend on, and when each is due. Times are on this device's clock; the smallest date-time means
// that there is nothing to remind of.
class NotificationHelper {
 public:
  using Switches = Net::Http::Config::GetPushNotificationConfigRes;
  using TimeTable = Net::Http::Config::GvgTournamentTimeTable;

  static constexpr int staminaRecoverSecondInterval = 180, staminaRecoverAmount = 1;
  static constexpr int cleanRecoverWaitingHoursInterval = 8, cleanRecoverWaitingHoursIntervalForRoyalUser = 6;
  static constexpr int gvgBattleBeforeStartMinutes = 3, gvgTournamentBattleBeforeStartMinutes = 3;

  // Set by the login and the settings; none before.
  static inline std::optional<Switches> GetPushNotificationConfigRes;
  // Set by the home screen: today's battle of a tournament that has not begun yet.
  static inline std::optional<TimeTable> GvgTournamentTimeTable;
  static inline DateTime VozQualifierBattleStartTime;
  // The passes that the player holds: the first, second, gold and fourth.
  static inline bool IsRoyalUser = false, IsRoyalMashoUser = false, IsGoldRoyalUser = false, IsRoyalMasho2User = false;

  static void ForgetAccount();

  // That switch, and the one for all: IsOn(&Switches::isGvgNotification).
  static bool IsOn(bool Switches::* kind);

  static DateTime GetStaminaFullRecoverTime();
  static DateTime GetCleanFullRecoverTime();
  static DateTime GetCleanFullRecoverTimeForRoyalUser();

  // The player's guild when its battles are to be announced, which they aren't on the day of joining.
  static Ptr<Model::Guild::GuildModel> CheckGuildNotification();
  // Shortly before the battle. When it has begun, the first one and the tournament's are tomorrow's.
  static DateTime GetGvgFirstBattleStartTime();
  static DateTime GetGvgSecondBattleStartTime();
  static DateTime GetGvgTournamentBattleStartTime();
  static DateTime GetVozQualifierBattleStartTime();
  static int GetGvgTournamentBattleCurrentClassNo();  // from 0; -1 without a tournament
};

}  // namespace Varek::Util

namespace Varek {
using Util::NotificationHelper;
}  // namespace Varek
