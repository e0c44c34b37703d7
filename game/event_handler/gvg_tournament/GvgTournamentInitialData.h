#pragma once
#include "game/event_handler/common/FlagChoice.h"
#include "game/event_handler/common/ScreenNames.h"
#include "game/net/gvg_tournament/GvgTournamentRecords.h"

// What the tournament's screens are opened with.
namespace Varek::Controller::GvgTournament {

struct GvgTournamentTitleInitialData {
  BackType backGroundType{};  // that of the top that opens it
};
struct GvgTournamentRewardInitialData {
  BackType backGroundType{};
};

// Zeros mean that nothing has been chosen yet.
struct GvgTournamentRankingInitialData {
  GvgTournamentRankingType rankingType{};
  int topPageNo{}, topTimeType{};
  float topAnchoredPosition{};
  int selfPageNo{}, selfTimeType{};
  float selfAnchoredPosition{};
  std::vector<int> notEntryTimeTypes;
};

struct GvgTournamentMainTableInitialData {
  GvgTournamentTableType gvgTournamentTableType{};
  bool isShowDivisionTab{};
};

struct GvgTournamentSubTableInitialData {
  int groupId{};
  std::string groupName;
  Net::Http::GvgTournament::TournamentDataRes tournamentDataRes;
  GvgTournamentTableType gvgTournamentTableType{};
};

// "GvgTournamentTablePopup", which any screen may open with the bracket of Ultimate32.
struct GvgTournamentTablePopupInitData {
  Net::Http::GvgTournament::TournamentDataRes tournamentDataRes;
  FlagDictionary guildFlagDict;
};

}  // namespace Varek::Controller::GvgTournament

namespace Varek {
using Controller::GvgTournament::GvgTournamentTablePopupInitData;
}  // namespace Varek
