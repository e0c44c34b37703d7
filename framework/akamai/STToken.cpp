/*
 * Reads, writes and keeps the short-lived token for protected files. GetToken answers at once from
 * the stored token while it is valid, and otherwise asks the server for a new one and stores that.
 * The token lives in memory and in the preferences, and SetToken changes both together.
 */
#include "framework/akamai/STToken.h"

#include <charconv>

#include "engine/data/Text.h"
#include "engine/device/Preferences.h"
#include "framework/common/DefaultContainer.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/http/brisc/BriscDataAPI.h"

namespace Korvo {

static constexpr const char* tokenKey = "akamai-shorttime-token";

// The whole text must be a number that fits: "12x", an empty text and an overflow all give 0.
static int64_t NumberIn(const std::string& text) {
  int64_t number = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc() && end == text.data() + text.size() ? number : 0;
}

// The name ends at the first "=", and the rest is cut at "~". "n=st=100~exp=400" gives the name
// "n", st 100 and exp 400. Pieces without exactly one "=" and unknown keys are skipped.
STToken STToken::Parse(const std::string& text) {
  STToken token;
  const auto separator = text.find('=');
  if (separator == text.npos) return token;
  token.name = text.substr(0, separator);
  for (const auto& piece : Split(text.substr(separator + 1), "~")) {
    const auto pair = Split(piece, "=");
    if (pair.size() != 2) continue;
    if (pair[0] == "st") token.st = NumberIn(pair[1]);
    if (pair[0] == "exp") token.exp = NumberIn(pair[1]);
    if (pair[0] == "acl") token.acl = pair[1];
    if (pair[0] == "hmac") token.hmac = pair[1];
  }
  return token;
}

std::string STToken::ToString() const {
  return name + "=st=" + std::to_string(st) + "~exp=" + std::to_string(exp) + "~acl=" + acl + "~hmac=" + hmac;
}

// A token without a readable end has exp 0 and so counts as expired. The start time isn't checked.
bool STToken::IsExpired() const { return DateTime::UtcNow().ToUnixSeconds() >= exp; }

static std::optional<STToken>& Cached() {
  static auto& token = *new std::optional<STToken>;
  return token;
}

const std::optional<STToken>& STTokenManager::Token() {
  // The preferences are read only while memory holds no token.
  if (!Cached() && Preferences::Has(tokenKey)) Cached() = STToken::Parse(Preferences::GetText(tokenKey));
  return Cached();
}

void STTokenManager::SetToken(std::optional<STToken> value) {
  Cached() = std::move(value);
  if (Cached())
    Preferences::SetText(tokenKey, Cached()->ToString());
  else
    Preferences::Delete(tokenKey);
}

void STTokenManager::GetToken(std::function<void(const std::string&)> onSuccess, std::function<void()> onError) {
  if (Token() && !Token()->IsExpired()) {
    onSuccess(Token()->ToString());
    return;
  }
  // The old token goes before the request, so a failure leaves none behind.
  SetToken(std::nullopt);
  const auto fail = [onError = std::move(onError)] {
    if (onError) onError();
  };
  const auto config = DefaultContainer::Find<ISTTokenConfig>();
  // Without a bound config there is no address to ask, which counts as a failure.
  if (!config) return fail();
  BriscDataAPI::Post<CreateTokenRes>(
      config->CreateTokenUrl(), CreateTokenReq{},
      [=](const CreateTokenRes& answer) {
        SetToken(STToken::Parse(answer.token));
        // The caller gets the text written anew from the parsed fields, the same form that a later
        // call gives.
        onSuccess(Token()->ToString());
      },
      [=](const BriscResError&, const CreateTokenRes&) { fail(); }, fail);
}

}  // namespace Korvo
