/*
 * Plays the talks of the navigators: story talks with answers, talks during a download, scripted
 * ones, and the ending with its message to the guild. Most tests start a talk through the current
 * screen's controller extension and tap through its lines, some of them on lines written into the
 * local database first. A talk ends in two steps that are checked apart: its parts leave the
 * screen, and a callback raises a counter. Several tests take away assets, answers or the
 * connection, and the talk has to come to its end all the same.
 */
#include "common/data/Kvs.h"
#include "engine/core/Time.h"
#include "engine/device/DataFolders.h"
#include "engine/stage/ImageEffect.h"
#include "engine/ui/Input.h"
#include "framework/chat/ChatAPI.h"
#include "framework/reflector/ReflectorConnector.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/data/navigator_talk/NavigatorTalkConfigValue.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/view/common/NavigatorTalkParts.h"
#include "game/view/navigator_talk/NavigatorTalkPresentation.h"
#include "standin/guild/Guilds.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"
#include "tests/support/ExpectCaught.h"

namespace Play {

using enum NavigatorTalkType;

struct NavigatorTalks : QuestPartyFixture {
  NavigatorTalks() { frameLength = 0.1; }

  // Asked for anew at each use, because the extension belongs to the current screen and a kept one
  // would be that of a screen left behind.
  static Ref<NavigatorTalkControllerExtension> Navigator() {
    return NavigatorTalkControllerExtension::Of(*BaseController::Instance());
  }
  void Talk(NavigatorTalkType occasion, int value) {
    // Initialize() returns false where there is no talk for the occasion and value. The assertion
    // then leaves this method alone, not the test that called it.
    ASSERT_TRUE(Navigator()->Initialize(occasion, value));
    Navigator()->StartTask(Navigator()->WaitEndNavigatorTalk([this] { ends++; }));
  }
  // Sees the line and taps it away.
  void Read(const std::string& words) {
    SeeWords(words);
    Shot("line");
    TapAndGoOn("navigatorNextTalkButton");
  }
  // Waits for the parts to be gone from the scene. The callback that raises the counter is a
  // separate matter, so a test that needs it checks or awaits it too.
  void SeeEnd() {
    WaitUntil("the end of the talk", [] { return !SceneObject::FindFirst<NavigatorTalkParts>(); });
  }
  // Taps through the pages of the result until the talk's own button shows, so it doesn't matter
  // how many pages there are.
  void ClearForTheFirstTime(int stageId) {
    OpenRoadTo(stageId);
    OpenResultOf(stageId);
    ReadFirstPage();
    while (!IsShown("navigatorNextTalkButton")) Tap("okButton");
  }

  // Plays a talk that is not among the sample's. Its lines have the ids from 9001 on.
  using Line = Data::Mst::NavigatorTalkStoryMstRecord;
  // Overwrites the ids and the order of the given lines and leaves their other fields alone. The
  // second line, for example, gets 9002 both as its id and as its number in the talk. The records
  // have to be stored before the talk is started, as it is looked up by its occasion and the value
  // 900.
  void TalkOf(std::vector<Line> lines, Data::Mst::NavigatorTalkMstRecord talk = {}) {
    talk.navigatorTalkMstId = talk.value = 900;
    talk.type = static_cast<int>(FaceDivination);
    for (int number = 1; Line & line : lines) {
      line.navigatorTalkMstId = 900;
      line.talkNo = line.navigatorTalkStoryMstId = 9000 + number++;
    }
    Rdb::Instance().RegistrationDataAtLocalDB(talk);
    Rdb::Instance().RegistrationDataAtLocalDB(lines);
    Talk(FaceDivination, 900);
  }

  // Counts the talks begun with Talk() that told their waiting screen of the end. A talk that
  // takes its screen away doesn't count.
  int ends = 0;
};

TEST_F(NavigatorTalks, EachAnswerHasItsOwnLine) {
  Start("MainMenu");
  for (const auto [answer, line] : {std::pair{"answer1BalloonView", "Then I'll keep a light on."},
                                    {"answer2BalloonView", "It is morning. Even I have gone out."}}) {
    Talk(MainQuestClear, 9);
    Read("He let you go.");
    See(answer);
    // Neither time nor the back key may answer a question in the player's place.
    Pass(10);
    PressBack();
    Shot("question");
    TapAndGoOn(answer);
    Read(line);
    Pass(0.5);
    SeeNo("conversationText");
    SeeEnd();
  }
  EXPECT_EQ(ends, 2);
  SeeScreen("MainMenu");
  SeeThatPlayerCanGoOn();
}

TEST_F(NavigatorTalks, ALoneAnswerMovesAndIsBackForTheNextPair) {
  Start("MainMenu");
  const Line lone{.talkType = 2, .navigatorType = 1, .navigatorText = "Ready?", .questionTextA = "Yes"};
  Line pair = lone;
  pair.questionTextB = "No";
  // Two lone answers in a row show that the shift is not added up, and the pair after them that it
  // is taken back.
  TalkOf({pair, lone, lone, pair, {.talkType = 2, .navigatorType = 2, .navigatorText = "Who asked?"}});
  std::vector<std::pair<float, float>> places;
  for (int question = 0; question < 4; question++) {
    // Measured before the tap, since the tap moves on to the next question and may place the
    // balloon anew.
    const Transform& balloon = ObjectAt("answer1BalloonView")->GetTransform();
    places.emplace_back(balloon.AnchoredPosition().y, balloon.Size().x);
    Tap("answer1BalloonView");
  }
  // A lone answer stands 55 below its place in a pair and is 280 wide. Were the shift added to the
  // current place, the second one would be 110 below.
  const std::pair alone{places[0].first - 55, 280.f};
  EXPECT_EQ(places, (std::vector{places[0], alone, alone, places[0]}));
  Read("Who asked?");  // a question without answers is a plain line
  SeeEnd();
}

// Each of its pictures and voices held the player up, without a sign.
TEST_F(NavigatorTalks, ATalkDoesNotWaitForASilentHost) {
  patience = 15;
  Start("MainMenu");
  // Set after the start, so that the start itself still gets its files. These requests are never
  // answered at all, which is harder to notice than a failure.
  for (const char* path : {"/assetbundle/*", "/resource-files/*"})
    server.faults.Add({.path = path, .times = Fault::Always, .delivery = Delivery::Never});
  // With the file gone the voice has to be downloaded, and so meets the silent host as well.
  std::filesystem::remove(DataFolders::Path(DataFolder::Files) + "/vuz/cv_01.acb");
  TalkOf({{.talkType = 1, .navigatorType = 1, .navigatorText = "Hm.", .voiceQueueSheet = "cv_01"}},
         {.isBackground = 1,
          .bgAssetBundleName = "navigator_talk",
          .bgResourceName = "hall",
          .leftAssetBundleName = "navigator_talk",
          .leftResourceName = "maren"});
  Shot("waiting");
  Pass(2);
  Shot("still waiting");
  // The line has to appear within the patience set above, without its pictures and its voice.
  SeeWords("Hm.");
}

TEST_F(NavigatorTalks, ThePlayerIsCalledByNameInEachLanguage) {
  LocalizationManager::SetLanguage(LanguageType::DE);
  Start("MainMenu");
  TalkOf({{.talkType = 1, .navigatorType = 1, .navigatorText = "Guten Abend, <Player Name>."}});
  Read("Guten Abend, " + UserModelRepository::GetOwn()->name);
}

TEST_F(NavigatorTalks, ALineFadesToBlackUnlessItIsTappedAwayInTime) {
  Start("MainMenu");
  // The first number of an entry is the id of a line. TalkOf() numbers from 9001, so "Dusk." and
  // "Night." fade and "Not yet." between them does not.
  StoredValueBase::SetValue(Data::NavigatorTalk::NavigatorTalkConfigValue{
      .fadeOutNavigatorTalkStoryList = {{9001, 2, 1, 7}, {9003, 2, 1, 7}}});
  const auto says = [](const char* text) { return Line{.talkType = 1, .navigatorType = 1, .navigatorText = text}; };
  TalkOf({says("Dusk."), says("Not yet."), says("Night.")});
  const auto black = SceneObject::FindFirst<View::NavigatorTalk::NavigatorTalkPresentation>()->fadeImage.Get();
  // Tapped away before its fade has begun. That fade must not go on behind the later lines, so the
  // picture is still clear at "Night.".
  Read("Dusk.");
  SeeWords("Night.");
  EXPECT_EQ(black->Alpha(), 0);
  Pass(3.5);
  EXPECT_EQ(black->Alpha(), 1);
  // Nothing is tapped here: a line that has faded to black ends by itself.
  SeeEnd();
}

TEST_F(NavigatorTalks, ATalkEndsWithoutItsRigsVoiceAndMotions) {
  Start("MainMenu");
  // The background, the right figure and the voice are lost ones, and the second line has a
  // speaker that doesn't exist. That line is passed over, so the end follows upon a single tap.
  TalkOf({{.talkType = 5,
           .navigatorType = 3,
           .navigatorText = "Together!",
           .talkMotion = "4",
           .voiceQueueSheet = "cv_lost",
           .voiceQueueName = "cv_lost@001"},
          {.talkType = 1, .navigatorType = 9, .navigatorText = "Nobody says this."}},
         {.firstMotion = "bow",
          .endMotion = "30",
          .isBackground = 1,
          .bgAssetBundleName = "lost",
          .bgResourceName = "hall",
          .leftAssetBundleName = "navigator_talk",
          .leftResourceName = "maren",
          .rightAssetBundleName = "navigator_talk",
          .rightResourceName = "lost"});
  Read("Together!");
  SeeEnd();
  EXPECT_EQ(ends, 1);
  SeeThatPlayerCanGoOn();
}

TEST_F(NavigatorTalks, ALongLineScrollsAndTheNextBeginsAtItsTop) {
  Start("MainMenu");
  Line line{.talkType = 2, .navigatorType = 1, .questionTextA = "Go on"};
  for (int i = 0; i < 12; i++) line.navigatorText += "And another thing. And then some. ";
  // The long line comes twice, so the second needs scrolling too and would show it if the position
  // of the first were kept.
  TalkOf({line, line, {.talkType = 1, .navigatorType = 1, .navigatorText = "That's all."}});
  const auto scroll = ObjectAt("gisinnBalloonView/textScroll")->GetComponent<ScrollView>();
  Drag("gisinnBalloonView/textScroll", {0, 120});
  // A normalized position of 1 is the top of the text, so a lower value means that the drag has
  // scrolled it.
  EXPECT_LT(scroll->NormalizedPosition().y, 0.9);
  Tap("answer1BalloonView");
  EXPECT_NEAR(scroll->NormalizedPosition().y, 1, 0.01);
  TapAndGoOn("answer1BalloonView");
  SeeWords("That's all.");
  // A text that fits leaves nothing to scroll, and the scroll area then takes no touches.
  EXPECT_FALSE(CanTap("gisinnBalloonView/textScroll"));
}

TEST_F(NavigatorTalks, AFirstClearGoesOnAfterItsTalkAndTheMovieOfThat) {
  ClearForTheFirstTime(5);
  Read("We beat a king!");
  Read("He was mostly hay.");
  WaitUntil("the movie", [] { return CurrentScreen() == "TutorialMovie"; });
  Pass(1);
  Shot("movie");
  // The movie plays over the talk, whose button must not take a tap meant for the movie.
  EXPECT_FALSE(CanTap("navigatorNextTalkButton"));
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
}

TEST_F(NavigatorTalks, ASkippedTalkEndsOnceAndLeavesNothingBehind) {
  Start("MainMenu");
  // Counts the objects of the screen's scene with all their descendants. The lambda is held in a
  // std::function because it has to call itself.
  const auto objects = [] {
    size_t count = 0;
    const std::function<void(const SceneObject&)> add = [&](const SceneObject& object) {
      count++;
      for (const auto* child : object.Children()) add(*child);
    };
    for (const auto* root : BaseController::Instance()->GetObject().GetScene()->Roots()) add(*root);
    return count;
  };
  const size_t before = objects();
  Talk(MainQuestClear, 6);
  Read("The color has gone");
  SeeWords("Stand back.");
  Pass(0.4);
  Shot("effect");
  // Both taps come without a frame between them, as from a quick double tap. The second is
  // accepted, yet the talk may end just once.
  EXPECT_TRUE(Input::Tap("navigatorTalkSkipButton") && Input::Tap("navigatorTalkSkipButton"));
  SeeEnd();
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(objects(), before);
  // There is no talk for this value, and asking for it reports that instead of starting an empty
  // one.
  EXPECT_FALSE(Navigator()->Initialize(MainQuestClear, 1));
}

// The whole game stayed grey behind a talk that was cut off.
struct EndOfAGreyTalk : NavigatorTalks, testing::WithParamInterface<std::string_view> {
  // The filter is one of several image effects, so it is found by its type, and it counts only
  // while it is on.
  static bool IsGrey() {
    return std::ranges::any_of(ImageEffect::InOrder(), [](const Ref<ImageEffect>& effect) {
      const auto filter = dynamic_cast<const Util::CameraFilter*>(effect.Get());
      return filter && filter->IsOn();
    });
  }
};
INSTANTIATE_TEST_SUITE_P(, EndOfAGreyTalk, testing::Values("last line", "skip", "failure", "another talk"));

TEST_P(EndOfAGreyTalk, GivesTheColorsBackAndLetsItsScreenGoOn) {
  const std::string_view how = GetParam();
  Start("MainMenu");
  Talk(MainQuestClear, 6);
  SeeWords("The color has gone");
  EXPECT_TRUE(IsGrey());
  const auto screen = SceneManager::Active();
  // The filter follows the active scene: with another one active the colors are back, although the
  // talk goes on. The former scene is made active again for the rest of the test.
  SceneManager::SetActive(SceneManager::Get("Common"));
  EXPECT_FALSE(IsGrey());
  SceneManager::SetActive(screen);
  if (how == "skip") {
    TapAndGoOn("navigatorTalkSkipButton");
    Pass(0.3);
    EXPECT_TRUE(IsGrey());  // until the guides have faded
  }
  if (how == "failure") {
    // Announced before the damage is done, since the error is expected to be caught and reported
    // rather than to end the test.
    ExpectCaught("A talk of the navigators");
    SceneObject::FindFirst<View::NavigatorTalk::NavigatorTalkPresentation>()->motions->GetObject().Destroy();
  }
  if (how == "another talk") {
    Talk(MainQuestClear, 9);
    SeeWords("He let you go.");
    // The second talk takes the place of the first without any end of that one, so the grey has to
    // go right at the change.
    EXPECT_FALSE(IsGrey());
    TapAndGoOn("navigatorTalkSkipButton");
  }
  SeeEnd();
  EXPECT_FALSE(IsGrey());
  // The parts can be gone before the callback has run, so the counter is awaited and not just
  // compared.
  WaitUntil("the screen to go on", [this] { return ends > 0; });
  SeeThatPlayerCanGoOn();
}

TEST_F(NavigatorTalks, CharactersOfBundlesTalkBeforeTheirQuest) {
  OpenRoadTo(8);
  OpenStandBy(8);
  TapAndGoOn("startOnButton");
  Read("only brought one spoon");
  Read("Don't sit down, " + UserModelRepository::GetOwn()->name);
  // The battle is reached without a further tap: the end of the talk sets the quest off.
  ReachBattle();
}

TEST_F(NavigatorTalks, TheTalkOfADownloadRepeatsUntilThatIsOver) {
  Start("MainMenu");
  Navigator()->StartTask(Navigator()->Initialize());
  Read("I'm Wick.");
  Read("nothing personal");
  // The first two lines are an introduction and are told once. The two after them go round until
  // the loading is reported as finished.
  for (int round = 0; round < 2; round++) {
    Read("a staircase");
    Read("forget the salt");
  }
  Navigator()->FinishLoading();
  Read("The gates are open!");
  SeeEnd();
}

// The answer is that of the last line, and led to the first one.
TEST_F(NavigatorTalks, AnAnswerDuringADownloadLeadsBackToItsLine) {
  Start("MainMenu");
  // Puts a question behind the two lines that repeat. Its answer names 72 as the next line, which
  // is "forget the salt", the second of the pair and not the first.
  Rdb::Instance().RegistrationDataAtLocalDB(std::vector<Line>{{.navigatorTalkStoryMstId = 73,
                                                               .navigatorTalkMstId = 7,
                                                               .talkNo = 3,
                                                               .talkType = 2,
                                                               .navigatorType = 1,
                                                               .navigatorText = "What?",
                                                               .questionTextA = "Salt",
                                                               .questionNextNavigatorTalkStoryMstIdA = 72}});
  Navigator()->StartTask(Navigator()->Initialize());
  Read("I'm Wick.");
  Read("nothing personal");
  Read("a staircase");
  Read("forget the salt");
  SeeWords("What?");
  const double start = Time::Now();
  Tap("answer1BalloonView");
  SeeWords("forget the salt");
  // Nothing is tapped after the answer, so the line has to come directly. The limit rules out a
  // long way round.
  EXPECT_LT(Time::Now() - start, 3);
}

TEST_F(NavigatorTalks, AQuestionDuringADownloadIsForgottenWithIt) {
  Start("MainMenu");
  Rdb::Instance().RegistrationDataAtLocalDB(std::vector<Line>{{.navigatorTalkStoryMstId = 71,
                                                               .navigatorTalkMstId = 7,
                                                               .talkType = 2,
                                                               .navigatorType = 1,
                                                               .navigatorText = "Salt?",
                                                               .questionTextA = "Yes"},
                                                              {.navigatorTalkStoryMstId = 82,
                                                               .navigatorTalkMstId = 8,
                                                               .talkNo = 2,
                                                               .talkType = 1,
                                                               .navigatorType = 2,
                                                               .navigatorText = "Wipe your feet."}});
  Navigator()->StartTask(Navigator()->Initialize());
  Read("I'm Wick.");
  Read("nothing personal");
  SeeWords("Salt?");
  Navigator()->FinishLoading();
  See("navigatorTalkNextButton");
  Navigator()->OnSkipBackkey();
  // The question is over by now, so answering it must not lead the talk back to the download's
  // lines.
  Navigator()->OnFaqAnswerABackkey();  // as the download's screen does
  Tap("okBtn");
  TapAndGoOn("navigatorTalkNextButton");
  SeeWords("The gates are open!");
  const double start = Time::Now();
  TapAndGoOn("navigatorNextTalkButton");
  SeeWords("Wipe your feet.");
  // The last line has to follow its tap promptly, with no wait left over from the download.
  EXPECT_LT(Time::Now() - start, 3);
  SeeEnd();
}

TEST_F(NavigatorTalks, AGuildGetsTheLastMessage) {
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  Start("Mypage");
  SeeThatPlayerCanGoOn();
  Talk(Ending, 900'052);
  Read("the night ends");
  See("endingLeftButton");
  Shot("question");
  Tap("endingLeftButton");
  Type("messageField", "Good night, all");
  Tap("dialogObj/sendButton");
  SeeEnd();
  EXPECT_EQ(ends, 1);
  bool hasArrived = false;
  // Asks the chat itself for the newest message, as the end of the talk doesn't prove that one was
  // sent. The answer comes later through the callback, which writes to a local variable, so the
  // test has to stay here until then.
  Korvo::ChatAPI::GetMessageList(FromServer([](Player& ann) { return Standin::GuildOf(ann)->chatRoomId; }), 0,
                                 [&](const auto& messages) { hasArrived = messages.at(0).data == "Good night, all"; });
  WaitUntil("the message", [&] { return hasArrived; });
}

TEST_F(NavigatorTalks, TheLastMessageCanBeDeclinedWhenTheChatIsDown) {
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  Start("Mypage");
  SeeThatPlayerCanGoOn();
  server.faults.Add({.path = "/api/chat/get_room_list", .errorCode = 10'001});
  const auto write = [&] {
    Talk(Ending, 900'052);
    Tap("endingLeftButton");
    Type("messageField", "Anybody?");
  };
  write();
  Tap("dialogObj/sendButton");
  SeeWords("could not be sent");
  // The message window is still open beneath the error, so the button is named together with its
  // popup.
  Tap("ErrorPopup/okBtn");
  Tap("dontSendButton");
  SeeEnd();

  write();
  Korvo::ReflectorConnector::Instance().Close();  // it comes back, and the message arrives then
  Tap("dialogObj/sendButton");
  SeeEnd();
  // Both ways out count as an end: giving up the message, and sending it while the connection is
  // down.
  EXPECT_EQ(ends, 2);
  SeeThatPlayerCanGoOn();
}

TEST_F(NavigatorTalks, WhoTurnsBackFromTheEndingComesToTheStages) {
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  Start("Mypage");
  SeeThatPlayerCanGoOn();
  QuestUserStoredDataModelRepository::SetQuestAreaMstId(1);
  for (const auto* from : {"Mypage", "QuestStageMenu"}) {
    SeeScreen(from);
    // Kept to see the old screen go. In the second round the old and the new screen have the same
    // name, so waiting for the name alone would be over at once.
    const auto before = BaseController::Instance();
    Talk(Ending, 900'052);
    Tap("endingLeftButton");
    Tap("cancelSendButton");
    WaitUntil("the stages", [&] { return !before; });
    SeeScreen("QuestStageMenu");
    SeeThatPlayerCanGoOn();
    EXPECT_EQ(BaseController::queueDatas().back().scene, "QuestStageMenu");  // a stage's screen leads back here
    EXPECT_EQ(BaseController::GetBackScene(), "Mypage");
  }
  // The waiting task goes away with its screen, so turning back never calls the callback of a
  // talk.
  EXPECT_EQ(ends, 0);
}

// A screen whose own talk waits for it.
class ScriptedScreen : public BaseController, public INavigatorTalkEventHandler {
 public:
  void OnNavigatorTalkFinished() override { told.push_back("finished"); }
  void OnNavigatorTalk(TalkEvent talkEvent) override {
    told.push_back(std::to_string(static_cast<int>(talkEvent)));
    if (talkEvent == TalkEvent::ReadyToStart) NavigatorTalkControllerExtension::Of(*this)->ResumeTalk();
  }
  std::vector<std::string> told;
};
SCENE("ScriptedScreen", ScriptedScreen);

TEST_F(NavigatorTalks, AScriptWaitsForItsScreen) {
  using enum NavigatorType;
  Start("ScriptedScreen");
  // A reference into the screen, so it follows what is added later and holds as long as that
  // screen is the current one.
  const auto& told = static_cast<ScriptedScreen&>(*BaseController::Instance()).told;
  Navigator()->Initialize(
      {{.navigatorType = Duzavi, .talkIndex = 0, .cueName = "cv_tutorial@001"},
       {.navigatorType = Reze, .talkMotion = TalkMotion::Laugh},
       {.talkIndex = 7, .talkEvent = TalkEvent::NameInput, .isPause = true},
       {.navigatorType = Reze, .talkIndex = 8, .talkEvent = TalkEvent::ReadyToStart, .isPause = true},
       {.navigatorType = Reze, .talkIndex = 9, .talkEvent = TalkEvent::Understand}},
      true);
  Read("A light!");
  // The second step has a motion and no text, so the text box is away until the next line.
  SeeNo("conversationBackgroundImage");
  Read("What shall we call you?");
  Pass(20);
  SeeWords("What shall we call you?");
  // During a pause the line can't be tapped away, while the screen around it stays usable, as it
  // has to be for typing a name.
  SeeNo("navigatorNextTalkButton");
  SeeThatPlayerCanGoOn();
  EXPECT_THAT(told, testing::ElementsAre("2"));
  Navigator()->ResumeTalk();
  Read("A good name.");
  SeeWords("Mind the step.");
  Shot("nod");
  // The last line is not tapped away; the talk ends by itself after it.
  SeeEnd();
  EXPECT_THAT(told, testing::ElementsAre("2", "3", "4", "finished"));
}

TEST_F(NavigatorTalks, TheTalkAboutNotificationsEndsWithItsButton) {
  Start("MainMenu");
  // This talk takes its callback directly and is not started through Talk(), so the counter is
  // raised here.
  Navigator()->InitializePushNotification([this] { ends++; });
  SeeWords("May we ring a bell");
  // Taps on until the closing button can be used, whatever the number of lines. The pause gives
  // the next line or the button time to appear before it is looked for again.
  while (!CanTap("nextButton")) {
    Tap("navigatorNextTalkButton");
    Pass(0.5);
  }
  SeeWords("A small one.");
  Tap("nextButton");
  WaitUntil("the end", [&] { return ends == 1; });
}

}  // namespace Play
