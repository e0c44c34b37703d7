/*
 * Reads parameters from a relay command's query, and defines the chat's two room commands, which
 * answer with an empty text.
 */
#include "standin/RelayCommand.h"

#include "engine/data/Text.h"

namespace Standin {

// The "=" must follow at once, so "room" doesn't match "roomId=5". The first match counts; without
// one the text is empty.
std::string QueryValue(std::string_view query, std::string_view parameter) {
  for (const std::string& pair : Engine::Split(query, "&"))
    if (pair.starts_with(parameter) && pair.substr(parameter.size()).starts_with('='))
      return pair.substr(parameter.size() + 1);
  return {};
}

std::string RelayCommandCall::Text(std::string_view parameter) const { return QueryValue(call.query, parameter); }

// A missing parameter and one that is no number both give 0.
int RelayCommandCall::Number(std::string_view parameter) const { return Engine::ParseInt(Text(parameter)).value_or(0); }

// Rooms that need nothing of the game: those of the chat.
static const RelayCommand join("/json/lusko/join_room", [](const RelayCommandCall&) { return ""; });
static const RelayCommand leave("/json/lusko/leave_room", [](const RelayCommandCall&) { return ""; });

}  // namespace Standin
