/*
 * Raises jobs in three ways, by points, by a limit break and by an awakening, and follows each
 * from the choice of a job to the result screen. Own and OwnPoints set up the player on the
 * server, and Points and OnServerJob read back what the server kept, so that a result is checked
 * on both sides. Further walks let calls fail, come late or be refused, and check that the player
 * can still go on. Job tiles are looked up by character, since their place in the list may differ.
 */
#include <gmock/gmock.h>

#include "common/data/Rdb.h"
#include "game/controller/common/BaseController.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/net/character/CharacterApi.h"
#include "game/view/deck/job/JobParts.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

constexpr int maren = 1, tibb = 2, oriel = 3;
constexpr int arcanaOfMaren = 501, arcanaOfTibb = 502, awakensMaren = 601;

// The player has these three, of whom Tibb is awake.
struct JobGrowthWalk : PlayFixture {
  // Sets the level of a job that the player may have already, and adds the item only if one is
  // named. Calling it again for the same job therefore adds a second item beside the first.
  void Own(int characterMstId, int level, int item = 0, int count = 1) {
    OnServer([=](Player& ann) {
      Standin::GiveJob(ann, characterMstId).level = level;
      if (item > 0) Standin::GiveObject(ann, 1, item, count);
    });
  }
  void OwnPoints(int points) {
    OnServer([=](Player& ann) { Standin::UserDataOf(ann).characterPoint = points; });
  }
  int Points() {
    int points = 0;
    OnServer([&](Player& ann) { points = Standin::UserDataOf(ann).characterPoint; });
    return points;
  }
  // GiveJob serves for reading here: for a job that the player has, it hands back the present
  // record, with its limit breaks and highest level. The copy lets the caller use it after
  // OnServer has ended.
  Data::Character::CharacterDataRecord OnServerJob(int characterMstId) {
    Data::Character::CharacterDataRecord job;
    OnServer([&](Player& ann) { job = Standin::GiveJob(ann, characterMstId); });
    return job;
  }
  // The search has no upper end, so ask only for a job that the list shows.
  std::string TileOf(int characterMstId) {
    for (int i = 0;; i++) {
      const std::string tile = fmt::format("scrollView#{}", i);
      if (ObjectAt(tile)->GetComponent<JobParts>()->CharacterMstId() == characterMstId) return tile;
    }
  }
  void OpenAwakening() {
    Start("JobAwakenedSelection");
    SeeScreen("JobAwakenedSelection");
    // Waits for the tutorial before the loop starts. If the popup were not up yet, the loop would
    // end at once and the tutorial would cover the tiles later.
    SeePopup("MiniTutorialPopupParts");
    while (CurrentPopup() == "MiniTutorialPopupParts") Tap("tapArea");
  }
  void CloseResult(const std::string& headline) {
    SeeText("headlineText", headline);
    Pass(1);  // up to then it can't be closed
    Shot("result");
    Tap("jobMergeEffectParts/closeButton");
    SeeNo("headlineText");
  }
};

TEST_F(JobGrowthWalk, PointsRaiseAJobAsFarAsThePlayerLikes) {
  Own(maren, 16);
  OwnPoints(1'320);
  Start("JobSelection");
  Tap(TileOf(maren));
  SeeScreen("JobMerge");
  EXPECT_FALSE(CanTap("expMergeButton"));
  Tap("expAllMergeButton");
  SeeText("afterJobLevelValueText", "18");
  // This text shows the points that are left. Level 17 costs 576 and level 18 costs 629, so 1,320
  // - 576 - 629 = 115. Level 19 needs 684, which is why plus is blocked.
  SeeText("afterJobExpValueText", "115");
  SeeText("nextLevelExpValueText", "684");
  EXPECT_FALSE(CanTap("expPlusButton"));
  // One step back returns the 629 for level 18, and 115 + 629 = 744 are left. The next step back
  // reaches level 16, where there is nothing to pay for.
  Tap("expMinusButton");
  SeeText("afterJobExpValueText", "744");
  Tap("expMinusButton");
  EXPECT_FALSE(CanTap("expMinusButton"));
  EXPECT_FALSE(CanTap("expMergeButton"));

  // The long press counts as one step here: it stops at level 17, though the points would reach
  // 18.
  Hold("expPlusButton", 2);
  SeeText("afterJobLevelValueText", "17");
  // The slow answer leaves time for a second tap while the first call is still under way.
  server.faults.Add({.path = CharacterApi::AddCharacterPoint.url, .delay = std::chrono::seconds(2)});
  TapAndGoOn("expMergeButton");
  if (CanTap("expMergeButton")) TapAndGoOn("expMergeButton");
  Pass(0.5);
  EXPECT_TRUE(CanTap("skipArea"));
  Tap("skipArea");
  CloseResult("Level Up!");
  SeeText("jobLevelValueText", "17");
  // 1,320 - 576: the level was paid for once, in spite of the second tap.
  EXPECT_EQ(Points(), 744);
}

TEST_F(JobGrowthWalk, AllPointsLeadToTheHighestLevelAndItsSkills) {
  Own(maren, 16);
  OwnPoints(1'000'000);
  Start("JobMerge", JobMergeInitialData{maren});
  Tap("expAllMergeButton");
  TapAndGoOn("expMergeButton");
  SeeWords("Never the Last One Out");
  CloseResult("Level Up!");
  // At the highest level there is no next one to count towards, and points can no longer be spent
  // although many are left.
  SeeText("nextLevelExpValueText", "-");
  EXPECT_FALSE(CanTap("expAllMergeButton"));

  // Without data the screen comes back to her; a job that the player doesn't have leads to the choice.
  BaseController::Instance()->OnTransitionSceneStart("Mypage");
  SeeScreen("Mypage");
  BaseController::Instance()->OnTransitionSceneStart("JobMerge");
  SeeScreen("JobMerge");
  SeeText("jobNameValue", "Maren, Lamplighter");
  BaseController::Instance()->OnTransitionSceneStart("JobMerge", JobMergeInitialData{8});
  SeeScreen("JobSelection");
  // The way back must still lead somewhere after the screen sent the player on by itself.
  EXPECT_NE(BaseController::GetBackScene(), "");
}

TEST_F(JobGrowthWalk, ALimitBreaksOnceTheJobAndItsItemAreReady) {
  // Maren has both the level and the item, Tibb has the item but not the level, and Oriel has the
  // level but not the item. Each gets a different answer.
  Own(maren, 50, arcanaOfMaren);
  Own(tibb, 8, arcanaOfTibb, 3);
  Own(oriel, 50);
  Start("JobLimitBreakSelection");
  SeeScreen("JobLimitBreakSelection");
  // The job that is ready stands first.
  EXPECT_EQ(TileOf(maren), "scrollView#0");
  Tap(TileOf(tibb));
  SeePopup("JobLimitBreakErrorPopup");
  SeeText("itemCountValueText", "3");
  SeeWords("Reach the max level");
  Tap("closeButton");
  Tap(TileOf(oriel));
  SeeWords("Not enough materials");
  Tap("closeButton");

  Tap(TileOf(maren));
  SeePopup("JobLimitBreakConfirmPopup");
  SeeText("afterJobLevelMaxValue", "60");
  SeeWords("Trimmed Wick");
  TapAndGoOn("okButton");
  if (CanTap("okButton")) TapAndGoOn("okButton");
  SeeWords("Max JLv.60");
  CloseResult("Limit Break!");
  EXPECT_EQ(OnServerJob(maren).limitBreakCount, 1);
  // Her limit is now 60 while her level is still 50, so the same tile leads to the error popup.
  Tap(TileOf(maren));
  SeePopup("JobLimitBreakErrorPopup");
}

TEST_F(JobGrowthWalk, ALimitWhoseItemIsGoneMeanwhileStays) {
  Own(maren, 50, arcanaOfMaren);
  Start("JobLimitBreakSelection");
  Tap(TileOf(maren));
  // The question is already open when the item goes, so the refusal has to come from the server.
  OnServer([](Player& ann) { Standin::TakeItem(ann, arcanaOfMaren, Standin::CountOf(ann, arcanaOfMaren)); });
  Tap("okButton");
  SeeWords("No further Limit Break");
  Tap("okBtn");
  SeeNo("headlineText");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(OnServerJob(maren).maxLevel, 50);
}

TEST_F(JobGrowthWalk, AJobAwakensOnce) {
  Own(maren, 16, awakensMaren);
  OpenAwakening();
  Tap(TileOf(oriel));
  SeePopup("JobAwakenedErrorPopup");
  SeeWords("Not enough materials to awaken");
  Tap("closeButton");
  Tap(TileOf(maren));
  SeePopup("JobAwakenedConfirmPopup");
  Tap("okButton");
  SeeWords("The Fortieth Lamp");
  CloseResult("Awakened!");
  // The awakening adds 5 to the limit of 50 and, unlike a limit break, doesn't need the highest
  // level: she is at 16.
  EXPECT_EQ(OnServerJob(maren).maxLevel, 55);
  Tap(TileOf(maren));
  SeeWords("No further awakening is possible.");
}

TEST_F(JobGrowthWalk, WhoClosesTheQuestionWhileTheCallIsRepeatedStillSeesTheJobAwaken) {
  Own(maren, 16, awakensMaren);
  OpenAwakening();
  Tap(TileOf(maren));
  // The first call fails and brings up the question whether to repeat it. The repeated call then
  // takes a second, long enough to close the confirmation before its answer comes.
  server.faults.Add({.path = CharacterApi::CharacterAwakening.url, .httpStatus = 500});
  server.faults.Add({.path = CharacterApi::CharacterAwakening.url, .delay = std::chrono::seconds(1)});
  Tap("okButton");
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  // Closes the confirmation but doesn't take back the call, so the awakening has to be shown all
  // the same.
  Tap("cancelButton");
  SeeWords("The Fortieth Lamp");
  CloseResult("Awakened!");
}

TEST_F(JobGrowthWalk, ThreeWaysFromTheMenuMakeAJobAsStrongAsItsDetailsSay) {
  // Two calls because each gives one item: one for the limit break and one for the awakening.
  Own(maren, 16, arcanaOfMaren);
  Own(maren, 16, awakensMaren);
  OwnPoints(1'000'000);
  Start("MergeMenu");
  Tap("jobMergeButton");
  Tap(TileOf(maren));
  Tap("expAllMergeButton");
  TapAndGoOn("expMergeButton");
  SeeWords("Never the Last One Out");
  CloseResult("Level Up!");
  PressBack();
  SeeScreen("MergeMenu");
  Tap("jobLimitBreakButton");
  Tap(TileOf(maren));
  Pass(0.5);
  Shot("question");
  Tap("okButton");
  SeeWords("Trimmed Wick");
  CloseResult("Limit Break!");
  PressBack();
  SeeScreen("MergeMenu");
  TapAndGoOn("characterAwakenedMenuButton");
  SeePopup("MiniTutorialPopupParts");
  while (CurrentPopup() == "MiniTutorialPopupParts") Tap("tapArea");
  Tap(TileOf(maren));
  TapAndGoOn("okButton");
  if (CanTap("okButton")) TapAndGoOn("okButton");
  SeeWords("The Fortieth Lamp");
  CloseResult("Awakened!");
  // 50 at first, 10 from the limit break and 5 from the awakening.
  EXPECT_EQ(OnServerJob(maren).maxLevel, 65);

  Hold(TileOf(maren));
  SeeScreen("CharacterDetail");
  Pass(1);
  Shot("details");
  SeeWords("65");
  for (const char* ability : {"Never the Last One Out", "Trimmed Wick", "The Fortieth Lamp"}) SeeWords(ability);
}

TEST_F(JobGrowthWalk, EachCallOfARiseMayFail) {
  OwnPoints(3'500);
  FailEachCall(
      [&] {
        Start("JobMerge", JobMergeInitialData{maren});
        Tap("expAllMergeButton");
        TapAndGoOn("expMergeButton");
        CloseResult("Level Up!");
      },
      "/api/character/*");
}

TEST_F(JobGrowthWalk, EachCallOfALimitBreakMayFail) {
  // The walk uses up this item, so a run that needs a limit break to succeed depends on it still
  // being there.
  Own(maren, 50, arcanaOfMaren);
  FailEachCall(
      [&] {
        Start("JobLimitBreakSelection");
        Tap(TileOf(maren));
        Tap("okButton");
        CloseResult("Limit Break!");
      },
      "/api/character/*");
}

TEST_F(JobGrowthWalk, EachCallOfAnAwakeningMayFail) {
  Own(maren, 16, awakensMaren);
  FailEachCall(
      [&] {
        OpenAwakening();
        Tap(TileOf(maren));
        Tap("okButton");
        CloseResult("Awakened!");
      },
      "/api/character/*");
}

TEST_F(JobGrowthWalk, AfterAnErrorTheWayBackStillLeadsOutOfTheJobs) {
  Start("JobSelection");
  server.faults.Add({.path = "*/get_character_bonus_data", .errorCode = 10'001});
  // Refers to the controller of the present screen and turns false once that one is destroyed.
  const auto before = BaseController::Instance();
  Tap("skillTotalButton");
  Tap("okBtn");
  // The new screen has the same name as the old one, so SeeScreen alone could be satisfied by the
  // screen that is about to go.
  WaitUntil("it begins anew", [&] { return !before; });
  SeeScreen("JobSelection");
  Tap("backButton");
  SeeScreen("Mypage");
}

TEST_F(JobGrowthWalk, WhatJobsAddIsShownAsTheServerCountsIt) {
  Own(maren, 16);
  Start("JobSelection");
  Tap("skillTotalButton");
  SeePopup("JobCommonSkillTotalValuePopup");
  // Only the sign is compared, as the sum depends on all the jobs that the player has.
  EXPECT_THAT(TextOf("totalHpValueText"), testing::StartsWith("+"));
  Tap("closeButton");

  Data::Mst::CharacterAbilitySpecialEffectMstRecord boost;  // no download brings these
  boost.characterMstId = maren;
  boost.characterAbilityMstId = 12;
  boost.addEffectValue = 60;
  // The last second of the year, which the popup has to show as that same day and not as the next.
  boost.endTime = DateTime::Parse("2028-12-31 23:59:59", "yyyy-MM-dd HH:mm:ss").value();
  Rdb::Instance().RegistrationDataAtLocalDB(boost);
  Hold(TileOf(maren));
  SeeScreen("CharacterDetail");
  Tap("jobConfirmGvgSpecialEffectButton");
  SeePopup("JobConfirmGvgSpecialEffectPopupParts");
  SeeWords("+180");
  SeeWords("Until 2028/12/31");
}

}  // namespace
}  // namespace Play
