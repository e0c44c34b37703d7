#include <benchmark/benchmark.h>
#include <unistd.h>

#include <filesystem>
#include <thread>

#include "common/asset_bundles/AssetBundleManager.h"
#include "common/asset_bundles/AssetLoader.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "framework/common/KorvoCoroutine.h"

// A list asks for all its pictures at once, in real time and without drawing.
using namespace LuskoCommon;

namespace Bench {

using Clock = std::chrono::steady_clock;
using Milliseconds = std::chrono::duration<double, std::milli>;

constexpr int pictures = 200;

// One bundle of 200 icons and 5 MB, in which no two pictures are alike. A grain gives them the weight of painted ones.
void Publish(const std::string& folder) {
  Json turns = Json::Array();
  for (int i = 0; i < pictures; i++) turns.Add(i);
  WriteFile(folder + "/sources/bench/rows.json",
            R"([{"for": [{"turn": )" + turns.Write() + R"json(}], "bundle": "icons",
      "name": "{turn}", "size": [270, 270], "layers": [{"from": "dusk", "fit": "cover"}, "portrait"], "hue": "{turn}",
      "svg": "<filter id='grain'><feTurbulence baseFrequency='0.7' seed='{turn}'/></filter><rect width='270' height='270' filter='url(#grain)'/>"}])json");
  const auto command =
      fmt::format("{0}/tools/bundles.py --sources {1}/sources --into {1}", DataFolders::Package(), folder);
  if (std::system(command.c_str()) != 0) std::abort();
}

// Frames of a thirtieth of a second; gives the longest time that one of them took.
double PlayUntil(const std::function<bool()>& condition) {
  double longest = 0;
  for (auto next = Clock::now(); !condition(); next += std::chrono::microseconds(33'333)) {
    std::this_thread::sleep_until(next);
    const auto start = Clock::now();
    Frame::Step(1.0 / 30);
    longest = std::max(longest, Milliseconds(Clock::now() - start).count());
  }
  return longest;
}

double LoadAll() {
  std::vector<SpritePtr> sprites;
  for (int i = 0; i < pictures; i++)
    KorvoCoroutine::Process(AssetLoader::LoadSpriteFromAssetBundle("icons", std::to_string(i)), [&](SpritePtr sprite) {
      if (!sprite) std::abort();
      sprites.push_back(sprite);
    });
  return PlayUntil([&] { return sprites.size() == pictures; });
}

void PicturesOfACachedBundle(benchmark::State& state) {
  const std::string root = std::filesystem::temp_directory_path() / fmt::format("bundles-bench-{}", getpid());
  Log::SetOn(false);
  DataFolders::SetRoot(root);
  const std::string folder = DataFolders::Path(DataFolder::Files) + "/published";  // file addresses reach no further
  KorvoCoroutine::Initialize();
  Publish(folder);
  AssetBundleManager::SetSourceAssetBundleURL("file://" + folder + "/");
  AssetBundleManager::Initialize();
  PlayUntil(AssetBundleManager::IsSetAssetBundleManifest);
  LoadAll();

  double longest = 0;
  for (auto _ : state) {
    AssetBundleManager::UnloadAssetWholeForce();
    longest = std::max(longest, LoadAll());
  }
  state.counters["longest_frame_ms"] = longest;
  state.counters["bundle_MB"] = static_cast<double>(std::filesystem::file_size(folder + "/Android/icons")) / 1e6;
  std::filesystem::remove_all(root);
}
BENCHMARK(PicturesOfACachedBundle)->Iterations(5)->UseRealTime()->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
