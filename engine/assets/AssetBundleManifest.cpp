/*
 * Turns the JSON of a content host into a map from bundle name to hash and dependencies, which the
 * lookups then only read; an unknown name gives an empty result instead of an error.
 */
#include "engine/assets/AssetBundleManifest.h"

namespace Engine {

AssetBundleManifest::AssetBundleManifest(const Json& json) {
  for (const auto& [name, bundle] : json.Members()) {
    Entry& entry = bundles[name];
    entry.hash = bundle["hash"].Text();
    for (const Json& dependency : bundle["dependencies"].Items()) entry.dependencies.push_back(dependency.Text());
    // A dot anywhere counts: "figure/wolf.hd" would be listed here as well as in the map.
    if (name.find('.') != name.npos) variants.push_back(name);
  }
}

std::string AssetBundleManifest::GetAssetBundleHash(const std::string& name) const {
  const auto found = bundles.find(name);
  return found == bundles.end() ? "" : found->second.hash;
}

std::vector<std::string> AssetBundleManifest::GetAllDependencies(const std::string& name) const {
  const auto found = bundles.find(name);
  return found == bundles.end() ? std::vector<std::string>() : found->second.dependencies;
}

}  // namespace Engine
