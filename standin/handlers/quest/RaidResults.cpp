// What has come of the raids: results, histories, ranking and rewards.
#include "game/net/gve_out_battle/GveOutBattleApi.h"
#include "standin/quest/QuestResults.h"
#include "standin/quest/Raids.h"
#include "standin/server/Handler.h"

namespace Standin {
namespace {

using namespace Varek::Net::Http::GveOutBattle;
using Api = GveOutBattleApi;
using Korvo::BriscEmptyReq;

constexpr int rowsPerPage = 10;

// Rounds up, so a partly filled page counts: 0 rows give 0 pages, 10 give 1 and 11 give 2.
int PagesOf(size_t rows) { return static_cast<int>((rows + rowsPerPage - 1) / rowsPerPage); }

// A page counts from 0. Beyond the last it is the last one.
template <class Row>
std::vector<Row> PageOf(const std::vector<Row>& rows, int& pageNo) {
  // The corrected number goes back through the reference, so callers can report the page that is
  // really shown. With 25 rows there are pages 0 to 2, and a request for 7 becomes 2. Without rows
  // PagesOf is 0; the inner max keeps the upper bound at 0, since clamp must not get a bound below
  // its lower one.
  pageNo = std::clamp(pageNo, 0, std::max(PagesOf(rows.size()) - 1, 0));
  // The last page may be short: page 2 of 25 rows runs from 20 to 25, not to 30. Without rows both
  // ends are 0 and the copy is empty.
  const auto first = static_cast<size_t>(pageNo) * rowsPerPage, last = std::min(first + rowsPerPage, rows.size());
  return {rows.begin() + static_cast<ptrdiff_t>(first), rows.begin() + static_cast<ptrdiff_t>(last)};
}

// Works on a copy, so the stored history keeps the login times of its day while the answer carries
// the present ones. A member whose user isn't found keeps the recorded time.
GveBattleHistory Shown(World& world, GveBattleHistory battle) {
  for (JoinUser& member : battle.memberList)
    if (const auto user = FindUser(world, member.userId)) member.loginTime = user->recentLoginTime;
  return battle;
}

// --- The result of one battle

const RaidBattle* FindRaidBattle(World& world, int questDataId) {
  for (const GuildRaid& raid : world.shared.All<GuildRaid>())
    for (const RaidBattle& battle : raid.battles)
      if (battle.questDataId == questDataId) return &battle;
  return nullptr;
}

const Handler result(Api::GetResult.url, [](const GetResultReq& request, Player& player) {
  World& world = player.world;
  if (const StoredGuild* guild = GuildOf(player)) RaidOf(world, guild->Id());  // books what has just ended
  // The search comes after the booking above, as it sees only battles that already stand in a
  // raid's list. Ids of 0 or less count as no battle and are refused below.
  const RaidBattle* battle = request.questDataId > 0 ? FindRaidBattle(world, request.questDataId) : nullptr;
  if (!battle) throw ApiError(raidRefused, "That was no battle with a summoned boss.");
  // A copy, because the pointer leads into the battle list of a raid and would dangle if paying
  // changed that list. From here on only the copy is read.
  const GveBattleHistory score = battle->history;
  const auto paid = PayBattle(player, request.questDataId);
  GetResultRes answer{{paid}, paid.questMissionReward};
  answer.resultData.nextStageMstId = 0;  // somebody has to summon the next boss
  answer.gveResultHistory = {.difficultyLevel = score.difficultyLevel,
                             .clearPoint = score.clearPoint,
                             .spendSeconds = score.spendSeconds,
                             .clearTimePoint = score.clearTimePoint,
                             .activeMemberNum = score.activeMemberNum,
                             .activeMemberNumPoint = score.activeMemberNumPoint,
                             .isResistLethalArt = score.isResistLethalArt,
                             .resistLethalArtPoint = score.resistLethalArtPoint,
                             .killEnemyNum = score.killEnemyNum,
                             .killEnemyPoint = score.killEnemyPoint,
                             .surviveMemberNum = score.surviveMemberNum,
                             .surviveMemberNumPoint = score.surviveMemberNumPoint,
                             .characterBonusNum = score.characterBonusNum,
                             .characterBonusNumPoint = score.characterBonusNumPoint,
                             .point = score.point};
  return answer;
});

// --- What the guild has done

const Handler summonHistory(Api::GetSummonHistory.url, [](const GetSummonHistoryReq& request, Player& player) {
  const GuildRaid& raid = RaidOf(player.world, RequireOwnGuild(player).Id());
  // The highest page number is one less than maxPageNo, since pages count from 0 here: 23 summons
  // give maxPageNo 3 and the pages 0 to 2. PageOf then corrects answer.pageNo if the request lay
  // outside.
  GetSummonHistoryRes answer{.pageNo = request.pageNo, .maxPageNo = PagesOf(raid.summons.size())};
  answer.history = PageOf(raid.summons, answer.pageNo);
  return answer;
});

const Handler battleHistory(Api::GetBattleHistory.url, [](const GetBattleHistoryReq& request, Player& player) {
  const GuildRaid& raid = RaidOf(player.world, RequireOwnGuild(player).Id());
  GetBattleHistoryRes answer{.pageNo = request.pageNo, .maxPageNo = PagesOf(raid.battles.size())};
  // PageOf hands over copies of at most ten battles, and the loop keeps that temporary list alive
  // until it ends. Only the battles on the page have their members looked up again.
  for (const RaidBattle& battle : PageOf(raid.battles, answer.pageNo))
    answer.history.push_back(Shown(player.world, battle.history));
  return answer;
});

// --- The ranking, whose pages count from 1

RankingList RowOf(World& world, const GuildRaid& raid, int place) {
  // The guild of the raid must still exist, for the result of FindGuild is dereferenced unchecked.
  // Name, rank and master are read afresh from the guild, while the scores come from the raid.
  const auto guild = GuildDataOf(world, *FindGuild(world, raid.guildDataId));
  return {.guildDataId = raid.guildDataId,
          .ranking = place,
          .totalPoint = raid.totalScore,
          .highestPoint = raid.bestBattle.point,
          .guildName = guild.guildName,
          .currentCharacterMstId = guild.masterCharacterMstId,
          .guildRank = guild.guildRank,
          .guildLevel = guild.guildLevel,
          .joinMember = guild.joinMember,
          .highestPointTime = raid.bestBattle.createdTime,
          .userId = guild.guildMasterUserId,
          .guildMasterName = guild.masterName,
          .battleResult = Shown(world, raid.bestBattle)};
}

// Those before and behind the player's guild, on one page. One without a score sees the last ones.
RankingTopRes AroundOwn(Player& player) {
  constexpr int neighbours = 10;
  RankingTopRes answer{.pageNo = 1, .maxPageNo = 1};
  const StoredGuild* own = GuildOf(player);
  // Without a guild the answer is an empty list on page 1 of 1, not an error.
  if (!own) return answer;
  const auto guilds = RaidRankingOf(player.world);
  const int count = static_cast<int>(guilds.size());
  // A guild that isn't in the ranking gives the end of the list, so index equals count. With 30
  // guilds the loop then runs from 20 to 29 and shows places 21 to 30. A guild at index 4 gets
  // indexes 0 to 14, which are places 1 to 15.
  const int index = static_cast<int>(std::ranges::find(guilds, own->Id(), &GuildRaid::guildDataId) - guilds.begin());
  for (int i = std::max(index - neighbours, 0); i < std::min(index + neighbours + 1, count); i++)
    answer.rankingList.push_back(RowOf(player.world, *guilds[static_cast<size_t>(i)], i + 1));
  return answer;
}

const Handler ranking(Api::GetRankingTop.url, [](const RankingTopReq& request, Player& player) {
  if (request.type == static_cast<int>(GveRankingTypeEnum::Self)) return AroundOwn(player);
  const auto guilds = RaidRankingOf(player.world);
  // The request counts from 1 but PageOf from 0, so one is taken off here and added again for the
  // answer. A page number of 0 or less leads to the first page.
  int page = std::max(request.pageNo, 1) - 1;
  const auto shown = PageOf(guilds, page);
  RankingTopRes answer{.pageNo = page + 1, .maxPageNo = PagesOf(guilds.size())};
  // Starts with the number of guilds on the pages before and is raised before use. On the second
  // page, page is 1, place starts at 10 and the first row gets place 11.
  for (int place = page * rowsPerPage; const GuildRaid* raid : shown)
    answer.rankingList.push_back(RowOf(player.world, *raid, ++place));
  return answer;
});

// --- Rewards

const Handler rewards(Api::GetRewardTop.url, [](const BriscEmptyReq&, Player& player) {
  World& world = player.world;
  const StoredGuild* guild = GuildOf(player);
  // Without a guild the total is 0, so the list of rewards can still be shown, with only
  // thresholds up to 0 marked as reached.
  const int total = guild ? RaidOf(world, guild->Id()).totalScore : 0;
  GveRewardTopRes answer{.canGetReward = guild != nullptr,
                         .message = "What the total score earns comes to your presents at once.",
                         .messageRed = guild ? "Rewards for the ranking follow after the event."
                                             : "Only members of a guild can earn them."};
  // Rows that follow each other with the same ranking become one entry with several rewards: the
  // rankings 1, 1, 2 give two entries, the first with two rewards. This relies on the order of the
  // table, because only the last entry is compared; a ranking that came back later would open a
  // second entry.
  for (const auto& row : world.Master().All<RaidRankingRewardMstRecord>()) {
    if (answer.rankingReward.empty() || answer.rankingReward.back().ranking != row.ranking)
      answer.rankingReward.push_back({row.ranking});
    answer.rankingReward.back().rewardList.push_back({row.objectType, row.objectId, row.num});
  }
  // The last value tells whether the guild's total has reached the threshold. Equality is enough:
  // a total of 500 fulfils a clearPoint of 500.
  for (const auto& row : world.Master().All<RaidTotalRewardMstRecord>())
    answer.totalPointReward.push_back(
        {row.clearPoint, {row.objectType, row.objectId, row.num}, total >= row.clearPoint});
  return answer;
});

}  // namespace
}  // namespace Standin
