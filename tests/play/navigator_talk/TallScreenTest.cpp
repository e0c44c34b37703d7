/*
 * Plays navigator talks, mini tutorials, a guided conversation, a museum movie, a novel and a talk
 * event in Thai on a 750 by 1624 screen. The fixture sets size and language before the game
 * starts. The tests then put one long unbroken line into the tables, either on the device after
 * the start or in the server's master data before it, and open the views that read it. They pass
 * if the expected buttons can be seen and tapped.
 */
#include "engine/core/scene/SceneManager.h"
#include "engine/render/device/RenderDevice.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/tutorial/TutorialControllerExtension.h"
#include "game/data/mst/NovelMstRecords.h"
#include "game/event_handler/novel/NovelInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/view/tutorial/MiniTutorialInitData.h"
#include "standin/guild/Guilds.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// In Thai, which has no spaces to break at. The sample's lines are English, so the walks bring one of their own.
struct GuidesOnATallScreen : PlayFixture {
  GuidesOnATallScreen() {
    frameLength = 0.1;
    SceneManager::SceneLoaded().Add([](const std::string& scene) {
      if (scene == "Login")
        RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
    });
    LocalizationManager::SetLanguage(LanguageType::TH);
  }

  // The rows of a table of the device, in Thai.
  template <class Row>
  void Translate(std::string Row::* text) {
    // The changes are made on copies, taken before the table is emptied. Once they are written
    // back it holds just the changed rows.
    const auto stored = Rdb::Instance().GetDataSync<Row>();
    std::vector<Row> rows(stored.begin(), stored.end());
    for (Row& row : rows) row.*text = line;
    Rdb::Instance().DeleteAll<Row>();
    Rdb::Instance().RegistrationDataAtLocalDB(rows);
  }

  const std::string line = "จดหมายฉบับนี้มาช้าไปสามร้อยปีแล้วหวังว่าคงไม่ใช่เรื่องด่วนนะถือตะเกียงของเธอไว้ให้ดีเพราะหนทางข้างหน้ายังอีกไกล";
};

TEST_F(GuidesOnATallScreen, TheNavigatorsAsk) {
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  Start("Mypage");
  SeeThatPlayerCanGoOn();
  Translate(&Data::Mst::NavigatorTalkStoryMstRecord::navigatorText);
  const auto navigator = NavigatorTalkControllerExtension::Of(*BaseController::Instance());
  navigator->Initialize(NavigatorTalkType::MainQuestClear, 9);
  See("answer2BalloonView");
  Tap("answer2BalloonView");
  Tap("navigatorTalkSkipButton");
  // The first talk has to be gone before the same extension is initialised again, or what is seen
  // next could belong to either.
  SeeNo("navigatorNextTalkButton");
  navigator->Initialize(NavigatorTalkType::Ending, 900'052);
  See("endingLeftButton");
  Tap("endingLeftButton");
  See("dontSendButton");
  Tap("dontSendButton");
}

TEST_F(GuidesOnATallScreen, TheyExplainAndAMoviePlays) {
  Start("QuestMenu");
  Translate(&Data::Mst::TutorialStoryMstRecord::storyText);
  const auto screen = BaseController::Instance();
  for (const auto kind : {MiniTutorialType::DeckEditTutorial, MiniTutorialType::EnergeSavingTutorial}) {
    // The popup gets its lines through its init data, so they are looked up here, after Translate
    // has changed the table.
    const auto lines = TutorialStoryMstModelRepository::GetListBy(&Data::Mst::TutorialStoryMstRecord::objectId,
                                                                  static_cast<int>(kind));
    screen->OnShowPopup(BaseController::MiniTutorialPopupName,
                        MiniTutorialInitData{kind, {lines.begin(), lines.end()}});
    Pass(25);
    Shot("explained");
    // This tutorial wants an answer before its pages can be tapped through; the other one goes
    // straight to the taps.
    if (kind == MiniTutorialType::EnergeSavingTutorial) Tap("BButton");
    while (IsShown("tapArea")) Tap("tapArea");
  }
  const auto guide = screen->GetComponent<TutorialControllerExtension>();
  guide->SetTutorialMaskPartsWithTargetObjs({ObjectAt("storyQuestButton")});
  // The callback holds guide by reference, so the test must not end before the conversation does.
  // The loop of taps sees to that.
  guide->SetTutorialConversation({{1, line}}, [&] { guide->DestoryTutorialMaskParts(); }, -380);
  while (IsShown("tapArea")) Tap("tapArea");
  MovieResourceManager::PlayMuseumMovie(Model::Mst::MovieResourceMstModelRepository::GetByMstId(1), {});
  See("subtitleText");
  Shot("movie");
  EXPECT_TRUE(CanTap("skipButton"));
}

TEST_F(GuidesOnATallScreen, NovelAndTalkEventAreRead) {
  // The master data is handed out as const, hence the cast to change the first story in place. It
  // has to be done before Start, since the novel asks the server for its text on opening.
  server.Run([&](World& world) {
    const_cast<std::string&>(world.Master().All<Data::Mst::NovelStoryMstRecord>().front().storyText) = line;
  });
  Start("Novel", NovelInitialData{.storyIndex = 1});
  Translate(&Data::Mst::TalkEventStoryMstRecord::text);
  SeeWords(line);
  for (const char* button : {"logButton", "logCloseButton", "configButton", "configCloseButton"}) Tap(button);

  BaseController::Instance()->OnTransitionSceneStart(SceneType::CharaTalkEventSelect);
  for (const char* button : {"closeButton", "levelButtons0", "enoughTicket"}) Tap(button);
  SeeWords(line);
  Tap("logButtonObj");
  Tap("logCloseButton");
}

}  // namespace Play
