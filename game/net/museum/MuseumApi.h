/*
 * Declares the calls behind the player's collection of scenarios, movies and favorite replays,
 * with what they send and bring back. Each call is a constant that ties an answer type, and a
 * request type where there is something to send, to a path.
 */
#pragma once
#include "game/data/museum/GvgFavoriteReplayDataRecord.h"
#include "game/data/quest_out_battle/QuestAreaRecords.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::Museum {

struct GetMainScenarioProgressReq {
  int questMapMstId{};
  RECORD(GetMainScenarioProgressReq, questMapMstId)
};
struct GetMainScenarioProgressRes {
  std::vector<int> questStageMstIds;  // those that the player has won
  std::vector<ImpossibleQuestAreaListRecord> impossibleQuestAreaList;
  RECORD(GetMainScenarioProgressRes, questStageMstIds, impossibleQuestAreaList)
};

struct GetAvailableMoviesRes {
  std::vector<int> movieResourceMstIds;
  RECORD(GetAvailableMoviesRes, movieResourceMstIds)
};

struct GetFavoriteReplayRes {
  std::vector<GvgFavoriteReplayDataRecord> favoriteList;
  int favoriteMaxNum{};
  RECORD(GetFavoriteReplayRes, favoriteList, favoriteMaxNum)
};

struct SetFavriteReplayDataLabelReq {
  int battleNum{}, gvgDataId{};
  std::string labelStr;
  RECORD(SetFavriteReplayDataLabelReq, battleNum, gvgDataId, labelStr)
};
struct SetFavoriteDataLabelRes {
  // Starts as false, so success has to be stated by the answer.
  bool isSuccess{};
  RECORD(SetFavoriteDataLabelRes, isSuccess)
};

// What the player can read, watch and replay again. Battles are kept and released by GvgOutBattleApi.
struct MuseumApi {
  // Like the other calls here, it names no function to store its answer, as GetMissionReward in
  // MissionApi does.
  static constexpr PlainCall<GetMainScenarioProgressRes, GetMainScenarioProgressReq> GetMainScenarioProgress{
      "/api/museum/get_main_scenario_progress"};
  static constexpr PlainCall<GetAvailableMoviesRes> GetAvailableMovies{"/api/museum/get_available_movies"};
  // Replays lie under gvg_replay on the server, not under museum.
  static constexpr PlainCall<GetFavoriteReplayRes> GetAvailableFavoriteReplayData{"/api/gvg_replay/get_favorite_list"};
  // The answer brings back neither label nor list, so a favoriteList fetched earlier still has the
  // old label.
  static constexpr PlainCall<SetFavoriteDataLabelRes, SetFavriteReplayDataLabelReq> SetFavoriteReplayDataLabel{
      "/api/gvg_replay/change_label"};
};

}  // namespace Varek::Net::Http::Museum

namespace Varek {
using Net::Http::Museum::GetAvailableMoviesRes;
using Net::Http::Museum::GetFavoriteReplayRes;
using Net::Http::Museum::GetMainScenarioProgressRes;
using Net::Http::Museum::MuseumApi;
}  // namespace Varek
