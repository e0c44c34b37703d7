#include <algorithm>

#include "game/data/bbs/BbsThreadCategoryType.h"
#include "game/net/user/UserApi.h"
#include "standin/Board.h"
#include "standin/ChatRooms.h"
#include "standin/guild/Departure.h"
#include "standin/player/AllPlayers.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Relations.h"
#include "standin/server/Handler.h"

// Nobody is left with a friend, a guild's master or a group's who will never come back.
namespace Standin {
namespace {

// Each goes to another player. A group in which nobody else reads ends.
void LeaveChatGroups(Player& player) {
  World& world = player.world;
  const int userId = player.account.userId;
  for (const ChatRoom& room : ChatRoomsOf(player)) {
    if (static_cast<ChatRoomType>(room.roomType) != ChatRoomType::Group) continue;
    StopHearing(world, room.roomId, userId);
    std::erase_if(ChatSeatsIn(world),
                  [&](const ChatSeat& seat) { return seat.roomId == room.roomId && seat.userId == userId; });
    const auto others = MembersOfChat(world, room);
    const auto heir = std::ranges::find_if(others, [&](int other) { return world.Find(other) != nullptr; });
    if (heir == others.end()) {
      CloseChatRoom(world, room.roomId);
    } else if (room.masterUserId == userId) {
      FindChatRoom(world, room.roomId)->masterUserId = *heir;
    }
  }
}

void EndRelations(World& world, int userId) {
  for (Player* other : AllPlayers(world)) {
    auto& [follows, followers, blocks] = other->One<Relations>();
    for (auto* userIds : {&follows, &followers, &blocks}) std::erase(*userIds, userId);
  }
}

void StopLookingForGuild(World& world, int userId) {
  std::erase_if(BoardOf(world), [=](const BoardThread& thread) {
    return thread.data.userId == userId &&
           thread.data.category == static_cast<int>(Varek::BbsThreadCategoryType::GuildJoin);
  });
}

const Handler accountDelete("/api/user/account_delete",
                            [](const Varek::Net::Http::User::DeactivateUserReq&, Player& player) {
                              PartForGood(player.world, player.account.userId);
                              LeaveChatGroups(player);
                              EndRelations(player.world, player.account.userId);
                              StopLookingForGuild(player.world, player.account.userId);
                              // Friends still read it over their room for two.
                              const std::string name = UserDataOf(player).name;
                              player.world.Delete(player);
                              UserDataOf(player).name = name;
                              return Varek::CommonRes{.success = true, .message = "Your account has been deleted."};
                            });

}  // namespace
}  // namespace Standin
