#pragma once
#include "game/data/mst/LocalizeMstRecord.h"
#include "game/data/mst/QuestMapMstRecords.h"
#include "game/net/common/StoringCall.h"

namespace Varek::Net::Http::Scenario {

struct GetScenarioStoryMstReq {
  int storyIndex{};
  int storyNo{};  // 0: all pages

  RECORD(GetScenarioStoryMstReq, storyIndex, storyNo)
};

struct GetScenarioStoryMstRes {
  std::vector<Data::Mst::VarekQuestStoryMstRecord> varekQuestStoryMstList;
  std::vector<Data::Mst::LocalizeServerMasterDataMstRecord> localizeServerMasterDataMstList;

  RECORD(GetScenarioStoryMstRes, varekQuestStoryMstList, localizeServerMasterDataMstList)
};

// Stories are fetched when they are first read, and stay on the device.
struct ScenarioApi {
  static constexpr StoringCall<GetScenarioStoryMstRes, GetScenarioStoryMstReq> GetQuestStoryMstList{
      "/api/scenario/get_quest_story_mst_list"};
};

}  // namespace Varek::Net::Http::Scenario

namespace Varek {
using Net::Http::Scenario::GetScenarioStoryMstRes;
using Net::Http::Scenario::ScenarioApi;
}  // namespace Varek
