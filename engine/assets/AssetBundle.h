#pragma once
#include <map>

#include "engine/core/Ptr.h"
#include "engine/data/Json.h"
#include "engine/data/Zip.h"
#include "engine/render/Texture.h"

namespace Engine {

// Assets in one file: a ZIP whose index.json names each of them with its kind. Several names may share a file.
//
//   {"cover": {"texture": "0.png"}, "greeting": {"text": "1.txt"}, "flame": {"prefab": "Prefab/Flame", "text":
//   "2.json"}}
//
// What was taken out of a bundle outlives it as long as someone holds it. Any thread may open one; from then on it
// belongs to the main thread.
class AssetBundle {
 public:
  // None, with a line in the log, when the bytes are no bundle.
  static Ptr<AssetBundle> Open(std::string bytes, const std::string& name);

  const std::string& Name() const { return name; }

  // An asset of another kind, like one that is missing, is none.
  TexturePtr LoadTexture(const std::string& asset);
  std::optional<std::string> LoadText(const std::string& asset) const;
  std::optional<std::string> PrefabPath(const std::string& asset) const;  // for Prefabs

 private:
  AssetBundle(std::string bytes, std::string name) : bytes(std::move(bytes)), name(std::move(name)) {}
  std::optional<std::string> Read(const std::string& file) const;

  const std::string bytes, name;
  const ZipReader archive{bytes};
  Json index;
  std::map<std::string, std::weak_ptr<Texture>> textures;  // by file: the same one for everybody
};

// The bundles that were fetched, by their address and their version. Of each address the newest one is kept. Emptying
// the data folder of bundles empties the cache. Safe from any thread.
class AssetBundleCache {
 public:
  // A version of 32 hexadecimal digits is the MD5 of the bundle's file; any other is only a name and fits all bytes.
  static bool Matches(std::string_view bytes, const std::string& hash);

  static bool Has(const std::string& url, const std::string& hash);
  static Ptr<AssetBundle> Load(const std::string& url, const std::string& hash);  // none: not there, or damaged
  static void Store(const std::string& url, const std::string& hash, std::string_view bytes);
};

}  // namespace Engine
