/*
 * Compares reading a large MessagePack answer into typed records with parsing it into nlohmann's
 * tree, and also measures writing it. All three benchmarks share the bytes that Answer packs, and
 * each reports its throughput against their size, so the rates can be compared directly.
 */
#include <benchmark/benchmark.h>
#include <fmt/format.h>

#include <nlohmann/json.hpp>

#include "engine/data/MessagePack.h"

// An answer with a master table of 20,000 rows of ten fields, read into records; beside it a common library, which only
// makes its own tree of the same bytes.
namespace Engine {

// Answer fills these fields by position, so their order matters: swapping two of the same type
// would still compile and put the values in the wrong fields.
struct ItemMstRecord {
  int itemMstId{};
  std::string name;
  std::string description;
  std::string resourceName;
  int itemType{};
  int sellPrice{};
  float rate{};
  bool isDeleted{};
  int sortOrder{};
  DateTime createdTime;
  RECORD(ItemMstRecord, itemMstId, name, description, resourceName, itemType, sellPrice, rate, isDeleted, sortOrder,
         createdTime)
};

struct ItemMstRes {
  std::vector<ItemMstRecord> rows;
  RECORD(ItemMstRes, rows)
};

static const std::string& Answer() {
  // Packed on the first call and kept until the program ends, so the reference that is handed out
  // stays valid.
  static const std::string bytes = [] {
    ItemMstRes answer;
    for (int i = 0; i < 20'000; ++i) {
      answer.rows.push_back({i, fmt::format("強化石 {}", i), fmt::format("武器の強化に使える {}", i), "item_icon",
                             i % 7, i * 10, 1.5f, false, i, DateTime(2024, 1, 1)});
    }
    return Pack(answer, PackedBy::Server);
  }();
  return bytes;
}

static void ReadIntoRecords(benchmark::State& state) {
  std::string error;
  for (auto _ : state) {
    // A new object each round, so that allocating and freeing the rows is part of the time, as it
    // is for the library's tree.
    ItemMstRes answer;
    // The count is checked as well, because an answer could unpack without an error and still lack
    // rows.
    if (!Unpack(Answer(), answer, error) || answer.rows.size() != 20'000) state.SkipWithError(error.c_str());
    benchmark::DoNotOptimize(answer);
  }
  state.SetBytesProcessed(state.iterations() * static_cast<int64_t>(Answer().size()));
}
BENCHMARK(ReadIntoRecords)->Unit(benchmark::kMillisecond);

static void ReadByCommonLibrary(benchmark::State& state) {
  for (auto _ : state) benchmark::DoNotOptimize(nlohmann::json::from_msgpack(Answer()));
  state.SetBytesProcessed(state.iterations() * static_cast<int64_t>(Answer().size()));
}
BENCHMARK(ReadByCommonLibrary)->Unit(benchmark::kMillisecond);

static void WriteRecords(benchmark::State& state) {
  ItemMstRes answer;
  std::string error;
  // The records are read back before the loop, so that only packing is timed.
  Unpack(Answer(), answer, error);
  for (auto _ : state) benchmark::DoNotOptimize(Pack(answer, PackedBy::Server));
  state.SetBytesProcessed(state.iterations() * static_cast<int64_t>(Answer().size()));
}
BENCHMARK(WriteRecords)->Unit(benchmark::kMillisecond);

}  // namespace Engine

BENCHMARK_MAIN();
