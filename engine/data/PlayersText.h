#pragma once
#include "engine/data/Record.h"

namespace Engine {

// A field of a record that holds what players write: their names, guilds, messages, notes. Servers translate the game's
// own words on their way to a player, but never these.
struct PlayersText : std::string {
  using std::string::string;
  using std::string::operator=;
  PlayersText(std::string text) : std::string(std::move(text)) {}
};

template <>
inline constexpr ValueType valueType<PlayersText>{Kind::Text, sizeof(PlayersText)};

}  // namespace Engine
