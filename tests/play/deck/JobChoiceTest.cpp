/*
 * Walks the screens that choose a deck's main job, its two support jobs, the character it appears
 * as, and the job of the home screen. Begin prepares the server and loads the main set into a
 * work, which Enter or EnterSlot hands to a scene. The scenes change this same work, so results
 * are read from it or, after a save, from the stored deck. Other tests reach the scenes by the
 * buttons of the list. Tiles are mostly found by their job, because sorting and pinning move them.
 */
#include "common/data/Kvs.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/deck/DeckEditingControllerExtension.h"
#include "game/data/my_page/MyPageValues.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/user/UserModel.h"
#include "game/view/deck/job/SupportJobParts.h"
#include "standin/player/Guides.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

using testing::ElementsAre;

// The player has the jobs 1, 2 and 5 for the front and 3 for the rear; the main set has the job 1.
struct JobChoiceWalk : DeckFixture {
  // The deck list, with the main set loaded as its screen does it.
  void Begin(std::vector<int> supportJobs = {0, 0}) {
    // Changed before Start, so the screen loads the new job and the support jobs from the
    // beginning.
    OnServer([&](Player& ann) {
      Standin::GiveJob(ann, 5).level = 25;
      Standin::MainDeckOf(ann).supportJobCharacterMstIds = supportJobs;
    });
    Start("DeckTop");
    work = MakePtr<EquipmentEditWork>();
    work->SetDeckDataId(1);
    work->SetCharacterDataId(1);
    work->SetDeckName("First Gear Set");
    work->SetCardModelListCache(Await(CardModelRepository::GetCardModelList()).value());
    work->SetCharacterModelListCache(Await(CharacterModelRepository::GetCharacterModelList()).value());
    work->SetUserModelCache(UserModelRepository::GetOwn());
    work->SetDeckConfigModelCache(ConfigRepository::Get<Config::DeckConfigModel>());
    // Waits until the slots are in the work, since the scenes entered later are given this work
    // and not just an id.
    Await(Screen().GetObject().NeedComponent<DeckEditingControllerExtension>()->GenerateDeckCardWithWork(work));
  }
  void Enter(const std::string& scene, const BaseInitialData& data) {
    // Goes past the buttons, so that a test can hand over its own work, and returns once the scene
    // is there.
    Screen().OnTransitionSceneStart(scene, data);
    SeeScreen(scene);
  }
  void EnterSlot(int index) {
    // The scene needs the slot's index in the work and the job that the slot holds now. With {0,
    // 3}, slot 1 hands over 3 and slot 0 hands over 0.
    work->SetTargetIndex(index);
    Enter("SupportJobSelection", SupportJobSelectInitialData{work, work->DeckSupportJobMstIds()[index]});
  }
  static BaseController& Screen() { return *BaseController::Instance(); }
  // Tile(2) gives scrollView#2, and Tile(2, "overlayText") gives scrollView#2/overlayText.
  static std::string Tile(int index, const std::string& part = {}) {
    return fmt::format("scrollView#{}{}{}", index, part.empty() ? "" : "/", part);
  }
  int JobAt(int index) { return ObjectAt(Tile(index))->GetComponent<JobParts>()->CharacterMstId(); }
  // Looks at tile after tile with no end of its own, so ask only for a job that the list shows.
  std::string TileOf(int characterMstId) {
    for (int i = 0;; i++) {
      const auto tile = ObjectAt(Tile(i));
      // The lists of support jobs have SupportJobParts on their tiles, and on the others the job
      // is read from JobParts.
      const auto support = tile->GetComponent<SupportJobParts>();
      if (support ? support->IsCharacterId(characterMstId) : JobAt(i) == characterMstId) return Tile(i);
    }
  }
  static int HomeJob() {
    using Data::MyPage::MyPageCharacterValue;
    // If nothing was stored yet, the default value answers.
    return Kvs::Instance().GetDataSync<MyPageCharacterValue>().value_or(MyPageCharacterValue()).mypageCharacterMstId;
  }

  Ptr<EquipmentEditWork> work;
};

TEST_F(JobChoiceWalk, ANewDeckBeginsWithItsJobAndBackSkipsTheChoice) {
  Start("DeckTop");
  Tap("createNewDeckButton");
  // Begin was not called here, so the player has just the jobs 1, 2 and 3.
  SeeText("getJobValueText", "3");
  Tap(TileOf(3));
  SeeScreen("DeckDetail");
  // The choice of the job leaves no step in the history, so back leads from the new deck straight
  // to the list.
  EXPECT_EQ(BaseController::GetBackScene(), "DeckTop");
  PressBack();
  SeeScreen("DeckTop");
}

TEST_F(JobChoiceWalk, AJobOfTheOtherRoleTakesEverythingOffAfterAsking) {
  Begin({3, 0});
  Enter("DeckJobSelection", DeckJobSelectInitialData{work});
  // The deck has a job for the front and 3 is for the rear, so the player is asked first.
  // Cancelling must leave the weapons in place.
  Tap(TileOf(3));
  Tap("cancelButton");
  EXPECT_NE(work->MainWeaponCardDataIds()[0], 0);
  Tap(TileOf(3));
  Tap("okButton");
  EXPECT_EQ(work->MainJob()->CharacterMstId(), 3);
  EXPECT_THAT(work->MainWeaponCardDataIds(), testing::Each(0));
  // Slot 0 held the job 3 that is now the main job, but slot 1 shows that both are empty either
  // way.
  EXPECT_THAT(work->DeckSupportJobMstIds(), ElementsAre(0, 0));
}

TEST_F(JobChoiceWalk, ASupportJobThatBecomesTheMainJobLeavesItsSlot) {
  Begin({2, 3});
  Enter("DeckJobSelection", DeckJobSelectInitialData{work});
  Tap(TileOf(2));
  SeeWords("already\na Support Job");
  Tap("okBtn");
  EXPECT_EQ(work->MainJob()->CharacterMstId(), 2);
  // Only the slot of job 2 is emptied. Job 3 stays in slot 1 and doesn't move up.
  EXPECT_THAT(work->DeckSupportJobMstIds(), ElementsAre(0, 3));
}

TEST_F(JobChoiceWalk, TheHomeScreensJobIsChosenAndGivenUp) {
  // This record appears in the list as the character 8, which has no job level of its own and so
  // shows a dash.
  OnServer([](Player& ann) {
    ann.All<Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord>().push_back(
        {.battleCharacterMultipleDataId = 1, .battleCharacterMultipleMstId = 2});
  });
  Start();
  Tap("switchViewButton");
  Tap("characterChangeButton");
  SeeText(TileOf(8) + "/jobLevelValueText", "JLv.-");
  Tap(TileOf(8));
  SeeScreen("Mypage");
  EXPECT_EQ(HomeJob(), 8);

  Tap("switchViewButton");
  Tap("characterChangeButton");
  See(TileOf(8) + "/cancelSelectionParts");
  // A tap on the character that is already chosen gives it up, and the stored id goes back to 0.
  Tap(TileOf(8));
  SeeScreen("Mypage");
  EXPECT_EQ(HomeJob(), 0);
}

TEST_F(JobChoiceWalk, OneSlotIsFilledAndEmptied) {
  Begin({0, 3});
  EnterSlot(0);
  SeeText(Tile(0, "overlayText"), "Base Job");
  // Tile 0 is the main job and tile 1 the job 3 of the other slot. Neither can go into this slot,
  // so the taps open nothing.
  for (const int taken : {0, 1}) Tap(Tile(taken));
  SeeNoPopup();
  Tap(TileOf(5));
  // The value already includes the new job: 1,480 before, and job 5 adds 100.
  SeeText("statusPartsViews0/valueText", "1,580");  // with both jobs
  SeeText("statusPartsViews0/offsetValueText", "<color=#B42F00>+100</color>");
  SeeWords("Loud and Clear");
  Tap("okBtn");
  SeeScreen("DeckTop");
  EXPECT_THAT(Stored(1).supportJobCharacterMstIds, ElementsAre(5, 3));

  // The work still holds job 5 in slot 0 from the first half, so the second save stores {5, 0} and
  // not {0, 0}.
  EnterSlot(1);
  SeeText(Tile(1, "overlayText"), "Unequip");
  // The tile of the job in this slot takes it out again, and the preview falls by the 100 that it
  // gave.
  Tap(Tile(1));
  SeeText("statusPartsViews0/valueText", "1,480");
  SeeText("statusPartsViews0/offsetValueText", "<color=#447573>-100</color>");
  Tap("okBtn");
  SeeScreen("DeckTop");
  EXPECT_THAT(Stored(1).supportJobCharacterMstIds, ElementsAre(5, 0));
}

TEST_F(JobChoiceWalk, AllSlotsAreFilledInTheOrderOfTheTaps) {
  Begin({0, 3});
  EnterSlot(0);
  Tap("multiButton");
  SeeScreen("DeckMultiSupportJobSelection");
  Tap("openButton");
  Tap(TileOf(5));
  // Job 3 is ticked from the start and 5 is the second, so there is no place for 2.
  Tap(TileOf(2));
  SeeWords("The deck is full.");
  Tap("okBtn");

  Tap("detailButton");
  Tap("switchViewButton");
  // The popup's name has to be in the path, because the list behind it is called scrollView as
  // well.
  SeeText("SelectedSupportJobPopup/scrollView#1/hpValueText", "HP：100");
  // Takes out job 3 in row 0. Job 5 then moves up to number 1, and the next tap gives 2 the second
  // place.
  Tap("SelectedSupportJobPopup/scrollView#0/supportJobParts");
  Tap("executeButton");
  SeeText(TileOf(5) + "/jobSelectFrame", "1");
  Tap(TileOf(2));
  Tap("okButton");
  SeeText("MultiSupportJobSelectConfirmPopup/supportJobCountText", "2/2");
  Tap("okBtn");
  SeeScreen("DeckTop");
  EXPECT_THAT(Stored(1).supportJobCharacterMstIds, ElementsAre(5, 2));
}

TEST_F(JobChoiceWalk, AChoiceOfSeveralIsNotDroppedWithoutAsking) {
  Begin({2, 3});
  EnterSlot(0);
  Tap("multiButton");
  // Clears both ticks, which is a change that has not been saved yet.
  Tap("resetButton");
  // Even okButton asks here, as the choice is empty. Back closes the question alone and leaves the
  // screen as it was.
  for (const char* way : {"backButton", "singleButton", "okButton"}) {
    Tap(way);
    SeePopup(BaseController::CommonQuestionPopupName);
    PressBack();
    SeeNoPopup();
  }
  // The footer is a further way out that asks first, and cancelBtn stays on the screen.
  Tap("footerButtonViewList0");
  Tap("cancelBtn");
  SeeScreen("DeckMultiSupportJobSelection");
  Hold(TileOf(5));
  SeeScreen("CharacterDetail");
  PressBack();
  // The deck came with {2, 3}, and the same two jobs are ticked again. That is why singleButton
  // leads on without a question and the stored order stays as it was.
  for (const int job : {3, 2}) Tap(TileOf(job));  // another order is no change
  Tap("singleButton");
  SeeScreen("SupportJobSelection");
  PressBack();
  SeeScreen("DeckTop");
  EXPECT_THAT(Stored(1).supportJobCharacterMstIds, ElementsAre(2, 3));
}

TEST_F(JobChoiceWalk, FromTheListThroughTheDeckToItsJobsAndOneSave) {
  Begin();
  Tap("deckEditButton");
  Tap("mainDeckCardTabMenuParts/tabs3/offButton");
  // The second support slot, so job 2 ends up at index 1 of the stored deck.
  Tap("grids6#1");
  Tap(TileOf(2));
  Tap("okBtn");
  SeeScreen("DeckDetail");
  Tap("characterChangeButton");
  // Jobs 1 and 5 are both for the front, so the change needs no question.
  Tap(TileOf(5));
  SeeScreen("DeckDetail");
  PressBack();
  SeeScreen("DeckTop");
  // Both changes were made on the way and are sent together when the deck is left.
  EXPECT_EQ(server.requests.All("*update_deck_card_data").size(), 1u);
  EXPECT_THAT(Stored(1).supportJobCharacterMstIds, ElementsAre(0, 2));
  // The deck stores the id of the player's own job record and not its master id, so the test only
  // checks that it is no longer 1.
  EXPECT_NE(Stored(1).characterDataId, 1);
}

TEST_F(JobChoiceWalk, ThePinnedJobsStayOnTopWhateverTheOrder) {
  Begin({0, 3});
  EnterSlot(0);
  // Job 5 is at level 25. One order puts job 2 ahead of it and the other turns them round, while
  // the main job 1 and the job 3 from slot 1 keep the first two tiles.
  for (const auto& [order, third] : {std::pair("orderButtons#0", 2), {"orderButtons#1", 5}}) {
    Tap("sortButton");
    Tap("sortingButtons#1");  // by level
    Tap(order);
    Tap("okButton");
    EXPECT_THAT((std::vector{TileOf(1), TileOf(3), TileOf(third)}), ElementsAre(Tile(0), Tile(1), Tile(2)));
  }
  Tap("refineButton");
  Tap("weaponTypeParts#0");  // nobody's favourite
  Tap("okButton");
  See("noDataObject");
  // Later siblings are drawn over earlier ones, so the notice has to come after the list to be
  // seen.
  EXPECT_GT(ObjectAt("noDataObject")->SiblingIndex(), ObjectAt("scrollView")->SiblingIndex()) << "the list covers it";
  // The count is of all jobs the player has, 1, 2, 3 and 5, and ignores the filter.
  SeeText("getJobValueText", "4");
}

TEST_F(JobChoiceWalk, TheJobAppearsAsAnotherCharacter) {
  OnServer([](Player& ann) {
    for (const int id : {1, 2})  // the first is for the job 2 only
      ann.All<Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord>().push_back(
          {.battleCharacterMultipleDataId = id, .battleCharacterMultipleMstId = id});
  });
  Begin();
  Tap("deckEditButton");
  // Read before the change, as the name that must be different afterwards.
  const std::string ownName = TextOf("characterNameValueText");
  Tap("multipleSelectButton");
  SeeScreen("MultipleJobSelection");
  // The deck's own job and one other character. The record for job 2 is left out, since this deck
  // has the job 1.
  EXPECT_EQ(CountRows("scrollView"), 2);
  See(Tile(0, "baseJobIconImage"));
  Tap(Tile(1));
  See("multipleIconImage");
  EXPECT_NE(TextOf("characterNameValueText"), ownName);
  PressBack();
  SeeScreen("DeckTop");
  // The stored deck names the character 8 that the second record stands for, and not the record's
  // own id.
  EXPECT_EQ(Stored(1).multipleCharacterMstId, 8);

  Tap("deckEditButton");
  Tap("multipleSelectButton");
  See(Tile(1, "multipleSelectedIconImage"));
  // The character in use is marked and takes no further tap.
  EXPECT_FALSE(CanTap(Tile(1)));
}

TEST_F(JobChoiceWalk, TheGrowthMenuExplainsWhatIsLocked) {
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t36 = false; });
  Start();
  Tap("footerButtonViewList3");
  SeeScreen("MergeMenu");
  See("characterBoardMenu/lockButton");
  Tap("storageMenu/lockButton");
  SeeWords("The Storage is not open yet.");
  Tap("okBtn");
  Tap("jobMergeButton");
  // The three jobs of a new player, as job 5 is not given here.
  EXPECT_EQ(CountRows("scrollView"), 3);
  Tap(Tile(0));
  SeeThatPlayerCanGoOn();
}

TEST_F(JobChoiceWalk, TheLoadsOfTheListsMayFail) {
  const auto walk = [&] {
    Start("JobSelection");
    See(Tile(0));
    // This scene is opened by a transition type instead of a work, so it needs no deck loaded by
    // Begin.
    Enter("DeckJobSelection", DeckJobSelectInitialDataByTransitionType{DeckJobSelectionTransitionType::Mypage});
    // Waits for the second list too, so that its loads are also part of the walk.
    See(Tile(0));
  };
  FailEachCall(walk, "/api/character/*");
}

}  // namespace
}  // namespace Play
