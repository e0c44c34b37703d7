/*
 * Fills the chat rooms in which spectators cheer for one guild of one match. Messages come from
 * callers through TellSupporters, and from a ticker that lets sample players write during the
 * championship's matches and celebrations. Both end in Write, which numbers them from one counter
 * kept in the world's shared records. The ticker's own plan, when a room is next due and what was
 * last said there, is merely derived data.
 */
#include "standin/championship/SupporterChat.h"

#include "engine/data/RecordJson.h"
#include "standin/Dice.h"
#include "standin/Ticker.h"
#include "standin/championship/Championship.h"
#include "standin/guild_battle/Rooms.h"
#include "standin/server/Documents.h"

namespace Standin {

using Engine::DateTime;
using GuildBattle::Recording;
using Varek::Data::GvgBattle::GvgBattleSpectateChatRecord;

// One counter for all rooms, raised before use: the first message is 1, and 0 means that none was
// written yet.
struct SupporterChat {
  int lastMessageId{};

  RECORD(SupporterChat, lastMessageId)
};

// What spectators of the championship write by themselves, in the four languages of the chat.
struct SupporterLineRecord {
  bool isAfterMatch{};
  std::string japanese, english, korean, spanish;
  RECORD(SupporterLineRecord, isAfterMatch, japanese, english, korean, spanish)
};

namespace {

// When somebody next writes and what was said last, by match and guild.
struct NextLines {
  // A new room has the default time, which has long passed, so its first line is due at once.
  struct Room {
    DateTime time;
    std::string lastLine;
  };
  std::map<std::pair<int, int>, Room> rooms;
  int64_t dice = 1;
};

// The battle's two numbers and the guild make up the name: battle 3, match 12 and guild 501 give
// "GvgSupporterChat_3_12_501". The same name can stand in either project, so callers must know
// which kind of battle it is.
Documents RoomOf(World& world, GuildBattleId id, int guildDataId, bool isOfChampionship) {
  return {world, isOfChampionship ? Documents::ChampionshipProject(world) : Documents::BattleProject(world),
          "GvgSupporterChat_" + std::to_string(id.battleNum) + "_" + std::to_string(id.gvgDataId) + "_" +
              std::to_string(guildDataId)};
}

void Write(World& world, Documents room, const SupporterMessage& message) {
  const GvgBattleSpectateChatRecord record{.messageId = ++world.shared.One<SupporterChat>().lastMessageId,
                                           .userId = message.userId,
                                           .userName = message.userName,
                                           .messageType = message.type,
                                           .language = message.language,
                                           .data = message.texts,
                                           .createdTime = world.Now(),
                                           .isGvgPlayer = message.isGvgPlayer};
  // The message's id is also its key in the room, so a new message does not replace an older one.
  room.Set(std::to_string(record.messageId),
           Engine::ToJson(record).Set("microtime", GuildBattle::MicroTime(world.Now())));
}

// After a match its winners are there, too. Nobody says what was just said.
SupporterMessage AnyMessage(World& world, int guildDataId, bool isAfterMatch, std::string& lastLine, int64_t& dice) {
  std::vector<SupporterLineRecord> lines = world.Master().All<SupporterLineRecord>();
  std::erase_if(lines,
                [&](const auto& line) { return line.isAfterMatch != isAfterMatch || line.japanese == lastLine; });
  // The empty message has user 0, by which the ticker knows that there is nothing to write.
  if (lines.empty()) return {};
  const SupporterLineRecord& line = lines[Roll(dice, static_cast<int>(lines.size()))];
  lastLine = line.japanese;
  const StoredGuild* guild = FindAnyGuild(world, guildDataId);
  const bool isWinner = isAfterMatch && guild && !guild->members.empty() && Roll(dice, 3) == 0;
  const auto& others = world.Master().All<SamplePlayerRecord>();
  const int userId = isWinner ? guild->members[Roll(dice, static_cast<int>(guild->members.size()))].userId
                              : others[Roll(dice, static_cast<int>(others.size()))].userId;
  const auto user = FindUser(world, userId);
  // The language is drawn from 1 to 4, the same numbers under which the texts are stored. All four
  // texts go along, whichever is drawn.
  return {.userId = userId,
          .userName = user ? user->name : "",
          .language = 1 + Roll(dice, 4),
          .texts = {{1, line.japanese}, {2, line.english}, {3, line.korean}, {4, line.spanish}},
          .isGvgPlayer = isWinner};
}

const Ticker supporters([](World& world) {
  constexpr int shortestPause = 4, longestPause = 16;
  if (world.serviceLines.empty()) return;
  const ChampionshipDates dates = DatesOfChampionship(world);
  // Half an hour back, because RoundAt moves on to the next round as soon as a result is known,
  // while the celebration still runs. With a delay of 60 seconds the result comes at 20:21; at
  // 20:40 this asks for 20:10 and still gets the round just fought.
  const int round = dates.RoundAt(world.Now() - Engine::TimeSpan(0, 30, 0));
  const bool isAfterMatch = dates.ResultTime(round) <= world.Now();
  if (world.Now() < dates.RoundStart(round) || dates.AwardEnd(round) <= world.Now()) return;
  auto& next = world.Derived<NextLines>();
  for (const ChampionshipMatch& match : KnownMatches(world)) {
    if (match.round != round) continue;
    for (const int guildDataId : {match.guildA, match.guildB}) {
      auto& [time, lastLine] = next.rooms[{match.id.gvgDataId, guildDataId}];
      // Pauses are 4 to 15 seconds long, so a time 16 seconds or more ahead was set before the
      // clock went back. It counts as due; otherwise the room would be silent until the clock
      // caught up.
      if (world.Now() < time && time < world.Now().AddSeconds(longestPause)) continue;
      Documents room = RoomOf(world, match.id, guildDataId, true);
      // Checked before the next time is set, so that a room nobody listens to stays due and gets a
      // line soon after somebody comes.
      if (!room.IsHeard()) continue;
      time = world.Now().AddSeconds(shortestPause + Roll(next.dice, longestPause - shortestPause));
      const SupporterMessage message = AnyMessage(world, guildDataId, isAfterMatch, lastLine, next.dice);
      if (message.userId) Write(world, room, message);
    }
  }
});

}  // namespace

bool TellSupporters(World& world, GuildBattleId id, int guildDataId, const SupporterMessage& message) {
  const auto recording = Recording::Find(world, id);
  // The recording also tells whether the battle is of the championship, and so which project holds
  // the room.
  if (!recording) return false;
  Write(world, RoomOf(world, id, guildDataId, recording->start.IsOfChampionship()), message);
  return true;
}

int LastSupporterMessage(World& world) { return world.shared.One<SupporterChat>().lastMessageId; }

}  // namespace Standin
