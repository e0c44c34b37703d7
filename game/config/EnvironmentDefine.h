#pragma once
#include "framework/config/Deployment.h"
#include "game/Varek.h"

namespace Varek::Config {

enum class ReflectorType { Gvg, Chat, Quest };

// The servers of the region that the client plays in, as the deployment names them: every address has its scheme, and
// one that is extended ends with "/". Main thread only.
class EnvironmentDefine {
 public:
  // At the start, and whenever the player switches the region.
  static void Bind(RegionServers servers);
  // Throws before the first Bind.
  static const RegionServers& Instance();

  static std::string GetGameServerDomain() { return Instance().gameServer; }
  static std::string GetGameServerDomainInternal() { return Instance().gameServerInternal; }
  static std::string GetCDNServerDomain() { return Instance().cdnServer; }
  static std::string GetAssetBundleServerUrl() { return Instance().assetBundles; }
  static std::string GetRemoteUrl() { return Instance().resourceFiles; }
  static std::string GetVersionUrl() { return Instance().webContents; }
  static std::string GetServerMigrationUrl() { return Instance().webContents; }
  static std::string GetPreLoginDataUrl() { return Instance().webContents; }
  static std::string GetPaymentAppId() { return Instance().partnerAppId; }
  static std::string GetPaymentAppSecret() { return Instance().paymentAppSecret; }
  static std::string GetPaymentServerUrl() { return Instance().paymentServer; }
  static std::string GetModerationAppId() { return Instance().partnerAppId; }
  static std::string GetModerationAppSecret() { return Instance().moderationAppSecret; }
  static std::string GetModerationServerUrl() { return Instance().moderationServer; }

  // The chat has one relay server, whatever its id.
  static std::string GetReflectorConnectionUrl(ReflectorType type, std::string_view reflectorServerId);
};

}  // namespace Varek::Config
