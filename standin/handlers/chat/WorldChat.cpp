/*
 * Serves the world chat from one list of posts that all rooms and players share. Clients poll for
 * the messages of a room, post their own and report others; each of these handlers goes through
 * Enter, which checks the room and fills an empty list with the opening lines. When the board-life
 * setting is on, polling a silent room makes sample players talk, and a post queues a question
 * that the ticker answers later.
 */
#include <algorithm>

#include "engine/data/Text.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/world_chat/WorldChatApi.h"
#include "standin/Board.h"
#include "standin/ChatRooms.h"
#include "standin/Sentences.h"
#include "standin/Ticker.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/player/Relations.h"
#include "standin/player/WorldChatPlace.h"
#include "standin/server/Handler.h"

// Rooms that all players share. Nobody here knows another language: a translation is the text as it was written.
namespace Standin {

using namespace Varek::Net::Http::WorldChat;
using Varek::CommonRes;
using Varek::Net::Http::Config::WorldChatConfigValue;

struct WorldChatPost {
  int roomNumber{};
  WorldChatDataRecord message;
  // User ids, so that a second report by the same player is recognised.
  std::vector<int> reporters;
  RECORD(WorldChatPost, roomNumber, message, reporters)
};

// What was said before anybody came; a table of the server's own.
struct WorldChatOpeningMstRecord {
  int roomNumber{}, userId{};
  std::string text;
  RECORD(WorldChatOpeningMstRecord, roomNumber, userId, text)
};

// Somebody is about to answer.
struct WorldChatQuestion {
  int roomNumber{};
  Engine::DateTime time;  // of the answer
  RECORD(WorldChatQuestion, roomNumber, time)
};

namespace {

constexpr int pollSeconds = 5;
constexpr size_t mostPosts = 500;

// Ids run through all rooms: each is one more than that of the last post, which makes the list
// ascending.
void Add(World& world, int roomNumber, int userId, const std::string& text) {
  const auto user = FindUser(world, userId).value();
  auto& posts = world.shared.All<WorldChatPost>();
  posts.push_back({roomNumber,
                   {.worldChatDataId = posts.empty() ? 1 : posts.back().message.worldChatDataId + 1,
                    .original = text,
                    .userLanguage = text,
                    .userId = userId,
                    .userName = user.name,
                    .characterMstId = user.currentCharacterMstId,
                    .createdTime = world.Now()}});
  // The limit counts all rooms together, so post 501 pushes out the oldest one, whichever room it
  // was in. The newest stays, and with it the highest id.
  if (posts.size() > mostPosts) posts.erase(posts.begin());
}

std::vector<WorldChatPost>& Enter(World& world, int roomNumber) {
  const auto& chat = world.config.One<Varek::Net::Http::Config::GetConfigRes>().worldChat;
  // Rooms are numbered from 0, so with a maxRoomNum of 3 the last valid one is 2.
  if (roomNumber < 0 || roomNumber >= chat.value_or(WorldChatConfigValue::Missing()).maxRoomNum)
    throw ApiError(refusedRequest, "There is no such room.");
  // The opening lines of all rooms go in together, because an empty list is the only sign that
  // they are due.
  if (world.shared.All<WorldChatPost>().empty())
    for (const auto& line : world.Master().All<WorldChatOpeningMstRecord>())
      Add(world, line.roomNumber, line.userId, Sentence(line.text));
  return world.shared.All<WorldChatPost>();
}

// Each new post raises the last id by one, so the sample players take turns: with 3 of them, id 7
// picks index 1 and id 8 index 2. There must be a post and a sample player already.
int NextSpeaker(World& world) {
  const auto& samples = world.Master().All<SamplePlayerRecord>();
  const int lastId = world.shared.All<WorldChatPost>().back().message.worldChatDataId;
  return samples.at(static_cast<size_t>(lastId) % samples.size()).userId;
}

void TalkAfterSilence(World& world, int roomNumber) {
  const auto& posts = Enter(world, roomNumber);
  const auto last = std::find_if(posts.rbegin(), posts.rend(),
                                 [=](const WorldChatPost& post) { return post.roomNumber == roomNumber; });
  // A room without any post counts as silent. The iterator must not be used below, since Add can
  // move the list.
  if (last != posts.rend() && !HasFallenSilent(world, last->message.createdTime)) return;
  const auto [text, answer] = NextChatTalk(world);
  // The speaker is looked up anew for each line, so that the next sample player gives the answer.
  for (const std::string& words : {text, answer}) Add(world, roomNumber, NextSpeaker(world), words);
}

Engine::DateTime TimeOfAnswer(World& world) { return world.Now().AddSeconds(secondsToAnswer); }

const Ticker answer([](World& world) {
  std::erase_if(world.shared.All<WorldChatQuestion>(), [&](WorldChatQuestion& question) {
    // If the clock was set back, the wait shrinks to the usual one instead of lasting until the
    // old time comes round again.
    question.time = std::min(question.time, TimeOfAnswer(world));  // the clock may have been corrected
    if (question.time > world.Now()) return false;
    Add(world, question.roomNumber, NextSpeaker(world), NextChatLine(world));
    return true;
  });
});

const Handler list(WorldChatApi::GetMessageList.url, [](const GetMessageListReq& request, Player& player) {
  GetMessageListRes answer{.nextGetTime = pollSeconds};
  // Comes before the collecting, so that new talk is already in this answer.
  if (player.world.config.One<BoardLifeSettings>().isOn) TalkAfterSilence(player.world, request.roomNumber);
  for (const auto& post : Enter(player.world, request.roomNumber))
    if (post.roomNumber == request.roomNumber && post.message.worldChatDataId > request.lastId &&
        RelationOf(player, post.message.userId) != Varek::RelationShipEnum::BLOCK)
      answer.worldChatDataList.push_back(post.message);
  player.One<WorldChatPlace>().roomNumber = request.roomNumber;
  return answer;
});

const Handler post(WorldChatApi::PostMessage.url, [](const PostMessageReq& request, Player& player) {
  // Called for its check, and so that the opening lines get their ids before the player's message.
  Enter(player.world, request.roomNumber);
  Require(!Engine::IsBlank(request.message), "Please write something.");
  Require(!IsSilenced(player), "You may not chat.");
  Add(player.world, request.roomNumber, player.account.userId, request.message);
  if (player.world.config.One<BoardLifeSettings>().isOn)
    player.world.shared.All<WorldChatQuestion>().push_back({request.roomNumber, TimeOfAnswer(player.world)});
  return CommonRes{.success = true};
});

const Handler report(WorldChatApi::PostWorldChatReport.url, [](const SetWorldChatReportReq& request, Player& player) {
  for (auto& post : Enter(player.world, request.roomNumber)) {
    // Both must match: an id from another room isn't found here.
    if (post.roomNumber != request.roomNumber || post.message.worldChatDataId != request.worldChatDataId) continue;
    if (std::ranges::count(post.reporters, player.account.userId))
      return CommonRes{.message = "You have already reported this comment."};
    post.reporters.push_back(player.account.userId);
    return CommonRes{.success = true};
  }
  throw ApiError(refusedRequest, "There is no such message.");
});

}  // namespace
}  // namespace Standin
