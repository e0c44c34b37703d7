/*
 * Measures building two kinds of quest models from stored tables: the stages of one area, and a
 * map of areas with its release effects. main binds the configs and then stores the large stage
 * tables once; MapOf16Columns adds its own tables before its loop. Both benchmarks check their
 * result each round, so an empty model can't pass for a fast one.
 */
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <filesystem>

#include "engine/device/DataFolders.h"
#include "framework/common/DefaultContainer.h"
#include "framework/sqlite/SQLiteConfig.h"
#include "game/config/AppResourceConfig.h"
#include "game/model/quest_out_battle/QuestOutBattleEffectModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"
#include "game/model/quest_out_battle/area/QuestAreaMenuModel.h"
#include "game/model/quest_out_battle/stage/QuestVarekStageModel.h"

// The models of an area of 100 stages, from its stored list, with 5,000 stages and 15,000 missions in the masters.
using namespace Varek;
using namespace Varek::Data::Mst;

static void StoreTables() {
  std::vector<QuestStageMstRecord> stages;
  std::vector<QuestMissionMstRecord> missions;
  std::vector<StageListRecord> listed;
  std::vector<QuestMissionRecord> marks;
  for (int id = 1; id <= 5'000; id++) {
    // The last hundred stages, 4,901 to 5,000, are the listed ones. As a number the flag is also
    // their area: 1 for them and 0 for the others.
    const bool isListed = id > 4'900;
    stages.push_back({.questStageMstId = id, .questAreaMstId = isListed, .name = "A stage"});
    if (isListed) listed.push_back({.questAreaMstId = 1, .questStageMstId = id, .stageBossEnemyId = 1});
    // Three missions a stage without overlap: stage 1 has 3 to 5 and stage 2 has 6 to 8.
    for (int mission = id * 3; mission < id * 3 + 3; mission++) {
      missions.push_back({.questMissionMstId = mission, .questStageMstId = id});
      if (isListed) marks.push_back({.questStageMstId = id, .questMissionMstId = mission});
    }
  }
  // Stores its arguments one after the other and takes lists of rows as well as single records.
  const auto store = [](const auto&... rows) { (Rdb::Instance().RegistrationDataAtLocalDB(rows), ...); };
  store(stages, missions, listed, marks, QuestEnemyMstRecord{.questEnemyMstId = 1}, VarekQuestAreaGroupMstRecord(),
        CampaignListRecord(), InPossibleUnitQuestStageRecord());
}

static void AreaOf100Stages(benchmark::State& state) {
  for (auto _ : state)
    if (QuestVarekStageModelFactory::CreateList(QuestVarekStageDataModelRepository::GetByQuestAreaMstId(1)).size() !=
        100)
      state.SkipWithError("Stages are missing");
}
BENCHMARK(AreaOf100Stages)->Unit(benchmark::kMillisecond);

// The model of a map of 16 columns that are half cleared, with what is asked of it after a clear.
static void MapOf16Columns(benchmark::State& state) {
  std::vector<VarekQuestAreaGroupMstRecord> places;
  std::vector<VarekQuestAreaMstRecord> areas;
  QuestAreaMapInfo fetched;
  for (int id = 1; id <= 80; id++) {
    // Five areas a column: id 5 is number 5 of column 1, id 6 number 1 of column 2, and id 80
    // number 5 of column 16.
    const int column = (id - 1) / 5 + 1, number = (id - 1) % 5 + 1;
    const auto status = number <= 2 ? QuestAreaStatus::Clear : QuestAreaStatus::New;
    areas.push_back({.questAreaMstId = id, .questMapMstId = 1});
    places.push_back({.questAreaGroupMstId = id,
                      .questMapMstId = 1,
                      .characterUniqueId = column,
                      .characterOrderNo = column,
                      .questAreaNo = number,
                      .questAreaMstId = id});
    // Each column reports two cleared areas and a new one. Numbers 4 and 5 exist in the masters
    // only, so 48 of the 80 areas have a status.
    if (number <= 3)
      fetched.questAreaDataModelList.push_back({{.characterOrderNo = column,
                                                 .questAreaNo = number,
                                                 .questAreaMstId = id,
                                                 .areaStatus = static_cast<int>(status)}});
  }
  const auto store = [](const auto&... rows) { (Rdb::Instance().RegistrationDataAtLocalDB(rows), ...); };
  store(places, areas, VarekQuestMapMstRecord{.questMapMstId = 1}, QuestCampaignMstRecord{.questCampaignMstId = 1},
        CharacterMstRecord(), QuestAreaCharacterPercentRecord(), ImpossibleQuestAreaListRecord());
  // Area 77 is number 2 of column 16, the last cleared area of the last column.
  QuestUserStoredDataModelRepository::SetLastAreaMstIdForDisplayAreaMenu(77);
  QuestUserStoredDataModelRepository::SetLastCharacterOrderNo(16);
  for (auto _ : state) {
    state.PauseTiming();
    // The release is announced anew before each round, so that all rounds start from the same
    // state; storing it isn't timed.
    QuestOutBattleEffectModelRepository::UpdateRecord({.doReleaseNewArea = true});
    state.ResumeTiming();
    const auto map = QuestAreaMenuModelFactory::Create(1, fetched, {});
    // The second question is asked only if the first is answered with yes, so a good round
    // includes the cost of both.
    if (!map->CanDisplayNewAreaReleasePopup(map->NewReachedAreaNo()) || map->GetAreaReleseEffectOrderNoList().empty())
      state.SkipWithError("Nothing was released");
  }
}
BENCHMARK(MapOf16Columns)->Unit(benchmark::kMillisecond);

int main(int count, char** arguments) {
  // The process id gives each run its own folder, so two at once don't share a store or delete
  // each other's.
  const std::string folder = std::filesystem::temp_directory_path() / ("quest-stages-" + std::to_string(getpid()));
  DataFolders::SetRoot(folder);
  // Bound before StoreTables, which is the first to use the store.
  DefaultContainer::Bind<ISQLiteConfig>(std::make_shared<SQLiteConfigDefault>());
  DefaultContainer::Bind<IAppResourceConfig>(std::make_shared<Varek::Config::AppResourceConfig>());
  StoreTables();
  benchmark::Initialize(&count, arguments);
  benchmark::RunSpecifiedBenchmarks();
  std::filesystem::remove_all(folder);
}
