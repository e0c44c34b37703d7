/*
 * Runs a world's bulletin board: threads with numbered replies, kept in world.shared. The first
 * BoardOf fills it from the master tables through PinUp, which uses the same AddThread and Append
 * as later writing and then dates everything back. CallReaders leaves a question in the shared
 * state, and the ticker answers it through AddReply once its time has come. PinUpAgain takes down
 * old threads of sample users and hangs them up again under new ids.
 */
#include "standin/Board.h"

#include <algorithm>

#include "game/data/bbs/BbsThreadCategoryType.h"
#include "standin/Sentences.h"
#include "standin/Ticker.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/ApiError.h"

namespace Standin {

using Engine::DateTime, Engine::TimeSpan;
using Category = Varek::BbsThreadCategoryType;

// Tables of the server's own: what hung there before anybody came, and what its readers say.
struct BoardThreadMstRecord {
  int category{}, icon{}, userId{}, languageUserCode{}, replies{};
  std::string title, text;
  RECORD(BoardThreadMstRecord, category, icon, userId, languageUserCode, replies, title, text)
};
// PinUp takes these rows from the top, so row n becomes reply n of a thread. toNumber has to name
// an earlier row, counted from 1, to raise that reply's receiveCount.
struct BoardReplyMstRecord {
  int userId{}, toNumber{}, deleteFlag{};
  std::string text;
  RECORD(BoardReplyMstRecord, userId, toNumber, deleteFlag, text)
};
struct BoardReaderMstRecord {
  std::string text;
  int userId{};
  RECORD(BoardReaderMstRecord, text, userId)
};
struct BoardSeekerMstRecord {
  std::string text;
  int userId{};
  RECORD(BoardSeekerMstRecord, text, userId)
};

namespace {

// Ids never come again, as clients remember what they have read.
struct BoardNumbers {
  // A lastThread of 0 also tells BoardOf that nothing has been hung up yet.
  int lastThread{}, lastReply{};
  RECORD(BoardNumbers, lastThread, lastReply)
};

struct BoardQuestion {
  int threadId{}, toNumber{};
  DateTime time;  // of the answer
  RECORD(BoardQuestion, threadId, toNumber, time)
};

BbsReplyDataRecord& Append(World& world, BoardThread& thread, BbsReplyDataRecord reply) {
  reply.bbsReplyDataId = ++world.shared.One<BoardNumbers>().lastReply;
  reply.bbsThreadDataId = thread.Id();
  reply.number = static_cast<int>(thread.replies.size()) + 1;
  // Runs before the new reply is added, so a reply can't count as an answer to itself. A toNumber
  // of 0 matches none, as numbers begin at 1.
  for (auto& other : thread.replies)
    if (other.number == reply.toNumber) other.receiveCount++;
  thread.data.replyCount = reply.number;
  thread.data.lastBbsReplyDataId = reply.bbsReplyDataId;
  thread.data.updatedTime = reply.createdTime;
  thread.replies.push_back(std::move(reply));
  return thread.replies.back();
}

void PinUp(World& world, BbsThreadDataRecord data, int replies, DateTime time) {
  BoardThread& thread = AddThread(world, std::move(data));
  const auto& lines = world.Master().All<BoardReplyMstRecord>();
  const int count = std::min<int>(replies, std::ssize(lines));
  // The replies follow the description: they become sentences if it has some, and else stay as the
  // table has them.
  const bool isTranslated = HasSentences(thread.data.description);
  // Steps of 20 minutes back from the given time. With three replies the thread dates from 80
  // minutes before it, and the replies from 60, 40 and 20.
  const auto ago = [time](int steps) { return time - TimeSpan(0, 20 * steps, 0); };
  thread.data.createdTime = ago(count + 1);
  // Stands for a thread without replies; otherwise Append sets it to the time of the last one.
  thread.data.updatedTime = time;
  for (int i = 0; i < count; i++) {
    const auto& line = lines[static_cast<size_t>(i)];
    Append(world, thread,
           {.userId = line.userId,
            .toNumber = line.toNumber,
            .comment = isTranslated ? Sentence(line.text) : line.text,
            .deleteFlag = line.deleteFlag,
            .createdTime = ago(count - i)});
  }
}

// Those of players speak for themselves. The first guild's thread is read most.
void PinUpGuilds(World& world) {
  constexpr int allLines = 45, fewLines = 4;
  auto& guilds = GuildsOf(world);
  // Backwards, so that the guild at the head of the list is hung up last and gets the highest id.
  for (auto guild = guilds.rbegin(); guild != guilds.rend(); ++guild) {
    const auto data = GuildDataOf(world, *guild);
    if (!data.isRecruit || world.Find(data.guildMasterUserId)) continue;
    // True when no recruiting guild stands before this one in the list. It asks for 45 replies,
    // which PinUp cuts to the rows there are; another guild with the id 6 gets 6 % 4 = 2.
    const bool isFirst = std::none_of(guild + 1, guilds.rend(), [](const auto& other) { return other.data.isRecruit; });
    PinUp(world,
          {.userId = data.guildMasterUserId,
           .category = static_cast<int>(Category::GuildRecruit),
           .description =
               data.guildName + "\n" + Sentence(data.guildDescription) + "\n" + Sentence(data.subscriptionComment),
           .guildDataId = data.guildDataId},
          isFirst ? allLines : data.guildDataId % fewLines, world.Now());
  }
}

void AnswerDue(World& world) {
  auto& questions = world.shared.All<BoardQuestion>();
  const auto& readers = world.Master().All<BoardReaderMstRecord>();
  const DateTime now = world.Now(), latest = now + TimeSpan(0, 0, secondsToAnswer);
  for (auto& question : questions) {
    question.time = std::min(question.time, latest);  // the clock may have been corrected
    if (question.time > now || readers.empty()) continue;
    auto& threads = BoardOf(world);
    const auto thread = std::ranges::find(threads, question.threadId, &BoardThread::Id);
    if (thread == threads.end()) continue;
    // Readers take turns as a thread grows: thread 7 with 3 replies and 4 readers gets reader 10 %
    // 4 = 2, and after that reply reader 3.
    const auto& reader = readers[(thread->replies.size() + static_cast<size_t>(thread->Id())) % readers.size()];
    AddReply(world, *thread, reader.userId, question.toNumber, Sentence(reader.text));
  }
  // Compares with the same now as the loop, so the answered questions go, and with them those that
  // were due but found no reader or no thread.
  std::erase_if(questions, [now](const auto& question) { return question.time <= now; });
}

const Ticker answer([](World& world) {
  if (!world.shared.All<BoardQuestion>().empty()) AnswerDue(world);
});

}  // namespace

std::vector<BoardThread>& BoardOf(World& world) {
  auto& threads = world.shared.All<BoardThread>();
  // AddThread raises this number without hanging up the samples. Whoever adds a thread must have
  // asked BoardOf before, or the samples stay away for good.
  if (world.shared.One<BoardNumbers>().lastThread) return threads;
  for (const auto& sample : world.Master().All<BoardThreadMstRecord>())
    PinUp(world,
          {.userId = sample.userId,
           .icon = sample.icon,
           .category = sample.category,
           .title = sample.title,
           .description = sample.text,
           .languageUserCode = sample.languageUserCode},
          sample.replies, world.Now());
  PinUpGuilds(world);
  for (const auto& seeker : world.Master().All<BoardSeekerMstRecord>()) {
    if (GuildOf(world, seeker.userId)) continue;  // they were faster than the board's first reader
    PinUp(world,
          {.userId = seeker.userId,
           .category = static_cast<int>(Category::GuildJoin),
           .description = Sentence(seeker.text)},
          seeker.userId % 3, world.Now());
  }
  return world.shared.All<BoardThread>();
}

void PinUpAgain(World& world) {
  constexpr int hoursBetweenThreads = 5;
  if (!world.config.One<BoardLifeSettings>().isOn) return;
  auto& threads = BoardOf(world);
  const auto isPlayers = [&world](const auto& written) { return world.Find(written.userId) != nullptr; };
  // A thread in which a player has written, at its head or below, doesn't qualify, so their words
  // stay up.
  const auto isMeant = [&](const BoardThread& thread) {
    const auto category = static_cast<Category>(thread.data.category);
    const bool isLooking =
        category == Category::GuildRecruit || (category == Category::GuildJoin && !GuildOf(world, thread.data.userId));
    return isLooking && !isPlayers(thread.data) && std::ranges::none_of(thread.replies, isPlayers);
  };
  int count = 0;
  DateTime last;
  for (const BoardThread& thread : threads) {
    if (!isMeant(thread)) continue;
    count++;
    last = std::max(last, world.Past(thread.data.updatedTime));
  }
  const DateTime now = world.Now();
  // Limits a long absence to one turn for each thread. With 3 threads and the last one 40 hours
  // old, counting starts 15 hours back and gives the times 10, 5 and 0 hours ago. With a count of
  // 0 the loop below doesn't run.
  last = std::max(last, now - TimeSpan(hoursBetweenThreads * count, 0, 0));
  for (DateTime time = last.AddHours(hoursBetweenThreads); time <= now; time = time.AddHours(hoursBetweenThreads)) {
    // New threads join at the end, so the first match is the one that has hung longest.
    const auto lowest = std::ranges::find_if(threads, isMeant);
    // Copied, since erase moves the next thread into its place and PinUp adds to the same list.
    const BoardThread thread = *lowest;
    threads.erase(lowest);
    PinUp(world, thread.data, static_cast<int>(thread.replies.size()), time);
  }
}

// The reference holds until a thread is added or taken down.
BoardThread& RequireThread(World& world, int threadId) {
  auto& threads = BoardOf(world);
  const auto found = std::ranges::find(threads, threadId, &BoardThread::Id);
  Require(found != threads.end(), "This thread has been taken down.");
  return *found;
}

BoardThread& AddThread(World& world, BbsThreadDataRecord thread) {
  thread.bbsThreadDataId = ++world.shared.One<BoardNumbers>().lastThread;
  thread.createdTime = thread.updatedTime = world.Now();
  auto& threads = world.shared.All<BoardThread>();
  threads.push_back({std::move(thread)});
  return threads.back();
}

BbsReplyDataRecord& AddReply(World& world, BoardThread& thread, int userId, int toNumber, const std::string& comment) {
  return Append(world, thread,
                {.userId = userId, .toNumber = toNumber, .comment = comment, .createdTime = world.Now()});
}

void CallReaders(World& world, const BoardThread& thread) {
  if (!world.config.One<BoardLifeSettings>().isOn) return;
  // The number of replies is also the number of the newest one, so this has to be called after the
  // reply was added. After the third reply the answer goes to number 3; in a thread without
  // replies it goes to 0, the thread itself.
  world.shared.All<BoardQuestion>().push_back(
      {thread.Id(), static_cast<int>(thread.replies.size()), world.Now() + TimeSpan(0, 0, secondsToAnswer)});
}

}  // namespace Standin
