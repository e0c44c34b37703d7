#pragma once
#include <map>

#include "engine/core/Ptr.h"
#include "engine/data/Json.h"
#include "engine/render/Texture.h"

namespace Engine {

// Assets in one file: a ZIP whose index.json names each of them with its kind.
//
//   {"cover": {"texture": "cover.png"}, "greeting": {"text": "greeting.txt"}, "flame": {"prefab": "Prefab/Flame"}}
//
// What was taken out of a bundle outlives it as long as someone holds it. Main thread only.
class AssetBundle {
 public:
  // None, with a line in the log, when the bytes are no bundle.
  static Ptr<AssetBundle> Open(std::string bytes, const std::string& name);

  // An asset of another kind, like one that is missing, is none.
  TexturePtr LoadTexture(const std::string& asset);
  std::optional<std::string> LoadText(const std::string& asset) const;
  std::string PrefabPath(const std::string& asset) const { return index[asset]["prefab"].Text(); }  // for Prefabs

 private:
  AssetBundle(std::string bytes, std::string name, Json index)
      : bytes(std::move(bytes)), name(std::move(name)), index(std::move(index)) {}
  std::optional<std::string> Read(const std::string& file) const;

  std::string bytes, name;
  Json index;
  std::map<std::string, std::weak_ptr<Texture>> textures;  // the same one for everybody
};

// The bundles that were fetched, by their address and the hash of their content. Of each address the newest one is
// kept. Emptying the data folder of bundles empties the cache.
class AssetBundleCache {
 public:
  static bool Has(const std::string& url, const std::string& hash);
  static Ptr<AssetBundle> Load(const std::string& url, const std::string& hash);  // none: not there, or damaged
  static void Store(const std::string& url, const std::string& hash, std::string bytes);
};

}  // namespace Engine
