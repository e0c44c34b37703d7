#pragma once
#include <map>

#include "engine/data/Json.h"

namespace Engine {

// All bundles that a content host has. A name with a dot is a variant of the name before the dot.
//
//   {"figure/wolf": {"hash": "<MD5 of its file>", "dependencies": ["figure/beast"]}, …}
class AssetBundleManifest {
 public:
  explicit AssetBundleManifest(const Json& json);

  std::string GetAssetBundleHash(const std::string& name) const;               // empty for an unknown one
  std::vector<std::string> GetAllDependencies(const std::string& name) const;  // also those of its dependencies
  const std::vector<std::string>& GetAllAssetBundlesWithVariant() const { return variants; }

 private:
  struct Entry {
    std::string hash;
    std::vector<std::string> dependencies;
  };
  std::map<std::string, Entry> bundles;
  std::vector<std::string> variants;
};

}  // namespace Engine
