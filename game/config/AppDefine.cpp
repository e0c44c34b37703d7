#include "game/config/AppDefine.h"

#include "engine/data/Text.h"
#include "framework/native_interfaces/NativeUtilitiesPluginInterface.h"

namespace Varek::Config {

std::string AppDefine::AppBundleVersion() { return NativeUtilitiesPluginInterface::GetVersionName(); }

bool AppDefine::IsBeta() {
  return ToLower(NativeUtilitiesPluginInterface::GetApplicationPackageName()).ends_with("kk");
}

}  // namespace Varek::Config
