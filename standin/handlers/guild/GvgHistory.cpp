// What was done in a past battle between guilds: its log, the members, and a player's own statistics.
#include "game/model/card/CardTypes.h"
#include "game/net/guild/GuildRecords.h"
#include "game/net/gvg_out_battle/GetBattleHistoryRes.h"
#include "game/net/gvg_out_battle/GetResultRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/guild_battle/Rooms.h"
#include "standin/server/Handler.h"

namespace Standin {
namespace {

using namespace Varek::Net::Http::GvgOutBattle;
using GuildBattle::Battle;
using GuildBattle::Fighter;
using GuildBattle::Side;
using Varek::CardDetailType;
using Varek::Data::GvgOutBattle::GvgBattleHistoryRecord;
using Varek::Data::GvgOutBattle::GvgBattleHistoryType;
using Varek::Data::GvgOutBattle::GvgHistoryArtType;
using Varek::Net::Http::Guild::GvgHistoryGuildMemberListReq;
using Varek::Net::Http::Guild::GvgHistoryGuildMemberListRes;

// --- The log

// A battle that is over, as its members look back at it.
struct PastBattleView {
  // The fields are initialised in the order of their declaration, so each can build on those
  // before it: outcome gives the battle's id, the battle gives own, and own gives foe. Both
  // indexes are comparisons used as 0 or 1: if sides[1] is the player's guild, own is sides[1] and
  // foe is sides[0], otherwise the other way round. A battle number below 1 counts as 1.
  PastBattleView(Player& player, int gvgDataId, int battleNum)
      : outcome(OwnOutcome(player, {gvgDataId, std::max(battleNum, 1)})),
        battle(GuildBattle::Played(player.world, outcome.id)),
        own(battle.sides[battle.sides[1].Id() == OwnSide(player, outcome).guildDataId]),
        foe(battle.sides[&own == &battle.sides[0]]),
        userId(player.account.userId) {}

  // Whatever isn't of the own guild counts as the enemy's, so the two guild tabs together cover
  // the whole log. The tab comes from a number in the request; one that matches no case ends at
  // the last return and shows everything, like All.
  bool Holds(GvgBattleHistoryType tab, const GuildBattleLogLine& line) const {
    switch (tab) {
      case GvgBattleHistoryType::Self: return line.userId == userId;
      case GvgBattleHistoryType::MyGuild: return line.guildDataId == own.Id();
      case GvgBattleHistoryType::EnemyGuild: return line.guildDataId != own.Id();
      case GvgBattleHistoryType::Art: return line.IsOfArt();
      case GvgBattleHistoryType::All: break;
    }
    return true;
  }
  // A begun minute counts as a whole one, so 20 minutes and 30 seconds make 21. The floor of 1
  // keeps the upper bound in MinuteOf from falling below 0, which std::clamp doesn't allow.
  int Minutes() const {
    return std::max(1, static_cast<int>(std::ceil((battle.start.endTime - battle.start.startTime).TotalMinutes())));
  }
  // Counts from 0 and drops the fraction. A line written at the very end of a 20-minute battle
  // would be in minute 20, for which there is no page, so it goes into minute 19. One from before
  // the start goes into minute 0.
  int MinuteOf(const GuildBattleLogLine& line) const {
    const auto minute = static_cast<int>((line.time - battle.start.startTime).TotalMinutes());
    return std::clamp(minute, 0, Minutes() - 1);
  }
  GvgBattleHistoryRecord RecordOf(const GuildBattleLogLine& line) const {
    const auto& members = (line.guildDataId == own.Id() ? own : foe).members;
    // The actor is sought only on the side that the line names. An art without such a fighter is
    // recorded as a god's; the name is then empty, while userId still holds what the line has.
    const auto actor = std::ranges::find(members, line.userId, &Fighter::userId);
    const bool isNobodys = actor == members.end();
    const auto artType = !line.IsOfArt() ? GvgHistoryArtType::Action
                         : isNobodys     ? GvgHistoryArtType::God
                                         : GvgHistoryArtType::Art;
    std::string text = line.Text();
    // Each line break becomes two characters, a backslash and an n. The search resumes at the
    // backslash, which is no line break, so the loop moves on and ends. Only the joined text is
    // changed; the list of texts goes out as it is.
    for (size_t end = text.find('\n'); end != std::string::npos; end = text.find('\n', end))
      text.replace(end, 1, "\\n");
    return {.gvgDataId = outcome.id.gvgDataId,
            .guildDataId = line.guildDataId,
            .gvgHistoryId = line.gvgHistoryId,
            .isOwnGuild = line.guildDataId == own.Id(),
            .artType = static_cast<int>(artType),
            .userId = line.userId,
            .userName = isNobodys ? "" : actor->name,
            .readableText = std::move(text),
            .readableTextList = line.texts,
            .actTime = GuildBattle::WholeSecond(line.time)};
  }

  // Must stay declared first, because the battle and the sides are derived from it. Those are only
  // references, so a view must not outlive the battle that Played hands out.
  const GuildBattleOutcome outcome;
  const Battle& battle;
  const Side &own, &foe;
  const int userId;
};

// Arts are few: their pages have a length. Of all else a page is a minute.
const Handler history(GvgOutBattleApi::GetBattleHistoryUrl, [](const GetBattleHistoryReq& request, Player& player) {
  constexpr int artsPerPage = 50;
  const PastBattleView past(player, request.gvgDataId, request.battleNum);
  const auto tab = static_cast<GvgBattleHistoryType>(request.type);
  const bool isOfArts = tab == GvgBattleHistoryType::Art;
  // Pointers into the battle's own log: only the lines that land on the requested page are turned
  // into records.
  std::vector<const GuildBattleLogLine*> lines;
  for (const auto& line : past.battle.log)
    if (past.Holds(tab, line)) lines.push_back(&line);
  // Turns the log round, so that its last lines lead on each page and the pages of arts start from
  // the end.
  std::ranges::reverse(lines);

  GetBattleHistoryRes answer;
  const int arts = static_cast<int>(lines.size());
  // Rounds up: 120 arts give 169 / 50 = 3 pages. Without arts the division gives 0, and max turns
  // that into one empty page, which keeps the range of the clamp below valid.
  answer.gvgBattleHistoryPage = isOfArts ? std::max(1, (arts + artsPerPage - 1) / artsPerPage) : past.Minutes();
  // A page number out of range shows the first or the last page instead of failing.
  const int page = std::clamp(request.pageNo, 1, answer.gvgBattleHistoryPage);
  // Only the branch for arts advances place, so places 0 to 49 fall on page 1 and place 50 on page
  // 2. Minutes count back from the end: in a 20-minute battle minute 19 is page 1 and minute 0 is
  // page 20. A minute in which nothing happened keeps its page, which is then empty.
  for (int place = 0; const auto* line : lines)
    if (page == (isOfArts ? place++ / artsPerPage + 1 : past.Minutes() - past.MinuteOf(*line)))
      answer.gvgBattleHistory.push_back(past.RecordOf(*line));
  return answer;
});

// --- Who was there

std::vector<Varek::GvgHistoryGuildMemberModel> MembersOf(const Side& side) {
  std::vector<Varek::GvgHistoryGuildMemberModel> members;
  for (const Fighter& each : side.members)
    members.push_back({each.userId, each.name, each.characterMstId, each.level, each.totalPower, each.maxHp});
  return members;
}

const Handler members("/api/gvg_out_battle/get_battle_user_list",
                      [](const GvgHistoryGuildMemberListReq& request, Player& player) {
                        // The view puts the player's guild into A and its opponent into B,
                        // whichever side of the battle each was stored as.
                        const PastBattleView past(player, request.gvgDataId, request.battleNum);
                        const GuildTeam &own = past.own.team, &foe = past.foe.team;
                        return GvgHistoryGuildMemberListRes{.guildDataIdA = own.guildDataId,
                                                            .guildDataIdB = foe.guildDataId,
                                                            .guildDataNameA = own.guildName,
                                                            .guildDataNameB = foe.guildName,
                                                            .guildDataLevelA = own.guildLevel,
                                                            .guildDataLevelB = foe.guildLevel,
                                                            .guildDataRankA = own.guildRank,
                                                            .guildDataRankB = foe.guildRank,
                                                            .guildMemberA = MembersOf(past.own),
                                                            .guildMemberB = MembersOf(past.foe)};
                      });

// --- A player's statistics

constexpr std::array attackWeapons{CardDetailType::Sword, CardDetailType::Hammer, CardDetailType::Gun,
                                   CardDetailType::Spear, CardDetailType::Talisman};

// Leaves cardDetailType unset; ByWeapon fills it in afterwards on its own rows.
GvgUserResultInfoModel FiguresOf(const DeedTally& tally) {
  return {.totalValue = Whole(tally.total),
          .count = tally.count,
          .avgValue = static_cast<float>(tally.Average()),
          .maxValue = tally.most,
          .killCount = tally.kills,
          .avgUserNum = static_cast<float>(tally.AverageReceivers())};
}

// A card without the deed yields a fresh tally, so that callers can add it or read its total
// without a check.
DeedTally TallyOf(const CardDeeds& card, GuildDeed deed) {
  const auto found = card.deeds.find(deed);
  return found == card.deeds.end() ? DeedTally() : found->second;
}

// Merges the tallies first and derives the figures once, so the averages are those of the merged
// tally and not averages of averages.
GvgUserResultInfoModel SumOf(const GuildBattleMember& member, std::span<const GuildDeed> deeds) {
  DeedTally all;
  for (const GuildDeed deed : deeds) all.Add(member.Total(deed));
  return FiguresOf(all);
}

// Gives one row for each kind in the order of attackWeapons, even where the member has no card of
// that kind. Several cards of a kind are merged before the averages are taken.
std::vector<GvgUserResultInfoModel> ByWeapon(const GuildBattleMember& member, GuildDeed deed) {
  std::vector<GvgUserResultInfoModel> rows;
  for (const CardDetailType kind : attackWeapons) {
    DeedTally all;
    for (const CardDeeds& card : member.cards)
      if (card.cardDetailType == static_cast<int>(kind)) all.Add(TallyOf(card, deed));
    rows.push_back(FiguresOf(all));
    rows.back().cardDetailType = static_cast<int>(kind);
  }
  return rows;
}

using Effects = std::array<GuildDeed, 4>;  // on attack, magic attack, defence and magic defence
// TableOf, ByEffects and List read these by index, so both arrays must keep the same order.
constexpr Effects buffs{GuildDeed::AttackBuff, GuildDeed::MagicAttackBuff, GuildDeed::DefenceBuff,
                        GuildDeed::MagicDefenceBuff};
constexpr Effects debuffs{GuildDeed::AttackDebuff, GuildDeed::MagicAttackDebuff, GuildDeed::DefenceDebuff,
                          GuildDeed::MagicDefenceDebuff};

GvgUserResultInfoTable TableOf(const GuildBattleMember& member) {
  // Wraps each effect in a span of length 1, so that SumOf serves single effects here and all four
  // together in the totals.
  const auto each = [&](const Effects& effects) {
    return GvgUserResultInfoBuffWeapon{SumOf(member, {&effects[0], 1}), SumOf(member, {&effects[1], 1}),
                                       SumOf(member, {&effects[2], 1}), SumOf(member, {&effects[3], 1})};
  };
  constexpr std::array damage{GuildDeed::Damage}, points{GuildDeed::GuildPoint}, recovery{GuildDeed::Recovery};
  GvgUserResultInfoTable table{.total = {SumOf(member, damage), SumOf(member, points), SumOf(member, buffs),
                                         SumOf(member, debuffs), SumOf(member, recovery)},
                               .attackWeapon = {ByWeapon(member, damage[0]), ByWeapon(member, points[0])},
                               .buffWeapon = each(buffs),
                               .debuffWeapon = each(debuffs),
                               .recoveryWeapon = SumOf(member, recovery)};
  auto& life = table.total.guildPoint;
  life.totalValue = Whole(member.guildPoint);  // as the ranking has it
  // The average has to follow the replaced total: 1000 points in 4 deeds give 250. With a count of
  // 0 there is nothing to divide by, and the average from the tally stays.
  if (life.count) life.avgValue = static_cast<float>(life.totalValue) / static_cast<float>(life.count);
  return table;
}

// Ranks a member's weapons by their deeds, and lists those that occur.
struct WeaponRankings {
  // Held by reference, so the member must outlive this object. Without a constructor the struct
  // can be filled by braces, with the member alone or with the effects as well.
  const GuildBattleMember& member;
  const Effects& effects = buffs;
  GvgUserResultInfoWeapon weapon{};

  // Besides returning the ranking it adds the ranked cards to weapon.cardList, so the calls made
  // on one object build up a common list.
  std::vector<GvgUserResultInfoRankData> By(GuildDeed deed, std::span<const CardDetailType> kinds = {}) {
    constexpr size_t mostRanked = 10;
    std::vector<std::pair<int64_t, const CardDeeds*>> order;
    // Cards that did nothing of this deed, or whose cardMstId is 0, get no place.
    for (const CardDeeds& card : member.cards)
      if (const int64_t total = TallyOf(card, deed).total; total > 0 && card.cardMstId && IsOf(kinds, card))
        order.emplace_back(total, &card);
    // Only the totals are compared, and cards with equal totals stay in the member's own order.
    std::ranges::stable_sort(order, std::greater(), &std::pair<int64_t, const CardDeeds*>::first);
    // Cut before the loop below, which would otherwise also list cards that have no place.
    if (order.size() > mostRanked) order.resize(mostRanked);
    std::vector<GvgUserResultInfoRankData> ranking;
    for (const auto& [total, card] : order) {
      // The size is read before the card is added, so the first gets 1. Equal totals don't share a
      // place: 300, 300 and 120 rank as 1, 2 and 3.
      ranking.push_back({card->cardMstId, static_cast<int>(ranking.size()) + 1});
      List(*card);
    }
    return ranking;
  }
  // The fields are named by the stat concerned, so with debuffs as the effects weapon.attack ranks
  // what lowered attack.
  void ByEffects() {
    weapon.attack = By(effects[0]);
    weapon.magicAttack = By(effects[1]);
    weapon.defence = By(effects[2]);
    weapon.magicDefence = By(effects[3]);
  }

 private:
  // No kinds means no restriction, which is what By passes on by default.
  static bool IsOf(std::span<const CardDetailType> kinds, const CardDeeds& card) {
    return kinds.empty() || std::ranges::count(kinds, static_cast<CardDetailType>(card.cardDetailType));
  }
  void List(const CardDeeds& card) {
    // A card can stand in several rankings but is listed once, with figures for all the deeds
    // below and not just the one that brought it here.
    if (std::ranges::count(weapon.cardList, card.cardMstId, &GvgUserResultInfoRankCardModel::cardMstId)) return;
    const auto figures = [&](GuildDeed deed) { return FiguresOf(TallyOf(card, deed)); };
    weapon.cardList.push_back({.cardMstId = card.cardMstId,
                               .skillLevel = card.skillLevel,
                               .damage = figures(GuildDeed::Damage),
                               .guildPoint = figures(GuildDeed::GuildPoint),
                               .attack = figures(effects[0]),
                               .magicAttack = figures(effects[1]),
                               .defence = figures(effects[2]),
                               .magicDefence = figures(effects[3]),
                               .recovery = figures(GuildDeed::Recovery)});
  }
};

GvgUserResultInfoWeapon AttackRankingsOf(const GuildBattleMember& member) {
  using Weapon = GvgUserResultInfoWeapon;
  WeaponRankings ranked{member};
  // All seven rankings are made on one object, so their cards gather in a single cardList.
  ranked.weapon.damage = ranked.By(GuildDeed::Damage, attackWeapons);
  ranked.weapon.guildPoint = ranked.By(GuildDeed::GuildPoint, attackWeapons);
  // Entry i must be the field for attackWeapons[i], since the loop pairs the two arrays by index.
  constexpr std::array lists{&Weapon::sword, &Weapon::hammer, &Weapon::gun, &Weapon::spear, &Weapon::talisman};
  for (size_t i = 0; i < lists.size(); i++)
    ranked.weapon.*lists[i] = ranked.By(GuildDeed::Damage, {&attackWeapons[i], 1});
  return ranked.weapon;
}

GvgUserResultInfoRanking RankingsOf(const GuildBattleMember& member) {
  // Separate objects keep the card lists apart, one for each part of the answer. Only lowering
  // reads the debuffs. The points here cover cards of every kind, those in AttackRankingsOf just
  // the attack weapons.
  WeaponRankings points{member}, raising{member}, lowering{member, debuffs}, healing{member};
  points.weapon.guildPoint = points.By(GuildDeed::GuildPoint);
  raising.ByEffects();
  lowering.ByEffects();
  healing.weapon.recovery = healing.By(GuildDeed::Recovery);
  return {AttackRankingsOf(member), points.weapon, raising.weapon, lowering.weapon, healing.weapon};
}

// Nothing but zeros for who wasn't in the battle.
const Handler statistics(GvgOutBattleApi::GetUserResultInfoUrl, [](const GetUserResultInfoReq& request,
                                                                   Player& player) {
  const GuildBattleOutcome outcome = OwnOutcome(player, {request.gvgDataId, std::max(request.battleNum, 1)});
  const auto* found = OwnSide(player, outcome).Find(player.account.userId);
  // A copy that lives until the handler returns, so the references held by the rankings stay
  // valid. A player who isn't found goes through the same code with a default member.
  const GuildBattleMember member = found ? *found : GuildBattleMember();
  return GetUserResultInfoRes{TableOf(member), RankingsOf(member)};
});

}  // namespace
}  // namespace Standin
