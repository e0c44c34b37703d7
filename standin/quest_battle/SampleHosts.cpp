/*
 * Lets sample players take the place of company in battles, both as hosts and as guests.
 * LetSamplesHost clears old battles out of the shared list, then offers LetOneHost three groups of
 * possible hosts, each of which may open one battle on a stage the player has won. LetSamplesJoin
 * works on one running battle: when IsNextDue agrees, it picks one sample player, adds them and
 * has the relay tell the room. Both do nothing while GuildLifeSettings is off.
 */
#include "engine/data/RecordJson.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/Guides.h"
#include "standin/player/Relations.h"
#include "standin/quest/Quests.h"
#include "standin/quest_battle/Battle.h"
#include "standin/relay/Relay.h"

// Without others who play, nobody would ever have a battle to join, or company in their own.
namespace Standin::QuestBattle {
namespace {

// Nobody is invited to a battle that the story wants lost.
bool IsToBeLost(World& world, int stage) {
  // The division drops the last digit of a wave's id to get its stage: wave 10123 belongs to stage
  // 1012.
  const auto& waves = world.config.One<Varek::Net::Http::Config::GetConfigRes>().failureToResultConfig;
  return std::ranges::any_of(waves, [&](const auto& each) { return each.questWaveMstId / 10 == stage; });
}

// The newest stages of the story that the player has won.
std::vector<int> StagesFor(Player& player) {
  constexpr size_t most = 6;
  std::vector<int> stages;
  for (const auto& [id, clearCount, missions, wasOnlyGuest] : player.All<StageProgress>())
    if (clearCount > 0 && player.world.Master().Find(&Varek::Data::Mst::QuestStageMstRecord::questStageMstId, id) &&
        !IsEvent(MapOfStage(player.world, id)) && !IsToBeLost(player.world, id))
      stages.push_back(id);
  // The front goes, so the last six in the order of the progress records stay: of nine stages the
  // first three are dropped.
  if (stages.size() > most) stages.erase(stages.begin(), stages.end() - most);
  return stages;
}

// Needs at least one stage, as the turn is taken modulo their number; LetSamplesHost returns early
// without any. User ids that belong to no sample player are skipped.
void LetOneHost(Player& player, const std::vector<int>& userIds, const std::vector<int>& stages) {
  World& world = player.world;
  auto& battles = world.shared.All<Battle>();
  std::vector<const SamplePlayerRecord*> hosts;
  for (const int userId : userIds)
    if (const auto* sample = world.Master().Find(&SamplePlayerRecord::userId, userId)) hosts.push_back(sample);
  const auto isHosting = [&](const SamplePlayerRecord* sample) {
    // The list is shared by all players, so a battle on a stage that this player hasn't cleared
    // doesn't count, and the group may open another.
    return std::ranges::any_of(battles, [&](const Battle& battle) {
      return battle.hostUserId == sample->userId && !battle.IsOver() && world.Now() < battle.endTime &&
             IsStageCleared(player, battle.questStageMstId);
    });
  };
  if (hosts.empty() || std::ranges::any_of(hosts, isHosting)) return;
  // Counts on the list being in order of its numbers, with the highest at the back.
  const int id = battles.empty() ? 1 : battles.back().questDataId + 1;
  const DateTime now = WholeSecond(world.Now());
  // Changes with the minute and with the battle's number. Turn 13 with six stages and four hosts
  // takes stage 1 and, as 13 * 7919 = 102947, host 3, both counted from 0.
  const auto turn = static_cast<size_t>(now.Ticks() / Engine::TimeSpan::PerMinute + id);
  Battle battle = BattleOfSample(world.Master(), stages[turn % stages.size()], *hosts[turn * 7919 % hosts.size()],
                                 UserDataOf(player).currentTotalPower, now, now.Ticks() + id);
  battle.questDataId = id;
  battle.joinStatus = static_cast<int>(Varek::QuestJoinStatus::Anyone);
  battles.push_back(std::move(battle));
}

// One comes, or all friends whom the host has chosen by name. None of them takes another's place.
bool IsNextDue(const Moment& moment) {
  constexpr int secondsBetween = 5;
  const Battle& battle = moment.battle;
  const bool areChosen = battle.joinStatus == static_cast<int>(Varek::QuestJoinStatus::SpecificFriend);
  const auto present = static_cast<int>(std::ranges::count_if(battle.party, &Fighter::IsSamplePlayer));
  const auto isSupport = [](const Fighter& each) { return each.userId >= rules.firstSupportId; };
  // The first is due 5 seconds after the start. With two sample players present, a third of the
  // chosen friends is due after 15.
  return battle.Is(QuestBattleStatus::InBattle) && AnyFights(battle.party) && (present == 0 || areChosen) &&
         std::ranges::any_of(battle.party, isSupport) &&
         moment.now >= battle.startTime.AddSeconds(secondsBetween * (1 + present));
}

}  // namespace

void LetSamplesHost(Player& player) {
  World& world = player.world;
  const auto stages = StagesFor(player);
  if (!world.config.One<GuildLifeSettings>().isOn || stages.empty()) return;
  auto& battles = world.shared.All<Battle>();
  // The last one stays, as the next has the number behind it.
  if (!battles.empty())
    std::erase_if(battles, [&, last = battles.back().questDataId](const Battle& battle) {
      // If 3, 4 and 5 have all ended without players, 3 and 4 go, 5 stays and the next battle
      // becomes 6.
      return battle.questDataId != last && battle.endTime <= world.Now() && battle.PlayerIds().empty();
    });

  std::vector<int> anybody, friends, mates;
  for (const auto& sample : world.Master().All<SamplePlayerRecord>())
    if (RelationOf(player, sample.userId) != Varek::RelationShipEnum::BLOCK) anybody.push_back(sample.userId);
  for (const int userId : player.One<Relations>().follows)
    if (AreFriends(player, userId)) friends.push_back(userId);
  if (const StoredGuild* guild = GuildOf(player))
    for (const auto& member : guild->members) mates.push_back(member.userId);
  // LetOneHost looks at the list anew for each group, so a battle just opened by a host who is
  // also a friend or guild mate serves that group too.
  for (const auto& hosts : {anybody, friends, mates}) LetOneHost(player, hosts, stages);
}

void LetSamplesJoin(World& world, Moment& moment) {
  Battle& battle = moment.battle;
  Player* host = world.Find(battle.hostUserId);
  // Before that flag players know of no co-op, and meet only their companions.
  if (!host || !world.config.One<GuildLifeSettings>().isOn || !MiniTutorialsOf(*host).t10 || !IsNextDue(moment) ||
      IsToBeLost(world, battle.questStageMstId))
    return;
  std::vector<const SamplePlayerRecord*> welcome;
  for (const auto& sample : world.Master().All<SamplePlayerRecord>())
    if (MayJoin(*host, battle.joinStatus, sample.userId) && !battle.FindPlayer(sample.userId))
      welcome.push_back(&sample);
  // Must come before the roll, whose result is used as an index into this list.
  if (welcome.empty()) return;
  const auto turn = static_cast<size_t>(battle.Roll(static_cast<int>(welcome.size())));
  // LetJoin changes the battle first, so the room hears of somebody who is already in the party.
  const QuestBattleJoinRoomMeRes news{true, JoinDataOf(LetJoin(battle, moment.master, *welcome[turn]))};
  world.relay.TellOfJoin(battle.RoomId(), "", Engine::ToJson(news).Write());
}

}  // namespace Standin::QuestBattle
