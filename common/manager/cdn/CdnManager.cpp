#include "common/manager/cdn/CdnManager.h"

#include "framework/akamai/STToken.h"
#include "framework/http/util/ServerTime.h"

namespace LuskoCommon {

TaskHandle CdnManager::BuildShortTimeTokenUrl(const std::string& url, std::function<void(const std::string&)> onBuilt) {
  return StartTask(Build(url, std::move(onBuilt)));
}

void CdnManager::CancelAllUndoneRequest() {
  StopAllTasks();
  createTokenRequest.reset();
}

Routine CdnManager::Build(std::string url, std::function<void(const std::string&)> onBuilt) {
  if (url.empty() || !onBuilt) co_return;
  const auto request = NeedToken();
  while (!request->isOver) co_await NextFrame();
  if (!request->token.empty()) onBuilt(url + "?" + request->token);
}

std::shared_ptr<CdnManager::TokenRequest> CdnManager::NeedToken() {
  if (createTokenRequest && !createTokenRequest->isOver) return createTokenRequest;
  const auto request = createTokenRequest = std::make_shared<TokenRequest>();
  const auto take = [request](const std::string& token) { *request = {true, token}; };
  const auto& present = STTokenManager::Token();
  if (present && present->exp >= ServerTime::Now().ToUnixSeconds()) {
    take(present->ToString());
  } else {
    STTokenManager::SetToken(std::nullopt);  // by the device's clock it may still look good
    STTokenManager::GetToken(take, [take] { take({}); });
  }
  return request;
}

}  // namespace LuskoCommon
