#pragma once
#include <functional>

#include "framework/chat/ChatRecords.h"
#include "game/data/chat/ChatRoomRecords.h"
#include "game/data/chat/ChatTypes.h"
#include "standin/World.h"

// The rooms of the chat: of guilds, battles, groups and pairs. Ids never come again, as clients remember what they have
// read. Guilds and battles say themselves who is in theirs.
//
// Who plays by themselves answers there. Such words, and the talk of guilds, are switched on by BoardLifeSettings.
namespace Standin {

using Korvo::ChatRoom;
using Varek::ChatRoomType;

// The reference is good until the next room opens.
ChatRoom& OpenChatRoom(World& world, ChatRoomType type, const std::string& name, int masterUserId);
void CloseChatRoom(World& world, int roomId);  // with all that was said there
// Whoever is no longer in a room hears it no longer either. To be called when somebody leaves or is removed.
void StopHearing(World& world, int roomId, int userId);
ChatRoom* FindChatRoom(World& world, int roomId);

bool IsInChatRoom(Player& player, int roomId);
ChatRoom& RequireChatRoom(Player& player, int roomId);  // throws ApiError for who isn't in it
// The player's own rooms, without those of battles.
std::vector<ChatRoom> ChatRoomsOf(Player& player);

// Who is in a group or pair. Of a pair each may leave: the other keeps the room, and finds who has left there again.
struct ChatSeat {
  int roomId{}, userId{};
  bool hasLeft{};
  RECORD(ChatSeat, roomId, userId, hasLeft)
};
std::vector<ChatSeat>& ChatSeatsIn(World& world);
std::vector<int> MembersOfChat(World& world, const ChatRoom& room);  // user ids

// The chats of one kind of battle. They are heard in the battle's own room of the relay. Static objects of their source
// files:
//
//   static const BattleChat parties([](World& world, int roomId) -> std::optional<BattleChat::Company> { … });
class BattleChat {
 public:
  struct Company {
    std::string relayRoom;
    std::vector<Korvo::ChatUserInfo> members;
  };
  using Find = std::function<std::optional<Company>(World& world, int roomId)>;
  explicit BattleChat(Find find) { All().push_back(std::move(find)); }

  static Company In(World& world, int roomId);  // empty when no battle has that room

 private:
  static std::vector<Find>& All();
};

// May not chat, nor give a room a name, as that goes to others, too.
bool IsSilenced(Player& player);
std::string NextChatLine(World& world);  // what somebody says who plays by themselves
// What two of them say to each other where nobody has spoken for hours.
std::pair<std::string, std::string> NextChatTalk(World& world);
bool HasFallenSilent(World& world, Engine::DateTime lastWords);
void AwaitWelcome(World& world, int roomId, int userId);  // in a guild that has just let them in
// One of them has a word or a stamp for what has happened: an occasion of the table ChatOccasionMst.
void SpeakUp(World& world, int roomId, const std::string& occasion);
void AwaitWords(World& world, int roomId, const std::string& occasion, int seconds);

// Everybody who is in the room now hears it.
const Korvo::Message& Say(World& world, int roomId, int userId, const std::string& text, int messageType = 0,
                          int status = 0);
// Of each room in which something was said. The player's own finds, which are told by themselves, are no news to them.
std::vector<Varek::NewMessageList> NewestMessagesFor(Player& player);

// Tells the player's guild of a rare card, unless the player has switched that off.
void AnnounceCard(Player& player, int cardMstId);

}  // namespace Standin
