#pragma once
#include <fmt/format.h>

#include "standin/World.h"

// What the server says of somebody or something, each reader in their own language. It is written in English:
//
//   SendPushMessage(other, guildName, Sentence("{0} calls you to your guild's battle!", name));
//
// Its translations stand among the others in data/sample_texts.tsv, where {0|Punkt|Punkte} is the word that goes with
// the number in that place: the first for one, the second for more.
//
// The text that Sentence gives can be kept, joined to others and sent to many. It turns into words when it leaves for a
// player, which answers, refusals and pushes see to. Answers need it only for what has values or is joined: a text that
// stands there by itself is translated anyway (SampleTexts.h).
namespace Standin {

std::string MakeSentence(std::string_view english, const std::vector<std::string>& values);
template <class... T>
std::string Sentence(std::string_view english, const T&... values) {
  return MakeSentence(english, {fmt::format("{}", values)...});
}

bool HasSentences(std::string_view text);
// In the language that the reader's game has spoken at the last login; in English for nobody.
std::string TextFor(Player* reader, std::string_view text);
std::string JsonFor(Player* reader, std::string json);
Engine::Json JsonFor(Player* reader, const Engine::Json& json);
std::string PackedFor(Player* reader, std::string packed);  // MessagePack

// By this call the relay asks the game server for a payload in the words of the player who gets it.
inline constexpr const char* wordingPath = "wording";

}  // namespace Standin
