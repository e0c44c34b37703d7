#include <benchmark/benchmark.h>

#include <filesystem>
#include <thread>

#include "common/data/Rdb.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/data/Text.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/config/AppConfig.h"
#include "game/config/LoadedConfig.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/model/mst/MstModel.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/mst/MstApi.h"
#include "game/net/mst_version/MstVersionApi.h"
#include "standin/server/Server.h"

// How long a player waits for the master tables: the title's part of a login, at its 30 frames a second, against a
// server on this machine. And how long the game takes to read them.

namespace Varek {
namespace {

using Model::Mst::MstModel;
using Model::Mst::MstRepository;
using Net::Http::Mst::MstApi;
using Net::Http::Mst::MstTable;
using Net::Http::MstVersion::MstVersionApi;
using Net::Http::MstVersion::MstVersionRes;
using CardMstRepository = MstRepository<MstModel<Data::Mst::CardMstRecord>>;

// The flag is a reference because a callback changes it while the loop runs. Each turn sleeps
// before it steps, so waits come in whole frames: an answer that is ready after 40 ms is noticed
// after about 66 ms.
void PlayUntil(const bool& isOver) {
  constexpr std::chrono::milliseconds frame{33};
  while (!isOver) {
    std::this_thread::sleep_for(frame);
    Engine::Frame::Step(0.033);
  }
}

size_t DownloadWhatChanged() {
  bool isChecked = false, isFinished = false;
  std::vector<int> tables;
  // The callback writes to locals of this function, so the function has to stay here until the
  // answer has come, which PlayUntil sees to.
  MstVersionApi::CheckMstVersion([&](const MstVersionRes& answer) {
    for (const auto& table : answer.mstVersionSummaryList) tables.push_back(table.mstTableId);
    isChecked = true;
  });
  PlayUntil(isChecked);
  // Set before the first request, so that the end of the downloads can't pass unnoticed.
  MstApi::onFinishGetAllMst = [&] { isFinished = true; };
  for (const int table : tables) MstApi::GetMstList(table, true);
  // With an empty list nothing has been requested above, so the wait for the finish depends on a
  // connection being in use.
  if (MstApi::IsConnection()) PlayUntil(isFinished);
  return tables.size();
}

void FirstLogin(benchmark::State& state) {
  for (auto round : state) {
    state.PauseTiming();
    // An empty store makes every round a first login; the deletion itself is kept out of the time.
    Rdb::Instance().DeleteAllLocalDBFile();
    state.ResumeTiming();
    state.counters["tables"] = static_cast<double>(DownloadWhatChanged());
  }
}

void LoginAfterOneTableChanged(benchmark::State& state) {
  // Brings the store up to date first, so that a round differs from it only by the version record
  // deleted below.
  DownloadWhatChanged();
  for (auto round : state) {
    state.PauseTiming();
    Rdb::Instance().Delete<Net::Http::Mst::MstVersionSummaryRecord>(static_cast<int>(MstTable::MissionMst));
    state.ResumeTiming();
    state.counters["tables"] = static_cast<double>(DownloadWhatChanged());
  }
}

void StoreCards() {
  std::vector<Data::Mst::CardMstRecord> cards(20'000);
  // Ids run from 1 to 20,000, which FindTheLastCard relies on when it looks for 20,000.
  for (int id = 0; auto& card : cards) {
    card.cardMstId = card.cardUniqueId = ++id;
    card.name = "Lamplighter's Pole " + std::to_string(id);
    card.resourceName = "card_" + std::to_string(id);
    card.description = "Twelve feet of ash, a hook and a flame.";
    card.rarity = 1 + id % 7;
  }
  Rdb::Instance().StoreTable(AnyRows::Of(std::move(cards)), true);
}

void ReadAllCardsFromTheStore(benchmark::State& state) {
  StoreCards();
  for (auto round : state) {
    // Without this, rounds after the first could be answered from memory, which is what
    // ReadAllCardsAgain measures.
    Rdb::Instance().ClearRecordCache();
    if (CardMstRepository::GetAll().size() != 20'000) state.SkipWithError("lost rows");
  }
}
void ReadAllCardsAgain(benchmark::State& state) {
  StoreCards();
  for (auto round : state) benchmark::DoNotOptimize(CardMstRepository::GetAll());
}
void FindTheLastCard(benchmark::State& state) {
  StoreCards();
  for (auto round : state)
    benchmark::DoNotOptimize(CardMstRepository::GetBy(&Data::Mst::CardMstRecord::cardMstId, 20'000)->name);
}

// Real time, because most of a login is spent sleeping between frames and would hardly show as
// processor time.
BENCHMARK(FirstLogin)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(5);
BENCHMARK(LoginAfterOneTableChanged)->Unit(benchmark::kMillisecond)->UseRealTime()->Iterations(10);
BENCHMARK(ReadAllCardsFromTheStore)->Unit(benchmark::kMillisecond);
BENCHMARK(ReadAllCardsAgain)->Unit(benchmark::kMicrosecond);
BENCHMARK(FindTheLastCard)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Varek

int main(int argc, char** argv) {
  using namespace Engine;
  const std::string root = std::filesystem::temp_directory_path() / "client-bench-masters";
  DataFolders::SetRoot(root);
  Log::SetOn(false);
  Standin::Server server({.deployment = Korvo::Deployment::LoadOnFreePort("deployment/local.json")});
  Korvo::Deployment::SetCurrent(server.Deployment());
  Korvo::KorvoCoroutine::Initialize();
  Varek::Config::AppConfig::Initialize();
  server.LogIn("ann");
  server.Run([](Standin::World& world) {
    Varek::LoadedConfig::SetLoadedConfig(world.config.One<Varek::Net::Http::Config::GetConfigRes>());
  });
  benchmark::Initialize(&argc, argv);
  benchmark::RunSpecifiedBenchmarks();
  std::filesystem::remove_all(root);
}
