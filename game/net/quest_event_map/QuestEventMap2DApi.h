#pragma once
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::QuestEventMap {

// The furthest scene about a stage that the player has watched on an event's board.
ENUM(DirectionType, None, FirstClear, Complete)

struct DirectionData {
  int questStageMstId{};
  DirectionType directionType{};

  RECORD(DirectionData, questStageMstId, directionType)
};

struct GetStageDirectionDataListReq {
  int questAreaMstId{};

  RECORD(GetStageDirectionDataListReq, questAreaMstId)
};

struct GetStageDirectionDataListRes {
  std::vector<DirectionData> stageDirectionDataList;

  RECORD(GetStageDirectionDataListRes, stageDirectionDataList)
};

struct FinishStageDirectionReq {
  std::vector<DirectionData> directionDataList;

  RECORD(FinishStageDirectionReq, directionDataList)
};

// The server remembers which scenes have played, so that each plays once, whatever the device.
struct QuestEventMap2DApi {
  static constexpr const char *getStageDirectionDataListUrl = "/api/quest/get_stage_direction_data_list",
                              *finishStageDirectionUrl = "/api/quest/finish_stage_direction";

  static constexpr PlainCall<GetStageDirectionDataListRes, GetStageDirectionDataListReq>
      RequestGetStageDirectionDataList{getStageDirectionDataListUrl};
  // Replaces what was recorded. The player need not see that anything is sent.
  static auto PostFinishStageDirection(const std::vector<DirectionData>& directions,
                                       const AnswerCallback<CommonRes>& callback = {}, const ApiErrors& onError = {}) {
    return PlainCall<CommonRes, FinishStageDirectionReq>{finishStageDirectionUrl}({directions}, callback, onError,
                                                                                  {.isBackgroundConnection = true});
  }
};

}  // namespace Varek::Net::Http::QuestEventMap

namespace Varek {
using Net::Http::QuestEventMap::DirectionData;
using Net::Http::QuestEventMap::DirectionType;
using Net::Http::QuestEventMap::QuestEventMap2DApi;
}  // namespace Varek
