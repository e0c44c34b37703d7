/*
 * Keeps who follows and who blocks whom, and builds the rows in which one player sees another. A
 * relation isn't stored as such: RelationOf works it out from the player's three id lists. Follow,
 * Unfollow and Block therefore write both sides' lists when the other has an account, and
 * NoteChange stamps the time for both. Sample players have no lists; their answer waits in the
 * world's shared ComingFollow rows until the ticker followBack deals with it. Pass numbers are
 * shared rows too.
 */
#include "standin/player/Relations.h"

#include <algorithm>
#include <cstring>

#include "engine/data/Bytes.h"
#include "game/model/quest_out_battle/party/QuestFriendModel.h"
#include "standin/Sentences.h"
#include "standin/Ticker.h"
#include "standin/card/Decks.h"
#include "standin/guild/GuildLife.h"
#include "standin/player/Deeds.h"
#include "standin/player/Notifications.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Profiles.h"
#include "standin/player/SupportMembers.h"
#include "standin/server/ApiError.h"

namespace Standin {

using namespace Varek;
using UserType = QuestFriendDataModel::QuestUserType;

// When the player's relation to somebody last changed: player.All<RelationTime>().
struct RelationTime {
  int userId{};
  DateTime time;
  RECORD(RelationTime, userId, time)
};

struct FriendPass {
  int number{}, userId{};
  DateTime endTime;
  RECORD(FriendPass, number, userId, endTime)
};

// A sample player is about to follow back.
struct ComingFollow {
  // userId is the one who will follow, followedId the player who gets the follower; time is when
  // it falls due.
  int userId{}, followedId{};
  DateTime time;
  RECORD(ComingFollow, userId, followedId, time)
};

namespace {

constexpr int largestPassNumber = 99'999;

bool Has(const std::vector<int>& userIds, int userId) { return std::ranges::count(userIds, userId) > 0; }

std::optional<QuestFriendRecord> OtherPlayer(World& world, int userId) {
  const auto user = FindUser(world, userId);
  if (!user) return {};
  QuestFriendRecord row{.userId = userId,
                        .name = user->name,
                        .characterMstId = user->currentCharacterMstId,
                        .characterLevel = user->level,
                        .leaderCardMstId = user->leaderCardMstId,
                        .level = user->level,
                        .jobRoleType = user->currentJobRoleType,
                        .totalPower = user->currentTotalPower,
                        .lastAccessTime = user->lastAccessTime,
                        .userType = static_cast<int>(UserType::Player)};
  if (FindSupportMember(world, userId)) {
    row.userType = static_cast<int>(UserType::Com);
    row.questNpcMstId = row.characterMstId;
  }
  if (Player* other = world.Find(userId); other && !DecksOf(*other).empty()) {
    const EquippedDeck deck = ReadDeck(*other, QuestDeckOf(*other).deckDataId);
    row.characterMstId = deck.job.characterMstId;
    row.characterLevel = deck.job.level;
    row.totalPower = deck.totals.totalPower;
    row.fireCardNum = deck.totals.fireCardNum;
    row.waterCardNum = deck.totals.waterCardNum;
    row.windCardNum = deck.totals.windCardNum;
  } else {  // the sample players have no decks, nor has a deleted account
    // The counts follow from the id so that they are the same at each look. Fire is 2 to 6 and
    // water 3 to 5, so wind keeps at least 1 of the 12: id 14 gives 6, 5 and 1, id 7 gives 4, 4
    // and 4.
    constexpr int weapons = 12;
    row.fireCardNum = 2 + userId % 5;
    row.waterCardNum = 3 + userId % 3;
    row.windCardNum = weapons - row.fireCardNum - row.waterCardNum;
  }
  return row;
}

// FriendRecordOf serves here as the test for an unknown id. Without the first test players could
// follow or block themselves.
void RequireOther(Player& player, int userId) {
  Require(userId != player.account.userId && FriendRecordOf(player, userId), "There is no such player.");
}

// Drops the earlier entry first, so that there is at most one for each user and TimeOfRelation can
// take the first it finds.
void NoteTime(Player& player, int userId) {
  auto& times = player.All<RelationTime>();
  std::erase_if(times, [&](const RelationTime& change) { return change.userId == userId; });
  times.push_back({userId, player.world.Now()});
}

void NoteChange(Player& player, int userId) {
  NoteTime(player, userId);
  if (Player* other = player.world.Find(userId)) NoteTime(*other, player.account.userId);
}

// The relations that a player begins with are of different age.
DateTime TimeOfRelation(Player& player, int userId) {
  for (const RelationTime& change : player.All<RelationTime>())
    if (change.userId == userId) return change.time;
  // Without a noted change the relation counts as 1 to 10 days older than the account: id 27 gives
  // 1 + 7, so 8 days before it was created.
  return UserDataOf(player).createdTime - TimeSpan(1 + userId % 10, 0, 0, 0);
}

// One in four sample players doesn't, and they don't all come at the same moment.
void AwaitFollow(Player& player, int userId) {
  World& world = player.world;
  const bool isSample = world.Master().Find(&SamplePlayerRecord::userId, userId);
  // Due in 1 to minutesToDecide minutes, as the remainder starts at 0. Nothing is queued while the
  // guild life setting is off.
  if ((FindSupportMember(world, userId) || (isSample && userId % 4)) && world.config.One<GuildLifeSettings>().isOn)
    world.shared.All<ComingFollow>().push_back(
        {userId, player.account.userId, world.Now().AddMinutes(1 + userId % minutesToDecide)});
}

// Doesn't look for a duplicate: callers must make sure that the id isn't among the followers yet.
void AddFollower(Player& player, int userId) {
  player.One<Relations>().followers.push_back(userId);
  if (const auto user = FindUser(player.world, userId))  // else they have gone with the tables of an earlier day
    SendPushMessage(player, user->name, Sentence("{0} follows you.", user->name));
}

// An entry that is due goes away whether or not it leads to a follow. The relation is checked
// again at that moment: if the player has unfollowed or blocked meanwhile, or a second entry finds
// them friends already, nothing is added.
const Ticker followBack([](World& world) {
  std::erase_if(world.shared.All<ComingFollow>(), [&](ComingFollow& coming) {
    // No entry is made with a longer wait than this, so the limit takes effect only when the clock
    // has been set back; otherwise such an entry could wait for days.
    coming.time = std::min(coming.time, world.Now().AddMinutes(minutesToDecide));  // the clock may have been corrected
    if (coming.time > world.Now()) return false;
    Player* player = world.Find(coming.followedId);
    if (player && RelationOf(*player, coming.userId) == RelationShipEnum::FOLLOW) {
      AddFollower(*player, coming.userId);
      NoteTime(*player, coming.userId);
    }
    return true;
  });
});

}  // namespace

// Each note is a change to save, so they are few.
void NoteAccess(Player& player) {
  auto& last = player.One<Varek::Data::User::UserDataRecord>().lastAccessTime;
  if (last.AddMinutes(1) <= player.world.Now()) last = player.world.Now();
}

// Names the largest unit that isn't 0 and cuts off the rest: 25 hours become "1 d ago", 59 seconds
// "0 min ago". A time in the future also gives 0 min.
std::string InWords(TimeSpan ago) {
  if (ago.Days() > 0) return std::to_string(ago.Days()) + " d ago";
  if (ago.Hours() > 0) return std::to_string(ago.Hours()) + " h ago";
  return std::to_string(std::max(ago.Minutes(), 0)) + " min ago";
}

RelationShipEnum RelationOf(Player& player, int userId) {
  using enum RelationShipEnum;
  const auto& relations = player.One<Relations>();
  if (Has(relations.blocks, userId)) return BLOCK;
  if (Has(relations.follows, userId)) return Has(relations.followers, userId) ? FRIEND : FOLLOW;
  return Has(relations.followers, userId) ? FOLLOWED : NONE;
}

// An account is asked for its own view. Somebody without one has no lists, so the player's view is
// turned round: FOLLOW becomes FOLLOWED. A block by the player becomes NONE there, so only an
// account can give BLOCK.
RelationShipEnum RelationBack(Player& player, int userId) {
  using enum RelationShipEnum;
  if (Player* other = player.world.Find(userId)) return RelationOf(*other, player.account.userId);
  const RelationShipEnum relation = RelationOf(player, userId);
  return relation == FOLLOW ? FOLLOWED : relation == FOLLOWED ? FOLLOW : relation == FRIEND ? FRIEND : NONE;
}

bool AreFriends(Player& player, int userId) { return RelationOf(player, userId) == RelationShipEnum::FRIEND; }

bool AreGuildMates(Player& player, int userId) {
  const auto* guild = GuildOf(player);
  // Without the first test two players who both have no guild would count as mates.
  return guild && guild == GuildOf(player.world, userId);
}

// All checks come before the first write, so a refusal leaves both sides as they were. Following
// somebody again returns before them: it neither throws nor counts as a deed.
void Follow(Player& player, int userId) {
  auto& [follows, followers, blocks] = player.One<Relations>();
  if (Has(follows, userId)) return;
  RequireOther(player, userId);
  Require(!Has(blocks, userId), "You have blocked this player.");
  Require(RelationBack(player, userId) != RelationShipEnum::BLOCK, "You can't follow this player.");
  if (std::ssize(follows) >= UserDataOf(player).maxFriend)
    throw ApiError(tooManyFollows, "You can't follow any more players.");
  Player* other = player.world.Find(userId);
  if (other && std::ssize(other->One<Relations>().followers) >= maxFollowers)
    throw ApiError(refusedRequest, "This player can't have any more followers.");
  follows.push_back(userId);
  if (other) AddFollower(*other, player.account.userId);
  if (!Has(followers, userId)) AwaitFollow(player, userId);
  NoteChange(player, userId);
  CountDeed(player, Deed::friendRegist);
}

void Unfollow(Player& player, int userId) {
  auto& own = player.One<Relations>();
  Player* other = player.world.Find(userId);
  // One call ends one direction. For friends the first call takes away the player's own follow and
  // leaves FOLLOWED; a second one removes the follower.
  const bool isOwnFollow = std::erase(own.follows, userId) > 0;
  if (!isOwnFollow) std::erase(own.followers, userId);
  if (other) {
    auto& theirs = other->One<Relations>();
    std::erase(isOwnFollow ? theirs.followers : theirs.follows, player.account.userId);
  }
  NoteChange(player, userId);
}

void Block(Player& player, int userId) {
  auto& own = player.One<Relations>();
  // Before the limit, so that blocking somebody again doesn't fail with a full list.
  if (Has(own.blocks, userId)) return;
  RequireOther(player, userId);
  Require(std::ssize(own.blocks) < maxBlocks, "You can't block any more players.");
  std::erase(own.follows, userId);
  std::erase(own.followers, userId);
  own.blocks.push_back(userId);
  if (Player* other = player.world.Find(userId)) {
    std::erase(other->One<Relations>().follows, player.account.userId);
    std::erase(other->One<Relations>().followers, player.account.userId);
  }
  NoteChange(player, userId);
}

// The follows that Block ended don't come back with this.
void Unblock(Player& player, int userId) {
  std::erase(player.One<Relations>().blocks, userId);
  NoteChange(player, userId);
}

std::optional<QuestFriendRecord> FriendRecordOf(Player& player, int userId) {
  auto row = OtherPlayer(player.world, userId);
  if (!row) return {};
  row->relationship = RelationShipText(RelationOf(player, userId));
  row->isGuild = AreGuildMates(player, userId);
  return row;
}

std::optional<RelationShipRecord> RelationRecordOf(Player& player, int userId) {
  const auto row = FriendRecordOf(player, userId);
  if (!row) return {};
  const Strength strength = StrengthOf(player.world, userId);
  // Only the last change is kept, so it serves as both createdTime and updatedTime.
  const DateTime time = TimeOfRelation(player, userId);
  return RelationShipRecord{.relationshipDataId = userId,
                            .userId = userId,
                            .name = row->name,
                            .level = row->level,
                            .characterMstId = strength.characterMstId,
                            .characterLevel = strength.jobLevel,
                            .currentJobRoleType = row->jobRoleType,
                            .totalPower = strength.totalPower,
                            .attackTotalAttack = strength.attack,
                            .attackTotalDefence = strength.defence,
                            .magicTotalAttack = strength.magicAttack,
                            .magicTotalDefence = strength.magicDefence,
                            .lastAccessTime = row->lastAccessTime,
                            .recentLoginTime = InWords(player.world.Now() - row->lastAccessTime),
                            .relationship = row->relationship,
                            .createdTime = time,
                            .updatedTime = time};
}

int IssuePassNumber(Player& player) {
  auto& passes = player.world.shared.All<FriendPass>();
  const DateTime now = player.world.Now();
  // Expired rows go first, so a row found below is still valid, and their numbers become free
  // again.
  std::erase_if(passes, [&](const FriendPass& pass) { return pass.endTime <= now; });
  const auto own = std::ranges::find(passes, player.account.userId, &FriendPass::userId);
  if (own != passes.end()) {
    // Asking again prolongs the same number, so one that has been passed on keeps working.
    own->endTime = now.AddDays(1);
    return own->number;
  }
  int number = 0;
  do {
    uint32_t random = 0;
    const std::string bytes = RandomBytes(sizeof random);
    std::memcpy(&random, bytes.data(), sizeof random);
    // Gives 1 to 99,999: a remainder of 0 becomes 1, one of 99,998 becomes 99,999. The 0 has to
    // stay out, as FindByPassNumber returns it for nobody, which is also what ends this loop.
    number = 1 + static_cast<int>(random % largestPassNumber);
  } while (FindByPassNumber(player.world, number));
  passes.push_back({number, player.account.userId, now.AddDays(1)});
  return number;
}

int FindByPassNumber(World& world, int passNumber) {
  for (const FriendPass& pass : world.shared.All<FriendPass>())
    if (pass.number == passNumber && world.Now() < pass.endTime) return pass.userId;
  return 0;
}

// Offers sample players only; RelationOf leaves out blocked ones too. The pairs sort by difference
// and then by id: for a level of 50, levels 52 and 47 give 2 and 3, so 52 comes first.
std::vector<int> RecommendedFor(Player& player) {
  constexpr size_t most = 30;
  const int ownLevel = UserDataOf(player).level;
  std::vector<std::pair<int, int>> strangers;  // by the difference of rank
  for (const auto& sample : player.world.Master().All<SamplePlayerRecord>())
    if (RelationOf(player, sample.userId) == RelationShipEnum::NONE)
      strangers.emplace_back(std::abs(sample.level - ownLevel), sample.userId);
  std::ranges::sort(strangers);
  strangers.resize(std::min(strangers.size(), most));
  std::vector<int> userIds;
  for (const auto& [difference, userId] : strangers) userIds.push_back(userId);
  return userIds;
}

}  // namespace Standin
