/*
 * Answers the calls of the message board: listing and searching threads, marking favourites,
 * reporting, opening threads, and writing and deleting replies. Threads lie on a board shared by
 * the whole world, while a player's favourites, reports and count of threads for the day are kept
 * in that player's BoardMarks. Readers get copies: ThreadsWhere and RepliesWhere pick what is
 * meant and pass it through Shown, which adds the player's own marks, and PostersOf then collects
 * the writers from the lists in the answer. Handlers that write run their checks first, then
 * change the board, count the deed and call the readers.
 */
#include <algorithm>
#include <set>

#include "engine/data/Text.h"
#include "game/data/bbs/BbsThreadCategoryType.h"
#include "game/data/penalty/PenaltyUserDataRecord.h"
#include "game/net/bbs/BbsApi.h"
#include "standin/Board.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::Bbs;
using Category = Varek::BbsThreadCategoryType;
using Varek::BbsUserDataRecord;

namespace {

// Both limits are inclusive: the fifth thread of a day is accepted and the sixth refused, and a
// text of exactly 1000 passes.
constexpr int threadsOfDayAtMost = 5, longestText = 1000, pageSize = 20;
// ThreadsWhere applies this to one list at a time, so the two lists of threadList may hold 200
// threads each.
constexpr size_t mostThreads = 200;  // in an answer

// --- What a player reads

BbsThreadDataRecord Shown(Player& player, const BoardThread& thread) {
  const auto& marks = player.One<BoardMarks>();
  // The marks go into a copy, since the stored thread is shared by its readers and must not carry
  // one player's flags.
  BbsThreadDataRecord data = thread.data;
  // Report doesn't store an id twice, so this comes to 0 or 1.
  data.reportFlag = static_cast<int>(std::ranges::count(marks.reportedThreads, thread.Id()));
  for (const auto& favorite : marks.favorites) {
    if (favorite.threadId != thread.Id()) continue;
    data.isFavorite = true;
    data.favoriteCreatedTime = favorite.time;
  }
  return data;
}

// Nobody reads what has been deleted.
BbsReplyDataRecord Shown(Player& player, BbsReplyDataRecord reply) {
  // The reply came in by value, so the comment is blanked in the copy alone and the stored text
  // stays.
  if (reply.deleteFlag) reply.comment.clear();
  reply.isReported = std::ranges::count(player.One<BoardMarks>().reportedReplies, reply.bbsReplyDataId) > 0;
  return reply;
}

// Gives nothing for a user who can't be found. A guildDataId of 0 stands for a poster without a
// guild.
std::optional<BbsUserDataRecord> PosterOf(World& world, int userId) {
  const auto user = FindUser(world, userId);
  if (!user) return {};
  auto* guild = GuildOf(world, userId);
  return BbsUserDataRecord{.userId = userId,
                           .name = user->name,
                           .currentCharacterMstId = user->currentCharacterMstId,
                           .currentJobMstId = user->currentJobMstId,
                           .currentCostumeMstId = user->currentCostumeMstId,
                           .currentUserTitleMstId = user->currentUserTitleMstId,
                           .leaderCardMstId = user->leaderCardMstId,
                           .guildDataId = guild ? guild->Id() : 0};
}

// Takes as many lists as needed, of threads or replies alike, as long as their items have a
// userId. The set names a poster once however often they wrote, and sorts them by id. Posters who
// can't be found are left out, so a reader of the answer can't count on an entry for each userId.
template <class... Lists>
std::vector<BbsUserDataRecord> PostersOf(World& world, const Lists&... lists) {
  std::set<int> ids;
  const auto note = [&ids](const auto& written) { ids.insert(written.userId); };
  (std::ranges::for_each(lists, note), ...);
  std::vector<BbsUserDataRecord> posters;
  for (const int id : ids)
    if (const auto poster = PosterOf(world, id)) posters.push_back(*poster);
  return posters;
}

// The newest of those for which it is true.
std::vector<BbsThreadDataRecord> ThreadsWhere(Player& player, const std::function<bool(const BoardThread&)>& isMeant) {
  // The walk goes from the back of the board, where the newest threads lie, and ends at
  // mostThreads. The limit counts threads that were found, not those looked at, so a rare match
  // far down is still reached.
  std::vector<BbsThreadDataRecord> found;
  const auto& threads = BoardOf(player.world);
  for (auto thread = threads.rbegin(); thread != threads.rend() && found.size() < mostThreads; ++thread) {
    const int guild = thread->data.guildDataId;
    // A guildDataId of 0 means that the thread belongs to no guild. One whose guild can't be found
    // any more stays on the board but is not shown.
    if (isMeant(*thread) && (!guild || FindGuild(player.world, guild))) found.push_back(Shown(player, *thread));
  }
  return found;
}

// An empty list of languages lets every thread through. The lambda keeps a reference to the list,
// so it must not outlive the request that the list came with.
auto IsIn(const std::vector<int>& languages) {
  return [&languages](const BoardThread& thread) {
    return languages.empty() || std::ranges::count(languages, thread.data.languageUserCode);
  };
}

// The player's own, and on the guilds' board those of the guild.
bool IsOwn(Player& player, const BoardThread& thread) {
  // The guild is tested before its id is compared, both because the pointer may be null and
  // because threads outside guilds carry 0. A guild's thread counts as own for its members,
  // whoever wrote it.
  const auto* guild = GuildOf(player);
  return thread.data.userId == player.account.userId || (guild && thread.data.guildDataId == guild->Id());
}

// Who looked for a guild and has joined one since then.
bool HasFoundGuild(World& world, const BoardThread& thread) {
  // Only the GuildJoin part is concerned. Someone who joined before writing has not found a guild
  // through this thread, so it stays listed: a joinTime of 10:00 hides a thread of 9:00 but not
  // one of 11:00.
  if (static_cast<Category>(thread.data.category) != Category::GuildJoin) return false;
  StoredGuild* guild = GuildOf(world, thread.data.userId);
  return guild && guild->FindMember(thread.data.userId)->joinTime > thread.data.createdTime;
}

const Handler threadList(BbsApi::ThreadList.url, [](const BbsThreadListReq& request, Player& player) {
  // This comes first, so that both lists below are gathered from the board as it is afterwards.
  PinUpAgain(player.world);
  const auto isInLanguages = IsIn(request.languageUserCodeList);
  // The first list holds the part asked for, in the languages asked for. The second holds the
  // player's own threads from all parts and languages, including a GuildJoin thread that
  // HasFoundGuild hides from the first, so a thread may stand in both.
  BbsThreadListRes answer{ThreadsWhere(player,
                                       [&](const auto& thread) {
                                         return thread.data.category == request.category && isInLanguages(thread) &&
                                                !HasFoundGuild(player.world, thread);
                                       }),
                          ThreadsWhere(player, [&](const auto& thread) { return IsOwn(player, thread); })};
  answer.bbsUserDataList = PostersOf(player.world, answer.bbsThreadDataList, answer.bbsUserThreadList);
  return answer;
});

const Handler searchThread(BbsApi::SearchThread.url, [](const BbsSearchThreadReq& request, Player& player) {
  // Both sides are put in lower case and only the start of the title is compared: "night" finds
  // "Nightmare" but not "Good night". A blank field needs the test for emptiness below, as every
  // title starts with an empty word.
  const std::string word = Engine::ToLower(request.title);
  BbsSearchThreadRes answer{ThreadsWhere(player, [&](const auto& thread) {
    return !word.empty() && Engine::ToLower(thread.data.title).starts_with(word);
  })};
  answer.bbsUserDataList = PostersOf(player.world, answer.bbsThreadDataList);
  return answer;
});

// --- Favourites and reports

const Handler favorites(BbsApi::FavoriteThreadList.url, [](const BbsFavoriteThreadListReq& request, Player& player) {
  // Shown is asked whether the thread is a favourite, so the filter and the answer go by the same
  // marks. The order is that of the board, not the time at which the threads were marked.
  const auto isInLanguages = IsIn(request.languageUserCodeList);
  return BbsFavoriteThreadListRes{ThreadsWhere(
      player, [&](const auto& thread) { return Shown(player, thread).isFavorite && isInLanguages(thread); })};
});

// Does nothing if the thread isn't marked, so callers needn't look first.
void Unmark(BoardMarks& marks, int threadId) {
  std::erase_if(marks.favorites, [=](const auto& favorite) { return favorite.threadId == threadId; });
}

const Handler newFavorite("/api/bbs/new_favorite_thread", [](const BbsNewFavoriteThreadReq& request, Player& player) {
  const int id = RequireThread(player.world, request.bbsThreadDataId).Id();
  auto& marks = player.One<BoardMarks>();
  // Taking the old mark away first keeps one entry per thread; marking it again merely renews its
  // time.
  Unmark(marks, id);
  marks.favorites.push_back({id, player.world.Now()});
  return BbsNewFavoriteThreadRes{true};
});

const Handler deleteFavorite("/api/bbs/delete_favorite_thread",
                             [](const BbsDeleteFavoriteThreadReq& request, Player& player) {
                               // The thread itself isn't looked up, so the mark on one that is
                               // gone can still be taken away.
                               Unmark(player.One<BoardMarks>(), request.bbsThreadDataId);
                               return BbsDeleteFavoriteThreadRes{true};
                             });

// Serves threads and replies alike: the caller hands in the matching list from the player's
// BoardMarks, which is changed in place. Reporting the same thing again gets the same thanks but
// adds no second id, on which the count in Shown relies.
BbsReportReplyRes Report(Player& player, std::vector<int>& reported, int id, int writerId, const std::string& reason) {
  Require(writerId != player.account.userId, "You wrote this yourself.");
  Require(!Engine::IsBlank(reason), "Please say what is wrong with it.");
  if (!std::ranges::count(reported, id)) reported.push_back(id);
  return {true, "Thank you. We will read it."};
}

// Returns a reference into the thread's own replies, through which deleteReply changes the stored
// one. Don't hold it while replies are being added.
BbsReplyDataRecord& RequireReply(BoardThread& thread, int replyId) {
  const auto found = std::ranges::find(thread.replies, replyId, &BbsReplyDataRecord::bbsReplyDataId);
  Require(found != thread.replies.end(), "There is no such reply.");
  return *found;
}

const Handler reportThread("/api/bbs/report_thread", [](const BbsReportThreadReq& request, Player& player) {
  const auto& thread = RequireThread(player.world, request.bbsThreadDataId);
  return Report(player, player.One<BoardMarks>().reportedThreads, thread.Id(), thread.data.userId, request.reason);
});

const Handler reportReply("/api/bbs/report_reply", [](const BbsReportReplyReq& request, Player& player) {
  // The reply is sought within the thread named in the request, so an id from another thread is
  // refused.
  const auto& reply = RequireReply(RequireThread(player.world, request.bbsThreadDataId), request.bbsReplyDataId);
  return Report(player, player.One<BoardMarks>().reportedReplies, reply.bbsReplyDataId, reply.userId, request.reason);
});

// --- Writing

void RequireMayWrite(Player& player, const std::string& text) {
  // A lasting mute and a penalty with a term both stop the player. They are tested before the
  // text, so such a player hears of the ban and not of a fault in the text.
  if (player.account.isMuted || player.One<Varek::Data::Penalty::PenaltyUserDataRecord>().IsInForce(player.world.Now()))
    throw ApiError(refusedRequest, "You may not write at the moment.");
  Require(!Engine::IsBlank(text), "Please write something.");
  // The length is counted in UTF-16 units, so a character outside the basic plane, such as many
  // emoji, counts as two.
  Require(Engine::Utf16Length(text) <= longestText, "That is too long for the board.");
}

// Use this when the count is about to change. std::exchange stores today and hands back the day
// before it, so the count restarts on the first call of a new day: five threads yesterday become
// 0, and newThread then makes it 1.
BoardMarks& MarksOfToday(Player& player) {
  auto& marks = player.One<BoardMarks>();
  const auto today = player.world.Now().Date();
  if (std::exchange(marks.day, today) != today) marks.threadsOfDay = 0;
  return marks;
}

// Changes nothing, so that a mere question leaves no trace.
bool HasWrittenEnough(Player& player) {
  const auto& marks = player.One<BoardMarks>();
  // The day has to match because the count is reset only by MarksOfToday: a 5 left over from
  // yesterday must not stop the player today.
  return marks.day == player.world.Now().Date() && marks.threadsOfDay >= threadsOfDayAtMost;
}

// True means that no more threads may be begun. It is the same test that newThread makes, so the
// two agree.
const Handler checkExceed(BbsApi::CheckExceed.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  return BbsCheckExceedRes{HasWrittenEnough(player)};
});

const Handler newThread(BbsApi::NewThread.url, [](const BbsNewThreadReq& request, Player& player) {
  const auto category = static_cast<Category>(request.category);
  // A GuildRecruit thread speaks for a guild and a GuildJoin thread for a player; both are limited
  // to one at a time below.
  const bool isOfGuild = category == Category::GuildRecruit, isOfGuilds = isOfGuild || category == Category::GuildJoin;
  const bool isOlder = category == Category::Strategy || category == Category::Recruitment || category == Category::Etc;
  Require(isOfGuilds || isOlder, "There is no such part of the board.");
  RequireMayWrite(player, request.description);
  // Threads in the guild parts may come without a title, so the title is checked for the other
  // parts alone.
  if (isOlder) RequireMayWrite(player, request.title);
  Require(!HasWrittenEnough(player), "You have begun enough threads for today.");
  // Needs the right to lead. Threads of the other parts are stored with guild 0, even if the
  // writer is in a guild.
  const int guild = isOfGuild ? RequireOwnGuild(player, GuildRight::Lead).Id() : 0;

  // Players are warned that it takes the last one's place.
  const int userId = player.account.userId;
  // This has to come after all the checks, so that a refused request leaves the old thread
  // standing, and before AddThread, because the new thread would match the condition as well. A
  // guild keeps one recruiting thread whichever leader wrote it, a player one GuildJoin thread.
  if (isOfGuilds)
    std::erase_if(BoardOf(player.world), [&](const BoardThread& thread) {
      return thread.data.category == request.category &&
             (isOfGuild ? thread.data.guildDataId == guild : thread.data.userId == userId);
    });
  const BoardThread& thread = AddThread(player.world, {.userId = userId,
                                                       .icon = request.icon,
                                                       .category = request.category,
                                                       .title = request.title,
                                                       .description = request.description,
                                                       .languageUserCode = request.languageUserCode,
                                                       .guildDataId = guild});
  // Replacing a thread counts as well: nothing is taken off for the one erased, so renewing the
  // same recruiting thread five times uses up the day.
  MarksOfToday(player).threadsOfDay++;
  CountDeed(player, Deed::sendBbs);
  CallReaders(player.world, thread);
  return BbsNewThreadRes{Shown(player, thread), Shown(player, thread), PosterOf(player.world, userId)};
});

// --- Replies

std::vector<BbsReplyDataRecord> RepliesWhere(Player& player, const BoardThread& thread,
                                             const std::function<bool(const BbsReplyDataRecord&)>& isMeant) {
  // Keeps the order of the thread. Deleted replies are included, with their text blanked by Shown,
  // so that the numbering has no gaps for the reader.
  std::vector<BbsReplyDataRecord> found;
  for (const auto& reply : thread.replies)
    if (isMeant(reply)) found.push_back(Shown(player, reply));
  return found;
}

const Handler replyList(BbsApi::ReplyList.url, [](const BbsReplyListReq& request, Player& player) {
  const auto& thread = RequireThread(player.world, request.bbsThreadDataId);
  const int last = static_cast<int>(thread.replies.size());
  // Negative numbers become 0, which also keeps the subtractions below from overflowing.
  const int asked = std::max(request.fromNumber, 0);
  int from = 1, to = last;
  // With 45 replies, Newest gives 26 to 45 and Oldest 1 to 20. Older than 26 ends at 25 and falls
  // through for its start, 26 - 20, which makes 6 to 25. A start below 1 does no harm, as it is
  // only compared. An unknown type leaves the whole thread.
  switch (static_cast<DateDirection>(request.type)) {
    case DateDirection::Newest: from = last - pageSize + 1; break;
    case DateDirection::Oldest: to = pageSize; break;
    case DateDirection::Older: to = asked - 1; [[fallthrough]];
    case DateDirection::Newer: from = asked - pageSize; break;
  }
  // With those that they answer, whose posters are named beside them.
  std::set<int> numbers;
  // If 30 answers 3, the page from 26 to 45 brings 3 along. This goes one step only: what 3
  // answers isn't added. A toNumber of 0 answers no reply and matches none, as numbers begin at 1.
  for (const auto& reply : thread.replies)
    if (reply.number >= from && reply.number <= to) numbers.insert({reply.number, reply.toNumber});
  BbsReplyListRes answer{
      RepliesWhere(player, thread, [&](const auto& reply) { return numbers.contains(reply.number); })};
  answer.bbsUserDataList = PostersOf(player.world, answer.bbsReplyDataList);
  return answer;
});

const Handler conversationList("/api/bbs/conversation_list", [](const BbsConversationListReq& request, Player& player) {
  const auto& thread = RequireThread(player.world, request.bbsThreadDataId);
  const int owner = request.ownerNumber;
  // The reply asked for and its direct answers, not the answers to those.
  BbsConversationListRes answer{RepliesWhere(
      player, thread, [=](const auto& reply) { return reply.number == owner || reply.toNumber == owner; })};
  answer.bbsUserDataList = PostersOf(player.world, answer.bbsReplyDataList);
  return answer;
});

const Handler newReply(BbsApi::NewReply.url, [](const BbsNewReplyReq& request, Player& player) {
  auto& thread = RequireThread(player.world, request.bbsThreadDataId);
  RequireMayWrite(player, request.comment);
  // 0 answers the thread itself. Reply n lies at index n - 1, which holds because replies are
  // flagged when deleted and not removed.
  const int to = request.toNumber;
  // The range is tested before the index is used. With three replies, 3 reads index 2 and 4 is
  // refused.
  if (to < 0 || to > std::ssize(thread.replies) || (to > 0 && thread.replies[static_cast<size_t>(to) - 1].deleteFlag))
    throw ApiError(refusedRequest, "This reply is no longer there.");
  AddReply(player.world, thread, player.account.userId, to, request.comment);
  CountDeed(player, Deed::sendBbs);
  CallReaders(player.world, thread);
  // Brings the client up to date as well: with lastNumber 7 and an answer to 3 that becomes number
  // 9, it gets 3, 8 and 9.
  BbsNewReplyRes answer{Shown(player, thread), RepliesWhere(player, thread, [&](const auto& reply) {
                          return reply.number > request.lastNumber || reply.number == to;
                        })};
  answer.bbsUserDataList = PostersOf(player.world, answer.bbsReplyDataList);
  return answer;
});

const Handler deleteReply(BbsApi::DeleteReply.url, [](const BbsDeleteReplyReq& request, Player& player) {
  auto& reply = RequireReply(RequireThread(player.world, request.bbsThreadDataId), request.bbsReplyDataId);
  Require(reply.userId == player.account.userId, "This is somebody else's reply.");
  // The reply keeps its place, since numbers serve as positions in newReply. Deleting twice gives
  // the same answer.
  if (!reply.deleteFlag) reply.deleteFlag = 1;
  return BbsDeleteReplyRes{Shown(player, reply)};
});

}  // namespace
}  // namespace Standin
