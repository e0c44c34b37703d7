#pragma once
#include "game/data/bbs/BbsRecords.h"
#include "standin/World.h"

// The bulletin board. Handlers decide who may write; what stands here only keeps the threads in order.
namespace Standin {

using Varek::BbsReplyDataRecord;
using Varek::BbsThreadDataRecord;

struct BoardThread {
  BbsThreadDataRecord data;                 // without what single players have marked
  std::vector<BbsReplyDataRecord> replies;  // numbered from 1 without gaps; a deleted one stays, with its mark

  int Id() const { return data.bbsThreadDataId; }
  RECORD(BoardThread, data, replies)
};

// What a player has marked, and how much was written: player.One<BoardMarks>().
struct BoardMarks {
  struct Favorite {
    int threadId{};
    Engine::DateTime time;
    RECORD(Favorite, threadId, time)
  };

  std::vector<Favorite> favorites;
  std::vector<int> reportedThreads, reportedReplies;
  Engine::DateTime day;  // on which so many threads were begun
  int threadsOfDay{};

  RECORD(BoardMarks, favorites, reportedThreads, reportedReplies, day, threadsOfDay)
};

// Of world.config: some seconds after a player has written, somebody answers, on the board and in the chat. Walks that
// are about something else do without.
struct BoardLifeSettings {
  bool isOn{};
  RECORD(BoardLifeSettings, isOn)
};

constexpr int secondsToAnswer = 8;

// Ask this, and not world.shared: the first call pins up the sample threads. New threads make references invalid.
std::vector<BoardThread>& BoardOf(World& world);
// Sample guilds and players that still look for somebody say so again once their thread has sunk to the bottom.
void PinUpAgain(World& world);
BoardThread& RequireThread(World& world, int threadId);  // throws ApiError

// With its number and times; the id and times given are passed over.
BoardThread& AddThread(World& world, BbsThreadDataRecord thread);
BbsReplyDataRecord& AddReply(World& world, BoardThread& thread, int userId, int toNumber, const std::string& comment);
// The readers have something new to answer.
void CallReaders(World& world, const BoardThread& thread);

}  // namespace Standin
