/*
 * Keeps each player's list of ready-made chat messages, which can be read, changed and reset. All
 * three handlers go through MessagesOf, which fills an empty list with the first words and puts
 * unchanged ones into the player's language; a set updatedTime marks a message as the player's
 * own.
 */
#include <algorithm>

#include "engine/data/Text.h"
#include "game/net/chat/ChatApi.h"
#include "standin/Sentences.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Chat;

namespace {

constexpr const char* firstWords[] = {"Good evening!", "Thank you!", "On my way.",   "Help, please!",
                                      "Well done!",    "Sorry!",     "Wait for me.", "Nightmare now!",
                                      "One more?",     "Good night."};

std::vector<ChatFixedMessageDataRecord>& MessagesOf(Player& player) {
  auto& messages = player.All<ChatFixedMessageDataRecord>();
  if (messages.empty()) {
    for (int slot = 1; const char* words : firstWords) {
      // User 42 gets 4201 to 4210, so ids of different players don't meet while there are fewer
      // than 100 slots. Braced initializers run in order, so the id uses the slot before slot++
      // raises it.
      messages.push_back({.chatFixedMessageDataId = player.account.userId * 100 + slot,
                          .chatFixedMessageMstId = slot++,
                          .userId = player.account.userId,
                          .fixedMessage = words,
                          .createdTime = player.world.Now()});
    }
  }
  // What the player hasn't changed is in the language of their game.
  for (auto& message : messages)
    if (message.updatedTime == DateTime()) message.fixedMessage = Sentence(message.fixedMessage);
  return messages;
}

const Handler list(ChatApi::GetFixedMessageList.url,
                   [](const BriscEmptyReq&, Player& player) { return GetFixedMessageListRes{MessagesOf(player)}; });

const Handler set(ChatApi::SetFixedMessage.url, [](const SetFixedMessageReq& request, Player& player) {
  // A copy, stored only after the loop: if one change is refused, none of them is kept.
  auto messages = MessagesOf(player);
  for (const auto& change : request.chatFixedMessageList) {
    const auto slot =
        std::ranges::find(messages, change.chatFixedMessageDataId, &ChatFixedMessageDataRecord::chatFixedMessageDataId);
    Require(slot != messages.end() && !IsBlank(change.fixedMessage), "This message can't be saved.");
    slot->fixedMessage = change.fixedMessage;
    // From now on MessagesOf leaves this text untranslated.
    slot->updatedTime = player.world.Now();
  }
  MessagesOf(player) = messages;
  CountDeed(player, Deed::chatSetFixedMessage);
  return SetFixedMessageListRes{std::move(messages)};
});

const Handler reset(ChatApi::ResetFixedMessage.url, [](const BriscEmptyReq&, Player& player) {
  // The next call finds the list empty and fills it with the first words again.
  MessagesOf(player).clear();
  return SetFixedMessageListRes{MessagesOf(player)};
});

}  // namespace
}  // namespace Standin
