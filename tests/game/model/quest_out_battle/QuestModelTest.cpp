/*
 * Checks the quest models used outside battle: what the player has selected, who joins, when a
 * schedule ends, which story is told and where a result leads. The checks either write rows and
 * then ask a repository or factory, or build a model straight from a record and question it.
 * Selection, join friends and release effects are kept in shared storage, so the later lines of a
 * check depend on what the earlier ones wrote.
 */
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/quest_out_battle/area/QuestScheduleMstModel.h"
#include "game/model/quest_out_battle/party/UserQuestDataModel.h"
#include "game/model/quest_out_battle/reward/QuestResultModel.h"
#include "game/model/quest_out_battle/stage/QuestJoinStageModel.h"
#include "game/model/quest_out_battle/stage/QuestUnitStandByModel.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::QuestOutBattle {

using namespace Data::Mst;
using testing::ElementsAre;

struct QuestModelTest : TablesFixture {
  // The match story is fixed at 100, so an expected 100 below means that the match story was
  // chosen, and otherIndex that the other one was.
  static VarekQuestScenarioMstModel Entry(int character, QuestScenarioType type, int otherIndex) {
    return ModelOf<VarekQuestScenarioMstModel>({.questStageMstId = 1,
                                                .characterUniqueId = character,
                                                .matchQuestStoryIndex = 100,
                                                .otherQuestStoryIndex = otherIndex,
                                                .scenarioType = static_cast<int>(type)});
  }
};

TEST_F(QuestModelTest, TheSelectionIsOneRowThatTheFirstChoiceWrites) {
  using Selection = QuestUserStoredDataModelRepository;
  // Get answers even when no row exists, whereas Find comes back empty; both reads must come
  // before the first write.
  EXPECT_FALSE(Selection::Get().HasInitializedJoinFriendSetting());
  EXPECT_FALSE(Selection::Find());
  Selection::SetQuestStageMstId(7);
  Selection::UpdateNextQuestMapGroupType();
  const auto stored = Selection::Get();
  EXPECT_THAT((std::vector{stored.questAreaMstId, stored.questStageMstId, stored.questMapGroupType,
                           stored.newReleaseMapGroupType}),
              ElementsAre(1, 7, 2, 2));
  // The second write must update the row of the first; an insert for each call would give a count
  // of 2.
  EXPECT_EQ(Rdb::Instance().GetCountSync<QuestUserStoredRecord>(), 1);
}

TEST_F(QuestModelTest, AFriendWhoIsDroppedLeavesEveryPlace) {
  UserQuestDataModelRepository::SetJoinFriendByJoinFriendRecordList({{.userId = 5}, {.userId = 6}, {.userId = 5}});
  UserQuestDataModelRepository::DeleteByUserId(5);
  const auto own = UserQuestDataModelRepository::GetOwnData();
  // User 5 held places 1 and 3. Both turn to 0, and user 6 stays in place 2 instead of moving up.
  EXPECT_THAT((std::vector{own.joinStatus, own.joinFriend1, own.joinFriend2, own.joinFriend3}),
              ElementsAre(1, 0, 6, 0));

  QuestFriendDataModelRepository::UpdateByRecordList({{.userId = 6, .relationship = "Friend"}});
  EXPECT_EQ(QuestFriendDataModelRepository::GetAll().at(0).relationshipType, RelationShipStatusEnum::Friend);
  QuestFriendDataModelRepository::UpdateByRecordList({});
  EXPECT_TRUE(QuestFriendDataModelRepository::GetAll().empty());
}

TEST_F(QuestModelTest, TheNoiseOfAnOlderVersionBecomesAList) {
  EXPECT_TRUE(SelectionAreaNoiseValue::Get().selectAreaClearedEffectPlayedNoiseIdList.value().empty());
  Kvs::Instance().SetData(SelectionAreaNoiseValue{.selectAreaCurrentNoiseId = 2});
  // With only the current id 2 stored, the list is filled with the ids from 0 up to and including
  // it.
  EXPECT_THAT(SelectionAreaNoiseValue::Get().selectAreaClearedEffectPlayedNoiseIdList.value(), ElementsAre(0, 1, 2));
}

TEST_F(QuestModelTest, AMonthlyScheduleEndsOnTheNextSuchDay) {
  // The schedules are placed in January 2026. An end day after the start day falls in the same
  // month, as 5 to 25 does; an earlier or equal one falls in February. Day 30 does not exist
  // there, so 31 to 30 is cut to the 28th.
  const std::tuple<int, int, DateTime> cases[] = {
      {25, 5, {2026, 2, 5}}, {5, 25, {2026, 1, 25}}, {9, 9, {2026, 2, 9}}, {31, 30, {2026, 2, 28}}};
  for (const auto& [first, last, end] : cases) {
    const auto schedule =
        ModelOf<QuestScheduleMstModel>({.type = 4, .repetitionStartDay = first, .repetitionEndDay = last});
    // The expected dates are midnights in Japan, nine hours ahead of UTC, so 5 February becomes
    // 15:00 on the 4th.
    EXPECT_EQ(schedule.PlacedIn(2026, 1).EndDate(), end - TimeSpan(9, 0, 0)) << first;
  }
}

TEST_F(QuestModelTest, ADailyScheduleCountsToTheEndOfJapansHours) {
  // Only the time of day of the end counts, not its year 2000. Half an hour is left at first, so
  // one hour more puts the clock past it.
  const auto daily = ModelOf<QuestScheduleMstModel>({.type = 1, .everydayEndTime = DateTime(2000, 1, 1, 12, 30)});
  EXPECT_NEAR(daily.RemainTimeSpan().TotalMinutes(), 30, 0.5);
  ServerTime::SetNow(ServerTime::Now() + hour);
  EXPECT_TRUE(daily.IsEnd());
}

// The server lists a stage's missions in any order.
TEST_F(QuestModelTest, AMissionKeepsItsOwnMarkAndAnUnknownStageIsLeftOut) {
  Store<QuestStageMstRecord>({{.questStageMstId = 1}});
  Store<QuestMissionMstRecord>({{.questMissionMstId = 10}, {.questMissionMstId = 12}});
  const auto stages =
      QuestVarekStageModelFactory::CreateList({{{.questStageMstId = 1},
                                                {{.questMissionMstId = 12, .isClear = true}, {.questMissionMstId = 10}},
                                                {},
                                                {.termsType5 = 2}},  // its condition names the unknown one
                                               {{.questStageMstId = 2}}});
  ASSERT_EQ(stages.size(), 1u);
  // Missions are ordered by id, so 10 comes to place 0 and the clear mark of 12 moves with it to
  // place 1. Place 2 holds no mission and reads as not cleared.
  EXPECT_EQ(stages[0]->GetQuestMissionMstModel(0)->questMissionMstId, 10);
  EXPECT_THAT((std::vector{stages[0]->IsClearByMissionNum(0), stages[0]->IsClearByMissionNum(1),
                           stages[0]->IsClearByMissionNum(2)}),
              ElementsAre(false, true, false));
}

TEST_F(QuestModelTest, TheStoryFollowsTheCharacter) {
  using enum QuestScenarioType;
  // Character 5 gets match story 100 from its own entry, while 7 gets the other story, 200, as a
  // poem. An entry for character 0 holds for 7 too, and in the last case the poem listed first
  // wins over the match after it.
  const struct {
    std::vector<VarekQuestScenarioMstModel> entries;
    int character, scenario, poem;
  } cases[] = {{{}, 5, 0, 0},
               {{Entry(5, CharacterMatch, 200)}, 5, 100, 0},
               {{Entry(5, CharacterMatch, 200)}, 7, 0, 200},
               {{Entry(5, Scenario, 0)}, 7, 0, 0},
               {{Entry(0, Scenario, 0)}, 7, 100, 0},
               {{Entry(0, Poem, 300), Entry(5, CharacterMatch, 200)}, 5, 0, 100}};
  for (const auto& each : cases) {
    const QuestScenarioModel story(each.entries, each.character);
    EXPECT_EQ(std::pair(story.ScenarioStoryIndex(), story.PoemStoryIndex()), std::pair(each.scenario, each.poem))
        << &each - cases;
  }
}

TEST_F(QuestModelTest, OnlyWhoOpensABattleIsWarnedOfAnothersStory) {
  const auto model =
      QuestUnitStandByModelFactory::Create({.questStageMstId = 1,
                                            .questStartType = QuestStartType::CreateBattle,
                                            .questStageRewardModel = MakePtr<QuestStageRewardModel>(),
                                            .questScenarioModel = MakePtr<QuestScenarioModel>(
                                                std::vector{Entry(5, QuestScenarioType::PoemCharacterMatch, 200)}, 7)});
  EXPECT_EQ(model->SelectedDeckIndex(), -1);
  EXPECT_TRUE(model->IsNecessaryConfirm());
  // Character 7 meets an entry meant for 5, so the warning is due; changing the start type alone
  // takes it away.
  model->questStartType = QuestStartType::JoinBattle;
  EXPECT_FALSE(model->IsNecessaryConfirm());
}

TEST_F(QuestModelTest, TheJoinListKnowsFiveConditions) {
  const auto rows =
      QuestJoinStageModelFactory::CreateList({{.questDataId = 1}, {.questDataId = 2}, {.questDataId = 3}},
                                             {{.questDataId = 1, .termsType6 = 9}, {.questDataId = 2, .termsType4 = 9}},
                                             {{.questDataId = 2}, {.questDataId = 1}});
  // Stage 3 appears in neither of the other lists and gets no row. A value in termsType4 bars
  // stage 2 from joining, while termsType6 on stage 1 is not looked at.
  ASSERT_EQ(rows.size(), 2u);
  EXPECT_TRUE(rows[0]->questJoinStageDataModel.isJoin);
  EXPECT_FALSE(rows[1]->questJoinStageDataModel.isJoin);
}

TEST_F(QuestModelTest, AResultLeadsToWhatItHasReleased) {
  // A joined quest leads to the unit top even with a new area released. Otherwise
  // doReleaseUnitRelease outranks doReleaseNewArea, and without either the stage menu follows.
  const struct {
    QuestJoinType joinType;
    QuestOutBattleEffectRecord effects;
    SceneType scene;
  } cases[] = {{QuestJoinType::Normal, {}, SceneType::QuestStageMenu},
               {QuestJoinType::Normal, {.doReleaseNewArea = true}, SceneType::QuestAreaMenu},
               {QuestJoinType::Join, {.doReleaseNewArea = true}, SceneType::QuestUnitTop},
               {QuestJoinType::Normal, {.doReleaseNewArea = true, .doReleaseUnitRelease = true}, SceneType::QuestMenu}};
  for (const auto& each : cases) {
    QuestOutBattleEffectModelRepository::UpdateRecord(each.effects);
    GetResultRes answer;
    answer.resultData.joinType = static_cast<int>(each.joinType);
    const auto result = QuestResultModelFactory::Create(answer);
    EXPECT_EQ(result->NextScene(), each.scene);
    EXPECT_EQ(result->NextViewType(), QuestResultViewType::FriendList);
    EXPECT_EQ(result->ExpAfterPercentGauge(), 1);
  }
  // Both flags were set in the last round. The one that decided the scene is used up, and the
  // other stays stored.
  EXPECT_FALSE(QuestOutBattleEffectModelRepository::Get().doReleaseUnitRelease);
  EXPECT_TRUE(QuestOutBattleEffectModelRepository::Get().doReleaseNewArea);
}

}  // namespace Varek::Model::QuestOutBattle
