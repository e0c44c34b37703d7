#include "engine/ui/Input.h"
#include "framework/chat/ChatAPI.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/view/common/NavigatorTalkParts.h"
#include "standin/Guilds.h"
#include "tests/play/quest_out_battle/QuestPartyFixture.h"

namespace Play {

using enum NavigatorTalkType;

struct NavigatorTalks : QuestPartyFixture {
  NavigatorTalks() { frameLength = 0.1; }

  static Ref<NavigatorTalkControllerExtension> Navigator() {
    return NavigatorTalkControllerExtension::Of(*BaseController::Instance());
  }
  void Talk(NavigatorTalkType occasion, int value) {
    ASSERT_TRUE(Navigator()->Initialize(occasion, value));
    Navigator()->StartTask(Navigator()->WaitEndNavigatorTalk([this] { ends++; }));
  }
  // Sees the line and taps it away.
  void Read(const std::string& words) {
    SeeWords(words);
    Shot("line");
    TapAndGoOn("navigatorNextTalkButton");
  }
  void SeeEnd() {
    WaitUntil("the end of the talk", [] { return !SceneObject::FindFirst<NavigatorTalkParts>(); });
  }
  void ClearForTheFirstTime(int stageId) {
    OpenRoadTo(stageId);
    OpenResultOf(stageId);
    ReadFirstPage();
    while (!IsShown("navigatorNextTalkButton")) Tap("okButton");
  }

  int ends = 0;
};

TEST_F(NavigatorTalks, EachAnswerHasItsOwnLine) {
  Start("MainMenu");
  for (const auto [answer, line] : {std::pair{"answer1BalloonView", "Then I'll keep a light on."},
                                    {"answer2BalloonView", "It is morning. Even I have gone out."}}) {
    Talk(MainQuestClear, 9);
    Read("He let you go.");
    See(answer);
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

TEST_F(NavigatorTalks, AFirstClearGoesOnAfterItsTalkAndTheMovieOfThat) {
  ClearForTheFirstTime(5);
  Read("We beat a king!");
  Read("He was mostly hay.");
  WaitUntil("the movie", [] { return CurrentScreen() == "TutorialMovie"; });
  Pass(1);
  Shot("movie");
  EXPECT_FALSE(CanTap("navigatorNextTalkButton"));
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
}

TEST_F(NavigatorTalks, ASkippedTalkEndsOnceAndLeavesNothingBehind) {
  Start("MainMenu");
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
  Read("The colour has gone");
  SeeWords("Stand back.");
  Pass(0.4);
  Shot("effect");
  EXPECT_TRUE(Input::Tap("navigatorTalkSkipButton") && Input::Tap("navigatorTalkSkipButton"));
  SeeEnd();
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(objects(), before);
  EXPECT_FALSE(Navigator()->Initialize(MainQuestClear, 1));
}

TEST_F(NavigatorTalks, CharactersOfBundlesTalkBeforeTheirQuest) {
  OpenRoadTo(8);
  OpenStandBy(8);
  TapAndGoOn("startOnButton");
  Read("only brought one spoon");
  Read("Don't sit down, " + UserModelRepository::GetOwn()->name);
  ReachBattle();
}

TEST_F(NavigatorTalks, TheTalkOfADownloadRepeatsUntilThatIsOver) {
  Start("MainMenu");
  Navigator()->StartTask(Navigator()->Initialize());
  Read("I'm Wick."), Read("nothing personal");
  for (int round = 0; round < 2; round++) Read("a staircase"), Read("forget the salt");
  Navigator()->FinishLoading();
  Read("The gates are open!");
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
  Korvo::ChatAPI::GetMessageList(FromServer([](Player& ann) { return Standin::GuildOf(ann)->chatRoomId; }), 0,
                                 [&](const auto& messages) { hasArrived = messages.at(0).data == "Good night, all"; });
  WaitUntil("the message", [&] { return hasArrived; });
}

TEST_F(NavigatorTalks, WhoTurnsBackFromTheEndingComesToTheStages) {
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  Start("Mypage");
  SeeThatPlayerCanGoOn();
  QuestUserStoredDataModelRepository::SetQuestAreaMstId(1);
  Talk(Ending, 900'052);
  Tap("endingLeftButton");
  Tap("cancelSendButton");
  SeeScreen("QuestStageMenu");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(ends, 0);
}

TEST_F(NavigatorTalks, TheTalkAboutNotificationsEndsWithItsButton) {
  Start("MainMenu");
  Navigator()->InitializePushNotification([this] { ends++; });
  SeeWords("May we ring a bell");
  while (!CanTap("nextButton")) Tap("navigatorNextTalkButton"), Pass(0.5);
  SeeWords("A small one.");
  Tap("nextButton");
  WaitUntil("the end", [&] { return ends == 1; });
}

}  // namespace Play
