#pragma once
#include <string>

namespace LuskoCommon {

// Which bundle holds an asset in the player's language. The game may bind one in the container.
class IAssetBundleOverrider {
 public:
  virtual ~IAssetBundleOverrider() = default;
  virtual std::string Resolve(const std::string& assetBundleName, std::string_view assetName) const = 0;
};

}  // namespace LuskoCommon
