/*
 * Turns a wish such as an hour or a number of days into a time, and lets the world's clock lead by
 * that much. The lead is kept in whole seconds among the world's shared records and copied by GoOn
 * into the static that Ahead() returns. A new lead therefore counts once GoOn has run.
 */
#include "standin/WorldClock.h"

#include "engine/data/Text.h"
#include "standin/championship/Championship.h"

namespace Standin {

using namespace Engine;

namespace {

constexpr int mostDays = 3650;

struct KeptClock {
  int64_t secondsAhead{};
  RECORD(KeptClock, secondsAhead)
};

}  // namespace

TimeSpan WorldClock::ahead;

DateTime WorldClock::Here(DateTime japanTime) {
  return (japanTime - japanOffset).WithKind(DateTime::Kind::Utc).ToLocalTime();
}

std::optional<DateTime> WorldClock::Later(DateTime now, std::string_view wish) {
  if (const auto days = ParseInt(wish); days && *days > 0 && *days <= mostDays) return now.AddDays(*days);
  const auto time = DateTime::Parse(wish, "H:mm");
  if (!time) return {};
  const DateTime today = now.Date() + time->TimeOfDay();
  return today > now ? today : today.AddDays(1);
}

void WorldClock::SetAhead(World& world, DateTime japanTime) {
  const TimeSpan more = japanTime - world.Now();
  if (more <= TimeSpan()) return;
  DayOfSeason(world);  // the calendar of a new world begins today
  DatesOfChampionship(world);
  // The division drops a part of a second, and the added one makes up for it: 90.4 seconds become
  // 91.
  world.shared.One<KeptClock>().secondsAhead += more.ticks / TimeSpan::PerSecond + 1;
  GoOn(world);
}

void WorldClock::SetAhead(World& world, std::string_view wish) {
  if (const auto later = Later(world.Now(), wish)) SetAhead(world, *later);
}

void WorldClock::GoOn(World& world) { ahead = TimeSpan::FromSeconds(world.shared.One<KeptClock>().secondsAhead); }

}  // namespace Standin
