/*
 * Checks the rules of quests through the game's own repositories and models: what a win opens, why
 * a stage is locked, and how rewards, stamina and event hours behave. Result runs one asynchronous
 * call to its end, and OpenAreas and Menu build models from such an answer, so they show the
 * server at that moment and must be called again after a change. Win books a clear on the server
 * without a battle, while SetCleared sets progress up. Start has to come before the first Result,
 * which waits on the running game.
 */
#include <gmock/gmock.h>

#include "framework/common/KorvoCoroutine.h"
#include "game/controller/common/BaseController.h"
#include "game/model/quest_out_battle/area/QuestAreaModel.h"
#include "game/model/quest_out_battle/area/QuestEventModels.h"
#include "game/model/quest_out_battle/area/QuestLibraryModel.h"
#include "game/model/quest_out_battle/stage/QuestStageMenuModel.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/view/quest_out_battle/QuestEventLevel.h"
#include "game/view/quest_out_battle/stage/StageRoundRewardPopup.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/server/ApiError.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using namespace Standin;
using testing::ElementsAre;
using testing::Pair;

struct QuestCalls : PlayFixture {
  static constexpr int market = 4, stairs = 6, pantry = 15, silverKey = 101, ticket = 901;

  template <class Work>
  auto Result(Work work) {
    // The type is what co_await on work yields, stripped of reference and const so that an
    // optional can hold it.
    std::optional<std::decay_t<decltype(std::declval<Work&>().operator co_await().await_resume())>> result;
    // A coroutine made from a lambda reads its captures through the lambda object, so task is kept
    // in a variable that outlives the wait; a temporary would be gone while the routine still
    // runs.
    const auto task = [&]() -> Routine { result = co_await work; };
    const auto running = KorvoCoroutine::Process(task());
    WaitUntil("the end of the task", [&] { return !running.IsRunning(); });
    // Throws if the routine ended without reaching the assignment.
    return result.value();
  }
  // Each with its status.
  std::vector<std::pair<int, QuestAreaStatus>> OpenAreas(int map) {
    std::vector<std::pair<int, QuestAreaStatus>> open;
    const auto info = Result(QuestAreaDataModelRepository::GetModelListByQuestMapMstId(map));
    const auto places = VarekQuestAreaGroupMstModelRepository::GetListByQuestMapMstId(map);
    for (const auto& area : QuestAreaModelFactory::CreateList(0, places, info->questAreaDataModelList))
      if (const auto& data = area->questAreaDataModel; data.AreaStatus() != QuestAreaStatus::Disable)
        open.emplace_back(data.questAreaMstId, data.AreaStatus());
    return open;
  }
  Ptr<QuestStageMenuModel> Menu(int area) {
    const auto info = Result(QuestVarekStageDataModelRepository::GetModelListByQuestAreaMstId(area));
    return QuestStageMenuModelFactory::Create(area, info->canHardMode, info->boostCharacterName,
                                              QuestVarekStageModelFactory::CreateList(info->questVarekStageDataModels),
                                              {}, info);
  }
  GetResultRes Win(int stage, const std::vector<int>& missions = {}) {
    GetResultRes result;
    OnServer([&](Player& ann) { BookClear(ann, stage, missions, result); });
    return result;
  }
};

TEST_F(QuestCalls, AnAreasLastStageOpensTheNextAndAnArcsLastTheNextArc) {
  using enum QuestAreaStatus;
  Start();
  EXPECT_EQ(Win(1).resultData.nextStageMstId, 2);
  EXPECT_FALSE(Win(2).effectList.doReleaseNewArea);
  // Stage 3 is the last of area 1, and only its first win reports a new area; the second finds it
  // open already.
  EXPECT_TRUE(Win(3).effectList.doReleaseNewArea);
  EXPECT_FALSE(Win(3).effectList.doReleaseNewArea);
  Win(4);
  EXPECT_THAT(OpenAreas(1), ElementsAre(Pair(1, Clear), Pair(2, None), Pair(5, New), Pair(6, New), Pair(7, New),
                                        Pair(8, New), Pair(9, New)));

  OnServer([](Player& ann) { SetCleared(ann, {5, 6, 7, 8}); });
  EXPECT_TRUE(Win(9).effectList.doReleaseNewMap);
  const QuestLibraryModel library{QuestMapModelFactory::CreateList(*Result(QuestMapDataModelRepository::GetModelList()),
                                                                   QuestMapGroupType::Hatred)};
  EXPECT_TRUE(library.GetQuestMapModelAsHatred()->questMapDataModel.IsOpen());
  EXPECT_FALSE(library.GetQuestMapModelAsSelection()->questMapDataModel.IsOpen());
}

TEST_F(QuestCalls, AnArcThatCameLaterClosesNothingToWhoWasThereBefore) {
  constexpr int broadDaylight = 9, bothAtOnce = 10, lastCandle = 5;
  Start();
  OnServer([](Player& ann) {
    const auto isOpen = [&](int map) { return IsMapOpen(ann, MapOf(ann.world, map)); };
    SetCleared(ann, {7, 8, 9, 2201});
    // The progress is the same in both rounds; only the year moves on, for the clock and the
    // account alike. Map 5 is open to the earlier account and closed to the later one until the
    // four stages below are won. The loop ends on the later account, so that is the one checked
    // last.
    for (const int year : {2026, 2027}) {
      ann.world.SetNow({year, 12, 30, 12, 0});
      UserDataOf(ann).createdTime = {year, 12, 1};
      EXPECT_TRUE(isOpen(broadDaylight));
      EXPECT_FALSE(isOpen(bothAtOnce));
      EXPECT_EQ(isOpen(lastCandle), year == 2026);
    }
    SetCleared(ann, {2601, 2602, 3001, 3002});
    EXPECT_TRUE(isOpen(lastCandle));
  });
}

TEST_F(QuestCalls, TheNoiseGoesWhenItsTermsAreMet) {
  OnServer([](Player& ann) { SetCleared(ann, {7, 8, 9, 2201, 2601, 2602, 3001, 3002, 3101}); });
  Start();
  EXPECT_EQ(OpenAreas(5).size(), 2u);
  EXPECT_TRUE(Win(3401).effectList.doReleaseNewArea);
  EXPECT_EQ(OpenAreas(5).size(), 4u);
}

TEST_F(QuestCalls, EachLockTellsItsReason) {
  Start();
  std::vector<std::string> reasons;
  const auto menu = Menu(stairs);
  // An empty message means that nothing bars the stage, here the first alone. The messages follow
  // the order of the stages in the area.
  for (const auto& stage : menu->questVarekStageModelList)
    reasons.push_back(stage->questInPossibleStageModel->Message());
  EXPECT_THAT(reasons,
              ElementsAre("", "Locked", "Locked", "Locked", "Locked", "Opens at rank 30",
                          "Opens at a total power of 15,000", "Opens with all missions of \"The Bottom Step\"",
                          "Opens with 100 Friend Medals", "Unlocked by a certain mission",
                          testing::StartsWith("Unlocked by bringing"), testing::MatchesRegex("Not open yet: .*5.*")));
  OnServer([](Player& ann) {
    constexpr int friendsGallery = 609;
    SetCleared(ann, {friendsGallery});
    EXPECT_FALSE(LockOf(ann, friendsGallery)) << "won, and the medals have been spent since";
  });
  // Month 13 and day 99 make no date, so the message ends without one instead of failing.
  EXPECT_EQ(QuestStartTimePossibleStageModel(20261399000000).Message(), "Not open yet: ");
  EXPECT_FALSE(Result(QuestVarekStageDataModelRepository::GetModelListByQuestAreaMstId(987, [](const auto&) {})));
}

TEST_F(QuestCalls, RewardsComeOnceAndARefusedSkipCostsNothing) {
  Start();
  EXPECT_EQ(Win(1, {11}).stageReward.size(), 1u);
  OnServer([](Player& ann) { EXPECT_THROW(StartSkip(ann, {1, ticket, 1}), ApiError); });
  // Stage 1 has paid its first reward and mission 11 was done before, so this win brings nothing
  // for the stage, one reward for mission 12 and one for having them all.
  const auto second = Win(1, {11, 12});
  EXPECT_THAT((std::vector{second.stageReward.size(), second.questMissionReward.size(),
                           second.questMissionCompleteReward.size()}),
              ElementsAre(0, 1, 1));
  OnServer([](Player& ann) {
    StaminaOf(ann) = 17;
    // Stamina decides here: four skips at 5 each need 20 and there are 17. Three leave 17 - 15 =
    // 2, and the two tickets left of five show that the refused try took none.
    EXPECT_THROW(StartSkip(ann, {1, ticket, 4}), ApiError);
    StartSkip(ann, {1, ticket, 3});
    EXPECT_EQ(std::pair(StaminaOf(ann), CountOf(ann, ticket)), std::pair(2, 2));
    GetResultRes result;
    for (int i = 0; i < 3; i++) BookClear(ann, 1, {}, result);
    EXPECT_EQ(result.stageRoundReward.size(), 3u);
  });
}

TEST_F(QuestCalls, StaminaCostsCrystals) {
  OnServer([](Player& ann) {
    StaminaOf(ann) = 0;
    ChangeGems(ann, 60 - GemsOf(ann).Total(), "Sixty");
  });
  Start();
  EXPECT_TRUE(Result(QuestOutBattleApi::SetStaminaRecover()));
  // The recovery before this one took 50 of the 60 crystals. This one is refused, its error goes
  // to a handler that ignores it, and the 10 left at the end show that it cost nothing.
  EXPECT_FALSE(Result(QuestOutBattleApi::SetStaminaRecover({}, [](const auto&) {})));
  const auto user = Result(UserModelRepository::GetUserData());
  EXPECT_EQ(user->Stamina(), user->staminaMax);
  OnServer([](Player& ann) { EXPECT_EQ(GemsOf(ann).Total(), 10); });
}

TEST_F(QuestCalls, EventsKeepTheirHoursAndAKeyLastsForAWhile) {
  static constexpr int mothHour = 16;  // runs at noon
  const auto runs = [](const Ptr<QuestEventDataModel>& events, int area) {
    return std::ranges::count(events->questEventAreaDataModelList, area, &QuestEventAreaDataModel::questAreaMstId) > 0;
  };
  Start();
  EXPECT_TRUE(runs(Result(QuestEventDataModelRepository::GetModel()), mothHour));
  EXPECT_TRUE(Result(QuestOutBattleApi::UnlockQuest({pantry, silverKey})));
  OnServer([](Player& ann) { StartStage(ann, 1501); });
  auto events = Result(QuestEventDataModelRepository::GetModel());
  // Searches events anew on each call, because an iterator into the list would not survive events
  // being replaced. The pantry stays listed when its time is up, just with isOpen off.
  const auto locked = [&] {
    return std::ranges::find(events->questEventLockQuestAreaDataModelList, pantry,
                             &QuestEventLockQuestAreaDataModel::questAreaMstId);
  };
  // The clock runs on between the unlocking and this text, so 29 minutes is as right as 30.
  EXPECT_THAT(locked()->RemainTimeText(), testing::MatchesRegex("Left: (29|30) min / 2×"));
  MoveClock(TimeSpan::FromHours(2));
  events = Result(QuestEventDataModelRepository::GetModel());
  EXPECT_FALSE(runs(events, mothHour));
  EXPECT_FALSE(locked()->isOpen);
  OnServer([](Player& ann) { EXPECT_EQ(CountOf(ann, silverKey), 24); });
}

TEST_F(QuestCalls, AnEventsHardLevelIsGreyUntilItIsEarned) {
  Start("Mypage");
  // The popup only lends a place on the screen: the level is created under one of its parts.
  BaseController::Instance()->OnShowPopup("StageRoundRewardPopup",
                                          StageRoundRewardPopup::InitData{MakePtr<QuestStageRewardModel>()});
  SeePopup("StageRoundRewardPopup");
  const auto level =
      SceneObject::Create("level", ObjectAt("nextStageRewardParts").Get())->NeedComponent<QuestEventLevel>();
  std::vector<QuestLevelType> chosen;
  level->levelSwitch->onLevelChosen.Add([&](QuestLevelType type) { chosen.push_back(type); });
  level->Initialize(*Menu(market));
  EXPECT_FALSE(CanTap("questHardButton"));
  OnServer([](Player& ann) { SetCleared(ann, {41, 42}); });
  // A menu is a snapshot, so the earned hard level shows only after a new one is passed in.
  // Initialize reports no choice by itself, or chosen would hold more than the two taps.
  level->Initialize(*Menu(market));
  Tap("questHardButton");
  level->Initialize(*Menu(14));
  Tap("questNormalButton");
  EXPECT_THAT(chosen, ElementsAre(QuestLevelType::Hard, QuestLevelType::Normal));
}

TEST_F(QuestCalls, TheStampCardShowsWhatComesNext) {
  Start("Mypage");
  const std::tuple<int, int, const char*> stamps[] = {
      {1, 1, "Ember Cake"}, {14, 0, "Magic Crystals"}, {2, 113, "P.DEF"}};
  for (const auto& [type, id, words] : stamps) {
    // Nothing but the next stamp reward is set, so the words can come only from its type and id.
    const QuestStageRewardModel card{.stampNextRewardModel = StampNextRewardModel{.objectType = type, .objectId = id}};
    BaseController::Instance()->OnShowPopup("StageRoundRewardPopup",
                                            StageRoundRewardPopup::InitData{MakePtr<QuestStageRewardModel>(card)});
    SeeWords(words);
    Tap("closeButton");
    SeeNoPopup();
  }
}

}  // namespace Play
