/*
 * Counts what is found for the collecting event in weekly rounds and gives rewards as points are
 * reached. A player's finds go into their own Collected row and into the GuildCollected row of
 * their guild, while those of members without an account are worked out from the time whenever a
 * total is needed. CollectedBy first brings a player's row up to date with their guild, then
 * GiveReached compares the totals with the reward table. KeepCollected turns worked-out finds into
 * stored ones before a member leaves.
 */
#include "standin/guild/GuildCollections.h"

#include <algorithm>

#include "game/model/common/Mapped.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"

namespace Standin {

using namespace Varek;

namespace {

constexpr int daysOfRound = 7, daysBeforeFirstMonday = 4;  // from 1970 on
constexpr int roundsKept = 2;

// What a player has found in a week.
struct Collected {
  int round{}, total{};
  int guildDataId{}, inGuild{};  // since they joined it
  bool hasChangedGuild{};
  std::vector<int> givenRewardIds;
  RECORD(Collected, round, total, guildDataId, inGuild, hasChangedGuild, givenRewardIds)
};

// What players have found for a guild; it stays when they leave.
struct GuildCollected {
  int round{}, guildDataId{}, total{};
  RECORD(GuildCollected, round, guildDataId, total)
};

// 1 January 1970 was a Thursday, so round 0 begins on Monday the 5th and round 1 on the 12th.
DateTime BeginOf(int round) { return DateTime(1970, 1, 1).AddDays(daysBeforeFirstMonday + round * daysOfRound); }
// Only whole days count: 13.9 days after round 0 began become 13, and 13 / 7 is round 1.
int RoundAt(DateTime time) { return static_cast<int>((time - BeginOf(0)).TotalDays()) / daysOfRound; }

template <class Row>
void KeepLast(std::vector<Row>& rows, int round) {
  std::erase_if(rows, [=](const Row& row) { return row.round <= round - roundsKept; });
}

// Which guild the player is in, if they were already at that time.
int GuildIdAt(Player& player, DateTime time) {
  auto* guild = GuildOf(player);
  return guild && player.world.Past(guild->FindMember(player.account.userId)->joinTime) < time ? guild->Id() : 0;
}

// Finds or makes the player's row for the round and settles which guild it belongs to. The
// reference leads into the player's list, so a later call that adds or drops rows can end it.
Collected& CollectedBy(Player& player, int round) {
  auto& all = player.All<Collected>();
  KeepLast(all, RoundAt(player.world.Now()));
  const auto found = std::ranges::find(all, round, &Collected::round);
  auto& own = found != all.end() ? *found : all.emplace_back(Collected{.round = round});
  // Membership is asked for the end of the round. For this week that lies ahead, so whoever is in
  // a guild now counts; for last week, only who joined before it ended.
  const int guild = GuildIdAt(player, BeginOf(round + 1));
  // In a past round, 0 leaves the row with the guild it had, so leaving later takes nothing from
  // it; in the present round, 0 clears it. A first guild isn't a change, as the old id was 0.
  if (own.guildDataId != guild && (guild || round == RoundAt(player.world.Now()))) {
    own.hasChangedGuild |= own.guildDataId != 0;
    own.guildDataId = guild;
    own.inGuild = 0;
  }
  return own;
}

// A member without an account finds some each day.
int FoundByItself(World& world, const GuildUserDataRecord& member, int round) {
  const DateTime begin = std::max(BeginOf(round), world.Past(member.joinTime));
  const DateTime end = std::min(BeginOf(round + 1), world.Now());
  // Worked out from times and userId alone, so nothing need be stored. userId 10 gives 70 % 23 =
  // 1, thus 5 a day and 17 after 3.5 days. The max turns a join after the round's end into 0.
  return static_cast<int>(std::max(0.0, (end - begin).TotalDays()) * (4 + member.userId * 7 % 23));
}

GuildEventUserDataRecord RowOf(Player& player, const GuildMemberInfo& member, int round) {
  World& world = player.world;
  const auto& user = member.userData;
  Player* real = world.Find(user.userId);
  const int points = real ? CollectedBy(*real, round).inGuild : FoundByItself(world, member.guildUserData, round);
  return {.name = user.name,
          .userId = user.userId,
          .playerId = user.playerId,
          .currentCharacterMstId = user.gvgCharacterMstId,
          .level = user.level,
          .currentTotalPower = member.totalPower,
          .recentLoginTime = user.recentLoginTime,
          .point = points,
          .pointRaw = points,
          .isMine = user.userId == player.account.userId};
}

int TotalOf(World& world, StoredGuild& guild, int round) {
  int total = 0;
  for (const auto& row : world.shared.All<GuildCollected>())
    if (row.round == round && row.guildDataId == guild.Id()) total += row.total;
  for (const auto& member : guild.members)
    if (!world.Find(member.userId)) total += FoundByItself(world, member, round);
  return total;
}

void GiveReached(Player& player, Collected& own) {
  auto* guild = FindGuild(player.world, own.guildDataId);
  const int guildTotal = guild ? TotalOf(player.world, *guild, own.round) : 0;
  // After a change, 19 finds in the new guild bring none of its rewards, and 20 bring all that are
  // reached. Rewards for the player's own finds go by total, which a change leaves alone.
  const bool sharesGuilds = !own.hasChangedGuild || own.inGuild >= collectedAfterChange;
  for (const auto& reward : player.world.Master().All<GuildCollectionRewardMstRecord>()) {
    const int id = reward.guildCollectionRewardMstId, points = reward.isGuild ? guildTotal : own.total;
    if (points < reward.clearPoint || std::ranges::count(own.givenRewardIds, id) || (reward.isGuild && !sharesGuilds))
      continue;
    own.givenRewardIds.push_back(id);
    PutPresent(player, reward.objectType, reward.objectId, reward.num,
               reward.isGuild ? "From the guild's collection" : "For your finds of the week");
  }
}

void CountForGuild(World& world, int round, int guildDataId, int num) {
  auto& guilds = world.shared.All<GuildCollected>();
  KeepLast(guilds, round);
  const auto found = std::ranges::find_if(
      guilds, [&](const auto& row) { return row.round == round && row.guildDataId == guildDataId; });
  if (found != guilds.end())
    found->total += num;
  else
    guilds.push_back({round, guildDataId, num});
}

}  // namespace

// Call it once, just before the member is removed: from then on TotalOf no longer works out their
// finds and has only this stored sum. While they are still listed, both would be added together.
void KeepCollected(World& world, const GuildUserDataRecord& member) {
  if (world.Find(member.userId)) return;  // theirs was counted as they found it
  const int round = RoundAt(world.Now());
  for (const int each : {round - 1, round})
    CountForGuild(world, each, member.guildDataId, FoundByItself(world, member, each));
}

void GiveCollected(Player& player) {
  const int round = RoundAt(player.world.Now());
  for (const int each : {round - 1, round}) GiveReached(player, CollectedBy(player, each));
}

void CountCollected(Player& player, int questAreaMstId, int itemMstId, int num) {
  World& world = player.world;
  const auto& event = world.Master().All<GuildCollectionMstRecord>().at(0);
  if (num < 1 || itemMstId != event.itemMstId || !std::ranges::count(event.questAreaMstIds, questAreaMstId)) return;
  const int round = RoundAt(world.Now());
  Collected& own = CollectedBy(player, round);
  own.total += num;
  if (own.guildDataId) {
    own.inGuild += num;
    CountForGuild(world, round, own.guildDataId, num);
  }
  GiveReached(player, own);
}

GuildEventDataRes CollectionOf(Player& player, int weeksAgo) {
  World& world = player.world;
  const auto& event = world.Master().All<GuildCollectionMstRecord>().at(0);
  // Older rounds are dropped, so 5 weeks ago becomes 1, and a negative number means this week.
  const int round = RoundAt(world.Now()) - std::clamp(weeksAgo, 0, roundsKept - 1);
  auto* guild = GuildOf(player);
  Collected& own = CollectedBy(player, round);
  GuildEventDataRes answer{.medalItemMstId = event.itemMstId,
                           .guildTotalPoint = guild ? TotalOf(world, *guild, round) : 0,
                           .userTotalPoint = own.total,
                           .howToPlayAnnounceMstId = event.announceMstId,
                           .pointItemTextType = event.pointItemTextType,
                           .isGuildRewardText = true};
  // Gives before the lists are made, because isClear is read from givenRewardIds: what is reached
  // just now already shows as clear.
  GiveReached(player, own);
  for (const auto& reward : world.Master().All<GuildCollectionRewardMstRecord>())
    (reward.isGuild ? answer.guildRewardList : answer.userRewardList)
        .push_back({.objectType = reward.objectType,
                    .objectId = reward.objectId,
                    .num = reward.num,
                    .clearPoint = reward.clearPoint,
                    .isClear = std::ranges::count(own.givenRewardIds, reward.guildCollectionRewardMstId) > 0});
  if (guild)
    answer.guildUserDataList =
        Mapped(MembersOf(world, *guild), [&](const auto& member) { return RowOf(player, member, round); });
  return answer;
}

}  // namespace Standin
