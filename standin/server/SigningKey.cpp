#include "standin/server/SigningKey.h"

#include <algorithm>
#include <utility>

#include "engine/data/Bytes.h"

namespace Standin {

using namespace Engine;

static constexpr const char* anyOperation = "";  // none is below its number

struct LastBeginning {
  int64_t number{};  // the first one of the newest account
  RECORD(LastBeginning, number)
};

static int64_t& LastCallTo(Player& player, const std::string& operation) {
  auto& calls = player.All<NumberedCall>();
  const auto call = std::ranges::find(calls, operation, &NumberedCall::operation);
  return (call == calls.end() ? calls.emplace_back(operation) : *call).number;
}

bool IsNewCall(Player& player, const std::string& operation, int64_t number) {
  const int64_t first = LastCallTo(player, anyOperation);
  int64_t& last = LastCallTo(player, operation);
  if (number <= std::max(first, last)) return false;
  last = number;
  return true;
}

int64_t LastNumberOf(Player& player) {
  int64_t last = 0;
  for (const NumberedCall& call : player.All<NumberedCall>()) last = std::max(last, call.number);
  return last;
}

// The time is higher than any number so far, but for those that are older than a clock that was set back.
void BeginCounting(Player& player) {
  constexpr int64_t mostCalls = TimeSpan::PerSecond;  // of an account
  int64_t& last = player.world.shared.One<LastBeginning>().number;
  last = std::max(DateTime::UtcNow().Ticks(), last + mostCalls);
  LastCallTo(player, anyOperation) = last;
}

// The installation may not have heard that its new key was accepted. So the old one holds until the new one is used,
// and is a former device's from then on: its folder was copied from there.
static bool Accept(Account& account, const auto& fits) {
  if (!account.nextSigningKey.empty() && fits(account.nextSigningKey))
    account.formerSigningKeys.push_back(std::exchange(account.signingKey, std::exchange(account.nextSigningKey, "")));
  return fits(account.signingKey);
}

bool IsKeyOf(Account& account, const std::string& key) {
  return !key.empty() && Accept(account, [&](const std::string& known) { return known == key; });
}

static bool IsSignedWith(const std::string& key, const HttpRequest& request) {
  const std::string digest = ToBase64(Sha1(request.body));
  const std::string address = request.path + (request.query.empty() ? "" : "?" + request.query);
  const std::string number = request.Header("X-call-number");
  return request.Header("X-post-signature") == ToBase64(HmacSha256(key, digest)) &&
         request.Header("X-path-signature") ==
             ToBase64(HmacSha256(key, address + "\n" + digest + (number.empty() ? "" : "\n" + number)));
}

bool IsSignedFor(Account& account, const HttpRequest& request) {
  return Accept(account, [&](const std::string& key) { return IsSignedWith(key, request); });
}

bool IsSignedFor(Account& account, const std::string& text, const std::string& signature) {
  return Accept(account, [&](const std::string& key) { return signature == ToBase64(HmacSha256(key, text)); });
}

bool IsSignedByFormerDevice(const Account& account, const HttpRequest& request) {
  return std::ranges::any_of(account.formerSigningKeys,
                             [&](const std::string& key) { return IsSignedWith(key, request); });
}

}  // namespace Standin
