#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/tutorial/MiniTutorialApi.h"
#include "standin/player/Guides.h"
#include "tests/play/CallsFixture.h"

namespace Play {

struct TutorialProgress : CallsFixture {
  static MiniTutorialModel Progress() { return UserMiniTutorialDataModelRepository::GetMiniTutorialModel(); }
};

TEST_F(TutorialProgress, AReportSetsItsFlagAndARefusedOneKeepsThemAll) {
  Start();
  Answer(MiniTutorialApi::FinishMiniTutorial(MiniTutorialType::MirrowSecondAnswerA));
  int errors = 0;
  Answer(MiniTutorialApi::FinishMiniTutorial(
      MiniTutorialType::JobAwakening, [](const auto&) { ADD_FAILURE(); }, [&](const auto&) { errors++; }));
  EXPECT_EQ(errors, 1);
  EXPECT_TRUE(Progress().IsMiniTutorialFinishedByType(MiniTutorialType::MirrowSecondAnswerA));
  EXPECT_FALSE(Progress().IsClearBothMirrowAnswer());
  EXPECT_EQ(Progress().QuestEventDisableMessage(), "Events open as your story goes on.");
}

TEST_F(TutorialProgress, TheHeaderSaysWhyGuildsAreLocked) {
  OnServer([](Player& ann) { MiniTutorialsOf(ann).t01 = false; });
  Start();
  Tap("headerGuildButton");
  SeeWords("Guilds are not open to you yet.");
  PressBack();
  SeeThatPlayerCanGoOn();
}

TEST_F(TutorialProgress, AFailedFetchEnds) {
  Start();
  UserMiniTutorialDataModelRepository::DeleteAllMiniTutorialData();
  server.faults.Add({.path = MiniTutorialApi::GetUserMiniTutorialDataUrl, .errorCode = 10'001});
  Tap("headerGuildButton");
  Tap("okBtn");
  SeeThatPlayerCanGoOn();
}

}  // namespace Play
