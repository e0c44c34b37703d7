#pragma once
#include "engine/data/Json.h"

namespace Standin {

// What clients may send. In play a request has up to 3 KB and a message 600 bytes, but after a time without a network
// 200 reports go out together. The longest list has the versions of 100 tables.
constexpr size_t longestMessage = 256 << 10;  // or request, in bytes
constexpr size_t longestList = 500;
constexpr int longestTyped = 1'000, longestReport = 10'000;  // letters of a text

// What a client has sent, with each text cut to what somebody could have typed; reports are longer. None of them is a
// Sentence. ApiError when a list is too long.
Engine::Json JsonFrom(const Engine::Json& client, int longest = longestTyped);
std::string PackedFrom(std::string_view client);  // MessagePack

}  // namespace Standin
