/*
 * Compares a guessed name with the names of every riddle and records the first riddle that it
 * solves for the player.
 */
#include <algorithm>

#include "engine/data/Text.h"
#include "game/net/mystery/MysteryApi.h"
#include "standin/Sentences.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Riddles.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::Mystery;

// Nobody says which riddle he means, so the guess may solve any that runs.
static const Handler guess(MysteryApi::GuessMysteryManURL, [](const GuessMysteryManReq& request, Player& player) {
  // Used on both sides of the comparison, so " Alice " matches "alice".
  const auto plain = [](const std::string& name) { return Engine::ToLower(Engine::Trim(name)); };
  const std::string name = plain(request.characterName);
  const auto& riddles = player.world.Master().All<RiddleMstRecord>();
  // The last line takes the first riddle's text, so the list must not be empty.
  Require(!name.empty() && !riddles.empty(), "A name is needed.");
  for (const RiddleMstRecord& riddle : riddles) {
    if (std::ranges::none_of(riddle.names, [&](const auto& each) { return plain(each) == name; })) continue;
    // Guessing right again gets the same answer but adds no second record.
    if (!IsSolved(player, riddle.riddleMstId)) player.All<SolvedRiddle>().push_back({riddle.riddleMstId});
    return GuessMysteryManRes{true, riddle.right};
  }
  return GuessMysteryManRes{false, Sentence(riddles.front().wrong, request.characterName)};
});

}  // namespace Standin
