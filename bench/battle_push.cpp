#include <benchmark/benchmark.h>

#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/net/common/BattleRelay.h"
#include "game/net/quest_battle/QuestBattleSocketClient.h"

// A situation of ten members, each of whom has just acted, from the text of its event into the battle's store.
namespace Varek::Net::Socket::QuestBattle {

static void DecodeAndApplySituation(benchmark::State& state) {
  auto& store = QuestBattleDataManager::Instance();
  store.Clear();
  store.QuestBattle = MakePtr<QuestBattleValue>();
  store.QuestBattleGeneral = MakePtr<QuestBattleGeneralValue>();
  QuestBattleSystemScheduleInfoRes push;
  auto& situation = push.questSituationHistory.emplace();
  situation.questData.emplace(), situation.general.emplace(), situation.lethalArt.emplace();
  push.systemAiAct.emplace(), push.artHistory.emplace(), push.lethalArtHistory.emplace();
  for (int i = 0; i < 10; i++) {
    const int userId = 100'000 + i, side = 1 + i / 5;
    store.QuestBattleGuildMember.push_back(MakePtr<QuestBattleMemberRecord>(QuestBattleMemberRecord{.userId = userId}));
    situation.member.push_back({.userId = userId, .guildDataId = side, .hp = 4000 + 37 * i, .maxHp = 5000});
    push.systemAiAct->influence.push_back({.questHistoryId = i, .actionUserId = userId, .actionValue = 300 + i});
  }
  const std::optional event =
      Json::Object({{"payload", Common::BattleRelay::Encode(push, Common::BattleRelay::IsSwitchedOn)}}).Write();

  QuestBattleSocketClient client;
  for (auto _ : state) client.OnQuestSystemScheduleInfo(event);
  if (store.QuestBattleGuildMember.front()->hp != 4000) state.SkipWithError("the push was dropped");
}
BENCHMARK(DecodeAndApplySituation)->Unit(benchmark::kMicrosecond);

}  // namespace Varek::Net::Socket::QuestBattle

BENCHMARK_MAIN();
