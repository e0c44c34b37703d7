/*
 * Times the shop in which a guild's ship is customized, from the server's offers to the visible
 * rows. The tables get the master records of 100 series, and the benchmark builds offers whose ids
 * match them. Each pass groups the offers into tabs, sorts these, hands them to the view and steps
 * one frame.
 */
#include "bench/WithTables.h"
#include "engine/core/Frame.h"
#include "engine/render/device/RenderDevice.h"
#include "engine/ui/Stage.h"
#include "game/view/guild_ship_customize/GuildShipCustomizeView.h"

// The ship's shop after years of new series.
namespace Varek {

using namespace View::GuildShipCustomize;

constexpr int seriesCount = 100;  // each is four offers

static void FillTables() {
  std::vector<Data::Mst::GuildShipPartsMstRecord> parts;
  std::vector<Data::Mst::GuildShipSeriesMstRecord> series;
  for (int id = 1; id <= seriesCount; id++) {
    // A series owns the three part ids from 3 * id on, so series 1 has 3 to 5 and series 2 has 6
    // to 8, without overlap.
    series.push_back({{}, id, "Series", "", 3 * id + 1, 3 * id, 3 * id + 2});
    // The last value is shared by the three parts of a series and scattered by the factor: series
    // 13 gets 481 and series 14 gets 18. No two of the 100 series have the same, so the sorting
    // has real work to do.
    for (int kind = 0; kind < 3; kind++)
      parts.push_back({{}, 3 * id + kind, "Part", "", kind + 1, false, id * 37 % 500});
  }
  Rdb::Instance().RegistrationDataAtLocalDB(parts);
  Rdb::Instance().RegistrationDataAtLocalDB(series);
}

static void SortAndShowOffers(benchmark::State& state) {
  GetTradeListRes offers;
  for (int id = 1; id <= seriesCount; id++) {
    const GuildShipPartsTrade offer{.priority = id, .itemNum = id};
    offers.guildShipPartsRoofTradeList.push_back({offer, {}, {}, GuildShipParts{3 * id}});
    offers.guildShipPartsBodyTradeList.push_back({offer, {}, {}, GuildShipParts{3 * id + 1}});
    offers.guildShipPartsAttachedTradeList.push_back({offer, {}, {}, GuildShipParts{3 * id + 2}});
    offers.guildShipPartsSeriesTradeList.push_back({offer, {}, GuildShipSeries{id}});
  }
  RenderDevice::Open({.kind = RenderDevice::Kind::Null, .width = 750, .height = 1334});
  Stage::Open();
  const auto view = SceneObject::Create("Ship")->AddComponent<GuildShipCustomizeView>();
  for (auto _ : state) {
    // The tabs are made again in each pass, since the sorted rows replace the old ones and the
    // next pass would otherwise start in order.
    auto tabs = CreateCustomizeViewDataDictionary(offers);
    for (auto& rows : tabs) rows = SortList(rows, GuildShipCustomizeSortType::SiegeHpBonus, OrderType::Descending);
    view->Initialize(tabs, {}, true);
    Frame::Step(0);
  }
  // A view that shows nothing would be quick, so at least one part must exist after the loop.
  if (!view->GetComponentInChildren<CustomizeParts>()) state.SkipWithError("no offer is shown");
}
BENCHMARK(SortAndShowOffers)->Iterations(100)->Unit(benchmark::kMillisecond);

}  // namespace Varek

int main(int count, char** arguments) { Varek::RunWithTables(count, arguments, Varek::FillTables); }
