/*
 * Tells the client's version, user agent, documents sign-in and beta state, asking the native
 * layer, the device or the deployment anew at each call.
 */
#include "game/config/AppDefine.h"

#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "framework/config/Deployment.h"
#include "framework/native_interfaces/NativeUtilitiesPluginInterface.h"

namespace Varek::Config {

std::string AppDefine::AppBundleVersion() { return NativeUtilitiesPluginInterface::GetVersionName(); }

std::string AppDefine::GetUserAgent() {
  // Version "1.2" of package "a.b" on model "X" with "Android OS 13" gives "Mozilla/0.0 Korvo a.b
  // 1.2 (X Android 13)".
  return Format("Mozilla/0.0 Korvo {0} {1} ({2} {3})", NativeUtilitiesPluginInterface::GetApplicationPackageName(),
                AppBundleVersion(), Device::Model(), Replace(Device::OperatingSystem(), "Android OS", "Android"));
}

std::string AppDefine::fsExamin() { return Deployment::Current().documentsDomain; }
std::string AppDefine::fsSomethin() { return Deployment::Current().documentsPassword; }

bool AppDefine::IsBeta() {
  // Lower case first, so that a package name ending in "KK" counts too.
  return ToLower(NativeUtilitiesPluginInterface::GetApplicationPackageName()).ends_with("kk");
}

}  // namespace Varek::Config
