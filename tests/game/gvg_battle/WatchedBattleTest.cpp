/*
 * Plays a recorded battle on a screen whose states are switched off and writes down what the
 * socket client passes on. Playback walks two lists, situations and acts, and hands an entry to
 * the client's events when the battle's clock reaches its time. The lists may still be growing,
 * and two flags on the screen say when they are complete. The last tests need no screen: they find
 * chapters in a recording and judge the result from two scores.
 */
#include <gmock/gmock.h>

#include "engine/core/Frame.h"
#include "engine/states/StateGraph.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/AssetConfigs.h"
#include "game/controller/gvg_battle/GvgBattlePlayback.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/net/gvg_battle/GvgBattleSocketClient.h"
#include "game/net/gvg_battle/GvgReplayRecords.h"

namespace Varek::Controller::GvgBattle {
namespace {

using namespace Data::GvgBattle;
using Net::Http::GvgBattleReplay::GvgBattleHistoryDataListRes;
using Net::Http::GvgBattleReplay::ReplayGvgSituationHistoryRes;
using Net::Socket::GvgBattle::GvgBattleSocketClient;
using testing::ElementsAre;

// Recorded times are in Japan's time, while playback is started with a converted time. Entries are
// therefore built from this one, and Start() is used wherever playback takes or gives a time.
const DateTime startInJapan(2026, 12, 26, 21, 0, 0);
DateTime Start() { return ServerTime::GetConvertTimeFromJst(startInJapan); }
constexpr int ownGuild = 1, enemyGuild = 2;

// The id serves only to recognise the entry in the notes, as "s2" for id 2.
ReplayGvgSituationHistoryRes SituationAt(double second, int id = 0) {
  ReplayGvgSituationHistoryRes entry;
  auto& situation = entry.scheduleDataList.gvgSituationHistory.emplace();
  situation.gvgHistoryId = id;
  situation.general.emplace().time = startInJapan.AddSeconds(second);
  return entry;
}

GvgBattleHistoryDataListRes ActAt(double second, int actor) {
  GvgBattleHistoryDataListRes entry;
  entry.time = startInJapan.AddSeconds(second);
  entry.history.emplace().historyData.emplace_back().actionUserId = actor;
  return entry;
}

// A screen that no state leads: the test says what has been read.
struct ScreenWithoutStates : GvgBattleController {
  void OnCreate() override {
    GvgBattleController::OnCreate();
    // The states would otherwise lead the screen and read data themselves. Here the lists and
    // flags must change only when a test changes them.
    GetObject().GetComponent<StateGraph>()->SetEnabled(false);
    uiManager = GetObject().AddComponent<GvgBattleUiManager>();
  }
};
SCENE("WatchedBattle", ScreenWithoutStates);

struct WatchedBattle : testing::Test {
  WatchedBattle() {
    DefaultContainer::Bind<ISoundCategoryConfig>(std::make_shared<Config::SoundCategoryConfig>());
    // A replay is heard through the same client events as a live battle, so listening here is
    // enough.
    auto& client = *GvgBattleSocketClient::Instance();
    client.OnSystemScheduleInfo.Add([this](const auto& push) { Note("s", push.gvgSituationHistory->gvgHistoryId); });
    client.OnUserAct.Add([this](const auto& push) { Note("a", push.influence.at(0).actionUserId); });
  }
  ~WatchedBattle() override {
    // The client outlives this fixture and its listeners hold a pointer to it, so they must go
    // before it does.
    GvgBattleSocketClient::Instance()->OnSystemScheduleInfo.Clear();
    GvgBattleSocketClient::Instance()->OnUserAct.Clear();
    GvgBattleDataManager::Instance().Clear();
    SceneManager::Unload("WatchedBattle");
    Frame::Step(0.05);
  }

  void Note(const char* kind, int number) { heard += kind + std::to_string(number) + " "; }
  std::string HeardFor(double seconds) {
    heard.clear();
    // Adding 0.1 eight times gives slightly less than 0.8, so a ninth frame runs and 0.9 seconds
    // pass. Times in the tests leave room for such an extra frame.
    for (double passed = 0; passed < seconds; passed += 0.1) Frame::Step(0.1);
    return heard;
  }

  // The first call loads the screen and fills the lists, and a second one starts the same screen
  // from another moment, which is a seek. The empty entries have no time and must be passed over.
  // The notes are cleared before Start, so what it plays at once is still seen.
  void Open(double elapsed) {
    auto& store = GvgBattleDataManager::Instance();
    store.gvgBattle = MakePtr<GvgBattleValue>();
    store.gvgBattleGeneral = MakePtr<GvgBattleGeneralValue>();
    store.gvgBattleGeneral->startTime = startInJapan;
    if (!screen) {
      SceneManager::Load("WatchedBattle");
      Frame::Step(0.1);
      screen = BaseController::GetController<GvgBattleController>("WatchedBattle");
      screen->Initialize(SpectateInitialData{.gvgPlayType = GvgPlayType::OwnReplay});
      *screen->situationHistoryList = {SituationAt(0, 1), {}, SituationAt(1, 2), SituationAt(1, 3), SituationAt(3, 4)};
      *screen->historyDataList = {ActAt(1, 7), {}, ActAt(3, 8)};
    }
    heard.clear();
    screen->GetObject().GetComponent<GvgBattlePlayback>()->Start(GvgBattle::Start().AddSeconds(elapsed), true);
  }

  Ref<GvgBattleController> screen;
  std::string heard;
};

}  // namespace

TEST_F(WatchedBattle, EverythingComesWhenItsTimeHasComeAndWaitsForWhatIsStillBeingRead) {
  Open(0);
  EXPECT_EQ(heard, "s1 ");  // at once
  EXPECT_EQ(HeardFor(0.8), "");
  EXPECT_EQ(HeardFor(1), "s2 a7 s3 ");  // one a frame
  EXPECT_EQ(HeardFor(2), "s4 a8 ");
  // Four seconds have passed, so this entry for second 3 is already due. Playback was waiting at
  // the end of the list because the flags were not yet set.
  screen->situationHistoryList->push_back(SituationAt(3, 5));
  screen->isCompleteGvgSituation = screen->isCompleteGvgHistory = true;
  EXPECT_EQ(HeardFor(1), "s5 s5 ");  // the last one twice
}

TEST_F(WatchedBattle, ASeekLeavesOutWhatWasBeforeIt) {
  Open(2);
  screen->isCompleteGvgSituation = screen->isCompleteGvgHistory = true;
  // Starting at second 2 leaves out s1, s2, a7 and s3. The lists are complete, so s4 comes again
  // at the end.
  EXPECT_EQ(HeardFor(2), "s4 a8 s4 ");
  Open(60);
  // After the end only the last situation is played, so the screen shows the final state, and no
  // acts are played.
  EXPECT_EQ(heard, "s4 ");
}

TEST_F(WatchedBattle, APausedReplayStandsStill) {
  Open(0);
  screen->GetObject().GetComponent<GvgBattlePlayback>()->Pause(true);
  EXPECT_EQ(HeardFor(3), "");
  screen->GetObject().GetComponent<GvgBattlePlayback>()->Pause(false);
  // The three paused seconds do not count. If they did, s4 and a8 from second 3 would be here too.
  EXPECT_EQ(HeardFor(1.2), "s2 a7 s3 ");
}

TEST(BattleChapters, MarkTimesArtsGodsAndSieges) {
  std::vector<ReplayGvgSituationHistoryRes> situations = {{}, SituationAt(400)};
  // The reference points into the vector and is valid only until the next add, so callers finish
  // with it first.
  const auto add = [&](int second) -> auto& { return situations.emplace_back(SituationAt(second)).scheduleDataList; };
  const auto useArt = [&](int second, int guild, int art) {
    add(second).artHistory.emplace().artInfluence = {{.artMstId = art, .guildDataId = guild}};
  };
  const auto siege = [&](int second, int mode, int guild) {
    auto& situation = *add(second).gvgSituationHistory;
    situation.gvgData.emplace().siegeMode = mode;
    situation.siege.emplace().guildDataId = guild;
  };
  useArt(410, ownGuild, 5);
  useArt(420, enemyGuild, 5);
  // The same guild using the same art again makes no new chapter.
  useArt(430, ownGuild, 5);
  siege(500, 2, ownGuild);
  // The siege continues in the same mode, so only its beginning at 500 counts.
  siege(501, 2, ownGuild);
  siege(520, 1, 0);
  siege(530, 3, enemyGuild);
  add(600).gvgSituationHistory->ultimateArt.emplace().status = 1;
  add(601).gvgSituationHistory->ultimateArt.emplace().status = 1;

  std::vector<std::pair<ChapterType, int>> seen;
  // The start is handed in one second late, and yet the chapters for the remaining time lie on
  // full minutes.
  for (const auto& chapter : GvgBattlePlayback::ChaptersOf(situations, Start().AddSeconds(1), ownGuild))
    seen.emplace_back(chapter.type, static_cast<int>((chapter.time - Start()).TotalSeconds()));
  using enum ChapterType;
  // Ten minutes remaining at second 600 means a battle of 1200 seconds. Arts and sieges are marked
  // four seconds early, 410 becoming 406, so a viewer sees them begin, while the ultimate art
  // keeps its own time. The chapters are grouped by kind and not sorted by time.
  EXPECT_THAT(seen, ElementsAre(std::pair(TimeRemaining10, 600), std::pair(TimeRemaining5, 900),
                                std::pair(TimeRemaining3, 1020), std::pair(TimeRemaining1, 1140),
                                std::pair(LhsArt, 406), std::pair(RhsArt, 416), std::pair(LhsSiege, 496),
                                std::pair(RhsSiege, 526), std::pair(UltimateArt, 600)));
}

TEST(BattleEnd, IsLeftToTheServerWhileItIsClose) {
  // A lead of 50 on 1000 is too close to call, and 60 is enough. Without any points nobody has
  // won, so 0 to 0 is left open as well.
  EXPECT_EQ(GvgBattleController::EndTypeOf(1000, 1050), EndType::Judge);
  EXPECT_EQ(GvgBattleController::EndTypeOf(1000, 1060), EndType::Lose);
  EXPECT_EQ(GvgBattleController::EndTypeOf(1060, 1000), EndType::Win);
  EXPECT_EQ(GvgBattleController::EndTypeOf(0, 0), EndType::Judge);
}

}  // namespace Varek::Controller::GvgBattle
