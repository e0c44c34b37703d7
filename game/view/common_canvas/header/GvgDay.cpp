#include "game/view/common_canvas/header/GvgDay.h"

#include <algorithm>

namespace Varek::View::CommonCanvas {

// An event's battle is the next one when it is on today, or when it is on tomorrow and today's first slot has begun.
bool GvgDay::IsNextBattle(DateTime eventStart) const {
  if (IsToday(eventStart)) return eventStart > now;
  return IsToday(eventStart.AddDays(-1)) && TodayAt(slots[0].start) < now;
}

int GvgDay::SecondsToBattle() const {
  if (!isInGuild) return SecondsToAnySlot();
  if (slots.empty()) return 0;
  if (const auto seconds = SecondsToTournament()) return *seconds;
  if (ultimate && IsNextBattle(ultimate->start)) return Until(ultimate->start);
  if (ultimate && HasEndedToday(ultimate->end)) return SecondsToTomorrow();
  for (const Slot& slot : slots)
    if (TodayAt(slot.start) > now) return Until(TodayAt(slot.start));
  return SecondsToTomorrow();
}

// None while the daily battles count.
std::optional<int> GvgDay::SecondsToTournament() const {
  if (!tournament) return std::nullopt;
  const auto& [isLose, round, nextRound] = *tournament;
  if (isLose) return HasEndedToday(round.end) ? std::optional(SecondsToTomorrow()) : std::nullopt;
  if (IsNextBattle(round.start)) return Until(round.start);
  if (!IsToday(round.end) || !nextRound) return std::nullopt;
  return IsToday(nextRound->start) ? 0 : SecondsToTomorrow();
}

// Without a guild, the day begins anew with the last slot that has the number 1.
int GvgDay::SecondsToAnySlot() const {
  DateTime first = now;
  for (const Slot& slot : slots) {
    if (TodayAt(slot.start) > now) return Until(TodayAt(slot.start));
    if (slot.battleTerm == 1) first = TodayAt(slot.start);
  }
  return Until(first.AddDays(1));
}

int GvgDay::SecondsToEnd() const {
  if (tournament && !tournament->isLose && TodayAt(tournament->round.end) > now)
    return Until(TodayAt(tournament->round.end));
  if (ultimate && ultimate->start <= now && now < ultimate->end) return Until(ultimate->end);
  for (const Slot& slot : slots)
    if (TodayAt(slot.end) > now) return Until(TodayAt(slot.end));
  return 0;
}

}  // namespace Varek::View::CommonCanvas
