#include "bench/WithTables.h"
#include "engine/core/Frame.h"
#include "engine/ui/Stage.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/view/gvg_result/GvgHistoryViews.h"
#include "standin/guild/GuildSeason.h"
#include "standin/relay/Relay.h"
#include "standin/server/Handler.h"

// The log of a guild battle. Showing 600 entries that have been filtered anew has 10 ms, the server 150 ms for the
// first page of a battle and 5 ms for each further one.
namespace Varek::View::GvgResult {

static void FilterLog(benchmark::State& state) {
  constexpr int entries = 600;
  Stage::Open();
  const auto view = SceneObject::Create("log")->AddComponent<GvgBattleHistoryView>();
  std::vector<GvgBattleHistoryRecord> log;
  // Entries alternate between the guilds, and 30 users get 20 entries each. Four lines of text per
  // entry make 2,400 lines, with the number in some of them so that they differ.
  for (int i = 0; i < entries; i++)
    log.push_back({.isOwnGuild = i % 2 == 0,
                   .userId = i % 30,
                   .userName = "Member",
                   .readableTextList = {{0, "Member uses Dauntless Courage."},
                                        {0, fmt::format("Lamplight takes {} damage and falls.", i)},
                                        {3, "Member gets 300 HP back."},
                                        {1, fmt::format("{} combo.", i)}}});
  view->SetData(log);
  bool isFiltered = false;
  for (auto _ : state) {
    state.PauseTiming();
    // The visibility of group 1 flips with each pass, so no pass meets the filter of the one
    // before. Storing it happens with the clock stopped.
    isFiltered = !isFiltered;
    GvgHistoryLogFilterValue filter;
    filter.logGroupVisibilityDic[1] = isFiltered;
    StoredValueBase::SetValue(filter);
    state.ResumeTiming();
    view->SetUI(GvgBattleHistoryType::All, {});
    Frame::Step(0);
  }
}
BENCHMARK(FilterLog)->Unit(benchmark::kMillisecond);

}  // namespace Varek::View::GvgResult

namespace Standin {

using namespace Varek::Net::Http::GvgOutBattle;

// A member of a guild of fifteen, and two of its battles.
struct LogReader {
  LogReader() {
    world.SetNow({2026, 12, 26, 0, 0, 1});
    Admit(world, *FindGuild(world, 1), ann.account.userId);
    // The clock is moved to 20 hours after the end of each match, so that the second search finds
    // a later one and both are in the past when they are read.
    for (int& battle : battles) {
      const GuildMatch match = NextMatchOf(world, 1);
      battle = match.gvgDataId;
      world.SetNow(match.endTime.AddHours(20));
    }
  }
  // The request is packed and its handler looked up on each call, so both are part of the measured
  // time.
  void Read(int gvgDataId, int page) {
    const std::string request = Engine::Pack(GetBattleHistoryReq{page, 0, gvgDataId, 1});
    benchmark::DoNotOptimize(Handler::Find(GvgOutBattleApi::GetBattleHistoryUrl)->Answer(request, ann));
  }

  // The order of these members matters, as they are initialized from top to bottom: the world
  // takes the relay, and the player is a reference obtained from the world.
  Relay relay{4, {}};
  World world{Engine::DataFolders::Package() + "/standin/data", "", relay};
  Player& ann = world.FindOrAdd("ann");
  std::array<int, 2> battles{};
};

static void FirstPage(benchmark::State& state) {
  LogReader reader;
  // The index goes 0, 1, 0, 1, so no request is for the battle that was read just before.
  for (size_t i = 0; auto _ : state) reader.Read(reader.battles.at(i++ % 2), 1);
}
BENCHMARK(FirstPage)->Unit(benchmark::kMillisecond);

static void FurtherPage(benchmark::State& state) {
  LogReader reader;
  // The first page is read before the loop, so that its higher cost isn't part of the time.
  reader.Read(reader.battles[0], 1);
  // The pages run from 2 to 19 and then start again at 2, since page % 18 is at most 17.
  for (int page = 0; auto _ : state) reader.Read(reader.battles[0], 2 + page++ % 18);
}
BENCHMARK(FurtherPage)->Unit(benchmark::kMillisecond);

}  // namespace Standin

int main(int count, char** arguments) {
  Varek::RunWithTables(count, arguments, [] {});
}
