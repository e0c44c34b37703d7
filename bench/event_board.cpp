/*
 * Sets up the view of an event map from generated data and reports the slowest of its three steps.
 * LargeBoard makes the config once, and StepsOf gives the steps in the order in which the view
 * needs them. BuildLargeBoard runs each with a frame behind it, then resets the view, so that the
 * next round draws on the same one.
 */
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "engine/ui/looks/Looks.h"
#include "engine/ui/looks/SceneFiles.h"
#include "game/view/quest_event_map/board/QuestEventMap2DView.h"

// A board of 60 spaces, 70 lines and 30 installations is built over three frames, as its screen does it.
namespace Bench {
using namespace View::QuestEventMap;

constexpr int spaces = 60, lines = 70, installations = 30;

// Ten points to a row, 150 apart and 120 between rows: point 23 lies at 3 * 150 - 700 = -250 and 2
// * 120 - 300 = -60.
Json Point(int i) { return Json::Object({{"x", i % 10 * 150 - 700}, {"y", i / 10 * 120 - 300}}); }

Ref<MapConfig> LargeBoard(SceneObject& screen) {
  const auto cupboard = SceneObject::Create("cupboard", &screen);
  // Switched off before the config is made beneath it, as that is there for its data only.
  cupboard->SetActive(false);
  const auto config = SceneObject::Create("config", cupboard.Get())->AddComponent<MapConfig>();
  Json places = Json::Array(), ways = Json::Array(), scenery = Json::Array();
  for (int i = 0; i < spaces; i++) places.Add(Json::Object({{"position", Point(i)}, {"isPrimary", true}}));
  for (int i = 1; i < spaces; i++) ways.Add(Json::Object({{"fromIndex", i - 1}, {"toIndex", i}}));
  // The chain above has 59 lines, and these 11 make up the 70. They join spaces three apart, 0 to
  // 3, 4 to 7 and so on up to 40 to 43; with more lines, i * 4 + 3 must stay below the number of
  // spaces.
  for (int i = 0; i <= lines - spaces; i++) ways.Add(Json::Object({{"fromIndex", i * 4}, {"toIndex", i * 4 + 3}}));
  // Installations stand on every second space, the last on 58, and share four ids in turn.
  for (int i = 0; i < installations; i++) scenery.Add(Json::Object({{"id", i % 4}, {"position", Point(i * 2)}}));
  // The named config comes first and gives everything the board doesn't generate; the three arrays
  // then go over its own, so the order matters.
  Looks::Apply(*config, SceneFiles::Named("MapConfig_61"), "the bench's board");
  Looks::Apply(
      *config,
      Json::Object({{"spaceDataArray", places}, {"connectionDataArray", ways}, {"installationDataArray", scenery}}),
      "the bench's board");
  return config;
}

using Step = std::function<void()>;

// The steps hold the view and the config by reference, so both must outlive them.
std::vector<Step> StepsOf(QuestEventMap2DView& view, const MapConfig& config) {
  return {
      [&] {
        view.SetupMapGraph(config);
        for (int i = 0; i < spaces; i++) view.SetupSpace(i, SpaceStatus::New);
        view.SetupParty(config.GetCharacterPrefabListAt({0, 2}), config.GetPartyFormation(), 5);
        view.SetupScroll(config.GetBackgroundImageSize(), config.GetScrollLimit({3}));
        view.SetupControlPoints(config.GetControlPoints());
      },
      [&] {
        view.SetupDecorations(config.GetDecorationParticleArray());
        view.SetupMessageBox(config.GetMessageBoxes());
        view.SetupSpaceStatusParticles(std::vector(spaces, config.GetSpaceStatusParticle(0, SpaceStatus::New)));
        std::vector<QuestEventMap2DView::InstallationSetupInfo> infos;
        for (int i = 0; i < installations; i++)
          infos.push_back({config.GetInstallation(i), true, config.GetInstallationPosition(i)});
        view.SetupInstallation(infos);
      },
      [&] {
        view.SetupSpaceUI(
            config.GetStageInfoViewPrefab(),
            std::vector(spaces, MapStageInfoView::SetupArgument{.isPlayable = true, .questName = "A stage"}));
        view.SetupEndAndShow();
        view.ShowUIAndParticlesOnMap();
      },
  };
}

void BuildLargeBoard(benchmark::State& state) {
  ComeHome();
  SceneObject& screen = BaseController::Instance()->GetObject();
  const auto config = LargeBoard(screen);
  const auto view = SceneObject::Create("board", &screen)->AddComponent<QuestEventMap2DView>();
  for (auto _ : state) {
    double longest = 0;
    for (const auto& step : StepsOf(*view, *config)) {
      const double start = SecondsWorked();
      step();
      Frame::Step(0.016);
      longest = std::max(longest, SecondsWorked() - start);
    }
    // The time of a round is its longest step, not the sum, as one slow frame is what a player
    // would notice.
    state.SetIterationTime(longest);
    view->ResetDrawing();
    // These frames let the reset take effect outside the measured time.
    for (int frame = 0; frame < 5; frame++) Frame::Step(0.1);
  }
}
BENCHMARK(BuildLargeBoard)->UseManualTime()->Iterations(30)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
