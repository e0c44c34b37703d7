/*
 * Checks what LoadedConfig answers from the configuration the server has sent. Each test fills a
 * GetConfigRes, hands it to SetLoadedConfig and then asks the static getters. Some answers also
 * depend on state held elsewhere, namely the player's stored choice of story and the
 * ContentsBlocker. Unknown ids give 0, false or a null pointer.
 */
#include <gtest/gtest.h>

#include "engine/data/RecordJson.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/LoadedConfig.h"
#include "game/config/ServerConfigs.h"
#include "game/data/scenario/SelectStoryPlayModeValue.h"
#include "game/global/ContentsBlocker.h"
#include "game/net/config/GetConfigRes.h"

namespace Varek::Config {

using namespace Model::QuestOutBattle;

TEST(LoadedConfig, FindsWhatTheServerSaysOfAStage) {
  GetConfigRes answer;
  // Two entries lead to stage 3. Asked for the stage before 3, the first match wins, so the answer
  // is 2 and not 9.
  answer.continueQuestStageConfig = {{1, 2}, {2, 3}, {9, 3}};
  // Both entries share the 10, so the second number has to match as well: 10 with 6 gives 71.
  answer.nightmareMiniTutorialQuestStageConfig = {{10, {5}, 70}, {10, {6}, 71}};
  answer.firstClearTransitionToMypageConfig = {{0, 4}};
  LoadedConfig::SetLoadedConfig(answer);

  EXPECT_EQ(LoadedConfig::GetContinueQuestNextStageMstId(2), 3);
  EXPECT_EQ(LoadedConfig::GetContinueQuestNextStageMstId(3), 0);
  EXPECT_EQ(LoadedConfig::GetContinueQuestPrevStageMstId(3), 2);
  EXPECT_EQ(LoadedConfig::GetUpdateMiniTutorialQuestStage(10, 6), 71);
  EXPECT_EQ(LoadedConfig::GetUpdateMiniTutorialQuestStage(11, 6), 0);
  EXPECT_TRUE(LoadedConfig::IsFirstClearTransitionToMypage(4));
  // 0 is refused although the list above contains it.
  EXPECT_FALSE(LoadedConfig::IsFirstClearTransitionToMypage(0));
  EXPECT_FALSE(LoadedConfig::IsPhotoEventArea(0));
}

TEST(LoadedConfig, AMissingSectionHasDefaultsAndAMissingFieldIsZero) {
  // A section that is absent keeps its defaults, while one sent as an empty object has its fields
  // set to zero. So the skip limit is 10 in the first round and 0 in the second.
  for (const bool isSent : {false, true}) {
    GetConfigRes answer;
    std::string error;
    const char* sections = R"({"photoEventConfig": {}, "questSkip": {}, "systemConfig": {},
                               "vantorCollaborationConfig": {}, "worldChat": {}})";
    ASSERT_TRUE(FromJson(*Json::Parse(isSent ? sections : "{}"), answer, error)) << error;
    LoadedConfig::SetLoadedConfig(answer);
    EXPECT_EQ(LoadedConfig::Get<PhotoEventConfig>().photoEventSceneTypeScenario4th, isSent ? 0 : -1);
    EXPECT_EQ(LoadedConfig::Get<QuestSkipConfigValue>().questSkipItemUseLimit, isSent ? 0 : 10);
    EXPECT_EQ(LoadedConfig::Get<WorldChatConfigValue>().maxRoomNum, isSent ? 0 : 3);
    // The wave asked for is 0, which matches the zeroed field of a sent section but not the
    // default.
    EXPECT_EQ(LoadedConfig::IsVantorCollaborationFirstBossWave(0), isSent);
    EXPECT_EQ(LoadedConfig::IsReleaseDateVer59(), isSent);
  }
}

TEST(LoadedConfig, TheStoryFollowsThePlayersChoice) {
  GetConfigRes answer;
  // The first list is for the view before the quest, the second for the one after it. In each the
  // scenario comes first and the poem second, so Scenario with Post gives 21. The -1 means no
  // story and is answered with 0.
  answer.selectStoryPlayModeConfig = {{1, {11, 12}, {21, -1}}};
  LoadedConfig::SetLoadedConfig(answer);
  const struct {
    QuestStoryType chosen;
    QuestViewType view;
    int story;
  } cases[] = {
      {QuestStoryType::None, QuestViewType::Pre, 0},  {QuestStoryType::Scenario, QuestViewType::Pre, 11},
      {QuestStoryType::Poem, QuestViewType::Pre, 12}, {QuestStoryType::Scenario, QuestViewType::Post, 21},
      {QuestStoryType::Poem, QuestViewType::Post, 0}, {QuestStoryType::Scenario, QuestViewType::Ending, 0},
  };
  for (const auto& [chosen, view, story] : cases) {
    StoredValueBase::SetValue(Data::Scenario::SelectStoryPlayModeValue{{}, chosen});
    EXPECT_EQ(LoadedConfig::GetPlayStoryIndex(1, view), story);
  }
}

TEST(LoadedConfig, OnlyThePresentTournamentHasTimes) {
  GetConfigRes answer;
  // Class 2 stands here twice, and the first of the two, at index 1, is the one returned.
  answer.tournamentConfig = {{}, 7, {{.classNo = 1}, {.classNo = 2}, {.classNo = 2}}};
  LoadedConfig::SetLoadedConfig(answer);
  // Compares addresses: the getter hands out a pointer into the loaded configuration, not a copy.
  EXPECT_EQ(LoadedConfig::GetGvgTournamentTime(7, 2), &LoadedConfig::Get<TournamentConfig>().gvgTournamentTimeTable[1]);
  EXPECT_EQ(LoadedConfig::GetGvgTournamentTime(7, 3), nullptr);
  EXPECT_EQ(LoadedConfig::GetGvgTournamentTime(6, 2), nullptr);
}

TEST(LoadedConfig, ReplaysNeedTheServersLeaveAndTheContent) {
  LoadedConfig::SetLoadedConfig({.releaseGvgReplayConfig = {{.isReleaseReplay = true}}});
  EXPECT_TRUE(LoadedConfig::IsReleaseReplay());
  // The server still allows replays, but blocking the content alone is enough to refuse them.
  ContentsBlocker::Instance().Initialize(R"({"GvgRecord": false})");
  EXPECT_FALSE(LoadedConfig::IsReleaseReplay());
}

TEST(LoadedConfig, ConnectionsTakeOverTheServersPatience) {
  // If the server's values are not enabled, 30 seconds and no retry apply. A timeout of 0 also
  // falls back to 30, but the retry sent with it still counts.
  const struct {
    ConnectionConfigRes wished;
    float timeout;
    int retries;
  } cases[] = {
      {{.enable = true, .timeout = 12, .retry = 2}, 12, 2},
      {{.enable = false, .timeout = 12, .retry = 2}, 30, 0},
      {{.enable = true, .timeout = 0, .retry = 1}, 30, 1},
  };
  // One object serves all cases, so it has to follow each newly loaded configuration and keep
  // nothing of the case before.
  ConnectionConfig connection;
  EXPECT_EQ(connection.GetRequestTimeout(), 30);
  for (const auto& [wished, timeout, retries] : cases) {
    LoadedConfig::SetLoadedConfig({.connectionConfig = wished});
    EXPECT_EQ(connection.GetRequestTimeout(), timeout);
    EXPECT_EQ(connection.GetConnectMaxRetry(), retries);
  }
}

}  // namespace Varek::Config
