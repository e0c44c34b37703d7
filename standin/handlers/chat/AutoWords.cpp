/*
 * Keeps nine chat phrases for each player, to be listed, changed and reset. All three handlers go
 * through WordsOf, which makes the first set when the player has none, so the list it returns is
 * never empty. A phrase whose updatedTime is unset is passed through Sentence at each reading;
 * saving a phrase sets the time and so keeps the player's own words as they are.
 */
#include <algorithm>

#include "engine/data/Text.h"
#include "game/net/chat/ChatApi.h"
#include "standin/Sentences.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Chat;

namespace {

// By the moments of a battle, in their order.
constexpr const char* firstWords[] = {"Here we go!",        "May I join in?",    "That was one.",
                                      "The gauge is full!", "I could use help.", "I'll be back.",
                                      "Thank you!",         "Much better.",      "Well fought!"};

std::vector<ChatAutoWordDataRecord>& WordsOf(Player& player) {
  auto& words = player.All<ChatAutoWordDataRecord>();
  if (words.empty()) {
    for (int type = 1; const char* text : firstWords) {
      // The ID is the user ID times 100 plus the type, so type 3 of user 42 has 4203, and up to 99
      // types fit.
      words.push_back({.chatAutoWordDataId = player.account.userId * 100 + type,
                       .autoWordType = type,
                       .userId = player.account.userId,
                       .message = text,
                       .createdTime = player.world.Now()});
      type++;
    }
  }
  // What the player hasn't changed is in the language of their game.
  for (auto& word : words)
    if (word.updatedTime == DateTime()) word.message = Sentence(word.message);
  return words;
}

const Handler list(ChatApi::GetAutoWordList.url,
                   [](const BriscEmptyReq&, Player& player) { return GetAutoWordListRes{WordsOf(player)}; });

const Handler set(ChatApi::SetAutoWord.url, [](const SetAutoWordReq& request, Player& player) {
  // Works on a copy, so if one change is refused, none of them is stored.
  auto words = WordsOf(player);
  for (const auto& change : request.chatAutoWordList) {
    const auto slot = std::ranges::find(words, change.chatAutoWordDataId, &ChatAutoWordDataRecord::chatAutoWordDataId);
    Require(slot != words.end() && !IsBlank(change.message), "These words can't be saved.");
    slot->message = change.message;
    slot->updatedTime = player.world.Now();
  }
  WordsOf(player) = words;
  return SetAutoWordListRes{std::move(words)};
});

const Handler reset(ChatApi::ResetAutoWord.url, [](const BriscEmptyReq&, Player& player) {
  // An empty list makes the next WordsOf write the first words anew.
  WordsOf(player).clear();
  return SetAutoWordListRes{WordsOf(player)};
});

}  // namespace
}  // namespace Standin
