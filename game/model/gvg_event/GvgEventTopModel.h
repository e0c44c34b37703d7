#pragma once
#include "engine/core/Ptr.h"
#include "game/net/gvg_event/GvgEventApi.h"

namespace Varek::Model::GvgEvent {

// As the server says; the client works out no phase itself.
enum class GvgEventStateType {
  None,  // no event runs
  Entry,
  EntryExpired,
  PreliminaryBattle,
  PreliminaryBattleLastDay,
  BeforeUltimateBattle,  // also while it is fought
  AfterUltimateBattle,   // the results are being worked out
  Result
};

enum class GvgLeagueOpenType { All = 0, League2And3 = 2, League3Only = 3 };
enum class GvgEventEntryStatus { NotEntry, Entried };
enum class GvgEventRankingTypeEnum { Top, Self };
enum class GvgEventRewardType { winPoint, ranking, finalBattle };

// Hours as the league counts them: the number of a slot in the server's timetable, which alone says when it is.
enum class GvgEventRankingTimeShiftType {
  Time_Overall,
  Time_0_00,
  Time_4_00,
  Time_5_00,
  Time_6_00,
  Time_8_00,
  Time_10_00,
  Time_11_00,
  Time_12_00,
  Time_13_00,
  Time_21_00,
  Time_22_00,
  Time_23_00
};

// The league as its top has found it: the server's answer, and what the screens work out from that. The top shares it
// with the screens that it opens, in a Ptr.
struct GvgEventTopModel : Net::Http::GvgEvent::GetGvgEventDataRes {
  using Schedule = Data::GvgEvent::GvgEventSelectionScheduleRecord;

  explicit GvgEventTopModel(GetGvgEventDataRes answer) : GetGvgEventDataRes(std::move(answer)) {}

  GvgEventEntryStatus EntryStatus() const { return static_cast<GvgEventEntryStatus>(entryStatus); }
  GvgEventStateType EventStateType() const { return static_cast<GvgEventStateType>(eventStateType); }
  GvgLeagueOpenType LeagueOpen() const { return static_cast<GvgLeagueOpenType>(leagueOpen); }

  // When the ranking of the preliminaries is made, on this device's clock. The smallest date-time when none is known.
  DateTime RankingMakeTimeStart() const { return TimeFrom(rankingMakeTimeStart); }
  DateTime RankingMakeTimeEnd() const { return TimeFrom(rankingMakeTimeEnd); }

  // The league that the screens begin with: that of the player's guild, as far as it is held this time.
  int LeagueId() const;

  // The guild's present match and its next preliminary. Null: there is none.
  const Schedule* SelectionScheduleModel() const { return FirstOf(selectionSchedule); }
  const Schedule* NextSelectionScheduleModel() const { return FirstOf(nextSelectionSchedule); }

 private:
  static DateTime TimeFrom(const std::string& japanTime);
  static const Schedule* FirstOf(const std::vector<Schedule>& matches) {
    return matches.empty() ? nullptr : &matches.front();
  }
};

// Whether the player has looked at the finals' results. Once set it holds for all later events, too.
struct GvgEventTopModelRepository {
  static bool GetUltimateBattleResultButtonClicked();
  static void SetUltimateBattleResultButtonClicked();
};

}  // namespace Varek::Model::GvgEvent
