#pragma once
#include <string>

#include "standin/World.h"
#include "standin/server/HttpHost.h"

// An installation proves by its own key that it is the account's. Whoever knows the uuid alone, as partners of a battle
// do, gets nothing.
namespace Standin {

bool IsKeyOf(Account& account, const std::string& key);
bool IsSignedFor(Account& account, const HttpRequest& request);
bool IsSignedFor(Account& account, const std::string& text, const std::string& signature);
bool IsSignedByFormerDevice(const Account& account, const HttpRequest& request);

}  // namespace Standin
