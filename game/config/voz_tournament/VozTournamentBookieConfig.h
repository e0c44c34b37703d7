#pragma once
#include <array>

#include "game/config/voz_tournament/VozTournamentScheduleConfig.h"

// The polls of the championship: which guild wins it, and who wins the next matches.
namespace Varek::Config::VozTournamentBookie {

using VozTournamentSchedule::OriginApply;

enum class EventStatus { Before = 1, Open, Close };
enum class BookieStatus { Before = 1, Open, End };
enum class HistoryStatus { Before = 1, Open, End, Totaling };
enum class BookieType { ChampionFirst = 1, ChampionSecond, Winner };  // the champion can be bet on in two periods
enum class BetTarget { Champion = 1, Winner };                        // the tabs of the polls
enum class TournamentGameType { Best16 = 1, Best8, SemiFinal, Final, End };

struct VozTournamentBookieConfig {
  static constexpr const char *BetPopupName = "BetPopup", *WinningRatePopupName = "WinningRatePopup";
  static constexpr float DefaultGuildScrollPositionX = 0, DefaultGuildScrollPositionY = 1;  // the left end, the top
  static constexpr int DefaultChampionBetMax = 1;
  static constexpr const char* HistoryBeforeText = "―";  // while there is no result

  static constexpr TextKey BookieItemText{52283}, BookieBetStartText{52122}, BookieChampionPeriodText{52257},
      BookieGamePeriodText{52377}, BookieEventEndText{22888}, BookieGameText{52378}, BookieHistoryButtonText{52136},
      BookieHistoryButtonResultText{22639}, BookieTopBoardGuildTitleTop16{52285}, BookieTopBoardGuildTitleFinish{52286};
  static std::string BookieGamePeriodEndText() { return BookieGameText() + ":" + BookieEventEndText(); }
  // By TournamentGameType.
  static constexpr std::array<TextKey, 6> BookieTopBoardTitleKeys{
      {{52084}, {52084}, {52085}, {52081}, {52082}, {52284}}};

  static constexpr TextKey NoBookieItemText{52259}, VoteDoneText{52260}, DateInvalidText{52261},
      BetSelectNumText{52262}, BetPeriodText{52263}, NextBetPeriodText{52264}, BetDoneText{52265},
      BetChampionEndText{52421}, WinnerBetAllEndText{52379}, WinnerTargetPeriodText{52380}, WinnerBetDoneText{52268},
      WinnerBetDateInvalidText{52269}, WinnerBetWaitingText{52392}, BetInfoText{52270}, BookieInfoItemNameText{52271};

  static constexpr TextKey ChampionPredictionRateTitleText{52272}, ChampionPredictionRateText{52273},
      ChampionPredictionNoneRateText{52274}, WinnerPredictionRateText{52275}, WinnerPredictionOneRateText{52273},
      WinnerPredictionNoneRateText{52381}, PredictionRateText{21456};

  static constexpr TextKey HistoryVotesTitle{52141}, HistoryHitCountTitle{52277}, HistoryRewardNumTitle{52335},
      HistoryResultTitleNowRankText{52278}, HistoryResultTitleFinalText{20648}, HistoryResultTitleWinLoseText{52287},
      HistoryResultPeriodText{52279}, HistoryWinText{52280}, HistoryLoseText{52281};
  static constexpr TextKey TopRankText{52297};  // the mark of the first two

  // "No. 2", but "BEST 4" for the third place; "No. -" for 0.
  static std::string GetRankText(int rank);
};

}  // namespace Varek::Config::VozTournamentBookie

namespace Varek {
using Config::VozTournamentBookie::VozTournamentBookieConfig;
}  // namespace Varek
