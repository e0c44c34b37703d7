#pragma once
#include "engine/data/Json.h"

namespace Standin {

// What a client has sent, with each text cut to what somebody could have typed; reports are longer. None of them is a
// Sentence.
constexpr int longestTyped = 1'000, longestReport = 10'000;
Engine::Json JsonFrom(const Engine::Json& client, int longest = longestTyped);
std::string PackedFrom(std::string_view client);  // MessagePack

}  // namespace Standin
