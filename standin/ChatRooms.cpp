/*
 * Keeps the chat rooms, their messages and seats in world.shared, and lets the sample users talk
 * in them. Messages go through Say, which stores them, pushes them to the relay, notifies players'
 * devices and, when a player spoke, leaves a ChatQuestion. The answer ticker picks up due
 * questions and has a sample member reply, again through Say; as that speaker is no player, the
 * chain ends there. A second ticker starts talks in silent guild rooms. Who belongs to a room is
 * worked out at each call from battles, guilds and seats.
 */
#include "standin/ChatRooms.h"

#include <algorithm>

#include "engine/data/RecordJson.h"
#include "game/data/chat/ChatDataRecords.h"
#include "game/data/chat_stamp_setting/ChatStampRecords.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/penalty/PenaltyUserDataRecord.h"
#include "game/net/config/ConfigApi.h"
#include "game/util/PlayerText.h"
#include "standin/Board.h"
#include "standin/SampleTexts.h"
#include "standin/Sentences.h"
#include "standin/Ticker.h"
#include "standin/WorldClock.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Notifications.h"
#include "standin/player/PlayerRecords.h"
#include "standin/relay/Relay.h"
#include "standin/relay/RelayRoom.h"
#include "standin/server/ApiError.h"

namespace Standin {

using Engine::DateTime;
using Engine::TimeSpan;
using Korvo::Message;

// What the others say; a table of the server's own.
struct ChatLineMstRecord {
  std::string text;
  RECORD(ChatLineMstRecord, text)
};
// Two different speakers share a row: one says the text, and the other the answer right after it.
struct ChatTalkMstRecord {
  std::string text, answer;
  RECORD(ChatTalkMstRecord, text, answer)
};
// What they say to something that happens, or to such a phrase of a player. What stands in brackets is a stamp.
struct ChatOccasionMstRecord {
  std::string occasion;
  std::vector<std::string> phrases, words;
  RECORD(ChatOccasionMstRecord, occasion, phrases, words)
};

namespace {

// The first two give out ids. The other three count turns through the tables, and their sum also
// picks who speaks next.
struct ChatNumbers {
  int lastRoom{}, lastMessage{}, lastLine{}, lastTalk{}, lastOccasion{};
  RECORD(ChatNumbers, lastRoom, lastMessage, lastLine, lastTalk, lastOccasion)
};

// Somebody is about to answer the player, to welcome them, or to say something to an occasion.
struct ChatQuestion {
  // With an occasion, the answer ticker looks at the room and the occasion alone. AwaitWords
  // leaves userId at 0, which keeps such a question from being dropped when a player writes in a
  // battle.
  int roomId{}, userId{};
  DateTime time;
  bool isNewcomer{};
  std::string occasion;
  RECORD(ChatQuestion, roomId, userId, time, isNewcomer, occasion)
};

// Worlds that were saved before there were numbers go on behind their last one.
ChatNumbers& NumbersOf(World& world) {
  auto& numbers = world.shared.One<ChatNumbers>();
  // A count of 0 means that none was saved, so the highest id in use is taken. This has to happen
  // before rooms or messages are deleted, or their ids would be given out again.
  if (numbers.lastRoom == 0)
    for (const ChatRoom& room : world.shared.All<ChatRoom>())
      numbers.lastRoom = std::max(numbers.lastRoom, room.roomId);
  if (numbers.lastMessage == 0)
    for (const Message& message : world.shared.All<Message>())
      numbers.lastMessage = std::max(numbers.lastMessage, message.messageId);
  return numbers;
}

// Say and StopHearing must agree on this name. For room 12 it is chat_room_12.
std::string RelayRoomOf(int roomId) { return "chat_room_" + std::to_string(roomId); }

bool IsBattle(const ChatRoom& room) {
  const auto type = static_cast<ChatRoomType>(room.roomType);
  return type == ChatRoomType::GVG || type == ChatRoomType::Quest;
}

// Battle rooms end up at the direct switch, but Say sends no notification for them.
bool PushSwitches::* SwitchOf(const ChatRoom& room) {
  switch (static_cast<ChatRoomType>(room.roomType)) {
    case ChatRoomType::Guild: return &PushSwitches::isGuildChatNotification;
    case ChatRoomType::Group: return &PushSwitches::isGroupChatNotification;
    case ChatRoomType::Direct:
    case ChatRoomType::GVG:
    case ChatRoomType::Quest: break;
  }
  return &PushSwitches::isDirectChatNotification;
}

// Of the players, who share a clock.
bool IsNight(World& world) {
  constexpr int bedtime = 22, breakfast = 8;
  const int hour = WorldClock::Here(world.Now()).Hour();
  // The night runs over midnight, hence "or": 22 and 7 o'clock belong to it, 8 doesn't.
  return hour >= bedtime || hour < breakfast;
}

// Their devices show it only while the game is put away, be the room open there or not. Who plays by themselves wakes
// nobody.
void NotifyOthers(World& world, const ChatRoom& room, const Message& message) {
  if (!world.Find(message.userId) && IsNight(world)) return;
  // Sample users have no Player, so Find leaves them out, and the writer is left out as well.
  for (const int userId : MembersOfChat(world, room))
    if (Player* player = userId == message.userId ? nullptr : world.Find(userId))
      SendPushMessage(*player, SwitchOf(room), message.userName, Sentence("A message from {0}.", message.userName));
}

// One of those who play by themselves, by turns; 0 when there is none.
int AnswererIn(World& world, const ChatRoom& room, int askedBy) {
  const ChatNumbers& numbers = NumbersOf(world);
  std::vector<int> members = MembersOfChat(world, room);
  std::erase_if(members, [&](int userId) { return userId == askedBy || world.Find(userId); });
  // The counters move on with what is said, so the speaker changes too: with counts of 5, 1 and 0
  // and four members, it is members[6 % 4], the third. Called twice without a change between, it
  // gives the same member, unless that one is passed as askedBy.
  const int turn = numbers.lastLine + numbers.lastTalk + numbers.lastOccasion;
  return members.empty() ? 0 : members[static_cast<size_t>(turn) % members.size()];
}

// Players' phrases are in their language, unless they have others of their own.
std::string OccasionOf(const Player& player, const std::string& text) {
  // The whole text has to equal a phrase, as written in the table or as translated for this
  // player. The first row that fits wins, and what fits none is answered from the row
  // anythingElse.
  for (const auto& row : player.world.Master().All<ChatOccasionMstRecord>())
    for (const std::string& phrase : row.phrases)
      if (phrase == text || Translated(player, phrase) == text) return row.occasion;
  return "anythingElse";
}

bool IsStamp(const std::string& words) { return words.starts_with('['); }

// What nobody has said in the room yet, as long as there is something.
std::string NextWords(World& world, int roomId, const std::vector<std::string>& choice, int turn) {
  // The messages hold finished sentences, so the words must be turned into one before they are
  // compared. Stamps are stored as they are.
  const auto dataAt = [&](size_t place) {
    const std::string& words = choice[place % choice.size()];
    return IsStamp(words) ? words : Sentence(words);
  };
  const auto isSaid = [&](const std::string& data) {
    return std::ranges::any_of(world.shared.All<Message>(), [&](const Message& message) {
      return message.roomId == roomId && message.data == data;
    });
  };
  const auto first = static_cast<size_t>(turn);
  // Goes once around the list from the given turn. With three choices and turn 7 it tries places
  // 1, 2 and 0, and when all have been said it repeats place 1. The list must not be empty, as its
  // size is the divisor.
  for (size_t place = first; place < first + choice.size(); place++)
    if (!isSaid(dataAt(place))) return dataAt(place);
  return dataAt(first);
}

std::string WelcomeFor(World& world, int userId) {
  return Sentence("Welcome, {0}!", Varek::WithoutEffect(FindUser(world, userId).value().name));
}

// Several messages in a row get one answer.
void AwaitAnswerInBattle(const Player& player, int roomId, const std::string& text) {
  constexpr int seconds = 4;
  World& world = player.world;
  auto& questions = world.shared.All<ChatQuestion>();
  const int userId = player.account.userId;
  // A waiting answer to the same player is replaced, and the wait begins anew: after messages at 0
  // and 3 seconds one answer comes at 7, and it goes by the second text.
  std::erase_if(questions, [&](const auto& each) { return each.roomId == roomId && each.userId == userId; });
  questions.push_back({.roomId = roomId,
                       .userId = userId,
                       .time = world.Now().AddSeconds(seconds),
                       .occasion = OccasionOf(player, text)});
}

// Who fights beside a player in a quest need have no account.
Korvo::ChatUserInfo WriterIn(World& world, const BattleChat::Company& battle, int userId) {
  // A known user's current name and character come first, then what the battle says of its member.
  // A writer found in neither gets an empty record, and the message is stored without a name.
  if (const auto user = FindUser(world, userId))
    return {.userId = userId, .name = user->name, .gvgCharacterMstId = user->currentCharacterMstId};
  const auto member = std::ranges::find(battle.members, userId, &Korvo::ChatUserInfo::userId);
  return member == battle.members.end() ? Korvo::ChatUserInfo() : *member;
}

const Ticker answer([](World& world) {
  auto& questions = world.shared.All<ChatQuestion>();
  const DateTime now = world.Now(), latest = now + TimeSpan(0, 0, secondsToAnswer);
  // Due questions are taken out of the list before anybody speaks, because Say can add to that
  // same list.
  std::vector<ChatQuestion> due;
  std::erase_if(questions, [&](ChatQuestion& question) {
    question.time = std::min(question.time, latest);  // the clock may have been corrected
    if (question.time > now) return false;
    due.push_back(question);
    return true;
  });
  for (const ChatQuestion& question : due) {
    if (!question.occasion.empty()) {
      SpeakUp(world, question.roomId, question.occasion);
      continue;
    }
    const ChatRoom* room = FindChatRoom(world, question.roomId);
    // The one who asked is left out, and so a newcomer isn't welcomed by themselves. The id is 0
    // when the room has been closed meanwhile or no sample user is in it.
    const int userId = room ? AnswererIn(world, *room, question.userId) : 0;
    if (userId)
      Say(world, room->roomId, userId, question.isNewcomer ? WelcomeFor(world, question.userId) : NextChatLine(world));
  }
});

// Sample members have no Player and don't count as visitors.
bool HasVisitorSince(World& world, const std::vector<int>& members, DateTime time) {
  return std::ranges::any_of(members, [&](int userId) {
    Player* player = world.Find(userId);
    return player && UserDataOf(*player).lastAccessTime > time;
  });
}

// Else a guild's chat would hold nothing but the player's own words and what answers them. They don't go on while
// nobody comes to read it.
const Ticker talk([](World& world) {
  if (!world.config.One<BoardLifeSettings>().isOn) return;
  for (const ChatRoom& room : world.shared.All<ChatRoom>()) {
    // Say sets the room's updatedTime, and with that both conditions start again: the next talk
    // needs six more hours of silence and a player who has been there since.
    if (static_cast<ChatRoomType>(room.roomType) != ChatRoomType::Guild || !HasFallenSilent(world, room.updatedTime) ||
        !HasVisitorSince(world, MembersOfChat(world, room), room.updatedTime))
      continue;
    // No counter moves between the two calls, so leaving out the first speaker is what makes the
    // second a different one. Both are known before NextChatTalk, so a room with fewer than two
    // sample members uses up no talk.
    const int speaker = AnswererIn(world, room, 0), other = AnswererIn(world, room, speaker);
    if (!speaker || !other) continue;
    const auto [text, answer] = NextChatTalk(world);
    Say(world, room.roomId, speaker, text);
    Say(world, room.roomId, other, answer);
  }
});

}  // namespace

// The room starts without seats; who sits in it is up to the caller. The reference holds until
// another room is opened or closed.
ChatRoom& OpenChatRoom(World& world, ChatRoomType type, const std::string& name, int masterUserId) {
  const int roomId = ++NumbersOf(world).lastRoom;
  return world.shared.All<ChatRoom>().emplace_back(ChatRoom{.roomId = roomId,
                                                            .roomType = static_cast<int16_t>(type),
                                                            .roomName = name,
                                                            .masterUserId = masterUserId,
                                                            .updatedTime = world.Now()});
}

void CloseChatRoom(World& world, int roomId) {
  // Called for its effect: in a world saved without numbers it notes the highest ids while this
  // room and its messages still exist.
  NumbersOf(world);
  // The members have to be read first, as the list depends on the room and the seats that are
  // erased below.
  if (const ChatRoom* room = FindChatRoom(world, roomId))
    for (const int userId : MembersOfChat(world, *room)) StopHearing(world, roomId, userId);
  std::erase_if(world.shared.All<ChatRoom>(), [=](const auto& room) { return room.roomId == roomId; });
  std::erase_if(world.shared.All<Message>(), [=](const auto& message) { return message.roomId == roomId; });
  std::erase_if(ChatSeatsIn(world), [=](const auto& seat) { return seat.roomId == roomId; });
}

// Ends the delivery over the relay and leaves the seat as it is. Sample users aren't connected, so
// there is nothing to remove for them.
void StopHearing(World& world, int roomId, int userId) {
  if (const Player* player = world.Find(userId)) world.relay.Remove(RelayRoomOf(roomId), player->account.uuid);
}

// Points into the list of rooms, so it holds until a room is opened or closed.
ChatRoom* FindChatRoom(World& world, int roomId) {
  auto& rooms = world.shared.All<ChatRoom>();
  const auto found = std::ranges::find(rooms, roomId, &ChatRoom::roomId);
  return found == rooms.end() ? nullptr : &*found;
}

std::vector<ChatSeat>& ChatSeatsIn(World& world) { return world.shared.All<ChatSeat>(); }

std::vector<int> MembersOfChat(World& world, const ChatRoom& room) {
  std::vector<int> members;
  // Battle rooms take their members from the running battle and guild rooms from the guild's own
  // list, so whoever joins the guild is in its chat without a seat.
  if (IsBattle(room))
    for (const auto& member : BattleChat::In(world, room.roomId).members) members.push_back(member.userId);
  if (static_cast<ChatRoomType>(room.roomType) == ChatRoomType::Guild) {
    for (const StoredGuild& guild : GuildsOf(world))
      if (guild.chatRoomId == room.roomId)
        for (const auto& member : guild.members) members.push_back(member.userId);
  }
  // Seats count for rooms of all types, on top of the members found above. One that was left stays
  // in the list with its mark and is passed over.
  for (const ChatSeat& seat : ChatSeatsIn(world))
    if (seat.roomId == room.roomId && !seat.hasLeft) members.push_back(seat.userId);
  return members;
}

std::vector<BattleChat::Find>& BattleChat::All() {
  // Made at first use, so that it exists even if the constructor of another static object asks for
  // it.
  static auto& all = *new std::vector<Find>;
  return all;
}

BattleChat::Company BattleChat::In(World& world, int roomId) {
  // The first one that knows the room decides. When none does, the company is empty: no members
  // and no relay room.
  for (const Find& find : All())
    if (auto company = find(world, roomId)) return std::move(*company);
  return {};
}

bool IsInChatRoom(Player& player, int roomId) {
  const ChatRoom* room = FindChatRoom(player.world, roomId);
  if (!room) return false;
  // In a battle it matters whether the player is connected to its chat, not whether they are on
  // the list of members.
  if (IsBattle(*room)) return RelayRoom::HearsBattleChat(player, roomId);
  return std::ranges::count(MembersOfChat(player.world, *room), player.account.userId) > 0;
}

ChatRoom& RequireChatRoom(Player& player, int roomId) {
  // A room that doesn't exist gives the same error as one the player isn't in, so the pointer
  // below can't be null.
  Require(IsInChatRoom(player, roomId), "You are not in this room.");
  return *FindChatRoom(player.world, roomId);
}

// Gives copies, so changes to them don't reach the world. Battle rooms are left out even while the
// player is in one.
std::vector<ChatRoom> ChatRoomsOf(Player& player) {
  std::vector<ChatRoom> rooms;
  for (const ChatRoom& room : player.world.shared.All<ChatRoom>())
    if (!IsBattle(room) && IsInChatRoom(player, room.roomId)) rooms.push_back(room);
  return rooms;
}

// Three separate grounds, of which one is enough. The penalty is the one checked against the
// current time.
bool IsSilenced(Player& player) {
  return player.account.isMuted || player.One<Varek::Data::ChatStampSetting::BanData>().banType != 0 ||
         player.One<Varek::Data::Penalty::PenaltyUserDataRecord>().IsInForce(player.world.Now());
}

void AwaitWelcome(World& world, int roomId, int userId) {
  if (world.config.One<BoardLifeSettings>().isOn)
    world.shared.All<ChatQuestion>().push_back({roomId, userId, world.Now() + TimeSpan(0, 0, secondsToAnswer), true});
}

// A wait longer than secondsToAnswer is shortened to about that by the answer ticker, which caps
// the time of what is waiting.
void AwaitWords(World& world, int roomId, const std::string& occasion, int seconds) {
  if (world.config.One<BoardLifeSettings>().isOn)
    world.shared.All<ChatQuestion>().push_back(
        {.roomId = roomId, .time = world.Now().AddSeconds(seconds), .occasion = occasion});
}

void SpeakUp(World& world, int roomId, const std::string& occasion) {
  const ChatRoom* room = FindChatRoom(world, roomId);
  const auto& rows = world.Master().All<ChatOccasionMstRecord>();
  const auto row = std::ranges::find(rows, occasion, &ChatOccasionMstRecord::occasion);
  // Checked before the counter moves, so a call that can't lead to words doesn't use up a turn.
  if (!room || row == rows.end() || !world.config.One<BoardLifeSettings>().isOn) return;
  // The turn is counted first, as AnswererIn reads the same counter to choose the speaker.
  const int turn = ++NumbersOf(world).lastOccasion, speaker = AnswererIn(world, *room, 0);
  if (!speaker) return;
  // Adding the speaker's id lets different speakers begin at different words: turn 5 and speaker
  // 12 with four choices begin at place 17 % 4 = 1.
  const std::string words = NextWords(world, roomId, row->words, turn + speaker);
  Say(world, roomId, speaker, words, IsStamp(words) ? Varek::MessageType::Stamp : Varek::MessageType::Message);
}

// Exactly six hours count as silent already.
bool HasFallenSilent(World& world, DateTime lastWords) {
  constexpr int hours = 6;
  return world.Past(lastWords).AddHours(hours) <= world.Now();
}

std::pair<std::string, std::string> NextChatTalk(World& world) {
  const auto& talks = world.Master().All<ChatTalkMstRecord>();
  // Starts at the first row and begins again after the last. The table needs at least one row, as
  // its size is the divisor.
  const auto& talk = talks.at(static_cast<size_t>(NumbersOf(world).lastTalk++) % talks.size());
  return {Sentence(talk.text), Sentence(talk.answer)};
}

std::string NextChatLine(World& world) {
  const auto& lines = world.Master().All<ChatLineMstRecord>();
  // The counter is raised before it is used, so the very first line is the second row, and the
  // first row comes up when the table has gone round.
  return Sentence(lines.at(static_cast<size_t>(++NumbersOf(world).lastLine) % lines.size()).text);
}

// Messages of players, sample users and the game itself come through here. Without a room the
// message is still stored and returned, but nobody is told of it. The reference holds until the
// next message is added or a room is closed.
const Message& Say(World& world, int roomId, int userId, const std::string& text, int messageType, int status) {
  ChatRoom* const room = FindChatRoom(world, roomId);
  const bool isBattle = room && IsBattle(*room);
  // Asked once and used twice: for the writer's name and for the relay room that the battle
  // shares.
  const auto battle = isBattle ? BattleChat::In(world, roomId) : BattleChat::Company();
  const Korvo::ChatUserInfo writer = WriterIn(world, battle, userId);
  const int messageId = ++NumbersOf(world).lastMessage;
  auto& messages = world.shared.All<Message>();
  messages.push_back({.messageId = messageId,
                      .roomId = roomId,
                      .userId = userId,
                      .userName = writer.name,
                      .data = text,
                      .messageType = messageType,
                      .parameter = Engine::ToJson(Varek::ChatCharacterData{writer.gvgCharacterMstId}).Write(),
                      .status = status,
                      .createdTime = world.Now()});
  if (!room) return messages.back();
  // The talk ticker measures a guild room's silence from this time.
  room->updatedTime = world.Now();
  const Player* player = world.Find(userId);
  world.relay.Push(isBattle ? battle.relayRoom : RelayRoomOf(roomId), "received_chat_message",
                   player ? player->account.uuid : "", Engine::ToJson(messages.back()).Write());
  // A card that was found is shown in the room but wakes no device and gets no answer.
  if (messageType == Varek::MessageType::gachaGain) return messages.back();
  if (!isBattle) NotifyOthers(world, *room, messages.back());
  // What sample users say stops here, or they would go on answering each other without end.
  if (!player || !world.config.One<BoardLifeSettings>().isOn) return messages.back();
  if (isBattle)
    AwaitAnswerInBattle(*player, roomId, text);
  else
    world.shared.All<ChatQuestion>().push_back({roomId, userId, world.Now() + TimeSpan(0, 0, secondsToAnswer)});
  return messages.back();
}

std::vector<Varek::NewMessageList> NewestMessagesFor(Player& player) {
  std::vector<Varek::NewMessageList> newest;
  const auto& messages = player.world.shared.All<Message>();
  for (const ChatRoom& room : ChatRoomsOf(player)) {
    // Searched from the end, where new messages are added. The player's own card finds are passed
    // over, so that they don't look new to them: after message 8 and an own find 9 the answer is
    // 8. A room in which nothing else is found is left out of the list.
    const auto last = std::find_if(messages.rbegin(), messages.rend(), [&](const Message& message) {
      const bool isOwnFind =
          message.messageType == Varek::MessageType::gachaGain && message.userId == player.account.userId;
      return message.roomId == room.roomId && !isOwnFind;
    });
    if (last != messages.rend())
      newest.push_back({.roomId = room.roomId, .roomType = room.roomType, .lastMessageId = last->messageId});
  }
  return newest;
}

void AnnounceCard(Player& player, int cardMstId) {
  const StoredGuild* guild = GuildOf(player);
  const auto* card = player.world.Master().Find(&Varek::Data::Mst::CardMstRecord::cardMstId, cardMstId);
  const bool isShared =
      player.One<Varek::Net::Http::Config::GetPushNotificationConfigRes>().isSubmitChatHighRarityCardGain;
  // The card's rarity isn't looked at here, so the caller decides which cards are worth telling.
  if (!guild || !guild->chatRoomId || !card || !isShared) return;
  // The card's id goes in front in brackets, as in [card_12], outside the sentence and so the same
  // in all languages.
  Say(player.world, guild->chatRoomId, player.account.userId,
      fmt::format("[card_{}]", cardMstId) +
          Sentence("{0} has found {1}!", UserDataOf(player).name, Sentence(card->name)),
      Varek::MessageType::gachaGain);
}

}  // namespace Standin
