/*
 * Walks through the job list, the details of a job and the deck's job selection as a player would,
 * and checks what is shown, saved and sent. SetUp gives the server's player four jobs, each test
 * then starts the client on a screen, and from there on acts by tapping or holding named objects.
 * EarlierRun plays a first session whose settings the following one has to find again. Where the
 * screens give no view of a result, the tests read the server's records or change masters in the
 * local database, and they do the latter before the details open.
 */
#include "framework/http/util/ServerTime.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/character/CharacterDetailInitialData.h"
#include "game/event_handler/deck/DeckInitialData.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/character/CharacterListExtensionModel.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/character/CharacterView.h"
#include "game/view/deck/job/JobParts.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

using testing::ElementsAre;

// A screen with just one job icon and one row of icons, so a test can fill them directly. SCENE
// registers it under the name that Start is given later.
class JobIconsScreen : public BaseController {
 public:
  WIRED(CharacterView, jobIcon);
  WIRED(BattleCharacterMultipleListParts, row);
};
SCENE("JobIcons", JobIconsScreen);

// The player has Maren (1, spear), Tibb (2, sword), Oriel (3, stick) and the bell-ringer (5).
struct JobWalk : DeckFixture {
  // Only the server is prepared here. The client is started by each test, because the tests begin
  // on different screens.
  void SetUp() override {
    OnServer([](Player& ann) {
      for (const auto [id, level] : {std::pair{1, 16}, {2, 9}, {3, 9}, {5, 25}})
        Standin::GiveJob(ann, id).level = level;
    });
  }
  void Begin() {
    Start("JobSelection");
    SeeScreen("JobSelection");
  }
  // Goes by way of deck 1, so the selection edits that deck's job and the page has its own filter
  // and order settings.
  void ChooseTheDecksJob() {
    Start("DeckDetail", DeckDetailInitialData{.deckDataId = 1});
    Tap("characterChangeButton");
    SeeScreen("DeckJobSelection");
  }
  void Open(CharacterDetailInitialData data) {
    BaseController::Instance()->OnAliveTransitionSceneStart("CharacterDetail", std::move(data));
  }
  // Returns the ids in the order of the children. Tiles switched off are passed over, since they
  // stay in the list and would otherwise count as shown.
  std::vector<int> Listed() {
    std::vector<int> ids;
    for (const auto* tile : ObjectAt("scrollView/content")->Children())
      if (tile->IsActiveSelf()) ids.push_back(tile->GetComponent<JobParts>()->CharacterMstId());
    return ids;
  }
  // Reads by giving: for a job the player already has, GiveJob is relied on to hand back the
  // existing record. The copy is made inside the callback and can be used after it.
  Data::Character::CharacterDataRecord OnServerJob(int characterMstId) {
    Data::Character::CharacterDataRecord job;
    OnServer([&](Player& ann) { job = Standin::GiveJob(ann, characterMstId); });
    return job;
  }
};

TEST_F(JobWalk, FilterAndOrderLastOnTheirPageOnly) {
  EarlierRun([&] {
    ChooseTheDecksJob();
    Tap("sortButton");
    Tap("sortingButtons/buttons1");
    Tap("orderButtons/buttons1");
    Tap("okButton");
    SeeText("sortValueText", "Level｜▼");
    // The levels are 25 for job 5, 16 for job 1 and 9 for both 2 and 3.
    EXPECT_THAT(Listed(), ElementsAre(5, 1, 2, 3));  // a tie rises

    // Closing the dialog without okButton drops the choice, which is why the sign of an active
    // filter must not appear.
    Tap("refineButton");
    Tap("weaponTypeParts/buttons4");
    Tap("closeButton");
    SeeNo("refineButtonToggle");

    Tap("refineButton");
    for (const char* option :
         {"weaponTypeParts/buttons3", "weaponTypeParts/buttons7", "character1", "character2", "character3"})
      Tap(option);
    Tap("okButton");
    See("refineButtonToggle");
  });
  ChooseTheDecksJob();
  See("refineButtonToggle");
  // The later run still has both settings: the filter leaves out 2 and 5, and the order by falling
  // level puts job 1 (16) before job 3 (9).
  EXPECT_THAT(Listed(), ElementsAre(1, 3));
  EXPECT_TRUE(
      CharacterListExtensionModelRepository::GetByCharacterListExtensionMstId(CharacterListExtensionMstId::JobMarge)
          .isWeaponAllOff());
  // Resetting clears the filter alone. The order by level from the earlier run stays, so the list
  // is the full one from above.
  Tap("refineButton");
  Tap("resetButton");
  Tap("okButton");
  EXPECT_THAT(Listed(), ElementsAre(5, 1, 2, 3));
}

TEST_F(JobWalk, ThePlayerPagesToBothEndsAndOpensAStoryOnce) {
  Begin();
  Hold("scrollView#0");
  SeeScreen("CharacterDetail");
  SeeText("jobNameValue", "Maren, Lamplighter");
  SeeNo("leftButton");
  // With four jobs, three steps lead from Maren to the last one, where the button to go further
  // must be gone.
  for (int i = 0; i < 3; i++) Tap("rightButton");
  SeeNo("rightButton");
  for (int i = 0; i < 3; i++) Tap("leftButton");

  TapAndGoOn("storyChangeButton");
  See("openStoryEffectPref");
  // The story text waits until the opening effect is over, so it must not be there yet.
  SeeNo("jobStoryParts");
  Pass(0.6);
  Shot("opening");
  SeeWords("Old Tom");
  SeeText("storyLockTitleValueText", "Character Story 3");
  SeeText("storyLockValueText", "Level 30 unlocks it");
  // Opening the story records the level at which it was seen, here Maren's 16.
  EXPECT_EQ(OnServerJob(1).openedStoryStep, 16);
  OnServer([](Player& ann) {
    auto& maren = *Standin::FindJob(ann, 1);
    while (maren.level < 29) Standin::GiveJobExp(ann.world, maren, 100);
    EXPECT_EQ(maren.openedStoryStep, maren.level);  // these levels open no part
    while (maren.level < 31) Standin::GiveJobExp(ann.world, maren, 100);
    // The step follows the level up to 29 and then stops, because level 30 opens a new part that
    // the player has yet to look at. At level 31 it is therefore still 29.
    EXPECT_EQ(maren.openedStoryStep, 29);
  });
  // Zooming hides the story, and the second tap brings the buttons back for the steps that follow.
  Tap("zoomButton");
  SeeNo("jobStoryParts");
  Tap("zoomButton");
  Tap("statusChangeButton");
  TapAndGoOn("storyChangeButton");
  EXPECT_TRUE(IsShown("jobStoryParts"));

  PressBack();
  SeeScreen("JobSelection");
  EXPECT_THAT(Listed(), ElementsAre(1, 2, 3, 5));
  SeeThatPlayerCanGoOn();
}

TEST_F(JobWalk, AnOutfitTellsTheStoryOfItsJobAndTheWayBackIsNoMoveForward) {
  Begin();
  Rdb::Instance().DeleteAll<Data::Character::CharacterDataRecord>();  // as after each gift
  std::vector<std::string> calls;
  Open({.characterMstId = 8,
        .onBackTransition = [&] { calls.push_back(CurrentScreen()); },
        .onForwardTransition = [&] { calls.push_back("forward"); }});
  SeeScreen("CharacterDetail");
  Pass(1);
  Shot("outfit");
  SeeWords("Hero Details");
  SeeText("targetCharacterName", "Maren, Lamplighter");
  Tap("storyChangeButton");
  SeeWords("Old Tom");
  Tap("backButton");
  SeeScreen("JobSelection");
  EXPECT_THAT(calls, ElementsAre("JobSelection"));

  // No job has this id, so the details cannot open and the player lands on the home screen.
  Open({.characterMstId = 999});
  SeeScreen("Mypage");
  SeeThatPlayerCanGoOn();
}

TEST_F(JobWalk, TheCostumeGoesRoundAndLasts) {
  const auto openMaren = [&] {
    Begin();
    // Set after the list is up but before the hold, so the details are built under this setting in
    // both runs.
    ContentsBlocker::Instance().Initialize("{}");
    Hold("scrollView#0");
  };
  const auto seeCostume = [&](int id) {
    SeeText("jobNameValue", CharacterModelRepository::GetByCharacterMstId(id)->Name());
  };
  EarlierRun([&] {
    openMaren();
    Tap("changeVisualButtonS");
    seeCostume(8);
  });
  // The second run opens the same tile and must start with outfit 8. One more tap goes round to
  // job 1, as the costumes form a ring.
  openMaren();
  seeCostume(8);
  Tap("changeVisualButtonS");
  seeCostume(1);
}

TEST_F(JobWalk, LeavingTheDetailsForHomeSavesTheDeckUnderEdit) {
  ChooseTheDecksJob();
  // Picks Tibb for the deck. The selection is then opened again, and the details of another tile
  // are only looked at, so they must not change the choice.
  Tap("scrollView#1");
  Tap("characterChangeButton");
  Hold("scrollView#0");
  SeeScreen("CharacterDetail");
  Tap("footerButtonViewList0");
  SeeScreen("Mypage");
  // No save button was tapped on the way: leaving through the footer has to store the deck by
  // itself.
  EXPECT_EQ(Await(DeckModelRepository::GetDeckModel(1))->CharacterDataId(), OnServerJob(2).characterDataId);
}

TEST_F(JobWalk, IconsLeadToTheDetailsUnlessTheyAreNotCollected) {
  Start("JobIcons");
  const auto screen = BaseController::GetController<JobIconsScreen>("JobIcons");
  const auto outfit = CharacterModelRepository::GetByCharacterMstId(8);
  const auto entry = BattleCharacterMultipleModelRepository::GetByCharacterMstId(8);
  const std::string slot = "battleCharacterMultiplePartsPrefabList";
  // The second list holds what the player has collected. It is empty, so the icon is drawn but
  // holding it leads nowhere.
  screen->row->SetBattleCharacterMultiplePartsView({entry}, {}, {{8, outfit}});
  SeeNo(slot + "1");
  Hold(slot + "0");
  SeeScreen("JobIcons");

  // An entry counts as collected when type 11 and its own id match, not by the id of the job it
  // belongs to.
  const CollectionDataModel collected({.objectType = 11, .objectId = entry->BattleCharacterMultipleMstId()});
  screen->row->SetBattleCharacterMultiplePartsView({entry}, {collected}, {{8, outfit}});
  Hold(slot + "0");
  SeeWords("Hero Details");
  PressBack();

  See(slot + "0/itemImage");
  auto master = *CharacterMstModelRepository::GetByCharacterMstId(8);
  master.resourceName = "404";
  Rdb::Instance().RegistrationDataAtLocalDB(master);
  // The model has to be fetched again after the master was registered, since outfit was made with
  // the old resource name.
  screen->row->SetBattleCharacterMultiplePartsView({entry}, {collected},
                                                   {{8, CharacterModelRepository::GetByCharacterMstId(8)}});
  Pass(1);
  SeeNo(slot + "0/itemImage");  // the figure of whom the row showed before

  screen->jobIcon->InitializeObjectView(CharacterModelRepository::GetByCharacterMstId(2));
  // The single icon leads to the details by a tap as well as by a hold, so both ways are tried.
  Tap("jobIcon");
  SeeText("jobNameValue", "Tibb, Errand Boy");
  PressBack();
  Hold("jobIcon");
  SeeText("jobNameValue", "Tibb, Errand Boy");
}

TEST_F(JobWalk, AJobWithoutPicturesBlocksNothing) {
  Begin();
  // A copy is changed and registered before the details open, so they look for pictures under
  // names that lead to none. Switching views and paging to the next job must still work.
  auto master = *CharacterMstModelRepository::GetByCharacterMstId(1);
  master.resourceName = "404";
  master.assetBundleName = "character/nobody";
  Rdb::Instance().RegistrationDataAtLocalDB(master);
  Hold("scrollView#0");
  Tap("storyChangeButton");
  Tap("statusChangeButton");
  Tap("rightButton");
  SeeText("jobNameValue", "Tibb, Errand Boy");
}

TEST_F(JobWalk, ABoostThatHasEndedTakesItsButtonAway) {
  Begin();
  Data::Mst::CharacterAbilitySpecialEffectMstRecord boost;  // no download brings these
  boost.characterMstId = 1;
  // Five minutes of validity against six minutes of waiting: the button is there when the details
  // open, and the boost has run out when it is tapped.
  boost.endTime = ServerTime::JstNow() + TimeSpan::FromMinutes(5);
  Rdb::Instance().RegistrationDataAtLocalDB(boost);
  Hold("scrollView#0");
  MoveClock(TimeSpan::FromMinutes(6));
  Tap("jobConfirmGvgSpecialEffectButton");
  Tap("okBtn");
  SeeNo("jobConfirmGvgSpecialEffectButton");
}

TEST_F(JobWalk, AnOutfitsDetailsOpenAlsoWithoutThePlayersJobs) {
  FailEachCall(
      [&] {
        Start();
        // With the local records gone, the details have no jobs of the player to fall back on when
        // a call for them fails.
        Rdb::Instance().DeleteAll<Data::Character::CharacterDataRecord>();
        Open({.characterMstId = 8});
        SeeScreen("CharacterDetail");
      },
      "/api/character/*");
}

TEST_F(JobWalk, AFailedStoryLeavesAScreenThatWorks) {
  FailEachCall(
      [&] {
        Begin();
        Hold("scrollView#0");
        // This tap sends the update that is made to fail, as the pattern below leaves the other
        // character calls alone.
        Tap("storyChangeButton");
      },
      "/api/character/update*");
}

}  // namespace
}  // namespace Play
