/*
 * Declares the requests of the guild tournament as constants, each of which ties a server path to
 * the type of its answer and, where the server needs one, of its request. The first group fills
 * the ranking, the league phase, the brackets and the rewards; the second serves the bets. Calls
 * after which the held items may differ also carry ForgetItems for their answer type, while the
 * others only read.
 */
#pragma once
#include "game/net/common/ForgetItems.h"
#include "game/net/common/PlainCall.h"
#include "game/net/gvg_tournament/GvgTournamentBookieRecords.h"
#include "game/net/gvg_tournament/GvgTournamentRecords.h"

namespace Varek::Net::Http::GvgTournament {

struct GvgTournamentApi {
  static constexpr PlainCall<RankingTopRes, RankingTopReq> GetRankingTop{"/api/gvg_tournament/get_ranking_top"};
  static constexpr PlainCall<EventTopRes> GetEventTop{"/api/gvg_tournament/get_event_top"};
  static constexpr PlainCall<RankRewardListRes> GetRankRewardList{"/api/gvg_tournament/get_rank_reward_list"};
  static constexpr PlainCall<GuildTitleRewardListRes> GetGuildTitleRewardList{
      "/api/gvg_tournament/get_guild_title_reward_list"};
  // Wants the eventId of the tournament. The result list below takes the same request, since
  // ResultGuildDataListReq is another name for JoiningGuildDataListReq.
  static constexpr PlainCall<JoiningGuildDataListRes, JoiningGuildDataListReq> GetJoiningGuildDataList{
      "/api/gvg_tournament/get_joining_guild_data_list"};
  static constexpr PlainCall<ResultGuildDataListRes, ResultGuildDataListReq> GetResultGuildDataList{
      "/api/gvg_tournament/get_result_guild_data_list"};
  static constexpr PlainCall<MainEventTopRes> GetMainEventTop{"/api/gvg_tournament/get_main_event_top"};
  static constexpr PlainCall<TournamentDataRes, TournamentDataReq> GetTournamentData{
      "/api/gvg_tournament/get_tournament_data"};
  // Shares TournamentDataReq with GetTournamentData, so the same table type fetches a bracket and
  // the scores of its decided battles.
  static constexpr PlainCall<TournamentBattleResultRes, TournamentDataReq> GetTournamentBattleResultData{
      "/api/gvg_tournament/get_tournament_battle_result_data"};

  // The first visit brings tickets, and the result medals.
  static constexpr PlainCall<BookieTopRes> GetBookieTop{"/api/gvg_tournament/get_bookie_top",
                                                        ForgetItems<BookieTopRes>};
  static constexpr PlainCall<BookieCalcDataRes> GetBookieCalcData{"/api/gvg_tournament/get_bookie_calc_data"};
  static constexpr PlainCall<BookieHistoryRes> GetBookieHistory{"/api/gvg_tournament/get_bookie_history"};
  static constexpr PlainCall<BookieResultRes> GetBookieResult{"/api/gvg_tournament/get_bookie_result",
                                                              ForgetItems<BookieResultRes>};
  // The answer has only success and message. How many stake items are left must be taken from
  // another answer, such as the ownedItemData of GetBookieCalcData.
  static constexpr PlainCall<SetBookieRes, SetBookieReq> SetBookie{"/api/gvg_tournament/set_bookie",
                                                                   ForgetItems<SetBookieRes>};
};

}  // namespace Varek::Net::Http::GvgTournament

namespace Varek {
using Net::Http::GvgTournament::GvgTournamentApi;
}  // namespace Varek
