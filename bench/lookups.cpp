/*
 * Times three small lookups in the local tables: the player's own guild, whether a tutorial is
 * finished, and the talks of a stage that has none. All of them depend on main, which binds the
 * configurations and fills the tables in an empty folder before any benchmark starts. The results
 * go to DoNotOptimize, so that the compiler can't drop the calls.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "framework/common/DefaultContainer.h"
#include "framework/sqlite/SQLiteConfig.h"
#include "game/config/AppResourceConfig.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/tutorial/MiniTutorialRecords.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/navigator_talk/NavigatorTalkMstModel.h"
#include "game/net/guild/GuildRecords.h"

// What screens ask of the local tables whenever they like.

using namespace Varek;

namespace {

// Runs once for a player without a guild and once for a member, by the argument 0 or 1. Without a
// guild, the answer holds nothing but the user's configuration. The update is made before the
// loop, so only the reading is timed.
void OwnGuild(benchmark::State& state) {
  GuildDataRes answer{.myGuildUserConfigData = GuildUserConfigDataRecord()};
  if (state.range(0))
    answer = {GuildDataRecord{.guildDataId = 1},
              GuildOwnDataRecord(),
              GuildUserConfigDataRecord(),
              {},
              GuildShipDataRecord(),
              {{}, {}}};
  GuildModelRepository::Update(answer);
  for (auto _ : state) benchmark::DoNotOptimize(GuildModelRepository::GetOwn());
}
BENCHMARK(OwnGuild)->ArgName("inGuild")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

void IsTutorialFinished(benchmark::State& state) {
  for (auto _ : state)
    benchmark::DoNotOptimize(MiniTutorialControllerExtension::hasFinishMiniTutorial(MiniTutorialType::ExtraMission));
}
BENCHMARK(IsTutorialFinished)->Unit(benchmark::kMicrosecond);

// The talks in the table have the values 1 to 2,000, so -1 matches none and the case measures a
// search that finds nothing.
void MissingTalk(benchmark::State& state) {
  for (auto _ : state)
    benchmark::DoNotOptimize(NavigatorTalkMstModelRepository::GetNavigatorTalkMstModelListByquestStageMstId(-1));
}
BENCHMARK(MissingTalk)->Unit(benchmark::kMicrosecond);

// Roles and titles are left at their defaults, as only the number of rows is of interest. The
// talks get different values, so that they can be told apart in a search.
void FillTables() {
  std::vector<Data::Mst::NavigatorTalkMstRecord> talks;
  for (int id = 1; id <= 2000; id++) talks.push_back({.navigatorTalkMstId = id, .type = 2, .value = id});
  Rdb& tables = Rdb::Instance();
  tables.RegistrationDataAtLocalDB(talks);
  tables.RegistrationDataAtLocalDB(std::vector<Data::Mst::GuildRoleMstRecord>(3));
  tables.RegistrationDataAtLocalDB(std::vector<Data::Mst::GuildTitleMstRecord>(100));
  tables.RegistrationDataAtLocalDB(UserMiniTutorialDataRecord());
  tables.RegistrationDataAtLocalDB(UserMiniTutorialDisableMessageRecord());
}

}  // namespace

int main(int argc, char** argv) {
  const auto folder = std::filesystem::temp_directory_path() / "bench-lookups";
  // Clears what an interrupted run may have left, so that the tables start empty. The folder is
  // removed again at the end.
  std::filesystem::remove_all(folder);
  Log::SetOn(false);
  // The folder and both bindings have to be in place before FillTables, which is the first to use
  // the database.
  DataFolders::SetRoot(folder.string());
  DefaultContainer::Bind<ISQLiteConfig>(std::make_shared<SQLiteConfigDefault>());
  DefaultContainer::Bind<IAppResourceConfig>(std::make_shared<Config::AppResourceConfig>());
  FillTables();
  benchmark::Initialize(&argc, argv);
  benchmark::RunSpecifiedBenchmarks();
  std::filesystem::remove_all(folder);
}
