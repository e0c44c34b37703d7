/*
 * Shows and changes whom a player follows, is followed by and blocks. The ids are kept in the
 * player's Relations, and every list, recommendation and search turns ids into rows through
 * RowsOf. Changing makes a handler out of a plain function, so the handlers for single changes
 * differ only in the function they pass.
 */
#include <algorithm>

#include "game/net/relation_ship/RelationShipApi.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Relations.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::RelationShip;
using Korvo::BriscEmptyReq;
using Request = RelationShipDataListReq;

namespace {

std::vector<RelationShipRecord> RowsOf(Player& player, const std::vector<int>& userIds) {
  std::vector<RelationShipRecord> rows;
  // Ids that have no row are left out, so the result can be shorter than the list of ids.
  for (const int userId : userIds)
    if (const auto row = RelationRecordOf(player, userId)) rows.push_back(*row);
  return rows;
}

// After a search the player sees how many more they could follow.
RelationshipDataRes Found(Player& player, const std::vector<int>& userIds) {
  return {RowsOf(player, userIds), UserDataOf(player).maxFriend,
          static_cast<int>(player.One<Relations>().follows.size())};
}

RelationshipDataRes ListOf(Player& player, const std::vector<std::string>& wanted) {
  using enum RelationShipEnum;
  const auto asksFor = [&](RelationShipEnum relation) {
    return std::ranges::count(wanted, RelationShipText(relation));
  };
  // The names are bound by position, so they must keep to the order of the fields in Relations.
  const auto& [follows, followers, blocks] = player.One<Relations>();
  const bool isOfBlocks = asksFor(BLOCK), isOfFollowers = asksFor(FOLLOWED);
  // One list is chosen per request. Blocks win over followers, and the player's own follows are
  // used when neither is asked for.
  const auto& list = isOfBlocks ? blocks : isOfFollowers ? followers : follows;
  const int most = isOfBlocks ? maxBlocks : isOfFollowers ? maxFollowers : UserDataOf(player).maxFriend;
  // The count is taken from the whole list, before rows are dropped below: of 30 followers, 12 may
  // be shown, but the count stays 30. A request that names no relation gets the count and the
  // limit of the follows, but no rows.
  RelationshipDataRes answer{RowsOf(player, list), most, static_cast<int>(list.size())};
  std::erase_if(answer.relationshipDataList,
                [&](const auto& row) { return std::ranges::count(wanted, row.relationship) == 0; });
  return answer;
}

// Carries out a change, and answers with the relation that follows from it.
auto Changing(void (*change)(Player& player, int userId)) {
  // The function pointer is captured by value, since the handler lives on after this call has
  // returned.
  return [change](const Request& request, Player& player) {
    change(player, request.targetUserId);
    // Read after the change, so that the answer carries the new relation.
    const auto row = RelationRecordOf(player, request.targetUserId);
    Require(row.has_value(), "There is no such player.");
    return SetRelationDataVarekRes{.success = true, .relationshipData = *row};
  };
}

const Handler lists(RelationShipApi::RelationShipDataListUrl, [](const Request& request, Player& player) {
  return ListOf(player, request.relationShip.value_or(std::vector<std::string>()));
});
const Handler recommendations(RelationShipApi::GetRecommendFriendUrl,
                              [](const Request&, Player& player) { return Found(player, RecommendedFor(player)); });

const Handler follow(RelationShipApi::RegisterNewFriendUrl, Changing(Follow));
const Handler accept(RelationShipApi::AcceptFriendUrl, Changing(Follow));  // by following back
const Handler release(RelationShipApi::SetDeleteRelationUrl, Changing(Unfollow));
const Handler block(RelationShipApi::BlockRelationShipDataListUrl, Changing(Block));
const Handler unblock(RelationShipApi::SetUnblockPlayerUrl, Changing(Unblock));

// Who has deleted the account never comes back.
bool IsThere(World& world, int userId) {
  const Player* player = world.Find(userId);
  // For someone with a Player in the world, the account decides; anyone else only has to be known
  // to FindUser.
  return player ? !player->account.isBanned : FindUser(world, userId).has_value();
}

const Handler search(RelationShipApi::GetFindUserDataByPlayerIdUrl,
                     [](const RelationShipGetUserDataReq& request, Player& player) {
                       // Player IDs are user ids shifted by firstPlayerId, so firstPlayerId + 7
                       // leads to user 7. Raising small numbers first turns them all into 0, which
                       // is refused below, and keeps the subtraction from overflowing.
                       const int userId = std::max(request.playerId, firstPlayerId) - firstPlayerId;
                       Require(userId > 0 && IsThere(player.world, userId), "There is no player with this ID.");
                       Require(userId != player.account.userId, "This is your own ID.");
                       return Found(player, {userId});
                     });

const Handler issue(RelationShipApi::GetFriendPassNumberUrl, [](const BriscEmptyReq&, Player& player) {
  return RelationShipPassNumberRes{IssuePassNumber(player)};
});
const Handler redeem(RelationShipApi::CheckFriendPassNumberUrl, [](const FriendPassDataReq& request, Player& player) {
  const int userId = FindByPassNumber(player.world, request.friendPass);
  // FindByPassNumber gives 0 when the number belongs to nobody.
  Require(userId != 0, "This pass number isn't valid.");
  Require(userId != player.account.userId, "This is your own pass number.");
  return Found(player, {userId});
});

}  // namespace
}  // namespace Standin
