/*
 * Keeps who follows whom, and builds the row by which one user appears in another's lists. A
 * follow is written into the Relations of both sides, so RelationOf needs only the player's own
 * two lists. FriendRecordOf takes ids above supportUserIds from the master data and all others
 * from FindUser; Follow also uses it to learn whether an id exists.
 */
#include "standin/Relations.h"

#include <algorithm>

#include "game/model/quest_out_battle/QuestFriendModel.h"
#include "standin/ApiError.h"
#include "standin/Decks.h"
#include "standin/Guilds.h"
#include "standin/PlayerRecords.h"
#include "standin/quest_battle/Battle.h"

namespace Standin {

using namespace Varek;
using UserType = QuestFriendDataModel::QuestUserType;

namespace {

bool Has(const std::vector<int>& userIds, int userId) { return std::ranges::count(userIds, userId) > 0; }

std::optional<QuestFriendRecord> SupportMember(World& world, int userId) {
  using Row = QuestBattle::QuestSupportMstRecord;
  // User id 2,500,007 is the support member whose characterMstId is 7.
  const Row* row = world.Master().Find(&Row::characterMstId, userId - supportUserIds);
  if (!row) return {};
  return QuestFriendRecord{.userId = userId,
                           .name = row->name,
                           .characterMstId = row->characterMstId,
                           .characterLevel = row->level,
                           .level = row->level,
                           .userType = static_cast<int>(UserType::Com),
                           .questNpcMstId = row->characterMstId};
}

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
  // Whoever has an account is shown with the job and totals of their quest deck, in place of what
  // the user's row says.
  if (Player* other = world.Find(userId)) {
    const EquippedDeck deck = ReadDeck(*other, QuestDeckOf(*other).deckDataId);
    row.characterMstId = deck.job.characterMstId;
    row.characterLevel = deck.job.level;
    row.totalPower = deck.totals.totalPower;
    row.fireCardNum = deck.totals.fireCardNum;
    row.waterCardNum = deck.totals.waterCardNum;
    row.windCardNum = deck.totals.windCardNum;
  } else {  // the sample players have no decks
    constexpr int weapons = 12;
    // Worked out from the id, so that a player shows the same cards each time. Id 13 has 2 + 3 = 5
    // of fire, 3 + 1 = 4 of water, and the remaining 3 of wind. Fire is at most 6 and water at
    // most 5, so wind has at least 1.
    row.fireCardNum = 2 + userId % 5;
    row.waterCardNum = 3 + userId % 3;
    row.windCardNum = weapons - row.fireCardNum - row.waterCardNum;
  }
  return row;
}

}  // namespace

RelationShipEnum RelationOf(Player& player, int userId) {
  using enum RelationShipEnum;
  const auto& relations = player.One<Relations>();
  if (Has(relations.follows, userId)) return Has(relations.followers, userId) ? FRIEND : FOLLOW;
  return Has(relations.followers, userId) ? FOLLOWED : NONE;
}

bool AreFriends(Player& player, int userId) { return RelationOf(player, userId) == RelationShipEnum::FRIEND; }

// Two players without a guild are no mates, though both lookups would give null.
bool AreGuildMates(Player& player, int userId) {
  const auto* guild = GuildOf(player);
  return guild && guild == GuildOf(player.world, userId);
}

void Follow(Player& player, int userId) {
  auto& follows = player.One<Relations>().follows;
  // Comes before the checks, so following somebody twice neither adds a second entry nor fails
  // when the list is full.
  if (Has(follows, userId)) return;
  if (userId == player.account.userId || !FriendRecordOf(player, userId))
    throw ApiError(refusedRequest, "There is no such player.");
  // With a maxFriend of 30, the 30th follow still passes and the 31st is refused.
  if (std::ssize(follows) >= UserDataOf(player).maxFriend)
    throw ApiError(tooManyFollows, "You can't follow any more players.");
  follows.push_back(userId);
  // Without an account there is no list of followers to keep, so only the player's side is
  // written.
  if (Player* other = player.world.Find(userId)) other->One<Relations>().followers.push_back(player.account.userId);
}

// Removes both sides, as Follow wrote them; an id that isn't there changes nothing.
void Unfollow(Player& player, int userId) {
  std::erase(player.One<Relations>().follows, userId);
  if (Player* other = player.world.Find(userId)) std::erase(other->One<Relations>().followers, player.account.userId);
}

std::optional<QuestFriendRecord> FriendRecordOf(Player& player, int userId) {
  auto row = userId > supportUserIds ? SupportMember(player.world, userId) : OtherPlayer(player.world, userId);
  if (!row) return {};
  // These two depend on who is looking, so they are set here for support members and players
  // alike.
  row->relationship = RelationShipText(RelationOf(player, userId));
  row->isGuild = AreGuildMates(player, userId);
  return row;
}

}  // namespace Standin
