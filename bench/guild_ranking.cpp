// A page with 100 guilds of the league's ranking, filled again. It should take less than 10 ms.
#include <benchmark/benchmark.h>

#include "bench/WholeGame.h"
#include "game/view/gvg_event/ranking/GvgEventRankingList.h"

namespace Bench {

using namespace Varek::View::GvgEvent;

struct GuildRankingBench : BaseController {
  WIRED(GvgEventRankingScrollView, ranking);
};
SCENE("GuildRankingBench", GuildRankingBench);

// The screen is opened at the first call and then kept, so its cost falls outside the loop.
static GuildRankingBench& Ranking() {
  static const Ref<GuildRankingBench> ranking = [] {
    ComeHome(RenderDevice::Kind::Null);
    return OpenScreen<GuildRankingBench>("GuildRankingBench");
  }();
  return *ranking;
}

static void FillRanking(benchmark::State& state) {
  std::vector<GvgRankedGuild> guilds;
  // One number serves as place, guild id and master's id. Characters cycle through 1 to 3 and
  // countries through 0 to 4, so place 5 gets character 3 and country 0.
  for (int place = 1; place <= 100; place++)
    guilds.push_back({.ranking = place,
                      .guildDataId = place,
                      .guildName = "Guild",
                      .guildMasterUserId = place,
                      .guildMasterName = "Master",
                      .guildMasterGvgCharacterMstId = 1 + place % 3,
                      .guildCountryCode = place % 5});
  auto& list = *Ranking().ranking;
  // The first filling is done untimed, so that the loop measures only a list that already has its
  // content.
  list.SetScrollView(guilds, 0);
  for (auto _ : state) list.SetScrollView(guilds, 0);
}
BENCHMARK(FillRanking)->Unit(benchmark::kMillisecond);

}  // namespace Bench

BENCHMARK_MAIN();
