/*
 * Passes presses in the tournament's views to their screens through small interfaces, so that a
 * screen implements just those whose buttons it has. Most calls carry no data.
 */
#pragma once
#include <string>

// What the views of the guilds' tournament tell their screens.
namespace Varek::EventHandler::GvgTournament {

// Both tops.
class IGvgTournamentTopEventHandler {
 public:
  virtual void OnScheduleButtonClicked() = 0;
  virtual void OnRankingButtonClicked() = 0;
  virtual void OnTitleButtonClicked() = 0;
  virtual void OnRewardButtonClicked() = 0;
  virtual void OnRuleButtonClicked() = 0;
};

class IGvgTournamentButtonEventHandler {
 public:
  virtual void OnGvgTournamentButtonClicked() = 0;  // to the bracket
};

class IGvgTournamentBetButtonEventHandler {
 public:
  virtual void OnGvgTournamentBetButtonClicked() = 0;
};

class IGvgTournamentMainTableEventHandler {
 public:
  // Brings the two values that GvgTournamentSubTableInitialData keeps under the same names.
  virtual void OnGroupButtonClicked(int groupId, const std::string& groupName) = 0;
};

class IGvgTournamentBattleResultButtonEventHandler {
 public:
  virtual void OnBattleResultButtonClicked() = 0;
};

class IGvgTournamentRankingEventHandler {
 public:
  // Doesn't say which ranking the hour is for, though GvgTournamentRankingInitialData keeps
  // topTimeType and selfTimeType apart.
  virtual void OnClickGvgTournamentTimeTypeOkButton(int gvgTimeType) = 0;
};

}  // namespace Varek::EventHandler::GvgTournament
