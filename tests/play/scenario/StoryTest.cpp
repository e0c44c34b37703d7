/*
 * Reads stories and poems page by page, before a battle, after one and in the museum, and checks
 * where each of them leads. The kind of initial data handed to the scene decides the way out: a
 * battle, a result, a stage menu, the title or the next museum entry. Read and AwaitWords look at
 * the words that have become visible, while ShowAll and TapPage move the reader on. Faults put on
 * the server, or pages and texts changed in the device's database, show whether the player still
 * gets out, and the server's requests show how many battles were created.
 */
#include "common/data/Rdb.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/device/Preferences.h"
#include "engine/ui/CanvasGroup.h"
#include "game/controller/scenario/ScenarioController.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {
namespace {

constexpr const char* pagesUrl = "/api/scenario/get_quest_story_mst_list";
// The two poems are opened in the Poem scene, the other two in Scenario. The scene is not derived
// from the id, so each call has to name the matching one.
constexpr int wallStory = 7011, dividedPoem = 6011, nightPoem = 92, stills = 6051;

struct Story : QuestPartyFixture {
  // Whatever the story is, the first stage's battle follows.
  void Open(const std::string& scene, int storyIndex) {
    Start(scene, StoryInitialPreData{.storyIndex = storyIndex, .questStageMstId = 1, .deckDataId = 1, .storyNo = 1});
  }
  void OpenInMuseum(int storyIndex, std::vector<int> list, int stageId = 9) {
    // The opened story counts as entry 1 of the list, so there is nothing before it to go back to.
    // The list holds ids of scenarios, not story indices: story 91 is opened with {11, 12}, and
    // going back from the second entry shows it again.
    Start("Scenario", StoryInitialPreData{.storyIndex = storyIndex,
                                          .questStageMstId = stageId,
                                          .isMuseum = true,
                                          .storyNo = 1,
                                          .questScenarioMstIdList = list,
                                          .museumListIndex = 1});
  }

  static std::vector<Ref<BaseText>> Pieces() {
    return BaseController::Instance()->GetObject().GetComponentsInChildren<BaseText>();
  }
  // What has come in so far.
  static std::string Read() {
    std::string words;
    // A piece counts once its opacity is above 0.9, so one at 0.5 is still left out. The texts are
    // joined without spaces, so words from two pieces run together in a search.
    for (const auto& piece : Pieces())
      if (piece->GetComponent<CanvasGroup>()->Alpha() > 0.9f) words += piece->m_BaseText->GetText();
    return words;
  }
  static std::vector<SpritePtr> Pictures() {
    std::vector<SpritePtr> sprites;
    for (const auto& image : BaseController::Instance()->GetObject().GetComponentsInChildren<Image>(true))
      sprites.push_back(image->Sprite());
    return sprites;
  }
  // The default for place is evaluated at the call, so that a timeout can point to the test's line
  // instead of this one.
  void AwaitWords(const std::string& words, Place place = Place::current()) {
    WaitUntil(words, [&] { return Read().find(words) != std::string::npos; }, place);
  }
  void TapPage() {
    TapAndGoOn("skipButton");
    Pass(0.2);
  }
  // The tap completes a page that is still coming in; a further TapPage then leads on.
  void ShowAll() {
    Pass(1.5);
    TapPage();
  }
  void ExpectWordsOnTheScreen() {
    for (const auto& piece : Pieces()) {
      const Transform& place = piece->GetObject().GetTransform();
      const Transform& column =
          piece->GetComponentInParent<View::Scenario::SentenceColumn>()->GetObject().GetTransform();
      // Half the width to the left or right of the middle, taken to world coordinates: a width of
      // 300 gives -150 and 150 before the transform. This holds for a pivot in the centre.
      const auto edge = [](const Transform& of, float side) { return of.World().Apply({side * of.Size().x / 2, 0}).x; };
      // One unit of overhang is tolerated on either side: with the column starting at 100, a piece
      // at 99.5 passes and one at 98 fails.
      EXPECT_GE(edge(place, -1) + 1, edge(column, -1)) << piece->m_BaseText->GetText();
      EXPECT_LE(edge(place, 1) - 1, edge(column, 1)) << piece->m_BaseText->GetText();
    }
  }
  void SpoilFirstPage(int storyIndex) {
    // The page must have arrived before it can be looked up, as the result is used unchecked. Its
    // text is then replaced by a lone opening brace and stored on the device, where the following
    // run finds it instead of a good one.
    EarlierRun([&] {
      Open("Scenario", storyIndex);
      WaitUntil("the page", [] { return !Pieces().empty(); });
      auto page = *VarekQuestStoryMstModelRepository::GetByStoryIndexAndNo(storyIndex, 1);
      page.storyText = "{";
      Rdb::Instance().RegistrationDataAtLocalDB(page);
    });
  }
  size_t CreatedBattles() { return server.requests.All("*initialize_stage").size(); }
  void SeeOneBattle() {
    SeeScreen("QuestBattleController");
    EXPECT_EQ(CreatedBattles(), 1);
  }
};

TEST_F(Story, ThreePagesAreReadAndLeadIntoOneBattle) {
  Open("Scenario", wallStory);
  AwaitWords("inside");
  EXPECT_EQ(Read(), "inside");  // big words come first
  Pass(0.4);
  Shot("lettering");
  const auto picture = ObjectAt("background")->GetComponentInChildren<Image>(true);
  const auto first = picture->Sprite();
  AwaitWords("back");
  Pass(4);
  Shot("played");
  EXPECT_NE(picture->Sprite(), first);
  TapPage();
  AwaitWords("mended");
  TapPage();
  Shot("second page");
  TapPage();
  AwaitWords("Maren");
  // Taps in quick succession at the story's end; none of them may create another battle.
  for (int tap = 0; tap < 5; tap++) TapPage();
  SeeOneBattle();
}

// Each picture of a page held the reader for 20 seconds, and for good where the host hung up at once.
struct StoryWithoutPictures : Story, testing::WithParamInterface<bool> {};
INSTANTIATE_TEST_SUITE_P(, StoryWithoutPictures, testing::Bool());

TEST_P(StoryWithoutPictures, Begins) {
  // Below the 20 seconds named above, so a page that waits that long for a picture fails.
  patience = 15;
  Start();
  const auto delivery = GetParam() ? Delivery::CutInTheMiddle : Delivery::Never;
  server.faults.Add({.path = "/assetbundle/*", .times = Fault::Always, .delivery = delivery});
  for (const auto& [scene, story] : {std::pair("Scenario", wallStory), {"Poem", dividedPoem}, {"Scenario", stills}}) {
    BaseController::Instance()->OnTransitionSceneStart(scene, StoryInitialPreData{.storyIndex = story, .storyNo = 1});
    // Neighbouring entries use different scenes, so the check of the screen's name keeps the words
    // of the previous story from being taken for the new ones.
    WaitUntil("words come in", [&] { return CurrentScreen() == scene && !Read().empty(); });
  }
}

// The tap ended their download.
TEST_F(Story, PicturesFromASlowHostComeAlsoAfterATap) {
  patience = 20;
  Start();
  server.faults.Add({.path = "/assetbundle/*", .times = Fault::Always, .delay = std::chrono::seconds(12)});
  for (const auto& [scene, story] : {std::pair("Scenario", wallStory), {"Poem", nightPoem}}) {
    BaseController::Instance()->OnTransitionSceneStart(scene, StoryInitialPreData{.storyIndex = story, .storyNo = 1});
    WaitUntil("words come in", [&] { return CurrentScreen() == scene && !Read().empty(); });
    const auto before = Pictures();
    TapPage();
    WaitUntil("the picture", [&] { return Pictures() != before; });
    Pass(1);
    Shot(scene);
  }
}

TEST_F(Story, IsSkippedAsAWhole) {
  Open("Scenario", wallStory);
  ShowAll();
  TapAndGoOn("scenarioSceneSkipButton");
  // Sent straight to the screen's handler, so it arrives even if the button is already gone after
  // the first tap.
  BaseController::Send<IScenarioEventHandler>([](auto& screen) { screen.OnSkipSceneButtonClicked(); });
  SeeOneBattle();
}

struct StoryIn : Story, testing::WithParamInterface<LanguageType> {};
INSTANTIATE_TEST_SUITE_P(Languages, StoryIn,
                         testing::Values(LanguageType::EN, LanguageType::DE, LanguageType::KR, LanguageType::TH));

TEST_P(StoryIn, WordsStayInTheirRows) {
  Start();
  LocalizationManager::SetLanguage(GetParam());
  for (const auto& [scene, story] : {std::pair("Scenario", wallStory), {"Poem", dividedPoem}, {"Poem", nightPoem}}) {
    BaseController::Instance()->OnTransitionSceneStart(scene, StoryInitialPreData{.storyIndex = story, .storyNo = 1});
    Pass(2);
    ShowAll();
    Pass(0.2);
    if (story == dividedPoem) TapPage();
    // Without this an empty page would pass, since the check below would have no piece to look at.
    EXPECT_NE(Read(), "");
    ExpectWordsOnTheScreen();
    Shot(scene);
  }
}

// Such pages stayed on the device, and were skipped for good.
TEST_F(Story, TextsThatWereLostAreFetchedAgain) {
  Start();
  for (const auto& [scene, story, words] :
       {std::tuple("Scenario", wallStory, "inside"), {"Poem", dividedPoem, "I count the steps"}})
    for (int visit = 0; visit < 2; visit++) {
      // Deletes the texts but not the records of the pages. The second visit repeats this, to show
      // that the first one left nothing behind that makes the page be skipped.
      Rdb::Instance().DeleteAll<Data::Mst::LocalizeServerMasterDataMstRecord>();
      BaseController::Instance()->OnTransitionSceneStart(scene, StoryInitialPreData{.storyIndex = story, .storyNo = 1});
      // On the second visit the old screen already shows the same words, so the new one needs time
      // to replace it.
      Pass(1);
      AwaitWords(words);
    }
}

TEST_F(Story, ARefusalInTheMiddleIsToldAndTheBattleFollows) {
  Open("Scenario", 11);
  ShowAll();
  // Two refusals are needed: the first meets the player of pages, the second the screen itself,
  // which would otherwise get the page and go on, as in the test below.
  server.faults.Add(Fault{.path = pagesUrl, .times = 2, .errorCode = 10'001});
  TapPage();
  Tap("okBtn");
  SeeOneBattle();
}

// The player of pages takes the refusal for the story's end, and the screen then gets the page.
TEST_F(Story, AfterARefusalThatNobodyNoticesTheMusicPlaysOn) {
  Open("Scenario", wallStory);
  ShowAll();
  // The next page could otherwise be taken from the device, and the fault would meet no request.
  Rdb::Instance().DeleteAll<Data::Mst::VarekQuestStoryMstRecord>();
  server.faults.Add({.path = pagesUrl, .errorCode = 10'001});
  TapPage();
  AwaitWords("mended");
  // Zero would mean that the music was stopped as at a story's end, two that it was started a
  // second time over itself.
  EXPECT_EQ(SoundManager::Instance()->GetPlayingBgm().size(), 1);
}

TEST_F(Story, ThePlayerCanGoOnAfterEachFailure) {
  FailEachCall(
      [&] {
        Open("Scenario", 11);
        ShowAll();
        TapPage();
        SeeScreen("QuestBattleController");
      },
      "/api/scenario/*");
}

TEST_F(Story, APageThatIsNoJsonCanBeSkipped) {
  SpoilFirstPage(11);
  Open("Scenario", 11);
  Tap("scenarioSceneSkipButton");
  SeeScreen("QuestBattleController");
}

// The museum's buttons waited for the end of a page that never began.
TEST_F(Story, APageThatIsNoJsonCanBeLeftInTheMuseum) {
  SpoilFirstPage(11);
  OpenInMuseum(11, {11, 12});
  SeeNo("scenarioSceneSkipButton");  // it would do nothing
  Tap("museumNextScenarioButton");
  SeeScreen("Poem");
}

TEST_F(Story, WithoutPagesAPoemGoesOnAtOnce) {
  Open("Poem", 404);
  SeeOneBattle();
}

TEST_F(Story, AfterABattleItPlaysItsEffectAndLeadsToTheResult) {
  int questDataId = 0;
  OnServer([&](Player& ann) {
    Standin::SetCleared(ann, {1, 2});
    questDataId = WinBattle(ann, 3);
  });
  Start("Scenario",
        StoryInitialPostData{.storyIndex = 32, .questStageMstId = 3, .questDataId = questDataId, .storyNo = 1});
  AwaitWords("until dawn");
  ASSERT_EQ(VarekQuestStoryEffectMstModelRepository::GetListByQuestStoryMstId(321).size(), 1);
  const auto effect = BaseController::Instance()->GetComponentInChildren<IScenarioEffect>(true);
  ASSERT_TRUE(effect);
  EXPECT_FALSE(effect->isPlaying());
  TapPage();
  Pass(0.8);
  Shot("effect");
  EXPECT_TRUE(effect->isPlaying());
  SeeScreen("QuestResult");
}

TEST_F(Story, ABranchIsChosenBeforeItsStory) {
  Start("Scenario", StoryInitialPostData{.storyIndex = 6021, .questStageMstId = 602, .storyNo = 1});
  Tap("buttonB");
  Tap("redButtonB");
  AwaitWords("Downstairs");
}

TEST_F(Story, GoesOnBehindThePagesMovie) {
  Open("Scenario", 6022);
  ShowAll();
  TapPage();
  SeeScreen("TutorialMovie");
  SeeOneBattle();
}

TEST_F(Story, AMovieLeadsFromAStoryIntoItsBattle) {
  OnServer([](Player& ann) { Standin::SetCleared(ann, {1}); });
  Start("Scenario",
        StoryInitialPreData{.storyIndex = wallStory, .questStageMstId = 501, .deckDataId = 1, .storyNo = 1});
  // Measures a button while its screen is still open and keeps a plain rectangle. The three
  // buttons belong to three screens that follow each other, so they can only be compared at the
  // end.
  const auto areaOf = [this](const std::string& button) {
    const Transform& place = ObjectAt(button)->GetTransform();
    return place.World().Bounds(place.LocalRect());
  };
  const Rect skipsStory = areaOf("scenarioSceneSkipButton");
  SkipStoryUntil("the movie", [] { return CurrentScreen() == "TutorialMovie"; });
  SeeWords("The cap goes first.");
  const Rect skipsMovie = areaOf("skipButton");
  Shot("wall");
  SeeOneBattle();
  const Rect menu = areaOf("menuHomeButton");
  EXPECT_FALSE(skipsStory.Overlaps(skipsMovie)) << "a late second tap takes the movie away";
  EXPECT_FALSE(skipsStory.Overlaps(menu) || skipsMovie.Overlaps(menu)) << "it asks whether to give up";
}

TEST_F(Story, ARefusedBattleDoesNotLeaveThePlayerOnAnEmptyPage) {
  Open("Scenario", 11);
  ShowAll();
  server.faults.Add({.path = "*initialize_stage", .errorCode = 10'001});
  TapPage();
  Tap("okBtn");
  WaitUntil("another screen", [] { return !IsInStory(); });
  SeeThatPlayerCanGoOn();
}

// The key once closed the popup without its action, and the story had no way out any more.
TEST_F(Story, TheBackKeyAnswersARefusalAsItsButtonDoes) {
  Open("Scenario", 11);
  ShowAll();
  server.faults.Add({.path = "*initialize_stage", .errorCode = 10'001});
  TapPage();
  SeePopup("CommonOKPopup");
  Pass(1);
  PressBack();
  SeeScreen("QuestMenu");
}

TEST_F(Story, AnAreasIntroductionLeadsToItsStages) {
  Start("Scenario", StoryInitialAreaIntroductionData{.questAreaMstId = 1, .storyIndex = 11, .storyNo = 1});
  ShowAll();
  TapPage();
  SeeScreen("QuestStageMenu");
}

TEST_F(Story, TheEndingLeadsThroughItsMoviesToTheTitle) {
  Start("Scenario", StoryInitialPostData{.questViewType = QuestViewType::Ending, .storyIndex = 62, .storyNo = 1});
  ShowAll();
  TapPage();
  SeeScreen("Login");
  EXPECT_EQ(Preferences::GetInt("EndingClearFlag"), 1);
}

TEST_F(Story, TheMuseumTurnsFromAStoryToAPoemAndStaysInItsList) {
  OpenInMuseum(91, {11, 12});
  ShowAll();
  TapPage();
  EXPECT_FALSE(IsShown("museumBackScenarioButton"));
  Tap("museumNextScenarioButton");
  SeeScreen("Poem");
  ShowAll();
  TapPage();
  Shot("poem");
  // The buttons end with the list: none back on entry 1, none onward on entry 2.
  EXPECT_FALSE(IsShown("museumNextScenarioButton"));
  Tap("museumBackScenarioButton");
  AwaitWords("Four o'clock");
}

// "Next" once went on to the next story, and the further pages could only be read by chance.
TEST_F(Story, TheMuseumTellsAllPagesOfAStoryBeforeTheNext) {
  OpenInMuseum(wallStory, {501, 11});
  ShowAll();
  TapPage();
  Tap("museumNextScenarioButton");
  AwaitWords("mended");
  // The button is blocked again while the new page comes in, so ShowAll and TapPage have to be
  // repeated for each page.
  EXPECT_FALSE(CanTap("museumNextScenarioButton"));
  ShowAll();
  TapPage();
  Tap("museumNextScenarioButton");
  AwaitWords("Maren");
  ShowAll();
  TapPage();
  Tap("museumNextScenarioButton");
  AwaitWords("Four o'clock");
}

// The movie behind the guides' talk left the page without its picture.
TEST_F(Story, TheMuseumsLastStoryStandsAsItWasAfterTheGuidesAndTheirMovie) {
  constexpr int strawCourt = 5, itsStory = 51, itsEntry = 6;
  OpenInMuseum(itsStory, {itsEntry}, strawCourt);
  AwaitWords("crows");
  TapPage();
  Tap("navigatorTalkSkipButton");
  SeeScreen("TutorialMovie");
  SeeScreen("Scenario");
  TapPage();
  See("museumSceneCloseButton");
  See("background/pictures");
}

TEST_F(Story, ADividedPoemShowsOneColumnAfterTheOther) {
  Open("Poem", dividedPoem);
  AwaitWords("I count the steps");
  EXPECT_EQ(Read().find("too"), std::string::npos);
  Shot("first column");
  AwaitWords("The tenth");
  Shot("both columns");
  TapPage();
  TapPage();
  AwaitWords("Tonight");
  EXPECT_EQ(Read().find("count"), std::string::npos);  // the shorter column stays empty
  for (int tap = 0; tap < 3; tap++) TapPage();
  SeeOneBattle();
}

TEST_F(Story, NoiseErodesTheWordsAndGivesThemBack) {
  Open("Scenario", 6031);
  ShowAll();
  TapPage();
  AwaitWords("standing on it");
  Pass(1);
  Shot("noise");
  AwaitWords("There has always been a step here.");
  TapPage();
  SeeOneBattle();
}

TEST_F(Story, SnowCannotBeSkippedAndEndsTheStoryWithoutAnEffect) {
  Open("Scenario", 6041);
  ShowAll();
  TapAndGoOn("scenarioSceneSkipButton");
  Pass(1);
  Shot("snow");
  // A second after the skip no battle has been asked for; it then comes without another tap, when
  // the snow is over.
  EXPECT_EQ(CreatedBattles(), 0);
  SeeOneBattle();
}

// They end in the dark, and waited there for a tap.
TEST_F(Story, AfterItsStillsItGoesOnByItself) {
  Open("Scenario", stills);
  ShowAll();
  TapPage();
  SeeOneBattle();
}

TEST_F(Story, StillsAreCutShortOnlyOnceTheyWereSeen) {
  EarlierRun([&] {
    Open("Scenario", stills);
    ShowAll();
    TapPage();
    // The tap falls about 4 seconds into the stills, like the one in the second run after 1.2 and
    // 3 seconds. Here the story must still stand 2 seconds later, as this is the first viewing.
    Pass(4);
    TapPage();
    Pass(2);
    EXPECT_EQ(CurrentScreen(), "Scenario");
  });
  Open("Scenario", stills);
  ShowAll();
  TapPage();
  Pass(1.2);
  Shot("burning");
  Pass(3);
  Shot("stills");
  TapPage();
  // Kept short, so that the battle has to come from the tap and not from the stills running out.
  patience = 4;
  SeeScreen("QuestBattleController");
}

}  // namespace
}  // namespace Play
