#include "game/config/AppUrl.h"

namespace Varek::Config {

static const std::string& ContentHost() {
  static const auto& host = *new std::string(EnvironmentDefine::GetCDNServerDomain());
  return host;
}

void AppUrl::KeepContentHost() { ContentHost(); }

std::string AppUrl::GetApiUrl(std::string_view path, bool isCDNConnection) {
  std::string url = isCDNConnection ? ContentHost() : GetGameServerDomain();
  return url.append(path);
}

std::string AppUrl::GetApiUrlForReflector(std::string_view path) {
  return EnvironmentDefine::GetGameServerDomainInternal().append(path);
}

}  // namespace Varek::Config
