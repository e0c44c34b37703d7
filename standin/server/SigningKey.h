#pragma once
#include <string>

#include "standin/World.h"
#include "standin/server/HttpHost.h"

// An installation proves by its own key that it is the account's. Whoever knows the uuid alone, as partners of a battle
// do, gets nothing. "X-post-signature" covers the body of a call, and "X-path-signature" its address, too, and the
// number that calls to the game have in "X-call-number".
namespace Standin {

// The last call to an operation of the partner, or to the game without a session. Installations count their calls: one
// whose number isn't higher was recorded, and is refused.
struct NumberedCall {
  std::string operation;
  int64_t number{};
  RECORD(NumberedCall, operation, number)
};

// A call that has changed something, with the answer that it got.
struct AnsweredCall {
  int64_t number{};
  std::string digest, answer;  // of the call; Base64
  RECORD(AnsweredCall, number, digest, answer)
};

// Notes it as the last one, if it is new.
bool IsNewCall(Player& player, const std::string& operation, int64_t number);
int64_t LastNumberOf(Player& player);

// For a new account. One that was deleted may come back with the same key, and what was recorded before stays old.
void BeginCounting(Player& player);

bool IsKeyOf(Account& account, const std::string& key);
bool IsSignedFor(Account& account, const HttpRequest& request);
bool IsSignedFor(Account& account, const std::string& text, const std::string& signature);
bool IsSignedByFormerDevice(const Account& account, const HttpRequest& request);

}  // namespace Standin
