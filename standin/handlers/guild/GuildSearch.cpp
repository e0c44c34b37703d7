/*
 * Answers the game's requests for guild search, guild ranking and invitations, with each Handler
 * tying a url to a function of the request and the asking player. Searches share one path:
 * GuildsWhere or PlayersWhere collects the entries that pass a predicate, partitions or stable
 * sorts move the preferred ones up, and AtMost cuts the list last. The ranking sorts in the same
 * way but hands out pages. Invitations live in the guild's own invited list, which invite extends,
 * withdraw and decline shorten, and PlayersWhere reads to leave those players out. To accept one,
 * a player must first have it, then pass CheckAdmission, and then goes through Join.
 */
#include <algorithm>
#include <limits>

#include "engine/data/Text.h"
#include "game/config/guild/GuildDefine.h"
#include "game/data/user/LanguageUserCode.h"
#include "game/model/guild/GuildRankingModels.h"
#include "game/net/guild/GuildInvitationApi.h"
#include "game/net/guild/GuildSearchApi.h"
#include "game/net/ranking/RankingApi.h"
#include "standin/Sentences.h"
#include "standin/guild/Departure.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/AllPlayers.h"
#include "standin/player/Notifications.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

// How players find guilds and guilds find players: searches, invitations and the ranking.
namespace Standin {
namespace {

using namespace Varek;
using Wishes = std::optional<std::vector<int>>;

// Who wishes for nothing takes anything.
bool Suits(int wish, int value) { return wish < 1 || wish == value; }
// A list that is missing and a list that is empty both accept every value; otherwise one equal
// entry is enough.
bool Suits(const Wishes& wishes, int value) { return !wishes || wishes->empty() || std::ranges::count(*wishes, value); }
// For values kept as a bit mask: wish n stands for bit n - firstNumber, and one matching bit is
// enough. With firstNumber 1, wish 3 tests bit 2, so a mask of 4 suits.
bool SuitsMask(const Wishes& wishes, unsigned mask, int firstNumber) {
  return !wishes || wishes->empty() || std::ranges::any_of(*wishes, [&](unsigned wish) {
    // The subtraction is unsigned, so a wish below firstNumber wraps to a huge number and fails
    // the test against 32. That test must come first, as a shift by 32 or more is undefined.
    return wish - firstNumber < 32 && mask >> (wish - firstNumber) & 1;
  });
}

// Cuts from the end, so callers must have put the list in its final order before. A shorter list
// stays as it is.
template <class T>
std::vector<T> AtMost(int count, std::vector<T> list) {
  if (std::ssize(list) > count) list.resize(count);
  return list;
}

// The best first.
std::vector<GuildDataRecord> GuildsWhere(World& world, const std::function<bool(const GuildDataRecord&)>& holds) {
  std::vector<GuildDataRecord> found;
  for (const StoredGuild& guild : GuildsOf(world))
    if (auto data = GuildDataOf(world, guild); holds(data)) found.push_back(std::move(data));
  // Ascending, so ranking 1 comes before ranking 2. Callers reorder with stable algorithms, which
  // leaves this order as the tie-break among equals.
  std::ranges::sort(found, {}, &GuildDataRecord::ranking);
  return found;
}

// The game's field for it takes no spaces.
std::string PlainName(const std::string& name) { return ToUpper(Replace(name, " ", "")); }

// A name overrides all other wishes, even the one for recruiting guilds, so a guild that takes
// nobody can still be found by name. Part of the name is enough, and case and spaces don't count.
// Without a name, every criterion must hold.
bool Matches(const GuildSearchReq& wish, const GuildDataRecord& guild) {
  // Numbered from 1, because a single wish below 1 means no wish.
  constexpr int atOnce = 1, byApproval = 2;
  if (wish.guildName) return PlainName(guild.guildName).find(PlainName(*wish.guildName)) != std::string::npos;
  return guild.isRecruit && SuitsMask(wish.gvgTimeType, guild.gvgTimeType, 0) &&
         Suits(wish.subscriptionStyleType, guild.subscriptionStyleType) &&
         Suits(wish.subscriptionGvgJoinType, guild.subscriptionGvgJoinType) &&
         SuitsMask(wish.subscriptionActionType, guild.subscriptionActionType, 1) &&
         Suits(wish.guildRankList, guild.guildRank) &&
         Suits(wish.subscriptionAutoAcceptType, guild.isAutoAccept ? atOnce : byApproval) &&
         Suits(wish.guildLanguageUserCodeList, guild.guildLanguageUserCode) &&
         Suits(wish.guildCountryCodeList, guild.guildCountryCode);
}

const Handler search(GuildSearchApi::GuildSearch.url, [](const GuildSearchReq& request, Player& player) {
  auto guilds = GuildsWhere(player.world, [&](const auto& guild) { return Matches(request, guild); });
  if (request.guildName)  // whoever was told the whole name looks for that guild
    std::ranges::stable_partition(
        guilds, [&](const auto& guild) { return PlainName(guild.guildName) == PlainName(*request.guildName); });
  // The cut comes after the partition, so a guild with exactly the wanted name isn't lost behind
  // better ranked ones that merely contain it.
  return GuildSearchRes{AtMost(GuildConfigOf(player.world).guildSearchResultNum, std::move(guilds))};
});

// Guilds with room that would take the player. Those come first that fight now or next, as the clock of players without
// a guild counts down to that, of them who take everybody at once, and of these who speak the player's language, or
// else English. The others are those that fight in the most of the groups of slots: at lunch and in the evening.
const Handler recommend(GuildSearchApi::GuildRecommendSearch.url, [](const GuildRecommendSearchReq& request,
                                                                     Player& player) {
  World& world = player.world;
  // Null for a player without a guild; the filter below tests for that before it compares ids.
  const StoredGuild* own = GuildOf(player);
  const int power = PowerForGuilds(UserDataOf(player));
  auto guilds = GuildsWhere(world, [&](const auto& guild) {
    return guild.isRecruit && guild.joinMember < guild.maxMember && !(own && own->Id() == guild.guildDataId) &&
           LeastPowerOf(world, RequireGuild(world, guild.guildDataId)) <= power;
  });
  const auto slots = SlotsOn(world, world.Now());
  // The first slot that isn't over yet, so one in progress counts as well as one still to come.
  // This relies on the slots being in order of time.
  const auto coming = std::ranges::find_if(slots, [&](const SlotTimes& slot) { return slot.end > world.Now(); });
  // Once the day's last slot is over, the count starts again at slot 0. The index doubles as a bit
  // number below: if the third slot is the coming one, next is 2 and bit 2 of the guild's slots is
  // tested.
  const auto next = coming == slots.end() ? 0 : coming - slots.begin();
  const int language = GuildSettingsOf(player).guildLanguageUserCode;
  constexpr int english = static_cast<int>(Quarn::LanguageUserCode::ENGLISH);
  std::ranges::stable_sort(guilds, std::greater(), [&](const GuildDataRecord& guild) {
    const bool isNext = SlotsInForce(RequireGuild(world, guild.guildDataId)) >> next & 1;
    // Each string is a comma-separated list of mask values, and counts once however many of them
    // the guild shares. For a guild with mask 6, the group "1,2,4" adds one and the group "8,16"
    // adds none. Text that isn't a number becomes 0 and matches nothing.
    const auto groups = std::ranges::count_if(request.gvgTimeTypeList, [&](const std::string& group) {
      return std::ranges::any_of(Split(group, ","),
                                 [&](const auto& bit) { return ParseInt(bit).value_or(0) & guild.gvgTimeType; });
    });
    const auto speaks = [&](int code) { return isNext && guild.guildLanguageUserCode == code; };
    // Compared from left to right with the greater first, so a later field decides only between
    // guilds equal in all earlier ones. The middle three are false for a guild that doesn't fight
    // next, which leaves those guilds to be ordered by groups alone, and then by ranking.
    return std::tuple(isNext, isNext && guild.isAutoAccept, speaks(language), speaks(english), groups);
  });
  return GuildSearchRes{AtMost(GuildConfigOf(world).guildSearchResultNum, std::move(guilds))};
});

// --- The ranking

DateTime StartOfPeriod(GuildRankingModel::PeriodType period, DateTime day) {
  using enum GuildRankingModel::PeriodType;
  // A value outside the three, which a cast from the request can produce, passes through the
  // switch and is treated like DayRanking.
  switch (period) {
    // Counts the days back to Monday, with Sunday as 0: Wednesday is 3, and (3 + 6) % 7 gives 2
    // days back; Sunday gives 6, Monday 0.
    case WeekRanking: return day.AddDays(-((static_cast<int>(day.DayOfWeek()) + 6) % 7));  // since Monday
    // On the 17th this goes back 16 days, to the 1st.
    case MonthRanking: return day.AddDays(1 - day.Day());
    case DayRanking: break;
  }
  return day;
}

// Until its first battle is over nobody has a point, and the period before is shown.
std::map<int, GuildTally> TalliesOf(World& world, GuildRankingModel::PeriodType period) {
  const DateTime start = StartOfPeriod(period, world.Now().Date());
  auto tallies = TalliesSince(world, start);
  // The day before a period's start lies in the period before, whatever its length: from 1 March
  // it is the last day of February, which leads to 1 February. The second tally needs no end date,
  // since the first has just shown that nothing was counted from start onwards.
  return tallies.empty() ? TalliesSince(world, StartOfPeriod(period, start.AddDays(-1))) : tallies;
}

// Makes one row of the ranking. The power is summed afresh over the members, so this is called
// just for the guilds on the page asked for.
Data::Ranking::GuildRankingDataRecord RankedGuild(World& world, const GuildDataRecord& guild, const GuildTally& tally) {
  int power = 0;
  for (const auto& member : MembersOf(world, RequireGuild(world, guild.guildDataId))) power += member.totalPower;
  // Points are counted in 64 bits but sent as an int, so a larger total is held at the greatest
  // int instead of turning into a wrong number.
  return {.guildPoint = static_cast<int>(std::min<int64_t>(tally.points, std::numeric_limits<int>::max())),
          .guildDataId = guild.guildDataId,
          .guildName = guild.guildName,
          .guildLevel = guild.guildLevel,
          .gvgWin = tally.wins,
          .gvgLose = tally.defeats,
          .gvgDraw = tally.draws,
          .memberNum = guild.joinMember,
          .guildMasterName = guild.masterName,
          .totalPower = power,
          .guildMasterUserId = guild.guildMasterUserId,
          .guildMasterCharacterMstId = guild.masterCharacterMstId,
          .guildCountryCode = guild.guildCountryCode};
}

// Guilds of one rank, by what they have won in the battles of the period. The player's own finds its place among those
// of any country.
const Handler ranking(RankingApi::GuildRanking.url, [](const GuildRankingReq& request, Player& player) {
  constexpr int perPage = GuildDefine::maxRankingListItemPerPage;
  World& world = player.world;
  // Not const, because the lookups below use operator[], which adds an empty tally for a guild
  // that has not fought in the period. Such guilds stay in the list, behind those with points.
  auto tallies = TalliesOf(world, static_cast<GuildRankingModel::PeriodType>(request.type));
  const bool isAroundOwn = request.mode == static_cast<int>(GuildRankingModel::ModeType::SelfRanking);
  // Stays null unless the page around the player's own guild is wanted, so the exception from the
  // country filter applies in that mode alone.
  const StoredGuild* const own = isAroundOwn ? GuildOf(player) : nullptr;
  // A negative country code means all countries. The own guild is excused from the country but not
  // from the rank: if the request names another rank, it isn't in the list.
  auto guilds = GuildsWhere(world, [&](const auto& guild) {
    return guild.guildRank == request.rank &&
           (request.countryCode < 0 || guild.guildCountryCode == request.countryCode ||
            (own && own->Id() == guild.guildDataId));
  });
  std::ranges::stable_sort(guilds, std::greater(),
                           [&](const auto& guild) { return tallies[guild.guildDataId].points; });
  const int count = std::ssize(guilds);
  // Rounds up, so that a partly filled last page counts: with 50 to a page, 101 guilds make 3
  // pages, and no guilds make 0.
  GuildRankingRes answer{.pageNo = request.pageNo, .maxPageNo = (count + perPage - 1) / perPage};
  if (isAroundOwn) {
    const auto place = std::ranges::find(guilds, own ? own->Id() : 0, &GuildDataRecord::guildDataId);
    // Pages count from 1 and places from 0: with 50 to a page, place 49 is on page 1 and place 50
    // on page 2. Page 0 says that the own guild wasn't found, and leads to the early return below.
    answer.pageNo = place == guilds.end() ? 0 : 1 + (place - guilds.begin()) / perPage;
  }
  // A page out of range gets an answer with maxPageNo but with the list of rows left unset. With
  // no guilds at all this holds for every page.
  if (answer.pageNo < 1 || answer.pageNo > answer.maxPageNo) return answer;
  auto& rows = answer.guildRankingDataList.emplace();
  // With 50 to a page, page 2 covers places 50 to 99, or fewer if the guilds run out.
  for (int place = (answer.pageNo - 1) * perPage; place < std::min(count, answer.pageNo * perPage); place++)
    rows.push_back(RankedGuild(world, guilds[place], tallies[guilds[place].guildDataId]));
  return answer;
});

// --- Invitations

bool HasNoGuild(const GuildInvitationList& entry) { return entry.guildName.empty(); }

// Of those who want to be found, and whom the player's guild has neither admitted nor invited. Who has no guild comes
// first, as most others will stay where they are; of these each day begins with others. Last are those who have
// declined.
std::vector<GuildInvitationList> PlayersWhere(Player& player,
                                              const std::function<bool(const GuildInvitationList&)>& holds) {
  World& world = player.world;
  StoredGuild& guild = RequireOwnGuild(player);
  const auto& samples = world.Master().All<SamplePlayerRecord>();
  const int most = GuildConfigOf(world).guildInvitationSearch;
  std::vector<int> userIds;
  for (const Player* each : AllPlayers(world)) userIds.push_back(each->account.userId);
  // Moves the start on by one full answer a day. With 20 to an answer, day 3 starts at sample 40;
  // of 50 samples the order is then 40 to 49, followed by 0 to 39.
  const size_t first = static_cast<size_t>(most) * static_cast<size_t>(DayOfSeason(world) - 1);
  // The remainder wraps the start round the list. With no samples the body never runs, so there is
  // no division by zero.
  for (size_t i = 0; i < samples.size(); i++) userIds.push_back(samples[(first + i) % samples.size()].userId);
  std::vector<GuildInvitationList> found;
  for (const int userId : userIds) {
    if (guild.FindMember(userId) || std::ranges::count(guild.invited, userId)) continue;
    const auto entry = CandidateOf(world, userId);
    // A user without a candidate entry is passed over, and so is one who has switched off being
    // found, even when the search is for that very player id.
    if (entry && entry->guildUserConfigData->isInvitationSearch && holds(*entry)) found.push_back(*entry);
  }
  // The later partition weighs more, so these two must keep their order. The result is: without a
  // guild, in a guild, then those in declinedBy, again without a guild before in one.
  std::ranges::stable_partition(found, HasNoGuild);
  std::ranges::stable_partition(
      found, [&](const auto& entry) { return !std::ranges::count(guild.declinedBy, entry.userData.userId); });
  return AtMost(most, std::move(found));
}

// A keyword must equal the whole player id, and then no other wish is looked at.
bool Matches(World& world, const GuildInvitationSearchReq& wish, const GuildInvitationList& entry) {
  constexpr int inAGuild = 1, withoutOne = 2;
  if (wish.keyword) return entry.userData.playerId == wish.keyword;
  const auto& classes = GuildConfigOf(world).invitationTotalPowerTypeList;
  const size_t power = wish.invitationTotalPowerType;
  // Class 0 means any power, and a number past the end of the configured list is ignored too,
  // which also keeps the index in range. Both bounds of a class belong to it.
  if (power > 0 && power < classes.size() &&
      (entry.totalPower < classes[power].min || entry.totalPower > classes[power].max))
    return false;
  const auto& settings = *entry.guildUserConfigData;
  // The player's battle time counts from 1, with 0 for no preference, while the wishes count from
  // 0: a setting of 5 suits wish 4. A player without a preference suits every wished time.
  return SuitsMask(wish.invitationActionType, settings.invitationActionType, 1) &&
         Suits(wish.invitationGvgJoinType, settings.invitationGvgJoinType) &&
         (!settings.invitationGvgTimeType || Suits(wish.invitationGvgTimeType, settings.invitationGvgTimeType - 1)) &&
         Suits(wish.invitationAffiliatedType, HasNoGuild(entry) ? withoutOne : inAGuild) &&
         Suits(wish.guildLanguageUserCodeList, settings.guildLanguageUserCode) &&
         Suits(wish.guildCountryCodeList, settings.guildCountryCode);
}

using Invitations = GuildInvitationApi;

// Unlike PlayersToInvite, this also finds players who have already applied to the guild.
const Handler searchPlayers(Invitations::GuildInvitationSearch.url,
                            [](const GuildInvitationSearchReq& request, Player& player) {
                              return GuildInvitationSearchRes{PlayersWhere(
                                  player, [&](const auto& entry) { return Matches(player.world, request, entry); })};
                            });

// Whoever has asked to join stands on the page for requests.
std::vector<GuildInvitationList> PlayersToInvite(Player& player) {
  // The capture refers to the guild's own list instead of copying it. That holds because
  // PlayersWhere has finished with the predicate when it returns.
  return PlayersWhere(player, [&applicants = RequireOwnGuild(player).applicants](const GuildInvitationList& entry) {
    return !std::ranges::count(applicants, entry.userData.userId);
  });
}

const Handler recommendPlayers(Invitations::RecommendInvitationUserSearch.url,
                               [](const BriscEmptyReq&, Player& player) {
                                 return RecommendInvitationUserSearchRes{PlayersToInvite(player)};
                               });

// Sample players have never logged in.
std::string LocaleOf(World& world, int userId) {
  const Player* player = world.Find(userId);
  return player && !player->account.locale.empty() ? player->account.locale : "en_US";
}

const Handler suggestPlayers(Invitations::GuildInvitationSearchSimplicity.url, [](const BriscEmptyReq&,
                                                                                  Player& player) {
  GuildInvitationSearchSimplicityRes answer;
  for (const auto& [user, settings, power, guildName] : PlayersToInvite(player)) {
    // Turns the time setting, counted from 1, into a mask with one bit: 5 becomes slot 4 and is
    // sent as 16. A setting of 0 wraps to a huge unsigned number, fails the test against 24 and is
    // sent as 0.
    const unsigned slot = settings->invitationGvgTimeType - 1;
    answer.invitationSearchSimplicityList.push_back(
        {user, settings, power, slot < 24 ? 1 << slot : 0, LocaleOf(player.world, user.userId)});
  }
  return answer;
});

const Handler invited(Invitations::GuildInvitationList.url, [](const BriscEmptyReq&, Player& player) {
  GuildInvitationListRes answer;
  // In the order in which they were invited; a user without a candidate entry is left out of the
  // answer but stays in the list.
  for (const int userId : RequireOwnGuild(player).invited)
    if (const auto entry = CandidateOf(player.world, userId)) answer.guildInvitationList.push_back(*entry);
  return answer;
});

const Handler invite(Invitations::GuildInvitationRequest.url,
                     [](const GuildInvitationRequestReq& request, Player& player) {
                       // Needs the right to lead, while looking at the invitations and searching
                       // for players asks just for a guild.
                       StoredGuild& guild = RequireOwnGuild(player, GuildRight::Lead);
                       const int userId = request.invitationUserId;
                       const auto& config = GuildConfigOf(player.world);
                       Require(FindUser(player.world, userId).has_value(), "There is no such player.");
                       if (guild.FindMember(userId)) return CommonRes{false, "That player is in your guild."};
                       if (std::ranges::count(guild.invited, userId))
                         return CommonRes{false, "That player has been invited already."};
                       // Open invitations don't reserve places, so more players may be invited
                       // than there is room for. That is why accept checks admission again.
                       if (std::ssize(guild.members) >= config.maxGuildDataNum)
                         return CommonRes{false, "This guild is full."};
                       if (std::ssize(guild.invited) >= config.guildInvitationNum)
                         return CommonRes{false, "Too many invitations are open."};
                       // Reached after every check has passed, so a refusal changes nothing and a
                       // user id is added at most once.
                       guild.invited.push_back(userId);
                       // Find gives null for a user who has no Player, such as a sample player;
                       // the invitation stands, but no message is sent.
                       if (Player* invited = player.world.Find(userId))
                         SendPushMessage(*invited, &PushSwitches::isGuildInvitation, guild.data.guildName,
                                         Sentence("The guild {0} invites you.", guild.data.guildName));
                       return CommonRes{true, "Your invitation has been sent."};
                     });

const CommonRes noInvitation{false, "There is no such invitation."};

const Handler withdraw(Invitations::GuildInvitationCancel.url,
                       [](const GuildInvitationCancelReq& request, Player& player) {
                         // std::erase returns how many entries it removed, so one call both looks
                         // for the invitation and withdraws it.
                         if (!std::erase(RequireOwnGuild(player, GuildRight::Lead).invited, request.cancelUserId))
                           return noInvitation;
                         return CommonRes{true, "The invitation has been withdrawn."};
                       });

// Shows the same InvitationsOf list that accept checks its guild id against.
const Handler inviting(Invitations::InvitationGuildList.url, [](const BriscEmptyReq&, Player& player) {
  return InvitationGuildListRes{InvitationsOf(player)};
});

const Handler accept(Invitations::GuildInvitationApproval.url, [](const GuildDataReq& request, Player& player) {
  // Without this check a player could join by sending the id of a guild that never invited them.
  if (!std::ranges::count(InvitationsOf(player), request.guildDataId, &GuildDataRecord::guildDataId))
    return noInvitation;
  StoredGuild& guild = RequireGuild(player.world, request.guildDataId);
  // An invitation alone doesn't admit: the guild may have changed since it was sent. An empty text
  // means that nothing stands in the way; otherwise it is the reason shown to the player, and Join
  // isn't reached.
  if (const auto refusal = CheckAdmission(player.world, guild, player.account.userId); !refusal.empty())
    return CommonRes{false, refusal};
  Join(player.world, guild, player.account.userId);
  return CommonRes{true, "You have joined the guild."};
});

const Handler decline(Invitations::GuildInvitationDeny.url, [](const GuildDataReq& request, Player& player) {
  // Removes the player's own id from that guild's list, so a player can decline nobody else's
  // invitation.
  if (!std::erase(RequireGuild(player.world, request.guildDataId).invited, player.account.userId)) return noInvitation;
  return CommonRes{true, "You have declined the invitation."};
});

}  // namespace
}  // namespace Standin
