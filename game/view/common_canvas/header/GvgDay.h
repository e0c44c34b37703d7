#pragma once
#include <optional>
#include <vector>

#include "engine/data/DateTime.h"
#include "game/Varek.h"

namespace Varek::View::CommonCanvas {

// Tells how long it is to the player's next guild battle, and to the end of the present one. Times are readings of
// Japan's clock, as only there the slots stand in the order of one day; those of the daily slots count on every day.
struct GvgDay {
  struct Span {
    DateTime start, end;
  };
  struct Slot : Span {
    int battleTerm = 0;  // its number on the day
  };
  // What the player's guild has entered.
  struct Tournament {
    bool isLose = false;
    Span round;
    std::optional<Span> nextRound;
  };

  DateTime now;
  bool isInGuild = false;
  std::vector<Slot> slots;  // the guild's two, or all that there are
  std::optional<Span> ultimate;
  std::optional<Tournament> tournament;

  int SecondsToBattle() const;
  int SecondsToEnd() const;  // 0 when none is on

 private:
  int Until(DateTime time) const { return static_cast<int>((time - now).TotalSeconds()); }
  DateTime TodayAt(DateTime time) const { return now.Date() + time.TimeOfDay(); }
  bool IsToday(DateTime time) const { return time.Date() == now.Date(); }
  bool HasEndedToday(DateTime time) const { return IsToday(time) && time < now; }
  bool IsNextBattle(DateTime eventStart) const;
  std::optional<int> SecondsToTournament() const;
  int SecondsToTomorrow() const { return Until(TodayAt(slots[0].start).AddDays(1)); }
  int SecondsToAnySlot() const;
};

}  // namespace Varek::View::CommonCanvas
