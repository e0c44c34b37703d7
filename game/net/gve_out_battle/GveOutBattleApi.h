#pragma once
#include "game/net/common/PlainCall.h"
#include "game/net/gve_out_battle/GveRecords.h"

namespace Varek::Net::Http::QuestBattle {
struct QuestBattleInitializeStageRes;
}

namespace Varek::Net::Http::GveOutBattle {

// The calls of the raids' screens.
//
//   const auto slots = co_await GveOutBattleApi::GetSummonTop({}, onError);
class GveOutBattleApi {
  static void StoreResult(const GetResultRes& answer);
  static void StoreRoom(const QuestBattle::QuestBattleInitializeStageRes& answer);

 public:
  static constexpr PlainCall<GetEventTopRes> GetEventTop{"/api/gve/get_event_top"};
  static constexpr PlainCall<GetSummonTopRes> GetSummonTop{"/api/gve/get_summon_top"};
  static constexpr PlainCall<ExecuteSummonRes, ExecuteSummonReq> ExecuteSummon{"/api/gve/open_stage"};
  static constexpr PlainCall<GetSummonHistoryRes, GetSummonHistoryReq> GetSummonHistory{"/api/gve/get_summon_history"};
  static constexpr PlainCall<GetBattleHistoryRes, GetBattleHistoryReq> GetBattleHistory{"/api/gve/get_battle_history"};
  static constexpr PlainCall<RankingTopRes, RankingTopReq> GetRankingTop{"/api/gve/get_ranking_top"};
  static constexpr PlainCall<GveRewardTopRes, FieldlessReq> GetRewardTop{"/api/gve/get_reward_top"};
  // Afterwards the player's things are fetched again when they are needed.
  static constexpr PlainCall<GetResultRes, GetResultReq> GetResult{"/api/gve/get_gve_result", StoreResult};

  // Opens the battle with the boss in a place, or lets the player into the one that runs. Then the battle's store has
  // its room.
  static constexpr PlainCall<QuestBattle::QuestBattleInitializeStageRes, GveBattleInitializeStageReq> InitializeStage{
      "/api/gve/initialize_stage", StoreRoom};
};

}  // namespace Varek::Net::Http::GveOutBattle

namespace Varek {
using Net::Http::GveOutBattle::GveOutBattleApi;
}
