// The raids up to their battles.
#include "standin/quest/Raids.h"

#include "game/model/common/Mapped.h"
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "game/net/quest_battle/QuestBattleCalls.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "standin/quest_battle/Battle.h"
#include "standin/server/Handler.h"

namespace Standin {
namespace {

using namespace Varek::Net::Http::GveOutBattle;
using Api = GveOutBattleApi;
using Engine::DateTime;
using Korvo::BriscEmptyReq;

// Only the first row of the settings counts. An empty table makes at() throw, so callers never get
// a reference to nothing.
const RaidSettingMstRecord& SettingOf(World& world) { return world.Master().All<RaidSettingMstRecord>().at(0); }

// Sleep goes before everything else: while the bosses sleep the button is locked, even if the
// guild has summoned one.
int ButtonStatusOf(World& world, const GuildRaid& raid) {
  using enum SummonButtonStatus;
  if (DoBossesSleep(world)) return static_cast<int>(locked);
  return static_cast<int>(HasSummoned(raid) ? bossExist : normal);
}

const Handler eventTop(Api::GetEventTop.url, [](const BriscEmptyReq&, Player& player) {
  World& world = player.world;
  const RaidEvent event = RaidEventOf(world);
  GetEventTopRes answer{.eventId = event.eventId,
                        .eventStatus = static_cast<int>(event.status),
                        .openPeriod = {event.startTime, event.endTime},
                        .summonButtonLockMessage = "The bosses sleep from 4 to 6 (Japan time).",
                        .assetBundleName = "gve_banner",
                        .resourceName = "RaidBanner",
                        .collectAreaMstId = SettingOf(world).collectAreaMstId};
  // A player without a guild still gets the event and its period, but summonButtonStatus and
  // guildInfo keep their defaults.
  if (const StoredGuild* guild = GuildOf(player)) {
    const GuildRaid& raid = RaidOf(world, guild->Id());
    answer.summonButtonStatus = ButtonStatusOf(world, raid);
    answer.guildInfo = {guild->Id(), guild->data.guildName, {}, {SettingOf(world).useItemMstId, raid.materials}};
    // Has to follow the line above, which replaces guildInfo as a whole and would wipe out a score
    // set earlier.
    answer.guildInfo.scoreInfo = RaidScoreOf(world, guild->Id());
  }
  return answer;
});

// Where the player stands in a battle, and who else is there.
void AddBattle(Player& player, QuestBattle::Battle& battle, StageInfo& row) {
  // Null if the player hasn't joined this battle. They then see it as started, like a fighter who
  // is still in it; only one who is done sees retirement.
  const auto* own = battle.FindPlayer(player.account.userId);
  row.stageStatus = static_cast<int>(own && own->isDone ? SummonStatus::retirement : SummonStatus::started);
  // The member list below and the count after it differ on purpose: of three players with one
  // retired, userList names two while currentUserNum stays 3. Fighters who aren't players are in
  // neither.
  row.battleStartTime = battle.startTime;
  for (const auto& fighter : battle.party)
    if (fighter.isPlayer && !fighter.isRetire) row.userList.push_back(RaidMemberOf(player.world, fighter));
  // Who has given up keeps their rank.
  row.currentUserNum = static_cast<int>(std::ranges::count_if(battle.party, &QuestBattle::Fighter::isPlayer));
}

// Builds the row in stages, where later facts overrule earlier ones. An empty place is finished at
// once, a summoned boss makes the status opened, and a battle found for the place turns that into
// started or retirement.
StageInfo RowOf(Player& player, const StoredGuild& guild, const GuildRaid& raid, const RaidPlace& place) {
  World& world = player.world;
  StageInfo row{.maxUserNum = raidPartySize};
  // A stage id of 0 marks a place without a boss. Such a row carries just the party size and
  // whether summoning is possible now.
  if (!place.questStageMstId) {
    row.stageStatus = static_cast<int>(IsSummoningClosed(world) ? SummonStatus::canNotSummon : SummonStatus::none);
    return row;
  }
  // The stage of a filled place must have a row among the raid bosses, since the result is
  // dereferenced without a check.
  const auto& boss = *world.Master().Find(&RaidBossMstRecord::questStageMstId, place.questStageMstId);
  row.orderNo = SummonNumberOf(raid, place);
  row.stageStatus = static_cast<int>(SummonStatus::opened);
  row.questAreaMstId = StageOf(world, place.questStageMstId).questAreaMstId;
  row.questStageMstId = place.questStageMstId;
  row.openUserName = place.openUserName;
  row.clearScore = boss.clearScore;
  row.difficultyLevel = boss.difficultyLevel;
  // Both lists start equal, then the owned one loses the characters for which FindJob finds
  // nothing. With bonuses for 1, 2 and 3 and a player who has only 2, the owned list ends as 2
  // alone.
  row.bonusCharacterMstIds = row.ownedBonusCharacterMstIds = boss.bonusCharacterMstIds;
  std::erase_if(row.ownedBonusCharacterMstIds, [&](int id) { return !FindJob(player, id); });
  row.characterBonusPoint = boss.characterBonusPoint;
  row.activeMemberNum = ActiveMembersOf(world, guild);
  // Without a battle for this place the row keeps the status opened and an empty member list.
  if (auto* battle = QuestBattle::FindBattle(world, place.questDataId)) AddBattle(player, *battle, row);
  return row;
}

const Handler summonTop(Api::GetSummonTop.url, [](const BriscEmptyReq&, Player& player) {
  World& world = player.world;
  const StoredGuild& guild = RequireOwnGuild(player);
  const GuildRaid& raid = RequireRaid(player);
  const RaidSettingMstRecord& setting = SettingOf(world);
  GetSummonTopRes answer{.guildItemInfo = {setting.useItemMstId, raid.materials}, .boostInfo = setting.boostInfo};
  // Lists the bosses that can be chosen, straight from the master table and whatever the guild has
  // summoned. The guild's own places follow separately in stageInfoList, empty ones included.
  answer.questStageList = Varek::Mapped(world.Master().All<RaidBossMstRecord>(), [&](const auto& boss) {
    return SummonStageInfo{.questAreaMstId = StageOf(world, boss.questStageMstId).questAreaMstId,
                           .questStageMstId = boss.questStageMstId,
                           .clearScore = boss.clearScore,
                           .useItemMstId = setting.useItemMstId,
                           .requiredItemNum = boss.requiredItemNum,
                           .difficultyLevel = boss.difficultyLevel};
  });
  for (const RaidPlace& place : raid.places) answer.stageInfoList.push_back(RowOf(player, guild, raid, place));
  answer.scoreInfo = RaidScoreOf(world, guild.Id());
  return answer;
});

const Handler summon(Api::ExecuteSummon.url,
                     [](const ExecuteSummonReq& request, Player& player) { return Summon(player, request); });

const Handler enter(Api::InitializeStage.url, [](const GveBattleInitializeStageReq& request, Player& player) {
  // Entering has to come first: the next line dereferences the player's battle, so there must be
  // one by then. The user data is read last and thus shows the state after entering.
  const int status = EnterRaidBattle(player, request);
  const auto& battle = *QuestBattle::BattleOf(player);
  return QuestBattle::QuestBattleInitializeStageRes{
      status, QuestBattle::QuestBattleRoomValue{{}, battle.questDataId, 1, battle.questStageMstId}, UserDataOf(player)};
});

}  // namespace
}  // namespace Standin
