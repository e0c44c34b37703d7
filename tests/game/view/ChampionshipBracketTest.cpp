/*
 * Shows tournament brackets from made-up tables and steps through their animations. A test fills a
 * data record, Show loads the sample scene and hands the record to the main view, and Is tells
 * which parts can be seen afterwards. The cases cover faulty tables, the change from an earlier
 * table to the latest one, the dissolve that goes with it, and the crowning of a champion.
 */
#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Stage.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/common/CommonSeDefaultConfig.h"
#include "game/view/voz_tournament/VozMyPageTournamentMainView.h"
#include "tests/support/Frames.h"

namespace Varek::View::VozTournament {
namespace {

using Data = VozTournamentTopMainDataRecord;
using Table = VozTournamentTopTableDataRecord;

// The first three are types of tables, the others states of a guild in a table.
constexpr int best16 = 1, best8 = 2, best4 = 3, lost = 0, plain = 1, won = 2;

struct BracketSample : Component {
  WIRED(VozMyPageTournamentMainView, mainView);
};
SCENE("BracketSample", BracketSample);

Table TableOf(int type, const std::vector<int>& states) {
  Table table{.isShowLineAnimation = true, .tableType = type};
  for (const int state : states) table.tournamentGuildDataList.push_back({.name = "Moths", .state = state});
  return table;
}

struct ChampionshipBracket : testing::Test {
  ChampionshipBracket() {
    Stage::Open();
    DefaultContainer::Bind<ICommonSeConfig>(std::make_shared<Config::CommonSeDefaultConfig>());
  }
  // Removes the bracket after a test, even one that ended early, so the next doesn't find its
  // parts.
  ~ChampionshipBracket() override { SceneManager::Unload(scene); }

  // Needs a frame between loading and looking for the sample. The scene is kept so that a test can
  // unload it.
  void Show(const Data& data) {
    SceneManager::Load("BracketSample");
    Frame::Step(0.1);
    const auto sample = SceneObject::FindFirst<BracketSample>();
    scene = sample->GetObject().GetScene();
    sample->mainView->Initialize(data, {});
  }
  // While it is to be seen.
  static bool Is(const std::string& part) { return static_cast<bool>(SceneObject::Find(part)); }

  Ref<Scene> scene;
};

TEST_F(ChampionshipBracket, ShowsWhatItCanOfFaultyData) {
  // These tables must still give a view: five guilds with the states 9 and -1 among them, a guild
  // without an opponent, and a change with nothing to change from. For the unknown type 7 no
  // layout is expected, just the main view itself.
  const struct {
    const char* name;
    Data data;
    std::string layout;
  } cases[] = {
      {"an odd number",
       {.latestTournamentTableData = TableOf(best8, {won, lost, 9, -1, plain})},
       "best8TournamentView"},
      {"one guild", {.latestTournamentTableData = TableOf(best4, {won})}, "best4TournamentView"},
      {"no earlier table",
       {.latestTournamentTableData = TableOf(best8, {won, lost}), .swapAnimationType = 1},
       "best8TournamentView"},
      {"an unknown table", {.latestTournamentTableData = TableOf(7, {won, lost}), .swapAnimationType = 9}, "mainView"},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(each.name);
    Show(each.data);
    StepFor(6);
    EXPECT_TRUE(Is(each.layout));
    // Without the unloading and the frame after it, a layout of this case could be found in the
    // next.
    SceneManager::Unload(scene);
    Frame::Step(0.1);
  }
}

TEST_F(ChampionshipBracket, WaitsForAResultBeforeItChanges) {
  Data data{.tournamentEventId = 5,
            .beforeTournamentTableData = TableOf(best16, {won, lost, won, lost}),
            .latestTournamentTableData = TableOf(best8, {plain, plain}),
            .swapAnimationType = 1};
  // Holds back the change that swapAnimationType asks for: after twelve seconds the earlier table
  // must still be the one on show.
  data.beforeTournamentTableData.isNoResultYet = true;
  Show(data);
  StepFor(12);
  EXPECT_TRUE(Is("best16TournamentView"));
  EXPECT_FALSE(Is("best8TournamentView"));
}

// A bracket that was left in the middle of its change would else leave holes in the next one.
TEST_F(ChampionshipBracket, DissolvesOnlyWhileItIsThere) {
  // A global value of the materials, which outlives the scene; that is why it is checked after the
  // unloading too.
  const auto cutout = [] { return Material::Globals().GetFloat("_GlobalScreenDissolveCutout"); };
  Show({.beforeTournamentTableData = TableOf(best16, {won, lost}),
        .latestTournamentTableData = TableOf(best8, {plain, plain}),
        .swapAnimationType = 1});
  EXPECT_EQ(cutout(), -1);
  // Waits for the middle of the dissolve, where the value has left its resting place of -1 and
  // passed 1.
  EXPECT_TRUE(StepUntil([&] { return cutout() > 1; }));
  SceneManager::Unload(scene);
  StepFor(1);
  EXPECT_EQ(cutout(), -1);
}

TEST_F(ChampionshipBracket, IsDarkOnlyUntilTheCrownIsLit) {
  Data data{.tournamentEventId = 6, .latestTournamentTableData = TableOf(best4, {won, lost, lost, won})};
  // A reference into data, so what is changed here later counts for the second Show as well.
  Table& table = data.latestTournamentTableData;
  // The animation is asked for, but no guild is marked as the champion, so the dark image must not
  // remain.
  table.isVictoryAnimation = true;
  Show(data);
  StepFor(15);
  EXPECT_FALSE(Is("blackFadeImage")) << "without a champion";
  SceneManager::Unload(scene);
  Frame::Step(0.1);

  table.tournamentGuildDataList[0].isTournamentVictory = true;
  Show(data);
  // The three waits follow one another in time: first it grows dark, then the crown is lit, and
  // then the dark goes.
  EXPECT_TRUE(StepUntil([] { return Is("blackFadeImage"); }, 50));
  EXPECT_TRUE(StepUntil([] { return Is("hightlightCrownImage"); }));
  EXPECT_TRUE(StepUntil([] { return !Is("blackFadeImage"); }));
}

}  // namespace
}  // namespace Varek::View::VozTournament
