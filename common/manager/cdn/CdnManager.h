#pragma once
#include "common/LuskoCommon.h"
#include "framework/common/SceneSingleton.h"

namespace LuskoCommon {

// Signs addresses of the content servers with their short-lived token. One call for a token is under way at a time.
class CdnManager : public Korvo::SceneSingleton<CdnManager> {
 public:
  // When no token can be had, the task ends without a call, and so do those that wait behind it.
  TaskHandle BuildShortTimeTokenUrl(const std::string& url, std::function<void(const std::string&)> onBuilt);
  void CancelAllUndoneRequest();

 private:
  struct TokenRequest {
    bool isOver = false;
    std::string token;  // empty: there is none
  };

  Routine Build(std::string url, std::function<void(const std::string&)> onBuilt);
  std::shared_ptr<TokenRequest> NeedToken();

  std::shared_ptr<TokenRequest> createTokenRequest;
};

}  // namespace LuskoCommon
