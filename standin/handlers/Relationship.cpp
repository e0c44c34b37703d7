#include "game/net/relation_ship/RelationShipApi.h"
#include "standin/Growth.h"
#include "standin/Handler.h"
#include "standin/Relations.h"

namespace Standin {

using namespace Varek;
using Request = Net::Http::RelationShip::RelationShipDataListReq;

static SetRelationDataVarekRes RelationAfterwards(Player& player, int userId) {
  const auto other = FriendRecordOf(player, userId);
  Require(other.has_value(), "There is no such player.");
  return {.success = true,
          .relationshipData = {.userId = userId,
                               .name = other->name,
                               .level = other->level,
                               .characterMstId = other->characterMstId,
                               .characterLevel = other->characterLevel,
                               .totalPower = other->totalPower,
                               .lastAccessTime = other->lastAccessTime,
                               .relationship = other->relationship}};
}

// Accepting somebody is following them back.
static SetRelationDataVarekRes StartFollowing(const Request& request, Player& player) {
  Follow(player, request.targetUserId);
  return RelationAfterwards(player, request.targetUserId);
}

static const Handler follow(RelationShipApi::RegisterNewFriendUrl,
                            [](const Request& request, Player& player) { return StartFollowing(request, player); });

static const Handler accept(RelationShipApi::AcceptFriendUrl,
                            [](const Request& request, Player& player) { return StartFollowing(request, player); });

static const Handler release(RelationShipApi::SetDeleteRelationUrl, [](const Request& request, Player& player) {
  Unfollow(player, request.targetUserId);
  return RelationAfterwards(player, request.targetUserId);
});

}  // namespace Standin
