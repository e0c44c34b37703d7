// What the gacha's screen makes when it opens: the models of 100 series with 300 draws, 10,000 bonuses and 5,000 cards.
#include "bench/WithTables.h"
#include "framework/http/util/ServerTime.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/model/gacha/GachaModelRepository.h"
#include "game/model/gacha/GachaMstContainer.h"

using namespace Varek;
using namespace Varek::Data::Mst;

// 300 draws over 100 series make three draws a series. The bonuses are split in halves between two
// tables, 5,000 in each.
static constexpr int seriesCount = 100, drawCount = 300, bonusCount = 10'000, cardCount = 5'000;
static GetGachaTopRes top;

// Gives the tables and the server's answer the same series and draw ids, so that what the answer
// lists can be joined with its master records. It appends to the global answer, so it must run
// only once.
static void FillTables() {
  std::vector<GachaSeriesMstRecord> series;
  std::vector<GachaMstRecord> draws;
  std::vector<GachaBonusMstRecord> constant;
  std::vector<GachaCountBonusMstRecord> counted;
  std::vector<CardMstRecord> cards;
  for (int id = 1; id <= seriesCount; id++) {
    series.push_back({.gachaSeriesMstId = id, .gachaGroupId = 3});
    top.gachaSeriesList.push_back({.gachaSeriesMstId = id, .gachaGroupId = 3});
  }
  for (int id = 1; id <= drawCount; id++) {
    // The ids wrap round to 1 to 100: draw 99 belongs to series 100, draw 100 to series 1 and draw
    // 101 to series 2.
    const int seriesId = id % seriesCount + 1;
    draws.push_back({.gachaMstId = id, .gachaSeriesMstId = seriesId, .gachaType = 1, .isGachaCountBonus = true});
    top.gachaList.push_back({.gachaMstId = id, .gachaSeriesMstId = seriesId, .gachaType = 1});
  }
  // Each turn adds one row of either kind, hence half the count. 5,000 rows over 300 draws give a
  // draw 16 or 17 of each kind.
  for (int id = 1; id <= bonusCount / 2; id++) {
    constant.push_back({.gachaBonusMstId = id, .gachaMstId = id % drawCount + 1, .objectType = 2, .objectId = id});
    counted.push_back({.gachaCountBonusMstId = id, .gachaMstId = id % drawCount + 1, .count = id});
  }
  for (int id = 1; id <= cardCount; id++) cards.push_back({.cardMstId = id});
  Rdb& tables = Rdb::Instance();
  tables.RegistrationDataAtLocalDB(series);
  tables.RegistrationDataAtLocalDB(draws);
  tables.RegistrationDataAtLocalDB(constant);
  tables.RegistrationDataAtLocalDB(counted);
  tables.RegistrationDataAtLocalDB(cards);
  ServerTime::SetNow(DateTime(2026, 12, 26));
}

// The container is built inside the loop as well, so its cost is part of each measurement.
static void OpenGacha(benchmark::State& state) {
  for (auto _ : state) {
    const GachaMstContainer masters{GachaMstContainer::Jobs()};
    const auto gacha = GachaModelRepository::GetGachaModelList(top);
    const auto all = GachaModelRepository::InitialLoadGachaData(top, *gacha, masters);
    // A join that drops series would look fast, so a wrong count ends the run with an error
    // instead of a time.
    if (all.size() != seriesCount) state.SkipWithError("A series is missing");
  }
}
BENCHMARK(OpenGacha)->Unit(benchmark::kMillisecond);

int main(int count, char** arguments) { RunWithTables(count, arguments, FillTables); }
