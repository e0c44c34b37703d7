/*
 * Times the way of a battle event from its text to the store. Each bench puts bare members into
 * the store, encodes one push about them, and hands the same text to the socket client in each
 * iteration, so building and encoding are not measured. A look at the first member's hp then tells
 * whether the push arrived. The two benches differ in the kind of battle and in the number of
 * members.
 */
#include <benchmark/benchmark.h>

#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/net/common/BattleRelay.h"
#include "game/net/gvg_battle/GvgBattleSocketClient.h"
#include "game/net/quest_battle/QuestBattleSocketClient.h"

// Situations, in which each member has just acted, from the text of their event into the battle's store: of a quest
// with ten members, and of two guilds with thirty, which has 0.4 ms.
namespace Varek::Net::Socket::QuestBattle {

static void DecodeAndApplySituation(benchmark::State& state) {
  auto& store = QuestBattleDataManager::Instance();
  // The store outlives this function, which the benchmark library may call several times until it
  // has settled on a number of iterations. Without this the members of earlier calls would still
  // be there.
  store.Clear();
  store.QuestBattle = MakePtr<QuestBattleValue>();
  store.QuestBattleGeneral = MakePtr<QuestBattleGeneralValue>();
  QuestBattleSystemScheduleInfoRes push;
  auto& situation = push.questSituationHistory.emplace();
  situation.questData.emplace();
  situation.general.emplace();
  situation.lethalArt.emplace();
  push.systemAiAct.emplace();
  push.artHistory.emplace();
  push.lethalArtHistory.emplace();
  for (int i = 0; i < 10; i++) {
    // Members 0 to 4 are on side 1 and members 5 to 9 on side 2.
    const int userId = 100'000 + i, side = 1 + i / 5;
    // The store's record gets only the user id, the key it shares with the push; hp comes with the
    // event.
    store.QuestBattleGuildMember.push_back(MakePtr<QuestBattleMemberRecord>(QuestBattleMemberRecord{.userId = userId}));
    situation.member.push_back({.userId = userId, .guildDataId = side, .hp = 4000 + 37 * i, .maxHp = 5000});
    push.systemAiAct->influence.push_back({.questHistoryId = i, .actionUserId = userId, .actionValue = 300 + i});
  }
  const std::optional event =
      Json::Object({{"payload", Common::BattleRelay::Encode(push, Common::BattleRelay::IsSwitchedOn)}}).Write();

  QuestBattleSocketClient client;
  // From the second iteration on the store already holds these values, so this mostly measures a
  // repeated update.
  for (auto _ : state) client.OnQuestSystemScheduleInfo(event);
  // Member 0 was sent 4000 + 37 * 0 = 4000. Without this check, an event that was turned away
  // early would pass for a very fast one.
  if (store.QuestBattleGuildMember.front()->hp != 4000) state.SkipWithError("the push was dropped");
}
BENCHMARK(DecodeAndApplySituation)->Unit(benchmark::kMicrosecond);

}  // namespace Varek::Net::Socket::QuestBattle

namespace Varek::Net::Socket::GvgBattle {

static void DecodeAndApplyGuildSituation(benchmark::State& state) {
  auto& store = GvgBattleDataManager::Instance();
  store.gvgBattle = MakePtr<GvgBattleValue>();
  store.gvgBattleGeneral = MakePtr<GvgBattleGeneralValue>();
  GvgBattleSystemScheduleInfoRes push;
  auto& situation = push.gvgSituationHistory.emplace();
  situation.gvgData.emplace();
  situation.general.emplace();
  situation.ultimateArt.emplace();
  situation.siege.emplace();
  push.systemAiAct.emplace();
  push.artHistory.emplace();
  push.ultimateArtHistory.emplace();
  // The guild ids 1 and 2 are those that the members below refer to.
  for (const int guild : {1, 2}) {
    store.gvgBattleGuild.push_back(MakePtr<GvgBattleGuildRecord>(GvgBattleGuildRecord{.guildDataId = guild}));
    situation.guild.push_back({.guildDataId = guild, .point = 123'456, .eternalArt = {{.artMstId = 401}}});
  }
  for (int i = 0; i < 30; i++) {
    const int userId = 100'000 + i;
    store.gvgBattleGuildMember.push_back(
        MakePtr<GvgBattleGuildMemberRecord>(GvgBattleGuildMemberRecord{.userId = userId}));
    // 1 + i / 15 puts members 0 to 14 into guild 1 and members 15 to 29 into guild 2.
    situation.member.push_back({.userId = userId, .guildDataId = 1 + i / 15, .hp = 4000 + 37 * i, .maxHp = 5000});
    push.systemAiAct->influence.push_back({.gvgHistoryId = i, .actionUserId = userId, .actionValue = 300 + i});
  }
  const std::optional event =
      Json::Object({{"payload", Common::BattleRelay::Encode(push, Common::BattleRelay::IsSwitchedOn)}}).Write();

  GvgBattleSocketClient client;
  for (auto _ : state) client.OnGvgSystemScheduleInfo(event);
  // The first member has i = 0 and so was sent exactly 4000.
  if (store.gvgBattleGuildMember.front()->hp != 4000) state.SkipWithError("the push was dropped");
}
BENCHMARK(DecodeAndApplyGuildSituation)->Unit(benchmark::kMicrosecond);

}  // namespace Varek::Net::Socket::GvgBattle

BENCHMARK_MAIN();
