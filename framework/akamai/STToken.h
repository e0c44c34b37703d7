#pragma once
#include <cstdint>
#include <functional>
#include <optional>
#include <string>

#include "engine/data/Record.h"
#include "framework/Korvo.h"

namespace Korvo {

// A short-lived right to fetch protected files from the content servers: "name=st=S~exp=E~acl=A~hmac=H".
struct STToken {
  std::string name;
  int64_t st = 0;  // valid from and until, in Unix seconds
  int64_t exp = 0;
  std::string acl;
  std::string hmac;

  static STToken Parse(const std::string& text);  // what the text doesn't say stays empty
  std::string ToString() const;
  bool IsExpired() const;
};

class ISTTokenConfig {
 public:
  virtual ~ISTTokenConfig() = default;
  virtual std::string CreateTokenUrl() = 0;
};

struct CreateTokenReq {
  RECORD(CreateTokenReq)
};
struct CreateTokenRes {
  std::string token;
  RECORD(CreateTokenRes, token)
};

// Keeps the token, also across restarts, and fetches a new one when it has expired.
class STTokenManager {
 public:
  // Calls back with the token's text. When the server gives none, onError is called instead.
  static void GetToken(std::function<void(const std::string&)> onSuccess, std::function<void()> onError = {});

  static const std::optional<STToken>& Token();
  static void SetToken(std::optional<STToken> value);
};

}  // namespace Korvo
